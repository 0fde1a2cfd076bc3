using System.Collections;

/// <summary>Downloads all bundles of a list whose current version isn't on the device.</summary>
public class ABRCache : ABRBase
{
    private readonly Queue<AssetBundleAssetData> downloadAssets = new();

    /// <summary>The size of the missing bundles, in bytes.</summary>
    [Offered]
    public long assetBundleSize { get; private set; }

    protected override int waiting => downloadAssets.Count;

    /// <param name="callback">Receives whether any bundle is missing.</param>
    public void Cache(List<AssetBundleAssetData> list, Action<bool> callback)
    {
        ChangePhase(Phase.Start);
        downloadAssets.Clear();
        ABRManager.instance.StartRoutine(FindMissing(list, downloadAssets.Enqueue, () =>
        {
            (assetBundleMax, assetBundleSize) = (waiting, downloadAssets.Sum(static row => row.size));
            ChangePhase(waiting > 0 ? Phase.CheckStrage : Phase.Finished);
            callback?.Invoke(assetBundleMax > 0);
        }));
    }

    protected override void ChangePhase(Phase next)
    {
        base.ChangePhase(next);
        if (next == Phase.CheckStrage) CheckSpace();
    }

    protected override void UpdatePhase()
    {
        if (phase == Phase.StrageError && !IsOpenedNetworkError()) ChangePhase(Phase.CheckStrage);
        base.UpdatePhase();
    }

    private void CheckSpace()
    {
        if (AssetBundleCaching.hasRoom)
        {
            ChangePhase(Phase.Download);
            return;
        }
        AssetBundleCaching.errorCode = AssetBundleCaching.ErrorCode.NoSpace;
        OpenNetworkError();
        ChangePhase(Phase.StrageError);
    }

    protected override void StartNext() => ABRManager.instance.StartRoutine(ABRManager.instance.CacheAssetBundle(downloadAssets.Dequeue(), _ => running--, (row, _) =>
    {
        running--;
        Lose(row);
        downloadAssets.Enqueue(row);
    }));

    // ---- checks -------------------------------------------------------------------------------------------------

    private static bool IsMissing(AssetBundleAssetData row) => ABRManager.IsDownload(row) && !ABRManager.IsCached(row);

    public static bool IsAllCached(List<AssetBundleAssetData> list) => !list.Exists(IsMissing);

    public static IEnumerator IsAllCachedCoroutine(List<AssetBundleAssetData> list, Action<bool> callback) =>
        IsAllCachedCoroutine(list, (isAll, _) => callback(isAll));

    /// <summary>Also returns the size of the missing bundles, in bytes.</summary>
    public static IEnumerator IsAllCachedCoroutine(List<AssetBundleAssetData> list, Action<bool, long> callback)
    {
        bool isAll = true;
        long size = 0;
        return FindMissing(list, row => (isAll, size) = (false, size + row.size), () => callback(isAll, size));
    }

    /// <summary>Finds missing bundles. The work is spread over several frames, since there are thousands of files.</summary>
    private static IEnumerator FindMissing(List<AssetBundleAssetData> list, Action<AssetBundleAssetData> found, Action finished)
    {
        double end = Time.realNow + DOWNLOAD_TASK_LIMIT_TIME;
        foreach (var row in list.ToArray())
        {
            if (Time.realNow > end)
            {
                yield return null;
                end = Time.realNow + DOWNLOAD_TASK_LIMIT_TIME;
            }
            if (IsMissing(row)) found(row);
        }
        finished();
    }
}
