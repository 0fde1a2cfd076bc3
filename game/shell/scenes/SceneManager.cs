/// <summary>Where the player is, and every way from there: to another scene, to another page, and back.</summary>
public partial class SceneManager : SingleObject<SceneManager>
{
    /// <summary>The page that is shown. <see cref="ExternalData.transitParam"/> names the one that was asked for.</summary>
    public TransitParam nowScene;

    /// <summary>Where the player was before the last change of scenes.</summary>
    public TransitParam tempScene;

    /// <summary>A call is under way: nothing takes actions.</summary>
    public bool isConnectOpen;

    /// <summary>The way to another page has begun.</summary>
    public bool isTransiting;

    /// <summary>Ways out are locked.</summary>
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

    /// <summary>Seconds since the last touch after which the next one wakes the screen.</summary>
    private const float FrameRateSuspendTime = 3;
    private float frameRateTimer;

    /// <summary>A touch brings the pictures back that a pause may have cost.</summary>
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
