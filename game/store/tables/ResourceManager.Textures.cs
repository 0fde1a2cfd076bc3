/// <summary>What was loaded and may be wanted again: pictures and figures by their paths, in any letter case. They go when nobody else holds them.</summary>
public partial class ResourceManager
{
    public enum ShaderFormat { RGBA, RGB }

    private readonly Dictionary<string, LiveObject> downLoadResourceCaches = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The first one stays.</summary>
    public void AddDownLoadResourceCache(string assetPath, LiveObject loaded) => downLoadResourceCaches.TryAdd(assetPath, loaded);

    /// <summary>Forgets what was destroyed.</summary>
    public bool IsDownLoadResourceCache(string assetPath)
    {
        if (!downLoadResourceCaches.TryGetValue(assetPath, out var loaded)) return false;
        if (loaded != null) return true;
        downLoadResourceCaches.Remove(assetPath);
        return false;
    }

    public Texture GetDownLoadResourceCache(string assetPath) => downLoadResourceCaches.GetValueOrDefault(assetPath) as Texture;

    public void clearCaches() => downLoadResourceCaches.Clear();

    /// <summary>Shows a picture with its transparent parts, or without looking for any.</summary>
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
