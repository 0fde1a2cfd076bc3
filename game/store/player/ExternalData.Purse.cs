using static GameConfig;

/// <summary>The player's currencies and points.</summary>
public partial class ExternalData
{
    private const uint MostPoints = 99_999_999;

    /// <summary>The jewels: free, bought and in total.</summary>
    public uint getPlayerFreeJewel => Math.Min(status?.stone_free ?? 0, MostPoints);
    public uint getPlayerPurchaseJewel => Math.Min(status?.stone_purchase ?? 0, MostPoints);
    public uint getPlayerJewel => status == null ? 0 : (uint)Math.Min((ulong)status.stone_free + status.stone_purchase, MostPoints);

    public uint getPlayerCoin_Unlimit => status?.coin ?? 0;

    /// <summary>The amount that is shown, and against which prices are checked.</summary>
    public uint getPlayerCoin => Math.Min(getPlayerCoin_Unlimit, MostPoints);

    /// <summary>Returns the number of coins that a battle has brought, or the message that the purse is already full.</summary>
    public string SayWonCoins(int coins) =>
        coins < 1 && getPlayerCoin >= playerParamInfo.maxMoney ? GetLanguageData("result_purse_full") : $"{coins:#,0}";

    public uint getFriendPoint => status?.friend_point ?? 0;
    public uint getPlayerTavolenPoint => status?.jewel_normal ?? 0;
    [Offered]
    public uint getPlayerTrialPoint => status?.jewel_rare ?? 0;
    public uint getPlayerLeaguePoint => status?.jewel_special ?? 0;
    public uint getBattleSkipBill => status?.battle_skip_bill ?? 0;

    public bool hasBattleSkipBill => getBattleSkipBill > 0;

    public uint getFriendPointLimit => nm.startUpData?.friend_point_max_cap ?? FriendPointMaxCap;
    public uint getGashaTicketLimit => nm.startUpData?.g_ticket_max_cap ?? GashaTicektMaxCap;

    public uint getPlayerGemLimited(uint limitedGemId) => GemLimited(limitedGemId)?.num ?? 0;

    /// <summary>Returns the number of event tokens that the player has ever received.</summary>
    public uint getPlayerGemLimitedTotalCount(uint limitedGemId) => GemLimited(limitedGemId)?.total_num ?? 0;

    public uint GetGashaTicketPossess(uint ticketId)
    {
        if (userInfo.playerData?.u_g_ticket is not { } tickets) return 0;
        foreach (var ticket in tickets.Values)
            if (ticket.g_ticket_id == ticketId) return ticket.g_ticket_num;
        return 0;
    }

    /// <summary>Returns the total amount of an item. The id selects the ticket or the event token.</summary>
    public uint getPlayerConsumePointUnlimit(PresentItemType itemType, uint internalId) => itemType switch
    {
        PresentItemType.Jewel => status == null ? 0 : status.stone_purchase + status.stone_free,
        PresentItemType.GashaTicket => GetGashaTicketPossess(internalId),
        PresentItemType.Gem_Limited => getPlayerGemLimited(internalId),
        _ => status == null ? 0 : ItemKind.Of(itemType).purse?.Invoke(status) ?? 0,
    };

    /// <summary>Returns the amount of an item that can be shown and spent.</summary>
    public uint getPlayerConsumePointMaxCap(PresentItemType itemType, uint internalId) => itemType switch
    {
        PresentItemType.Jewel => getPlayerJewel,
        PresentItemType.FriendPoint => Math.Min(getFriendPoint, getFriendPointLimit),
        PresentItemType.GashaTicket => Math.Min(GetGashaTicketPossess(internalId), getGashaTicketLimit),
        PresentItemType.BattleSkipBill => 0,
        _ => Math.Min(getPlayerConsumePointUnlimit(itemType, internalId), MostPoints),
    };

    private Net.JewelLimitedData GemLimited(uint id)
    {
        if (userInfo.playerData?.u_jewel_limited is not { } gems) return null;
        foreach (var gem in gems.Values)
            if (gem.jewel_limited_id == id) return gem;
        return null;
    }
}
