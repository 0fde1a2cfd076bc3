using static RTPvPChampMatching.DataInputInfo;

namespace RTPvPChampMatching;

/// <summary>A condition of the matching graph, which compares a quantity with one or two limits.</summary>
public class RTPvPChampMatchingData
{
    public const int SECOND_COMPARE_DATA_INDEX = 1;

    public bool m_Result;
    public RTPvPChampMatchingCompareData m_CompareTarget;
    public List<int> m_CompareTargetValue = [0];
    public RTPvPChampMatchingBranchType m_BranchType;
    public List<RTPvPChampMatchingCompareType> m_MatchingCompareType = [RTPvPChampMatchingCompareType.Equal];
    public List<CompareData> m_CompareData = [new()];

    public void SetCompareTargetValue(int value) => m_CompareTargetValue[0] = value;

    public void SetCompareTargetValue(int[] values) => m_CompareTargetValue = [.. values];

    public bool GetResult() => m_Result = m_BranchType switch
    {
        RTPvPChampMatchingBranchType.Single => GetResult_Single(0, 0),
        RTPvPChampMatchingBranchType.And or RTPvPChampMatchingBranchType.Or => GetResult_Double(m_BranchType),
        _ => m_Result,
    };

    public bool GetResult_Double(RTPvPChampMatchingBranchType branchType) => branchType == RTPvPChampMatchingBranchType.And
        ? GetResult_Single(0, 0) && GetResult_Single(SECOND_COMPARE_DATA_INDEX, 0)
        : GetResult_Single(0, 0) || GetResult_Single(SECOND_COMPARE_DATA_INDEX, 0);

    public bool GetResult_Single(int compareDataIndex, int compareTargetValueIndex)
    {
        if (compareDataIndex >= m_MatchingCompareType.Count || compareDataIndex >= m_CompareData.Count) return false;
        var value = m_CompareTargetValue[compareTargetValueIndex];
        var bounds = m_CompareData[compareDataIndex];
        return m_MatchingCompareType[compareDataIndex] switch
        {
            RTPvPChampMatchingCompareType.MoreThan => value > bounds.m_data1,
            RTPvPChampMatchingCompareType.MoreThanOrEqual => value >= bounds.m_data1,
            RTPvPChampMatchingCompareType.Equal => value == bounds.m_data1,
            RTPvPChampMatchingCompareType.NotEqual => value != bounds.m_data1,
            RTPvPChampMatchingCompareType.LessThanOrEqual => value <= bounds.m_data1,
            RTPvPChampMatchingCompareType.LessThan => value < bounds.m_data1,
            RTPvPChampMatchingCompareType.Range => -bounds.m_data1 <= value && value <= bounds.m_data1,
            RTPvPChampMatchingCompareType.Section => bounds.m_data1 <= value && value <= bounds.m_data2,
            _ => false,
        };
    }

    public RTPvPChampMatchingData Clone()
    {
        var clone = (RTPvPChampMatchingData)MemberwiseClone();
        clone.m_CompareTargetValue = [.. m_CompareTargetValue];
        clone.m_MatchingCompareType = [.. m_MatchingCompareType];
        clone.m_CompareData = m_CompareData.Select(bounds => bounds.Clone()).ToList();
        return clone;
    }
}
