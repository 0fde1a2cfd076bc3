using AIPattern;

/// <summary>Reads the tables of units, skills, stages and their objects.</summary>
public partial class ResourceManager
{
    public static List<Unit> LoadUnit(DataAsset asset) => ImportBytesListData<Unit>(asset);

    [Offered]
    public static List<Unit> LoadEnemy(DataAsset asset) => LoadUnit(asset);

    public static List<UnitLeagueData> LoadLeagueUnit(DataAsset asset) => ImportBytesListData<UnitLeagueData>(asset);

    public static List<Skill> LoadSkillList(DataAsset asset) => ImportBytesListData<Skill>(asset);

    public static List<AbilitySkill> LoadAbilitySkillList(DataAsset asset) => ImportBytesListData<AbilitySkill>(asset);

    /// <summary>Passive skills, partners' skills and auras have the same format.</summary>
    public static List<PassiveSkill> LoadPassiveSkillList(DataAsset asset) => ImportBytesListData<PassiveSkill>(asset);

    public static List<ConnectSkill> LoadConnectSkillDataList(DataAsset asset) => ImportBytesListData<ConnectSkill>(asset);

    public static List<UnitTypeData> LoadUnitTypeDataList(DataAsset asset) =>
        ImportBytesListData<UnitTypeData>(asset).OrderBy(type => type.sortNo).ToList();

    public static EvoAbilityTree LoadEvoAbilityTree(DataAsset asset) => ImportBytesData<EvoAbilityTree>(asset);

    public static List<BossList> LoadBossList(DataAsset asset) => ImportBytesData<BossListData>(asset).bosses;

    public static List<CircleData> LoadCircleData(DataAsset asset) => ImportBytesData<List<CircleData>>(asset);

    public static List<AIPatternList> LoadAIData(DataAsset asset) => ImportBytesData<List<AIPatternList>>(asset);

    public static List<SpecialAttackData> LoadSetSpecialAttackDataList(DataAsset asset) => ImportBytesListData<SpecialAttackData>(asset);

    public static CardTrimmingController LoadCardTrimmingData(DataAsset asset) => ImportOrEmpty<CardTrimmingController>(asset);

    public static EffectTypeList LoadEffects(DataAsset asset) => ImportBytesData<EffectTypeList>(asset);

    public static List<TtPData> LoadTtPDatas(DataAsset asset) => ImportBytesData<TtPDataList>(asset).TtPDatas;

    public static StageInfo LoadStageInfo(DataAsset asset) => ImportBytesData<StageInfo>(asset);

    public static OrderedDictionary<uint, MissionInfo> LoadMissionInfos(DataAsset asset) =>
        Index(ImportBytesData<List<CombinedMissionData>>(asset), row => row.missionId, row => row.missionInfo);

    public static OrderedDictionary<uint, CombinedOnDemandMissionData> LoadOnDemandMissionDataList(DataAsset asset) =>
        Index(ImportBytesData<List<CombinedOnDemandMissionData>>(asset), row => row.missionId);

    public static List<GimmickData> LoadGimmickData(DataAsset asset) => ImportBytesData<List<GimmickData>>(asset);

    public static OrderedDictionary<uint, List<int>> LoadMapGimmickListData(DataAsset asset) =>
        ImportOrEmpty<OrderedDictionary<uint, List<int>>>(asset);

    public static UnitDropMissionData LoadUnitDropMissionData(DataAsset asset) => ImportBytesData<UnitDropMissionData>(asset);

    public static RewardJewelDataList LoadRewardDataList(DataAsset asset) => ImportBytesData<RewardJewelDataList>(asset);

    public static AssistantCharacterData LoadSetHelperData(DataAsset asset) => ImportBytesData<AssistantCharacterData>(asset);

    public static List<SRoadMapClearReward> LoadSRoadMapClearRewardData(DataAsset asset) =>
        ImportBytesData<List<SRoadMapClearReward>>(asset);
}
