using Net;
using static ExternalData;
using static GameConfig;

/// <summary>The rewards for titles or places, in the order of the table.</summary>
public sealed class InfiniteScrollLeagueRewardList : InfiniteScrollCommonListBase<LeagueRewardInfo, LeagueRewardItem>
{
    public void Initialize(IReadOnlyList<LeagueRewardInfo> rewards) => SetRecords(rewards, true);

    protected override void ShowRecord(LeagueRewardItem row, LeagueRewardInfo reward) => row.SetRewardItem(reward);
}

/// <summary>The rewards for a league, a title or a range of places. Rewards without a free cell aren't shown.</summary>
public sealed class LeagueRewardItem : InfiniteScrollItemBase
{
    public UILabel rewardValue, titlePointValue;
    public List<LeagueRewardCell> cells = [];

    public void SetRewardItem(LeagueRewardInfo info)
    {
        bool isPlace = info.rewardType == LeagueRewardInfo.RewardType.Ranking;
        rewardValue.text = isPlace ? ed.GetLanguageData("common_name_423", info.rewardName) : info.rewardName;
        titlePointValue.text = isPlace ? "" : ed.GetLanguageData("common_name_642") + ed.GetLanguageData("system_664", info.titlePoint);
        var items = BoxData.GetConvertRewardDataToBoxData(info.reward)
            .Where(static item => item.ItemType is not (PresentItemType.Gem_Limited or PresentItemType.BattleSkipBill))
            .OrderByDescending(static item => ItemKind.Of(item.ItemType).worth).ToList();
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].sceneObject.SetActive(i < items.Count || i == items.Count && info.frameId != 0);
            if (i < items.Count) cells[i].Show(items[i]);
            else if (i == items.Count && info.frameId != 0) cells[i].SetRewardPresentIcon(info.frameId);
        }
    }
}

/// <summary>A single reward.</summary>
public sealed class LeagueRewardCell : LanguageUtil
{
    public RewardIcon icon;
    public UILabel label;
    public SceneObject frameBadge;

    public void Show(BoxData item)
    {
        icon.Show(item);
        label.text = ed.GetNameAndNumber(item);
        frameBadge.SetActive(false);
    }

    public void SetRewardPresentIcon(uint frame)
    {
        icon.Show(null);
        icon.itemIcon.EditItemData(frame);
        string name = ed.GetLanguageData(leagueRankingFrameNameList.GetValueOrDefault(frame, leagueRankingFrameNameList[0]));
        label.text = ed.GetNameAndNumber(name, 1);
        frameBadge.SetActive(true);
    }
}

/// <summary>Explains the frames.</summary>
public sealed class LeagueRankingFrameBadge : Component
{
    public void OnClickLeagueFrameBadge() =>
        CommonManager.instance.OpenConfirmFrameWindow(CommonManager.ConfirmFrameWindowType.FrameBadgeConfirm, static close => close());
}
