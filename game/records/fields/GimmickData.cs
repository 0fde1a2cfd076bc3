using static GameUtility;

namespace Gimmick;

/// <summary>The side that a gimmick acts on: the player's units, the enemies, or everyone.</summary>
public enum Target { Defender, Attacker, All }

public enum Type
{
    Poison, ChakraDmg, ChangeBind, Bind, Damage, Heal, AttrBoost, Invalid, Barrier, ScapeGoat, ChakraHeal, ResetDebuff, RandomBuff,
    DamageReduce, RandomDebuff,
}

/// <summary>What one gimmick is. A range that isn't set (below 1) never comes into play.</summary>
public class Data : CloneObject<Data>
{
    public Target target = Target.All;
    public Type type;
    /// <summary>The whole field is inside.</summary>
    public bool floor;
    /// <summary>Expires at the turn after it has caught a unit.</summary>
    public bool isTrap;
    public int mapGimmickId;
    /// <summary>Below 0 it can't be destroyed.</summary>
    public int life = -1;
    /// <summary>How long it stays.</summary>
    public RandomInt turn = new();
    /// <summary>Turns before it comes for the first time, and again.</summary>
    public RandomInt wait = new(), next = new();
    public RandomInt repeat = new();
    public int param1, param2, param3, param4;
    public GVector2 mapPosition = new();

    public bool isMapPoint => turn.min > 0 || life > 0;

    protected override void DeepCopy(Data clone)
    {
        clone.turn = turn.Clone;
        clone.wait = wait.Clone;
        clone.next = next.Clone;
        clone.repeat = repeat.Clone;
        clone.mapPosition = mapPosition.Clone();
    }
}

/// <summary>A gimmick of a stage map, with the places where its floor effects are drawn.</summary>
public class Info : CloneObject<Info>
{
    public Data data = new();
    public List<MapPoint> maps = [];

    protected override void DeepCopy(Info clone)
    {
        clone.data = data.Clone;
        CloneList(maps, out clone.maps);
    }
}
