using SkiaSharp;

namespace Content;

/// <summary>The basic drawing functions of the interface. Shapes may be written as SVG paths.</summary>
public static class Drawing
{
    public static SKPath Shape(string notation) =>
        SKPath.ParseSvgPathData(notation) ?? throw new FormatException($"\"{notation}\" isn't a path");

    public static void Fill(this SKCanvas canvas, SKPath shape, SKColor colour) => TwoTone.Flat(canvas, shape, colour);

    public static void Fill(this SKCanvas canvas, string shape, SKColor colour)
    {
        using var path = Shape(shape);
        canvas.Fill(path, colour);
    }

    public static void Fill(this SKCanvas canvas, SKPath shape, SKShader shader)
    {
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(shape, paint);
    }

    public static void Line(this SKCanvas canvas, string line, SKColor colour, float width)
    {
        using var path = Shape(line);
        TwoTone.Line(canvas, path, colour, width);
    }

    /// <summary>Draws a filled shape with an ink contour that is thicker at the lower right, away from the light.</summary>
    public static void Inked(this SKCanvas canvas, SKPath shape, SKColor fill, float width = 3, SKColor? ink = null)
    {
        canvas.Contour(shape, width, ink ?? Tint.Ink);
        canvas.Fill(shape, fill);
    }

    public static void Inked(this SKCanvas canvas, string shape, SKColor fill, float width = 3, SKColor? ink = null)
    {
        using var path = Shape(shape);
        canvas.Inked(path, fill, width, ink);
    }

    public static void Contour(this SKCanvas canvas, SKPath shape, float width, SKColor ink)
    {
        using var paint = new SKPaint
        {
            Color = ink, IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = width * 1.5f,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.At(width * .3f, width * .4f, 1, () => canvas.DrawPath(shape, paint));
    }

    public static void Circle(this SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Draws with another origin and scale.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float scale, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        draw();
        canvas.Restore();
    }

    public static void Within(this SKCanvas canvas, SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        draw();
        canvas.Restore();
    }

    public static SKColor Alpha(this SKColor colour, float alpha) => colour.WithAlpha((byte)MathF.Round(255 * alpha));
}
