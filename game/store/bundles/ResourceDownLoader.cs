using System.Collections;

/// <summary>Loads the first eight texts of a bundle. They are numbered in the order of their names.</summary>
[Offered]
public sealed class ResourceDownLoader : Component
{
    public enum eAssetLabel { TextAsset }

    private const int MaxTexts = 8;

    public Dictionary<int, DataAsset> textAssets = [];

    public IEnumerator loadAll() => loadAssets(eAssetLabel.TextAsset);

    public IEnumerator loadAssets(eAssetLabel label)
    {
        textAssets.Clear();
        ABRManager.UnloadUnusedAssets();
        var loader = AssetBundleLoader.instance;
        Bundle bundle = null;
        yield return loader.LoadAssetBundleCoroutine($"{label}", found => bundle = found);
        if (bundle == null) yield break;
        foreach (var text in bundle.LoadAll<DataAsset>().OrderBy(static text => text.name).Take(MaxTexts)) textAssets[textAssets.Count + 1] = text;
        loader.LocalFileDestroyMemoryCache($"{label}");
    }
}
