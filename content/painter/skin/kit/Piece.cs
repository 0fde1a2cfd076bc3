using SkiaSharp;

namespace Content;

/// <summary>A picture of the interface: its name, its size, and how it is painted.</summary>
/// <param name="Paint">Paints the picture at any size that it may be stretched to, with its upper left corner at the origin.</param>
public sealed record Piece(string Name, float Width, float Height, Action<SKCanvas, float, float> Paint)
{
    public Piece(string name, float size, Action<SKCanvas> paint) : this(name, size, size, paint) { }

    public Piece(string name, float width, float height, Action<SKCanvas> paint) : this(name, width, height,
        (canvas, _, _) => paint(canvas)) { }

    /// <summary>The space on each side for contour and shadow.</summary>
    public int Air { get; init; } = 3;

    /// <summary>The part that keeps its size when the picture is stretched, without the air.</summary>
    public SpriteBorder Border { get; init; }

    /// <summary>The border of the finished picture, which includes the air.</summary>
    public SpriteBorder FullBorder => Border == default
        ? default
        : new SpriteBorder(WithAir(Border.left), WithAir(Border.top), WithAir(Border.right), WithAir(Border.bottom));

    public SKBitmap Draw() => Draw(Width, Height);

    public SKBitmap Draw(float width, float height)
    {
        var bitmap = new SKBitmap((int)MathF.Ceiling(width) + 2 * Air, (int)MathF.Ceiling(height) + 2 * Air,
            SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(Air, Air);
        Paint(canvas, width, height);
        return bitmap;
    }

    private int WithAir(int border) => border == 0 ? 0 : border + Air;
}
