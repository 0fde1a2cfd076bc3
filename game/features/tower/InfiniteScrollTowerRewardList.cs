using Net;
using static ExternalData;

/// <summary>The rewards of a tower, the lowest floor first.</summary>
public sealed class InfiniteScrollTowerRewardList : InfiniteScrollCommonListBase<TowerRewardItem.Reward, TowerRewardItem>
{
    /// <param name="rewards">By the floor's place in the tower; those of the top have no floor.</param>
    public void Initialize(OrderedDictionary<int, TowerRewardInfo> rewards)
    {
        int reached = ed.GetSRoadProgressMax(ed.selectedTowerMissionId);
        SetRecords([.. rewards.Select(reward => reward.Value.rewardType == TowerRewardInfo.RewardType.Complete
            ? new TowerRewardItem.Reward(reward.Value.rewardName, reward.Value, ed.isGetSelectedTowerCompleteRewards)
            : new TowerRewardItem.Reward(string.Format(ed.GetLanguageData("system_738"), reward.Key + 1), reward.Value,
                reward.Value.rewardType == TowerRewardInfo.RewardType.FirstCler && reached > reward.Key))], true);
    }

    protected override void ShowRecord(TowerRewardItem row, TowerRewardItem.Reward reward) => row.SetRewardItem(reward);
}

/// <summary>Up to four things that a floor gives, and a stamp on what the player has already and gets only once.</summary>
public sealed class TowerRewardItem : InfiniteScrollItemBase
{
    public sealed record Reward(string name, TowerRewardInfo info, bool isReceived);

    public UILabel rewardValue;
    public SceneObject rewardMedal;
    public List<RewardIcon> rewardIcons = [];
    public List<UILabel> rewardItemName = [];

    public static IEnumerable<BoxData> ItemsOf(TowerRewardInfo reward) =>
        BoxData.GetConvertRewardDataToBoxData(reward.reward).OrderByDescending(static item => ItemKind.Of(item.ItemType).worth);

    public void SetRewardItem(Reward reward)
    {
        rewardValue.text = reward.name;
        rewardMedal.SetActive(reward.isReceived);
        BoxData[] items = [.. ItemsOf(reward.info).Take(rewardIcons.Count)];
        for (int i = 0; i < rewardIcons.Count; i++)
        {
            var item = items.ElementAtOrDefault(i);
            rewardIcons[i].Show(item);
            rewardItemName[i].text = item == null ? "" : ed.GetFullName(item);
        }
    }
}
