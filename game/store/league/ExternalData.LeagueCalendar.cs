using Net;

/// <summary>The league that is open now.</summary>
public partial class ExternalData
{
    /// <summary>If several leagues are open, the first one counts. Null if there is none.</summary>
    public RtPvP2OpenData getLeagueOpenData
    {
        get
        {
            if (m_rtpvp_open == null) return null;
            foreach (var league in m_rtpvp_open.Values)
                if (TimeUtility.IsOpenDateTime(league.op_date, league.ed_date)) return league;
            return null;
        }
    }

    public bool isExistOpenLeague => getLeagueOpenData != null;

    public uint getOpenLeagueCycleId => getLeagueOpenData?.rtpvp2_id ?? InvalidCycleId;

    /// <summary>The player's title in the open league.</summary>
    public uint openLeagueTitleId => selectedLeaguePlayerLeagueData?.title_id ?? 0;

    /// <summary>Whether the player has left the academy, where all players start.</summary>
    public bool isCompleteLeagueTutorialBattle => isCompleteBeginnerAchievement &&
        (openLeagueTitleId == 0 ? userInfo.playerData is { rtpvp2_academy_flag: 0 } : openLeagueTitleId > LastAcademyTitle);

    /// <summary>Whether there is no higher title.</summary>
    public bool IsLastLeagueTitleData(uint titleId) => leagueTitleDatas.Count > 0 && titleId == leagueTitleDatas.Max(title => title.titleId);

    public RTPvPChampCycleData GetLeagueCycleData(uint cycleId) => leagueCycleDatas.Find(cycle => cycle.cycleId == cycleId);

    public RTPvPChampCycleData getOpenLeagueCycleData => getLeagueOpenData is { } league ? GetLeagueCycleData(league.rtpvp2_id) : null;

    /// <summary>The current season for this player. 0 while the player is in the academy.</summary>
    public uint getCurrentLeagueSeasonId => isCompleteLeagueTutorialBattle ? getOpenLeagueSeasonId : 0;

    /// <summary>The current season. 0 if no league is open.</summary>
    public uint getOpenLeagueSeasonId
    {
        get
        {
            if (getLeagueOpenData is not { } league || GetLeagueCycleData(league.rtpvp2_id) is not { } cycle) return 0;
            uint season = GetOpenLeagueSeasonType(league) switch
            {
                RTPvPChampSeasonData.SeasonType.Final => cycle.seasonId_f,
                RTPvPChampSeasonData.SeasonType.Prelim => cycle.seasonId_p,
                _ => cycle.seasonId_e,
            };
            return GetSeasonData(season)?.seasonId ?? 0;
        }
    }

    private const uint LastAcademyTitle = 2;
}
