/// <summary>
/// A cache for loaded pictures and figures by their paths, which ignore upper and lower case. They are released when they aren't used elsewhere.
/// </summary>
public partial class ResourceManager
{
    public enum ShaderFormat { RGBA, RGB }

    private readonly Dictionary<string, LiveObject> downLoadResourceCaches = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Adds an object, unless there already is one for the path.</summary>
    public void AddDownLoadResourceCache(string assetPath, LiveObject loaded) => downLoadResourceCaches.TryAdd(assetPath, loaded);

    /// <summary>Also removes an object that has been destroyed.</summary>
    public bool IsDownLoadResourceCache(string assetPath)
    {
        if (!downLoadResourceCaches.TryGetValue(assetPath, out var loaded)) return false;
        if (loaded != null) return true;
        downLoadResourceCaches.Remove(assetPath);
        return false;
    }

    public Texture GetDownLoadResourceCache(string assetPath) => downLoadResourceCaches.GetValueOrDefault(assetPath) as Texture;

    public void clearCaches() => downLoadResourceCaches.Clear();

    /// <summary>Creates a material that shows a picture with transparency, or without it.</summary>
    public static Material CreateMaterial(Texture texture, ShaderFormat format = ShaderFormat.RGBA) =>
        new(format == ShaderFormat.RGB ? "Unlit/Texture" : "Unlit/Transparent Colored") { mainTexture = texture };
}

[Offered]
public partial class ResourceManager
{
    public SSController GetSSControllerCache(string assetPath) => downLoadResourceCaches.GetValueOrDefault(assetPath) as SSController;

    public void AddDownLoadResourceCache(TextureNamesType type, int id, Texture loaded) => AddDownLoadResourceCache(GetTextureAssetName(type, id), loaded);
    public bool IsDownLoadResourceCache(TextureNamesType type, int id) => IsDownLoadResourceCache(GetTextureAssetName(type, id));
    public Texture GetDownLoadResourceCache(TextureNamesType type, int id) => GetDownLoadResourceCache(GetTextureAssetName(type, id));
}
