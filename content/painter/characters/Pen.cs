using SkiaSharp;

namespace Content;

/// <summary>The thickness of a figure's lines in figure pixels, for the outer contour and the lines inside.</summary>
public readonly record struct LineWeight(float Outer, float Inner)
{
    public static readonly LineWeight Figure = new(3.8f, 2.1f), Portrait = new(3, 1.7f);
}

/// <summary>Draws into one part of a figure, in the coordinates of a frame.</summary>
public sealed class Pen(FigureLayer layer, SKMatrix frame, LineWeight weight, bool within = false)
{
    private const float EdgeWidth = 3.4f;

    public SKMatrix Frame => frame;

    public Pen At(float x, float y, float angle = 0, float size = 1, float flip = 1) =>
        new(layer, frame.Then(x, y, angle, size, flip), weight, within);

    /// <summary>
    /// Draws a piece in two tones with its ink. The depth is the distance that the light reaches around it. Marks are clipped to the piece. Seams are open
    /// lines that are drawn instead of the whole outline, so that a joint shows no line.
    /// </summary>
    public void Piece(SKPath shape, SKColor colour, float depth = 6, Action<Pen> marks = null, SKPath[] seams = null, bool plate = true)
    {
        using var outline = Map(shape);
        if (plate)
        {
            TwoTone.Plate(layer.InkCanvas, outline, weight.Outer);
            layer.CoverInk(outline.Bounds, weight.Outer + 3);
        }
        var canvas = layer.PaintCanvas;
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        TwoTone.Fill(canvas, outline, colour, depth * frame.Size());
        if (depth > 0) Edge(outline, Palette.Mix(colour, Palette.White, .3f));
        marks?.Invoke(new Pen(layer, frame, weight, true));
        canvas.Restore();
        if (!within) layer.CoverPaint(outline.Bounds, weight.Inner + 1);
        foreach (var seam in seams ?? [shape]) Line(seam, Palette.Mix(Palette.Dark(Palette.Dark(colour)), Palette.Ink, .85f));
    }

    /// <summary>Draws the light on the cut edge of the paper.</summary>
    private void Edge(SKPath outline, SKColor light)
    {
        var canvas = layer.PaintCanvas;
        canvas.Save();
        using var inner = new SKPath(outline);
        inner.Transform(SKMatrix.CreateTranslation(-TwoTone.ToLight.X * EdgeWidth, -TwoTone.ToLight.Y * EdgeWidth));
        canvas.ClipPath(inner, SKClipOperation.Difference, true);
        TwoTone.Flat(canvas, outline, light);
        canvas.Restore();
    }

    /// <summary>Draws a flat shape.</summary>
    public void Mark(SKPath shape, SKColor colour)
    {
        using var mapped = Map(shape);
        TwoTone.Flat(layer.PaintCanvas, mapped, colour);
        if (!within) layer.CoverPaint(mapped.Bounds, 1);
    }

    public void Stroke(string line, SKColor colour, float width) => Stroke(Knot.Parse(line), colour, width);

    public void Stroke(IReadOnlyList<Knot> line, SKColor colour, float width)
    {
        using var stroke = Ribbon.Stroke(line, width);
        Mark(stroke, colour);
    }

    public void Mark(string shape, SKColor colour) => Mark(Knot.Parse(shape), colour);

    public void Mark(IReadOnlyList<Knot> shape, SKColor colour)
    {
        using var path = Curve.Closed(shape);
        Mark(path, colour);
    }

    /// <summary>Draws a line with an even width around a shape.</summary>
    public void Ring(IReadOnlyList<Knot> shape, SKColor colour, float width)
    {
        using var path = Curve.Closed(shape);
        using var mapped = Map(path);
        TwoTone.Line(layer.PaintCanvas, mapped, colour, width * frame.Size());
        if (!within) layer.CoverPaint(mapped.Bounds, width + 1);
    }

    private void Line(SKPath line, SKColor colour)
    {
        using var mapped = Map(line);
        TwoTone.Line(layer.PaintCanvas, mapped, colour, weight.Inner * frame.Size());
    }

    private SKPath Map(SKPath shape)
    {
        var mapped = new SKPath(shape);
        mapped.Transform(frame);
        return mapped;
    }
}
