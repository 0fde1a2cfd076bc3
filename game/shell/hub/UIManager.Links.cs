using Net;

/// <summary>Opens the links of banners, news, explanations and tasks.</summary>
public partial class UIManager
{
    /// <summary>Opens a link to a page of the game.</summary>
    public void LoadSceneFromString(string link)
    {
        if (TransitParam.GetSceneJumpParam(link) is { } target) OnClickWebPage(target);
    }

    public void OnClickWebPage(TransitParam target)
    {
        if (!IsCostOver(target)) LoadSceneFromTransitParam(target);
    }

    /// <summary>Returns whether the link leads to the missions although a team costs too much. If so, a notice says which team it is.</summary>
    /// <param name="closed">Called when the player has closed the notice.</param>
    public static bool IsCostOver(TransitParam target, Action closed = null)
    {
        int team = target.scene == nameof(SceneList.SceneMission) ? ed.GetTeamCostOverDeckIndex() : 0;
        if (team < 1) return false;
        if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.TeamCostOver, close =>
        {
            close();
            closed?.Invoke();
        }, team);
        return true;
    }

    public void LoadSceneFromTransitParam(TransitParam target)
    {
        if (PageBook.Of((TransitMode)target.to).enter is { } enter) enter(target);
        else sm.Go(target);
    }

    // ---- banners ------------------------------------------------------------------------------------------------

    /// <summary>Opens the banner's link in the browser, on the game's own site or in the game.</summary>
    public void OnClickHomeBanner(BannerData banner)
    {
        if (banner == null) return;
        if (string.IsNullOrEmpty(banner.url)) LoadSceneFromString(banner.scene);
        else if (banner.url.StartsWith("http")) OpenBrowser(banner.url);
        else OpenWebPage(banner.url);
    }

    private static void OpenWebPage(string page)
    {
        var web = WebviewPageManager.instance;
        if (web == null) return;
        if (page.Contains("detail")) web.OpenCustumWebview(page);
        else if (page.Contains("webview/event")) web.OpenNewsEventWebview();
        else if (page.Contains("webview/news")) web.OpenNewsInfoWebview();
        else web.OpenCustumWebview(page);
    }
}
