using SkiaSharp;

namespace Content;

/// <summary>The logo with the game's name: two brushed lines on paper that is cut out around them.</summary>
public static class Logo
{
    public const int Width = 720, Height = 380;

    public static SKBitmap Draw()
    {
        var (upper, upperWidth) = Lettering.Write("PAPER", 140, 3, dry: 4);
        var (lower, lowerWidth) = Lettering.Write("SCOUTS", 142, 8, 10, dry: 5);
        using (upper)
        using (lower) return CutOut(24, (upper, Width / 2 - upperWidth / 2 - 8, 28), (lower, Width / 2 - lowerWidth / 2, 194));
    }

    public static SKBitmap DrawJapanese() => Draw("ja", 8, ("紙", 222, 252), ("の", 176, 240), ("使", 222, 252), ("い", 168, 238));
    public static SKBitmap DrawKorean() => Draw("ko", 4, ("종", 262, 254), ("이", 250, 250), ("전", 262, 254), ("령", 262, 254));

    /// <summary>Draws the translated title in brushed characters, with the English name below.</summary>
    private static SKBitmap Draw(string language, float weightOfStrokes, params (string Sign, float Size, float Foot)[] title)
    {
        var signs = new List<(SKPath Path, float X, float Y)>();
        float right = 22;
        foreach (var (sign, size, foot) in title)
        {
            using var written = BrushTitle.Write(language, [sign], size, false, 5);
            using var heavy = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = weightOfStrokes, StrokeJoin = SKStrokeJoin.Round };
            using var edge = new SKPathBuilder();
            heavy.GetFillPath(written, edge);
            using var weight = edge.Detach();
            var bold = written.Op(weight, SKPathOp.Union);
            signs.Add((bold, right - bold.TightBounds.Left, foot - bold.TightBounds.Bottom));
            right += bold.TightBounds.Width + 14;
        }
        var (name, nameWidth) = Lettering.Write("PAPER SCOUTS", 56, 8, 5, dry: 3);
        using (name)
        {
            float aside = (Width + 8 - right) / 2;
            var picture = CutOut(20, [.. signs.Select(sign => (sign.Path, sign.X + aside, sign.Y)), (name, Width / 2 - nameWidth / 2 - 30, 298)]);
            signs.ForEach(static sign => sign.Path.Dispose());
            using var canvas = new SKCanvas(picture);
            canvas.At(Width / 2 + nameWidth / 2 + 26, 322, 1, () =>
            {
                canvas.RotateDegrees(-6);
                canvas.Fill("M-27 -26L25 -28L28 25L-25 28Z", Tint.Vermilion);
                canvas.Line("M-17 -11H17V13H-17ZM-17 -11L0 4L17 -11", Tint.Paper, 4);
            });
            return picture;
        }
    }

    /// <summary>Draws ink on paper that is cut out around it.</summary>
    private static SKBitmap CutOut(float rim, params (SKPath Path, float X, float Y)[] lines)
    {
        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        Stroke(new SKPoint(4, 8), Tint.Ink.Alpha(.25f), rim + 2);
        Stroke(default, Tint.Paper, rim);
        foreach (var (path, x, y) in lines) canvas.At(x, y, 1, () => canvas.Fill(path, Tint.Ink));
        return picture;

        void Stroke(SKPoint shift, SKColor colour, float width)
        {
            // All lines share a layer, so that their shadows don't darken each other.
            using var layer = new SKPaint { Color = SKColors.White.WithAlpha(colour.Alpha) };
            canvas.SaveLayer(layer);
            using var paint = new SKPaint { Color = colour.WithAlpha(255), IsAntialias = true, Style = SKPaintStyle.StrokeAndFill,
                StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
            foreach (var (path, x, y) in lines) canvas.At(x + shift.X, y + shift.Y, 1, () => canvas.DrawPath(path, paint));
            canvas.Restore();
        }
    }

    /// <summary>Draws the replacement for a missing picture: a letter that never arrived.</summary>
    public static SKBitmap DrawMissing(Pictograms pictograms)
    {
        var picture = new SKBitmap(128, 128, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Inked(Cut.Card(4, 4, 118, 118, 10), Tint.Shade);
        pictograms.DrawThing(canvas, "letter", 28, 30, 70, new(Tint.Paper, Tint.Note, Tint.AshDark), 3);
        return picture;
    }
}
