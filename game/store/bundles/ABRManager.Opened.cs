using System.Collections;

/// <summary>
/// Bundles that are opened directly from the device. Most stay open for two frames, so that many loads can share them. Bundles with many small assets stay open
/// until they are closed explicitly.
/// </summary>
public partial class ABRManager
{
    private static readonly Dictionary<string, Bundle> DirectResourceDict = [], memoryCaches = [];

    /// <summary>Returns null if the bundle isn't on the device in its current version.</summary>
    private Bundle OpenShortly(string path)
    {
        if (isShipped) return Bundle.OpenPacked(path);
        if (DirectResourceDict.TryGetValue(path, out var bundle) && bundle != null) return bundle;
        bundle = AssetBundleCaching.DirectLoadFromCache(path);
        if (bundle == null) return null;
        DirectResourceDict[path] = bundle;
        StartRoutine(CloseSoon(path, bundle));
        return bundle;
    }

    private static IEnumerator CloseSoon(string path, Bundle bundle)
    {
        yield return null;
        yield return null;
        DirectResourceDict.Remove(path);
        bundle.Unload();
    }

    public static Bundle OpenForLong(string path)
    {
        if (!IsContainsMemoryCache(path)) AddMemoryCache(path, AssetBundleCaching.DirectLoadFromCache(path));
        return GetMemoryCache(path);
    }

    public static bool IsContainsMemoryCache(string path) => GetMemoryCache(path) != null;
    public static Bundle GetMemoryCache(string path) => memoryCaches.GetValueOrDefault(path.ToLowerInvariant());

    /// <summary>Keeps a bundle open, unless there already is an open one for the path.</summary>
    public static void AddMemoryCache(string path, Bundle bundle)
    {
        if (bundle != null && !IsContainsMemoryCache(path)) memoryCaches[path.ToLowerInvariant()] = bundle;
    }

    public static void DeleteMemoryCache(string path)
    {
        if (memoryCaches.Remove(path.ToLowerInvariant(), out var bundle) && bundle != null) bundle.Unload();
    }

    public static void DeleteAllCaches()
    {
        foreach (string path in memoryCaches.Keys.ToList()) DeleteMemoryCache(path);
    }
}
