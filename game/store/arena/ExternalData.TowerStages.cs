using System.Globalization;
using Net;
using static GameConfig;

/// <summary>The tower that is open and the one that was chosen: until when, how far the player has come, and what it gives.</summary>
public partial class ExternalData
{
    /// <summary>The page to which the choice of a team leads back.</summary>
    public TowerReturnTransitMode towerReturnTransitMode { get; set; }

    public enum TowerReturnTransitMode { Top, Confirm }

    /// <summary>Where the way into the tower begins. Teams lose those who have left the player, which is told first.</summary>
    public TransitMode towerStartTransitMode => TrimAllTowerTeams(true) ? TransitMode.Tower_ChangeBrigadeWarning : TransitMode.Tower_Top;

    public StageOpenData GetTowerStageOpenData(uint stageId)
    {
        if (stageOpenings == null) return null;
        foreach (var open in stageOpenings.Values)
            if (open.mission_stage_id == stageId) return open;
        return null;
    }

    /// <summary>The first stage with the id, of any category.</summary>
    public StageData GetTowerStageData(uint stageId) => stageId == 0 ? null : AllStages.FirstOrDefault(stage => stage.id == stageId);

    [Offered]
    public StageData openTowerStageData => GetTowerStageData(openTowerStageId);

    public void SelectOpenTower() => selectedTowerStageId = openTowerStageId;

    // ---- the chosen one -----------------------------------------------------------------------------------------

    public StageOpenData selectedTowerStageOpenData => GetTowerStageOpenData(selectedTowerStageId);

    public bool isExistSelectedTower => selectedTowerStageOpenData is { } open && IsOpenDateStageConditions(open);

    public StageData selectedTowerStageData => selectedTowerStageOpenData == null ? null : GetTowerStageData(selectedTowerStageId);

    /// <summary>A tower is played through its first mission; 0 without one.</summary>
    public uint selectedTowerMissionId => selectedTowerStageData?.missionList.FirstOrDefault() ?? 0;

    public MissionInfo selectedTowerMissionInfo => GetMissionInfo(selectedTowerMissionId);

    public int selectedTowerStamina => selectedTowerMissionInfo?.stamina ?? 0;

    public DateTime selectedTowerEdDate => selectedTowerStageOpenData?.ed_date ?? TimeUtility.GetNow();

    public string selectedTowerPeriodText => isExistSelectedTower
        ? TimeUtility.CalcTimeDifference(selectedTowerEdDate).ToString(" yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture) : GetLanguageData("system_742");

    /// <summary>Prepares its battle; false without an open tower.</summary>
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

    /// <summary>How many maps the player has cleared.</summary>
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

    /// <summary>For whole missions, the last one first.</summary>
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

    /// <summary>For each time that a map is cleared; the key is the map's place in the mission.</summary>
    public OrderedDictionary<int, TowerRewardInfo> GetSelectedTowerMapRewards(uint missionId)
    {
        if (selectedTowerStageData?.missionList.Contains(missionId) != true || GetMissionInfo(missionId) is not { } mission) return new();
        return ByMap(mission, mission.mapClearReward.Select(map => (map.mapId,
            new TowerRewardInfo(TowerRewardInfo.RewardType.Map, GetLanguageData(map.mapClearRewards.langId), map.mapClearRewards))));
    }

    /// <summary>For the first time; of several only one.</summary>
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
