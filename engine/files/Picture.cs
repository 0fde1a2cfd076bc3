using StbImageSharp;

namespace Engine;

/// <summary>Pixels in memory: 8 bits each of red, green, blue and alpha (not premultiplied), the top row first.</summary>
public sealed record Picture(int width, int height, byte[] pixels)
{
    /// <summary>
    /// Reads a PNG or JPEG file. Returns null for other data, and if a side is too long: a small file could otherwise contain an image that fills the memory.
    /// </summary>
    public static Picture Decode(byte[] file, int longestSide = 4096)
    {
        try
        {
            var size = ImageInfo.FromStream(new MemoryStream(file));
            if (size == null || size.Value.Width > longestSide || size.Value.Height > longestSide) return null;
            var image = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            return new Picture(image.Width, image.Height, image.Data);
        }
        catch (Exception exception) when (exception is InvalidOperationException or IndexOutOfRangeException or ArgumentException or IOException
            or NullReferenceException)
        {
            return null;
        }
    }

    public byte[] EncodePng()
    {
        var file = new MemoryStream();
        new StbImageWriteSharp.ImageWriter().WritePng(pixels, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }
}

/// <summary>The borders of a sprite that keep their size when it is stretched, in pixels.</summary>
public readonly record struct SpriteBorder(int left, int top, int right, int bottom);
