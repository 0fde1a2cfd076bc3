/// <summary>A bonus on the points of a match: which points, for what, after which result and in which band of the cause.</summary>
public class RTPvPChampResultBonusData
{
    public uint id, pointType, bonusType, resultType, segment, bonusValue;
}
