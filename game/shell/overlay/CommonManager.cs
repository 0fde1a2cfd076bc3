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
    }

    protected static ExternalData ed => ExternalData.instance;
    protected static SceneManager sm => SceneManager.instance;
    protected static NetworkManager nm => NetworkManager.instance;

    // ---- what is open -------------------------------------------------------------------------------------------

    private TransitMode mode => pageManager == null ? TransitMode.Transit_NONE : pageManager.transitMode;

    public bool isOpenNetworkErrorDialog => mode == TransitMode.Common_NetworkError;

    public bool isOpenNetworkErrorDialogOpen => isOpenNetworkErrorDialog;

    /// <summary>One of those that the tutorial allows.</summary>
    public bool isOpenTutorialCommonDialogOpen => mode is TransitMode.Common_CustumDialogWindow or TransitMode.Common_DialogWindow
        or TransitMode.Common_ConfirmDialogWindow or TransitMode.Common_PaymentItem;

    /// <summary>A window waits for the player's answer.</summary>
    public bool isOpenCommonDialogOpen => (int)mode is >= 6 and <= 17 or >= 19 and <= 21 or 26 or 27 or >= 29 and <= 31 or >= 36 and <= 39
        or 42 or 43 or 45 or 59 or 62;

    public bool isOpenCommonDialogForRTPvPChamp => (int)mode is 6 or 7 or 9 or 16 or 20 or 21 or 30 or 31 or 45;

    public bool isAnyDialogOpen => isOpenCommonDialogOpen || TutorialManager.isInstance && TutorialManager.instance.IsOpenDescriptionPage();
}
