/// <summary>The lotteries: the kinds of tickets, and the prizes of each set.</summary>
public static class LotteryTicketListAsset
{
    public class Contents
    {
        public bool ascent;
        public List<LotteryTicketData> tables = [];
        public OrderedDictionary<string, List<LotteryTicketReward>> rewards = new();

        /// <summary>Copies the tickets, but shares the prizes.</summary>
        public Contents Clone() => new() { ascent = ascent, tables = tables.Select(ticket => ticket.Clone()).ToList(), rewards = new(rewards) };
    }
}

public class LotteryTicketData(uint seqid)
{
    public uint id = seqid;
    public string nameJP = "_", nameLangId = "_";
    public int iconName;
    public string headerBannerName;
    /// <summary>The name of its set of prizes.</summary>
    public string rewardAssetName;

    public LotteryTicketData() : this(0) { }

    public LotteryTicketData Clone() => (LotteryTicketData)MemberwiseClone();
}

public class LotteryTicketReward : RewardCommon
{
    public string assetName = "";
    /// <summary>Prizes of rank 0 are listed separately.</summary>
    public uint lotteryRank;
    public string rewardLangId = "_";
    public uint num, gnum;
    public string bannerName;

    public LotteryTicketReward Clone() => CloneAs<LotteryTicketReward>();
}
