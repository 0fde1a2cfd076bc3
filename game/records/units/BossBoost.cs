/// <summary>A bonus that one side has for some turns, or until it is used.</summary>
public class BossBoost
{
    /// <summary>The types before Barrier last for a number of turns.</summary>
    public enum BoostType { NoUseChakra, HealHp, ImmuneDebuff, DoubleHealChakra, MultiplyDamage, Barrier, FullHeal, FullChakra }

    public enum ImmuneType
    {
        DownAtk, SlipDamage, NotHealHp, NotAction, NotSkill, NotChange, NotHealChakra, Decelerator, Disadvantage, Undead, RestrictAttack,
        RestrictArea,
    }

    public BoostType boostType;
    public int boostTurn = -1;
    /// <summary>The strength. For an immunity, a mask of what it prevents.</summary>
    public int boostParam1;
    public int boostParam2, boostParam3, boostParam4;

    public bool IsBoostTypeAtTurn => boostType < BoostType.Barrier;

    public static int GetImmuneMask(params ImmuneType[] kinds) => kinds.Aggregate(0, (mask, kind) => mask | 1 << (int)kind);

    public BossBoost Clone() => (BossBoost)MemberwiseClone();

    public static class Utility
    {
        /// <summary>The keys of the first immunities' names. The others have no name.</summary>
        public static readonly string[] ImmuneLangIds =
        [
            "common_name_409", "common_name_410", "common_name_411", "common_name_412", "common_name_413", "common_name_414",
            "common_name_415", "common_name_743", "",
        ];
    }
}
