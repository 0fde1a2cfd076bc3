/// <summary>The floor of the co-op rooms that a range of player ranks meets on.</summary>
public class MultiFloorRange
{
    public int startRank, endRank;
    public string floorName;

    public MultiFloorRange Clone() => (MultiFloorRange)MemberwiseClone();
}
