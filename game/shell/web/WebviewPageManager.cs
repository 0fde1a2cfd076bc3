/// <summary>The pages that come from the game's own site, such as the news.</summary>
public partial class WebviewPageManager : ManagerPageBase
{
    public enum WebviewType { None = -1, Info, GashaDetail, Achievement, News, League }

    private static WebviewPageManager _instance;

    /// <summary>The one in the loaded scenes, or null.</summary>
    public static WebviewPageManager instance
    {
        get
        {
            if (_instance == null) _instance = World.Find<WebviewPageManager>();
            return _instance;
        }
    }

    public bool isOpenTransitWebview => transitMode is >= TransitMode.Webview_Webview and <= TransitMode.Webview_LeagueWebview_Redraw;

    /// <summary>One of the pages can be seen; other windows wait.</summary>
    public bool isOpenWebviewActivePage => false;

    /// <summary>The back button works: no page is open, or it has loaded.</summary>
    public bool isTransitBackButtonWebview => true;

    /// <summary>The news open by themselves. Without their page the next window comes.</summary>
    public void POPUP_News() => um.DequeuePOPUP_Action();
    public void POPUP_EventNews() => um.DequeuePOPUP_Action();

    public void OpenNewsInfoWebview() { }
    public void OpenNewsEventWebview() { }
    public void OpenNewsDetailWebview(uint newsId) { }

    public void CloseWebview() => um.DequeuePOPUP_Action();

    /// <summary>The player returns to a page from which a web page had led him away.</summary>
    public static bool IsRedrawPage(uint to) =>
        (TransitMode)to is not (TransitMode.UnitDetail_StatusPageJump or TransitMode.UnitDetail_Status_Gasha_Top);

    public bool OnRedrawWebview() => false;
}
