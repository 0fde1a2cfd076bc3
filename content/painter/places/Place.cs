using SkiaSharp;

namespace Content;

/// <summary>A landscape. It is painted once for all who show a part of it.</summary>
public sealed class Place(string name, int width, int height, Func<SKBitmap> paint)
{
    private readonly Lazy<SKBitmap> whole = new(paint);

    public string Name => name;

    /// <summary>The plane on which it is described; its picture may have more pixels.</summary>
    public int Width => width;

    public int Height => height;

    /// <summary>Belongs to everybody: don't dispose of it.</summary>
    public SKBitmap Whole => whole.Value;
}
