/// <summary>The addresses of the bundles on the server.</summary>
public static class AssetBundleClientSettings
{
    public static string BaseUrl => NetworkManager.assetbundleURL.UrlCombine(DeviceOptions.GetPlatformDir());

    public static string BuildAssetBundleUrl(string path) => BaseUrl.UrlCombine(path);
}
