/// <summary>Opens the links in the texts and buttons of explanations.</summary>
public partial class TutorialPageManager
{
    /// <summary>The methods that buttons in texts can call, by the names used there. Texts can come from anywhere, so they can't call anything else.</summary>
    private static readonly Dictionary<string, Action> Callbacks = new()
    {
        [nameof(ExternalData.OnClickNextEvolveIconYes)] = static () => ed.OnClickNextEvolveIconYes(),
        [nameof(ExternalData.OpenAllGetRewardDialog)] = static () => ed.OpenAllGetRewardDialog(),
        [nameof(OpenAchievementTopPage)] = OpenAchievementTopPage,
        [nameof(OpenPanelMissionTopPage)] = OpenPanelMissionTopPage,
    };

    /// <param name="isAnswer">Whether the link answers a window of the queue, so that the next one has to open.</param>
    public void UrlWorks(string link, bool isAnswer)
    {
        if (string.IsNullOrEmpty(link)) return;
        string closeLink = GetCloseLinkString();
        ResetCloseLink();
        UrlWorkFromString(link, closeLink);
        Play(link == "close" ? SE_Type.SE_CANCEL_AUDIO : SE_Type.SE_SELECT);
        if (link == "close" && isAnswer) um.DequeuePOPUP_Action();
    }

    /// <summary>Opens a link in the browser, the news or the game, or only closes the window.</summary>
    public void UrlWorkFromString(string link, string closeLink)
    {
        var web = WebviewPageManager.instance;
        if (link.Contains("http")) UIManager.OpenBrowser(link);
        else if (link.Contains("webview/") && !link.Contains("detail") && web != null)
        {
            if (link.Contains("webview/event")) web.OpenNewsEventWebview();
            else if (link.Contains("webview/news")) web.OpenNewsInfoWebview();
            else web.OpenCustumWebview(link);
        }
        else if (link.Contains("scene="))
        {
            AllClose();
            closeButtonCallBack = null; // the player leaves the page
            um.LoadSceneFromString(link);
        }
        else if (link.Contains("callback="))
        {
            AllClose();
            closeButtonCallBack = null;
            string name = link.Split('=')[1];
            if (Callbacks.TryGetValue(name, out var run)) run();
            else Log.Warning($"A text calls {name}, which doesn't exist");
        }
        else if (link.Contains("close"))
        {
            AllClose();
            RunCloseCallback();
            if (closeLink is not ("" or "close")) UrlWorkFromString(closeLink, "");
        }
        else if (web != null) web.OpenCustumWebview(link);
    }

    private void RunCloseCallback()
    {
        var closed = closeButtonCallBack;
        closeButtonCallBack = null;
        closed?.Invoke();
    }

    /// <summary>Null if no window is open.</summary>
    private PageDescriptionBase openWindow => pageDescriptionDisplay.isOn ? pageDescriptionDisplay : pageBeginnerAchievement.isOn ? pageBeginnerAchievement : null;

    public string GetCloseLinkString() => openWindow?.closeLink ?? "";

    public void ResetCloseLink()
    {
        if (openWindow is { } window) window.closeLink = "";
    }
}

/// <summary>A text with links, or a picture. A tap opens the link below the finger, or the link of the whole part.</summary>
public sealed class DescriptionClickURL : Component
{
    private string _urlText = "";
    private bool _isPOP_UPAction;

    public void SetUrlText(string url, bool isAction) => (_urlText, _isPOP_UPAction) = (url, isAction);

    public void OnClick()
    {
        var words = Get<UILabel>(); // a picture has none
        string link = words != null && Touches.current is { } touch && touch.camera != null ? words.GetUrlAt(touch.camera.ToWorld(touch.position)) : null;
        if (TutorialManager.isInstance) TutorialManager.instance.tpm.UrlWorks(link ?? _urlText, _isPOP_UPAction);
    }
}

public partial class ExternalData
{
    public partial void OnClickNextEvolveIconYes();
}
