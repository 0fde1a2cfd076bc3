namespace Server;

/// <summary>The server's time, in whole seconds. The game's days begin and end with its dates.</summary>
internal static class Clock
{
    public static DateTime Now
    {
        get
        {
            var now = DateTime.SpecifyKind(DateTime.UtcNow + TimeUtility.serverOffset + Ahead, DateTimeKind.Unspecified);
            return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        }
    }

    /// <summary>Lets tests move the clock forward.</summary>
    public static TimeSpan Ahead { get; set; }
}
