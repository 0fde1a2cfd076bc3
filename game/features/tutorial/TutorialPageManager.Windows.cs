/// <summary>The windows that explain pages. One that can't open lets the next of the queue come.</summary>
public partial class TutorialPageManager
{
    public bool IsOpenNowNewsWindow() => false;
    public bool IsOpenNowDescriptionWindow() => false;

    public void OpenNowNewsWindow(Net.NewsData news) => UIManager.instance.DequeuePOPUP_Action();
    public void OpenNowDescriptionWindow() => UIManager.instance.DequeuePOPUP_Action();
    public void OpenNowDailyOnceDescriptionWindow() => UIManager.instance.DequeuePOPUP_Action();

    public void OnClickDescriptionEvent() { }
    public void OnClickRankAchievementClose() { }
    public void OnClickAchievementRewardConfirm() { }

    public void AllClose() => TransitPage(TransitMode.Tutorial_None);
}
