using SkiaSharp;

namespace Content;

/// <summary>
/// Where a job puts its assets. An asset belongs to a bundle and is found there by its name, which may contain slashes;
/// the same name given twice in a bundle fails the packing. The bundle "resources" is built into the program.
/// </summary>
public sealed class PackOutput
{
    private readonly Func<string, string> answer;
    private readonly SourceTree sources;

    public PackOutput() : this(static _ => null, null) { }

    internal PackOutput(Func<string, string> answer, SourceTree sources) => (this.answer, this.sources) = (answer, sources);

    public List<PackedAsset> Assets { get; } = [];
    public List<PackedSprite> Sprites { get; } = [];

    /// <summary>Mistakes after which the job could go on: all of them are shown, and fail the packing.</summary>
    public List<PackException> Mistakes { get; } = [];

    internal Dictionary<string, string> Told { get; } = [];
    internal Dictionary<string, string> Asked { get; } = [];

    /// <summary>What must be known in the end, by the mistakes that it is otherwise.</summary>
    internal Dictionary<string, string> Expected { get; } = [];

    public void Add(string bundle, string name, AssetKind kind, byte[] data) => Assets.Add(new PackedAsset(bundle.ToLowerInvariant(), name, kind, data));

    /// <summary>Bytes that the client reads itself: master tables, lists, texts.</summary>
    public void AddBytes(string bundle, string name, byte[] data) => Add(bundle, name, AssetKind.Bytes, data);

    /// <summary>A picture that is used on its own: a card, a portrait, a background.</summary>
    public void AddTexture(string bundle, string name, SKBitmap picture) => Add(bundle, name, AssetKind.Texture, Qoi.Encode(ToPicture(picture)));

    /// <summary>A picture that shares an atlas with others. Its border is the part that keeps its size when it is stretched.</summary>
    public void AddSprite(string bundle, string atlas, string name, SKBitmap picture, SpriteBorder border = default) =>
        Sprites.Add(new PackedSprite(bundle.ToLowerInvariant(), atlas, name, Qoi.Encode(ToPicture(picture)), border));

    /// <summary>Sound as 16-bit samples, interleaved when there are two channels. Music is marked as such: it streams.</summary>
    public void AddSound(string bundle, string name, short[] samples, int channels, int rate) =>
        Add(bundle, name, AssetKind.Sound, Qoa.Encode(samples, channels, rate));

    /// <summary>Lets jobs that <see cref="PackJob.Asks"/> know something, such as that a text has a key. Assets and sprites are told without it. Only what has no value may be told by several jobs.</summary>
    public void Tell(string fact, string value) => Told.Add(fact, value);

    /// <summary>The same for what may have been told already. Answers what was told first.</summary>
    public string TryTell(string fact, string value) => Told.TryAdd(fact, value) ? value : Told[fact];

    /// <summary>
    /// Something that some job must have told when all are through, or a picture or sound, "Texture NAME" or "Sound NAME", that must lie in
    /// some bundle. Otherwise the mistake fails the packing.
    /// </summary>
    public void Expect(string fact, PackException mistake) => Expected[mistake.Message] = fact;

    /// <summary>
    /// What another job has told, or null; the job runs again when the answer changes. Of itself the packer tells "KIND NAME"
    /// for what is built in and "KIND BUNDLE:NAME" for the rest (of a texture the answer is "WIDTH HEIGHT"), and "Sprite NAME"
    /// or "Sprite BUNDLE:NAME" with a <see cref="SpriteFact"/>.
    /// </summary>
    public string Ask(string fact) => Asked[fact] = answer(fact);

    /// <summary>A source that only turns out to be an input while the job runs; null when it doesn't exist.</summary>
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
