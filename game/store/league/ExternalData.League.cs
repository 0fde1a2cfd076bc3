using Net;

/// <summary>The player in the league: standings, logs, rankings and the current battle.</summary>
public partial class ExternalData
{
    public enum LeagueRankingPlateType { League, Title }

    public enum LeagueRankingRecordType { Off, On }

    public const int ROOM_ID_LENGTH_MAX = 7;
    /// <summary>The id that stands for no cycle.</summary>
    public const uint InvalidCycleId = 0;

    [SurvivesReset] public OrderedDictionary<string, RtPvP2OpenData> m_rtpvp_open = new();
    public OrderedDictionary<string, RtPvP2Data> u_rtpvp = new();
    public RtPvP2PracticeData u_rtpvpPractice = new();
    public OrderedDictionary<string, RtPvP2LogCurrentData> logListCurrent = new(), logListFriendBattle = new();
    public OrderedDictionary<string, RtPvP2LogPastData> logListPast = new();
    /// <summary>Rankings by ranking points, then by title points: of all players, of those around this player, and of friends.</summary>
    public OrderedDictionary<string, RtPvP2RankingData> rRankingTotalList = new(), rRankingAroundList = new(), rRankingFriendList = new();
    public OrderedDictionary<string, RtPvP2RankingData> tRankingTotalList = new(), tRankingAroundList = new();
    /// <summary>The past cycles whose rankings are stored, and some of these rankings.</summary>
    public OrderedDictionary<string, RtPvP2OpenData> rRankigLogList = new();
    public OrderedDictionary<string, RtPvP2RankingData> rRankigLog = new(), rtPvP2RRankingLogDataList = new();
    public RtPvP2RankingData rtPvP2LogPrelimPastDetailData = new(), rtPvP2LogFinalPastDetailData = new();
    public List<LeagueRecordMatchingInfo> leagueRecordMatchingInfos = [];
    public List<LeagueFriendBattleRecordMatchingInfo> leagueFriendBattleRecordMatchingInfos = [];
    public List<LeagueRankingWorldRecordInfo> leagueRankingWorldRecordInfos = [];
    public string rankingWorldRecordTitle = "";

    public uint selectedLeagueStageId, selectedSeasonId, selectedCycleId;
    public RTPvPChampSeasonData.SeasonType selectedSeasonType;
    public uint selectedTitleRankingLeagueId, selectedTitleRankingTitleId;
    public LeagueRankingPlateType selectedRankingPlateType;
    public LeagueRankingRecordType selectedRankingRecordType;
    public bool isChangeLeagueSeason;

    /// <summary>When each opponent was last met, in Unix seconds.</summary>
    public OrderedDictionary<ulong, int> matchingOpponentPlayerList = new();
    public LeagueTeam myLeagueTeam = new(), otherLeagueTeam = new();
    public LeagueBattleReport leagueBattleReport = new();
    public LeagueResultData leagueResultData;
    public FriendData resultOpponentFriendData;
    public WinResultInfoData win_result_info = new();
    public DrawResultInfoData draw_result_info = new();
    public LoseResultInfoData lose_result_info = new();

    public bool isFriendBattle;
    public string lastFriendBattleRoomName = "", friendBattleInputId = "", friendBattleDisplayRoomId = "";
    public bool isExistFriendBattleInterruptData { get; set; }
}
