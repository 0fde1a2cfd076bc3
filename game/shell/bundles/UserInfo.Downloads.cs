using Utility;

public partial class UserInfo
{
    /// <summary>Deletes everything that was downloaded: bundles with their lists, movies and the server's pictures. It can be downloaded again.</summary>
    public void ResetDL()
    {
        ABRManager.DeleteAllCaches();
        AssetBundleCaching.CleanCache();
        CriMovieManager.DeleteAllUsm();
        DeployBanner.DeleteAllBannerFile();
    }
}
