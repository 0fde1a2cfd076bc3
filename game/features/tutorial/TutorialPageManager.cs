/// <summary>The guide, and the windows that explain pages.</summary>
public partial class TutorialPageManager : ManagerPageBase
{
    public bool IsOpenNowNewsWindow() => false;
    public bool IsOpenNowDescriptionWindow() => false;

    public void OpenNowNewsWindow(Net.NewsData news) => UIManager.instance.DequeuePOPUP_Action();
    public void OpenNowDescriptionWindow() => UIManager.instance.DequeuePOPUP_Action();
    public void OpenNowDailyOnceDescriptionWindow() => UIManager.instance.DequeuePOPUP_Action();

    public void OnClickDescriptionEvent() { }
    public void OnClickRankAchievementClose() { }
    public void OnClickAchievementRewardConfirm() { }

    public void AllClose() { }
}
