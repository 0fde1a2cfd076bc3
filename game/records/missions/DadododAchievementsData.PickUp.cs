using static GameConfig;

public partial class DadododAchievementsData
{
    private const int CategoryIds = 1000;

    /// <summary>The kinds of rewards, the most wanted first.</summary>
    private static readonly PresentItemType[] MostWanted =
    [
        PresentItemType.Charactor, PresentItemType.Gem_Limited, PresentItemType.BattleSkipBill, PresentItemType.LotteryTicket,
        PresentItemType.GashaTicket, PresentItemType.Gem_Special, PresentItemType.Gem_Rare, PresentItemType.Gem,
        PresentItemType.FriendPoint, PresentItemType.Coin, PresentItemType.Jewel,
    ];

    public bool isEnable { get => enabled == 1; set => enabled = value ? 1 : 0; }

    /// <summary>Achievements are numbered by category.</summary>
    public static int GetPrefixCategoryId(int category) => category * CategoryIds;

    public uint GetPanelMissionAllClearRewardCharaId(int index) => rewardData?.units?.FirstOrDefault()?.unitId ?? 0;

    /// <summary>Chooses the reward that lists show first.</summary>
    public int ChackPickUpType()
    {
        pickUpType = (int)MostWanted.FirstOrDefault(isPickUpType);
        if (pickUpType == (int)PresentItemType.Charactor) pickUpUnitId = rewardData.units.First(unit => unit.unitId != 0).unitId;
        return pickUpType;
    }

    /// <summary>Whether the reward holds something of a kind.</summary>
    public bool isPickUpType(PresentItemType type) => type switch
    {
        PresentItemType.Charactor => rewardData.units.Any(unit => unit.unitId != 0),
        PresentItemType.Jewel => rewardData.jewel > 0,
        PresentItemType.Gem => rewardData.gemNormal > 0,
        PresentItemType.Gem_Rare => rewardData.gemRare > 0,
        PresentItemType.Gem_Special => rewardData.gemSpecial > 0,
        PresentItemType.Coin => rewardData.coin > 0,
        PresentItemType.FriendPoint => rewardData.fp > 0,
        PresentItemType.BattleSkipBill => rewardData.battleSkipBill > 0,
        PresentItemType.GashaTicket => rewardData.g_ticket_id != 0 && rewardData.g_ticket_num != 0,
        PresentItemType.Gem_Limited => rewardData.gem_limited_id != 0 && rewardData.gem_limited_num != 0,
        PresentItemType.LotteryTicket => rewardData.lottery_id != 0 && rewardData.lottery_num != 0,
        _ => false,
    };
}
