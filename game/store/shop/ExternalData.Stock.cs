/// <summary>What is left of a product of the exchange shops.</summary>
public partial class ExternalData
{
    /// <param name="isPaidWithLimitedGems">Those shops count what was bought for themselves.</param>
    public int GetRemainTavolenItem(uint shopId, int stock, bool isPaidWithLimitedGems)
    {
        var player = userInfo.playerData;
        int? bought = isPaidWithLimitedGems
            ? player?.u_jewel_shop_limited?.GetValueOrDefault($"{shopId}")?.get_count
            : player?.u_jewel_shop?.GetValueOrDefault($"{shopId}")?.get_count;
        return Math.Max(0, stock - (bought ?? 0));
    }
}
