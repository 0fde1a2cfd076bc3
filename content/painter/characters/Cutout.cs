using SkiaSharp;

namespace Content;

/// <summary>A figure as a picture for a scene: the whole figure, and only its colours without the ink around them.</summary>
internal sealed record Cutout(SKImage Whole, SKImage Colours)
{
    /// <summary>Draws a rim around the figure, which separates it from any background.</summary>
    public Cutout Rim(SKCanvas canvas, SKColor colour, int width)
    {
        Silhouette.Draw(canvas, Whole, colour, width);
        return this;
    }

    public Cutout Draw(SKCanvas canvas)
    {
        canvas.DrawImage(Whole, 0, 0, SKSamplingOptions.Default);
        return this;
    }

    /// <summary>Tints the figure with the scene's colour, from none at one point to full at the other.</summary>
    public Cutout Shade(SKCanvas canvas, SKColor colour, SKPoint from, SKPoint to)
    {
        using var layer = new SKPaint { BlendMode = SKBlendMode.Multiply };
        canvas.SaveLayer(layer);
        using var shade = SKShader.CreateLinearGradient(from, to, [SKColors.White, colour], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawPaint(paint);
        using var mask = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.DrawImage(Colours, 0, 0, SKSamplingOptions.Default, mask);
        canvas.Restore();
        return this;
    }

    /// <summary>Adds coloured light to the edge on one side.</summary>
    public Cutout Shine(SKCanvas canvas, SKColor colour, float x, float y)
    {
        using var layer = new SKPaint();
        canvas.Save();
        canvas.ClipRect(new SKRect(MathF.Abs(x), MathF.Abs(y), Whole.Width, Whole.Height));
        canvas.SaveLayer(layer);
        Silhouette.Draw(canvas, Colours, colour, -3);
        using var cut = new SKPaint { BlendMode = SKBlendMode.DstOut };
        canvas.DrawImage(Colours, -x, -y, SKSamplingOptions.Default, cut);
        canvas.Restore();
        canvas.Restore();
        return this;
    }
}
