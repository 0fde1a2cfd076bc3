using Net;

namespace Server;

/// <summary>What is offered for jewels, gems and money.</summary>
internal sealed partial class Tables
{
    public ItemPackageData PoolOf(uint draw) =>
        Own<ItemPackageData>("drawpools") is var pools && pools.Find(pool => pool.id == draw) is { } own ? own : pools[0];
    public List<GashaRareData> Draws => Own<GashaRareData>("draws");
    public List<BannerData> DrawBanners => Own<BannerData>("drawbanners");
    public List<GashaFreeData> FreeDraws => Own<GashaFreeData>("freedraws");
    public List<GashaStepupData> StepDraws => Own<GashaStepupData>("stepdraws");
    public List<GashaFriendData> FriendDraws => Own<GashaFriendData>("frienddraws");
    public List<GashaTicketOpenData> TicketDraws => Own<GashaTicketOpenData>("ticketdraws");
    public List<JewelLimitedMasterData> LimitedGems => Own<JewelLimitedMasterData>("limitedgemperiods");
    public List<JewelShopMasterData> Exchanges => Own<JewelShopMasterData>("exchanges");
    public List<JewelShopLimitedMasterData> LimitedExchanges => Own<JewelShopLimitedMasterData>("limitedexchanges");
    public List<ProductData> Products => Own<ProductData>("products");
    public List<ProductBonusMasterData> ProductBonuses => Own<ProductBonusMasterData>("productbonuses");
}
