using static SceneList;
using static TransitMode;

/// <summary>Goes back. The page's heading can define the target. Otherwise, it is the previous page, or the home page if there is none.</summary>
public partial class SceneManager
{
    private readonly Stack<TransitParam> backScenes = new();

    public void AddBackScene()
    {
        if (nowScene?.to > (uint)Transit_Page) backScenes.Push(nowScene);
    }

    /// <summary>Stores the current page for the way back, unless the next scene is only passed through.</summary>
    public void AddBackSceneEvent(string scene)
    {
        if (!PageBook.Of(scene).isPassedThrough) AddBackScene();
    }

    public void ClearBackScene() => backScenes.Clear();

    public TransitParam GetLastScene() => backScenes.TryPeek(out var last) ? last : new TransitParam(SceneHome, Home_Home);

    private TransitParam ResolveBack()
    {
        if (CommonManager.isInstance && cm.pageManager != null && cm.pageManager.transitMode is not (Common_None or Common_Out)) cm.CloseDialog();
        if (HeadingOf(nowScene)?.transitParam is { to: not 0 } target) return target;
        if (!backScenes.TryPop(out var last)) return new TransitParam(SceneHome, Home_Home);
        if (WebviewPageManager.IsRedrawPage(last.to) && WebViewManager.isInstance && WebViewManager.instance.wvpm is var web && web != null
            && web.linkPlace == last) web.OnRedrawWebview();
        return last;
    }

    private static SceneLabelContentsAsset HeadingOf(TransitParam place) =>
        place == null ? null : SceneLabelContentsData.GetData((TransitMode)place.to);

    /// <summary>The player can't go back from the title and home pages, and is asked whether to leave instead.</summary>
    private bool AsksToLeave()
    {
        if (!AppleCloseTransit()) return false;
        bool isHome = ed.transitParamScene == nameof(SceneHome);
        if (isHome && CommonManager.isInstance && cm.isOpenCharaListFullDialog) return false;
        if (!CommonManager.isInstance) return true;
        if (UIManager.isInstance) UIManager.instance.InitializePOPUP(); // otherwise, the remaining windows of the home page would open above the question
        cm.OpenCommonDialog(isHome ? CommonManager.CommonDialogType.TitleConfirmationMove : CommonManager.CommonDialogType.ApplicationQuit, Leave,
            static close => close?.Invoke());
        return true;

        void Leave(Action close)
        {
            close?.Invoke();
            if (isHome) Go(Boot_Top);
            else ApplicationQuit();
        }
    }

    public bool AppleCloseTransit() => ed.transitParam != null && (TransitMode)ed.transitParamTo is Title_Title or Home_Home;

    [Offered]
    public bool isTransitMask => isTransitMaskCollider;
}
