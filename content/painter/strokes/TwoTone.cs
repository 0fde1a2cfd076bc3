using SkiaSharp;

namespace Content;

/// <summary>The light of all drawings. It comes from the upper left, every colour has two tones, and ink is thicker on the side away from the light.</summary>
public static class TwoTone
{
    public static readonly SKPoint ToLight = new(-.6f, -.8f);

    public static void Flat(SKCanvas canvas, SKPath shape, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawPath(shape, paint);
    }

    public static void Line(SKCanvas canvas, SKPath line, SKColor colour, float width)
    {
        using var paint = new SKPaint
        {
            Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(line, paint);
    }

    /// <summary>Fills a shape with its dark tone, and draws the same shape in the colour itself on top, moved towards the light.</summary>
    public static void Fill(SKCanvas canvas, SKPath shape, SKColor colour, float depth)
    {
        Flat(canvas, shape, Palette.Dark(colour));
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(ToLight.X * depth, ToLight.Y * depth);
        Flat(canvas, shape, colour);
        canvas.Restore();
    }

    /// <summary>
    /// Draws the ink behind a shape. Draw the plates of all parts before the first part, to get one thick contour around the whole and thin lines inside.
    /// </summary>
    public static void Plate(SKCanvas canvas, SKPath shape, float width, float size = 1)
    {
        using var paint = new SKPaint
        {
            Color = Palette.Ink, IsAntialias = true, Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 2 * width * size, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        canvas.Translate(1.2f * size, 1.7f * size);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }
}
