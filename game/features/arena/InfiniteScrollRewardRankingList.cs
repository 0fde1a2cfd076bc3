using Net;
using static GameConfig;
using static RewardRankingItem;

/// <summary>The rewards of an arena: for its ranking, or for its floors, where the list starts at the player's floor.</summary>
public sealed class InfiniteScrollRewardRankingList : InfiniteScrollCommonListBase<RankingReward, RewardRankingItem>
{
    public void ShowFloors()
    {
        var points = ed.getPvPPointDatas;
        uint own = ed.getPlayerPvPFloorCount;
        SetRecords([.. ed.getPvPFloorRewards.Values.Where(reward => points.ContainsKey(reward.floor - 1)).Select(reward => new RankingReward(
            ed.GetLanguageData("arena_floor", reward.floor),
            ed.GetLanguageData("arena_from", points[reward.floor - 1]), reward, reward.floor <= own, reward.feature))], true);
        SetIndexPos(itemDatas.Count(static reward => reward.isReached) - 1);
    }

    public void ShowRanks()
    {
        var ranks = ed.PvPRankingTable.GetValueOrDefault(ed.getOpenPvPId);
        SetRecords([.. ed.getPvPRankingRewards.Select(reward =>
            new RankingReward(PlacesOf(ranks[reward.Key]), "", reward.Value, false, reward.Key == 0))], true);
    }

    private static string PlacesOf(ExternalData.RankingTableData ranks) =>
        ed.GetLanguageData("common_name_423",
            ranks.end < 1 || ranks.start == ranks.end ? $"{ranks.start:#,0}" : $"{ranks.start:#,0} 〜 {ranks.end:#,0}");

    protected override void ShowRecord(RewardRankingItem row, RankingReward reward) => row.SetItem(reward);
}

public sealed class RewardRankingItem : InfiniteScrollItemBase
{
    /// <summary>The rewards for a place in the ranking, or for a floor.</summary>
    /// <param name="needs">The points that are needed for the floor, or an empty string.</param>
    public sealed record RankingReward(string title, string needs, RewardCommon reward, bool isReached, bool isFeatured);

    private const float Left = -326, BesideMark = -280;

    public UILabel titleLabel, needsLabel;
    public UIGrid grid;
    public List<RewardIcon> rewardIcons;
    public List<UILabel> itemLabels;
    public SceneObject reachedMark, featureMark;

    public void SetItem(RankingReward reward)
    {
        // The most valuable first. Event tokens come after the other tokens.
        var items = BoxData.GetConvertRewardDataToBoxData(reward.reward)
            .Where(static item => item.ItemType != PresentItemType.Charactor || ed.IsExistUnit(item.chara_id))
            .OrderByDescending(static item => item.ItemType == PresentItemType.Gem_Limited ? ItemKind.Of(PresentItemType.Gem).worth - 0.5f
                : ItemKind.Of(item.ItemType).worth).ToList();
        (titleLabel.text, needsLabel.text) = (reward.title, reward.needs);
        for (int place = 0; place < rewardIcons.Count; place++)
        {
            var item = items.ElementAtOrDefault(place);
            rewardIcons[place].sceneObject.SetActive(item != null);
            if (item == null) continue;
            rewardIcons[place].Show(item);
            itemLabels[place].text = Tell(item);
        }
        grid.Reposition();
        reachedMark.SetActive(reward.isReached);
        featureMark.SetActive(reward.isFeatured);
        titleLabel.transform.localPosition = titleLabel.transform.localPosition with { x = reward.isFeatured ? BesideMark : Left };
    }

    private static string Tell(BoxData item)
    {
        var (kind, name) = (ItemKind.Of(item.ItemType), ed.GetFullName(item));
        return kind.counter == "" ? ed.GetNameAndNumber(item)
            : kind.counter == kind.name ? ed.GetLanguageData("arena_coins", name, item.num) : $"{name} {item.num:#,0}{ed.GetLanguageData(kind.counter)}";
    }
}
