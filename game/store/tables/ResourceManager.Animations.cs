public partial class ResourceManager
{
    /// <summary>
    /// Returns the path of a folder's animations that all languages share. <see cref="GetLanguageUXSpriteAssetPath"/> returns that of animations with words.
    /// </summary>
    public string GetCommonUXSpriteAssetPath(string subFolder) => $"UXSprite/{subFolder}";

    [Offered]
    public string GetCommonUXTextureAssetPath(string assetName) => $"UXTexture/{assetName}";

    [Offered]
    public string GetEventBannerAssetPath(string assetName) => $"Language/{ExternalData.instance.languageName}/StageBannerEvent/{assetName}";

    /// <summary>Returns the path of a picture that contains words.</summary>
    [Offered]
    public string GetStringTextureAssetPath(string assetName)
    {
        var store = ExternalData.instance;
        string folder = store.IsBootLanguageTexture(assetName) ? "boot/" : store.IsDownloadLanguageTexture(assetName) ? "download/" : "";
        return $"Language/{store.languageName}/StringTextures/{folder}{assetName}";
    }

    public string GetLanguageUXSpriteAssetPath(string subFolder)
    {
        var language = ExternalData.instance.languageName;
        return $"language/{language}/UXSprite/{subFolder}_{language}";
    }
}
