using System.Collections;

/// <summary>Loads the league's tables when a player opens the league. The result is null if a table can't be read or contains nothing for the cycle.</summary>
public partial class ABRManager
{
    public IEnumerator LoadLeagueSeasonDatasCoroutine(Action<List<RTPvPChampSeasonData>> succeeded, Action<string> failed) =>
        LoadLeagueTable(RTPvPChampSeasonListAsset.GetResourcePath(), succeeded, failed);

    public IEnumerator LoadLeagueParamDataCoroutine(Action<LeagueParamData> succeeded, Action<string> failed) =>
        LoadLeagueTable(LeagueParamDataAsset.GetBinDirectory() + LeagueParamDataAsset.GetBinName(), succeeded, failed);

    public IEnumerator LoadLeagueLeagueDatas(Action<List<RTPvPChampLeagueListData>> succeeded, Action<string> failed) =>
        LoadLeagueTable(RTPvPChampLeagueListAsset.GetResourcePath(), succeeded, failed);

    public IEnumerator LoadLeagueTitleDatas(Action<List<RTPvPChampTitleData>> succeeded, Action<string> failed) =>
        LoadLeagueTable(RTPvPChampTitleListAsset.GetResourcePath(), succeeded, failed);

    public IEnumerator LoadLeagueTitleRewardDatas(uint cycleId, Action<List<RTPvPChampTitleRewardData>> succeeded, Action<string> failed) =>
        LoadLeagueTable<List<RTPvPChampTitleRewardAssetData>>(RTPvPChampTitleRewardAsset.GetAssetBinDir() + RTPvPChampTitleRewardAsset.GetAssetName(), cycles =>
            succeeded?.Invoke(cycles?.Find(cycle => cycle.id == cycleId)?.data), failed);

    public IEnumerator LoadLeagueRankingDatas(uint cycleId, Action<List<RTPvPChampRankingData>> succeeded, Action<string> failed) =>
        LoadLeagueTable<List<RTPvPChampCombinedRankingData>>(RTPvPChampRankingListAsset.GetResourcePath(), cycles =>
            succeeded?.Invoke(cycles?.Find(cycle => cycle.rankingId == cycleId)?.rankingDatas), failed);

    /// <summary>
    /// Loads the items of a season. Those of the player's region take precedence over those for all regions. If there are none, the result is empty.
    /// </summary>
    public IEnumerator LoadLeagueItemData(uint seasonId, int region, Action<RTPvPChampItemInfo> succeeded, Action<string> failed) =>
        LoadLeagueTable<List<RTPvPChampItemInfo>>(RTPvPChampItemAsset.GetAssetBundlePath(), seasons =>
            succeeded?.Invoke(seasons == null ? null : Find(seasons, seasonId, region) ?? Find(seasons, seasonId, 0) ?? new()), failed);

    private static RTPvPChampItemInfo Find(List<RTPvPChampItemInfo> seasons, uint seasonId, int region) =>
        seasons.Find(season => season.seasonId == seasonId && season.regionId == region);

    /// <summary>Only reports a failure if another attempt couldn't help.</summary>
    private IEnumerator LoadLeagueTable<T>(string path, Action<T> succeeded, Action<string> failed) where T : class
    {
        bool isHere = false;
        yield return LoadObfuscatedTextCoroutine(path, Path.GetFileName(path), true, false, true, text =>
        {
            isHere = true;
            succeeded?.Invoke(text.JsonToObject<T>());
        }, null);
        if (!isHere) failed?.Invoke(path);
    }
}
