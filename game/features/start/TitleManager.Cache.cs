using static CommonManager;
using static TransitMode;

/// <summary>Downloads all files at once, or deletes them from the device.</summary>
public partial class TitleManager
{
    /// <summary>A dialog over the title. It doesn't open if the title runs without the overlay.</summary>
    private abstract class PageWindow(TitleManager manager, TransitMode own, Action open) : PlainPage(manager, null, own, () =>
    {
        if (CommonManager.isInstance) open();
    });

    /// <summary>Closes the dialog before the next step.</summary>
    private static Action<Action> Then(Action next) => close =>
    {
        close?.Invoke();
        next();
    };

    // ---- deleting files -----------------------------------------------------------------------------------------

    private sealed class PageClearCacheConfirm(TitleManager manager) : PageWindow(manager, Title_ClearCacheConfirm, () =>
        cm.OpenFrameWindow(CommonFrameWindowType.ClearCacheConfirm, Then(manager.OnClickClearCacheSelectOk), Then(manager.OnClickClearCacheSelectCancel)));

    public void OnClickDeleteCache() => Go(Title_ClearCacheConfirm);
    public void OnClickClearCacheSelectOk() => sm.Go(Title_ClearCaching);
    public void OnClickClearCacheSelectCancel() => sm.Go(Title_Title);

    public Transform rootPageClearCaching;

    /// <summary>The picture doesn't change while files are deleted, so the window that says so has to be visible first.</summary>
    private sealed class PageClearCaching(TitleManager manager, Transform root) : PageBase(manager, root)
    {
        private bool isClear;

        public override bool isOnTransitMode(TransitMode mode) => mode == Title_ClearCaching;

        public override void Start()
        {
            base.Start();
            isClear = false;
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || isClear || !IsTweensOpen) return;
            isClear = true;
            ed.userInfo.ResetDL();
            manager.TransitPage(Title_Title);
            if (CommonManager.isInstance) cm.OpenConfirmFrameWindow(ConfirmFrameWindowType.ClearCacheComplete, Then(manager.OnClickClearCacheCompleteOk));
        }
    }

    /// <summary>Restarts the game, since the objects in memory belong to deleted files.</summary>
    public void OnClickClearCacheCompleteOk()
    {
        sm.ClearSceneObject();
        sm.Go(Boot_Top);
    }

    // ---- downloading all files ----------------------------------------------------------------------------------

    private sealed class PageDownloadAllCacheConfirm(TitleManager manager) : PageWindow(manager, Title_DownloadAllCacheConfirm, () =>
        cm.OpenFrameWindow(CommonFrameWindowType.DownloadAllCacheConfirm, Then(manager.OnClickDownloadAllCacheSelectOk), Then(static () => sm.Go(Title_Title))));

    private sealed class PageDownloadedAllCache(TitleManager manager) : PageWindow(manager, Title_DownloadedAllCache, () =>
        cm.OpenConfirmFrameWindow(ConfirmFrameWindowType.DownloadedAllCache, Then(manager.OnClickDownloadedAllCacheSelectOk)));

    private sealed class PageDownloadCompleted(TitleManager manager) : PageWindow(manager, Title_DownloadCompleted, () =>
        cm.OpenConfirmFrameWindow(ConfirmFrameWindowType.DownloadCompleted, Then(manager.OnClickDownloadCompletedSelectOk)));

    public void OnClickDownloadAllCache() => StartRoutine(CheckCache());

    private System.Collections.IEnumerator CheckCache()
    {
        if (CommonManager.isInstance) cm.ConnectOpen();
        if (NetworkManager.isReadyABDownload) yield return BundleUpdate.ReloadABList(); // before that, only the files that came with the game are listed
        var wanted = ABRManager.TrimAssetBundle(nm.asset_bundle_list, ed.languageName, ed.isFinishedTutorial, ABRParams.onDemandParams);
        bool isAllHere = false;
        yield return ABRCache.IsAllCachedCoroutine(wanted, (isAll, _) => isAllHere = isAll);
        if (CommonManager.isInstance) cm.ConnectClose();
        sm.Go(isAllHere ? Title_DownloadedAllCache : Title_DownloadAllCacheConfirm);
    }

    public void OnClickDownloadAllCacheSelectOk()
    {
        ed.isAllCache = true;
        NextPage();
    }

    public void OnClickDownloadedAllCacheSelectOk() => sm.Go(Title_Title);
    public void OnClickDownloadCompletedSelectOk() => sm.Go(Title_Title);

    private void Go(TransitMode page)
    {
        Play(SE_Type.SE_SELECT);
        sm.Go(page);
    }
}
