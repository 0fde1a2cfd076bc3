/// <summary>
/// Downloads bundles, opens them for all callers, and closes them when they are no longer used. Until the server has sent the address of its bundles, those
/// that came with the program are used.
/// </summary>
public partial class ABRManager : SingleObject<ABRManager>
{
    private static readonly Dictionary<string, LoadedAssetBundle> LoadedAssetBundles = [];

    private sealed record LoadedAssetBundle(Bundle assetBundle, bool isKeep)
    {
        public int referencedCount;

        /// <summary>Whether the bundle can be closed.</summary>
        /// <param name="enableKeep">Whether bundles that are kept stay open.</param>
        public bool IsUnload(bool enableKeep) => referencedCount + (enableKeep && isKeep ? 1 : 0) == 0;
    }

    /// <summary>Requests are forgotten together with their manager.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        downloadingWWWs.Clear();
        assetBundleParam = null;
    }

    protected override void OnFrame() => DownloadTask();

    /// <summary>
    /// The second argument of both callbacks says whether the receiver holds the bundle. If so, it must release it by <see cref="UnloadAssetBundle"/>. If the
    /// bundle is already open, the callback is called immediately.
    /// </summary>
    public static void LoadAssetBundle(string path, bool isCache, bool isKeep, Action<AssetBundleWWW, bool> succeeded, Action<AssetBundleWWW, bool> failed)
    {
        if (GetLoadedAssetBundle(path) is { } loaded)
        {
            loaded.referencedCount++;
            new AssetBundleWWW(request => succeeded(request, true), null).Succeeded(loaded.assetBundle);
        }
        else AddDownloadingWWW(path, isCache, isKeep, succeeded, failed);
    }

    /// <summary>Releases a bundle. It is closed after the last release, unless it is kept until the scene changes.</summary>
    public static void UnloadAssetBundle(string path)
    {
        if (string.IsNullOrEmpty(path) || GetLoadedAssetBundle(path) is not { } loaded) return;
        loaded.referencedCount--;
        if (loaded.IsUnload(enableKeep: true)) Close(path);
    }

    /// <summary>Closes all bundles that aren't used.</summary>
    public static void UnloadNonReferencedAssetBundle()
    {
        foreach (string path in LoadedAssetBundles.Where(static loaded => loaded.Value.IsUnload(enableKeep: false))
            .Select(static loaded => loaded.Key).ToList()) Close(path);
    }

    /// <summary>Releases all assets that aren't used.</summary>
    public static void UnloadUnusedAssets() => Bundle.ReleaseUnused();

    private static LoadedAssetBundle GetLoadedAssetBundle(string path)
    {
        if (!LoadedAssetBundles.TryGetValue(path, out var loaded)) return null;
        if (loaded.assetBundle != null) return loaded;
        LoadedAssetBundles.Remove(path); // it was destroyed elsewhere
        return null;
    }

    private static void Close(string path)
    {
        LoadedAssetBundles.Remove(path, out var loaded);
        if (loaded.assetBundle != null) loaded.assetBundle.Unload();
    }
}
