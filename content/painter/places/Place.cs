using SkiaSharp;

namespace Content;

/// <summary>A landscape. It is painted once for all pictures that show a part of it.</summary>
public sealed class Place(string name, int width, Func<SKBitmap> paint)
{
    private readonly Lazy<SKBitmap> whole = new(paint);

    public string Name => name;

    /// <summary>The width of the part in the picture's middle that a phone's screen shows.</summary>
    public int Width => width;

    /// <summary>The height of the part above a phone's screen.</summary>
    public int Above { get; init; }

    /// <summary>The whole picture. It is shared, so don't dispose of it.</summary>
    public SKBitmap Whole => whole.Value;
}
