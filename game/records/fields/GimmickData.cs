using static GameUtility;

namespace Gimmick;

/// <summary>The side that a field effect acts on: the player's units, the enemies, or both.</summary>
public enum Target { Defender, Attacker, All }

public enum Type
{
    Poison, ChakraDmg, ChangeBind, Bind, Damage, Heal, AttrBoost, Invalid, Barrier, ScapeGoat, ChakraHeal, ResetDebuff, RandomBuff,
    DamageReduce, RandomDebuff,
}

/// <summary>The definition of a field effect. A range below 1 isn't set.</summary>
public class Data : CloneObject<Data>
{
    public Target target = Target.All;
    public Type type;
    /// <summary>Whether the field effect covers the whole field.</summary>
    public bool floor;
    /// <summary>Whether the field effect ends after it has affected a unit, unless it repeats.</summary>
    public bool isTrap;
    public int mapGimmickId;
    /// <summary>If below 0, the field effect can't be destroyed.</summary>
    public int life = -1;
    /// <summary>The number of turns for which it stays. If it isn't set, the field effect stays until the end.</summary>
    public RandomInt turn = new();
    /// <summary>The number of turns until it appears for the first time, and until it appears again.</summary>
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

/// <summary>A field effect of a stage map, with the places where its floor effects are drawn.</summary>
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
