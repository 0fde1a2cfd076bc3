using Net;
using static StageInfo;

/// <summary>When stages are open: within a period, on some days of the week, at some hours, and for some groups of players.</summary>
public partial class ExternalData
{
    /// <summary>The only stage that is open during the tutorial. It is closed at all other times.</summary>
    public const int TutorialStage = 1000;

    private OrderedDictionary<string, StageOpenData> stageOpenings => nm.startUpData?.m_mission_stage_open;

    // ---- open now -----------------------------------------------------------------------------------------------

    public bool IsOpenStage(uint stageId)
    {
        if (isNowTutorialPlay) return stageId == TutorialStage;
        return stageId != TutorialStage && FindOpenNow(stageId) != null;
    }

    /// <summary>Stages for coins and extras also count as open between their hours.</summary>
    public bool IsOpenDateStage(GameConfig.StageCategory category, uint stageId)
    {
        if (isNowTutorialPlay) return stageId == TutorialStage;
        if (stageId == TutorialStage || GetOpenDataStageNearest(stageId) is not { } open) return false;
        return IsOpenStageConditions(open) || GetStageData(category, (int)stageId) is { } stage && IsDisableBanner(open, (SubCategory)stage.subCategory);
    }

    /// <summary>
    /// Bonus units of a stage are shown during its whole period. Those of an event are only shown at its hours, unless it also counts as open between them.
    /// </summary>
    [Offered]
    public bool IsTokkouStageOpenConditions(GameConfig.StageCategory category, int stageId)
    {
        if (isNowTutorialPlay) return stageId == TutorialStage;
        if (stageId == TutorialStage || stageOpenings?.Values
            .FirstOrDefault(open => open.mission_stage_id == stageId && IsOpenDateStageConditions(open)) is not { } open) return false;
        return category != GameConfig.StageCategory.Event || IsOpenStageConditions(open) ||
            GetStageData(category, stageId) is { } stage && IsDisableBannerSubcategory((SubCategory)stage.subCategory);
    }

    public bool IsOpenStageConditions(StageOpenData open) => IsOpenMissionGroup(open) && IsOpenWeek(open) && IsOpenHours(open)
        && IsOpenDateStageConditions(open);

    public bool IsOpenDateStageConditions(StageOpenData open) => TimeUtility.IsOpenDateTime(open.op_date, open.ed_date);

    public bool IsOpenMissionGroup(StageOpenData open) => new OpenMarks(open.group_ids)[(userInfo.playerData?.group_id ?? 0) - 1];

    public bool IsOpenWeek(StageOpenData open) => IsOpenWeek(open.weeks);

    public bool IsOpenHours(StageOpenData open) => IsOpenHour(open.hours);

    /// <summary>Whether the stage is only open at some hours of the day.</summary>
    public bool IsGuerrilla(StageOpenData open) => new OpenMarks(open.hours).hasGap;

    /// <summary>Whether the stage is only open on some days of the week.</summary>
    public bool IsDailyMission(StageOpenData open) => new OpenMarks(open.weeks).hasGap;

    public static bool IsDisableBannerSubcategory(SubCategory subCategory) => subCategory is SubCategory.GetCoin or SubCategory.Extras;

    /// <summary>Whether the banner stays while the stage waits for its next hours.</summary>
    public bool IsDisableBanner(StageOpenData open, SubCategory subCategory)
    {
        if (!IsDisableBannerSubcategory(subCategory)) return false;
        var now = TimeUtility.GetNow();
        return open.ed_date >= now && open.ed_date >= GetAgainDate(open, now);
    }

    // ---- closing and reopening ----------------------------------------------------------------------------------

    public DateTime GetRemainGuerrilla(StageOpenData open, DateTime now) => FullHour(now).AddHours(new OpenMarks(open.hours).CountOpen(now.Hour));

    /// <summary>The open days may continue in the next week.</summary>
    public DateTime GetRemainDaily(StageOpenData open, DateTime now) => now.Date.AddDays(TwoWeeks(open).CountOpen((int)now.DayOfWeek));

    /// <summary>Returns the next opening after the given time. If there is none, returns the end of the calendar.</summary>
    public DateTime GetAgainDate(StageOpenData open, DateTime time)
    {
        const int Week = 7;
        if (IsDailyMission(open) && !open.weeks.Contains('1')) return TimeUtility.GetStandingDate();
        for (int attempt = 0; attempt <= Week && open.ed_date >= time; attempt++)
        {
            var day = GetAgainDays(open, time);
            var hour = GetAgainHours(open, day, time);
            if (hour.Day == day.Day) return open.ed_date < hour ? TimeUtility.GetStandingDate() : hour;
            time = hour.Date; // the stage doesn't open again on this day
        }
        return TimeUtility.GetStandingDate();
    }

    public DateTime GetAgainDays(StageOpenData open, DateTime time)
    {
        var from = open.op_date > time ? open.op_date : time;
        return IsDailyMission(open) ? GetAgainDaily(open, from) : from;
    }

    public DateTime GetAgainDaily(StageOpenData open, DateTime time) => time.Date.AddDays(TwoWeeks(open).CountUntil(true, (int)time.DayOfWeek));

    public DateTime GetAgainHours(StageOpenData open, DateTime day, DateTime now)
    {
        if (IsSameDay(day, open.op_date)) day = day.Date.AddHours(open.op_date.Hour);
        if (!IsGuerrilla(open)) return day;
        if (IsSameDay(now, day) && day.Hour < now.Hour) day = day.Date.AddHours(now.Hour);
        return GetAgainGuerrilla(open, day);
    }

    public DateTime GetAgainGuerrilla(StageOpenData open, DateTime time) => FullHour(time).AddHours(new OpenMarks(open.hours).CountUntil(true, time.Hour));

    public static bool IsSameDay(DateTime one, DateTime other) => one.Date == other.Date;

    private static OpenMarks TwoWeeks(StageOpenData open) => new(open.weeks + open.weeks);

    private static DateTime FullHour(DateTime time) => time.Date.AddHours(time.Hour);

    // ---- the period that counts ---------------------------------------------------------------------------------

    public StageOpenData GetOpenStageIdData(ushort openId) => stageOpenings?.GetValueOrDefault($"{openId}");

    /// <summary>If there are several periods, returns the one that is open now, or else the one that opens first.</summary>
    public StageOpenData GetOpenDataStageNearest(uint stageId)
    {
        var periods = stageOpenings?.Values.Where(open => open.mission_stage_id == stageId).ToList() ?? [];
        if (periods.Count < 2) return periods.FirstOrDefault();
        if (periods.Find(IsOpenStageConditions) is { } openNow) return openNow;
        var now = TimeUtility.GetNow();
        var next = periods.MinBy(open => GetAgainDate(open, now));
        return GetAgainDate(next, now) < TimeUtility.GetStandingDate() ? next : null;
    }

    /// <summary>Returns an empty record if the stage is closed.</summary>
    public StageOpenData GetOpenStage(uint stageId) => FindOpenNow(stageId) ?? new();

    /// <summary>Returns the period that a row of the stage list shows.</summary>
    public StageOpenData GetOpenDateStage(StageData stage)
    {
        if (isNowTutorialPlay) return GetOpenStage(TutorialStage);
        return (IsOpenDateStage((GameConfig.StageCategory)stage.category, (uint)stage.id) ? GetOpenDataStageNearest((uint)stage.id) : null) ?? new();
    }

    /// <summary>Returns all visible periods of a category.</summary>
    public List<StageOpenData> GetOpenDateStages(GameConfig.StageCategory category)
    {
        if (isNowTutorialPlay || stageOpenings == null) return [];
        return StagesOf(category).Where(stage => stage.id != TutorialStage).SelectMany(stage => stageOpenings.Values.Where(open =>
            open.mission_stage_id == stage.id && (IsOpenDateStageConditions(open) || IsDisableBannerSubcategory((SubCategory)stage.subCategory)))).ToList();
    }

    private StageOpenData FindOpenNow(uint stageId)
    {
        if (stageOpenings == null) return null;
        foreach (var open in stageOpenings.Values)
            if (open.mission_stage_id == stageId && IsOpenStageConditions(open)) return open;
        return null;
    }
}
