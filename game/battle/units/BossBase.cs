/// <summary>A boss whose picture lies on the map, and whose parts fight as units.</summary>
public abstract class BossBase(BossBase.Camp camp, int warningHpRate, int dangerHpRate)
{
    public enum Camp { Friend, Foe }

    public enum Parts { Invalid, Body, Destructible }

    public readonly Camp camp = camp;
    /// <summary>The percentages of its body's HP from which it looks hurt, and badly hurt.</summary>
    protected readonly int warningHpRate = warningHpRate, dangerHpRate = dangerHpRate;
    /// <summary>Null where the map has none: then it is only its parts.</summary>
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
