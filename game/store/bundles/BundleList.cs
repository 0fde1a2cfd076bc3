using System.Collections;
using static GameConfig;

/// <summary>A list of the server's bundles, with the copy that players without a server have of it.</summary>
public sealed class BundleList(string path, string key, Action<List<AssetBundleAssetData>> take)
{
    private static ExternalData ed => ExternalData.instance;

    public bool isLoaded { get; private set; }

    /// <summary>What comes first of all, and everything, with the keys of their copies.</summary>
    public static BundleList[] MakeBoth(string firstKey, string allKey) =>
    [
        new(ASSET_BUNDLE_FIRST_DATA_PATH, firstKey, static rows => ExternalData.nm.SetAssetConvertDataFirst(TrimSwitchableAssetBundle(rows))),
        new(ASSET_BUNDLE_DATA_PATH, allKey, static rows => ExternalData.nm.SetAssetConvertData(rows)),
    ];

    public void Forget() => isLoaded = false;

    /// <summary>One attempt. An empty list, or one that can't be read, has failed like one that doesn't come.</summary>
    public IEnumerator Load(Action<bool> ended)
    {
        string own = string.Format(path, ed.languageName);
        return ABRManager.instance.LoadObfuscatedTextCoroutine(own, Path.GetFileName(own), true, false, false, text =>
        {
            if (Take(text)) Preferences.Set(key, text);
            ended?.Invoke(isLoaded);
        }, _ => ended?.Invoke(false));
    }

    /// <summary>False where the server is asked, or was never heard.</summary>
    public bool TakeCopy() => ed.IsLocalPlayMode && Take(Preferences.GetText(key));

    private bool Take(string text)
    {
        if (isLoaded) return true;
        var rows = string.IsNullOrEmpty(text) ? null : Json.ReadOrDefault<List<AssetBundleAssetData>>(text);
        if (rows == null) return false;
        take(rows);
        return isLoaded = true;
    }

    /// <summary>Without the sounds of voices that the player doesn't hear.</summary>
    private static List<AssetBundleAssetData> TrimSwitchableAssetBundle(List<AssetBundleAssetData> rows) =>
        rows.FindAll(static row => !IsSwitchableAssets(row.asset_path));

    private static bool IsSwitchableAssets(string path) =>
        path.Contains("criaudio") && !ABRManager.IsContainedAssetBundlePath(path, ABRParams.criAudioParams);
}
