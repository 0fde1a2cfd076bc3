using Net;
using static GameConfig;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The seasons of an open league: exhibition, preliminaries, exhibition, and the final, which is only open at some hours of the day.</summary>
public partial class ExternalData
{
    public bool isEndPrelim => getLeagueOpenData is { } league && TimeUtility.GetNow() > league.ed_date_p;

    public bool isEndFinal => getLeagueOpenData is { } league && TimeUtility.GetNow() > league.ed_date_f;

    public bool isOpenLeaguePracticeToFinal => getLeagueOpenData is { } league && TimeUtility.IsOpenDateTime(league.op_date_p, league.ed_date_f);

    /// <summary>Returns the end of the current exhibition. There are three: before the preliminaries, before the final, and after it.</summary>
    public DateTime GetEndOfExhibition(RtPvP2OpenData league) =>
        isEndFinal ? league.ed_date : (isEndPrelim ? league.op_date_f : league.op_date_p).AddSeconds(-1);

    /// <summary>Whether the final is open at this hour.</summary>
    public bool isOpenFinal => getLeagueOpenData is { } league && IsGuerrillaOpen(league.hours, TimeUtility.GetNow());

    /// <summary>Whether this is an exhibition in which the player meets computer players.</summary>
    public bool isExhibitionCPUBattle
    {
        get
        {
            if (m_rtpvp_open == null || GetCurrentLeagueSeasonType(getLeagueOpenData) != SeasonType.Exhibition) return false;
            foreach (var league in m_rtpvp_open.Values)
                if (TimeUtility.IsOpenDateTime(league.getOp_Date_C, league.getEd_Date_C)) return true;
            return false;
        }
    }

    public bool isCompleteJoinFinal => OwnFinalStatus == FinalStatus.Complete;

    public bool isCompletePrelimTitle => OwnFinalStatus == FinalStatus.NotAchievedJoin;

    private FinalStatus OwnFinalStatus =>
        (FinalStatus)(userInfo.playerData?.u_rtpvp2?.GetValueOrDefault(IdText.Of(getOpenLeagueCycleId))?.final_status ?? 0);

    [Offered]
    public uint getFinalJoinCount => GetPlayerLeagueData(getOpenLeagueCycleId)?.final_count ?? 0;

    /// <summary>Whether the final still has free places.</summary>
    public bool isRemainFinalJoinCount
    {
        get
        {
            if (GetPlayerLeagueData(getOpenLeagueCycleId) is not { } own) return false;
            foreach (var cycle in leagueCycleDatas)
                if (cycle.cycleId == getOpenLeagueCycleId) return own.final_count < (isJPResion ? cycle.prelimCount : cycle.prelimCount_Global);
            return false;
        }
    }

    public bool isJPResion => userInfo.region_code == 1;

    public bool IsGuerrillaOpen(string hours, DateTime now) => new OpenMarks(hours)[now.Hour];

    /// <summary>Returns whether it is open at this hour, and when that changes. If it doesn't change any more, the given end is returned.</summary>
    public DateTime GetGuerrillaOpenState(string hours, DateTime now, DateTime end, out bool isOpen)
    {
        isOpen = IsGuerrillaOpen(hours, now);
        int left = new OpenMarks(hours).CountUntil(!isOpen, now.Hour);
        if (left == hours.Length) return end;
        var change = now.Date.AddHours(now.Hour + left).AddSeconds(isOpen ? -1 : 0);
        return change < end ? change : end;
    }
}
