using static ResourceManager;

/// <summary>The game's parameters and the table of ranks.</summary>
public partial class ExternalData
{
    [SurvivesReset] public List<RankTableData> rankTable = [];

    public void SetPlayerParamInfo(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPlayerParam, parameters => playerParamInfo = parameters, finished);

    public void SetRankTable(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadRankTable, ranks => rankTable = ranks, finished);

    private static readonly RankTableData NoRank = new();

    /// <summary>Returns an empty row, which allows nothing, if the rank is unknown.</summary>
    public RankTableData GetRankTable(int rank)
    {
        foreach (var row in rankTable)
            if (row.rank == rank) return row;
        return NoRank;
    }

    /// <summary>Returns the highest rank. Ranks start at 1 and have no gaps.</summary>
    public RankTableData GetLastRank() => GetRankTable(rankTable.Count);
}
