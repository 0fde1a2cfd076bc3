using SkiaSharp;

namespace Content;

/// <summary>All pictures that a group of effects uses, on one texture.</summary>
internal sealed class EffectSheet : IDisposable
{
    private const int Width = 2048, MostHeight = 4096, Gap = 2;

    public Dictionary<string, SKRectI> Areas { get; } = [];

    public SKBitmap Picture { get; }

    public EffectSheet(IEnumerable<Piece> pieces)
    {
        var drawn = pieces.Select(piece => (piece.Name, Bitmap: piece.Draw())).OrderByDescending(piece => piece.Bitmap.Height).ThenBy(piece => piece.Name, StringComparer.Ordinal).ToList();
        var page = new Skyline(Width, MostHeight);
        foreach (var (name, bitmap) in drawn)
        {
            if (!page.TryPlace(bitmap.Width + Gap, bitmap.Height + Gap, out int x, out int y)) throw new InvalidOperationException($"{name} has no room left on the effects' texture");
            Areas.Add(name, SKRectI.Create(x + Gap / 2, y + Gap / 2, bitmap.Width, bitmap.Height));
        }
        Picture = new SKBitmap(new SKImageInfo(Width, (page.UsedHeight + 3) / 4 * 4, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(Picture);
        canvas.Clear(SKColors.Transparent);
        foreach (var (name, bitmap) in drawn)
        {
            canvas.DrawBitmap(bitmap, Areas[name].Left, Areas[name].Top, SKSamplingOptions.Default);
            bitmap.Dispose();
        }
    }

    public void Dispose() => Picture.Dispose();
}
