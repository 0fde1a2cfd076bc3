using static ArenaRewardItem;

/// <summary>The rewards of an arena. That of the floors begins where the player stands.</summary>
public sealed class InfiniteScrollArenaRewardList : InfiniteScrollRows<Reward, ArenaRewardItem>
{
    public void ShowFloors()
    {
        var points = ed.getPvPPointDatas;
        uint own = ed.getPlayerPvPFloorCount;
        SetRecords([.. ed.getPvPFloorRewards.Values.Where(reward => points.ContainsKey(reward.floor - 1)).Select(reward => new Reward(
            string.Format(ed.GetLanguageData("arena_floor"), reward.floor), string.Format(ed.GetLanguageData("arena_from"), points[reward.floor - 1]), reward, reward.floor <= own, reward.feature))], true);
        BeginAt(records.Count(static reward => reward.isReached) - 1);
    }

    public void ShowRanks()
    {
        var ranks = ed.PvPRankingTable.GetValueOrDefault(ed.getOpenPvPId);
        SetRecords([.. ed.getPvPRankingRewards.Select(reward => new Reward(PlacesOf(ranks[reward.Key]), "", reward.Value, false, reward.Key == 0))], true);
    }

    private static string PlacesOf(ExternalData.RankingTableData ranks) =>
        string.Format(ed.GetLanguageData("common_name_423"), ranks.start == ranks.end ? $"{ranks.start}" : $"{ranks.start:N0}–{ranks.end:N0}");

    protected override void ShowRecord(ArenaRewardItem row, Reward reward) => row.SetItem(reward);
}

public sealed class ArenaRewardItem : InfiniteScrollItemBase
{
    /// <param name="needs">The points that it takes; empty for none.</param>
    public sealed record Reward(string title, string needs, RewardCommon reward, bool isReached, bool isFeatured);

    public UILabel titleLabel, needsLabel, itemLabel;
    public RewardIcon rewardIcon;
    public SceneObject reachedMark, featureMark;

    public void SetItem(Reward reward)
    {
        var items = Net.BoxData.GetConvertRewardDataToBoxData(reward.reward);
        (titleLabel.text, needsLabel.text) = (reward.title, reward.needs);
        itemLabel.text = string.Join("\n", items.Select(static item => $"{ed.GetFullName(item)} {ed.GetLanguageData("common_name_463")}{item.num:N0}"));
        rewardIcon.Show(items.FirstOrDefault());
        reachedMark.SetActive(reward.isReached);
        featureMark.SetActive(reward.isFeatured);
    }
}
