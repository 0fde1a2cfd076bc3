/// <summary>Leads to the news about what this cycle of the league brings.</summary>
public sealed class RtPvP2RewardButton : LanguageUtil
{
    public void OnClickRtPvP2RewardButton()
    {
        var web = WebviewPageManager.instance;
        if (TutorialManager.isInstance && TutorialManager.instance.isDescriptionPageActive || web == null || web.isOpenTransitWebview) return;
        if (ed.isOpenLeagueRewardNews) web.OpenNewsDetailWebview(ed.getLeagueOpenData.news_id_a);
    }
}
