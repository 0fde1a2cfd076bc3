using Net;

/// <summary>The phantoms of the open arena: stored teams that the server may send instead of a player, with rewards by their rank.</summary>
public partial class ExternalData
{
    /// <summary>Phantoms have ids of up to ten digits.</summary>
    private const long LastPhantom = 9999999999;

    public ArenaPhantomData GetPvPPhantomData(uint phantomId) =>
        PvPPhantomList.Find(phantom => phantom.isEnable && phantom.phantomId == phantomId);

    public bool IsPhantomDataId(long playerId) =>
        playerId is > 0 and <= LastPhantom && PvPPhantomList.Exists(phantom => phantom.phantomId == playerId);

    /// <summary>Whether the open arena has any.</summary>
    public bool IsPvPPhantom() => PhantomRewards?.Values.Any(reward =>
        PvPPhantomList.Exists(phantom => phantom.phantomRank == reward.phantom_rank)) == true;

    /// <summary>The player's record with the phantoms of a rank, or null.</summary>
    public PvPOpponentPhantomData GetPvPOpponentPhantom(uint phantomRank) =>
        IsPvPPhantom() ? MetPhantoms?.GetValueOrDefault($"{phantomRank}") : null;

    /// <summary>Those whom the player hasn't met yet; null in an arena without phantoms.</summary>
    public List<PvPOpponentPhantomData> GetAllEncountPhantom() =>
        IsPvPPhantom() ? MetPhantoms?.Values.Where(phantom => phantom.encount_count == 0).ToList() : null;

    public PvPPhantomRewardData GetPvPPhantomReward(uint phantomRank) =>
        IsPvPPhantom() ? PhantomRewards.GetValueOrDefault($"{phantomRank}") : null;

    private OrderedDictionary<string, PvPPhantomRewardData> PhantomRewards =>
        nm.pvpTopData?.m_pvp_phantom_reward.GetValueOrDefault($"{getOpenPvPId}");

    private OrderedDictionary<string, PvPOpponentPhantomData> MetPhantoms =>
        nm.pvpTopData?.u_pvp_phantom.GetValueOrDefault($"{getOpenPvPId}");
}
