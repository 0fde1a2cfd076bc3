using System.Collections;
using Net;

/// <summary>Downloads what a page shows while the previous page is still open, with a progress bar on top of it.</summary>
public partial class SystemOnDemand : SingleObject<SystemOnDemand>
{
    [Optional] public SceneObject root;
    public DataPageOnDemandCommon progress = new();

    private int running, banners;

    protected override void OnCreated() => ShowRoot(false);

    /// <summary>Calls back once, when all bundles are on the device.</summary>
    public void DownloadAssetBundle(List<AssetBundleAssetData> bundles, Action finished) => StartRoutine(Download([.. bundles], finished));

    private IEnumerator Download(List<AssetBundleAssetData> bundles, Action finished)
    {
        running++;
        yield return progress.Fetch(bundles, () => ShowRoot(true));
        End(finished);
    }

    /// <summary>Downloads pictures that the server names. Calls back once, when all of them are on the device.</summary>
    public void DownloadBanner(Action finished, List<GameConfig.BannerType> kinds) => StartRoutine(Download([.. kinds], finished));

    private IEnumerator Download(GameConfig.BannerType[] kinds, Action finished)
    {
        running++;
        banners++;
        bool isThere = false;
        var downloader = BannerDownloader.instance;
        downloader.LoadHomeBanners(() => isThere = true, null, kinds);
        progress.Reset();
        for (double since = Time.realNow; !isThere; progress.SetProgress(downloader.maxCount - downloader.remainCount, downloader.maxCount))
        {
            if (Time.realNow - since > DataPageOnDemandCommon.Patience) ShowRoot(true);
            yield return null;
        }
        banners--;
        End(finished);
    }

    private void End(Action finished)
    {
        if (--running == 0) ShowRoot(false);
        finished?.Invoke();
    }

    private void ShowRoot(bool isShown)
    {
        if (root != null) root.SetActive(isShown);
    }
}

[Offered]
public partial class SystemOnDemand
{
    public bool IsDownload => running > 0;
    public bool IsBannerDownload => banners > 0;
}
