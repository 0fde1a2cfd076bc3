using SkiaSharp;

namespace Content;

/// <summary>
/// A landscape made of layers, the farthest first. Each layer is a texture of its own, so that they can drift against each other;
/// a margin at the left and right gives them room for that.
/// </summary>
public sealed record Place(string Name, int Width, int Height, int Margin, params Layer[] Layers)
{
    public SKBitmap Draw(Layer layer)
    {
        var picture = Empty(Width + 2 * Margin);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(Margin, 0);
        layer.Paint(canvas);
        return picture;
    }

    /// <summary>All layers in one picture, for where nothing moves.</summary>
    public SKBitmap DrawWhole()
    {
        var picture = Empty(Width);
        using var canvas = new SKCanvas(picture);
        foreach (var layer in Layers) layer.Paint(canvas);
        return picture;
    }

    private SKBitmap Empty(int width) => new(width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
}

public sealed record Layer(string Name, Action<SKCanvas> Paint);
