using static BattleItemManager.PotionType;
using static BattleParticle;

public partial class BattleItemManager
{
    [Offered]
    public static bool IsQuickItem(PotionType type) => type is ExRandom or Heal or Chakra or ExChakra or ResetDebuff or Bind;

    /// <summary>Returns how many levels a kind of potion can reach; 0 or 1 if it never grows.</summary>
    public static int GrowthStage(PotionType type) => PotionKind.Of(type)?.stages ?? 1;

    /// <summary>The graphics of a kind of potion at each level, and the number of its levels.</summary>
    public sealed record PotionKind(
        string[] pictures, TextureType sparks, int stages, string emit = null, string levelUp = null, string mount = null,
        string use = null)
    {
        private const string
            Comes = "sys_0129_emergenceup", Grows = "sys_0127_itemup", BadComes = "sys_0130_emergencedown", BadGrows = "sys_0128_itemdown",
            HealComes = "sys_0010_recovery_chara", HealGrows = "sys_0013_recovery_item",
            ChakraComes = "sys_0014_recovery_chakra", ChakraGrows = "sys_0015_recovery_chakra2";

        private static readonly Dictionary<PotionType, PotionKind> kinds = new()
        {
            [ExRandom] = new(Charm("mystery_scroll"), TextureType.Clean, 0, "sys_0138_hatena_start", null, "sys_0139_hatena_field", "sys_0137_hatena_hikari"),
            [Heal] = new(Charms("health_recovery"), TextureType.Clean, 3, HealComes, HealGrows),
            [Chakra] = new(Charms("chakura_recovery"), TextureType.Chakra, 3, ChakraComes, ChakraGrows),
            [AtkUp] = new(Charms("attack_up"), TextureType.Fire, 3, Comes, Grows),
            [SpeedUp] = new(Charms("speed_up"), TextureType.FireFly, 3, Comes, Grows),
            [AtkDown] = new(Charms("attack_down"), TextureType.BlueFlame, 3, BadComes, BadGrows),
            [SpeedDown] = new(Charms("speed_down"), TextureType.Poison, 3, BadComes, BadGrows),
            [ExChakra] = new(Charm("chakura_recovery_single_max"), TextureType.Chakra, 0, ChakraComes, ChakraGrows),
            [Multiple] = new(Charm("double_up_chakura_recovery"), TextureType.Fire, 1, Comes, Grows),
            [ChangeRange] = new(Charms("range_up", "smm"), TextureType.FireFly, 2, Comes, Grows),
            [ResetDebuff] = new(Charms("debuff_removal", "smm"), TextureType.Clean, 2, HealComes, HealGrows),
            [Bind] = new(["06_Icon_koudouhunou", "06_Icon_taisei_koudouhunou", "06_TyakuraGageBg_baddy_w"], TextureType.Flash, 1),
        };

        /// <summary>Returns null if the type isn't a potion.</summary>
        public static PotionKind Of(PotionType type) => kinds.GetValueOrDefault(type);

        private static string[] Charm(string name) => Enumerable.Repeat($"battle_field_item_{name}", 3).ToArray();

        private static string[] Charms(string name, string sizes = "sml") => sizes.Select(size => $"battle_field_item_{name}_{size}").ToArray();
    }
}
