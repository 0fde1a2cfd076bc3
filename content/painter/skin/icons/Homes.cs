using SkiaSharp;

namespace Content;

/// <summary>The crests of the companies.</summary>
public static class Homes
{
    private static readonly (Home Home, SKColor Colour, string Sign)[] Crests =
    [
        (Home.Post, Tint.Vermilion, "letter"), (Home.Ferry, Tint.Indigo, "boat"), (Home.Archive, Tint.Plum, "scroll"),
        (Home.Festival, Tint.VermilionDark, "lantern"), (Home.Mill, Tint.Moss, "gear"), (Home.Shrine, Tint.Copper, "gate"),
        (Home.Rooftops, Tint.Lacquer, "home"), (Home.Guard, Tint.Indigo, "shield"), (Home.Forest, Tint.Moss, "leaf"),
        (Home.Cranes, Tint.Copper, "crane"), (Home.Court, Tint.Plum, "fan"), (Home.Strays, Tint.AshDark, "question"),
    ];

    public static string SpriteOf(Home home) => $"unit_type_{(int)home:D2}";

    public static IEnumerable<Piece> All(Pictograms pictograms) => Crests.Select(crest =>
        new Piece(SpriteOf(crest.Home), 60, canvas => canvas.At(0, 0, 60 / 48f, () =>
        {
            canvas.Inked("M24 1A23 23 0 1 1 23.9 1Z", crest.Colour, 2.2f);
            canvas.Line("M24 5A19 19 0 1 1 23.9 5Z", Palette.Mix(crest.Colour, Tint.Paper, .45f), 1.8f);
            pictograms.Draw(canvas, crest.Sign, 11, 11, 26, new(Tint.Paper, crest.Colour, Tint.GoldLight));
        })));
}
