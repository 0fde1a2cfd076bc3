using System.Globalization;
using Net;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Texts about the dates and times of the league.</summary>
public partial class ExternalData
{
    public bool isExistSelectedLeague => getLeagueOpenData != null;

    /// <summary>Returns the text of a time, in the device's time zone.</summary>
    public string GetLeagueMomentText(DateTime moment) =>
        TimeUtility.CalcTimeDifference(moment).ToString(GameConfig.LEAGUE_OPEN_TIME_FORMAT_TOSTRING, CultureInfo.InvariantCulture);

    /// <summary>Returns why something isn't shown now, and when it will be. Players in the academy have to leave it first.</summary>
    /// <param name="reason">The key of the text that names the season.</param>
    public string GetLeagueClosedText(string reason, SeasonType season)
    {
        var starts = m_rtpvp_open.Values.Select(league => season == SeasonType.Final ? league.op_date_f : league.op_date_p)
            .Where(static start => start > TimeUtility.GetNow()).ToList();
        string next = selectedSeasonType == SeasonType.Academy ? GetLanguageData("league_school_first", GetLeagueTitleText(LastAcademyTitle + 1))
            : starts.Count > 0 ? GetLanguageData("league_opens", GetLeagueMomentText(starts.Min())) : "";
        return $"{GetLanguageData(reason)}\n{next}";
    }

    /// <summary>Whether some hours of the day, or some days of the week, are closed.</summary>
    public bool IsGuerrilla(string hours) => new OpenMarks(hours).hasGap;

    /// <summary>Returns the last second before the next closed day or hour, or the given end if it comes earlier.</summary>
    public DateTime GetEndGuerrilla(string hours, string weeks, DateTime now, DateTime end)
    {
        if (IsGuerrilla(weeks)) end = Earlier(end, now.Date.AddDays(new OpenMarks(weeks).CountUntil(false, (int)now.DayOfWeek)));
        return IsGuerrilla(hours) ? Earlier(end, now.Date.AddHours(now.Hour + new OpenMarks(hours).CountUntil(false, now.Hour))) : end;

        static DateTime Earlier(DateTime end, DateTime closed) => closed.AddSeconds(-1) < end ? closed.AddSeconds(-1) : end;
    }

    // ---- the current season -------------------------------------------------------------------------------------

    public SeasonType GetOpenLeaguePeriodType => GetOpenLeagueSeasonType(getLeagueOpenData);

    public RTPvPChampSeasonData GetOpenSeasonData => GetSeasonData(getCurrentLeagueSeasonId);

    public RTPvPChampSeasonData selectedLeagueSeasonData => GetSeasonData(selectedSeasonId);

    public string GetOpenLeagueSeasonString(RtPvP2OpenData league) => GetLanguageData(GetOpenLeagueSeasonType(league) switch
    {
        SeasonType.Prelim => "help_13_11",
        SeasonType.Final => "help_13_12",
        _ => "help_13_10",
    });

    /// <summary>Returns how many places in the final are still free. Hidden until enough of them are taken.</summary>
    public string GetFinalJoinRemainString(uint cycleId)
    {
        if (GetLeagueCycleData(cycleId) is not { } cycle || GetPlayerLeagueData(cycleId) is not { } player) return "";
        var (shown, needed) = isJPResion ? (cycle.prelimViewCount, cycle.prelimCount) : (cycle.prelimViewCount_Global, cycle.prelimCount_Global);
        return player.final_count < shown ? "???" : GetLanguageData("system_1135", Rest(needed, player.final_count));
    }

    // ---- news ---------------------------------------------------------------------------------------------------

    public bool isOpenLeagueRewardNews => getLeagueOpenData is { } league && IsNewsOpen(league.news_id_a);

    public ushort GetLeagueCurrentNewsId() => getLeagueOpenData is not { } league ? default : selectedSeasonType switch
    {
        SeasonType.Exhibition => league.news_id_e,
        SeasonType.Prelim => league.news_id_p,
        SeasonType.Final => league.news_id_f,
        _ => default(ushort),
    };

    /// <summary>Returns the first and the last day of a season.</summary>
    private static string GetDaysText(DateTime start, DateTime end)
    {
        return $"{Day(start)}〜{Day(end)}";

        static string Day(DateTime date) => date.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
    }
}

[Offered]
public partial class ExternalData
{
    public DateTime openLeagueEdDate => getLeagueOpenData?.ed_date ?? TimeUtility.GetNow();

    /// <summary>The end of the final, in the device's time zone.</summary>
    public string selectedFinalLeaguePeriodText => getLeagueOpenData is { } league ? GetLeagueMomentText(league.ed_date_f) : "";

    public string openLeagueRankingRemainTime => GetLanguageData("common_name_690", GetRemainTime(openLeagueEdDate));

    public string GetLeagueOpenDateText(uint cycleId) =>
        m_rtpvp_open?.GetValueOrDefault(IdText.Of(cycleId)) is { } league ? GetDaysText(league.op_date, league.ed_date) : "";

    public SeasonType GetSeasonTypeFromSeasonId(uint seasonId)
    {
        if (getOpenLeagueCycleData is not { } cycle) return SeasonType.Exhibition;
        int type = Array.IndexOf(new uint[] { 0, cycle.seasonId_e, cycle.seasonId_p, cycle.seasonId_f }, seasonId);
        return type < 0 ? SeasonType.Exhibition : (SeasonType)type;
    }

    /// <summary>Whether the last opponent may still be shown. Opponents from before the first season are forgotten when it begins.</summary>
    public bool IsPreOpenLeagueSeasonId()
    {
        uint last = opponentPlayerData?.seasonId ?? 0, now = getCurrentLeagueSeasonId;
        var before = playerParamInfo.league.preOpenSeasonIds;
        return last == now || !before.Contains(last) || before.Contains(now);
    }

    public bool is2ndExhibition(SeasonType type) => type == SeasonType.Exhibition && isEndPrelim && !isEndFinal;

    public DateTime selectedLeagueEdDate => openLeagueEdDate;
    public string GetLeagueRemainTime(DateTime end) => GetRemainTime(end);
    public string GetLeagueRemainTimeString(DateTime end) => GetRemainTime(end);

    /// <summary>Whether the remaining time is at most the given interval.</summary>
    public bool isRemainTimeTo(TimeSpan interval, DateTime date) => TimeUtility.GetNow() >= date - interval;

    /// <summary>There are three exhibitions: before the preliminaries, between them and the final, and after the final.</summary>
    public bool is1stExhibition(SeasonType type) => type == SeasonType.Exhibition && !isEndPrelim;

    public bool is3rdExhibition(SeasonType type) => type == SeasonType.Exhibition && isEndFinal;
}
