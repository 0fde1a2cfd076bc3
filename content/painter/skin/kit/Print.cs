using SkiaSharp;

namespace Content;

/// <summary>Printed text inside pictures, for marks and stamps. Text that can be a label on the screen should be one.</summary>
public static class Print
{
    private static readonly SKTypeface Latin = Read("text-en"), Japanese = Read("text-ja"), Korean = Read("text-ko");

    /// <summary>Returns the same font as on the screen.</summary>
    public static SKTypeface FaceOf(string text) => text.Any(static letter => letter is >= '\uAC00' and <= '\uD7A3') ? Korean : text.Any(static letter => letter >= '\u2E80') ? Japanese : Latin;

    /// <summary>Reads a font from its file, since the machine that packs may have no registered fonts.</summary>
    internal static SKTypeface Read(string use) => SKTypeface.FromFile(FontList.PathOf(use)) ?? throw new InvalidDataException($"{FontList.PathOf(use)} is no font");

    /// <summary>Draws a line of text that is centred on x and has its baseline at y. Bold text is thickened by a stroke in its own colour.</summary>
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
