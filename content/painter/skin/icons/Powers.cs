using Gimmick;
using SkiaSharp;

namespace Content;

/// <summary>The signs of everything that strengthens, weakens or protects a unit: effects in a battle, learnt abilities and plain values.</summary>
public static class Powers
{
    private const string Icon = "06_Icon_";

    private static readonly SKColor Good = Tint.Moss, Harm = Tint.Vermilion, Guard = Tint.Indigo, Odd = Tint.Plum;

    /// <summary>The name, the background colour, the sign, and the small sign in the corner.</summary>
    private static readonly (string Name, SKColor Ground, string Sign, string Corner)[] Effects =
    [
        ("up", Good, "sword", "up"), ("counter", Good, "clones", null), ("damagecut", Good, "shield", null),
        ("down", Harm, "sword", "down"),
        ("damage", Harm, "drop", null), ("kaihukuhunou", Harm, "heart", "ban"), ("koudouhunou", Harm, "swirl", null),
        ("ninjutsuhunou", Harm, "scroll", "ban"),
        ("koutaihunou", Harm, "swap", "ban"), ("tyakurahunou", Harm, "flame", "ban"), ("scapegoat", Good, "doll", null),
        ("taisei_down", Guard, "sword", "down"), ("taisei_damage", Guard, "drop", null), ("taisei_kaihukuhunou", Guard, "heart", "ban"),
        ("taisei_koudouhunou", Guard, "swirl", null), ("taisei_ninjutsuhunou", Guard, "scroll", "ban"),
        ("taisei_koutaihunou", Guard, "swap", "ban"),
        ("taisei_tyakurahunou", Guard, "flame", "ban"), ("taisei_agility_down", Guard, "wing", "down"),
        ("taisei_invert_heal", Guard, "broken-heart", null),
        ("taisei_restrict_attack", Guard, "chain", null), ("taisei_restrict_area", Guard, "area", null),
        ("range_expansion", Good, "target", "up"),
        ("agility_up", Good, "wing", "up"), ("agility_down", Harm, "wing", "down"), ("recovery", Good, "cross", null),
        ("invalidate_attack", Good, "sword", "no"),
        ("invalidate_skill", Good, "scroll", "no"), ("relief", Good, "crane", null),
        ("cause_boosts_damage_elemental_properly", Odd, "flame", "up"),
        ("suffer_boosts_damage_elemental_disadvantage", Harm, "flame", "down"), ("heart_elemental_killer", Odd, "shin", "sword"),
        ("skill_elemental_killer", Odd, "gi", "sword"), ("body_elemental_killer", Odd, "tai", "sword"),
        ("bravery_elemental_killer", Odd, "yu", "sword"),
        ("wisdom_elemental_killer", Odd, "chi", "sword"), ("switching_elemental", Odd, "cycle", null),
        ("invert_heal", Harm, "broken-heart", null),
        ("restrict_attack", Harm, "chain", null), ("restrict_area", Harm, "area", null), ("critical_rise", Good, "burst", null),
        ("critical_damage_up", Good, "burst", "up"),
        ("danger", Harm, "skull", null), ("no_target", Harm, "target", "no"), ("energy", Good, "flame", "up"), ("blow", Odd, "crane", "up"), ("no_blow", Guard, "crane", "no"), ("follow", Good, "swords", null), ("no_follow", Guard, "swords", "no"),

        // Effects that only field effects and auras have.
        ("hurt", Harm, "burst", null), ("energy_down", Harm, "flame", "down"), ("cure", Good, "crane", "check"), ("no_ground", Odd, "area", "no"),
        ("luck_up", Good, "question", "up"), ("luck_down", Harm, "question", "down"),
        ("critical_down", Harm, "burst", "down"), ("turns_up", Good, "hourglass", "up"), ("turns_down", Harm, "hourglass", "down"),
        ("technique_up", Good, "scroll", "up"), ("healing_up", Good, "cross", "up"), ("chance_up", Good, "swirl", "up"), ("joined_up", Good, "swords", "up"),
        ("strikes_back", Harm, "shield", "sword"), ("taisei_strikes_back", Guard, "shield", "sword"), ("sure_hit", Good, "target", "check"),
        ("killer", Odd, "skull", "sword"), ("absorption", Good, "heart", "sword"), ("no_element", Good, "cycle", "no"),
    ];

    /// <summary>The abilities in the order of their icon numbers, from 1.</summary>
    private static readonly (SKColor Ground, string Sign, string Corner)[] Abilities =
    [
        (Good, "heart", "up"), (Good, "sword", "up"), (Good, "wing", "up"), (Good, "target", "up"), (Good, "cross", "up"),
        (Odd, "swords", "sword"), (Odd, "bow", "sword"), (Odd, "shield", "sword"), (Odd, "spellbook", "sword"),
        (Odd, "cross", "sword"), (Odd, "crown", "sword"),
        (Guard, "swords", "check"), (Guard, "bow", "check"), (Guard, "shield", "check"), (Guard, "spellbook", "check"),
        (Guard, "cross", "check"), (Guard, "crown", "check"),
        (Guard, "drop", "ban"), (Guard, "chain", "ban"), (Guard, "crane", "ban"), (Guard, "swirl", "check"),
        (Good, "swirl", "up"), (Good, "coins", "down"),
        (Good, "flame", "up"), (Good, "flame", "plus"), (Good, "heart", "plus"), (Odd, "gift", "up"), (Guard, "drop", "down"),
        (Guard, "hourglass", "down"),
        (Good, "crane", "up"), (Guard, "skull", "ban"), (Good, "shield", "up"), (Good, "boat", "up"),
        (Odd, "heart", "burst"), (Odd, "bead", "up"),
        (Odd, "swords", "up"), (Odd, "burst", "up"), (Guard, "burst", "check"), (Good, "heart", "cycle"), (Guard, "sword", "down"),
        (Guard, "scroll", "ban"), (Odd, "flag", "up"),
    ];

    /// <summary>The values of a unit in the order of their icon numbers, from 1.</summary>
    private static readonly string[] Values = ["heart", "sword", "swords", "target", "cross", "shield", "wing", "flame"];

    public static IEnumerable<Piece> All(Pictograms pictograms)
    {
        for (int i = 0; i < Abilities.Length; i++)
        {
            var (ground, sign, corner) = Abilities[i];
            yield return Tile($"icon_ability_{i + 1:D4}", 60, pictograms, ground, sign, corner);
        }
        yield return new Piece("ability_asleep", 60, static canvas =>
            canvas.At(0, 0, 60 / 48f, () => canvas.Fill(Cut.Card(0, 0, 48, 48, 8), Tint.Paper.Alpha(.6f))));
        for (int i = 1; i <= 9; i++)
        {
            int level = i;
            yield return new Piece($"Ability_rare{i:D2}", 30, canvas =>
            {
                canvas.Inked(Cut.Octagon(30), Palette.Mix(Tint.Indigo, Tint.Vermilion, (level - 1) / 8f), 2);
                canvas.Line(Cut.Octagon(25, 2.5f), Tint.GoldLight, 1.2f);
                canvas.Text($"{level}", 15, 22.5f, 21, Tint.Paper);
            });
        }
        for (int i = 0; i < Values.Length; i++) yield return Value($"status_icon_s_{i + 1}", Values[i]);
        yield return Value("hp_icon", "heart");
        yield return Value("atk_icon", "sword");
        yield return Value("spd_icon", "wing");

        Piece Value(string name, string sign) => new(name, 36, canvas => pictograms.DrawThing(canvas, sign, 3, 3, 30, new(
            sign is "heart" or "flame" ? Tint.VermilionLight : sign is "cross" or "wing" ? Tint.MossLight : Tint.Paper,
                Tint.Note, Tint.Gold), 1.8f));
    }

    public static IEnumerable<Piece> InBattle(Pictograms pictograms) =>
        Effects.Select(effect => Tile(Icon + effect.Name, 42, pictograms, effect.Ground, effect.Sign, effect.Corner));

    /// <summary>The signs of effects that can be on a field, as they are shown before the battle, with the numbers of their pictures.</summary>
    public static IEnumerable<(int Number, Piece Piece)> OnFields(Pictograms pictograms) =>
        from kind in GimmickKind.All
        join effect in Effects on kind.icon equals Icon + effect.Name
        let number = 1 + (int)kind.type
        select (number, Tile($"{GameConfig.IMG_GIMMICKICON_PREFIX}{number}", 58, pictograms, effect.Ground, effect.Sign, effect.Corner));

    private static Piece Tile(string name, float size, Pictograms pictograms, SKColor ground, string sign, string corner) =>
        new(name, size, canvas => canvas.At(0, 0, size / 48, () =>
    {
        canvas.Inked(Cut.Card(0, 0, 48, 48, 8), ground, 2.2f);
        if (ground == Guard) canvas.Line("M24 4L42 9V24C42 35 34 41 24 45C14 41 6 35 6 24V9Z", Tint.IndigoLight, 1.8f);
        else canvas.Line("M8 3H40M3 8V40", Palette.Mix(ground, Tint.Paper, .4f), 2);
        float at = corner == null ? 8 : 4, scale = corner == null ? 32 : 31;
        if (sign is "shin" or "gi" or "tai" or "yu" or "chi") Attributes.Draw(canvas, sign, at, at, scale);
        else pictograms.Draw(canvas, sign, at, at, scale, new(Tint.Paper, ground, Tint.GoldLight));
        if (corner != null) pictograms.DrawSeal(canvas, corner, 25, 25, 22,
            corner is "down" or "ban" or "no" ? Tint.Lacquer : Tint.VermilionDark);
    }));
}
