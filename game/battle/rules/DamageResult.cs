namespace BattleCompute;

/// <summary>One hit.</summary>
public class DamageResult
{
    /// <summary>Where the number that is shown begins, and what counts: attributes, relief and protection make the difference.</summary>
    public int mainS, mainE;
    /// <summary>The same for the second attribute.</summary>
    public int? subS, subE;
    public bool critical;
    /// <summary>It takes effect; invalidated and dodged ones don't.</summary>
    public bool calculate = true;
    public bool isView, isProtect, isBarrier, isLink;
    /// <summary>1 with the attribute's advantage, -1 with its disadvantage.</summary>
    public int attr;
    public bool exAtkUp;

    public int total => calculate ? mainE + (subE ?? 0) : 0;

    /// <summary>What the league is told.</summary>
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
