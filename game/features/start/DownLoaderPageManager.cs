using System.Collections;
using static TransitMode;

/// <summary>Gathers the game's tables, with something to learn meanwhile.</summary>
public partial class DownLoaderPageManager : ManagerPageBase
{
    public Transform rootPageDataLoader;
    public DataPageDataLoader dataPageDataLoader = new();

    [Serializable]
    public class DataPageDataLoader
    {
        public UILabel progressText;
        public UIProgressBar processBar;
    }

    private sealed class Page(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is DownLoader_DownLoader or DownLoader_DataLoader;

        /// <summary>A long download isn't interrupted by a device that falls asleep.</summary>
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

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneDownLoader);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new Page(this, rootPageDataLoader));
        pages.AddPage(new PageDownLoaderLoginBonus(this, rootPageDownLoaderLoginBonus));
        pages.AddPage(new PageDownLoaderBonusFriend(this, rootPageDownLoaderBonusFriend));
        (dataPageDataLoader.progressText.text, dataPageDataLoader.processBar.value) = ("", 0);
        StartRoutine(LoadImages());
        OpenScene(DownLoader_DataLoader);
        while (!isReady) yield return null; // a question would hide under the cover
        bool isRefused = false;
        yield return BundleUpdate.Run(ShowProgress, () => isRefused = true);
        if (isRefused)
        {
            sm.LoadScene(SceneList.SceneBoot, Boot_Top, false, false, null);
            yield break;
        }
        if (ed.isAllCache)
        {
            sm.LoadScene(SceneList.SceneTitle, Title_DownloadCompleted, false, false, null);
            yield break;
        }
        bool hasBanners = false;
        BannerDownloader.instance.LoadAllHomeBanners(() => hasBanners = true, null);
        ed.ClearListInDownload();
        yield return MasterLoader.Load(ed.IsReloadAssetBundleFirst ? [.. MasterKind.First, .. MasterKind.Main] : MasterKind.Main, ShowProgress);
        ed.IsReloadAssetBundleFirst = false;
        while (!hasBanners) yield return null;
        ed.ApplyAllStageData();
        if (ed.isFinishedTutorial) CheckSpecialLoginBonus();
        else ToHome();
    }

    private void ShowProgress(int done, int all)
    {
        dataPageDataLoader.progressText.text = $"{done} / {all}";
        dataPageDataLoader.processBar.value = all == 0 ? 1 : (float)done / all;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (isReady) UpdateChangeImage();
    }
}
