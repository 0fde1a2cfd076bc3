using System.Collections;

/// <summary>The running downloads. Each bundle is downloaded only once, even if several callers wait for it.</summary>
public partial class ABRManager
{
    private static readonly Dictionary<string, List<AssetBundleWWW>> downloadingWWWs = [];
    private static readonly List<string> ended = [];

    public static bool IsDownloading() => downloadingWWWs.Count > 0;

    /// <summary>Adds a request for a bundle. The first one downloads it, or reads it from the device.</summary>
    private static void AddDownloadingWWW(string path, bool isCache, bool isKeep, Action<AssetBundleWWW, bool> succeeded,
        Action<AssetBundleWWW, bool> failed)
    {
        SetInstance(); // makes sure that there is a manager to check the request
        var request = new AssetBundleWWW(request => succeeded(request, true), request =>
        {
            AssetBundleCaching.errorCode = AssetBundleCaching.ErrorCode.Error;
            failed(request, false);
        }) { isCache = isCache && AssetBundleCaching.isReady, isKeep = isKeep };
        if (!downloadingWWWs.TryGetValue(path, out var waiting)) downloadingWWWs[path] = waiting = [];
        waiting.Add(request);
        if (waiting.Count > 1) return;
        bool isHere = request.isCache && IsCached(path);
        request.Fetch(isHere ? AssetBundleCaching.MakeSaveURL(AssetBundleCaching.FileNameToHash(path))
            : AssetBundleClientSettings.BuildAssetBundleUrl(path), isHere);
    }

    /// <summary>Checks each download once a frame. Callbacks may request further bundles, even the one that they receive.</summary>
    private static void DownloadTask()
    {
        if (downloadingWWWs.Count == 0) return;
        foreach (var (path, waiting) in downloadingWWWs)
        {
            waiting[0].UpdateTime();
            if (waiting[0].www.isDone || waiting[0].IsTimeout) ended.Add(path);
        }
        foreach (string path in ended) End(path, downloadingWWWs[path]);
        ended.Clear();
    }

    /// <summary>Calls all receivers, even if one of them throws an exception.</summary>
    private static void Tell(List<AssetBundleWWW> waiting, Action<AssetBundleWWW> tell)
    {
        foreach (var request in waiting)
            try { tell(request); }
            catch (Exception exception) { Log.Error("the callback for a bundle has failed", exception); }
    }

    private static void End(string path, List<AssetBundleWWW> waiting)
    {
        var first = waiting[0];
        var www = first.www;
        var bundle = www.isDone && www.error == null ? Bundle.Open(www.bytes, path, GetAssetBundleCRC(path)) : null;
        if (bundle == null && first.isFromCache)
        {
            AssetBundleCaching.Forget(path);
            first.Fetch(AssetBundleClientSettings.BuildAssetBundleUrl(path), false);
            return;
        }
        downloadingWWWs.Remove(path);
        www.Dispose();
        if (bundle == null || !Keep(path, first, waiting, www.bytes))
        {
            if (bundle != null) bundle.Unload();
            Tell(waiting, static request => request.Failed());
            return;
        }
        LoadedAssetBundles[path] = new LoadedAssetBundle(bundle, first.isKeep) { referencedCount = waiting.Count };
        Tell(waiting, request => request.Succeeded(bundle));
    }

    /// <summary>Stores a downloaded bundle on the device, if one of the requests requires it. Returns false if that fails.</summary>
    private static bool Keep(string path, AssetBundleWWW first, List<AssetBundleWWW> waiting, byte[] bytes)
    {
        if (first.isFromCache || !waiting.Exists(static request => request.isCache)) return true;
        if (AssetBundleCaching.SaveToCache(path, GetAssetBundleHash(path), GetAssetBundleCRC(path), bytes)) return true;
        AssetBundleCaching.errorCode = Folders.freeSpace < bytes.Length ? AssetBundleCaching.ErrorCode.NoSpace : AssetBundleCaching.ErrorCode.Error;
        return false;
    }

    /// <summary>Downloads a bundle to the device without using it.</summary>
    public IEnumerator CacheAssetBundle(AssetBundleAssetData row, Action<AssetBundleAssetData> succeeded,
        Action<AssetBundleAssetData, AssetBundleWWW> failed)
    {
        yield return Prepare();
        string path = row.asset_path.ToLowerInvariant();
        LoadAssetBundle(path, true, false, (_, isHeld) =>
        {
            succeeded?.Invoke(row);
            if (isHeld) UnloadAssetBundle(path);
        }, (request, _) => failed?.Invoke(row, request));
    }

    // ---- when the server can't be reached -----------------------------------------------------------------------

    private static Action openNetworkError = ABRBase.OpenNetworkError;
    private static Func<bool> isOpenedNetworkError = ABRBase.IsOpenedNetworkError;

    /// <summary>Waits until the running downloads have ended and no window is open, then asks the player and waits for the retry.</summary>
    public static IEnumerator AskToRetry()
    {
        while (IsDownloading() || NetworkManager.overlay is { isOpenCommonDialogOpen: true }) yield return null;
        openNetworkError();
        do yield return null;
        while (isOpenedNetworkError());
    }
}

[Offered]
public partial class ABRManager
{
    public static int downloadCount => downloadingWWWs.Count;
    public static void AttachOpenNetworkError(Action open) => openNetworkError = open;
    public static void AttachIsOpenedNetworkError(Func<bool> isOpened) => isOpenedNetworkError = isOpened;
}
