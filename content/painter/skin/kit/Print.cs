using SkiaSharp;

namespace Content;

/// <summary>Printed text inside pictures. Whatever can be a label on the screen is one; this is for marks and stamps.</summary>
public static class Print
{
    // Our packages bring these fonts; loaded by their paths, because a packing machine may know no system fonts.
    private static readonly SKTypeface Latin = Read("truetype/wqy/wqy-microhei.ttc", "fonts-wqy-microhei"),
        Japanese = Read("opentype/mplus/Mplus1-Medium.otf", "fonts-mplus"), Korean = Read("truetype/nanum/NanumBarunGothic.ttf", "fonts-nanum");

    /// <summary>The same letters as on the screen.</summary>
    internal static SKTypeface FaceOf(string text) => text.Any(static letter => letter is >= '\uAC00' and <= '\uD7A3') ? Korean : text.Any(static letter => letter >= '\u2E80') ? Japanese : Latin;

    private static SKTypeface Read(string file, string package) => SKTypeface.FromFile("/usr/share/fonts/" + file)
        ?? throw new FileNotFoundException($"{file} is missing: install the package {package}");

    /// <summary>Writes a line around x with its foot at y. Bold text is thickened by a stroke of its own colour.</summary>
    public static void Text(this SKCanvas canvas, string text, float x, float y, float size, SKColor colour, bool bold = true,
        SKColor? halo = null, float haloWidth = 5)
    {
        using var font = new SKFont(FaceOf(text), size);
        using var path = font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) / 2, y));
        if (halo is { } rim) canvas.Contour(path, haloWidth, rim);
        canvas.Fill(path, colour);
        if (bold) TwoTone.Line(canvas, path, colour, size * .045f);
    }

    public static float Width(string text, float size)
    {
        using var font = new SKFont(FaceOf(text), size);
        return font.MeasureText(text);
    }
}
