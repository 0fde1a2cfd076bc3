public partial class LeagueItemInfo
{
    /// <summary>Returns the random extra effects that are possible, in their order.</summary>
    public BattleItemLeagueData.RandomExType[] GetExTypes() =>
        Enum.GetValues<BattleItemLeagueData.RandomExType>().Where(type => (exMask >> (int)type & 1) != 0).ToArray();

    /// <summary>Returns the fields that a mystery scroll can create, in their order.</summary>
    public IEnumerable<Gimmick.Type> GetGimmickTypeList() => Enum.GetValues<Gimmick.Type>().Where(type => (exGimmickMask >> (int)type & 1) != 0);

    public int GetProbability(BattleItemLeagueData.RandomExType type) => exProbs.ElementAtOrDefault((int)type);

    public int GetProbability(Gimmick.Type type) => exGimmickProbs.ElementAtOrDefault((int)type);
}
