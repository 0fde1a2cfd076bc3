using Utility;

public partial class UserInfo
{
    /// <summary>Deletes what was downloaded: bundles with their lists, films, and the server's pictures. All of it comes again.</summary>
    public void ResetDL()
    {
        ABRManager.DeleteAllCaches();
        AssetBundleCaching.CleanCache();
        CriMovieManager.DeleteAllUsm();
        DeployBanner.DeleteAllBannerFile();
    }
}
