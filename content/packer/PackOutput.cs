using SkiaSharp;

namespace Content;

/// <summary>
/// Where a job puts its assets. An asset belongs to a bundle and is found there by its name, which may contain slashes;
/// the same name given twice in a bundle fails the packing.
/// </summary>
public sealed class PackOutput
{
    public List<PackedAsset> Assets { get; } = [];
    public List<PackedSprite> Sprites { get; } = [];

    public void Add(string bundle, string name, AssetKind kind, byte[] data) => Assets.Add(new PackedAsset(bundle, name, kind, data));

    /// <summary>Bytes that the client reads itself: master tables, lists, texts.</summary>
    public void AddBytes(string bundle, string name, byte[] data) => Add(bundle, name, AssetKind.Bytes, data);

    /// <summary>A picture that is used on its own: a card, a portrait, a background.</summary>
    public void AddTexture(string bundle, string name, SKBitmap picture) => Add(bundle, name, AssetKind.Texture, Qoi.Encode(ToPicture(picture)));

    /// <summary>A picture that shares an atlas with others. Its border is the part that keeps its size when it is stretched.</summary>
    public void AddSprite(string bundle, string atlas, string name, SKBitmap picture, SpriteBorder border = default) =>
        Sprites.Add(new PackedSprite(bundle, atlas, name, Qoi.Encode(ToPicture(picture)), border));

    /// <summary>Sound as 16-bit samples, interleaved when there are two channels. Music is marked as such: it streams.</summary>
    public void AddSound(string bundle, string name, short[] samples, int channels, int rate) =>
        Add(bundle, name, AssetKind.Sound, Qoa.Encode(samples, channels, rate));

    private static Picture ToPicture(SKBitmap bitmap)
    {
        var info = new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* target = pixels)
            {
                using var pixmap = bitmap.PeekPixels();
                if (!pixmap.ReadPixels(info, (nint)target, info.RowBytes)) throw new InvalidOperationException("unreadable picture");
            }
        }
        return new Picture(bitmap.Width, bitmap.Height, pixels);
    }
}

public sealed record PackedAsset(string Bundle, string Name, AssetKind Kind, byte[] Data);

public sealed record PackedSprite(string Bundle, string Atlas, string Name, byte[] Qoi, SpriteBorder Border);
