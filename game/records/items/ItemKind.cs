using Net;
using static GameConfig;

/// <summary>
/// The properties that all items of a kind share, for the client and the server. A currency only needs a row here and the fields that the row names. Kinds with
/// several sorts (tickets, event tokens, units) also have their own places in the player's record.
/// </summary>
public sealed class ItemKind(PresentItemType type)
{
    /// <summary>Returns a reference to a number in a record.</summary>
    public delegate ref TNumber Place<TRecord, TNumber>(TRecord record);

    public readonly PresentItemType type = type;
    /// <summary>The key of its name. If the kind has several sorts, the name stands for all of them.</summary>
    public string name = "";
    /// <summary>The key of the text after the number in rewards. It can be the kind's own name. If it is empty, a cross is shown before the number.</summary>
    public string counter = "";
    /// <summary>The names of its sprites, for a cell of a list and for a line of text. A placeholder stands for the number of the sort's picture.</summary>
    public string picture = "", icon = "";
    /// <summary>Lists of rewards are sorted by this value, highest first.</summary>
    public int worth;
    /// <summary>
    /// If only one item of a reward can be shown, some lists choose the rarest one and others the most common one. Results show rare items last.
    /// </summary>
    public int rarity;
    /// <summary>The place of its amount in a reward. If the kind has several sorts, a reward contains only one of them.</summary>
    public Place<RewardCommon, int> amount;
    public Place<RewardCommon, uint> sort, count;
    /// <summary>The place of the player's amount, and the maximum. Gifts that would exceed it stay in the box.</summary>
    public Place<PlayerStatusData, uint> purse;
    public Func<PlayerParamInfo, int> most;

    /// <summary>In the order in which rewards are paid.</summary>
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

    /// <summary>Returns a kind without any properties if the type is unknown.</summary>
    public static ItemKind Of(PresentItemType type) => ByType.GetValueOrDefault(type, Nothing);

    /// <summary>Returns the amount in a reward. All units are counted together.</summary>
    public int CountIn(RewardCommon reward) => type == PresentItemType.Charactor ? reward.units.Sum(static unit => unit.unitNum)
        : amount != null ? amount(reward) : count != null ? (int)count(reward) : 0;

    public bool IsIn(RewardCommon reward) => type == PresentItemType.Charactor ? reward.units.Any(static unit => unit.unitId != 0) : CountIn(reward) > 0 && sort?.Invoke(reward) != 0;

    public void Copy(RewardCommon from, RewardCommon to)
    {
        if (amount != null) amount(to) = amount(from);
        if (sort != null) (sort(to), count(to)) = (sort(from), count(from));
    }
}
