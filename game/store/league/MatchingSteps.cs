using static RTPvPChampMatching.MatchingRole;

namespace RTPvPChampMatching;

public partial class RTPvPChampMatchingDataList
{
    public int transitYes => m_Transit.Count > 0 ? m_Transit[0] : ConditionType.INVALID_CONDITION_ID;

    public int transitNo => m_Transit.Count > 1 ? m_Transit[1] : ConditionType.INVALID_CONDITION_ID;

    private DataInputInfo.CompareData Bounds => m_MatchinigConditionData.m_CompareData[0];

    /// <summary>Returns the next step in the search for a human opponent, or -1.</summary>
    public int GetNextIdAndAction() => m_Role switch
    {
        Role.RangeExpansion or Role.MatchingRoom or Role.StartPoint or Role.CPU_TrendPTExpansion or Role.Empty or Role.CPU_WeakestEnemy
            or Role.CPU_LittleWeakEnemy => transitYes,
        Role.MatchingRange1 or Role.MatchingRange2 or Role.MatchingRange3 or Role.CPU_TrendPTSection or Role.CPU_CheckMatchingTime => transitNo,
        Role.Condition or Role.CheckCPUBattleCount => m_MatchinigConditionData.GetResult() ? transitYes : transitNo,
        _ => ConditionType.INVALID_CONDITION_ID,
    };

    /// <summary>Returns the next step in the search for a computer opponent, or -1, and reduces the list of opponents.</summary>
    /// <param name="trendPoint">The strength of the player's team.</param>
    /// <param name="previousTrendPoint">The strength of the last opponent's team.</param>
    public int GetNextCPUIdAndAction(int trendPoint, int previousTrendPoint, ref List<RTPvPChampCPUData> opponents)
    {
        switch (m_Role)
        {
            case Role.Condition:
                return m_MatchinigConditionData.GetResult() ? transitYes : transitNo;
            case Role.RangeExpansion or Role.MatchingRoom or Role.StartPoint or Role.CPU_TrendPTExpansion or Role.Empty:
                return transitYes;
            case Role.CPU_TrendPTSection:
                int lowest = trendPoint - Math.Abs(Bounds.m_data1), highest = trendPoint + Math.Abs(Bounds.m_data2);
                opponents = opponents.FindAll(opponent => opponent.getTrentPT is var worth && worth >= lowest && worth <= highest);
                return opponents.Count > 0 ? transitYes : transitNo;
            case Role.CPU_CheckMatchingTime:
                opponents = opponents.FindAll(opponent => MultiLeagueFilter.IsOpponentPlayerMatchingTime(opponent.id));
                return opponents.Count > 0 ? transitYes : transitNo;
            case Role.CPU_WeakestEnemy:
                if (opponents.MinBy(opponent => opponent.getTrentPT) is { } weakest) opponents = [weakest];
                return transitYes;
            case Role.CPU_LittleWeakEnemy:
                int limit = previousTrendPoint > 0 ? previousTrendPoint : trendPoint;
                if (opponents.Where(opponent => opponent.getTrentPT < limit).MaxBy(opponent => opponent.getTrentPT) is { } weaker) opponents = [weaker];
                return transitYes;
            default:
                return ConditionType.INVALID_CONDITION_ID;
        }
    }
}
