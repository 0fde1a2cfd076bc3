using SkiaSharp;

namespace Content;

/// <summary>A landscape. It is painted once for all who show a part of it.</summary>
public sealed class Place(string name, int width, Func<SKBitmap> paint)
{
    private readonly Lazy<SKBitmap> whole = new(paint);

    public string Name => name;

    /// <summary>How much of the picture's middle a phone's screen shows.</summary>
    public int Width => width;

    /// <summary>How much of the picture lies above a phone's screen.</summary>
    public int Above { get; init; }

    /// <summary>Belongs to everybody: don't dispose of it.</summary>
    public SKBitmap Whole => whole.Value;
}
