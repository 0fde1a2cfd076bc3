using static TransitMode;

/// <summary>The player's league teams.</summary>
public partial class LeaguePageManager
{
    private PageLeagueBrigadeTeam pageLeagueBrigadeTeam;

    private sealed class PageLeagueBrigadeTeam(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueBrigadeTeam)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_BrigadeTeam or League_ChangeTeamPosition or League_BrigadeTeamLocked or League_ChangeTeamPositionLocked;
    }
}
