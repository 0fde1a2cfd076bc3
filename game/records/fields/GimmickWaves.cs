using static GameUtility;

namespace Gimmick;

public enum OffsetType { Front, Center, Back }

/// <summary>The direction mark on the turn counter.</summary>
public enum ExpandType { None, Horizontal, Vertial, Cross }

/// <summary>A floor effect and its place.</summary>
public class MapPoint : CloneObject<MapPoint>
{
    public int effectId, folderId;
    /// <summary>The depth, for effects in the middle of the field.</summary>
    public int offset;
    public OffsetType offsetType = OffsetType.Center;
    public GVector2 position = new();

    protected override void DeepCopy(MapPoint clone) => clone.position = position.Clone();
}

/// <summary>One step of a field effect that moves over the field.</summary>
public class Wave : CloneObject<Wave>
{
    public ExpandType type;
    public MapPoint map = new();
    public RandomInt turn = new();
    /// <summary>The position of this wave, relative to the point that is chosen in the battle.</summary>
    public GVector2 turnPoint = new();

    public IEnumerable<MapPoint> getMap => [map.Clone];

    protected override void DeepCopy(Wave clone)
    {
        clone.map = map.Clone;
        clone.turn = turn.Clone;
        clone.turnPoint = turnPoint.Clone();
    }
}

/// <summary>A field effect that is created by league items.</summary>
public class Variable : CloneObject<Variable>
{
    public Data data = new();
    public List<Wave> waves = [];

    protected override void DeepCopy(Variable clone)
    {
        clone.data = data.Clone;
        CloneList(waves, out clone.waves);
    }
}
