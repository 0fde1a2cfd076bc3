using static GameConfig;

/// <summary>Finds stages, missions and seasons by their ids. The result is null if the id is unknown.</summary>
public partial class ExternalData
{
    public MissionInfo GetMissionInfo(uint missionId) => missionInfoList.GetValueOrDefault(missionId);

    public StageData GetStageData(StageCategory category, int stageId) =>
        stageInfo.stages.ElementAtOrDefault((int)category)?.stageList.Find(stage => stage.id == stageId);

    public StageData GetStageData(int stageId) => GetStageData((StageCategory)GetStageCategoryId(stageId), stageId);

    /// <summary>Returns the stage that a mission belongs to.</summary>
    public StageData GetCacheStageData(uint missionId) => AllStages.FirstOrDefault(stage => stage.missionList.Contains(missionId));

    /// <summary>Returns the category that contains the stage, or the story if the stage is unknown.</summary>
    public int GetStageCategoryId(int stageId) =>
        Math.Max(0, stageInfo.stages.FindIndex(list => list.stageList.Exists(stage => stage.id == stageId)));

    /// <summary>Returns the first category that contains the mission, or the story if the mission is unknown.</summary>
    public StageCategory GetMissionCategoryId(uint missionId) =>
        (StageCategory)Math.Max(0, stageInfo.stages.FindIndex(list => list.stageList.Exists(stage => stage.missionList.Contains(missionId))));

    public RTPvPChampSeasonData GetSeasonData(uint seasonId) => leagueSeasonDatas.Find(season => season.seasonId == seasonId);

    private IEnumerable<StageData> AllStages => stageInfo.stages.SelectMany(list => list.stageList);
}
