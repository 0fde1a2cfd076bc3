using System.Collections;

/// <summary>Bundles opened straight from the device: most for two frames, so that many loads open them once; those with many small things in them until somebody closes them.</summary>
public partial class ABRManager
{
    private static readonly Dictionary<string, Bundle> DirectResourceDict = [], memoryCaches = [];

    /// <summary>Null if it isn't there in the current version.</summary>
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

    /// <summary>The first one of a path stays, unless somebody has closed it.</summary>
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
