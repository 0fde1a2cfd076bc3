using System.Collections;

/// <summary>
/// Loads assets by a label. With an ampersand, the label ends with the name of one of many assets in the bundle. Otherwise, it is the path of a bundle with a
/// single asset. Sprites come with the program.
/// </summary>
[Offered]
public sealed class AssetBundleLoader : SingleObject<AssetBundleLoader>
{
    /// <summary>The result is null if the bundle can't be loaded.</summary>
    public IEnumerator LoadAssetBundleCoroutine(string path, Action<Bundle> callback)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        Bundle found = null;
        bool isDone = false;
        FileUtility.AssetBundle.Download(path, bundle => (found, isDone) = (bundle, true), error =>
        {
            Log.Warning($"{error.message}: {FileUtility.ErrorCodeToString(error.code)}");
            isDone = true;
        });
        while (!isDone) yield return null;
        callback(found);
    }

    public IEnumerator ResourceLoadCoroutine<T>(string label, Action<T> callback) where T : LiveObject
    {
        if (label.Contains("Sprite/"))
        {
            callback(Assets.LoadIfThere<T>(label.Replace(".asset", "")));
            yield break;
        }
        var (path, name) = Split(label);
        Bundle bundle = null;
        yield return LoadAssetBundleCoroutine(path, found => bundle = found);
        callback(bundle == null ? null : name == null ? bundle.LoadAll<T>().FirstOrDefault() : bundle.Load<T>(name));
    }

    public void LocalFileDestroyMemoryCache(string label) => FileUtility.AssetBundle.DestroyMemoryCache(Split(label).path);

    private static (string path, string name) Split(string label)
    {
        int end = label.LastIndexOf('/');
        return label.Contains('&') && end >= 0 ? (label[..end].Replace("&", ""), label[(end + 1)..]) : (label, null);
    }
}
