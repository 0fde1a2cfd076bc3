using static ResourceManager;
using ClearedMissions = System.Collections.Generic.OrderedDictionary<int, System.Collections.Generic.OrderedDictionary<int, bool>>;
using StageProgress = System.Collections.Generic.OrderedDictionary<int, bool>;

/// <summary>Stages with their missions, and the player's progress in them.</summary>
public partial class ExternalData
{
    public enum MissionPlayMode { None, Solo, MultiHost, MultiGuest, PvP, Tower, League, FriendBattle, BattleSkip }

    /// <summary>The time until a limited mission can be played again.</summary>
    public static readonly TimeSpan resetTimeSpan = TimeSpan.FromHours(24);

    [SurvivesReset] public StageInfo stageInfo = new();
    [SurvivesReset] public OrderedDictionary<uint, MissionInfo> missionInfoList = new();
    [SurvivesReset] public OrderedDictionary<uint, CombinedOnDemandMissionData> onDemandMissionDataList = new();
    [SurvivesReset] public List<GimmickData> gimmickDataList = [];
    /// <summary>The kinds of field effects in each mission.</summary>
    [SurvivesReset] public OrderedDictionary<uint, List<int>> mapGimmickListData = new();
    [SurvivesReset] public UnitDropMissionData unitDropMissionData = new();
    [SurvivesReset] public RewardJewelDataList rewardJewelDataList = new();
    [SurvivesReset] public List<AssistantCharacter> assistantCharacters = [];
    [SurvivesReset] public List<SRoadMapClearReward> sroadMapClearRewardDataList = [];

    public OrderedDictionary<uint, MissionClearData> playerMissions = new();
    /// <summary>The stages that the player has reached, and whether each is cleared.</summary>
    public StageProgress progressStoryStages = new(), progressHardStages = new(), progressEventStages = new(), progressTrialStages = new();
    public StageProgress progressSRoadStages = new(), progressSideStoryStages = new(), progressSideStoryHardStages = new();
    /// <summary>The same for the missions of each stage.</summary>
    public ClearedMissions progressStoryMissions = new(), progressHardMissions = new(), progressEventMissions = new();
    public ClearedMissions progressTrialMissions = new(), progressSRoadMissions = new();
    public ClearedMissions progressSideStoryMissions = new(), progressSideStoryHardMissions = new();
    /// <summary>In Unix seconds.</summary>
    public int newDungeonListUpdateTime;

    public void SetStageInfo(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadStageInfo, stages => stageInfo = stages, finished);

    public void SetMissionInfos(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadMissionInfos, missions => missionInfoList = missions, finished);

    public void SetOnDemandMissionDataList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadOnDemandMissionDataList, missions => onDemandMissionDataList = missions, finished);

    public void SetGimmickData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadGimmickData, SetGimmickDataList, finished);

    public void SetGimmickDataList(List<GimmickData> gimmicks) => gimmickDataList = gimmicks;

    public void SetMapGimmickListData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadMapGimmickListData, missions => mapGimmickListData = missions, finished);

    public void SetUnitDropMissionListData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadUnitDropMissionData, drops => unitDropMissionData = drops, finished);

    public void SetMissionRewardData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadRewardDataList, rewards => rewardJewelDataList = rewards, finished);

    public void SetHelperData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadSetHelperData, helpers => assistantCharacters = helpers.assistantCharacterDatas, finished);

    public void SetSRoadMapClearRewardData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadSRoadMapClearRewardData, rewards => sroadMapClearRewardDataList = rewards, finished);

    public List<AssistantCharacter> GetAssistantChara(int stageId) => assistantCharacters.FindAll(helper => helper.stageId == stageId);

    public SRoadMapClearReward GetSRoadMapClearRewardDataList(uint missionId) =>
        sroadMapClearRewardDataList.Find(mission => mission.missionId == missionId);
}
