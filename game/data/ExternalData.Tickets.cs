public partial class ExternalData
{
    public List<LotteryTicketData> lotteryTicketDataList = [];

    /// <summary>An unknown ticket is one without a name and a picture.</summary>
    public GashaTicketData GetGashaTicketMasterData(uint ticketId) =>
        ResourceManager.instance.gashaTicketList.Find((int)ticketId) ?? new GashaTicketData((int)ticketId);

    public int GetGashaTicketIconId(uint ticketId) => GetGashaTicketMasterData(ticketId).iconId;

    public GemLimitedData GetGemLimitedMasterData(uint gemId) =>
        ResourceManager.instance.gemLimitedList.Find((int)gemId) ?? new GemLimitedData(gemId);

    public uint GetGemLimitedIconId(uint gemId) => GetGemLimitedMasterData(gemId).iconId;

    public LotteryTicketData GetLotteryTicketMasterData(uint lotteryId) =>
        lotteryTicketDataList.Find(ticket => ticket.id == lotteryId) ?? new LotteryTicketData(lotteryId);

    public int GetLotteryTicketIconId(uint lotteryId) => GetLotteryTicketMasterData(lotteryId).iconName;
}
