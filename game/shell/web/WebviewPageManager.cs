using System.Collections;
using static TransitMode;

/// <summary>The frames around pages of the game's own site, such as the news.</summary>
public partial class WebviewPageManager : ManagerPageBase
{
    public enum WebviewType { None = -1, Info, GashaDetail, Achievement, News, League }

    private static WebviewPageManager _instance;

    public Transform rootPageWebview, rootPageNewsWebview;
    public DataPageWebview dataPageWebview = new();
    public DataPageGashaWebview dataPageNewsWebview = new();

    private PageWebview pageWebview;
    private PageNewsWebview pageNewsWebview;

    /// <summary>Whether a page has been loaded and its frame hasn't been closed since.</summary>
    private bool isOpen;
    /// <summary>The last page. It opens again when the player returns from one of its links.</summary>
    private WebviewType webviewType = WebviewType.None;
    [NotKept] public string redrawURL = "";

    /// <summary>The page on which the player last followed a link. The web page only opens again there.</summary>
    public TransitParam linkPlace { get; private set; }

    /// <summary>Whether the player is following one of the page's links. If it can't be opened, a notice says why.</summary>
    public bool isFollowingLink { get; private set; }

    /// <summary>The instance in the loaded scenes. Null if there is none.</summary>
    public static WebviewPageManager instance
    {
        get
        {
            if (_instance == null) _instance = World.Find<WebviewPageManager>();
            return _instance;
        }
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitialize) yield return null;
        pages.AddPage(pageWebview = new PageWebview(this, rootPageWebview));
        pages.AddPage(pageNewsWebview = new PageNewsWebview(this, rootPageNewsWebview));
        wm.closeWebview = CloseWebview;
        wm.webviewSceneToClientScene = WebviewSceneToClientScene;
        isReady = true;
    }

    private static WebViewManager wm => WebViewManager.instance;

    public bool isOpenTransitWebview => transitMode is >= Webview_Webview and <= Webview_LeagueWebview_Redraw;

    public bool isOpenWebview => isOpen && isOpenTransitWebview;

    /// <summary>Whether one of the frames is visible. Other windows have to wait for it.</summary>
    public bool isOpenWebviewActivePage => IsSeen(rootPageWebview) || IsSeen(rootPageNewsWebview);

    private static bool IsSeen(Transform root) => root != null && root.sceneObject.isActiveSelf;

    // ---- closing ------------------------------------------------------------------------------------------------

    /// <summary>Closes the frame, and opens the next window of the queue.</summary>
    public void CloseWebview()
    {
        webviewType = WebviewType.None;
        wm.ClearBackWebPages();
        Hide();
        um.DequeuePOPUP_Action();
    }

    public void OnClickWebviewClose()
    {
        if (!isOpenWebview) return;
        Play(SE_Type.SE_CANCEL_AUDIO);
        CloseWebview();
    }

    public void OnClickWebviewBackButton() => um.OnClickBackButton();

    /// <summary>Returns to the previous web page. If there is none, closes the frame.</summary>
    public void GoBack()
    {
        if (!wm.IsBackWebPage(680, 650, 0, WebViewManager.getWebviewPositionY, wm.w, wm.h)) CloseWebview();
    }

    private void Hide()
    {
        isOpen = false;
        wm.Close();
        if (isOpenTransitWebview) TransitPage(Common_None);
    }

    private void WebviewSceneToClientScene(TransitParam target)
    {
        var place = linkPlace = sm.nowScene;
        Hide();
        isFollowingLink = true;
        um.OnClickWebPage(target);
        StartRoutine(ReadOn(place));
    }

    /// <summary>Opens the web page again if the link didn't lead to another page.</summary>
    private IEnumerator ReadOn(TransitParam place)
    {
        while (sm.isTransitMaskCollider || CommonManager.isInstance && !cm.isFree) yield return null;
        isFollowingLink = false;
        if (sm.nowScene == place && !isOpenTransitWebview) OnRedrawWebview();
    }

    // ---- returning ----------------------------------------------------------------------------------------------

    /// <summary>Whether the last web page opens again when the player returns to this page.</summary>
    public static bool IsRedrawPage(uint to) => (TransitMode)to is not (UnitDetail_StatusPageJump or UnitDetail_Status_Gasha_Top);

    public void SetWebviewType() => webviewType = transitMode switch
    {
        Webview_Webview => WebviewType.Info,
        Webview_GashaWebview => WebviewType.GashaDetail,
        Webview_AchievementWebview => WebviewType.Achievement,
        Webview_LeagueWebview => WebviewType.League,
        Webview_NewsWebview => WebviewType.News,
        _ => webviewType,
    };

    /// <summary>Returns the address to which the player returns, or "" if the page always begins anew.</summary>
    private string GetRedrawURL() => webviewType is WebviewType.Info or WebviewType.GashaDetail ? redrawURL : "";

    public void ResetWebviewType() => webviewType = WebviewType.None;

    public bool OnRedrawWebview()
    {
        TransitMode? page = webviewType switch
        {
            WebviewType.Info => Webview_Webview_Redraw,
            WebviewType.GashaDetail => Webview_GashaWebview_Redraw,
            WebviewType.Achievement => Webview_AchievementWebview_Redraw,
            WebviewType.News => Webview_NewsWebview_Redraw,
            _ => null,
        };
        if (page is { } known) TransitPage(known);
        return page != null;
    }
}

[Offered]
public partial class WebviewPageManager
{
    /// <summary>Whether the back button works: either no page is open, or it has been loaded.</summary>
    public bool isTransitBackButtonWebview => !isOpenTransitWebview || isOpen;

    /// <summary>Whether the last page opens again when the player returns.</summary>
    public bool IsRedrawWebview => webviewType is WebviewType.Info or WebviewType.GashaDetail or WebviewType.Achievement or WebviewType.News;
}
