public partial class LeagueItemInfo
{
    /// <summary>The random extra effects that can come, in their order.</summary>
    public BattleItemLeagueData.RandomExType[] GetExTypes() =>
        Enum.GetValues<BattleItemLeagueData.RandomExType>().Where(type => (exMask >> (int)type & 1) != 0).ToArray();

    /// <summary>The fields that a mystery can wake, in their order.</summary>
    public IEnumerable<Gimmick.Type> GetGimmickTypeList() => Enum.GetValues<Gimmick.Type>().Where(type => (exGimmickMask >> (int)type & 1) != 0);

    public int GetProbability(BattleItemLeagueData.RandomExType type) => exProbs.ElementAtOrDefault((int)type);

    public int GetProbability(Gimmick.Type type) => exGimmickProbs.ElementAtOrDefault((int)type);
}
