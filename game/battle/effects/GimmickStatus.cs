namespace Gimmick;

/// <summary>The state of a field effect in a battle. It is saved with an interrupted battle.</summary>
public class Status
{
    public Data data = new();
    public MapPoint[] maps = [];
    public bool isInfiniteTurn, isInfiniteLife;
    public GCollision[] collision = [];
    public int maxLife;
    /// <summary>Negative while it waits.</summary>
    public int currentTurn;
    public int turn, repeat;
    public int len;
    public CircleData range = new();
    /// <summary>False for a trap from a skill.</summary>
    public bool isMapGimmick;
}

/// <summary>A box of a field effect's area. Up is the direction of its length.</summary>
public class GCollision
{
    public GVector2 point = new(), scale = new(), up = new();
}
