using Content;
using SkiaSharp;

namespace Viewer;

/// <summary>Writes pictures of the window to files.</summary>
internal static class PictureFile
{
    /// <summary>The width of a strip, which can still be viewed as a whole.</summary>
    private const int WidthOfStrip = 2400, Gap = 6, HeightOfName = 20;

    public static void Write(string file, Picture picture)
    {
        using var image = ImageOf(picture);
        Write(file, image);
    }

    /// <summary>Places pictures side by side, in as few rows as possible while each picture stays readable.</summary>
    public static void WriteStrip(string file, IReadOnlyList<Picture> pictures)
    {
        int columns = Math.Min(pictures.Count, 10), rows = (pictures.Count + columns - 1) / columns;
        int width = Math.Min(pictures[0].width, WidthOfStrip / columns - Gap), height = width * pictures[0].height / pictures[0].width;
        using var surface = SKSurface.Create(new SKImageInfo(columns * (width + Gap) - Gap, rows * (height + Gap) - Gap));
        surface.Canvas.Clear(SKColors.White);
        for (int i = 0; i < pictures.Count; i++)
        {
            using var image = ImageOf(pictures[i]);
            var place = SKRect.Create(i % columns * (width + Gap), i / columns * (height + Gap), width, height);
            surface.Canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var strip = surface.Snapshot();
        Write(file, strip);
    }

    /// <summary>Places the same part of several pictures side by side at half its size, each below its name.</summary>
    public static void WriteSheet(string file, IReadOnlyList<(string name, Picture picture)> pictures, int columns, SKRect part)
    {
        int rows = (pictures.Count + columns - 1) / columns, width = (int)part.Width / 2, height = (int)part.Height / 2;
        using var surface = SKSurface.Create(new SKImageInfo(columns * (width + Gap) - Gap, rows * (height + HeightOfName)));
        surface.Canvas.Clear(SKColors.White);
        using var font = new SKFont(Print.FaceOf(""), HeightOfName * 0.7f);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (int i = 0; i < pictures.Count; i++)
        {
            using var image = ImageOf(pictures[i].picture);
            int left = i % columns * (width + Gap), top = i / columns * (height + HeightOfName) + HeightOfName;
            surface.Canvas.DrawText(pictures[i].name, left, top - 5, SKTextAlign.Left, font, ink);
            surface.Canvas.DrawImage(image, part, SKRect.Create(left, top, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var sheet = surface.Snapshot();
        Write(file, sheet);
    }

    private static SKImage ImageOf(Picture picture) =>
        SKImage.FromPixelCopy(new SKImageInfo(picture.width, picture.height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.pixels);

    private static void Write(string file, SKImage image)
    {
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        using var output = File.Create(file);
        data.SaveTo(output);
    }
}
