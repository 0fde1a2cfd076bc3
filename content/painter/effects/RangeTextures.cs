using SkiaSharp;

namespace Content;

/// <summary>The areas on the ground that show the range of an attack, drawn on a field of 512 by 512.</summary>
public static class RangeTextures
{
    private const int Size = 512;

    /// <summary>The player's attacks, those of the partner, those of enemies, and the strongest ones.</summary>
    private static readonly (string Name, SKColor Colour)[] Kinds =
    [
        ("normal", Tint.Vermilion), ("sub", Tint.Gold), ("enemy", Tint.Plum), ("limited", Tint.Indigo),
    ];

    public static IEnumerable<(string Name, SKBitmap Picture)> All()
    {
        foreach (var (name, colour) in Kinds)
        {
            yield return ($"range_{name}_circle", Draw("M256 8A248 248 0 1 1 255.9 8Z", colour));
            yield return ($"range_{name}_box", Draw("M10 10H502V502H10Z", colour));
            yield return ($"range_{name}_cross", Draw("M156 28H356V156H487V355H356V483H156V355H25V156H156Z", colour));
            yield return ($"range_{name}_ring", Picture(16, 128, canvas =>
            {
                canvas.Fill("M0 3H16V125H0Z", colour.Alpha(.4f));
                canvas.Fill("M0 3H16V22H0ZM0 106H16V125H0Z", Tint.Paper);
                canvas.Fill("M0 6H16V19H0ZM0 109H16V122H0Z", colour);
            }));
        }
        yield return ("range_arrow", Picture(64, 64, canvas => canvas.Inked("M14 32L34 14V50Z", Tint.Paper, 2.6f)));
    }

    private static SKBitmap Draw(string shape, SKColor colour) => Picture(Size, Size, canvas =>
    {
        using var area = Drawing.Shape(shape);
        // The ranges of partners who join in overlap, so only the range of the attack itself is filled.
        bool isOwn = colour != Tint.Gold;
        canvas.Fill(area, colour.Alpha(isOwn ? .2f : .05f));
        canvas.Within(area, () => TwoTone.Line(canvas, area, colour.Alpha(isOwn ? .2f : .1f), 42));
        TwoTone.Line(canvas, area, Tint.Paper.Alpha(isOwn ? 1 : .7f), isOwn ? 13 : 7);
        TwoTone.Line(canvas, area, colour, isOwn ? 8 : 4);
    });

    internal static SKBitmap Picture(int width, int height, Action<SKCanvas> paint)
    {
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        paint(canvas);
        return picture;
    }
}
