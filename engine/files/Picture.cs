namespace Engine;

/// <summary>Pixels in memory: 8 bits each of red, green, blue and alpha (not premultiplied), the top row first.</summary>
public sealed record Picture(int width, int height, byte[] pixels)
{
    /// <summary>Reads a PNG or JPEG file; null for bytes that are neither.</summary>
    public static Picture Decode(byte[] file)
    {
        try
        {
            var image = StbImageSharp.ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            return new Picture(image.Width, image.Height, image.Data);
        }
        catch (Exception exception) when (exception is InvalidOperationException or IndexOutOfRangeException or ArgumentException) { return null; }
    }

    public byte[] EncodePng()
    {
        var file = new MemoryStream();
        new StbImageWriteSharp.ImageWriter().WritePng(pixels, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }
}

/// <summary>The widths of the four edges of a sprite that keep their size when it is stretched, in pixels.</summary>
public readonly record struct SpriteBorder(int left, int top, int right, int bottom);
