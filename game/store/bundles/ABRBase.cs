/// <summary>A batch of bundles. Its owner calls <see cref="Update"/> once a frame. If the connection is lost, all batches share one error page.</summary>
public abstract class ABRBase
{
    public enum Phase { Idle, Start, CheckStrage, StrageError, Download, NetworkError, Retry, Complete, Finished }

    protected const int MULTI_DOWNLOAD_MAX = 20, MULTI_DOWNLOAD_MIN = 10;
    protected const double DOWNLOAD_TASK_LIMIT_TIME = 0.02;

    /// <summary>The overlay that shows the error page.</summary>
    private static ICallOverlay askedOverlay;

    protected Phase phase { get; private set; }
    protected int multiDownloadMax { get; private set; }

    public int assetBundleMax { get; protected set; }

    /// <summary>Whether the error page is open. It is closed together with its overlay.</summary>
    public static bool IsOpenedNetworkError() => askedOverlay != null && ReferenceEquals(askedOverlay, NetworkManager.overlay);

    /// <summary>Opens the error page. Without an overlay, the player isn't asked, and the batches try again.</summary>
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

    /// <summary>Continues the work. Returns true when all bundles are done.</summary>
    public bool Update()
    {
        UpdatePhase();
        return IsFinished();
    }

    public bool IsFinished() => phase == Phase.Finished;

    /// <summary>Returns the number of bundles that are still missing.</summary>
    public int GetAssetBundleRemains() => waiting + running;

    protected abstract int waiting { get; }

    /// <summary>The number of bundles that are being loaded.</summary>
    protected int running;

    protected virtual void ChangePhase(Phase next)
    {
        phase = next;
        if (next == Phase.Start) multiDownloadMax = MULTI_DOWNLOAD_MAX;
    }

    /// <summary>Starts loading the next bundle.</summary>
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

    /// <summary>Handles a failed bundle. The first failure of each bundle is ignored, at the next one the player is asked.</summary>
    protected void Lose(AssetBundleAssetData row)
    {
        if (row.auto_retry < 1) ChangePhase(Phase.NetworkError);
        else row.auto_retry--;
        DecrementMultiDownloadMax();
    }

    /// <summary>Reduces how many bundles are loaded at the same time.</summary>
    private void DecrementMultiDownloadMax() => multiDownloadMax = Math.Max(multiDownloadMax - 2, MULTI_DOWNLOAD_MIN);
}
