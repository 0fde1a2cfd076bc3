using static TransitMode;

/// <summary>Single pages of the site: an article, the contents of a draw, the use of jewels, a schedule.</summary>
public partial class WebviewPageManager
{
    private const string Draws = "system_591", Jewels = "system_574";

    [Serializable]
    public sealed class DataPageGashaWebview : DataPageNewsWebview
    {
        public SceneObject titlePlate;
        public UILabel titleLabel;

        /// <param name="title">The key of the title, or "" to hide it.</param>
        public void SetTitle(string title)
        {
            titlePlate.SetActive(title != "");
            if (title != "") titleLabel.text = ed.GetLanguageData(title);
        }
    }

    private sealed class PageNewsWebview(WebviewPageManager manager, Transform root)
        : PageFrame(manager, root, manager.dataPageNewsWebview, Webview_NewsWebview, 810, 42)
    {
        public string path, debugURL = "";

        protected override string Address => debugURL != "" ? debugURL : AddressOf(path);

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Webview_GashaWebview and <= Webview_LeagueWebview_Redraw;
    }

    public void OpenNewsDetailWebview(uint newsId)
    {
        if (!isReady) return;
        BeginAnew();
        OpenNewsAppealWebview(newsId);
    }

    /// <summary>Opens an article above another page, to which the player returns.</summary>
    public void OpenNewsAppealWebview(uint newsId)
    {
        Show(Webview_NewsWebview, "", $"news/detail.html?news_id={newsId}");
        ed.userInfo.SetPlayNewsNo((int)newsId);
    }

    public void OpenFriendGashaDetailWebview(uint id) => OpenSheet(Webview_GashaWebview, Draws, $"gashafriend/detail.html?gasha_friend_id={id}");
    public void OpenRareGashaDetailWebview(uint id) => OpenSheet(Webview_GashaWebview, Draws, $"gasharare/detail.html?gasha_rare_id={id}");
    public void OpenTicketGashaDetailWebview(uint id) => OpenSheet(Webview_GashaWebview, Draws, $"gashagticket/detail.html?gasha_g_ticket_id={id}");
    public void OpenUseJewelHistoryWebview() => OpenSheet(Webview_GashaWebview, Jewels, "productlog.html?news_division=1");
    public void OpenSupportWebview() => OpenSheet(Webview_NewsWebview, "", "support.html");

    [Offered]
    public void OpenAchievementWebview(string page) => OpenSheet(Webview_AchievementWebview, "", page);

    /// <summary>Opens any address for developers.</summary>
    [Offered]
    public void OpenDebugURL(string url)
    {
        Show(Webview_NewsWebview, "", "");
        if (isReady) pageNewsWebview.debugURL = url;
    }

    public void OpenLeagueFinalScheduleWebview(uint id) => OpenSheet(Webview_LeagueWebview, "", $"rtpvp2/schedule.html?rtpvp2_id={id}");

    private void OpenSheet(TransitMode mode, string title, string page)
    {
        ResetWebviewType();
        Show(mode, title, page);
    }

    private void Show(TransitMode mode, string title, string page)
    {
        if (!isReady) return;
        (pageNewsWebview.path, pageNewsWebview.debugURL) = ($"webview/{page}", "");
        dataPageNewsWebview.SetTitle(title);
        TransitPage(mode);
    }
}
