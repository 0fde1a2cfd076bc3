/// <summary>
/// Shows a page of the game's own site in a rectangle over the screen, and knows the way back through those before it. Rectangles are
/// given by their size and their middle on the canvas.
/// </summary>
public partial class WebViewManager : SingleObject<WebViewManager>
{
    public const int getWebviewPositionY = -20;

    /// <summary>Pages to which one returns from those that they lead to.</summary>
    private static readonly string[] webviewCachePageList = ["webview/news.html"];

    [Optional] public WebviewPageManager wvpm;

    /// <summary>What the page asks for by its links.</summary>
    [NotKept] public Action closeWebview;
    [NotKept] public Action<TransitParam> webviewSceneToClientScene;

    /// <summary>The page about data protection has come, or won't.</summary>
    [NotKept] public bool isLoadGDPR;
    [NotKept] public string previousURL = "";

    public const string SessionHeader = "X-Session";

    private readonly Stack<string> backWebPages = new();

    private IWebView webview => field ??= Services.addWebView(sceneObject);

    /// <summary>The canvas on which windows are placed.</summary>
    public int w { get; set; } = 750;
    public int h { get; set; } = 1334;

    public void OpenWebView(string url, int width, int height, int positionX, int positionY, int virtualWidth, int virtualHeight, IWebViewListener callback)
    {
        (w, h) = (virtualWidth, virtualHeight);
        SetMarginsPosition(positionX, positionY, width, height);
        webview.listener = callback ?? new WebViewAutoVisibleCallback();
        // Some pages are about him who looks. Nobody but the game's own server may learn who that is.
        var nm = NetworkManager.instance;
        bool isOwn = !string.IsNullOrEmpty(nm.kvqURL) && url.StartsWith(nm.kvqURL, StringComparison.Ordinal);
        webview.headers = isOwn && ExternalData.instance.userInfo.authData is { ssid: { } session }
            ? new Dictionary<string, string> { [SessionHeader] = session } : null;
        webview.Load(url);
    }

    /// <summary>The canvas stands in the window's middle, as large as it fits in whole pixels.</summary>
    public void SetMarginsPosition(int x, int y, int width, int height)
    {
        int wide = Math.Min(Screen.width, Screen.height * w / h), high = Math.Min(Screen.height, Screen.width * h / w);
        int side = w / 2 - width / 2, top = h / 2 - height / 2;
        webview.SetMargins(Across(side + x), Down(top - y), Across(side - x), Down(top + y));

        int Across(int units) => (int)MathF.Round((float)wide / w * units) + (Screen.width - wide) / 2;
        int Down(int units) => (int)MathF.Round((float)high / h * units) + (Screen.height - high) / 2;
    }

    /// <summary>What the window shows from now on is another page, told to the same listener.</summary>
    public void OpenCallbackWebview(string url) => webview.Load(url);

    public void SetVisiblity(bool state) => webview.isVisible = state;

    public void Close() => webview.Close();

    // ---- the way back -------------------------------------------------------------------------------------------

    /// <summary>Goes back to the page before; false if there was none.</summary>
    public bool IsBackWebPage(int width, int height, int positionX, int positionY, int virtualWidth, int virtualHeight)
    {
        if (!backWebPages.TryPop(out string url)) return false;
        previousURL = ""; // or else the page that is left would be remembered
        OpenWebView(url, width, height, positionX, positionY, virtualWidth, virtualHeight, webview.listener);
        return true;
    }

    /// <summary>Another page begins to load.</summary>
    public void cacheWebviewPage()
    {
        if (webviewCachePageList.Any(previousURL.Contains)) backWebPages.Push(previousURL);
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
    /// <summary>All over the window.</summary>
    public void OpenURL(string url, IWebViewListener callback)
    {
        OpenWebView(url, w, h, 0, 0, w, h, callback);
        webview.SetMargins(0, 0, 0, 0);
    }

    public void SetMarginsFromCenter(int width, int height) => SetMarginsPosition(0, 0, width, height);
    public void SetAspect(int width, int height) => (w, h) = (width, height);
}
