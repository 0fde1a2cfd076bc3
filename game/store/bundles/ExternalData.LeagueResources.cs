using System.Collections;

public partial class ExternalData
{
    /// <summary>Loads the missing tables for a cycle and a season of the league. If one of them fails, the others are loaded nevertheless.</summary>
    public IEnumerator LoadLeagueSeasonResources(uint cycleId, uint seasonId, Action succeeded, Action failed)
    {
        if (cycleId == InvalidCycleId)
        {
            failed?.Invoke();
            yield break;
        }
        var (bundles, isFailed) = (ABRManager.instance, false);
        Action<string> fail = _ => isFailed = true;
        if (leagueLeagueDatas.Count == 0) yield return bundles.LoadLeagueLeagueDatas(leagues => leagueLeagueDatas = leagues ?? leagueLeagueDatas, fail);
        if (leagueTitleDatas.Count == 0) yield return bundles.LoadLeagueTitleDatas(titles => leagueTitleDatas = titles ?? leagueTitleDatas, fail);
        if (!leagueTitleRewardDatas.ContainsKey(cycleId))
            yield return bundles.LoadLeagueTitleRewardDatas(cycleId, rewards => File(leagueTitleRewardDatas, rewards), fail);
        if (!leagueRankingDatas.ContainsKey(cycleId)) yield return bundles.LoadLeagueRankingDatas(cycleId, rewards => File(leagueRankingDatas, rewards), fail);
        if (nm.asset_bundle_list?.Exists(static bundle => bundle.asset_path.Contains(ABRParams.leagueItemParams[0])) != false)
            yield return bundles.LoadLeagueItemData(seasonId, userInfo.region_code,
                items => leagueItemDatas[seasonId] = items ?? leagueItemDatas.GetValueOrDefault(seasonId), fail);
        SetLeagueData();
        (isFailed ? failed : succeeded)?.Invoke();

        void File<T>(OrderedDictionary<uint, T> cycles, T rewards) where T : class
        {
            if (rewards != null) cycles.TryAdd(cycleId, rewards);
        }
    }
}
