public partial class AssetBundleCaching
{
    private const string cacheParamFileName = "cacheparam.txt";
    private const int Week = 604800;

    private static string CacheParamFile => $"{FileUtility.AssetBundle.CachePath}/{FileNameToHash(cacheParamFileName)}";

    /// <summary>
    /// Deletes all stored bundles. The list is created again at the next access. Files that are open elsewhere can't be deleted, and will be used again.
    /// </summary>
    public static void CleanCache()
    {
        cacheList.Clear();
        _phase = Phase.None;
        try
        {
            DeleteDirectory(SaveDirectory);
            if (File.Exists(CacheParamFile)) File.Delete(CacheParamFile); // on a new device, even its folder is missing
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error("some bundles can't be deleted", exception); }
    }

    public static void DeleteDirectory(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    /// <summary>Deletes bundles that are no longer listed, once a week. If that fails, it is repeated at the next start.</summary>
    public static void DeleteUnusedCache()
    {
        try { DeleteUnlisted(); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error("old bundles can't be cleaned up", exception); }
    }

    private static void DeleteUnlisted()
    {
        if (!IsDeleteUnusedCache()) return;
        if (_phase == Phase.Loaded && Directory.Exists(SaveDirectory))
            foreach (string file in Directory.GetFiles(SaveDirectory))
                if (Path.GetFileName(file) is var name && name != cacheListHashName && !cacheList.ContainsKey(name)) File.Delete(file);
        SaveCacheParam();
    }

    /// <summary>Whether the last clean-up was more than a week ago.</summary>
    private static bool IsDeleteUnusedCache() => TimeUtility.GetNowTime() - (LoadCacheParam()?.utc ?? 0) > Week;

    private static AssetBundleCacheParam LoadCacheParam() =>
        File.Exists(CacheParamFile) ? Json.ReadOrDefault<AssetBundleCacheParam>(File.ReadAllText(CacheParamFile)) : null;

    private static void SaveCacheParam() =>
        Folders.WriteWhole(CacheParamFile, System.Text.Encoding.UTF8.GetBytes(Json.Write(new AssetBundleCacheParam { utc = TimeUtility.GetNowTime() })));
}

/// <summary>The time of the last clean-up, in Unix seconds.</summary>
public class AssetBundleCacheParam
{
    public int utc;
}
