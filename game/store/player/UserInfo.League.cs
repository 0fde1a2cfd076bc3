using Net;

public partial class UserInfo
{
    public OpponentPlayerData opponentPlayerData = new();
    public RtPvPData rtpvpData = new();
    /// <summary>The standing when the current league battle began.</summary>
    public RtPvP2Data rtpvp2Data = new();
    [SurvivesReset] public int leagueSeasonType;
    /// <summary>The Unix time from which the league energy recovers.</summary>
    public int leagueLastUpdate;
    public uint leagueFrameId;
    public RtPvP2FrameInfoData leagueFrameInfo = new();
    [SurvivesReset] public uint leagueBenefitSeasonId;
    public string friendBattleRoomId = "";
    public DateTime friendBattleSetTime;
    public LeagueItemInfo leagueItemInfo = new();
    public bool isLeagueOpenState;
    [SurvivesReset] public ulong playerId;
    public int matchingPt, nextMatchingPt;
    /// <summary>The beginning of the league to which <see cref="matchingPt"/> has been carried over.</summary>
    public DateTime matchingPtSince;
    /// <summary>The seasons whose dialogs have been shown.</summary>
    public List<uint> leaguePorposeDialogSeasonId = [], leagueFinalStatusDialogSeasonId = [], leagueTitleResetDialogSeasonId = [];
    public List<uint> leagueViolateRuleSeasonId = [], leagueS10LimitedBattleDialogSeasonId = [], leaguePorposeDialogCPUBattleSeasonId = [];
    /// <summary>The beginning of the league in which they have been shown.</summary>
    public DateTime leagueNoticesSince;
    public int cpuLimitedPreviousCpuId, cpuLimitedPreviousTrendPT;
    public uint cpuBattleSeasonId;
    public int cpuBattleCount;

    /// <summary>The last league opponent, and the result that hasn't been reported to the server yet.</summary>
    public partial class OpponentPlayerData
    {
        public uint cycleId, seasonId, titleId, frameId, titlePoint;
        public ulong opponentId;
        public uint opponentCharaId, opponentCharaLv, opponentSkillLevel, opponentAbilityCount, opponentLuck;
        public uint opponentPlusS, opponentPlusA, opponentPlusD, opponentPlusSP;
        public ushort opponentExlimitCount, opponentGrade;
        public uint leagueResultType, giveupType;
        public uint turn, combo;
    }
}
