/// <summary>Where the server keeps the bundles.</summary>
public static class AssetBundleClientSettings
{
    public static string BaseUrl => NetworkManager.assetbundleURL.UrlCombine(DeviceOptions.GetPlatformDir());

    public static string BuildAssetBundleUrl(string path) => BaseUrl.UrlCombine(path);
}
