using System.Collections;
using Net;

/// <summary>Fetches what a page shows while the page before it stays, under a strip that lies over it.</summary>
public partial class SystemOnDemand : SingleObject<SystemOnDemand>
{
    [Optional] public SceneObject root;
    public OnDemandProgress progress = new();

    private int running;

    public bool IsDownload => running > 0;

    protected override void OnCreated() => ShowRoot(false);

    /// <summary>Calls back once, when all are there.</summary>
    public void DownloadAssetBundle(List<AssetBundleAssetData> bundles, Action finished) => StartRoutine(Download([.. bundles], finished));

    private IEnumerator Download(List<AssetBundleAssetData> bundles, Action finished)
    {
        running++;
        yield return progress.Fetch(bundles, () => ShowRoot(true));
        if (--running == 0) ShowRoot(false);
        finished?.Invoke();
    }

    private void ShowRoot(bool isShown)
    {
        if (root != null) root.SetActive(isShown);
    }

    /// <summary>Pictures that the server names. Calls back once, when all are there.</summary>
    public void DownloadBanner(Action finished, List<GameConfig.BannerType> kinds) =>
        BannerDownloader.instance.LoadHomeBanners(finished, null, [.. kinds]);
}
