using static TransitMode;

/// <summary>The search for an opponent.</summary>
public partial class LeaguePageManager
{
    private PageLeagueMatching pageLeagueMatching;

    private sealed class PageLeagueMatching(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueMatching)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_Matching;
    }
}
