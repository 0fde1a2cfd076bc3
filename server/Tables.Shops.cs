using Net;

namespace Server;

/// <summary>The tables of draws, exchanges and products.</summary>
internal sealed partial class Tables
{
    public ItemPackageData PoolOf(uint draw) =>
        Own<ItemPackageData>("drawpools") is var pools && pools.Find(pool => pool.id == draw) is { } own ? own : pools[0];
    public List<GashaRareData> Draws => Returning<GashaRareData>("draws");
    public List<BannerData> DrawBanners => Own<BannerData>("drawbanners");
    public List<GashaFreeData> FreeDraws => Own<GashaFreeData>("freedraws");
    public List<GashaStepupData> StepDraws => Own<GashaStepupData>("stepdraws");
    public List<GashaFriendData> FriendDraws => Own<GashaFriendData>("frienddraws");
    public List<GashaTicketOpenData> TicketDraws => Returning<GashaTicketOpenData>("ticketdraws");
    /// <summary>Tickets that expire.</summary>
    public List<GashaTicketExpireData> TicketEnds => Returning<GashaTicketExpireData>("ticketends");
    public List<JewelLimitedMasterData> LimitedGems => Returning<JewelLimitedMasterData>("limitedgemperiods");
    public List<JewelShopMasterData> Exchanges => Returning<JewelShopMasterData>("exchanges");
    public List<JewelShopLimitedMasterData> LimitedExchanges => Returning<JewelShopLimitedMasterData>("limitedexchanges");
    public List<ProductData> Products => Returning<ProductData>("products", WeekOfCampaigns);
    public List<ProductBonusMasterData> ProductBonuses => Own<ProductBonusMasterData>("productbonuses");
}
