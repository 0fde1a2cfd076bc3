namespace Gimmick;

/// <summary>A gimmick as it stands in a battle; an interrupted battle keeps it.</summary>
public class Status
{
    public Data data = new();
    public MapPoint[] maps = [];
    public bool isInfiniteTurn, isInfiniteLife;
    public GCollision[] collision = [];
    public int maxLife;
    /// <summary>Below 0 it waits.</summary>
    public int currentTurn;
    public int turn, repeat;
    public int len;
    public CircleData range = new();
    /// <summary>A skill's trap isn't.</summary>
    public bool isMapGimmick;
}

/// <summary>A box of a gimmick's area. Up is the direction of its length.</summary>
public class GCollision
{
    public GVector2 point = new(), scale = new(), up = new();
}
