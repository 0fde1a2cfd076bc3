using System.Collections;

/// <summary>The catalogue of bundles: which ones exist, in which version, and which of them are on the device.</summary>
public partial class ABRManager
{
    private static AssetBundleParam assetBundleParam;
    private bool isCatalogueComing;

    /// <summary>Whether the bundles that came with the program are used. This is so until a server has sent the address of its own.</summary>
    private static bool isShipped => assetBundleParam == null && !NetworkManager.isReadyABDownload;

    /// <summary>Loads the catalogue, unless it is already loaded.</summary>
    public IEnumerator LoadAssetBundleParam(Action succeeded, Action failed)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        if (assetBundleParam == null) yield return LoadAssetBundleParam();
        if (assetBundleParam != null) succeeded?.Invoke();
        else failed?.Invoke();
    }

    /// <summary>Tries once to load the catalogue. Callers that come meanwhile share the attempt.</summary>
    public IEnumerator LoadAssetBundleParam()
    {
        if (!isCatalogueComing)
        {
            isCatalogueComing = true;
            NetworkManager.instance.GetAssetBundleCRC(answer =>
            {
                isCatalogueComing = false;
                if (answer.assetBundleCache != null) ApplyInAppGameAssetBundleList(answer.assetBundleCache);
            }, _ => isCatalogueComing = false);
        }
        while (isCatalogueComing) yield return null;
    }

    /// <summary>Removes the catalogue, so that the next load requests it again.</summary>
    public void UnloadAssetBundleParam() => assetBundleParam = null;

    public static void ApplyInAppGameAssetBundleList(List<AssetBundleCache> bundles)
    {
        var catalogue = new AssetBundleParam();
        if (catalogue.Parse(bundles)) assetBundleParam = catalogue;
    }

    /// <summary>
    /// Waits for the list of stored bundles and for the catalogue. If the catalogue can't be loaded, the player is asked to retry, as often as necessary.
    /// </summary>
    private IEnumerator Prepare()
    {
        while (!AssetBundleCaching.isReady) yield return null;
        while (assetBundleParam == null && !isShipped)
        {
            yield return LoadAssetBundleParam();
            if (assetBundleParam == null) yield return AskToRetry();
        }
    }

    public static UInt128 GetAssetBundleHash(string path) => assetBundleParam?.GetAssetBundleHash(path) ?? 0;
    public static uint GetAssetBundleCRC(string path) => assetBundleParam?.GetAssetBundleCRC(path) ?? 0;

    /// <summary>Whether the server has the bundle.</summary>
    public static bool IsDownload(string path) => GetAssetBundleHash(path) != 0 && GetAssetBundleCRC(path) != 0;
    public static bool IsDownload(AssetBundleAssetData row) => IsDownload(TrimAssetBundlePath(row.asset_path));

    /// <summary>Whether the bundle is on the device in its current version.</summary>
    public static bool IsCached(string path) => AssetBundleCaching.IsVersionCached(path, GetAssetBundleHash(path), GetAssetBundleCRC(path));
    public static bool IsCached(AssetBundleAssetData row) => IsCached(TrimAssetBundlePath(row.asset_path));

    /// <summary>
    /// Returns the name of the bundle that contains a part. Parts that belong together share a bundle, which is named after the beginning of their numbers.
    /// Empty if the name is too short.
    /// </summary>
    public static string GetAnimationAssetBundleName(string path) => Path.GetFileName(path ?? "") is { Length: >= 5 } name ? name[1..5] : "";

    public static string GetSpriteAssetBundlePath(string path, int trimCount) =>
        Path.GetFileName(path ?? "") is var name && name.Length >= trimCount ? name[..trimCount] : "";

    public static string TrimAssetBundlePath(string path) => path.Replace('\\', '/');
}
