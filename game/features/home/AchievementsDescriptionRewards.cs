using Net;
using static GameConfig;

/// <summary>What a task pays, line by line: its icon, its name and how much. Whatever finds no line isn't told.</summary>
public sealed class AchievementsDescriptionRewards : LanguageUtil
{
    /// <summary>What is told first, when there isn't room for all.</summary>
    private static readonly PresentItemType[] Order =
    [
        PresentItemType.Charactor, PresentItemType.Gem_Limited, PresentItemType.GashaTicket, PresentItemType.LotteryTicket, PresentItemType.BattleSkipBill,
        PresentItemType.Jewel, PresentItemType.Gem_Special, PresentItemType.Gem_Rare, PresentItemType.Gem, PresentItemType.Coin, PresentItemType.FriendPoint,
    ];

    public UIGrid rewardGrid;
    public List<RewardIcon> rewardIcons = [];
    public List<UILabel> rewardLabels = [];

    /// <summary>What the lines show.</summary>
    public List<BoxData> receiveRewards { get; private set; } = [];

    public int rewardCount => receiveRewards.Count;

    /// <returns>How many lines it takes.</returns>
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
