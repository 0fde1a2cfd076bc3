using static TransitMode;

/// <summary>The league's hall.</summary>
public partial class LeaguePageManager
{
    private PageLeagueTop pageLeagueTop;

    private sealed class PageLeagueTop(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueTop)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_Top or League_SelectReward or League_SelectRanking or League_SelectFriendBattle or >= League_TopNotAchieved and <= League_TopUnlock;
    }
}
