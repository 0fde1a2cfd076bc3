using SkiaSharp;

namespace Content;

/// <summary>
/// Collects the assets that a job makes. An asset belongs to a bundle and is found there by its name, which may contain slashes. Packing fails if a bundle has
/// the same name twice. The bundle "resources" is built into the program.
/// </summary>
public sealed class PackOutput
{
    private readonly Func<string, string> answer;
    private readonly SourceTree sources;

    public PackOutput() : this(static _ => null, null) { }

    internal PackOutput(Func<string, string> answer, SourceTree sources) => (this.answer, this.sources) = (answer, sources);

    public List<PackedAsset> Assets { get; } = [];
    public List<PackedSprite> Sprites { get; } = [];

    /// <summary>Mistakes that didn't stop the job. All of them are shown, and packing fails.</summary>
    public List<PackException> Mistakes { get; } = [];

    internal Dictionary<string, string> Told { get; } = [];
    internal Dictionary<string, string> Asked { get; } = [];

    /// <summary>Facts that must exist when all jobs are done, by the mistake that is reported otherwise.</summary>
    internal Dictionary<string, string> Expected { get; } = [];

    public void Add(string bundle, string name, AssetKind kind, byte[] data) => Assets.Add(new PackedAsset(bundle.ToLowerInvariant(), name, kind, data));

    /// <summary>Bytes that the client reads itself: master tables, lists, texts.</summary>
    public void AddBytes(string bundle, string name, byte[] data) => Add(bundle, name, AssetKind.Bytes, data);

    /// <summary>A picture that is used on its own: a card, a portrait, a background.</summary>
    public void AddTexture(string bundle, string name, SKBitmap picture) => Add(bundle, name, AssetKind.Texture, Qoi.Encode(ToPicture(picture)));

    /// <summary>A picture that shares an atlas with others. Its border keeps its size when the picture is stretched.</summary>
    public void AddSprite(string bundle, string atlas, string name, SKBitmap picture, SpriteBorder border = default) =>
        Sprites.Add(new PackedSprite(bundle.ToLowerInvariant(), atlas, name, Qoi.Encode(ToPicture(picture)), border));

    /// <summary>Sound as 16-bit samples, interleaved if there are two channels.</summary>
    public void AddSound(string bundle, string name, short[] samples, int channels, int rate) =>
        Add(bundle, name, AssetKind.Sound, Qoa.Encode(samples, channels, rate));

    /// <summary>
    /// Publishes a fact for jobs that <see cref="PackJob.Asks"/>, such as that a text has a key. Facts about assets and sprites are published automatically.
    /// Several jobs may publish the same fact only if it has no value.
    /// </summary>
    public void Tell(string fact, string value) => Told.Add(fact, value);

    /// <summary>The same for a fact that may exist already. Returns the value that was published first.</summary>
    public string TryTell(string fact, string value) => Told.TryAdd(fact, value) ? value : Told[fact];

    /// <summary>
    /// Requires that a fact exists when all jobs are done, or that some bundle has a picture or sound, written as "Texture NAME" or "Sound NAME". Otherwise the
    /// mistake is reported and packing fails.
    /// </summary>
    public void Expect(string fact, PackException mistake) => Expected[mistake.Message] = fact;

    /// <summary>
    /// Returns the value of a fact that another job has published, or null. The job runs again when the value changes. The packer itself publishes "KIND NAME"
    /// for built-in assets and "KIND BUNDLE:NAME" for the others (for a texture the value is "WIDTH HEIGHT"), and "Sprite NAME" or "Sprite BUNDLE:NAME" with a
    /// <see cref="SpriteFact"/>.
    /// </summary>
    public string Ask(string fact) => Asked[fact] = answer(fact);

    /// <summary>Reads a source that the job didn't list among its inputs, and adds it to them. Returns null if it doesn't exist.</summary>
    public string ReadSource(string source)
    {
        Ask(ResultCache.SourceFact + source);
        return sources.Exists(source) ? sources.ReadText(source) : null;
    }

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
