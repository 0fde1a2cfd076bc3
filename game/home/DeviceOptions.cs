/// <summary>What the game asks of the device.</summary>
public static partial class DeviceOptions
{
    /// <summary>How far the device's clock is ahead of universal time at present.</summary>
    public static TimeSpan GetTimeZoneOffset() => TimeZoneInfo.Local.GetUtcOffset(DateTime.Now);
}
