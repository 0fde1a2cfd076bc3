/// <summary>A bonus on the points of a match: the kind of points, the cause, the result of the match, and the value that the cause must reach.</summary>
public class RTPvPChampResultBonusData
{
    public uint id, pointType, bonusType, resultType, segment, bonusValue;
}
