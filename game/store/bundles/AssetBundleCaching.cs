using System.Security.Cryptography;
using System.Text;

/// <summary>
/// Stores downloaded bundles on the device, with a list of their versions. A file is written completely before it is listed. Damaged files are deleted and
/// downloaded again.
/// </summary>
public partial class AssetBundleCaching : SingleObject<AssetBundleCaching>
{
    public enum ErrorCode { None, Error, NoSpace }

    private enum Phase { None, Loading, Loaded }

    private const string cacheDirectoryName = "cache", cacheListFileName = "cachelist.txt";
    private const int trySaveCacheListMax = 100, InstallSize = 300 << 20;

    private static readonly Dictionary<string, AssetBundleCache> cacheList = [];
    private static readonly string cacheListHashName = FileNameToHash(cacheListFileName);
    private static Phase _phase;
    private static int trySaveCacheListCount;
    private static ErrorCode _errorCode;

    /// <summary>The first access starts loading the list, which is ready in the next frame.</summary>
    public static bool isReady => instance.IsReady();

    /// <summary>The last error. A full disk isn't replaced by a general error.</summary>
    public static ErrorCode errorCode
    {
        get => _errorCode;
        set
        {
            if (value != ErrorCode.Error || _errorCode == ErrorCode.None) _errorCode = value;
        }
    }

    [Offered]
    public static IReadOnlyDictionary<string, AssetBundleCache> GetCacheList => cacheList;

    private static string SaveDirectory => $"{FileUtility.AssetBundle.CachePath}/{cacheDirectoryName}";

    public bool IsReady()
    {
        if (_phase == Phase.Loaded) return true;
        if (_phase == Phase.None) LoadCacheList();
        return false;
    }

    /// <summary>Returns the space that all bundles together may need, in bytes.</summary>
    public int GetInstallSize() => InstallSize;

    [Offered]
    public static long GetCacheSize() => _phase == Phase.Loaded ? takenSpace : 0;

    private static long takenSpace => Directory.Exists(SaveDirectory)
        ? new DirectoryInfo(SaveDirectory).EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length)
        : 0;

    /// <summary>Whether there is enough space for all bundles, not only for the next ones.</summary>
    public static bool hasRoom => InstallSize - takenSpace <= Folders.freeSpace;

    /// <summary>
    /// Chooses the folder for bundles. They are stored with the player's data. If there isn't enough space, they are stored with the program's own bundles, if
    /// possible.
    /// </summary>
    public static void ChoosePlace()
    {
        if (hasRoom) return;
        Folders.downloads = Path.GetDirectoryName(Folders.content);
        if (!hasRoom || !Folders.IsWritable(FileUtility.AssetBundle.CachePath)) Folders.downloads = null;
    }

    public static string FileNameToHash(string name) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)));

    public static string MakeSaveURL(string name) => $"{SaveDirectory}/{name}";

    // ---- the list -----------------------------------------------------------------------------------------------

    private static void LoadCacheList()
    {
        _phase = Phase.Loading;
        trySaveCacheListCount = 0;
        cacheList.Clear();
        foreach (string line in LoadTextFromCache(cacheListFileName).ReplaceLineEndings("\n").Split('\n'))
            if (line.Split('\t') is [var name, var hash, var crc, ..])
                cacheList[name] = new AssetBundleCache(name, AssetBundleCache.ParseHash(hash), AssetBundleCache.ParseUint(crc));
        SaveCacheList(true);
        _phase = Phase.Loaded;
    }

    /// <summary>
    /// Returns a text that is stored beside the bundles, or an empty one. If the list of bundles can't be read, all bundles are downloaded again.
    /// </summary>
    public static string LoadTextFromCache(string name)
    {
        string file = MakeSaveURL(FileNameToHash(name));
        try { return File.Exists(file) ? File.ReadAllText(file) : ""; }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name} can't be read", exception);
            return "";
        }
    }

    public static void SaveTextToCache(string name, string text) =>
        Folders.TryWriteWhole(MakeSaveURL(FileNameToHash(name)), Encoding.UTF8.GetBytes(text));

    /// <summary>Unless forced, only every hundredth call writes the file.</summary>
    public static void SaveCacheList(bool isForced)
    {
        if (_phase == Phase.None) return;
        if (!isForced && ++trySaveCacheListCount < trySaveCacheListMax) return;
        if (!isForced) trySaveCacheListCount = 0;
        var text = new StringBuilder(cacheList.Count * 110);
        foreach (var entry in cacheList.Values) text.Append(entry.Line());
        SaveTextToCache(cacheListFileName, text.ToString());
    }

    // ---- bundles by their paths ---------------------------------------------------------------------------------

    /// <summary>Returns false if there isn't enough space. A bundle without a version is stored, but not listed.</summary>
    public static bool SaveToCache(string path, UInt128 hash, uint crc, byte[] bytes)
    {
        string name = FileNameToHash(path), file = MakeSaveURL(name);
        if (cacheList.TryGetValue(name, out var entry) && !entry.IsChanged(hash, crc) && File.Exists(file)) return true;
        if (!Folders.TryWriteWhole(file, bytes, hasChecksum: true)) return false;
        if (crc == 0 || hash == 0) return true;
        cacheList[name] = new AssetBundleCache(name, hash, crc);
        SaveCacheList(false);
        return true;
    }

    public static bool IsVersionCached(string path, UInt128 hash, uint crc)
    {
        string name = FileNameToHash(path);
        bool isListed = cacheList.TryGetValue(name, out var entry);
        if (isListed && entry.IsChanged(hash, crc)) return false;
        if (File.Exists(MakeSaveURL(name)) == isListed) return isListed;
        if (_phase == Phase.Loaded) Forget(path);
        return false;
    }

    /// <summary>
    /// Loads synchronously. Returns null if the bundle isn't on the device in its current version, or is damaged. A damaged bundle is deleted.
    /// </summary>
    public static Bundle DirectLoadFromCache(string path)
    {
        if (!ABRManager.IsCached(path)) return null;
        Bundle bundle = null;
        try { bundle = Bundle.Open(File.ReadAllBytes(MakeSaveURL(FileNameToHash(path))), path, ABRManager.GetAssetBundleCRC(path)); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error($"{path} can't be read", exception); }
        if (bundle == null) Forget(path);
        return bundle;
    }

    /// <summary>Deletes a bundle that can't be used, so that the next request downloads it again.</summary>
    public static void Forget(string path)
    {
        string name = FileNameToHash(path), file = MakeSaveURL(name);
        try
        {
            if (File.Exists(file)) File.Delete(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error($"{path} can't be deleted", exception); }
        if (cacheList.Remove(name)) SaveCacheList(true);
    }
}
