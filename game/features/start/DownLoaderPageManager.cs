using System.Collections;
using static ExternalData;
using static TransitMode;

/// <summary>Loads the game's tables, and shows tips in the meantime.</summary>
public partial class DownLoaderPageManager : ManagerPageBase
{
    /// <summary>How long the loading icon stays visible after each request, in seconds. It is requested in every frame.</summary>
    private const float SignTime = 0.1f;

    public Transform rootPageDataLoader;
    public DataPageDataLoader dataPageDataLoader = new();

    private readonly BarProgress bar = new();
    private (int done, int all) loaded;
    /// <summary>The download of home's banners, once it has begun.</summary>
    private BannerDownloader banners;
    private bool isLoading, wasFetched, isBannerSucceed;

    [Serializable]
    public class DataPageDataLoader
    {
        public UILabel progressText;
        public UIProgressBar processBar;
    }

    private sealed class PageDataLoader(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is DownLoader_DownLoader or DownLoader_DataLoader;

        /// <summary>Keeps the device awake during long downloads.</summary>
        public override void Start()
        {
            base.Start();
            Services.device.allowsSleep = false;
        }

        public override void End()
        {
            base.End();
            Services.device.allowsSleep = true;
        }
    }

    /// <summary>Asks before anything is downloaded, however small it is.</summary>
    private sealed class PageDownLoaderConfirm(DownLoaderPageManager manager) : PageBase(manager, null)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == DownLoader_Confirm;

        public override void Start()
        {
            base.Start();
            string[] lines = ["ui_downloader_0008", "ui_downloader_0009", "ui_downloader_0010"];
            cm.pageManager.pageDialogWindow.Open(ed.GetLanguageData("ui_downloader_0006"),
                string.Join('\n', lines.Select(static line => ed.GetLanguageData(line))), "", "",
                Then(manager.OnClickDownLoaderConfirmOk), Then(manager.OnClickDownLoaderConfirmCancel));
        }

        private static Action<Action> Then(Action next) => close =>
        {
            close();
            next();
        };
    }

    public void OnClickDownLoaderConfirmOk()
    {
        ed.SaveFirstDownload();
        sm.Go(DownLoader_DownLoader);
    }

    public void OnClickDownLoaderConfirmCancel() => sm.Go(Title_Title);

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneDownLoader);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageDataLoader(this, rootPageDataLoader));
        pages.AddPage(new PageDownLoaderConfirm(this));
        pages.AddPage(new PageDownLoaderLoginBonus(this, rootPageDownLoaderLoginBonus));
        pages.AddPage(new PageDownLoaderBonusFriend(this, rootPageDownLoaderBonusFriend));
        (dataPageDataLoader.progressText.text, dataPageDataLoader.processBar.value) = ("", 0);
        isLoading = true;
        StartRoutine(LoadImages());
        OpenScene(DownLoader_DataLoader);
        while (!isReady) yield return null; // a question would be hidden below the cover
        bool isRefused = false;
        yield return BundleUpdate.Run((done, all) => loaded = (done, all), () => isRefused = true);
        if (isRefused)
        {
            sm.Go(Boot_Top);
            yield break;
        }
        if (ed.isAllCache)
        {
            sm.Go(loaded.all > 0 ? Title_DownloadCompleted : Title_DownloadedAllCache);
            yield break;
        }
        StartDownloadBanner();
        yield return CreateDataloadList();
        ed.loadGameDataPhase = LoadGameDataPhase.Unload;
        ABRManager.UnloadNonReferencedAssetBundle();
        AssetBundleCaching.SaveCacheList(true);
        ed.loadGameDataPhase = LoadGameDataPhase.End;
        ed.IsReloadAssetBundleFirst = false;
        while (!isBannerSucceed) yield return null;
        while (!ed.isFinishedTutorial && !IsTipRead) yield return null;
        isLoading = false;
        Complete();
    }

    private void StartDownloadBanner()
    {
        banners = BannerDownloader.instance;
        banners.LoadAllHomeBanners(() => isBannerSucceed = true, null);
    }

    /// <summary>Removes the lists of the previous download, and returns a routine that loads the tables.</summary>
    private IEnumerator CreateDataloadList()
    {
        wasFetched = loaded.all > 0;
        loaded = default;
        bar.Reset();
        ed.ClearListInDownload();
        if (ed.IsReloadAssetBundleFirst)
        {
            // The first battle has used the lists that came with the game. Those from the server may be newer.
            ResourceManager.instance.ResetTextImageList();
            ed.ClearCacheSpriteList();
        }
        ed.loadGameDataPhase = LoadGameDataPhase.IdList;
        return MasterLoader.Load(MasterKind.Main, (done, all) => loaded = (done, all), ed.IsReloadAssetBundleFirst);
    }

    private void Complete()
    {
        ed.ApplyAllStageData();
        ed.UpdateUnitTypeFilters();
        ed.ResetUnitTypeFilters();
        if (ed.isFinishedTutorial) CheckSpecialLoginBonus();
        else ToHome();
    }

    /// <summary>Downloads are shown as numbers, and fill most of the bar. The rest is shown as a percentage.</summary>
    private void SetProgress()
    {
        const float Counted = 0.9f;
        bool isCounted = banners == null;
        if (isCounted && loaded.all == 0) return;
        var (done, all) = isCounted ? loaded : (loaded.done + banners.maxCount - banners.remainCount, loaded.all + banners.maxCount);
        float value = bar.Follow(done, all);
        if (isCounted || wasFetched) value = isCounted ? value * Counted : Counted + value * (1 - Counted);
        dataPageDataLoader.processBar.value = value;
        dataPageDataLoader.progressText.text = isCounted ? $"{done:#,0} / {all:#,0}" : value.ToString(done == all ? "0%" : "0.0%");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!isReady) return;
        UpdateChangeImage();
        if (!isLoading) return;
        SetProgress();
        if (CommonManager.isInstance) cm.pageManager.pageLoading.SetDataloadIcon(SignTime);
    }
}
