/// <summary>The floor on which players of a range of ranks meet for co-op rooms.</summary>
public class MultiFloorRange
{
    public int startRank, endRank;
    public string floorName;

    public MultiFloorRange Clone() => (MultiFloorRange)MemberwiseClone();
}
