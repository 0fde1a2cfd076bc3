using static SceneList;
using static TransitMode;

/// <summary>The way back: the page's heading knows it, else it is where the player came from, else home.</summary>
public partial class SceneManager
{
    private readonly Stack<TransitParam> backScenes = new();

    public void AddBackScene()
    {
        if (nowScene?.to > (uint)Transit_Page) backScenes.Push(nowScene);
    }

    /// <summary>Forward to a scene. Some of them are only passed through.</summary>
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
        if (WebviewPageManager.IsRedrawPage(last.to) && WebViewManager.isInstance && WebViewManager.instance.wvpm != null)
            WebViewManager.instance.wvpm.OnRedrawWebview();
        return last;
    }

    private static SceneLabelContentsAsset HeadingOf(TransitParam place) =>
        place == null ? null : SceneLabelContentsData.GetData((TransitMode)place.to);

    /// <summary>At the title and at home there is no way back: the player is asked whether he wants to leave.</summary>
    private bool AsksToLeave()
    {
        if (!AppleCloseTransit()) return false;
        bool isHome = ed.transitParamScene == nameof(SceneHome);
        if (isHome && CommonManager.isInstance && cm.isOpenCharaListFullDialog) return false;
        if (!CommonManager.isInstance) return true;
        if (UIManager.isInstance) UIManager.instance.InitializePOPUP(); // what home still has to tell would open over the question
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
