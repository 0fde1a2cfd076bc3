using Net;
using static GameConfig;

/// <summary>
/// What is the same for all items of a kind, for the client and the server. A currency is only a row here and the fields that it names; what the
/// player has of several sorts (tickets, limited gems, units) also has its own places in his record.
/// </summary>
public sealed class ItemKind(PresentItemType type)
{
    /// <summary>The place in a record where a number stands.</summary>
    public delegate ref TNumber Place<TRecord, TNumber>(TRecord record);

    public readonly PresentItemType type = type;
    /// <summary>The text that names it; of several sorts, all of them.</summary>
    public string name = "";
    /// <summary>The text behind its number in rewards; its own name if that stands there. Without one a cross stands before the number.</summary>
    public string counter = "";
    /// <summary>Its sprites, in a cell of its own and in a line of text. A placeholder takes the number of the sort's picture.</summary>
    public string picture = "", icon = "";
    /// <summary>Lists of rewards show the highest first.</summary>
    public int worth;
    /// <summary>Where several things have one place, the highest stands for them or is kept for the end.</summary>
    public int rarity;
    /// <summary>What a reward gives of it. Of several sorts it holds one.</summary>
    public Place<RewardCommon, int> amount;
    public Place<RewardCommon, uint> sort, count;
    /// <summary>What the player has of it, and the most that he may have. A present that would be too much stays in the box.</summary>
    public Place<PlayerStatusData, uint> purse;
    public Func<PlayerParamInfo, int> most;

    /// <summary>In the order in which a reward gives them.</summary>
    public static readonly ItemKind[] All =
    [
        new(PresentItemType.Charactor) { icon = "exp_icon", worth = 11, rarity = 2 },
        new(PresentItemType.Jewel)
        {
            name = "common_name_73", picture = "item_jewel_icon", icon = "jewel_icon", worth = 6,
            amount = static reward => ref reward.jewel, purse = static status => ref status.stone_free, most = static tuning => tuning.maxJewel,
        },
        new(PresentItemType.Coin)
        {
            counter = "common_name_72",
            name = "common_name_72", picture = "item_money_icon", icon = "money_icon", worth = 2,
            amount = static reward => ref reward.coin, purse = static status => ref status.coin, most = static tuning => tuning.maxMoney,
        },
        new(PresentItemType.FriendPoint)
        {
            counter = "common_name_80",
            name = "common_name_79", picture = "item_friendpoint_icon", icon = "friendpoint_icon", worth = 1,
            amount = static reward => ref reward.fp, purse = static status => ref status.friend_point, most = static tuning => tuning.maxFriendPoint,
        },
        new(PresentItemType.Gem)
        {
            counter = "common_name_379",
            name = "common_name_555", picture = "item_tolve_mar_coin_icon_01", icon = "tolve_mar_coin_icon_01", worth = 3,
            amount = static reward => ref reward.gemNormal, purse = static status => ref status.jewel_normal, most = static tuning => tuning.maxGem,
        },
        new(PresentItemType.Gem_Rare)
        {
            counter = "common_name_379",
            name = "common_name_616", picture = "item_trials_coin_icon", icon = "trials_coin_icon", worth = 4,
            amount = static reward => ref reward.gemRare, purse = static status => ref status.jewel_rare, most = static tuning => tuning.maxGem,
        },
        new(PresentItemType.Gem_Special)
        {
            counter = "common_name_379",
            name = "common_name_750", picture = "item_tarnwold_coin_icon02", icon = "tarnwold_coin_icon02", worth = 5,
            amount = static reward => ref reward.gemSpecial, purse = static status => ref status.jewel_special, most = static tuning => tuning.maxGem,
        },
        new(PresentItemType.GashaTicket)
        {
            name = "common_name_545", picture = "item_ticket_{0:D4}", icon = "gasha_ticket_icon_{0:D4}", worth = 9,
            sort = static reward => ref reward.g_ticket_id, count = static reward => ref reward.g_ticket_num, most = static tuning => tuning.maxGashaTicket,
        },
        new(PresentItemType.Gem_Limited)
        {
            counter = "common_name_379",
            name = "common_name_625", picture = "item_tolve_mar_coin_icon_limited_{0:D3}", icon = "tolve_mar_coin_icon_limited_{0:D3}", worth = 10, rarity = 1,
            sort = static reward => ref reward.gem_limited_id, count = static reward => ref reward.gem_limited_num, most = static tuning => tuning.maxGem,
        },
        new(PresentItemType.LotteryTicket)
        {
            name = "common_name_802", picture = "item_lottery_ticket_{0:D4}", icon = "lottery_ticket_icon_{0:D4}", worth = 8,
            sort = static reward => ref reward.lottery_id, count = static reward => ref reward.lottery_num,
        },
        new(PresentItemType.BattleSkipBill)
        {
            name = "common_name_883", picture = "item_skip_icon", icon = "skip_icon", worth = 7,
            amount = static reward => ref reward.battleSkipBill, purse = static status => ref status.battle_skip_bill, most = static tuning => tuning.battleSkipBillLimit,
        },
    ];

    private static readonly ItemKind Nothing = new(PresentItemType.None);
    private static readonly Dictionary<PresentItemType, ItemKind> ByType = All.ToDictionary(static kind => kind.type);

    /// <summary>An unknown kind is like nothing.</summary>
    public static ItemKind Of(PresentItemType type) => ByType.GetValueOrDefault(type, Nothing);

    /// <summary>How much a reward holds, units all together.</summary>
    public int CountIn(RewardCommon reward) => type == PresentItemType.Charactor ? reward.units.Sum(static unit => unit.unitNum)
        : amount != null ? amount(reward) : count != null ? (int)count(reward) : 0;

    public bool IsIn(RewardCommon reward) => type == PresentItemType.Charactor ? reward.units.Any(static unit => unit.unitId != 0) : CountIn(reward) > 0 && sort?.Invoke(reward) != 0;

    public void Copy(RewardCommon from, RewardCommon to)
    {
        if (amount != null) amount(to) = amount(from);
        if (sort != null) (sort(to), count(to)) = (sort(from), count(from));
    }
}
