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
    public List<JewelLimitedMasterData> LimitedGems => Turning<JewelLimitedMasterData>("limitedgemperiods", static gem => Renew(ref gem.expire_date));
    /// <summary>Tickets that are gone some day.</summary>
    public List<GashaTicketExpireData> TicketEnds => Turning<GashaTicketExpireData>("ticketends", static ticket => Renew(ref ticket.expire_date));
    public List<JewelShopMasterData> Exchanges => Own<JewelShopMasterData>("exchanges");
    public List<JewelShopLimitedMasterData> LimitedExchanges => Own<JewelShopLimitedMasterData>("limitedexchanges");
    public List<ProductData> Products => Own<ProductData>("products");
    public List<ProductBonusMasterData> ProductBonuses => Own<ProductBonusMasterData>("productbonuses");

    private const int MonthsToEnd = 3;

    /// <summary>The end that comes next: the last second of a month, every three months.</summary>
    private static void Renew(ref DateTime end)
    {
        if (end == Never) return;
        var (now, after) = (Clock.Now, end.AddSeconds(1));
        int months = (now.Year - after.Year) * 12 + now.Month - after.Month;
        end = after.AddMonths(MonthsToEnd * ((int)Math.Floor((double)months / MonthsToEnd) + 1)).AddSeconds(-1);
    }

    /// <summary>Whether such an end has passed since then.</summary>
    public static bool HasEndedSince(DateTime end, DateTime since) => end != Never && since <= end.AddSeconds(1).AddMonths(-MonthsToEnd).AddSeconds(-1);
}
