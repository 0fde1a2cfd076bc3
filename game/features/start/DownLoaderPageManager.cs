using System.Collections;
using static TransitMode;

/// <summary>Gathers the game's tables, with something to learn meanwhile.</summary>
public partial class DownLoaderPageManager : ManagerPageBase
{
    /// <summary>Seconds that a tip stays.</summary>
    private const float TipTime = 4;

    public Transform rootPageDataLoader;
    public DataPageDataLoader dataPageDataLoader = new();

    private int tip;
    private float tipTime;

    [Serializable]
    public class DataPageDataLoader
    {
        public UILabel progressText, title, text;
        public UIProgressBar processBar;
    }

    private sealed class Page(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is DownLoader_DownLoader or DownLoader_DataLoader;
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
        isReady = true;
        ShowTip(0);
        TransitPage(DownLoader_DataLoader);
        yield return MasterLoader.Load(MasterKind.Main, ShowProgress);
        ed.ApplyAllStageData();
        sm.LoadScene(SceneList.SceneHome, Home_Home, false, false, null);
    }

    private void ShowProgress(int done, int all)
    {
        dataPageDataLoader.progressText.text = $"{done} / {all}";
        dataPageDataLoader.processBar.value = all == 0 ? 1 : (float)done / all;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (isReady && (tipTime += Time.unscaledDelta) >= TipTime) ShowTip(1);
    }

    public void OnClickLeftArrow() => ShowTip(-1);
    public void OnClickRightArrow() => ShowTip(1);

    private void ShowTip(int direction)
    {
        (tip, tipTime) = (RollListAdviser.Wrap(tip + direction, GameConfig.downLoadTipsTextList.Length), 0);
        dataPageDataLoader.title.text = ed.GetLanguageData(GameConfig.downLoadTipsTitleList[tip]);
        dataPageDataLoader.text.text = ed.GetLanguageData(GameConfig.downLoadTipsTextList[tip]);
    }
}
