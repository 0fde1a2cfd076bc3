using static ResourceManager;

/// <summary>The game's parameters and the player's ranks.</summary>
public partial class ExternalData
{
    public List<RankTableData> rankTable = [];

    public void SetPlayerParamInfo(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPlayerParam, parameters => playerParamInfo = parameters, finished);

    public void SetRankTable(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadRankTable, ranks => rankTable = ranks, finished);

    /// <summary>An unknown rank allows nothing.</summary>
    public RankTableData GetRankTable(int rank) => rankTable.Find(row => row.rank == rank) ?? new();

    /// <summary>Ranks run from 1 without a gap.</summary>
    public RankTableData GetLastRank() => GetRankTable(rankTable.Count);
}
