/// <summary>
/// Handles the links of the game's own web pages. They lead to another page, into the game or to the browser, or close the window. The window becomes visible
/// when its page has been loaded, unless the caller has closed it before.
/// </summary>
public class WebViewCallback(Func<bool> open = null) : IWebViewListener
{
    protected static WebViewManager web => WebViewManager.instance;

    /// <summary>Called when a page has been loaded or couldn't be loaded.</summary>
    protected bool IsOpen() => open == null || open();

    protected static bool IsOwn(string url) => url.Contains("/webview/");

    public virtual void onLoadStart(string url)
    {
        bool leadsIntoGame = TransitParam.GetSceneJumpParam(url) != null;
        if (!IsOwn(url) || leadsIntoGame) web.SetVisiblity(false);
        if (!leadsIntoGame) web.cacheWebviewPage(); // the player can only go back to pages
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

    /// <summary>Calls back even without a page, so that the player can close the window.</summary>
    public virtual void onLoadFail(string url) => IsOpen();

    public void onOpenURL(string url) => UIManager.OpenBrowser(url);

    protected virtual void Show(string url)
    {
        if (web.wvpm != null)
        {
            web.wvpm.redrawURL = url;
            web.wvpm.SetWebviewType();
        }
        web.previousURL = url;
        web.SetVisiblity(true);
    }

    /// <summary>Opens other sites in the browser, and returns to the page with the link.</summary>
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

/// <summary>For notices on the title screen. Links into the game don't work before the player has signed in, so the notice is shown again.</summary>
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

/// <summary>For the pages about data protection. The player can answer when the page has been loaded or couldn't be loaded.</summary>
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
