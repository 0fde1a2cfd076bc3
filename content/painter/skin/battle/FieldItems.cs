using SkiaSharp;

namespace Content;

/// <summary>The items on the battle field: charm pouches. Stronger ones are larger and have more pearls.</summary>
public static class FieldItems
{
    private static readonly (string Name, SKColor Cloth, string Sign, string Corner, int Sizes)[] Charms =
    [
        ("health_recovery", Tint.Moss, "heart", null, 3), ("chakura_recovery", Tint.Indigo, "flame", null, 3),
        ("attack_up", Tint.Vermilion, "sword", "up", 3),
        ("attack_down", Tint.AshDark, "sword", "down", 3), ("speed_up", Tint.Gold, "wing", "up", 3),
        ("speed_down", Tint.Plum, "wing", "down", 3),
        ("range_up", Tint.Copper, "target", null, 2), ("debuff_removal", Tint.MossLight, "crane", null, 2),
    ];

    public static IEnumerable<Piece> All(Pictograms pictograms)
    {
        foreach (var (name, cloth, sign, corner, sizes) in Charms)
            for (int size = 0; size < sizes; size++)
                yield return Charm($"battle_field_item_{name}_{"sml"[size]}", 60 + size * 12, size + 1, cloth, sign, corner, pictograms);
        yield return Charm("battle_field_item_chakura_recovery_single_max", 84, 4, Tint.Indigo, "flame", "plus", pictograms);
        yield return Charm("battle_field_item_double_up_chakura_recovery", 84, 4, Tint.VermilionDark, "flame", "up", pictograms);
        yield return new Piece("battle_field_item_mystery_scroll", 90, 72, canvas =>
        {
            canvas.Inked("M14 14H76V58H14Z", Tint.Page, 3);
            canvas.Inked("M4 6H18V66H4ZM72 6H86V66H72Z", Tint.Vermilion, 3);
            canvas.Fill("M7 10H10V62H7ZM75 10H78V62H75Z", Tint.VermilionLight);
            pictograms.Draw(canvas, "question", 27, 17, 38, new(Tint.Ink, Tint.Page, Tint.Gold));
        }) { Air = 4 };
    }

    private static Piece Charm(string name, float size, int pearls, SKColor cloth, string sign, string corner, Pictograms pictograms) =>
        new(name, size, canvas => canvas.At(0, 0, size / 72, () =>
    {
        var dark = Palette.Dark(cloth);
        canvas.Line("M36 12C22 -4 12 8 26 14M36 12C50 -4 60 8 46 14", Tint.Ink, 7);
        canvas.Line("M36 12C22 -4 12 8 26 14M36 12C50 -4 60 8 46 14", Tint.GoldLight, 3.4f);
        canvas.Inked("M22 14H50L62 28V66Q59 71 54 71H18Q13 71 10 66V28Z", dark, 3.4f);
        canvas.Fill("M22 14H48L56 27V62Q53 66 48 66H16Q12 66 10 62V28Z", cloth);
        canvas.Line("M14 26H58", Tint.GoldLight, 3);
        canvas.Circle(35, 46, 16.5f, Tint.Paper);
        pictograms.Draw(canvas, sign, 23.5f, 34.5f, 23, new(dark, Tint.Paper, Tint.Vermilion));
        if (corner != null) pictograms.DrawSeal(canvas, corner, 44, 48, 24, Tint.Ink);
        for (int i = 0; i < pearls; i++) canvas.Circle(36 + (i - (pearls - 1) / 2f) * 9, 20, 3, Tint.GoldLight);
    })) { Air = 5 };
}
