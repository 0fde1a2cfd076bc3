namespace Server;

/// <summary>The time in which the game's days begin and end, in whole seconds.</summary>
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

    /// <summary>Lets a test wait for tomorrow.</summary>
    public static TimeSpan Ahead { get; set; }
}
