using static TransitMode;

/// <summary>How past seasons have ended, for everybody and for the player.</summary>
public partial class LeaguePageManager
{
    private sealed class PageLeagueGeneralPastRecord(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueGeneralPastRecord)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is League_GeneralPastRecord or League_TeamDetailPastRankingWorldTotal;
    }

    private sealed class PageLeagueMyPastRecord(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueMyPastRecord)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is League_MyPastRecord or League_TeamDetailMyPastRankingTotal;
    }

    public void OpenLeagueMyPastRecord() => OpenIfOther(League_MyPastRecord);

    public void OpenLeagueGeneralPastRecord() => OpenIfOther(League_GeneralPastRecord);
}
