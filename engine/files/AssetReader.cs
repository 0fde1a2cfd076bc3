namespace Engine;

/// <summary>
/// Creates an asset from its bytes. Independent kinds may be read on any thread. The others can pass on the unfinished asset, for assets that refer back to it.
/// </summary>
internal sealed record AssetReader(Type type, bool isIndependent, Func<ReadOnlyMemory<byte>, Bundle, Action<LiveObject>, LiveObject> read)
{
    private static readonly Dictionary<AssetKind, AssetReader> All = new()
    {
        [AssetKind.Bytes] = new(typeof(DataAsset), true, static (data, _, _) => new DataAsset(data.ToArray())),
        [AssetKind.Texture] = new(typeof(Texture), true, static (data, _, _) => new Texture(data)),
        [AssetKind.Sound] = new(typeof(AudioClip), true, static (data, _, _) => new AudioClip("", data.ToArray())),
        [AssetKind.Template] = new(typeof(SceneObject), false, TemplateReader.Read),
        [AssetKind.Clip] = new(typeof(Clip), true, static (data, _, _) => Clip.Read(new BinaryReader(new MemoryStream(data.ToArray())))),
        [AssetKind.Material] = new(typeof(Material), false, static (data, bundle, _) => MaterialForm.Read(data, bundle)),
        [AssetKind.Font] = new(typeof(UIFont), false, static (data, _, _) => new UIFont(data)),
        [AssetKind.Atlas] = new(typeof(UIAtlas), false, static (data, bundle, _) => AtlasForm.Read(data, bundle)),
    };

    public static AssetReader Of(AssetKind kind) => All[kind];

    /// <summary>Returns the kinds whose assets have a type.</summary>
    public static IEnumerable<AssetKind> KindsOf(Type type) => All.Where(reader => type.IsAssignableFrom(reader.Value.type)).Select(reader => reader.Key);
}
