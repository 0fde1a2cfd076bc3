using Net;

public class SubMissionReward : RewardCommon
{
    public int ring;

    public SubMissionReward() { }

    public SubMissionReward(EventInfoData line) : base(line) { }

    public SubMissionReward(RewardCommon source) : base(source) { }

    public SubMissionReward(string name, string title, int jewel, int coin, int fp, int gemNormal)
        : base(name, title, jewel, coin, fp, gemNormal) { }

    public SubMissionReward Clone() => CloneAs<SubMissionReward>();

    /// <summary>Returns the item that represents the reward, which is its most common part.</summary>
    public BoxData GetConvertRewardItem() =>
        BoxData.GetConvertRewardDataToBoxData(coin > 0 ? this : new RewardCommon(this) { coin = ring })
            .OrderBy(static item => ItemKind.Of(item.ItemType).rarity).FirstOrDefault() ?? new BoxData();
}
