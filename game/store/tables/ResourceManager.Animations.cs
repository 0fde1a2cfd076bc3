public partial class ResourceManager
{
    /// <summary>Where the animations of a folder lie: those that all languages share, and those with words.</summary>
    public string GetCommonUXSpriteAssetPath(string subFolder) => $"UXSprite/{subFolder}";

    [Offered]
    public string GetCommonUXTextureAssetPath(string assetName) => $"UXTexture/{assetName}";

    [Offered]
    public string GetEventBannerAssetPath(string assetName) => $"Language/{ExternalData.instance.languageName}/StageBannerEvent/{assetName}";

    public string GetLanguageUXSpriteAssetPath(string subFolder)
    {
        var language = ExternalData.instance.languageName;
        return $"language/{language}/UXSprite/{subFolder}_{language}";
    }
}
