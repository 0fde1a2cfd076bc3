public static partial class GameConfig
{
    // The sprites of items, large and small. A placeholder takes the number of the item's picture.
    private static readonly Dictionary<PresentItemType, string> presentItemIconNameList = new()
    {
        [PresentItemType.None] = "",
        [PresentItemType.Charactor] = "",
        [PresentItemType.Jewel] = "item_jewel_icon",
        [PresentItemType.Gem] = "item_tolve_mar_coin_icon_01",
        [PresentItemType.Gem_Rare] = "item_trials_coin_icon",
        [PresentItemType.Gem_Special] = "item_tarnwold_coin_icon02",
        [PresentItemType.Coin] = "item_money_icon",
        [PresentItemType.FriendPoint] = "item_friendpoint_icon",
        [PresentItemType.GashaTicket] = "item_ticket_{0:D4}",
        [PresentItemType.Gem_Limited] = "item_tolve_mar_coin_icon_limited_{0:D3}",
        [PresentItemType.LotteryTicket] = "item_lottery_ticket_{0:D4}",
        [PresentItemType.BattleSkipBill] = "item_skip_icon",
    };

    public static readonly Dictionary<PresentItemType, string> itemValueIconNameList = new()
    {
        [PresentItemType.None] = "",
        [PresentItemType.Charactor] = "exp_icon",
        [PresentItemType.Jewel] = "jewel_icon",
        [PresentItemType.Gem] = "tolve_mar_coin_icon_01",
        [PresentItemType.Gem_Rare] = "trials_coin_icon",
        [PresentItemType.Gem_Special] = "tarnwold_coin_icon02",
        [PresentItemType.Coin] = "money_icon",
        [PresentItemType.FriendPoint] = "friendpoint_icon",
        [PresentItemType.GashaTicket] = "gasha_ticket_icon_{0:D4}",
        [PresentItemType.Gem_Limited] = "tolve_mar_coin_icon_limited_{0:D3}",
        [PresentItemType.LotteryTicket] = "lottery_ticket_icon_{0:D4}",
        [PresentItemType.BattleSkipBill] = "skip_icon",
    };

    public static string GetPresentItemIconName(PresentItemType itemType, uint seq_id) =>
        GetItemIconName(presentItemIconNameList, itemType, seq_id);

    public static string GetPointItemIconName(PresentItemType itemType, uint seq_id) =>
        GetItemIconName(itemValueIconNameList, itemType, seq_id);

    /// <summary>The sprite of an item; nothing for a type that the table lacks.</summary>
    public static string GetItemIconName(Dictionary<PresentItemType, string> names, PresentItemType itemType, uint seq_id) =>
        names.TryGetValue(itemType, out string name) ? string.Format(name, GetItemIconNumber(itemType, seq_id)) : "";

    private static long GetItemIconNumber(PresentItemType itemType, uint seq_id) => itemType switch
    {
        PresentItemType.LotteryTicket => ExternalData.instance.GetLotteryTicketIconId(seq_id),
        PresentItemType.Gem_Limited => ExternalData.instance.GetGemLimitedIconId(seq_id),
        PresentItemType.GashaTicket => ExternalData.instance.GetGashaTicketIconId(seq_id),
        _ => 0,
    };

    /// <summary>Shows an item's sprite in its size for lines of text. Jewels keep their own size, a little reduced.</summary>
    public static void CustomPointItemIcon(UISprite sprite, PresentItemType itemType, string spriteName)
    {
        sprite.spriteName = spriteName;
        if (itemType != PresentItemType.Jewel)
        {
            sprite.SetSize(36, 36);
            return;
        }
        sprite.MakePixelPerfect();
        sprite.transform.localScale *= 0.9f;
    }
}
