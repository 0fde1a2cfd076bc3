using static TransitMode;

/// <summary>What titles and places bring.</summary>
public partial class LeaguePageManager
{
    private PageLeagueRewardTitle pageLeagueRewardTitle;

    private sealed class PageLeagueSelectReward(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueSelectReward)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_SelectReward;
    }

    private sealed class PageLeagueRewardLeague(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRewardLeague)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardLeague;
    }

    private sealed class PageLeagueRewardTitleOver(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRewardTitleOver)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardTitle;
    }

    private sealed class PageLeagueRewardTitleHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRewardTitleHeader)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardTitle;
    }

    private sealed class PageLeagueRewardTitle(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRewardTitle)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardTitle;
    }

    private sealed class PageLeagueRewardRankingOver(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRewardRankingOver)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardRanking;
    }

    private sealed class PageLeagueRewardRanking(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRewardRanking)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_RewardRanking;
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeagueSelectReward_Back() => Open(League_Top);

    public void OnClickLeagueSelectReward_RewardTitle()
    {
        PlaySelect();
        Open(League_RewardTitle);
    }

    public void OnClickLeagueSelectReward_RewardRanking()
    {
        PlaySelect();
        Open(League_RewardRanking);
    }

    public void OnClickLeagueRewardHeader_RewardTitle()
    {
        PlaySelect();
        OpenIfOther(League_RewardTitle);
    }

    public void OnClickLeagueRewardHeader_RewardRanking()
    {
        PlaySelect();
        OpenIfOther(League_RewardRanking);
    }
}
