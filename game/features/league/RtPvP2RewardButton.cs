/// <summary>Opens the news about the rewards of this league cycle.</summary>
public sealed class RtPvP2RewardButton : LanguageUtil
{
    public void OnClickRtPvP2RewardButton()
    {
        var web = WebviewPageManager.instance;
        if (TutorialManager.isInstance && TutorialManager.instance.isDescriptionPageActive || web == null || web.isOpenTransitWebview) return;
        if (ed.isOpenLeagueRewardNews) web.OpenNewsDetailWebview(ed.getLeagueOpenData.news_id_a);
    }
}
