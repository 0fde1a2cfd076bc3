using static TransitMode;

/// <summary>A battle against a friend, who comes to a room by its number.</summary>
public partial class LeaguePageManager
{
    private PageLeagueMatchingFriendBattle pageLeagueMatchingFriendBattle;

    private sealed class PageLeagueSelectFriendBattle(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueSelectFriendBattle)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_SelectFriendBattle;
    }

    private sealed class PageLeagueMatchingFriendBattle(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueMatchingFriendBattle)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is League_MatchingFriendBattle or League_TeamDetailFriendBattle;
    }
}
