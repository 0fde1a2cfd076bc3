using Net;
using static GameConfig;

/// <summary>The rewards of a task, each on a line with its icon, name and number. Rewards without a free line aren't shown.</summary>
public sealed class AchievementsDescriptionRewards : LanguageUtil
{
    /// <summary>The order of the rewards. If there isn't room for all of them, the last ones are left out.</summary>
    private static readonly PresentItemType[] Order =
    [
        PresentItemType.Charactor, PresentItemType.Gem_Limited, PresentItemType.GashaTicket, PresentItemType.LotteryTicket, PresentItemType.BattleSkipBill,
        PresentItemType.Jewel, PresentItemType.Gem_Special, PresentItemType.Gem_Rare, PresentItemType.Gem, PresentItemType.Coin, PresentItemType.FriendPoint,
    ];

    public UIGrid rewardGrid;
    public List<RewardIcon> rewardIcons = [];
    public List<UILabel> rewardLabels = [];

    /// <summary>The rewards that are shown.</summary>
    public List<BoxData> receiveRewards { get; private set; } = [];

    public int rewardCount => receiveRewards.Count;

    /// <returns>The number of lines that are used.</returns>
    public int SetRewardItem(RewardCommon rewards)
    {
        receiveRewards = rewards == null ? [] : [.. BoxData.GetConvertRewardDataToBoxData(rewards)
            .OrderBy(static gift => Array.IndexOf(Order, gift.ItemType) is >= 0 and var place ? place : Order.Length).Take(rewardLabels.Count)];
        for (int i = 0; i < rewardLabels.Count; i++)
        {
            bool isUsed = i < rewardCount;
            rewardLabels[i].transform.parent.sceneObject.SetActive(isUsed);
            if (!isUsed) continue;
            rewardIcons[i].Show(receiveRewards[i]);
            rewardLabels[i].text = ed.GetNameAndNumber(receiveRewards[i]);
        }
        rewardGrid.Reposition();
        return rewardCount;
    }
}
