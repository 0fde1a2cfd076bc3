using static ResourceManager;

/// <summary>The game's parameters and the player's ranks.</summary>
public partial class ExternalData
{
    [SurvivesReset] public List<RankTableData> rankTable = [];

    public void SetPlayerParamInfo(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPlayerParam, parameters => playerParamInfo = parameters, finished);

    public void SetRankTable(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadRankTable, ranks => rankTable = ranks, finished);

    private static readonly RankTableData NoRank = new();

    /// <summary>An unknown rank allows nothing.</summary>
    public RankTableData GetRankTable(int rank)
    {
        foreach (var row in rankTable)
            if (row.rank == rank) return row;
        return NoRank;
    }

    /// <summary>Ranks run from 1 without a gap.</summary>
    public RankTableData GetLastRank() => GetRankTable(rankTable.Count);
}
