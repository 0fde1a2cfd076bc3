using Net;
using static ExternalData;

/// <summary>The rewards of a tower: for its maps, the lowest first, or for reaching the top.</summary>
public sealed class InfiniteScrollTowerMapRewardList : InfiniteScrollCommonListBase<TowerRewardItem.TowerRewardBase, TowerRewardItem>
{
    /// <param name="rewards">By the floor's index in the tower. The rewards for reaching the top have no floor.</param>
    public void Initialize(OrderedDictionary<int, TowerRewardInfo> rewards)
    {
        int reached = ed.GetSRoadProgressMax(ed.selectedTowerMissionId);
        SetRecords([.. rewards.Select(reward => reward.Value.rewardType == TowerRewardInfo.RewardType.Complete
            ? new TowerRewardItem.TowerRewardBase(reward.Value.rewardName, reward.Value, ed.isGetSelectedTowerCompleteRewards)
            : new TowerRewardItem.TowerRewardBase(ed.GetLanguageData("system_738", reward.Key + 1), reward.Value,
                reward.Value.rewardType == TowerRewardInfo.RewardType.FirstCler && reached > reward.Key))], true);
    }

    protected override void ShowRecord(TowerRewardItem row, TowerRewardItem.TowerRewardBase reward) => row.SetRewardItem(reward);
}
