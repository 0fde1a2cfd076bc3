namespace BattleCompute;

/// <summary>One hit.</summary>
public class DamageResult
{
    /// <summary>The damage from which the displayed number starts, and the final damage after attributes, relief and protection.</summary>
    public int mainS, mainE;
    /// <summary>The same for the second attribute.</summary>
    public int? subS, subE;
    public bool critical;
    /// <summary>Whether the hit takes effect. Invalidated and dodged hits don't.</summary>
    public bool calculate = true;
    public bool isView, isProtect, isBarrier, isLink;
    /// <summary>1 if the attribute has an advantage, -1 if it has a disadvantage.</summary>
    public int attr;
    public bool exAtkUp;

    public int total => calculate ? mainE + (subE ?? 0) : 0;

    /// <summary>The damage for the league's report.</summary>
    public int report => exAtkUp ? 0 : total;

    public bool isHit => calculate && !isProtect && !isBarrier;

    [Offered]
    public bool isMaxDamage(ref int best)
    {
        if (exAtkUp || total <= best) return false;
        best = total;
        return true;
    }
}
