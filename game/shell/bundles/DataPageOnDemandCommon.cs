using System.Collections;
using Net;

/// <summary>Downloads what a page is about to show, and shows the progress.</summary>
[Serializable]
public class DataPageOnDemandCommon
{
    /// <summary>The minimum time for which the bar is shown, in seconds, so that it doesn't flash.</summary>
    private const double MIN_DOWNLOAD_TIME = 1;

    /// <summary>The time after which the progress is shown, in seconds.</summary>
    public const double Patience = 0.3;

    public UIProgressBar progressBar;
    public UILabel downloadLabel, progressLabel;
    public Transform labelTransform;

    private readonly BarProgress bar = new();
    private (int done, int all) shown = (-1, -1);

    public static List<AssetBundleAssetData> Trim(List<AssetBundleAssetData> bundles) => ABRManager.TrimAssetBundle(
        bundles, ExternalData.instance.languageName, ExternalData.instance.isFinishedTutorial, ABRParams.onDemandParams);

    /// <summary>Ends immediately if nothing is missing. If the connection is lost, the batch asks the player and continues.</summary>
    /// <param name="show">Shows the bar if it isn't always visible. It is only called if the download takes a while.</param>
    public IEnumerator Fetch(List<AssetBundleAssetData> bundles, Action show = null)
    {
        var wanted = Trim(bundles);
        if (ABRCache.IsAllCached(wanted)) yield break;
        Reset();
        double since = Time.realNow, end = show == null ? since + MIN_DOWNLOAD_TIME : 0;
        var cache = new ABRCache();
        cache.Cache(wanted, null);
        while (!cache.Update() || Time.realNow < end)
        {
            if (end == 0 && Time.realNow - since > Patience)
            {
                end = Time.realNow + MIN_DOWNLOAD_TIME;
                show();
            }
            SetProgress(cache.assetBundleMax - cache.GetAssetBundleRemains(), cache.assetBundleMax);
            yield return null;
        }
        AssetBundleCaching.SaveCacheList(true);
    }

    public void Reset()
    {
        bar.Reset();
        shown = (-1, -1);
    }

    public void SetProgress(int done, int all)
    {
        if (progressBar == null) return; // the progress isn't shown
        progressBar.value = bar.Follow(done, all);
        if (shown == (done, all)) return;
        shown = (done, all);
        progressLabel.text = $"{done:#,0}{ExternalData.instance.GetLanguageData("comnon_name_464")}{all:#,0}";
        float caption = downloadLabel.printedSize.x, count = progressLabel.printedSize.x;
        labelTransform.localPosition = new Vector3((caption + count) / 2 - count, labelTransform.localPosition.y);
    }
}
