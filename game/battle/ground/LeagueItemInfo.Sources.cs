public partial class LeagueItemInfo
{
    /// <summary>The sources of a battle's items. Their chances are drawn from the last to the first.</summary>
    /// <param name="exEmitCount">How many mysteries there are; no scroll comes more often.</param>
    public List<BattleItemLeagueData.Item> GetItemList(int exEmitCount)
    {
        var sources = itemDatas.AsEnumerable().Reverse().Select(static info => new BattleItemLeagueData.Item(info.Clone)).Reverse().ToList();
        if (exEmitCount < 1 || exMask == 0) return sources;
        foreach (var info in exItems) sources.Add(new(info.Clone, exEmitCount));
        return sources;
    }
}
