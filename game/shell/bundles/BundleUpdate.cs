using System.Collections;

/// <summary>Downloads what the game's pages show from the start, after the player has agreed to the size.</summary>
public static class BundleUpdate
{
    private const float Megabyte = 1 << 20;

    /// <summary>Ends immediately if nothing is missing or no server is known.</summary>
    /// <param name="told">Receives the number of finished downloads and the total.</param>
    /// <param name="refused">Called if the player declines the download.</param>
    public static IEnumerator Run(Action<int, int> told, Action refused)
    {
        if (!NetworkManager.isReadyABDownload) yield break;
        var (ed, nm) = (ExternalData.instance, NetworkManager.instance);
        yield return ReloadABList();
        var wanted = ABRManager.TrimAssetBundle(nm.asset_bundle_list, ed.languageName, ed.isFinishedTutorial,
            ed.isAllCache ? ABRParams.onDemandParams : ABRParams.cacheParams);

        bool isAllHere = true;
        long missing = 0;
        yield return ABRCache.IsAllCachedCoroutine(wanted, (isAll, size) => (isAllHere, missing) = (isAll, size));
        if (isAllHere) yield break;
        bool? isAgreed = null;
        Ask(missing, answer => isAgreed = answer);
        while (isAgreed == null) yield return null;
        if (isAgreed == false)
        {
            ed.IsBootReloadInAppResource |= ed.IsReloadAssetBundleFirst;
            ed.IsReloadAssetBundleFirst = false;
            refused();
            yield break;
        }

        ed.SaveDownload1st();
        var batch = new ABRCache();
        batch.Cache(wanted, null);
        while (!batch.Update())
        {
            if (batch.assetBundleMax > 0) told(batch.assetBundleMax - batch.GetAssetBundleRemains(), batch.assetBundleMax);
            yield return null;
        }
        AssetBundleCaching.SaveCacheList(true);
    }

    /// <summary>
    /// Loads the server's catalogue and both lists. If that fails, the player is asked to retry, until they are loaded. The boot has loaded them already,
    /// unless it went straight to the first battle.
    /// </summary>
    public static IEnumerator ReloadABList()
    {
        if (!ExternalData.instance.IsReloadAssetBundleFirst && NetworkManager.instance.asset_bundle_list != null) yield break;
        ABRManager.instance.UnloadAssetBundleParam();
        foreach (var list in BundleList.MakeBoth(ExternalData.instance.GetABListFirstSaveKey(), ExternalData.instance.GetABListSaveKey()))
        {
            while (true)
            {
                yield return list.Load(null);
                if (list.isLoaded || list.TakeCopy()) break;
                yield return ABRManager.AskToRetry();
            }
        }
    }

    private static void Ask(long size, Action<bool> answered)
    {
        // The files of the built-in server are on this device already.
        if (NetworkManager.isServerWithin || !CommonManager.isInstance || CommonManager.instance.pageManager == null)
        {
            answered(true);
            return;
        }
        string megabytes = Math.Max(0.1f, MathF.Floor(size / Megabyte)).ToString("#0.0");
        CommonManager.instance.OpenCommonDialog(ExternalData.instance.isDownload1st ? CommonManager.CommonDialogType.DownloadSizeConfirm1st
            : CommonManager.CommonDialogType.DownloadSizeConfirm2nd,
            close => Answer(close, true), close => Answer(close, false), megabytes);

        void Answer(Action close, bool isAgreed)
        {
            close();
            answered(isAgreed);
        }
    }
}
