using Net;
using static ExternalData;
using static TransitMode;

/// <summary>The results of past cycles, for all players and for the player.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueSeasonRecord
    {
        public InfiniteScrollLeagueSeasonRecordList scrollList;
    }

    [Serializable]
    public class DataPageLeagueMyPastRecord
    {
        public LeagueRankingItem prelimItem, finalItem;
        public SceneObject prelimNodataMessage, finalNodataMessage;
    }

    [Serializable]
    public class DataPageLeagueGeneralPastRecord
    {
        public InfiniteScrollLeagueRankingList scrollList;
        public UILabel rankingLabel;
    }

    public DataPageLeagueSeasonRecord dataPageLeagueSeasonRecord = new();
    public DataPageLeagueMyPastRecord dataPageLeagueMyPastRecord = new();
    public DataPageLeagueGeneralPastRecord dataPageLeagueGeneralPastRecord = new();

    private sealed class PageLeagueRecordSeason(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRecordSeason)
    {
        private readonly DataPageLeagueSeasonRecord data = manager.dataPageLeagueSeasonRecord;

        public override bool isOnTransitMode(TransitMode mode) => mode == League_RecordSeason;

        public override void SetPage() => data.scrollList.Initialize(ed.logListPast ?? new());
    }

    private sealed class PageLeagueGeneralPastRecord(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueGeneralPastRecord)
    {
        private readonly DataPageLeagueGeneralPastRecord data = manager.dataPageLeagueGeneralPastRecord;

        public override bool isOnTransitMode(TransitMode mode) => mode is League_GeneralPastRecord or League_TeamDetailPastRankingWorldTotal;

        public override void SetPage()
        {
            data.rankingLabel.text = ed.getMyPastRRankingTotalText;
            data.scrollList.Initialize(ed.GetLeagueRankingInfos((int)LeagueRankingType.WorldPastLog), hasRankPoints: true);
        }
    }

    /// <summary>The final is only shown for players who took part in the preliminaries.</summary>
    private sealed class PageLeagueMyPastRecord(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueMyPastRecord)
    {
        private readonly DataPageLeagueMyPastRecord data = manager.dataPageLeagueMyPastRecord;

        public override bool isOnTransitMode(TransitMode mode) => mode is League_MyPastRecord or League_TeamDetailMyPastRankingTotal;

        public override void SetPage()
        {
            bool hasPlayed = Show(ed.rtPvP2LogPrelimPastDetailData, data.prelimItem, data.prelimNodataMessage, false);
            Show(hasPlayed ? ed.rtPvP2LogFinalPastDetailData : null, data.finalItem, data.finalNodataMessage, true);
        }

        private static bool Show(RtPvP2RankingData end, LeagueRankingItem row, SceneObject none, bool hasRankPoints)
        {
            bool isThere = !string.IsNullOrEmpty(end?.rtpvp2_info);
            row.sceneObject.SetActive(isThere);
            none.SetActive(!isThere);
            if (isThere) row.SetRankingItem(new LeagueRankingInfo(ed.getPlayerId, end), hasRankPoints);
            return isThere;
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void ShowOwnPastRecord(uint cycle)
    {
        Play(SE_Type.SE_SELECT);
        nm.RtPvP2LogPastDetail(cycle, Then(OpenLeagueMyPastRecord));
    }

    public void ShowPastRanking(uint cycle)
    {
        Play(SE_Type.SE_SELECT);
        nm.RtPvP2RRankingLog(cycle, Then(OpenLeagueGeneralPastRecord));
    }

    public void OpenLeagueMyPastRecord() => OpenIfOther(League_MyPastRecord);

    public void OpenLeagueGeneralPastRecord() => OpenIfOther(League_GeneralPastRecord);
}
