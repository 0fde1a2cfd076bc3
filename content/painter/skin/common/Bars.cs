using SkiaSharp;

namespace Content;

/// <summary>Bars that fill up. The track and the fills have the same size, so they can be placed on each other without an offset.</summary>
public static class Bars
{
    private static readonly SKColor Groove = new(0x3a, 0x2d, 0x27);
    private static readonly SpriteBorder Ends = new(15, 0, 15, 0), ThinEnds = new(9, 0, 9, 0);

    private static readonly (string Name, SKColor Colour, SKColor Light)[] Kinds =
    [
        ("life", Tint.Moss, Tint.MossLight), ("energy", Tint.Gold, Tint.GoldLight), ("enemy", Tint.Vermilion, Tint.VermilionLight),
        ("plain", Tint.White, Tint.White),
    ];

    public static IEnumerable<Piece> All(Pictograms pictograms)
    {
        yield return Track("bar_track", 24, Ends);
        yield return Track("bar_thin_track", 15, ThinEnds);
        foreach (var (name, colour, light) in Kinds)
        {
            yield return Content("bar_" + name, 24, Ends, colour, light);
            yield return Content("bar_thin_" + name, 15, ThinEnds, colour, light);
        }
        // This bar is shown over the field, where it needs an edge of its own.
        yield return new("bar_foe", 96, 24, (canvas, width, height) =>
        {
            canvas.Inked(Cut.Slant(1, 2, width - 2, height - 4), new(0xe8, 0x56, 0x3a), 2.6f);
            canvas.Line($"M12 7H{width - 9}", new SKColor(0xff, 0xb9, 0xa0), 3.4f);
        }) { Border = Ends };
    }

    private static Piece Track(string name, float height, SpriteBorder ends) =>
        new(name, 96, height, (canvas, width, _) => canvas.Inked(Cut.Slant(0, 0, width, height), Groove, 1.4f)) { Border = ends };

    private static Piece Content(string name, float height, SpriteBorder ends, SKColor colour, SKColor light) =>
        new(name, 96, height, (canvas, width, _) =>
    {
        float rim = height > 20 ? 3 : 2, inner = height - 2 * rim, lean = inner * .35f, left = rim, right = width - rim;
        canvas.Fill($"M{left + lean} {rim}H{right}L{right - lean} {height - rim}H{left}Z", colour);
        canvas.Fill($"M{left + lean} {rim}H{right}L{right - lean * .32f} {rim + inner * .32f}H{left + lean * .68f}Z", light.Alpha(.75f));
    }) { Border = ends };
}
