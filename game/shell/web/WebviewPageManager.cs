using System.Collections;
using static TransitMode;

/// <summary>The frames around the pages that come from the game's own site, such as the news.</summary>
public partial class WebviewPageManager : ManagerPageBase
{
    public enum WebviewType { None = -1, Info, GashaDetail, Achievement, News, League }

    private static WebviewPageManager _instance;

    public Transform rootPageWebview, rootPageNewsWebview;
    public DataPageWebview dataPageWebview = new();
    public DataPageSheet dataPageNewsWebview = new();

    private PageWebview pageWebview;
    private PageNewsWebview pageNewsWebview;

    /// <summary>A page has come, and its frame hasn't been closed since.</summary>
    private bool isOpen;
    /// <summary>What was seen last, for players who return from where it led them.</summary>
    private WebviewType webviewType = WebviewType.None;
    private string redrawURL = "";

    /// <summary>One of its links leads into the game, or tells why it can't.</summary>
    public bool isFollowingLink { get; private set; }

    /// <summary>The one in the loaded scenes, or null.</summary>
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
        wm.webviewSceneToClientScene = GoIntoGame;
        isReady = true;
    }

    private static WebViewManager wm => WebViewManager.instance;

    public bool isOpenTransitWebview => transitMode is >= Webview_Webview and <= Webview_LeagueWebview_Redraw;

    public bool isOpenWebview => isOpen && isOpenTransitWebview;

    /// <summary>One of the frames can be seen; other windows wait.</summary>
    public bool isOpenWebviewActivePage => IsSeen(rootPageWebview) || IsSeen(rootPageNewsWebview);

    private static bool IsSeen(Transform root) => root != null && root.sceneObject.isActiveSelf;

    // ---- closing ------------------------------------------------------------------------------------------------

    /// <summary>The next window of the queue follows.</summary>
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

    /// <summary>To the page that has led to this one, or out of the frame.</summary>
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

    private void GoIntoGame(TransitParam target)
    {
        var place = sm.nowScene;
        Hide();
        isFollowingLink = true;
        um.OnClickWebPage(target);
        StartRoutine(ReadOn(place));
    }

    /// <summary>Whoever got nowhere has heard why, and is back at his page.</summary>
    private IEnumerator ReadOn(TransitParam place)
    {
        while (sm.isTransitMaskCollider || CommonManager.isInstance && !cm.isFree) yield return null;
        isFollowingLink = false;
        if (sm.nowScene == place && !isOpenTransitWebview) OnRedrawWebview();
    }

    // ---- coming back --------------------------------------------------------------------------------------------

    /// <summary>The player returns to a page from which a web page had led him away.</summary>
    public static bool IsRedrawPage(uint to) => (TransitMode)to is not (UnitDetail_StatusPageJump or UnitDetail_Status_Gasha_Top);

    public void NoteShownPage(string url)
    {
        redrawURL = url;
        webviewType = transitMode switch
        {
            Webview_Webview => WebviewType.Info,
            Webview_GashaWebview => WebviewType.GashaDetail,
            Webview_AchievementWebview => WebviewType.Achievement,
            Webview_LeagueWebview => WebviewType.League,
            Webview_NewsWebview => WebviewType.News,
            _ => webviewType,
        };
    }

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
    /// <summary>The back button works: no page is open, or it has loaded.</summary>
    public bool isTransitBackButtonWebview => !isOpenTransitWebview || isOpen;

    /// <summary>The page that was shown comes again when the player returns.</summary>
    public bool IsRedrawWebview => webviewType is WebviewType.Info or WebviewType.GashaDetail or WebviewType.Achievement or WebviewType.News;
}
