using SkiaSharp;

namespace Content;

/// <summary>The game's name: two brushed lines on paper that was cut out around them.</summary>
public static class Logo
{
    public const int Width = 720, Height = 380;

    public static SKBitmap Draw()
    {
        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        var (upper, upperWidth) = Lettering.Write("PAPER", 140, 3, dry: 4);
        var (lower, lowerWidth) = Lettering.Write("SCOUTS", 142, 8, 10, dry: 5);
        var lines = new[] { (Path: upper, X: Width / 2 - upperWidth / 2 - 8, Y: 28f), (lower, Width / 2 - lowerWidth / 2, 194) };

        Stroke(new SKPoint(4, 8), Tint.Ink.Alpha(.25f), 26);
        Stroke(default, Tint.Paper, 24);
        foreach (var (path, x, y) in lines) canvas.At(x, y, 1, () => canvas.Fill(path, Tint.Ink));
        upper.Dispose();
        lower.Dispose();
        return picture;

        void Stroke(SKPoint shift, SKColor colour, float width)
        {
            // One layer, so that the shadows of both lines don't darken each other.
            using var layer = new SKPaint { Color = SKColors.White.WithAlpha(colour.Alpha) };
            canvas.SaveLayer(layer);
            using var paint = new SKPaint { Color = colour.WithAlpha(255), IsAntialias = true, Style = SKPaintStyle.StrokeAndFill,
                StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
            foreach (var (path, x, y) in lines) canvas.At(x + shift.X, y + shift.Y, 1, () => canvas.DrawPath(path, paint));
            canvas.Restore();
        }
    }

    /// <summary>What is shown in place of a picture that is missing: a letter that never arrived.</summary>
    public static SKBitmap DrawMissing(Pictograms pictograms)
    {
        var picture = new SKBitmap(128, 128, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Inked(Cut.Card(4, 4, 118, 118, 10), Tint.Shade);
        pictograms.DrawThing(canvas, "letter", 28, 30, 70, new(Tint.Paper, Tint.Note, Tint.AshDark), 3);
        return picture;
    }
}
