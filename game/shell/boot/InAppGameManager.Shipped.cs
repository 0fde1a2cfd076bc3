using System.Collections;
using Net;

/// <summary>The bundles that come with the program: a new player needs no download before his first battle.</summary>
public partial class InAppGameManager
{
    public const string CRCListFileName = "assetbundlelist_param.json";
    /// <summary>What of the program's content the first battle is made of, by the player's language.</summary>
    public const string LoadListFilePathFormat = "assetbundlelistbin/assetbundlelist_shipped_{0}.bytes";

    /// <summary>How long a frame may be held up.</summary>
    private const double Slice = 0.012;

    private AssetBundleCaches inAppGameCaches = new();
    private List<AssetBundleAssetData> inAppGameAssetBundles = [];

    /// <summary>Its catalogue has been read.</summary>
    public bool IsLoadedLocalResources => inAppGameCaches.bundleVersion > 0;

    /// <summary>Its catalogue becomes the one that counts.</summary>
    public IEnumerator LoadCRCList(Action done)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        string file = Path.Combine(Folders.content, CRCListFileName);
        if (File.Exists(file)) inAppGameCaches = Json.ReadOrDefault<AssetBundleCaches>(File.ReadAllText(file)) ?? inAppGameCaches;
        ABRManager.ApplyInAppGameAssetBundleList(inAppGameCaches.assetBundleCache ?? []);
        done();
    }

    /// <summary>Its list becomes the one that counts. Done gets an empty one if there is none.</summary>
    public IEnumerator LoadAssetBundleList(Action<List<AssetBundleAssetData>> done)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        string path = string.Format(LoadListFilePathFormat, ed.languageName);
        var bundle = Bundle.OpenPacked(path);
        var list = bundle == null ? null : bundle.Load<DataAsset>(Path.GetFileName(path));
        inAppGameAssetBundles = list == null ? [] : ObfuscatedText.Decode(list.bytes).ListJsonUtilityToObject<AssetBundleAssetData>();
        nm.SetAssetConvertData(inAppGameAssetBundles);
        done(inAppGameAssetBundles);
    }

    /// <summary>Puts the listed bundles where downloaded ones lie, a few in each frame. A file that can't be read or kept is fetched later.</summary>
    public IEnumerator LoadLocalDataList(Action done)
    {
        double end = Time.realNow + Slice;
        foreach (var row in inAppGameAssetBundles)
        {
            if (ABRManager.IsCached(row)) continue;
            Keep(row);
            if (Time.realNow < end) continue;
            yield return null;
            end = Time.realNow + Slice;
        }
        AssetBundleCaching.SaveCacheList(true);
        done();
    }

    private static void Keep(AssetBundleAssetData row)
    {
        try
        {
            byte[] bytes = File.ReadAllBytes(Path.Combine(Folders.content, BundleInfo.FileOf(row.asset_path)));
            var (hash, crc) = ABRManager.IsDownload(row.asset_path)
                ? (ABRManager.GetAssetBundleHash(row.asset_path), ABRManager.GetAssetBundleCRC(row.asset_path))
                : (AssetBundleCache.ParseHash(row.hash), row.crc); // the catalogue doesn't name it
            AssetBundleCaching.SaveToCache(row.asset_path, hash, crc, bytes);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error($"{row.asset_path} can't be read", exception); }
    }
}

[Offered]
public partial class InAppGameManager
{
    public static string GetStreamingAssetPath() => Folders.content;
    public static string GetSaveDirecotry() => $"{FileUtility.AssetBundle.CachePath}/";

    /// <summary>Bundles that are kept one after another.</summary>
    public readonly List<AssetBundleAssetData> loadList = [];

    /// <summary>One is there, and the others follow.</summary>
    public void LoadFinishCallback(AssetBundleAssetData row)
    {
        loadList.Remove(row);
        loadList.ForEach(Keep);
        loadList.Clear();
    }

    /// <summary>Its load is tried again once.</summary>
    public static AssetBundleAssetData CopyAssetBundleAssetData(AssetBundleAssetData row) => new()
    {
        asset_path = row.asset_path, asset_name = row.asset_name, hash = row.hash, version = row.version, crc = row.crc, utc = row.utc, size = row.size,
    };
}
