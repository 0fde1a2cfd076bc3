/// <summary>Stores the player's current page, and opens other scenes and pages.</summary>
public partial class SceneManager : SingleObject<SceneManager>
{
    /// <summary>The current page. <see cref="ExternalData.transitParam"/> is the requested one.</summary>
    public TransitParam nowScene;

    /// <summary>The page that was open before the last change of scenes.</summary>
    public TransitParam tempScene;

    /// <summary>Whether a request to the server is running. Actions are ignored in the meantime.</summary>
    public bool isConnectOpen;

    /// <summary>Whether another page is about to open.</summary>
    public bool isTransiting;

    /// <summary>Whether the player can't go back at the moment.</summary>
    public bool isTransitBackButton;

    protected static ExternalData ed => ExternalData.instance;
    protected static NetworkManager nm => NetworkManager.instance;
    protected static CommonManager cm => CommonManager.instance;

    protected override void OnCreated()
    {
        if (!ProjectManager.isInstance) ProjectManager.Create();
    }

    protected override void OnFrame()
    {
        if (Keys.isBack) BackAction();
        UpdateFrameRate();
    }

    /// <summary>After this time without a touch, the next one restores the frame rate. In seconds.</summary>
    private const float FrameRateSuspendTime = 3;
    private float frameRateTimer;

    /// <summary>A touch restores the frame rate, because a pause may have reduced it.</summary>
    private void UpdateFrameRate()
    {
        if (InputManager.getInstance is var input && input != null)
        {
            if (!input.isTouch_None)
            {
                if (frameRateTimer <= 0) ScreenUtility.WakeFrameRate();
                frameRateTimer = FrameRateSuspendTime;
            }
            else if (ExternalData.isInstance) ed.ResetLeagueMatchingMask();
        }
        if (frameRateTimer > 0) frameRateTimer -= Time.delta;
    }

    protected override void OnPaused(bool isPaused)
    {
        if (!isPaused && ed.transitParam != null) IsNextDay((TransitMode)ed.transitParamTo);
    }
}
