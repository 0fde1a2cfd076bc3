using System.Globalization;
using Net;
using static GameConfig;

/// <summary>The open tower and the selected one: their end, the player's progress and the rewards.</summary>
public partial class ExternalData
{
    /// <summary>The page to which the player returns after choosing a team.</summary>
    public TowerReturnTransitMode towerReturnTransitMode { get; set; }

    public enum TowerReturnTransitMode { Top, Confirm }

    /// <summary>The page on which the tower starts. Units that the player no longer has are removed from the teams, and a warning is shown first.</summary>
    public TransitMode towerStartTransitMode => TrimAllTowerTeams(true) ? TransitMode.Tower_ChangeBrigadeWarning : TransitMode.Tower_Top;

    public StageOpenData GetTowerStageOpenData(uint stageId)
    {
        if (stageOpenings == null) return null;
        foreach (var open in stageOpenings.Values)
            if (open.mission_stage_id == stageId) return open;
        return null;
    }

    /// <summary>Returns the first stage with this id, from any category.</summary>
    public StageData GetTowerStageData(uint stageId) => stageId == 0 ? null : AllStages.FirstOrDefault(stage => stage.id == stageId);

    [Offered]
    public StageData openTowerStageData => GetTowerStageData(openTowerStageId);

    public void SelectOpenTower() => selectedTowerStageId = openTowerStageId;

    // ---- the selected tower -------------------------------------------------------------------------------------

    public StageOpenData selectedTowerStageOpenData => GetTowerStageOpenData(selectedTowerStageId);

    public bool isExistSelectedTower => selectedTowerStageOpenData is { } open && IsOpenDateStageConditions(open);

    public StageData selectedTowerStageData => selectedTowerStageOpenData == null ? null : GetTowerStageData(selectedTowerStageId);

    /// <summary>The tower's first mission, which contains all its battles. 0 if there is none.</summary>
    public uint selectedTowerMissionId => selectedTowerStageData?.missionList.FirstOrDefault() ?? 0;

    public MissionInfo selectedTowerMissionInfo => GetMissionInfo(selectedTowerMissionId);

    public int selectedTowerStamina => selectedTowerMissionInfo?.stamina ?? 0;

    public DateTime selectedTowerEdDate => selectedTowerStageOpenData?.ed_date ?? TimeUtility.GetNow();

    public string selectedTowerPeriodText => isExistSelectedTower
        ? TimeUtility.CalcTimeDifference(selectedTowerEdDate).ToString(" yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture) : GetLanguageData("system_742");

    /// <summary>Prepares the tower's battle. Returns false if no tower is open.</summary>
    public bool SetTowerMissionData()
    {
        SelectOpenTower();
        if (!isExistSelectedTower) return false;
        if (selectedTowerStageData is { } stage && selectedTowerMissionInfo is { } mission) ChooseMission(stage, stage.missionList[0], mission);
        return true;
    }

    private void ChooseMission(StageData stage, uint missionId, MissionInfo mission)
    {
        var chosen = userInfo.selectMissionData;
        chosen.SetStageData(stage.id, stage.publicID, stage.name, GetLanguageData(stage.langStageNameId), GetStageCategoryId(stage.id));
        chosen.SetMissionData((int)missionId, IsMissionClear(missionId), stage.publicID, GetLanguageData(mission.langMissionTitleId),
            GetSubMissionProgress(missionId), false);
    }

    // ---- progress -----------------------------------------------------------------------------------------------

    /// <summary>Returns the number of maps that the player has cleared.</summary>
    public ushort GetSRoadProgressMax(uint missionId) => userInfo.playerData?.u_sroad?.GetValueOrDefault(IdText.Of(missionId))?.clear_map_max ?? 0;

    [Offered]
    public string selectedTowerArrivedNowText => $"{GetSRoadProgressMax(selectedTowerMissionId):#,0}{GetLanguageData("comnon_name_464")}";

    public string selectedTowerArrivedMaxText => selectedTowerMissionInfo is { } mission ? $"{mission.mapCount}" : "";

    public bool isGetSelectedTowerCompleteRewards =>
        selectedTowerMissionInfo is { } mission && GetSRoadProgressMax(selectedTowerMissionId) == mission.mapCount;

    // ---- rewards ------------------------------------------------------------------------------------------------

    public class TowerRewardInfo(TowerRewardInfo.RewardType rewardType, string rewardName, SubMissionReward reward)
    {
        public enum RewardType { Complete, Map, FirstCler }

        public RewardType rewardType = rewardType;
        public string rewardName = rewardName;
        public SubMissionReward reward = reward;

        public bool IsEmpty() => !reward.isSetParam();
    }

    /// <summary>The rewards for completing missions, the last mission first.</summary>
    public OrderedDictionary<int, TowerRewardInfo> selectedTowerCompleteRewards
    {
        get
        {
            var rewards = (selectedTowerStageData?.missionList ?? []).Select(GetMissionInfo).Where(mission => mission != null)
                .Select(mission => new TowerRewardInfo(TowerRewardInfo.RewardType.Complete, GetLanguageData("system_731"), mission.missionClearComplete))
                .Where(reward => !reward.IsEmpty()).Reverse();
            return ResourceManager.Index(rewards.Index(), reward => reward.Index, reward => reward.Item);
        }
    }

    /// <summary>Returns the rewards that are given each time a map is cleared. The keys are the maps' places in the mission.</summary>
    public OrderedDictionary<int, TowerRewardInfo> GetSelectedTowerMapRewards(uint missionId)
    {
        if (selectedTowerStageData?.missionList.Contains(missionId) != true || GetMissionInfo(missionId) is not { } mission) return new();
        return ByMap(mission, mission.mapClearReward.Select(map => (map.mapId,
            new TowerRewardInfo(TowerRewardInfo.RewardType.Map, GetLanguageData(map.mapClearRewards.langId), map.mapClearRewards))));
    }

    /// <summary>Returns the rewards for clearing a map the first time. If a map has several, only one is returned.</summary>
    public OrderedDictionary<int, TowerRewardInfo> GetSelectedTowerFirstClearRewards(uint missionId)
    {
        if (GetSRoadMapClearRewardDataList(missionId) is not { } maps || GetMissionInfo(missionId) is not { } mission) return new();
        return ByMap(mission, maps.rewardList.SelectMany(map => map.reward.Select(reward => ((int)map.mapId,
            new TowerRewardInfo(TowerRewardInfo.RewardType.FirstCler, GetLanguageData(reward.langId), new(reward))))));
    }

    private static OrderedDictionary<int, TowerRewardInfo> ByMap(MissionInfo mission, IEnumerable<(int mapId, TowerRewardInfo reward)> rewards)
    {
        var places = rewards.Where(map => !map.reward.IsEmpty()).Select(map => (place: mission.mapList.FindIndex(id => id == map.mapId), map.reward))
            .Where(map => map.place >= 0).DistinctBy(map => map.place).OrderBy(map => map.place);
        return ResourceManager.Index(places, map => map.place, map => map.reward);
    }
}
