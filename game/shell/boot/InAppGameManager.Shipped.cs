using System.Collections;
using Net;

/// <summary>The bundles that are shipped with the program, so that new players need no download before their first battle.</summary>
public partial class InAppGameManager
{
    public const string CRCListFileName = "assetbundlelist_param.json";
    /// <summary>The list of the bundles that the first battle needs, by language.</summary>
    public const string LoadListFilePathFormat = "assetbundlelistbin/assetbundlelist_shipped_{0}.bytes";

    /// <summary>The maximum time per frame, in seconds.</summary>
    private const double Slice = 0.012;

    private AssetBundleCaches inAppGameCaches = new();
    private List<AssetBundleAssetData> inAppGameAssetBundles = [];

    /// <summary>Whether the shipped catalogue has been loaded.</summary>
    public bool IsLoadedLocalResources => inAppGameCaches.bundleVersion > 0;

    /// <summary>Loads the shipped catalogue and uses it instead of the server's.</summary>
    public IEnumerator LoadCRCList(Action done)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        string file = Path.Combine(Folders.content, CRCListFileName);
        if (File.Exists(file)) inAppGameCaches = Json.ReadOrDefault<AssetBundleCaches>(File.ReadAllText(file)) ?? inAppGameCaches;
        ABRManager.ApplyInAppGameAssetBundleList(inAppGameCaches.assetBundleCache ?? []);
        done();
    }

    /// <summary>Loads the shipped list and uses it instead of the server's. The callback receives an empty list if there is none.</summary>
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

    /// <summary>Copies the listed bundles into the cache of downloads, a few per frame. A file that can't be read or written is downloaded later.</summary>
    public IEnumerator LoadLocalDataList(Action done)
    {
        double end = Time.realNow + Slice;
        foreach (var row in inAppGameAssetBundles)
        {
            if (ABRManager.IsCached(row)) continue;
            SaveInAppGameDataToCache(row);
            if (Time.realNow < end) continue;
            yield return null;
            end = Time.realNow + Slice;
        }
        AssetBundleCaching.SaveCacheList(true);
        done();
    }

    private static void SaveInAppGameDataToCache(AssetBundleAssetData row)
    {
        try
        {
            byte[] bytes = File.ReadAllBytes(Path.Combine(Folders.content, BundleInfo.FileOf(row.asset_path)));
            var (hash, crc) = ABRManager.IsDownload(row.asset_path)
                ? (ABRManager.GetAssetBundleHash(row.asset_path), ABRManager.GetAssetBundleCRC(row.asset_path))
                : (AssetBundleCache.ParseHash(row.hash), row.crc); // it isn't in the catalogue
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

    /// <summary>Bundles that still have to be stored.</summary>
    public readonly List<AssetBundleAssetData> loadList = [];

    /// <summary>Called when a bundle has been loaded. Stores the remaining ones.</summary>
    public void LoadFinishCallback(AssetBundleAssetData row)
    {
        loadList.Remove(row);
        loadList.ForEach(SaveInAppGameDataToCache);
        loadList.Clear();
    }

    /// <summary>Copies everything except <c>auto_retry</c>. A failed load of the copy is repeated once.</summary>
    public static AssetBundleAssetData CopyAssetBundleAssetData(AssetBundleAssetData row) => new()
    {
        asset_path = row.asset_path, asset_name = row.asset_name, hash = row.hash, version = row.version, crc = row.crc, utc = row.utc, size = row.size,
    };
}
