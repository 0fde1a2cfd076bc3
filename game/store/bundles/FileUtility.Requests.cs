/// <summary>Loads single bundles, for callers that don't need a whole list. <see cref="ABRManager"/> downloads and stores them.</summary>
[Offered]
public static partial class FileUtility
{
    public enum ErrorCode { None, CRCError, TimeOut, Error, Null }

    /// <summary>Why a bundle couldn't be loaded.</summary>
    public sealed record Error(ErrorCode code, string message, object arg = null);

    private const int threadMax = 1;

    private static readonly Queue<Action<Action>> requests = new();
    private static int running;

    public static bool IsReady => NetworkManager.isReadyABDownload;
    public static string GetCommonURL => NetworkManager.assetbundleURL;

    public static string ErrorCodeToString(ErrorCode code) => code switch
    {
        ErrorCode.None => "成功",
        ErrorCode.CRCError => "破損",
        ErrorCode.TimeOut => "タイムアウトエラー",
        ErrorCode.Null => "ファイルが見つからない",
        _ => "未分類のエラー",
    };

    /// <param name="request">Receives a callback that it must call when it has ended.</param>
    private static void Add(Action<Action> request)
    {
        requests.Enqueue(request);
        Update();
    }

    private static void Update()
    {
        while (running < threadMax && requests.TryDequeue(out var next))
        {
            running++;
            next(static () =>
            {
                running--;
                Update();
            });
        }
    }

    public static partial class AssetBundle
    {
        /// <summary>Opens a bundle, and downloads it before if the device doesn't have the server's version. It stays open until it is destroyed.</summary>
        public static void Download(string path, Action<Bundle> onSuccess, Action<Error> onError)
        {
            if (ContainsMemoryCache(path)) onSuccess(Load(path));
            else TaskDownload(path, () =>
            {
                var bundle = Load(path);
                if (bundle != null) onSuccess(bundle);
                else onError(new(ErrorCode.Null, path));
            }, onError);
        }

        private static void TaskDownload(string path, Action succeeded, Action<Error> failed) => Add(ended =>
        {
            var bundles = ABRManager.instance;
            bundles.StartRoutine(bundles.CacheAssetBundle(new AssetBundleAssetData { asset_path = path }, _ =>
            {
                Version.Set(path, Version.Get(path), ABRManager.GetAssetBundleCRC(path.ToLowerInvariant()));
                ended();
                succeeded();
            }, (_, request) =>
            {
                ended();
                var code = request.IsTimeout ? ErrorCode.TimeOut : ABRManager.IsDownload(path.ToLowerInvariant()) ? ErrorCode.Error : ErrorCode.Null;
                failed(new(code, request.www == null ? "www is null" : request.www.error));
            }));
        });

        public static bool ContainsMemoryCache(string path) => ABRManager.IsContainsMemoryCache(path);

        /// <summary>Returns null if the bundle isn't on the device.</summary>
        public static Bundle Load(string path) => ABRManager.OpenForLong(path.ToLowerInvariant());

        public static void DestroyMemoryCache(string path) => ABRManager.DeleteMemoryCache(path);

        /// <summary>Downloads a bundle again, even if it is on the device, and returns its checksum.</summary>
        public static void CleanDownload(string path, Action<Error> told)
        {
            AssetBundleCaching.Forget(path.ToLowerInvariant());
            TaskDownload(path, () => told(new(ErrorCode.None, "", Version.GetCRC(path))), told);
        }

        public static void DestroyAllMemoryCache() => ABRManager.DeleteAllCaches();
        public static bool ContainsFileCache(string path) => ABRManager.IsCached(path.ToLowerInvariant());

        /// <summary>The server's folders are spelled like the names of the operating systems.</summary>
        public static string MakeDownloadUrl(string path) => (GetCommonURL + path).Replace("/android/", "/Android/").Replace("/ios/", "/iOS/");

        public static void DestroyAllCache()
        {
            AssetBundleCaching.CleanCache();
            Version.DestroyAllFileCache();
        }
    }
}
