using System.Collections;

/// <summary>Which bundles there are, in which version, and which of them lie on the device.</summary>
public partial class ABRManager
{
    private static AssetBundleParam assetBundleParam;
    private bool isCatalogueComing;

    /// <summary>No server has told yet where its bundles are: those that came with the program are the ones to use.</summary>
    private static bool isShipped => assetBundleParam == null && !NetworkManager.isReadyABDownload;

    /// <summary>Fetches the catalogue, unless there is one.</summary>
    public IEnumerator LoadAssetBundleParam(Action succeeded, Action failed)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        if (assetBundleParam == null) yield return LoadAssetBundleParam();
        if (assetBundleParam != null) succeeded?.Invoke();
        else failed?.Invoke();
    }

    /// <summary>One attempt, which all who ask meanwhile share.</summary>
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

    /// <summary>The next load fetches it again.</summary>
    public void UnloadAssetBundleParam() => assetBundleParam = null;

    public static void ApplyInAppGameAssetBundleList(List<AssetBundleCache> bundles)
    {
        var catalogue = new AssetBundleParam();
        if (catalogue.Parse(bundles)) assetBundleParam = catalogue;
    }

    /// <summary>Before any load: the list of what is on the device, and the catalogue, however often the player has to be asked.</summary>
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

    /// <summary>The server has it.</summary>
    public static bool IsDownload(string path) => GetAssetBundleHash(path) != 0 && GetAssetBundleCRC(path) != 0;
    public static bool IsDownload(AssetBundleAssetData row) => IsDownload(TrimAssetBundlePath(row.asset_path));

    /// <summary>It lies on the device in the current version.</summary>
    public static bool IsCached(string path) => AssetBundleCaching.IsVersionCached(path, GetAssetBundleHash(path), GetAssetBundleCRC(path));
    public static bool IsCached(AssetBundleAssetData row) => IsCached(TrimAssetBundlePath(row.asset_path));

    /// <summary>Parts that belong together share a bundle, which has the beginning of their numbers for its name. Empty for a name that is too short.</summary>
    public static string GetAnimationAssetBundleName(string path) => Path.GetFileName(path ?? "") is { Length: >= 5 } name ? name[1..5] : "";

    public static string GetSpriteAssetBundlePath(string path, int trimCount) =>
        Path.GetFileName(path ?? "") is var name && name.Length >= trimCount ? name[..trimCount] : "";

    public static string TrimAssetBundlePath(string path) => path.Replace('\\', '/');
}
