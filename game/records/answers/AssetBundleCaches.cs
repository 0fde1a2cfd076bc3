/// <summary>The catalogue of bundles, with the current version of each.</summary>
public class AssetBundleCaches
{
    public int bundleVersion;
    public List<AssetBundleCache> assetBundleCache;
}
