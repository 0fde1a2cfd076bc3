using SkiaSharp;

namespace Content;

/// <summary>
/// One part of a figure, recorded in figure pixels: the ink behind it, and its colours. The ink of all parts is drawn before all colours. This gives a thick
/// outline around the whole figure and thin lines inside, in any pose.
/// </summary>
public sealed class FigureLayer
{
    private static readonly SKRect Everywhere = new(-5000, -5000, 5000, 5000);
    private readonly SKPictureRecorder inkRecorder = new(), paintRecorder = new();
    private SKPicture inkPicture, paintPicture;

    public SKCanvas InkCanvas { get; }
    public SKCanvas PaintCanvas { get; }
    public SKRect InkBounds { get; private set; }
    public SKRect PaintBounds { get; private set; }

    public FigureLayer()
    {
        InkCanvas = inkRecorder.BeginRecording(Everywhere);
        PaintCanvas = paintRecorder.BeginRecording(Everywhere);
    }

    public void CoverInk(SKRect area, float margin) => InkBounds = Join(InkBounds, SKRect.Inflate(area, margin, margin));

    public void CoverPaint(SKRect area, float margin) => PaintBounds = Join(PaintBounds, SKRect.Inflate(area, margin, margin));

    public void DrawInk(SKCanvas canvas) => canvas.DrawPicture(inkPicture ??= inkRecorder.EndRecording());

    public void DrawPaint(SKCanvas canvas) => canvas.DrawPicture(paintPicture ??= paintRecorder.EndRecording());

    private static SKRect Join(SKRect a, SKRect b) => a.IsEmpty ? b : SKRect.Union(a, b);
}
