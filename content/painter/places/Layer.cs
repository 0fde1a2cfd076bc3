using SkiaSharp;

namespace Content;

public sealed record Layer(string Name, Action<SKCanvas> Paint)
{
    public static Place Flatten(string name, int width, int height, Action<SKCanvas> paint) => new(name, width, height, () =>
    {
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        paint(canvas);
        return picture;
    });
}
