using System.Collections;

/// <summary>
/// Loads assets from bundles. Each load calls back once. With isRetry, it also reports each failure, asks the player and tries again until the bundle is
/// loaded. There is no retry for bundles that the server doesn't have.
/// </summary>
public partial class ABRManager
{
    public IEnumerator ResourceLoadCoroutine<T>(AssetBundleAssetData bundle, bool isCache, bool isKeep, bool isRetry, Action<T> succeeded,
        Action<string> failed) where T : LiveObject =>
        ResourceLoadCoroutine(bundle.asset_path, bundle.asset_name, isCache, isKeep, isRetry, succeeded, failed);

    public IEnumerator ResourceLoadCoroutine<T>(string path, string name, bool isCache, bool isKeep, bool isRetry, Action<T> succeeded,
        Action<string> failed) where T : LiveObject =>
        Load(path, isCache ? OpenShortly : null, isCache, isKeep, isRetry, bundle => bundle.LoadLater(name, typeof(T)),
            assets => succeeded?.Invoke((T)assets[0]), failed);

    /// <summary>Loads one of many assets of the same kind. Its name ends with the id.</summary>
    public IEnumerator ResourceLoadPackingCoroutine<T>(string path, string name, string dataId, bool isCache, bool isKeep, bool isRetry,
        Action<T> succeeded, Action<string> failed) where T : LiveObject =>
        Load(path, isCache ? OpenForLong : null, isCache, isKeep, isRetry, bundle => bundle.LoadLater(dataId == "" ? name : $"{name}_{dataId}", typeof(T)),
            assets => succeeded?.Invoke((T)assets[0]), failed);

    /// <summary>Loads the component of all templates in the bundle that have it.</summary>
    public IEnumerator ResourceLoadAllPackingCoroutine<T>(string path, bool isCache, bool isKeep, bool isRetry, Action<T[]> succeeded,
        Action<string> failed) where T : Component =>
        Load(path, isCache ? OpenForLong : null, isCache, isKeep, isRetry, static bundle => bundle.LoadAllLater(typeof(SceneObject)),
            assets => succeeded?.Invoke([.. assets.Select(static asset => ((SceneObject)asset).Get<T>()).Where(static found => found != null)]), failed);

    /// <summary>Loads in a routine of the manager, so that the load ends and releases its bundle even if the caller has been destroyed.</summary>
    private IEnumerator Load(string path, Func<string, Bundle> openFromDevice, bool isCache, bool isKeep, bool isRetry, Func<Bundle, AssetLoad> begin,
        Action<IReadOnlyList<LiveObject>> succeeded, Action<string> failed)
    {
        yield return StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Prepare();
            path = path.ToLowerInvariant();
            var bundle = isShipped ? Bundle.OpenPacked(path) : openFromDevice?.Invoke(path);
            if (bundle != null)
            {
                var assets = begin(bundle);
                while (!assets.isDone) yield return null;
                Answer(assets.assets);
                yield break;
            }
            if (!IsDownload(path))
            {
                failed?.Invoke(path);
                yield break;
            }
            for (bool hasArrived = false; !hasArrived;)
            {
                yield return LoadFromBundle(path, isCache, isKeep, begin, assets =>
                {
                    hasArrived = true;
                    Answer(assets);
                }, () => failed?.Invoke(path));
                if (!isRetry) yield break;
                if (!hasArrived) yield return AskToRetry();
            }
        }

        void Answer(IReadOnlyList<LiveObject> assets)
        {
            if (assets.Count > 0) succeeded(assets);
            else failed?.Invoke(path);
        }
    }

    private static ABRLoadAssetOperation LoadFromBundle(string path, bool isCache, bool isKeep, Func<Bundle, AssetLoad> begin,
        Action<IReadOnlyList<LiveObject>> succeeded, Action failed)
    {
        var operation = new ABRLoadAssetOperation(begin, assets =>
        {
            UnloadAssetBundle(path); // before the callback, which may throw an exception
            succeeded(assets);
        }, failed);
        LoadAssetBundle(path, isCache, isKeep, (request, _) => operation.Succeeded(request.assetBundle), (_, _) => operation.Failed());
        return operation;
    }

    /// <summary>Runs several loads at the same time, until the last one has ended.</summary>
    public IEnumerator Together(IEnumerable<IEnumerator> loads)
    {
        foreach (var load in loads.Select(StartRoutine).ToList())
            if (!load.isDone) yield return load;
    }

    // ---- synchronous loads --------------------------------------------------------------------------------------

    public void DirectResourceLoad<T>(string path, string name, Action<T> succeeded, Action<string> failed) where T : LiveObject
    {
        var bundle = OpenShortly(path.ToLowerInvariant());
        var asset = bundle == null ? null : bundle.Load<T>(name);
        if (asset != null) succeeded?.Invoke(asset);
        else failed?.Invoke(name.ToLowerInvariant());
    }

    /// <summary>Loads several assets at once. The result contains them by the requested names, and null for missing ones.</summary>
    public void DirectResourceLoadSubAsset<T>(string path, string name, List<string> wanted, Action<Dictionary<string, T>> succeeded,
        Action<string> failed) where T : LiveObject
    {
        var bundle = wanted == null ? null : OpenShortly(path.ToLowerInvariant());
        if (bundle == null)
        {
            failed?.Invoke(name.ToLowerInvariant());
            return;
        }
        var found = new Dictionary<string, T>();
        foreach (string each in wanted)
            if (each != "") found[each] = bundle.Load<T>(each);
        succeeded?.Invoke(found);
    }
}

[Offered]
public partial class ABRManager
{
    /// <summary>Loads an asset that has sub-assets: either the asset itself, or the first of them.</summary>
    public IEnumerator ResourceLoadSubAssetCoroutine<T>(string path, string name, string subAssetName, bool isCache, bool isKeep, bool isRetry,
        Action<T> succeeded, Action<string> failed) where T : LiveObject =>
        Load(path, null, isCache, isKeep, isRetry, bundle => bundle.LoadWithSubAssetsLater(string.IsNullOrEmpty(subAssetName) ? name : subAssetName, typeof(T)),
            assets => succeeded?.Invoke((T)assets[0]), failed);

    /// <summary>Loads synchronously, if the bundle is on the device.</summary>
    public void DirectResourceLoad<T>(AssetBundleAssetData bundle, Action<T> succeeded, Action<string> failed) where T : LiveObject =>
        DirectResourceLoad(bundle.asset_path, bundle.asset_name, succeeded, failed);
}
