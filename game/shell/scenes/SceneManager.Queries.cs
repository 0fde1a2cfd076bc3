/// <summary>What others ask about the place where the player is.</summary>
public partial class SceneManager
{
    /// <summary>The bars belong to the page that was asked for.</summary>
    public bool IsUseCommonHeader => false;

    /// <summary>The event of the tutorial that is due, or null.</summary>
    public TutorialData getNowPlayTutorialData => null;

    /// <summary>The last access was on another day, and a dialog says so.</summary>
    public bool IsNextDay(TransitMode _nextTransit) => false;

    public bool CheckActionScene(TransitMode _transitMode) => false;

    public bool IsCurrentTeamCostOverMissionStart() => false;

    public void CommonEnabled(bool _enable)
    {
        if (CommonManager.isInstance) cm.CommonEnabled(_enable);
    }

    public void ApplicationQuit() => Services.device.Quit();
}
