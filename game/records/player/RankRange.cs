/// <summary>The curves of a range of player ranks.</summary>
public class RankRange
{
    public int startRank, endRank;
    public Exponent expParam = new(), staminaParam = new(), costParam = new();

    public Exponent this[int kind] => kind switch { 1 => staminaParam, 2 => costParam, _ => expParam };

    public RankRange Clone()
    {
        var clone = (RankRange)MemberwiseClone();
        clone.expParam = expParam.Clone();
        clone.staminaParam = staminaParam.Clone();
        clone.costParam = costParam.Clone();
        return clone;
    }
}
