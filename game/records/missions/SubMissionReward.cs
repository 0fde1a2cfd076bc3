using Net;
using static GameConfig;

public class SubMissionReward : RewardCommon
{
    public int ring;

    public SubMissionReward() { }

    public SubMissionReward(EventInfoData line) : base(line) { }

    public SubMissionReward(RewardCommon source) : base(source) { }

    public SubMissionReward(string name, string title, int jewel, int coin, int fp, int gemNormal)
        : base(name, title, jewel, coin, fp, gemNormal) { }

    public SubMissionReward Clone() => CloneAs<SubMissionReward>();

    /// <summary>The one present-box entry that stands for the reward: its first part in the order below.</summary>
    public BoxData GetConvertRewardItem() =>
        Amount(PresentItemType.Jewel, jewel) ?? Amount(PresentItemType.Coin, coin) ?? Amount(PresentItemType.Coin, ring) ??
        Amount(PresentItemType.FriendPoint, fp) ?? Amount(PresentItemType.Gem, gemNormal) ?? Amount(PresentItemType.Gem_Rare, gemRare) ??
        Amount(PresentItemType.Gem_Special, gemSpecial) ?? Ticket(PresentItemType.GashaTicket, g_ticket_id, g_ticket_num) ??
        Ticket(PresentItemType.LotteryTicket, lottery_id, lottery_num) ?? Amount(PresentItemType.BattleSkipBill, battleSkipBill) ??
        Ticket(PresentItemType.Gem_Limited, gem_limited_id, gem_limited_num) ?? FirstUnit() ?? new BoxData();

    private static BoxData Amount(PresentItemType type, int amount) => amount < 1 ? null : new() { type = (uint)type, num = (uint)amount };

    private static BoxData Ticket(PresentItemType type, uint id, uint num)
    {
        if (id == 0 || num == 0) return null;
        var box = new BoxData { type = (uint)type, num = num };
        if (type == PresentItemType.GashaTicket) box.g_ticket_id = id;
        else box.id = id;
        return box;
    }

    private BoxData FirstUnit() => units is { Length: > 0 } && units[0].unitId != 0 ? new BoxData(units[0]) : null;
}
