using System.Collections;
using static GameConfig;

/// <summary>A list of the server's bundles. A copy of it is stored for players without a server.</summary>
public sealed class BundleList(string path, string key, Action<List<AssetBundleAssetData>> take)
{
    private static ExternalData ed => ExternalData.instance;

    public bool isLoaded { get; private set; }

    /// <summary>Creates the list of bundles that are needed first and the list of all bundles, with the keys of their stored copies.</summary>
    public static BundleList[] MakeBoth(string firstKey, string allKey) =>
    [
        new(ASSET_BUNDLE_FIRST_DATA_PATH, firstKey, static rows => ExternalData.nm.SetAssetConvertDataFirst(TrimSwitchableAssetBundle(rows))),
        new(ASSET_BUNDLE_DATA_PATH, allKey, static rows => ExternalData.nm.SetAssetConvertData(rows)),
    ];

    public void Forget() => isLoaded = false;

    /// <summary>Tries once to load the list. An empty or unreadable list counts as a failure.</summary>
    public IEnumerator Load(Action<bool> ended)
    {
        string own = string.Format(path, ed.languageName);
        return ABRManager.instance.LoadObfuscatedTextCoroutine(own, Path.GetFileName(own), true, false, false, text =>
        {
            if (InitAssetBundleList(text)) Preferences.Set(key, text);
            ended?.Invoke(isLoaded);
        }, _ => ended?.Invoke(false));
    }

    /// <summary>Uses the stored copy in local play mode. Returns false if there is a server, or no copy.</summary>
    public bool TakeCopy() => ed.IsLocalPlayMode && InitAssetBundleList(Preferences.GetText(key));

    private bool InitAssetBundleList(string text)
    {
        if (isLoaded) return true;
        var rows = string.IsNullOrEmpty(text) ? null : Json.ReadOrDefault<List<AssetBundleAssetData>>(text);
        if (rows == null) return false;
        take(rows);
        return isLoaded = true;
    }

    /// <summary>Removes the sounds of voices that the player doesn't hear.</summary>
    private static List<AssetBundleAssetData> TrimSwitchableAssetBundle(List<AssetBundleAssetData> rows) =>
        rows.FindAll(static row => !IsSwitchableAssets(row.asset_path));

    private static bool IsSwitchableAssets(string path) =>
        path.Contains("criaudio") && !ABRManager.IsContainedAssetBundlePath(path, ABRParams.criAudioParams);
}
