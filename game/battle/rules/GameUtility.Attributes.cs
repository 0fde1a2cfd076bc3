public static partial class GameUtility
{
    /// <summary>
    /// Returns the factor of an attribute against another one. 1 beats 2, 2 beats 3 and 3 beats 1; 4 and 5 beat each other. Null if the attack has no
    /// attribute.
    /// </summary>
    /// <param name="invalid">Whether to ignore a disadvantage.</param>
    public static float? AttributeConflict(int attack, int defence, float boost, bool invalid)
    {
        if (attack is < 1 or > 5) return null;
        if (defence is < 1 or > 5 || attack == defence || attack <= 3 != defence <= 3) return 1;
        if (attack > 3 || defence == attack % 3 + 1) return AttrTwice * boost;
        return invalid ? 1 : AttrAlleviate;
    }
}
