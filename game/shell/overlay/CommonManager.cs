/// <summary>
/// Everything that is shown above the scenes: bars, covers, backgrounds and dialogs. Without its pages, the game still runs, but shows no dialogs.
/// </summary>
public partial class CommonManager : SingleObject<CommonManager>
{
    public CommonPageManager pageManager;

    /// <summary>The layers above the scenes, from bottom to top: backgrounds, bars and windows, stories, covers and questions.</summary>
    [Optional] public SceneObject LastLayer, CommonLayer, StoryLayer, SystemLayer;

    /// <summary>The parent of stories that are playing.</summary>
    [Optional] public Transform storyPlayerEvent;

    /// <summary>The cover. It is visible unless its colour is transparent.</summary>
    [Optional] public UISprite systemFadeSprite;

    /// <summary>Whether the change of scenes is covered.</summary>
    public bool isFadeEffect = true;

    protected override void OnStart()
    {
        TransitionInit();
        if (commonBgObject != null && background.mainTexture == null) commonBgObject.DisableBgObjectSetting();
    }

    protected override void OnFrame()
    {
        UpdateTransitMask();
        FooterIconRequestCount();
        TellOfFolder();
    }

    protected static ExternalData ed => ExternalData.instance;
    protected static SceneManager sm => SceneManager.instance;
    protected static NetworkManager nm => NetworkManager.instance;

    // ---- open windows -------------------------------------------------------------------------------------------

    private TransitMode mode => pageManager == null ? TransitMode.Transit_NONE : pageManager.transitMode;

    public bool isOpenNetworkErrorDialog => mode == TransitMode.Common_NetworkError;

    public bool isOpenNetworkErrorDialogOpen => isOpenNetworkErrorDialog;

    /// <summary>Whether a window is waiting for the player's answer.</summary>
    public bool isOpenCommonDialogOpen => PageBook.Of(mode).isWindow;

    public bool isOpenCommonDialogForRTPvPChamp => PageBook.Of(mode).isUndisturbed;

    public bool isAnyDialogOpen => isOpenCommonDialogOpen || TutorialManager.isInstance && TutorialManager.instance.IsOpenDescriptionPage();

    /// <summary>Whether there is nothing above the scene except the bars.</summary>
    public bool isFree => !isAnyDialogOpen && mode <= TransitMode.Common_Out;

    /// <summary>Called when the search for an opponent in the league is over.</summary>
    public partial void CloseLeagueMatching();
}

[Offered]
public partial class CommonManager
{
    /// <summary>Whether a window is open that may also appear during the tutorial.</summary>
    public bool isOpenTutorialCommonDialogOpen => mode is TransitMode.Common_CustumDialogWindow or TransitMode.Common_DialogWindow
        or TransitMode.Common_ConfirmDialogWindow or TransitMode.Common_PaymentItem;

    public static CommonManager Create()
    {
        ProjectManager.Create().CreateCommonManager();
        return instance;
    }

    public void OnClickBackWebView()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        sm.GoBack();
    }
}
