using SkiaSharp;

namespace Content;

/// <summary>The emblems of the leagues, and the plates for titles. Each league is named after the material of its letters.</summary>
public static class Leagues
{
    private static readonly SKColor Cloud = new(0xde, 0xe6, 0xec);

    private static readonly (string Sign, SKColor Face, SKColor Dark, SKColor Light)[] Kinds =
    [
        ("leaf", Tint.Moss, Tint.MossDark, Tint.MossLight), ("flower", Tint.Indigo, Tint.IndigoDark, Tint.IndigoLight),
        ("knot", Tint.Plum, Tint.PlumDark, Tint.PlumLight), ("bead", Tint.Copper, Tint.CopperDark, Tint.CopperLight),
        ("lantern", Tint.Vermilion, Tint.VermilionDark, Tint.VermilionLight), ("sunrise", Tint.Gold, Tint.GoldDark, Tint.GoldLight),
        ("crane", Cloud, Tint.IndigoDark, Tint.Vermilion),
    ];

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
        [.. Kinds.SelectMany((league, index) => Of(pictograms, league, index + 1)), BrushWord.Make("league_vs", "VS", 180, Tint.Vermilion, 4, new BrushWord.Rim(9, Tint.Ink), new BrushWord.Rim(4, Tint.Paper))];

    private static IEnumerable<Piece> Of(Pictograms pictograms, (string Sign, SKColor Face, SKColor Dark, SKColor Light) league, int number)
    {
        yield return Plate($"league_plate_{number}_s", 156, 36, 8, league, null);
        yield return Plate($"league_plate_{number}_l", 460, 132, 14, league, canvas =>
        {
            // The sign is visible in the plate like a watermark.
            using var within = Drawing.Shape(Cut.Card(10, 10, 440, 112, 8));
            canvas.Within(within, () => pictograms.Draw(canvas, league.Sign, 326, -14, 168, new(league.Face, league.Dark, league.Face)));
        });
        yield return Emblem(pictograms, $"league_icon_{number}_l", 150, league);
        yield return Emblem(pictograms, $"league_icon_{number}_s", 66, league);
    }

    private static Piece Plate(string name, float width, float height, float corner, (string, SKColor Face, SKColor Dark, SKColor Light) league, Action<SKCanvas> inner) =>
        new(name, width, height, canvas =>
        {
            float edge = corner * .45f;
            canvas.Inked(Cut.Card(0, 0, width, height, corner), league.Face, inner == null ? 2 : 3.2f);
            canvas.Fill(Cut.Card(edge, edge, width - 2 * edge, height - 2 * edge, corner - edge * .5f), league.Dark);
            inner?.Invoke(canvas);
            canvas.Line(Cut.Card(edge * 1.7f, edge * 1.7f, width - 3.4f * edge, height - 3.4f * edge, corner - edge), league.Light, inner == null ? 1 : 2);
        });

    private static Piece Emblem(Pictograms pictograms, string name, float size, (string Sign, SKColor Face, SKColor Dark, SKColor Light) league) =>
        new(name, size, canvas =>
        {
            float ring = size * .08f;
            canvas.Inked(Cut.Octagon(size), league.Face, size * .024f);
            canvas.Fill(Cut.Octagon(size - 2 * ring, ring), league.Dark);
            canvas.Line(Cut.Octagon(size - 2.9f * ring, ring * 1.45f), league.Light, size * .012f);
            pictograms.Draw(canvas, league.Sign, size * .24f, size * .22f, size * .52f, new(Tint.Paper, league.Dark, league.Light));
        });
}
