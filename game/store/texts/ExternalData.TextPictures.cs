/// <summary>Pictures that contain words. Some come with the boot, others with the download, and each group has its own folder.</summary>
public partial class ExternalData
{
    [SurvivesReset] public List<string> bootLanguageStrings = [], downloadLanguageStrings = [];

    public void SetBootLanguageTextureList(List<AssetBundleAssetData> bundles) => bootLanguageStrings = NamesIn(bundles, bootStringTextureParams);

    public void SetDownloadLanguageTextureList(List<AssetBundleAssetData> bundles) => downloadLanguageStrings = NamesIn(bundles, downloadStringTextureParams);

    public bool IsBootLanguageTexture(string name) => bootLanguageStrings.Contains(name);

    public bool IsDownloadLanguageTexture(string name) => downloadLanguageStrings.Contains(name);

    private static List<string> NamesIn(List<AssetBundleAssetData> bundles, List<string> words) =>
        bundles.Where(bundle => words.TrueForAll(bundle.asset_path.Contains)).Select(static bundle => bundle.asset_name).ToList();
}
