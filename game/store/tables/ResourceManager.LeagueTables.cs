using RTPvPChamp;

/// <summary>Reads the tables of the arena and of the league.</summary>
public partial class ResourceManager
{
    public static List<ArenaList> LoadPvPListData(DataAsset asset) => ImportBytesData<ArenaListBin>(asset).arenaLists;

    public static ArenaParamData LoadPvPParamData(DataAsset asset) => ImportBytesData<ArenaParamBin>(asset).arenaParamData;

    public static List<ArenaPhantomData> LoadPvPPhantomData(DataAsset asset) => ImportBytesData<List<ArenaPhantomData>>(asset);

    public static MatchBonusReward LoadMatchBonus(DataAsset asset) => ImportBytesData<MatchBonusReward>(asset);

    public static LeagueParamData LoadLeagueParamData(DataAsset asset) => ImportBytesData<LeagueParamData>(asset);

    public static List<RTPvPChampCycleData> LoadLeagueCycleData(DataAsset asset) => ImportBytesData<List<RTPvPChampCycleData>>(asset);

    public static List<RTPvPChampSeasonData> LoadLeagueSeasonData(DataAsset asset) => ImportBytesData<List<RTPvPChampSeasonData>>(asset);

    public static List<RTPvPChampLeagueListData> LoadLeagueLeagueData(DataAsset asset) =>
        ImportBytesData<List<RTPvPChampLeagueListData>>(asset);

    public static List<RTPvPChampTitleData> LoadLeagueTitleData(DataAsset asset) => ImportBytesData<List<RTPvPChampTitleData>>(asset);

    public static OrderedDictionary<uint, List<RTPvPChampRankingData>> LoadLeagueRankingListData(DataAsset asset) =>
        Index(ImportBytesData<List<RTPvPChampCombinedRankingData>>(asset), row => row.rankingId, row => row.rankingDatas);

    public static List<RTPvPChampRankingFrameData> LoadLeagueRankingFrameData(DataAsset asset) =>
        ImportBytesData<List<RTPvPChampRankingFrameData>>(asset);

    /// <summary>Returns no items, since they are loaded with the season in which they are used.</summary>
    public static OrderedDictionary<uint, RTPvPChampItemInfo> LoadLeagueItemListData(DataAsset asset) => new();

    public static List<RTPvPChampResultBonusData> LoadLeagueResultBonusData(DataAsset asset) =>
        ImportBytesData<List<RTPvPChampResultBonusData>>(asset);

    public static RTPvPChampCPUAsset.RTPvPChampCPUList LoadLeagueCPUData(DataAsset asset) =>
        ImportBytesData<RTPvPChampCPUAsset.RTPvPChampCPUList>(asset);

    public static List<ClientRuleData> LoadSpecialRuleParamData(DataAsset asset) => ImportBytesData<List<ClientRuleData>>(asset);

    public static RTPvPChampMatching.RTPvPChampMatchingAssetData LoadMatchingParamData(DataAsset asset) =>
        ImportBytesData<RTPvPChampMatching.RTPvPChampMatchingAssetData>(asset);
}
