/// <summary>
/// Shows a page of the game's own site in a rectangle above the screen, and stores the previous pages. Rectangles are defined by their size and their centre on
/// the canvas.
/// </summary>
public partial class WebViewManager : SingleObject<WebViewManager>
{
    public const int getWebviewPositionY = -20;

    /// <summary>Pages to which the player can return from the pages that they link to.</summary>
    private static readonly string[] webviewCachePageList = ["webview/news.html"];

    [Optional] public WebviewPageManager wvpm;

    /// <summary>Called when the page's links ask for it.</summary>
    [NotKept] public Action closeWebview;
    [NotKept] public Action<TransitParam> webviewSceneToClientScene;

    /// <summary>Whether the page about data protection has been loaded or couldn't be loaded.</summary>
    [NotKept] public bool isLoadGDPR;
    [NotKept] public string previousURL = "";

    public const string SessionHeader = "X-Session";

    private readonly Stack<string> backWebPages = new();

    private IWebView webview => field ??= Services.addWebView(sceneObject);

    /// <summary>The size of the canvas on which windows are placed.</summary>
    public int w { get; set; } = 750;
    public int h { get; set; } = 1334;

    public void OpenWebView(string url, int width, int height, int positionX, int positionY, int virtualWidth, int virtualHeight, IWebViewListener callback)
    {
        (w, h) = (virtualWidth, virtualHeight);
        SetMarginsPosition(positionX, positionY, width, height);
        webview.listener = callback ?? new WebViewAutoVisibleCallback();
        // Some pages depend on the player. Only the game's own server may receive the session.
        var nm = NetworkManager.instance;
        bool isOwn = !string.IsNullOrEmpty(nm.kvqURL) && url.StartsWith(nm.kvqURL, StringComparison.Ordinal);
        webview.headers = isOwn && ExternalData.instance.userInfo.authData is { ssid: { } session }
            ? new Dictionary<string, string> { [SessionHeader] = session } : null;
        webview.Load(url);
    }

    /// <summary>The canvas is centred in the window, and is as large as possible in whole pixels.</summary>
    public void SetMarginsPosition(int x, int y, int width, int height)
    {
        int wide = Math.Min(Screen.width, Screen.height * w / h), high = Math.Min(Screen.height, Screen.width * h / w);
        int side = w / 2 - width / 2, top = h / 2 - height / 2;
        webview.SetMargins(Across(side + x), Down(top - y), Across(side - x), Down(top + y));

        int Across(int units) => (int)MathF.Round((float)wide / w * units) + (Screen.width - wide) / 2;
        int Down(int units) => (int)MathF.Round((float)high / h * units) + (Screen.height - high) / 2;
    }

    /// <summary>Loads another page in the window, with the same listener.</summary>
    public void OpenCallbackWebview(string url) => webview.Load(url);

    public void SetVisiblity(bool state) => webview.isVisible = state;

    public void Close() => webview.Close();

    // ---- going back ---------------------------------------------------------------------------------------------

    /// <summary>Goes back to the previous page. Returns false if there was none.</summary>
    public bool IsBackWebPage(int width, int height, int positionX, int positionY, int virtualWidth, int virtualHeight)
    {
        if (!backWebPages.TryPop(out string url)) return false;
        previousURL = ""; // otherwise, the current page would be stored
        OpenWebView(url, width, height, positionX, positionY, virtualWidth, virtualHeight, webview.listener);
        return true;
    }

    /// <summary>Called when another page starts to load.</summary>
    public void cacheWebviewPage()
    {
        bool isStored = backWebPages.TryPeek(out string last) && last == previousURL; // the player has tapped a link again before its page had loaded
        if (!isStored && webviewCachePageList.Any(previousURL.Contains)) backWebPages.Push(previousURL);
    }

    public void ClearBackWebPages()
    {
        previousURL = "";
        backWebPages.Clear();
    }
}

[Offered]
public partial class WebViewManager
{
    /// <summary>Opens a page that fills the whole window.</summary>
    public void OpenURL(string url, IWebViewListener callback)
    {
        OpenWebView(url, w, h, 0, 0, w, h, callback);
        webview.SetMargins(0, 0, 0, 0);
    }

    public void SetMarginsFromCenter(int width, int height) => SetMarginsPosition(0, 0, width, height);
    public void SetAspect(int width, int height) => (w, h) = (width, height);
}
