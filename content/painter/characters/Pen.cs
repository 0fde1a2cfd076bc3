using SkiaSharp;

namespace Content;

/// <summary>How thick a figure's lines are, in figure pixels: its outer contour, and the lines within.</summary>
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
    /// A piece in two tones with its ink. The depth says how far the light reaches round it. Marks are drawn within its edge.
    /// The seams are the open lines that are drawn in place of the whole outline, so that a joint shows no line.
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

    /// <summary>The cut edge of the paper catches the light.</summary>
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

    /// <summary>A flat shape.</summary>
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

    /// <summary>An even line round a shape.</summary>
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
