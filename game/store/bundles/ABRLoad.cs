/// <summary>Loads a list of bundles and passes their assets to the receivers. A bundle is loaded again until its receiver accepts the asset.</summary>
public class ABRLoad : ABRBase
{
    private readonly Queue<LoadParam> downloadAssets = new();

    protected override int waiting => downloadAssets.Count;

    public void Load(List<LoadParam> list)
    {
        downloadAssets.Clear();
        foreach (var param in list) downloadAssets.Enqueue(param);
        assetBundleMax = list.Count;
        ChangePhase(Phase.Start);
        ChangePhase(Phase.Download);
    }

    protected override void StartNext()
    {
        var param = downloadAssets.Dequeue();
        var abrm = ABRManager.instance;
        abrm.StartRoutine(abrm.ResourceLoadCoroutine<LiveObject>(param.data, true, false, false, asset =>
        {
            if (param.callback == null) End(true);
            else param.callback(ExternalData.instance, asset, End, param.data);
        }, path =>
        {
            if (ABRManager.IsDownload(path)) End(false);
            else
            {
                running--;
                Log.Error($"{path} is in the server's list, but not in its catalogue"); // another attempt wouldn't help
            }
        }));

        void End(bool isTaken)
        {
            running--;
            if (isTaken) return;
            AssetBundleCaching.Forget(param.data.asset_path.ToLowerInvariant());
            Lose(param.data);
            downloadAssets.Enqueue(param);
        }
    }
}

/// <summary>A bundle, and the receiver of its asset.</summary>
public record LoadParam(AssetBundleAssetData data, LoadCallback callback);
