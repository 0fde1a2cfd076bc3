using System.Collections;
using Net;
using Utility;
using static GameConfig;

/// <summary>
/// Downloads the pictures that the server names, unless they are on the device already. If a download fails, the running ones are finished, the retry callback
/// is called, and everything else waits for <see cref="RetryDownload"/>. Without a retry callback, the player is asked.
/// </summary>
public partial class BannerDownloader : SingleObject<BannerDownloader>
{
    private sealed record Wanted(string url, Action<byte[]> keep);

    private const int MULTI_DOWNLOAD_MAX = 5;

    private readonly Queue<Wanted> downloads = new(), retryDownloads = new();
    private readonly List<Wanted> downloadings = [];
    private Action downloadedCallback, retryCallback;
    private bool isInitialized, isPaused;
    private float retryWaitTime;

    /// <summary>Increased by each reset, so that answers to earlier downloads are ignored.</summary>
    private int run;

    private static ExternalData ed => ExternalData.instance;

    public int maxCount { get; private set; }

    /// <summary>The number of pictures that still have to be downloaded.</summary>
    public int remainCount => downloads.Count + retryDownloads.Count + downloadings.Count;

    /// <summary>Downloads the title's banners and one background. This happens when the game restarts, so earlier downloads are dropped.</summary>
    public void LoadAllTitleBanners(Action downloaded, Action retry)
    {
        ResetBannerDownloadStatus();
        Load(downloaded, retry, [.. FindBanners([BannerType.Title]), .. FindBackgrounds().Take(1)]);
    }

    public void LoadAllHomeBanners(Action downloaded, Action retry) => Load(downloaded, retry, FindBanners([BannerType.Home]));

    public void LoadHomeBanners(Action downloaded, Action retry, BannerType[] kinds) => Load(downloaded, retry, FindBanners(kinds));

    public void RetryDownload(float wait)
    {
        if (!isPaused || downloadings.Count > 0) return;
        while (retryDownloads.TryDequeue(out var lost)) downloads.Enqueue(lost);
        (isPaused, retryWaitTime) = (false, wait);
    }

    /// <summary>If other downloads are running, they are continued together with the new ones, and all callbacks are called at the end.</summary>
    private void Load(Action downloaded, Action retry, IEnumerable<Wanted> wanted)
    {
        if (isInitialized) (wanted, downloaded) = ([.. downloadings, .. retryDownloads, .. downloads, .. wanted], downloadedCallback + downloaded);
        ResetBannerDownloadStatus();
        foreach (var one in wanted.DistinctBy(static one => one.url)) downloads.Enqueue(one);
        (maxCount, downloadedCallback, retryCallback, isInitialized) = (downloads.Count, downloaded, retry, true);
    }

    /// <summary>Cancels all downloads. Their callbacks aren't called.</summary>
    public void ResetBannerDownloadStatus()
    {
        run++;
        (isInitialized, isPaused, retryWaitTime, maxCount, downloadedCallback, retryCallback) = (false, false, 0, 0, null, null);
        downloadings.Clear();
        downloads.Clear();
        retryDownloads.Clear();
    }

    protected override void OnFrame()
    {
        if (!isInitialized || isPaused) return;
        if (retryWaitTime > 0) retryWaitTime -= Time.delta;
        else if (remainCount > 0) UpdateDownload();
        else
        {
            isInitialized = false;
            downloadedCallback?.Invoke();
        }
    }

    private void UpdateDownload()
    {
        while (retryDownloads.Count == 0 && downloadings.Count < MULTI_DOWNLOAD_MAX && downloads.TryDequeue(out var next))
        {
            downloadings.Add(next);
            StartRoutine(Fetch(next, run));
        }
        if (retryDownloads.Count == 0 || downloadings.Count > 0) return;
        isPaused = true;
        if (retryCallback != null) retryCallback();
        else StartRoutine(AskPlayer());
    }

    private IEnumerator AskPlayer()
    {
        ABRBase.OpenNetworkError();
        do yield return null;
        while (ABRBase.IsOpenedNetworkError());
        RetryDownload(0);
    }

    private IEnumerator Fetch(Wanted wanted, int ownRun) => HttpConnect.instance.HttpDownLoad(wanted.url, (bytes, _) =>
    {
        if (ownRun != run) return;
        downloadings.Remove(wanted);
        wanted.keep(bytes);
    }, _ =>
    {
        if (ownRun != run) return;
        retryDownloads.Enqueue(wanted);
        downloadings.Remove(wanted);
    });

    // ---- missing pictures -----------------------------------------------------------------------------------------

    private static IEnumerable<Wanted> FindBanners(BannerType[] kinds) =>
        (ExternalData.nm.startUpData?.m_banner?.Values ?? Enumerable.Empty<BannerData>())
        .Where(banner => Array.IndexOf(kinds, (BannerType)banner.banner_division) >= 0).Select(Find).OfType<Wanted>().ToList();

    private static Wanted Find(BannerData banner) => (BannerType)banner.banner_division switch
    {
        BannerType.Title or BannerType.Home or BannerType.GashaBanner or BannerType.GashaTopBanner => Find(ed.banners, banner.banner_id, banner),
        BannerType.EventMission => Find(ed.eventMissionBanners, banner.popup, banner),
        BannerType.TowerMission => Find(ed.towerMissionBanners, banner.popup, banner),
        BannerType.League or BannerType.RtPvPChamp => Find(ed.leagueBanners, banner.popup, banner),
        BannerType.TavoLenLimited => Find(ed.tavoLenLimitedBanners, banner.banner_id, banner),
        _ => null,
    };

    private static Wanted Find<T>(DeployBanner<T> family, T key, BannerData banner) => Find(family, key, banner.banner_img_url, banner.crc);

    private static Wanted Find<T>(DeployBanner<T> family, T key, string url, string crc) =>
        string.IsNullOrEmpty(url) || family.IsCache(key, crc) ? null : new(url, bytes => family.Register(key, bytes));

    private static IEnumerable<Wanted> FindBackgrounds() =>
        (ExternalData.nm.startUpData?.m_background?.Values ?? Enumerable.Empty<BackgroundData>())
        .Where(static ground => TimeUtility.IsOpenDateTime(ground.op_date, ground.ed_date)).OrderBy(static ground => ground.sort_no)
        .Select(static ground => Find(ed.homeBgs, ground.background_id, ground.background_img_url, ground.crc)).OfType<Wanted>();
}

[Offered]
public partial class BannerDownloader
{
    public static int GetAllHomeBannerCount() => ed.GetDivisionBannsers(BannerType.Home).Count;

    /// <summary>Downloads the pictures of the banners one after the other, even if they are on the device already.</summary>
    public static IEnumerator GetHttpDownLoadList(IEnumerable<BannerData> banners, Action<byte[], Vector2> succeed, Action<string> failed)
    {
        foreach (var banner in banners) yield return HttpConnect.instance.HttpDownLoad(banner.banner_img_url, succeed, failed);
    }
}
