/// <summary>
/// Fetches bundles from the server, opens them for all who need them, and closes them when nobody does. Before the server has told where
/// its bundles are, those that came with the program take their place.
/// </summary>
public partial class ABRManager : SingleObject<ABRManager>
{
    private static readonly Dictionary<string, LoadedAssetBundle> LoadedAssetBundles = [];

    private sealed record LoadedAssetBundle(Bundle assetBundle, bool isKeep)
    {
        public int referencedCount;
    }

    /// <summary>Requests of a manager that is gone are forgotten with it.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        downloadingWWWs.Clear();
        assetBundleParam = null;
    }

    protected override void OnFrame() => DownloadTask();

    /// <summary>
    /// Both hear of a bundle that the receiver holds from then on, if they are told so: he has to give it back by
    /// <see cref="UnloadAssetBundle"/>. One that is open already comes within the call.
    /// </summary>
    public static void LoadAssetBundle(string path, bool isCache, bool isKeep, Action<AssetBundleWWW, bool> succeeded, Action<AssetBundleWWW, bool> failed)
    {
        if (FindLoaded(path) is { } loaded)
        {
            loaded.referencedCount++;
            new AssetBundleWWW(request => succeeded(request, true), null).Succeeded(loaded.assetBundle);
        }
        else Request(path, isCache, isKeep, succeeded, failed);
    }

    /// <summary>Gives a bundle back. The last one closes it, unless it is to be kept until the scene changes.</summary>
    public static void UnloadAssetBundle(string path)
    {
        if (string.IsNullOrEmpty(path) || FindLoaded(path) is not { } loaded) return;
        loaded.referencedCount--;
        if (loaded.referencedCount + (loaded.isKeep ? 1 : 0) == 0) Close(path);
    }

    /// <summary>Closes what nobody holds.</summary>
    public static void UnloadNonReferencedAssetBundle()
    {
        foreach (string path in LoadedAssetBundles.Where(static loaded => loaded.Value.referencedCount == 0)
            .Select(static loaded => loaded.Key).ToList()) Close(path);
    }

    /// <summary>Lets go of all assets that nobody holds.</summary>
    public static void UnloadUnusedAssets() => Bundle.ReleaseUnused();

    private static LoadedAssetBundle FindLoaded(string path)
    {
        if (!LoadedAssetBundles.TryGetValue(path, out var loaded)) return null;
        if (loaded.assetBundle != null) return loaded;
        LoadedAssetBundles.Remove(path); // somebody destroyed it
        return null;
    }

    private static void Close(string path)
    {
        LoadedAssetBundles.Remove(path, out var loaded);
        if (loaded.assetBundle != null) loaded.assetBundle.Unload();
    }
}
