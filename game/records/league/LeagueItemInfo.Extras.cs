public partial class LeagueItemInfo
{
    /// <summary>The random extra effects that can come, in their order.</summary>
    public BattleItemLeagueData.RandomExType[] GetExTypes() =>
        Enum.GetValues<BattleItemLeagueData.RandomExType>().Where(type => (exMask >> (int)type & 1) != 0).ToArray();
}
