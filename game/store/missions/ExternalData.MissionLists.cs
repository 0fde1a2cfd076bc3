using Net;
using static GameConfig;
using ClearedMissions = System.Collections.Generic.OrderedDictionary<int, System.Collections.Generic.OrderedDictionary<int, bool>>;
using StageProgress = System.Collections.Generic.OrderedDictionary<int, bool>;

/// <summary>The contents of the lists of stages and missions.</summary>
public partial class ExternalData
{
    // ---- the missions of a stage, and whether each is cleared ---------------------------------------------------

    public StageProgress GetMissionList(StageCategory category, int stageId) =>
        StageKind.Of(category).missionProgress(this)?.GetValueOrDefault(stageId) ?? new();

    public StageProgress GetSelectStageCategoryProgressList() => GetMissionList((StageCategory)userInfo.selectMissionData.category, stageId);

    public StageProgress getStageCategoryProgressList(StageCategory category) => GetMissionList(category, stageId);

    /// <summary>Returns the stages of a category, or null if it has no progress.</summary>
    public StageProgress getCategoryProgressList(StageCategory category) => StageKind.Of(category).stageProgress(this);

    /// <summary>The tower is a special case, since its maps aren't selected from a list.</summary>
    private ClearedMissions GetProgressMissions(StageCategory category) =>
        category == StageCategory.SRoad ? progressSRoadMissions : StageKind.Of(category).missionProgress(this);

    // ---- what the player can enter ------------------------------------------------------------------------------

    public bool CheckClearSideStoryStage() => progressSideStoryStages.ContainsValue(true);

    /// <summary>Whether the side story that opens this stage is cleared.</summary>
    public bool CheckClearSideStoryStage(int stageId) =>
        GetStageData(stageId) is { } stage && progressSideStoryStages.GetValueOrDefault((int)stage.openStageId);

    /// <summary>Whether none of the stage's missions has ever been played.</summary>
    public bool IsNewStage(StageCategory category, uint stageId) =>
        GetProgressMissions(category)?.GetValueOrDefault((int)stageId)?.Keys.All(mission => userInfo.IsNewMission((uint)mission)) == true;

    /// <summary>Whether the stage has missions that can still be played.</summary>
    public bool IsOpenMission(StageCategory category, uint stageId) => GetMissionList(category, (int)stageId).Keys.Any(mission =>
        GetMissionInfo((uint)mission)?.onlyOnce != true || !IsMissionClear((uint)mission));

    public bool IsOpenMission(uint stageId) => IsOpenMission((StageCategory)GetStageCategoryId((int)stageId), stageId);

    /// <summary>Whether some of the stage's missions are opened by event tokens.</summary>
    public bool IsOpenStage(StageCategory category, int stageId) => GetStageData(category, stageId)?.missionList.Exists(IsJudgmentOpenMission) == true;

    public bool IsSubMissionClear(uint missionId, int subMissionId) =>
        userInfo.playerData?.u_mission_sub?.GetValueOrDefault($"{missionId}")?.ContainsKey($"{subMissionId}") == true;

    /// <summary>Returns false if the player should be asked for a review now. This happens once, after a certain mission.</summary>
    public bool IsOpenReview(uint missionId) => missionId != playerParamInfo.reviewMissionId || userInfo.OpenApplicationReview();

    // ---- missions with a limited number of tries ----------------------------------------------------------------

    /// <summary>Returns null if the mission has no limit.</summary>
    public LimitedMissionInfo GetLimitedMission(uint missionId)
    {
        if (FindLimit(missionId) is not ({ } key, { } limit)) return null;
        var info = new LimitedMissionInfo { limitedCount = limit.limited_count, count = limit.limited_count,
            resetType = (LimitedMissionInfo.ResetType)limit.reset_type, EndTime = limit.ed_date };
        if (userInfo.playerData?.u_mission_limited?.GetValueOrDefault(key) is not { } plays) return info;
        info.resetTime = plays.up_date;
        if (info.resetType == LimitedMissionInfo.ResetType.Period || plays.up_date.Date == TimeUtility.GetNow().Date) info.count -= plays.count;
        return info;
    }

    public void AddOrReplaceLimitedMissionInfo(OrderedDictionary<string, MissionLimitedData> plays)
    {
        if (userInfo.playerData == null) return;
        foreach (var (key, play) in plays ?? new()) (userInfo.playerData.u_mission_limited ??= new())[key] = play;
    }

    /// <summary>Whether any mission of the stage can still be played. Without a stage, the selected one is checked.</summary>
    public bool isRemainLimitedMissionCount(StageCategory? category = null, int? stageId = null)
    {
        var missions = category is { } kind && stageId is { } id ? GetMissionList(kind, id) : GetSelectStageCategoryProgressList();
        return missions.Count == 0 || nm.startUpData?.m_mission_limited is { Count: > 0 } && missions.Keys.Any(IsLeft);

        bool IsLeft(int mission)
        {
            if (FindLimit((uint)mission) is not ({ } key, { } limit)) return true;
            return userInfo.playerData?.u_mission_limited?.GetValueOrDefault(key) is not { } plays || plays.count < limit.limited_count ||
                plays.up_date + resetTimeSpan <= TimeUtility.GetNow();
        }
    }

    private KeyValuePair<string, MissionLimitedUserData> FindLimit(uint missionId) =>
        nm.startUpData?.m_mission_limited?.FirstOrDefault(limit => limit.Value.mission_id == missionId) ?? default;

    // ---- tables -------------------------------------------------------------------------------------------------

    /// <summary>Returns the stamps that a player of this rank can send in a room.</summary>
    public List<MultiStampData> GetMultiStampDataList(uint playerRank) =>
        multiStampDataList.Where(stamp => stamp.enabled != 0 && stamp.startRank <= (int)playerRank).OrderBy(stamp => stamp.sortNo).ToList();

    public List<GimmickData> GetGimmickDataList() => gimmickDataList.FindAll(gimmick => gimmick.enabled);
}

[Offered]
public partial class ExternalData
{
    public bool IsReleaseStoryNormal(int stageId) => progressStoryMissions.ContainsKey(stageId);
    public bool IsReleaseStoryHard(int stageId) => progressHardMissions.ContainsKey(stageId);
    public bool IsReleaseStoryHard() => progressHardMissions.Count > 0;
    public bool IsReleaseSideStoryNormal(int stageId) => progressSideStoryMissions.ContainsKey(stageId);
    public bool IsReleaseSideStoryHard(int stageId) => progressSideStoryHardMissions.ContainsKey(stageId);
    public bool IsReleaseSideStoryHard() => progressSideStoryHardMissions.Count > 0;
}
