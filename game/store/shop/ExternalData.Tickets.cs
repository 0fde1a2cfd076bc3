using static ResourceManager;

/// <summary>The kinds of tickets and event tokens, and the prizes of lotteries.</summary>
public partial class ExternalData
{
    [SurvivesReset] public List<LotteryTicketData> lotteryTicketDataList = [];
    /// <summary>The prizes of each lottery.</summary>
    [SurvivesReset] public OrderedDictionary<string, List<LotteryTicketReward>> lotteryTicketRewardList = new();

    public void SetLotteryTicketList(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadSetLotteryTicketList, lotteries =>
    {
        lotteryTicketDataList = lotteries.tables;
        lotteryTicketRewardList = lotteries.rewards;
    }, finished);

    public void SetGashaTicketData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadGashaTicketList, tickets => rm.gashaTicketList = tickets, finished);

    public void SetGemLimitedListData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadGemLimitedDataList, gems => rm.gemLimitedList = gems, finished);

    /// <summary>Returns a ticket without a name and a picture if the id is unknown.</summary>
    public GashaTicketData GetGashaTicketMasterData(uint ticketId) =>
        rm.gashaTicketList.Find((int)ticketId) ?? new GashaTicketData((int)ticketId);

    public int GetGashaTicketIconId(uint ticketId) => GetGashaTicketMasterData(ticketId).iconId;

    public GemLimitedData GetGemLimitedMasterData(uint gemId) =>
        rm.gemLimitedList.Find((int)gemId) ?? new GemLimitedData(gemId);

    public uint GetGemLimitedIconId(uint gemId) => GetGemLimitedMasterData(gemId).iconId;

    public LotteryTicketData GetLotteryTicketMasterData(uint lotteryId) =>
        lotteryTicketDataList.Find(ticket => ticket.id == lotteryId) ?? new LotteryTicketData(lotteryId);

    public int GetLotteryTicketIconId(uint lotteryId) => GetLotteryTicketMasterData(lotteryId).iconName;
}
