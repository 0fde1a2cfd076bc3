using SkiaSharp;

namespace Content;

/// <summary>Printed text inside pictures. Whatever can be a label on the screen is one; this is for marks and stamps.</summary>
public static class Print
{
    /// <summary>Our packages bring this font; loaded by its path, because a packing machine may know no system fonts.</summary>
    private const string FontFile = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";

    internal static readonly SKTypeface Face = SKTypeface.FromFile(FontFile)
        ?? throw new FileNotFoundException($"{FontFile} is missing: install the package fonts-wqy-microhei");

    /// <summary>Writes a line around x with its foot at y. Bold text is thickened by a stroke of its own colour.</summary>
    public static void Text(this SKCanvas canvas, string text, float x, float y, float size, SKColor colour, bool bold = true,
        SKColor? halo = null, float haloWidth = 5)
    {
        using var font = new SKFont(Face, size);
        using var path = font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) / 2, y));
        if (halo is { } rim) canvas.Contour(path, haloWidth, rim);
        canvas.Fill(path, colour);
        if (bold) TwoTone.Line(canvas, path, colour, size * .045f);
    }

    public static float Width(string text, float size)
    {
        using var font = new SKFont(Face, size);
        return font.MeasureText(text);
    }
}
