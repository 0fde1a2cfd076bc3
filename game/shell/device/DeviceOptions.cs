/// <summary>What the game asks of the device.</summary>
public static partial class DeviceOptions
{
    /// <summary>How far the device's clock is ahead of universal time at present.</summary>
    public static TimeSpan GetTimeZoneOffset() => TimeZoneInfo.Local.GetUtcOffset(DateTime.Now);

    /// <summary>1 for Android, 2 for everything else.</summary>
    public static int GetDeviceType() => OperatingSystem.IsAndroid() ? 1 : 2;
}
