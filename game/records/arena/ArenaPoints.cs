/// <summary>What battles in the arena bring.</summary>
public static class ArenaPoints
{
    public const uint ForDefeat = 5;

    private const uint Victory = 30, MostForStronger = 45;

    /// <summary>The further the other is ahead, the more.</summary>
    public static uint ForVictory(uint own, uint other) =>
        Victory + (other <= own ? 0 : Math.Min(MostForStronger, (uint)Math.Sqrt(other - own)));
}
