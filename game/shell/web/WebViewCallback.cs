/// <summary>
/// Where the links of the game's own pages lead: to another page, into the game, out to the browser, or to the end. The window can be seen
/// when its page has come, if whoever opened it is still there.
/// </summary>
public class WebViewCallback(Func<bool> open = null) : IWebViewListener
{
    protected static WebViewManager web => WebViewManager.instance;

    /// <summary>Asked when a page has come, or failed to.</summary>
    protected bool IsOpen() => open == null || open();

    protected static bool IsOwn(string url) => url.Contains("/webview/");

    public virtual void onLoadStart(string url)
    {
        bool leadsIntoGame = TransitParam.GetSceneJumpParam(url) != null;
        if (!IsOwn(url) || leadsIntoGame) web.SetVisiblity(false);
        if (!leadsIntoGame) web.cacheWebviewPage(); // only pages can be gone back to
    }

    public virtual void onLoadFinish(string url)
    {
        if (!IsOpen()) return;
        if (url.Contains("close")) web.closeWebview?.Invoke();
        else if (TransitParam.GetSceneJumpParam(url) is { } target)
        {
            web.previousURL = url;
            web.webviewSceneToClientScene?.Invoke(target);
        }
        else ShowOrLeave(url);
    }

    protected void ShowOrLeave(string url)
    {
        if (IsOwn(url)) Show(url);
        else LeaveTo(url);
    }

    /// <summary>Without a page there is still a way out.</summary>
    public virtual void onLoadFail(string url) => IsOpen();

    public void onOpenURL(string url) => UIManager.OpenBrowser(url);

    protected virtual void Show(string url)
    {
        if (web.wvpm != null) web.wvpm.NoteShownPage(url);
        web.previousURL = url;
        web.SetVisiblity(true);
    }

    /// <summary>The browser shows other sites, and the window the page that led there.</summary>
    private static void LeaveTo(string url)
    {
        web.SetVisiblity(false);
        UIManager.OpenBrowser(url);
        string before = web.previousURL;
        web.previousURL = "";
        if (before != "") web.OpenCallbackWebview(before);
    }
}

public sealed class WebViewAutoVisibleCallback(Func<bool> open = null) : WebViewCallback(open);

/// <summary>For notices at the title. Nobody has signed in yet, so whoever follows a link into the game finds the notice again.</summary>
public sealed class WebPageImportantNoticeCallback(Func<bool> open) : WebViewCallback(open)
{
    public override void onLoadFinish(string url)
    {
        if (!IsOpen()) return;
        if (TransitParam.GetSceneJumpParam(url) == null) ShowOrLeave(url);
        else web.OpenCallbackWebview(web.previousURL);
    }

    protected override void Show(string url)
    {
        web.previousURL = url;
        web.SetVisiblity(true);
    }
}

/// <summary>For the pages about data protection: the player can answer when one has come, or can't come.</summary>
public sealed class WebPageGDPRCallback(Func<bool> open) : WebViewCallback(open)
{
    public override void onLoadStart(string url) => web.isLoadGDPR = false;

    public override void onLoadFinish(string url)
    {
        if (!IsOpen()) return;
        web.SetVisiblity(true);
        web.isLoadGDPR = true;
    }

    public override void onLoadFail(string url) => web.isLoadGDPR = true;
}
