using static WebviewPageManager;

/// <summary>A notice from the server before the game starts. It can be closed as soon as its page has loaded, or has failed to load.</summary>
public abstract class PageNotice(ManagerPageBase manager, Transform root, PageNotice.DataPageNotice data, TransitMode own) : PageBase(manager, root)
{
    private const int Width = 680, Height = 810, PositionY = WebViewManager.getWebviewPositionY + 62;

    [Serializable]
    public class DataPageNotice : DataPageNewsWebview
    {
        public Tween pageTween;
    }

    /// <summary>Empty if there is nothing to read.</summary>
    protected abstract string Address { get; }

    protected abstract void Leave();

    public override bool isOnTransitMode(TransitMode mode) => mode == own;

    public override void Start()
    {
        base.Start();
        data.closeButton.isEnabled = false;
        data.SetIndicatorActive(true);
        data.pageTween.callWhenTweenIn = InitWebview;
        backKey = _ => Close();
    }

    private void InitWebview()
    {
        data.pageTween.callWhenTweenIn = null;
        if (!isOn) return;
        string url = Address;
        if (url == "") isOpen();
        else WebViewManager.instance.OpenWebView(url, Width, Height, 0, PositionY, 750, 1334, new WebPageImportantNoticeCallback(isOpen));
    }

    private bool isOpen()
    {
        if (mpb == null || !isOn) return false;
        data.closeButton.isEnabled = true;
        data.SetIndicatorActive(false);
        return true;
    }

    public void Close()
    {
        if (!isOn || !data.closeButton.isEnabled) return;
        data.closeButton.isEnabled = false;
        Play(SE_Type.SE_SELECT);
        WebViewManager.instance.Close();
        Leave();
    }
}
