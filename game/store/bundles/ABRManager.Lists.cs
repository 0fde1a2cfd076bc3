using System.Collections;
using static GameConfig;

public partial class ABRManager
{
    /// <summary>Fetches the catalogue anew, and both lists of what there is in the player's language. Lasts until all three are here.</summary>
    public IEnumerator LoadAssetBundleLists()
    {
        UnloadAssetBundleParam();
        yield return Prepare();
        yield return LoadList(ASSET_BUNDLE_FIRST_DATA_PATH, rows => NetworkManager.instance.SetAssetConvertDataFirst(rows));
        yield return LoadList(ASSET_BUNDLE_DATA_PATH, rows => NetworkManager.instance.SetAssetConvertData(rows));
    }

    private IEnumerator LoadList(string format, Action<List<AssetBundleAssetData>> found)
    {
        string path = string.Format(format, ExternalData.instance.languageName);
        return LoadObfuscatedTextCoroutine(path, Path.GetFileName(path), true, false, true, text => found(text.ListJsonUtilityToObject<AssetBundleAssetData>()), null);
    }
}
