/// <summary>A batch of bundles. Its owner moves it on once a frame; a lost connection leads to one page for all who wait.</summary>
public abstract class ABRBase
{
    public enum Phase { Idle, Start, CheckStrage, StrageError, Download, NetworkError, Retry, Complete, Finished }

    protected const int MULTI_DOWNLOAD_MAX = 20, MULTI_DOWNLOAD_MIN = 10;
    protected const double DOWNLOAD_TASK_LIMIT_TIME = 0.02;

    /// <summary>What shows the page for a lost connection.</summary>
    private static ICallOverlay askedOverlay;

    protected Phase phase { get; private set; }
    protected int multiDownloadMax { get; private set; }

    public int assetBundleMax { get; protected set; }

    /// <summary>A page that went with its overlay is closed, too.</summary>
    public static bool IsOpenedNetworkError() => askedOverlay != null && ReferenceEquals(askedOverlay, NetworkManager.overlay);

    /// <summary>Where nothing lies over the scene nobody is asked, and whoever waits tries again.</summary>
    public static void OpenNetworkError()
    {
        if (IsOpenedNetworkError() || NetworkManager.overlay == null) return;
        askedOverlay = NetworkManager.overlay;
        askedOverlay.OpenNetwokError(static () =>
        {
            AssetBundleCaching.errorCode = AssetBundleCaching.ErrorCode.None;
            askedOverlay = null;
        });
    }

    /// <summary>True when all is done.</summary>
    public bool Update()
    {
        UpdatePhase();
        return IsFinished();
    }

    public bool IsFinished() => phase == Phase.Finished;

    /// <summary>How many are still to come.</summary>
    public int GetAssetBundleRemains() => waiting + running;

    protected abstract int waiting { get; }

    /// <summary>Begun and not yet answered.</summary>
    protected int running;

    protected virtual void ChangePhase(Phase next)
    {
        phase = next;
        if (next == Phase.Start) multiDownloadMax = MULTI_DOWNLOAD_MAX;
    }

    /// <summary>Begins with the next one.</summary>
    protected abstract void StartNext();

    protected virtual void UpdatePhase()
    {
        if (phase == Phase.Retry && !IsOpenedNetworkError()) ChangePhase(Phase.Download);
        double end = Time.realNow + DOWNLOAD_TASK_LIMIT_TIME;
        while (phase == Phase.Download && waiting > 0 && running < multiDownloadMax && Time.realNow < end)
        {
            running++;
            StartNext();
        }
        if (phase == Phase.Download && waiting + running == 0) ChangePhase(Phase.Finished);
        if (phase == Phase.NetworkError && running == 0)
        {
            OpenNetworkError();
            ChangePhase(Phase.Retry);
        }
    }

    /// <summary>The first failure of a bundle is passed over; then the player is asked. Either way fewer come at once.</summary>
    protected void Lose(AssetBundleAssetData row)
    {
        if (row.auto_retry < 1) ChangePhase(Phase.NetworkError);
        else row.auto_retry--;
        multiDownloadMax = Math.Max(multiDownloadMax - 2, MULTI_DOWNLOAD_MIN);
    }
}
