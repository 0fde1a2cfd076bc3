public partial class AssetBundleCaching
{
    private const string cacheParamFileName = "cacheparam.txt";
    private const int Week = 604800;

    private static string CacheParamFile => $"{FileUtility.AssetBundle.CachePath}/{FileNameToHash(cacheParamFileName)}";

    /// <summary>Wipes everything; it begins anew with the next question. What somebody else holds open stays and is of use again.</summary>
    public static void CleanCache()
    {
        cacheList.Clear();
        _phase = Phase.None;
        try
        {
            DeleteDirectory(SaveDirectory);
            if (File.Exists(CacheParamFile)) File.Delete(CacheParamFile); // a new device hasn't even its folder
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error("some bundles can't be deleted", exception); }
    }

    public static void DeleteDirectory(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    /// <summary>Once a week, deletes what is no longer listed. If that fails it waits for another start.</summary>
    public static void DeleteUnusedCache()
    {
        try { DeleteUnlisted(); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error("old bundles can't be cleaned up", exception); }
    }

    private static void DeleteUnlisted()
    {
        int now = TimeUtility.GetNowTime();
        var last = File.Exists(CacheParamFile) ? Json.ReadOrDefault<AssetBundleCacheParam>(File.ReadAllText(CacheParamFile)) : null;
        if (now - (last?.utc ?? 0) <= Week) return;
        if (_phase == Phase.Loaded && Directory.Exists(SaveDirectory))
            foreach (string file in Directory.GetFiles(SaveDirectory))
                if (Path.GetFileName(file) is var name && name != cacheListHashName && !cacheList.ContainsKey(name)) File.Delete(file);
        Folders.WriteWhole(CacheParamFile, System.Text.Encoding.UTF8.GetBytes(Json.Write(new AssetBundleCacheParam { utc = now })));
    }
}

/// <summary>When the last clean-up was, in Unix seconds.</summary>
public class AssetBundleCacheParam
{
    public int utc;
}
