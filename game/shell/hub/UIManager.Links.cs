using Net;

/// <summary>Where the links of banners, news, explanations and tasks lead.</summary>
public partial class UIManager
{
    /// <summary>Follows a link into the game.</summary>
    public void LoadSceneFromString(string link)
    {
        if (TransitParam.GetSceneJumpParam(link) is { } target) OnClickWebPage(target);
    }

    public void OnClickWebPage(TransitParam target)
    {
        if (!IsCostOver(target)) LoadSceneFromTransitParam(target);
    }

    /// <summary>Nobody goes to the missions with a team that costs too much: he hears which one it is.</summary>
    /// <param name="closed">What follows when he has heard it.</param>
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

    /// <summary>Out to the browser, to a page of the game's site, or into the game.</summary>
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
