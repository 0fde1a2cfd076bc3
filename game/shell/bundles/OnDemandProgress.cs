using System.Collections;
using Net;

/// <summary>Brings to the device what a page is about to show. The player sees how far it is.</summary>
[Serializable]
public class OnDemandProgress
{
    /// <summary>Seconds that the bar stays at least, so that it doesn't flash.</summary>
    private const double MIN_DOWNLOAD_TIME = 1;
    private const float Smoothness = 0.1f;

    public UIProgressBar progressBar;
    public UILabel downloadLabel, progressLabel;
    public Transform labelTransform;

    private float fromProgress;
    private (int done, int all) shown = (-1, -1);

    public static List<AssetBundleAssetData> Trim(List<AssetBundleAssetData> bundles) => ABRManager.TrimAssetBundle(
        bundles, ExternalData.instance.languageName, ExternalData.instance.isFinishedTutorial, ABRParams.onDemandParams);

    /// <summary>Ends at once where all is there. A lost connection is the batch's affair, which asks the player and goes on.</summary>
    /// <param name="begun">Something is missing.</param>
    public IEnumerator Fetch(List<AssetBundleAssetData> bundles, Action begun = null)
    {
        var wanted = Trim(bundles);
        if (ABRCache.IsAllCached(wanted)) yield break;
        (fromProgress, shown) = (0, (-1, -1));
        begun?.Invoke();
        double since = Time.realNow;
        var cache = new ABRCache();
        cache.Cache(wanted, null);
        while (!cache.Update() || Time.realNow - since < MIN_DOWNLOAD_TIME)
        {
            SetProgress(cache.assetBundleMax - cache.GetAssetBundleRemains(), cache.assetBundleMax);
            yield return null;
        }
        AssetBundleCaching.SaveCacheList(true);
    }

    /// <summary>The bar follows by a part of the way in each frame.</summary>
    private void SetProgress(int done, int all)
    {
        if (progressBar == null) return; // nobody looks
        float toProgress = all < 1 ? 0 : (float)done / all;
        fromProgress = all > 0 && done >= all ? 1 : fromProgress + (toProgress - fromProgress) * Smoothness;
        progressBar.value = fromProgress;
        if (shown == (done, all)) return;
        shown = (done, all);
        progressLabel.text = $"{done}{ExternalData.instance.GetLanguageData("comnon_name_464")}{all}";
        float caption = downloadLabel.printedSize.x, count = progressLabel.printedSize.x;
        labelTransform.localPosition = new Vector3((caption + count) / 2 - count, labelTransform.localPosition.y);
    }
}
