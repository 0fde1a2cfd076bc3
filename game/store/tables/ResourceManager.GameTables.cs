/// <summary>Reads the tables of texts, pages, items and tasks, and the game's parameters.</summary>
public partial class ResourceManager
{
    public static PlayerParamInfo LoadPlayerParam(DataAsset asset) => ImportBytesData<PlayerParamInfo>(asset);

    public static List<RankTableData> LoadRankTable(DataAsset asset) => ImportBytesData<List<RankTableData>>(asset);

    public static RulesDataAsset.RulesDataMaster LoadRules(DataAsset asset) => ImportBytesData<RulesDataAsset.RulesDataMaster>(asset);

    public static OrderedDictionary<string, string[]> LoadNgWord(DataAsset asset) =>
        ImportOrEmpty<OrderedDictionary<string, string[]>>(asset);

    public static AtlasSpriteDatas LoadAtlasSpriteDatas(DataAsset asset) => ImportBytesData<AtlasSpriteDatas>(asset);

    public static List<TitleCallListData> LoadTitleCallListDataList(DataAsset asset) => ImportBytesData<List<TitleCallListData>>(asset);

    [Offered]
    public static List<TitleCallListData> LoadSetTitleCallData(DataAsset asset) => ImportBytesListData<TitleCallListData>(asset);

    public static List<TransitModeParamData> LoadTransitModeData(DataAsset asset) => ImportBytesData<List<TransitModeParamData>>(asset);

    public static HelpDirectoryWrapper2 LoadHelpData(DataAsset asset) => ImportBytesData<HelpDirectoryWrapper2>(asset);

    public static List<DescriptionDisplayData> LoadDescriptionDisplayData(DataAsset asset) =>
        ImportBytesData<List<DescriptionDisplayData>>(asset);

    public static List<TutorialData> LoadTutorialData(DataAsset asset) => ImportBytesData<List<TutorialData>>(asset);

    public static BeginnerSignDataAsset LoadSetBeginnerSignDataAsset(DataAsset asset) => ImportOrEmpty<BeginnerSignDataAsset>(asset);

    public static GashaTicketList LoadGashaTicketList(DataAsset asset) => ImportOrEmpty<GashaTicketList>(asset);

    public static GemLimitedList LoadGemLimitedDataList(DataAsset asset) => ImportOrEmpty<GemLimitedList>(asset);

    public static LotteryTicketListAsset.Contents LoadSetLotteryTicketList(DataAsset asset) =>
        ImportBytesData<LotteryTicketListAsset.Contents>(asset);

    public static List<DadododAchievementsData> LoadAchievementsData(DataAsset asset) =>
        ImportBytesData<List<DadododAchievementsData>>(asset);

    public static List<AchievementsCategoryRankData> LoadAchievementsCategoryData(DataAsset asset) =>
        ImportBytesData<List<AchievementsCategoryRankData>>(asset);

    public static List<MultiStampData> LoadMultiStampData(DataAsset asset) => ImportBytesData<List<MultiStampData>>(asset);
}
