using RTPvPChampMatching;
using static RTPvPChampMatching.DataInputInfo;
using static RTPvPChampMatching.MatchingRole;

/// <summary>
/// How far the search for an opponent extends, and when a computer player is used instead. Each kind of season has a table of steps for this.
/// </summary>
public partial class ExternalData
{
    /// <param name="loseCount">The number of battles lost in a row.</param>
    public RtPvPChampMatchingRangeList getRtPvPChampMatchingData(uint titleId, int loseCount, int trendPoint)
    {
        var ranges = new RtPvPChampMatchingRangeList();
        if (selectedLeagueSeasonData is not { } season) return ranges;
        var steps = matchingAssetData.GetSeasonTypeMatchingDataListData((RTPvPChampSeasonData.SeasonType)season.seasonType) ?? [];
        var step = steps.Find(step => step.m_Id == 0);
        // The values don't change during the loop, so returning to an earlier step would repeat forever. The number of steps is therefore limited.
        for (int left = steps.Count; left > 0 && step != null; left--)
        {
            var condition = step.m_MatchinigConditionData;
            int? value = condition.m_CompareTarget switch
            {
                RTPvPChampMatchingCompareData.OpenSeason => (int)season.seasonType,
                RTPvPChampMatchingCompareData.LoseNum => loseCount,
                RTPvPChampMatchingCompareData.PlayerLeague => (int)GetLeagueId(titleId),
                RTPvPChampMatchingCompareData.TrendPoint => trendPoint,
                RTPvPChampMatchingCompareData.Class_Level => (int)titleId,
                RTPvPChampMatchingCompareData.CheckCPUBattleCount => GetCPUBattleCount(),
                _ => null,
            };
            if (value != null) condition.SetCompareTargetValue(value.Value);
            switch (step.m_Role)
            {
                case Role.MatchingRange1 or Role.MatchingRange2 or Role.MatchingRange3:
                    var range = condition.m_CompareData[0];
                    ranges.AddMatchingRangeData((RtPvPChampMatchingRangeList.RangeDataName)(step.m_Role - Role.MatchingRange1), range.m_data1, range.m_data2);
                    break;
                case Role.TimeOut: ranges.isTimeOut = true; return ranges;
                case Role.CpuBattle: ranges.isCpuBattle = true; return ranges;
                case Role.CheckCPUBattleStart: ranges.isCpuBattleCountPlay = true; return ranges;
                case Role.BattleStart or Role.BackToTop or Role.None: return ranges;
            }
            int next = step.m_Role == Role.CheckTimeOutFlag ? step.transitYes : step.GetNextIdAndAction();
            step = steps.Find(step => step.m_Id == next);
        }
        return ranges;
    }

    // ---- matching points ----------------------------------------------------------------------------------------

    public uint selectedLeagueMatchingPoint => (uint)Math.Clamp(
        2 * (int)selectedLeagueWinCount - (int)selectedLeagueLoseCount + userInfo.matchingPt, 0, (int)playerParamInfo.league.maxMatchingPoint);

    public uint selectedLeagueMatchingGroup
    {
        get
        {
            var groups = playerParamInfo.league.GetMatchingGroup();
            int group = Array.FindIndex(groups, most => selectedLeagueMatchingPoint <= most);
            return (uint)(group < 0 ? Math.Max(groups.Length - 1, 0) : group);
        }
    }

    public uint getMatcingIdOffset => 0;

    public void SetMatchingOpponentPlayer() => matchingOpponentPlayerList[opponentPlayerData.opponentId] = TimeUtility.GetNowTime();
}
