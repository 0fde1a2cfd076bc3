namespace BattleScript;

/// <summary>A chance, or a share of the HP.</summary>
public class Percent(float percent)
{
    public float percent = percent;
}

public class RatePer(float percent, float rate) : Percent(percent)
{
    public float rate = rate;
}

public class ValuePer(float percent, int value) : Percent(percent)
{
    public int value = value;
}
