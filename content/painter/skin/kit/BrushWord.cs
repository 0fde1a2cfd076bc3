using SkiaSharp;

namespace Content;

/// <summary>A word as a picture with rims of ink or paper around it.</summary>
public static class BrushWord
{
    /// <summary>The largest width of a word. Longer words are drawn smaller, so that both ends of the stroke below them are on the screen.</summary>
    private const float Widest = 650;

    public readonly record struct Rim(float Width, SKColor Colour);

    public static Piece Make(string name, string text, float height, SKColor colour, int seed, params Rim[] rims)
    {
        float air = rims.Length == 0 ? 4 : rims.Max(rim => rim.Width) + 4;
        var (path, width) = Lettering.Write(text, height, seed, dry: height > 60 ? 4 : 2);
        if (width > Widest + 1) return Make(name, text, height * Widest / width, colour, seed, rims);
        // Strokes extend beyond their letters, at the top and at the bottom.
        float slack = height * .1f;
        return new Piece(name, MathF.Ceiling(width + 2 * (air + slack)), MathF.Ceiling(height * 1.1f + 2 * (air + slack)), canvas =>
            canvas.At(air + slack, air + slack, 1, () =>
        {
            foreach (var rim in rims) canvas.Contour(path, rim.Width / .75f, rim.Colour);
            canvas.Fill(path, colour);
        })) { Air = 0 };
    }
}
