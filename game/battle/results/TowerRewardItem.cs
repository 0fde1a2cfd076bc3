using Net;
using static ExternalData;

/// <summary>Up to four rewards of a floor, with a stamp if the player already has them and can get them only once.</summary>
public class TowerRewardItem : InfiniteScrollItemBase
{
    public sealed record TowerRewardBase(string name, TowerRewardInfo info, bool isReceived);

    public UILabel rewardValue;
    [Optional] public SceneObject rewardMedal;
    public List<RewardIcon> rewardIcons = [];
    public List<UILabel> rewardItemName = [];

    public static IEnumerable<BoxData> ItemsOf(TowerRewardInfo reward) =>
        BoxData.GetConvertRewardDataToBoxData(reward.reward).OrderByDescending(static item => ItemKind.Of(item.ItemType).worth);

    public void SetRewardItem(TowerRewardBase reward)
    {
        rewardValue.text = reward.name;
        if (rewardMedal != null) rewardMedal.SetActive(reward.isReceived);
        BoxData[] items = [.. ItemsOf(reward.info).Take(rewardIcons.Count)];
        for (int i = 0; i < rewardIcons.Count; i++)
        {
            var item = items.ElementAtOrDefault(i);
            rewardIcons[i].Show(item, isCounted: false);
            rewardItemName[i].text = item == null ? "" : ed.GetNameAndNumber(item);
        }
    }
}
