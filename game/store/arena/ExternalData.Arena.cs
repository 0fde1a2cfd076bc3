using static ResourceManager;

/// <summary>The arenas with their points and rewards, and the tower.</summary>
public partial class ExternalData
{
    public enum TowerResultType { Clear, Giveup }

    /// <summary>When a run was given up: in the menu, after a defeat, or instead of continuing an interrupted battle.</summary>
    public enum TowerGiveupType { None, Menu, Defeat, Interrupt }

    [SurvivesReset] public OrderedDictionary<uint, ArenaList> PvPListDatas = new();
    /// <summary>The points of the floors, for each arena.</summary>
    [SurvivesReset] public OrderedDictionary<uint, OrderedDictionary<int, int>> PvPPointDatas = new();
    [SurvivesReset] public OrderedDictionary<uint, OrderedDictionary<int, ArenaFloorReward>> PvPFloorRewards = new();
    /// <summary>The rewards for ranges of ranks, and the limits of these ranges, for each arena.</summary>
    [SurvivesReset] public OrderedDictionary<uint, OrderedDictionary<int, ArenaRankingReward>> PvPRankingRewards = new();
    [SurvivesReset] public OrderedDictionary<uint, OrderedDictionary<int, RankingTableData>> PvPRankingTable = new();
    [SurvivesReset] public List<ArenaPhantomData> PvPPhantomList = [];
    [field: SurvivesReset] public ArenaParamData PvPParamData { get; set; }

    public PvPResultData pvpResultData;
    public int currentRankingArenaId;
    public Net.PvPOopponentData PvPOopponentData { get; set; }

    public uint selectedTowerStageId;
    public TowerResultType towerResultType;
    /// <summary>From 1 to 3.</summary>
    public uint currentTowerTeamNo = 1;
    public bool isDefeatTowerTeam;

    public void SetPvPListData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadPvPListData, FileArenas, finished);

    public void SetPvPParamData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPvPParamData, parameters => PvPParamData = parameters, finished);

    public void SetPvPPhantomData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPvPPhantomData, phantoms => PvPPhantomList = phantoms, finished);

    public void MatchBonusData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadMatchBonus, bonus => rm.matchBonus = bonus, finished);

    /// <summary>Called before the player chooses an arena.</summary>
    public void SetSelectArenaData() => userInfo.selectMissionData.category = (int)GameConfig.StageCategory.Arena;

    private void FileArenas(List<ArenaList> loaded)
    {
        PvPListDatas = Index(loaded, arena => (uint)arena.arenaData.PvPId);
        PvPPointDatas = OfEach(arena => Index(arena.arenaPoints, point => point.floor, point => point.apt));
        PvPFloorRewards = OfEach(arena => Index(arena.arenaFloorRewards, reward => reward.floor));
        PvPRankingRewards = OfEach(arena => Index(arena.arenaRankingRewards.Index(), band => band.Index, band => band.Item));
        PvPRankingTable = OfEach(arena => Index(arena.arenaRankingRewards.Index(), band => band.Index, band => RanksOf(band.Item)));

        OrderedDictionary<uint, T> OfEach<T>(Func<ArenaList, T> select) =>
            Index(PvPListDatas, arena => arena.Key, arena => select(arena.Value));
    }

    private RankingTableData RanksOf(ArenaRankingReward reward)
    {
        var useGlobal = playerParamInfo.usePvPGlobalRankingReward;
        return new(reward.GetRankingStart(useGlobal), reward.GetRankingEnd(useGlobal));
    }

    /// <summary>A range of ranks, including both ends.</summary>
    public readonly record struct RankingTableData(int start, int end);
}
