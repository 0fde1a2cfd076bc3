using Net;
using static GameConfig;

/// <summary>The prizes that the player has won in a lottery. The server draws them, and home shows them once.</summary>
public partial class ExternalData
{
    /// <summary>Returns the prizes of a lottery, or null if it has none.</summary>
    public List<LotteryTicketReward> GetLotteryRewardList(uint lotteryId) => lotteryTicketRewardList.GetValueOrDefault($"{lotteryId}");

    /// <summary>If the player has won in several lotteries, only the first one counts.</summary>
    public List<LotteryWinData> getLotteryWinList
    {
        get
        {
            var wins = Lines(userInfo.playerData?.u_lottery_win).SelectMany(Lines).Where(win => win.lottery_id != 0).ToList();
            return wins.FindAll(win => win.lottery_id == wins[0].lottery_id);
        }
    }

    public uint getLotteryId => getLotteryWinList.FirstOrDefault()?.lottery_id ?? 0;

    /// <summary>
    /// Returns the text with the prizes. Each is listed as often as it was won, with its plate, picture and contents. Prizes without a rank come last.
    /// </summary>
    public string GetLotteryWinMessage(bool isDebug)
    {
        var wins = getLotteryWinList;
        int total = wins.Sum(win => win.num);
        if (total == 0 || GetLotteryRewardList(wins[0].lottery_id) is not { } prizes) return "";
        var ticket = GetLotteryTicketMasterData(wins[0].lottery_id);
        var text = QF.Utility.getBuilderInstance;
        text.Append($"[(STYLE)Alignment=Center][(2D){ticket.headerBannerName}][(SPACE)25][(STYLE)Alignment=Center]");
        text.Append(GetLanguageData(ticket.nameLangId)).Append(GetLanguageData("system_1075", total)).Append('\n');
        var won = wins.SelectMany(win => Enumerable.Repeat(prizes.Find(prize => prize.lotteryRank == win.reward_id), win.num)).Where(prize => prize != null);
        foreach (var prize in won.OrderBy(prize => prize.lotteryRank == 0).ThenBy(prize => prize.lotteryRank))
        {
            text.Append($"[(2D)prize_head_plate_{prize.lotteryRank:D2}]");
            if (prize.lotteryRank != 0) text.Append($"[(2D){prize.bannerName}][(SPACE)25]");
            foreach (string line in GetLotteryCompensationTextList(prize.GetRewardItemTypes())) text.Append(line).Append('\n');
        }
        return text.Append("[(SPACE)15]").Append(GetLanguageData("system_564")).Append('\n').ToString();
    }

    public List<string> GetLotteryCompensationTextList(List<RewardCommon.RewardItemType> items) => items.ConvertAll(item =>
    {
        string line = GetNameAndNumber(GetItemLanguage(item.itemType, item.value), item.num);
        return item.itemType == (uint)PresentItemType.Charactor ? $"★{GetMaster(item.value).rare} {line}" : line;
    });
}
