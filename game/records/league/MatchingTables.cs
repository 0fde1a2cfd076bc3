using static RTPvPChampSeasonData;

namespace RTPvPChampMatching;

/// <summary>The rules by which opponents are found: a decision graph for each kind of season.</summary>
public class RTPvPChampMatchingAssetData
{
    public List<RTPvPChampMatchingDataList> matchingDataList_Academy = [], matchingDataList_Exhibition = [];
    public List<RTPvPChampMatchingDataList> matchingDataList_Prelim = [], matchingDataList_Final = [];
    public List<RTPvPChampMatchingDataList> matchingDataList_CPULimited = [];

    public List<RTPvPChampMatchingDataList> GetSeasonTypeMatchingDataListData(SeasonType seasonType) => seasonType switch
    {
        SeasonType.Academy => matchingDataList_Academy,
        SeasonType.Exhibition => matchingDataList_Exhibition,
        SeasonType.Prelim => matchingDataList_Prelim,
        SeasonType.Final => matchingDataList_Final,
        _ => matchingDataList_CPULimited,
    };
}

/// <summary>A node of the graph. The search starts at id 0. The transits lead to the next nodes for Yes and No.</summary>
public partial class RTPvPChampMatchingDataList
{
    public int m_Id;
    public RTPvPChampMatchingData m_MatchinigConditionData = new();
    public ConditionType.Type[] m_ConditionType = new ConditionType.Type[2];
    public List<int> m_Transit = [];
    public MatchingRole.Role m_Role = MatchingRole.Role.None;

    public void SetId(int id) => m_Id = id;

    public int GetId() => m_Id;

    /// <summary>The condition for No is always at the second place.</summary>
    public bool IsConditionType(ConditionType.Type kind, int index = 0) => m_ConditionType[kind == ConditionType.Type.Switch_False ? 1 : index] == kind;

    public RTPvPChampMatchingDataList Clone()
    {
        var clone = (RTPvPChampMatchingDataList)MemberwiseClone();
        (clone.m_MatchinigConditionData, clone.m_ConditionType, clone.m_Transit) = (m_MatchinigConditionData.Clone(), [.. m_ConditionType], [.. m_Transit]);
        return clone;
    }
}

public static class ConditionType
{
    public const int INVALID_CONDITION_ID = -1;

    public enum Type { None, Action, Switch_True, Switch_False, Switch_MatchingRange, Start, End, MatchingData, Max }
}

/// <summary>What a node does.</summary>
public static class MatchingRole
{
    public enum Role
    {
        Condition, MatchingRange1, MatchingRange2, MatchingRange3, CheckTimeOutFlag, RangeExpansion, MatchingRoom, TimeOut, CpuBattle,
        BattleStart, BackToTop, Max, StartPoint, CPU_TrendPTSection, CPU_TrendPTExpansion, Empty, CPU_CheckMatchingTime, CPU_WeakestEnemy,
        CPU_LittleWeakEnemy, CheckCPUBattleCount, CheckCPUBattleStart, None,
    }
}

public static class DataInputInfo
{
    public enum RTPvPChampMatchingBranchType { Single, Or, And, Max }

    public enum RTPvPChampMatchingCompareType { MoreThan, MoreThanOrEqual, Equal, NotEqual, LessThanOrEqual, LessThan, Range, Max, Section }
    /// <summary>The quantity that the search compares in a condition.</summary>
    public enum RTPvPChampMatchingCompareData
    {
        OpenSeason, LoseNum, PlayerLeague, TrendPoint, TotalWinNum, Max, TitleSection, TimeOutFlag, Class_Level = 100, CPU_TrendPTSection,
        CPU_MatchingTime, CPU_PreviousFlag, CPU_PreviousEnemyTrendPT, CPU_ComparisonEnemyTrendPT, CPU_EnemyListCount, CPU_WeakestEnemy,
        CPU_LittleWeakEnemy, CheckCPUBattleCount,
    }

    public class CompareData
    {
        public int m_data1, m_data2;

        public CompareData Clone() => (CompareData)MemberwiseClone();
    }
}
