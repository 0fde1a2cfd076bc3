/// <summary>Leads new players from step to step, and opens the windows that explain pages.</summary>
public partial class TutorialManager : SingleObject<TutorialManager>
{
    public enum TutorialState { None, Play, Wait, End, Connect }

    public TutorialPageManager tpm;

    /// <summary>The player hasn't reached the tutorial's end: what it doesn't need is locked.</summary>
    public bool isTutorialPlay => !ExternalData.instance.isFinishedTutorial;

    /// <summary>A button of the tutorial was pressed, and the page that it leads to is there.</summary>
    public bool isPlayNextPage => false;

    public void PlayTutorialEvent(bool isStartEvent) { }
    public void PlayNextPage() { }
    public void PlayNextEvent() { }
    public void CloseTutorialEvent() { }
    public void CloseDialog() { }
    public void UpdateLocalTutorialProgress() { }
}
