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
        public LeagueMyPastItemCreate prelimItemCreate, finalItemCreate;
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
            bool hasPlayed = data.prelimItemCreate.Initialize(ed.rtPvP2LogPrelimPastDetailData, false);
            data.finalItemCreate.Initialize(hasPlayed ? ed.rtPvP2LogFinalPastDetailData : null, true);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeagueRecordList_MyPastRecordButton(uint cycle)
    {
        Play(SE_Type.SE_SELECT);
        nm.RtPvP2LogPastDetail(cycle, Then(OpenLeagueMyPastRecord));
    }

    public void OnClickLeagueRecordList_GenericPastRecordButton(uint cycle)
    {
        Play(SE_Type.SE_SELECT);
        nm.RtPvP2RRankingLog(cycle, Then(OpenLeagueGeneralPastRecord));
    }

    public void OpenLeagueMyPastRecord() => OpenIfOther(League_MyPastRecord);

    public void OpenLeagueGeneralPastRecord() => OpenIfOther(League_GeneralPastRecord);
}
