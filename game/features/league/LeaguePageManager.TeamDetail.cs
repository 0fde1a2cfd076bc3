using static TransitMode;

/// <summary>Somebody's team, over the list that he stands in.</summary>
public partial class LeaguePageManager
{
    private PageLeagueTeamDetail pageLeagueTeamDetail;

    private sealed class PageLeagueTeamDetail(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueTeamDetail)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is >= League_TeamDetailFriendList and <= League_TeamDetailRankingWorldRecordMy or League_TeamDetailFriendBattle
                or League_TeamDetailPastRankingWorldTotal or League_TeamDetailMyPastRankingTotal;
    }
}
