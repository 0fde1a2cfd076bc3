/// <summary>The points for battles in the arena.</summary>
public static class ArenaPoints
{
    public const uint ForDefeat = 5;

    private const uint Victory = 30, MostForStronger = 45;

    /// <summary>Returns more points the further the opponent is ahead.</summary>
    public static uint ForVictory(uint own, uint other) =>
        Victory + (other <= own ? 0 : Math.Min(MostForStronger, (uint)Math.Sqrt(other - own)));
}
