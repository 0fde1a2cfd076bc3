using SkiaSharp;

namespace Content;

/// <summary>Gradients and sunlight.</summary>
public static class Scenery
{
    public static SKShader Gradient(float top, float bottom, params (float At, SKColor Colour)[] stops) => SKShader.CreateLinearGradient(
        new SKPoint(0, top), new SKPoint(0, bottom), stops.Select(stop => stop.Colour).ToArray(),
            stops.Select(stop => stop.At).ToArray(), SKShaderTileMode.Clamp);

    public static void Sun(SKCanvas canvas, float x, float y, float radius, SKColor colour, SKColor? halo = null)
    {
        if (halo is { } glow)
        {
            using var light = SKShader.CreateRadialGradient(new SKPoint(x, y), radius * 2.4f, [glow.Alpha(.55f), glow.Alpha(0)],
                [.38f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            canvas.DrawCircle(x, y, radius * 2.4f, paint);
        }
        canvas.Circle(x, y, radius, colour);
    }
}
