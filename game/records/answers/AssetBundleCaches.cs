/// <summary>The catalogue of bundles: which version of each is the current one.</summary>
public class AssetBundleCaches
{
    public int bundleVersion;
    public List<AssetBundleCache> assetBundleCache;
}
