public partial class LeagueItemInfo
{
    /// <summary>The random extra effects that can come, in their order.</summary>
    public BattleItemLeagueData.RandomExType[] GetExTypes() =>
        Enum.GetValues<BattleItemLeagueData.RandomExType>().Where(type => (exMask >> (int)type & 1) != 0).ToArray();

    /// <summary>The fields that a mystery can wake, in their order.</summary>
    public IEnumerable<Gimmick.Type> GetGimmickTypeList() => Enum.GetValues<Gimmick.Type>().Where(type => (exGimmickMask >> (int)type & 1) != 0);

    public int GetProbability(BattleItemLeagueData.RandomExType type) => exProbs.ElementAtOrDefault((int)type);

    public int GetProbability(Gimmick.Type type) => exGimmickProbs.ElementAtOrDefault((int)type);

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
