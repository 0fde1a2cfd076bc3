using SkiaSharp;

namespace Content;

/// <summary>The sign of those who have made the game: a paper crane before the sun.</summary>
public static class StudioMark
{
    public static SKBitmap Draw()
    {
        var picture = new SKBitmap(750, 1334, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        Scenery.Sun(canvas, 375, 640, 132, Tint.Vermilion);
        Handiwork.Crane(canvas, 366, 672, 1.9f);
        return picture;
    }
}
