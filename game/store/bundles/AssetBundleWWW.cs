/// <summary>A request for a bundle. The first request downloads it, the others share the result.</summary>
public class AssetBundleWWW(Action<AssetBundleWWW> succeeded, Action<AssetBundleWWW> failed)
{
    /// <summary>The timeouts in seconds, without progress and in total.</summary>
    public const float TIMEOUT = 30, ELAPSED_TIMEOUT = 120;

    /// <summary>Null if another request downloads the bundle.</summary>
    public WebRequest www;

    /// <summary>Whether the data comes from the device, not from the server.</summary>
    public bool isFromCache;

    public bool isCache, isKeep;
    public Bundle assetBundle;

    private float timeout = TIMEOUT, elapsedTimeout = ELAPSED_TIMEOUT, progress;

    public bool IsTimeout => timeout <= 0 || elapsedTimeout <= 0;

    /// <summary>Called once a frame.</summary>
    public void UpdateTime()
    {
        timeout = www.progress > progress ? TIMEOUT : timeout - Time.unscaledDelta;
        progress = Math.Max(progress, www.progress);
        elapsedTimeout -= Time.unscaledDelta;
    }

    /// <summary>Starts again with another source.</summary>
    public void Fetch(string url, bool isFromCache)
    {
        www?.Dispose();
        (www, this.isFromCache) = (WebRequest.Get(url), isFromCache);
        (timeout, elapsedTimeout, progress) = (TIMEOUT, ELAPSED_TIMEOUT, 0);
    }

    public void Succeeded(Bundle bundle)
    {
        assetBundle = bundle;
        succeeded?.Invoke(this);
    }

    public void Failed() => failed?.Invoke(this);
}
