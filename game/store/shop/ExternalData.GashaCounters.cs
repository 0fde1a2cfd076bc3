using Net;
using static SelectGashaData;

/// <summary>How often the player has drawn, and how many draws are left.</summary>
public partial class ExternalData
{
    /// <summary>For daily draws, only those of today count.</summary>
    public uint GetRareGashaCounterEach(int gashaId, ushort type)
    {
        if (userInfo.playerData?.u_gasha_rare_counter_each?.GetValueOrDefault($"{gashaId}") is not { } counter) return 0;
        if ((GashaType)type is not (GashaType.DailySingle or GashaType.DailyEventOneMulti)) return counter.counter_all;
        return counter.up_date == TimeUtility.GetNow().Date ? counter.counter_daily : 0u;
    }

    public ushort GetPlayRareLimitGashaCount(GashaRareData gasha) =>
        (ushort)((GashaType)gasha.gasha_rare_type == GashaType.Single ? gasha.continuity_count_limit : gasha.continuity_count_limit * gasha.continuity_count);

    public bool isPlayRareLimitGasha(GashaRareData gasha) => gasha != null &&
        ((GashaType)gasha.gasha_rare_type is not (GashaType.EventOneMulti or GashaType.Single or GashaType.DailyFree)
            || Drawn(gasha) < GetPlayRareLimitGashaCount(gasha));

    /// <summary>Returns how many times the player can still draw. A draw of several units counts once.</summary>
    public int isPlayRareLimitGashaCount(GashaRareData gasha) => (GetPlayRareLimitGashaCount(gasha) - Drawn(gasha)) / Math.Max((int)gasha.continuity_count, 1);

    public bool isPlayRareDayliyGasha(GashaRareData gasha) => gasha != null &&
        ((GashaType)gasha.gasha_rare_type is not (GashaType.DailySingle or GashaType.DailyEventOneMulti) || isPlayRareDayliyGashaCount(gasha) > 0);

    public int isPlayRareDayliyGashaCount(GashaRareData gasha) => gasha.continuity_count_limit - Drawn(gasha);

    public ushort GetGashaUserStepupData(ushort stepupId) => userInfo.playerData?.u_gasha_stepup?.GetValueOrDefault($"{stepupId}")?.stepup_count ?? 0;

    private ushort Drawn(GashaRareData gasha) => (ushort)GetRareGashaCounterEach(gasha.gasha_rare_id, gasha.gasha_rare_type);

    public void AddProductSaleCount(OrderedDictionary<string, ProductSaleData> bought) =>
        NetworkManager.Merge(userInfo.playerData.u_product_sale ??= new(), bought);
}

[Offered]
public partial class ExternalData
{
    public void AddProductRookie(OrderedDictionary<string, ProductRookieData> bought) =>
        NetworkManager.Merge(userInfo.playerData.u_product_rookie ??= new(), bought);

    // ---- changes from the server --------------------------------------------------------------------------------

    public void AddRareGashaCounterEach(OrderedDictionary<string, GashaRareCounterEachData> counters) =>
        NetworkManager.Merge(userInfo.playerData.u_gasha_rare_counter_each ??= new(), counters);

    public void AddGashaUserStepupData(OrderedDictionary<string, GashaUserStepupData> steps) =>
        NetworkManager.Merge(userInfo.playerData.u_gasha_stepup ??= new(), steps);

    public void AddGashaUserFreeData(OrderedDictionary<string, GashaUserFreeData> rounds) =>
        NetworkManager.Merge(userInfo.playerData.u_gasha_free ??= new(), rounds);

    public void DebugAddProductRookie(ushort productId) => AddProductRookie(new() { [$"{productId}"] = new() { product_id = productId } });
}
