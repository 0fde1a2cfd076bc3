/// <summary>What lies over every scene: bars, covers, backgrounds, dialogs. Without its pages the game goes on, and asks and shows nothing.</summary>
public partial class CommonManager : SingleObject<CommonManager>
{
    public CommonPageManager pageManager;

    /// <summary>Layers over the scenes, from below: scenery, bars and windows, stories, covers and questions.</summary>
    [Optional] public SceneObject LastLayer, CommonLayer, StoryLayer, SystemLayer;

    /// <summary>Where stories are played.</summary>
    [Optional] public Transform storyPlayerEvent;

    /// <summary>The cover; it can be seen as long as its colour isn't clear.</summary>
    [Optional] public UISprite systemFadeSprite;

    /// <summary>A change of scenes is covered.</summary>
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

    // ---- what is open -------------------------------------------------------------------------------------------

    private TransitMode mode => pageManager == null ? TransitMode.Transit_NONE : pageManager.transitMode;

    public bool isOpenNetworkErrorDialog => mode == TransitMode.Common_NetworkError;

    public bool isOpenNetworkErrorDialogOpen => isOpenNetworkErrorDialog;

    /// <summary>A window waits for the player's answer.</summary>
    public bool isOpenCommonDialogOpen => PageBook.Of(mode).isWindow;

    public bool isOpenCommonDialogForRTPvPChamp => PageBook.Of(mode).isUndisturbed;

    public bool isAnyDialogOpen => isOpenCommonDialogOpen || TutorialManager.isInstance && TutorialManager.instance.IsOpenDescriptionPage();

    /// <summary>Nothing lies over the scene but its bars.</summary>
    public bool isFree => !isAnyDialogOpen && mode <= TransitMode.Common_Out;

    /// <summary>The search for an opponent in the league is over.</summary>
    public partial void CloseLeagueMatching();
}

[Offered]
public partial class CommonManager
{
    /// <summary>A window that players may see who are led.</summary>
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
