using static TransitMode;

/// <summary>The dark layer between a list and the window over it.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueMask
    {
        public SceneObject maskRoot;
    }

    public DataPageLeagueMask dataPageLeagueMask = new();

    private sealed class PageLeagueMask(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueMask)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is >= League_TeamDetailFriendList and <= League_TeamDetailRankingWorldRecordMy or League_TeamDetailFriendBattle
                or League_TeamDetailPastRankingWorldTotal or League_TeamDetailMyPastRankingTotal;
    }
}
