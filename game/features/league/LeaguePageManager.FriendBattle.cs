using static TransitMode;

/// <summary>A battle against a friend, who comes to a room by its number.</summary>
public partial class LeaguePageManager
{
    private PageLeagueMatchingFriendBattle pageLeagueMatchingFriendBattle;
    private PageLeagueFriendRequestConfirm pageLeagueFriendRequestConfirm;

    private sealed class PageLeagueSelectFriendBattle(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueSelectFriendBattle)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_SelectFriendBattle;
    }

    private sealed class PageLeagueMatchingFriendBattle(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueMatchingFriendBattle)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is League_MatchingFriendBattle or League_TeamDetailFriendBattle;
    }

    /// <summary>Asks whether somebody from the records shall be asked to be friends.</summary>
    private sealed class PageLeagueFriendRequestConfirm(LeaguePageManager manager) : PageBase(manager, null)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_FriendRequestConfirm;
    }

    /// <summary>The hall's button for it.</summary>
    public void OnClickFriendBattle()
    {
        PlaySelect();
        OpenIfOther(League_SelectFriendBattle);
    }
}
