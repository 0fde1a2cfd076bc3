public partial class LeagueItemInfo
{
    /// <summary>Returns the sources of a battle's items. Their random values are drawn from the last to the first.</summary>
    /// <param name="exEmitCount">The number of mysteries. No scroll appears more often than that.</param>
    public List<BattleItemLeagueData.Item> GetItemList(int exEmitCount)
    {
        var sources = itemDatas.AsEnumerable().Reverse().Select(static info => new BattleItemLeagueData.Item(info.Clone)).Reverse().ToList();
        if (exEmitCount < 1 || exMask == 0) return sources;
        foreach (var info in exItems) sources.Add(new(info.Clone, exEmitCount));
        return sources;
    }
}
