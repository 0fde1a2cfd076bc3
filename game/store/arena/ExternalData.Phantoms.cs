using Net;

/// <summary>The phantoms of the open arena: stored teams that the server may use as opponents instead of players. Their rewards depend on their rank.</summary>
public partial class ExternalData
{
    /// <summary>The highest id of a phantom. It has ten digits.</summary>
    private const long LastPhantom = 9999999999;

    public ArenaPhantomData GetPvPPhantomData(uint phantomId) =>
        PvPPhantomList.Find(phantom => phantom.isEnable && phantom.phantomId == phantomId);

    public bool IsPhantomDataId(long playerId) =>
        playerId is > 0 and <= LastPhantom && PvPPhantomList.Exists(phantom => phantom.phantomId == playerId);

    /// <summary>Whether the open arena has phantoms.</summary>
    public bool IsPvPPhantom() => PhantomRewards?.Values.Any(reward =>
        PvPPhantomList.Exists(phantom => phantom.phantomRank == reward.phantom_rank)) == true;

    /// <summary>Returns the phantoms that the player will meet next. Until the server has chosen them, returns all that are possible.</summary>
    public List<ArenaPhantomData> GetComingPhantoms()
    {
        var coming = PvPPhantomList.FindAll(phantom => MetPhantoms?.Values.Any(met => met.phantom_id == phantom.phantomId) == true);
        return coming.Count > 0 ? coming : PvPPhantomList;
    }

    /// <summary>Returns the player's record against the phantoms of a rank, or null.</summary>
    public PvPOpponentPhantomData GetPvPOpponentPhantom(uint phantomRank) =>
        IsPvPPhantom() ? MetPhantoms?.GetValueOrDefault($"{phantomRank}") : null;

    /// <summary>Returns the phantoms that the player hasn't met yet. Null if the arena has no phantoms.</summary>
    public List<PvPOpponentPhantomData> GetAllEncountPhantom() =>
        IsPvPPhantom() ? MetPhantoms?.Values.Where(phantom => phantom.encount_count == 0).ToList() : null;

    public PvPPhantomRewardData GetPvPPhantomReward(uint phantomRank) =>
        IsPvPPhantom() ? PhantomRewards.GetValueOrDefault($"{phantomRank}") : null;

    /// <summary>Returns true once for each phantom that the player hasn't met, when its entrance has to be shown.</summary>
    public bool IsPlayPhantomCutIn(PvPOpponentPhantomData phantom)
    {
        if (phantom.encount_count != 0 || userInfo.playPvPPhantomCutIn.Contains(phantom.phantom_id)) return false;
        userInfo.playPvPPhantomCutIn.Add(phantom.phantom_id);
        userInfo.Save();
        return true;
    }

    /// <summary>Forgets the entrances of phantoms that were met or are gone, so that they can be shown again.</summary>
    public void CheckPlayPvPPhantomCutInList()
    {
        if (MetPhantoms is not { } phantoms) return;
        var waiting = phantoms.Values.Where(phantom => phantom.encount_count == 0).Select(phantom => phantom.phantom_id).ToHashSet();
        if (userInfo.playPvPPhantomCutIn.RemoveAll(id => !waiting.Contains(id)) > 0) userInfo.Save();
    }

    /// <summary>Returns true once for each rank in an arena, when the phantoms have to be explained.</summary>
    public bool IsSawPhantomInfoDialog(uint phantomRank)
    {
        var arena = $"{getOpenPvPId}";
        if (!userInfo.sawPvPPhantomDialog.TryGetValue(arena, out var ranks)) userInfo.sawPvPPhantomDialog[arena] = ranks = [];
        if (ranks.Contains(phantomRank)) return false;
        ranks.Add(phantomRank);
        userInfo.Save();
        return true;
    }

    private OrderedDictionary<string, PvPPhantomRewardData> PhantomRewards =>
        nm.pvpTopData?.m_pvp_phantom_reward.GetValueOrDefault($"{getOpenPvPId}");

    private OrderedDictionary<string, PvPOpponentPhantomData> MetPhantoms =>
        nm.pvpTopData?.u_pvp_phantom.GetValueOrDefault($"{getOpenPvPId}");
}
