using RTPvPChamp;
using RTPvPChampMatching;
using static ResourceManager;
using static RTPvPChampCPUAsset;

/// <summary>The league's cycles, seasons, titles, rewards and rules.</summary>
public partial class ExternalData
{
    /// <summary>Null until the player opens the league or downloads its tables.</summary>
    [SurvivesReset] public LeagueParamData leagueParamData;
    [SurvivesReset] public List<RTPvPChampCycleData> leagueCycleDatas = [];
    [SurvivesReset] public List<RTPvPChampSeasonData> leagueSeasonDatas = [];
    [SurvivesReset] public List<RTPvPChampLeagueListData> leagueLeagueDatas = [];
    [SurvivesReset] public List<RTPvPChampTitleData> leagueTitleDatas = [];
    /// <summary>By cycle.</summary>
    [SurvivesReset] public OrderedDictionary<uint, List<RTPvPChampTitleRewardData>> leagueTitleRewardDatas = new();
    [SurvivesReset] public OrderedDictionary<uint, List<RTPvPChampRankingData>> leagueRankingDatas = new();
    /// <summary>By season.</summary>
    [SurvivesReset] public OrderedDictionary<uint, RTPvPChampItemInfo> leagueItemDatas = new();
    /// <summary>The titles of each league, and the league of each title.</summary>
    [SurvivesReset] public OrderedDictionary<uint, List<uint>> leagueLeagueTitles = new();
    [SurvivesReset] public OrderedDictionary<uint, uint> leagueTitleLeagues = new();
    [SurvivesReset] public List<RTPvPChampResultBonusData> leagueResultBonusDatas = [];
    [SurvivesReset] public List<RTPvPChampRankingFrameData> leagueRankingFrameDatas = [];
    [SurvivesReset] public RTPvPChampCPUList leagueCPUDataList = new();
    [SurvivesReset] public List<ClientRuleData> specialRuleDatas = [];
    [SurvivesReset] public RTPvPChampMatchingAssetData matchingAssetData = new();

    public void SetLeagueParamData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueParamData, parameters => leagueParamData = parameters, finished);

    public void SetLeagueCycleData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueCycleData, cycles => leagueCycleDatas = cycles, finished);

    public void SetLeagueSeasonData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueSeasonData, seasons => leagueSeasonDatas = seasons, finished);

    public void SetLeagueLeagueData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueLeagueData, leagues => leagueLeagueDatas = leagues, finished);

    public void SetLeagueTitleData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueTitleData, titles => leagueTitleDatas = titles, finished);

    public void SetLeagueRankingListData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueRankingListData, rewards => leagueRankingDatas = rewards, finished);

    public void SetLeagueRankingFrameData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueRankingFrameData, frames => leagueRankingFrameDatas = frames, finished);

    /// <summary>New tables clear the known items, which are loaded for one season at a time.</summary>
    public void SetLeagueItemListData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueItemListData, items => leagueItemDatas = items, finished);

    public void SetLeagueresultBonusData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueResultBonusData, bonuses => leagueResultBonusDatas = bonuses, finished);

    public void SetLeagueCPUData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueCPUData, opponents => leagueCPUDataList = opponents, finished);

    public void SetLeagueSpecialRuleData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadSpecialRuleParamData, rules => specialRuleDatas = rules, finished);

    public void SetLeagueMatchingData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadMatchingParamData, matching => matchingAssetData = matching, finished);

    /// <summary>Removes the data of a season, so that those of the next one are loaded.</summary>
    public void ClearLeagueExternalDataChangeSeason()
    {
        leagueCycleDatas = [];
        leagueSeasonDatas = [];
        leagueLeagueDatas = [];
        leagueTitleDatas = [];
        leagueTitleRewardDatas = new();
        leagueRankingDatas = new();
        leagueItemDatas = new();
        leagueLeagueTitles = new();
        leagueTitleLeagues = new();
        leagueRecordMatchingInfos = [];
        leagueRankingWorldRecordInfos = [];
    }
}
