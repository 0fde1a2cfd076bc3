/// <summary>A boss whose picture is part of the map, and whose parts fight as units.</summary>
public abstract class BossBase(BossBase.Camp camp, int warningHpRate, int dangerHpRate)
{
    public enum Camp { Friend, Foe }

    public enum Parts { Invalid, Body, Destructible }

    public readonly Camp camp = camp;
    /// <summary>The percentages of its body's HP at which it looks hurt, and badly hurt.</summary>
    protected readonly int warningHpRate = warningHpRate, dangerHpRate = dangerHpRate;
    /// <summary>Null if the map has no picture of the boss. Then it only consists of its parts.</summary>
    protected MapObjSort bossMapObj;
    protected readonly List<CharacterUnit> bossUnits = [];

    [Offered]
    public static bool IsValidParts(Parts part) => part is Parts.Body or Parts.Destructible;

    public void Destroy()
    {
        bossMapObj = null;
        bossUnits.Clear();
    }
}
