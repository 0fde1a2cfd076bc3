using static TransitMode;

/// <summary>The news: a list with a tab for events, and single articles.</summary>
public partial class WebviewPageManager
{
    private const int News = 1, Events = 2;

    /// <summary>The objects around the page, which all frames have.</summary>
    [Serializable]
    public class DataPageNewsWebview
    {
        public UILabel loadingLabel;
        public UIWidget loadingIndicator;
        public UIButton closeButton;

        public void SetIndicatorActive(bool isActive)
        {
            loadingLabel.sceneObject.SetActive(isActive);
            loadingIndicator.sceneObject.SetActive(isActive);
        }
    }

    [Serializable]
    public class DataPageWebview : DataPageNewsWebview
    {
        public UISprite newButtonSprite, newEventButtonSprite;
        public UILabel newButtonLabel, newEventButtonLabel;
        public SceneObject newsBadge, eventNewsBadge;

        public void SetButtonSprite(int division)
        {
            Set(newButtonSprite, newButtonLabel, division == News, "news_switch_btn_on_important");
            Set(newEventButtonSprite, newEventButtonLabel, division == Events, "news_switch_btn_on_event");
            newsBadge.SetActive(ed.isNewsOpen);
            eventNewsBadge.SetActive(ed.isEventNewsOpen);

            static void Set(UISprite tab, UILabel label, bool isOn, string onSprite)
            {
                tab.spriteName = isOn ? onSprite : "news_switch_btn_off";
                label.color = isOn ? Color.white : Color.grey;
            }
        }
    }

    private static string Parameters => Uri.EscapeDataString(HttpConnect.GetEncryptValue(nm.getWebviewHeaderParams));

    /// <summary>Returns the address of a page with its own query and the player's parameters.</summary>
    public static string AddressOf(string path) => $"{nm.kvqURL}{path}{(path.Contains('?') ? '&' : '?')}p={Parameters}";

    /// <summary>The page is only requested when its frame is completely open, so that it doesn't cover the frame's movement.</summary>
    private abstract class PageFrame(WebviewPageManager manager, Transform root, DataPageNewsWebview data, TransitMode own, int height,
        int y) : PageBase(manager, root)
    {
        private bool isAsked;

        protected abstract string Address { get; }

        /// <summary>Each kind of page has a second mode, which is used when the player returns to it.</summary>
        private static bool IsRedraw(TransitMode mode) => (mode - Webview_Webview) % 2 == 1;

        public override bool isOnTransitMode(TransitMode mode) => mode == own || mode == own + 1;

        public override void Start()
        {
            base.Start();
            isAsked = false;
            backKey = _ =>
            {
                Play(SE_Type.SE_CANCEL_AUDIO);
                manager.GoBack();
            };
            data.closeButton.isEnabled = manager.isOpen;
            data.SetIndicatorActive(true);
            LockScene(true);
        }

        public override void End()
        {
            base.End();
            LockScene(false);
        }

        private static void LockScene(bool isLocked)
        {
            if (CommonManager.isInstance && cm.pageManager != null) cm.pageManager.dataPageCommon.SystemColliderEnable(isLocked);
        }

        public override void Update()
        {
            base.Update();
            if (isOn && !isAsked && IsTweensOpen) OpenStart();
        }

        private void OpenStart()
        {
            isAsked = true;
            string known = IsRedraw(manager.transitMode) ? manager.GetRedrawURL() : "";
            wm.OpenWebView(known != "" ? known : Address, 680, height, 0, y, 750, 1334, new WebViewAutoVisibleCallback(HasCome));
        }

        private bool HasCome()
        {
            if (!isOn) return false;
            data.closeButton.isEnabled = manager.isOpen = true;
            data.SetIndicatorActive(false);
            return true;
        }
    }

    private sealed class PageWebview(WebviewPageManager manager, Transform root)
        : PageFrame(manager, root, manager.dataPageWebview, Webview_Webview, 650, WebViewManager.getWebviewPositionY)
    {
        public string path;
        public int division;
        public uint article;

        protected override string Address => division != 0 ? $"{nm.kvqURL}{path}.html?p={Parameters}&news_division={division}"
            : article != 0 ? $"{nm.kvqURL}{path}.html?p={Parameters}&news_id={article}" : AddressOf(path);
    }

    /// <summary>Opens the news automatically.</summary>
    public void POPUP_News()
    {
        if (isReady) OpenNewsInfoWebview();
        else um.DequeuePOPUP_Action();
    }

    public void POPUP_EventNews() => POPUP_News();

    public void OpenNewsInfoWebview() => OpenList("webview/news", News);
    public void OpenNewsEventWebview() => OpenList("webview/news", Events);

    /// <summary>Opens any page of the site, with its own query.</summary>
    public void OpenCustumWebview(string path) => OpenList(path, 0);

    /// <summary>Opens an article in the frame of the list.</summary>
    [Offered]
    public void OpenDetail(string path, uint newsId) => OpenList(path, 0, newsId);

    public void OnClickNewsButton() => Turn(OpenNewsInfoWebview);
    public void OnClickEventNewsButton() => Turn(OpenNewsEventWebview);

    private void Turn(Action open)
    {
        if (!isOpenWebview) return;
        Play(SE_Type.SE_SELECT);
        open();
    }

    private void OpenList(string path, int division, uint article = 0)
    {
        if (!isReady) return;
        BeginAnew();
        (pageWebview.path, pageWebview.division, pageWebview.article) = (path, division, article);
        dataPageWebview.SetButtonSprite(division);
        TransitPage(Webview_Webview);
    }

    /// <summary>Clears the previous pages, and closes explanations, which would otherwise stay open behind the page.</summary>
    private void BeginAnew()
    {
        ResetWebviewType();
        wm.ClearBackWebPages();
        if (TutorialManager.isInstance && TutorialManager.instance.tpm is var explanations && explanations != null) explanations.AllClose();
    }
}
