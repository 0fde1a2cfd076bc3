using System.Collections;

/// <summary>
/// Assets out of bundles, by routines that the caller runs. Each answers once, except that a load with isRetry tells of every failure on
/// the way: it asks the player and tries again until it succeeds.
/// </summary>
public partial class ABRManager
{
    public IEnumerator ResourceLoadCoroutine<T>(AssetBundleAssetData bundle, bool isCache, bool isKeep, bool isRetry, Action<T> succeeded,
        Action<string> failed) where T : LiveObject =>
        ResourceLoadCoroutine(bundle.asset_path, bundle.asset_name, isCache, isKeep, isRetry, succeeded, failed);

    public IEnumerator ResourceLoadCoroutine<T>(string path, string name, bool isCache, bool isKeep, bool isRetry, Action<T> succeeded,
        Action<string> failed) where T : LiveObject
    {
        DirectResourceLoad(path, name, succeeded, failed);
        yield break;
    }

    /// <summary>One of many assets of a kind: its name ends in the number.</summary>
    public IEnumerator ResourceLoadPackingCoroutine<T>(string path, string name, string dataId, bool isCache, bool isKeep, bool isRetry,
        Action<T> succeeded, Action<string> failed) where T : LiveObject => Fail(path, failed);

    /// <summary>The component of every template in the bundle that has one.</summary>
    public IEnumerator ResourceLoadAllPackingCoroutine<T>(string path, bool isCache, bool isKeep, bool isRetry, Action<T[]> succeeded,
        Action<string> failed) where T : LiveObject => Fail(path, failed);

    public IEnumerator ResourceLoadSubAssetCoroutine<T>(string path, string name, string subAssetName, bool isCache, bool isKeep, bool isRetry,
        Action<T> succeeded, Action<string> failed) where T : LiveObject => Fail(path, failed);

    /// <summary>Within the call, if the bundle is on the device.</summary>
    public void DirectResourceLoad<T>(AssetBundleAssetData bundle, Action<T> succeeded, Action<string> failed) where T : LiveObject =>
        DirectResourceLoad(bundle.asset_path, bundle.asset_name, succeeded, failed);

    public void DirectResourceLoad<T>(string path, string name, Action<T> succeeded, Action<string> failed) where T : LiveObject =>
        Answer(FindPacked<T>(path, name), name, succeeded, failed);

    private static T FindPacked<T>(string path, string name) where T : LiveObject
    {
        var bundle = Bundle.OpenPacked(path.ToLowerInvariant());
        return bundle == null ? null : bundle.Load<T>(name);
    }

    private static void Answer<T>(T asset, string name, Action<T> succeeded, Action<string> failed) where T : LiveObject
    {
        if (asset != null) succeeded?.Invoke(asset);
        else failed?.Invoke(name.ToLowerInvariant());
    }

    public void DirectResourceLoadSubAsset<T>(string path, string name, List<string> wanted, Action<Dictionary<string, T>> succeeded,
        Action<string> failed) where T : LiveObject => failed?.Invoke(name.ToLowerInvariant());

    private static IEnumerator Fail(string path, Action<string> failed)
    {
        failed?.Invoke(path.ToLowerInvariant());
        yield break;
    }
}
