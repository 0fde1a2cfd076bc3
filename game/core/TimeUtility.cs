/// <summary>
/// The game's clock is the server's, whatever the device says: the last time it told plus the real seconds since. Its dates are
/// those of Japan.
/// </summary>
public static class TimeUtility
{
    private static readonly GameTime gameTime = new ServerTime();

    private const int MaxShownDays = 90;

    /// <summary>How far the server's clock is ahead of universal time. It keeps Japan's unless it tells another; ours keep that of their machine, so that the day changes at their players' night.</summary>
    public static TimeSpan serverOffset { get; set; } = TimeSpan.FromHours(9);

    public static void SetServerTime(DateTime time) => gameTime.SetServerTime(time);

    public static DateTime GetNow() => gameTime.GetNow();

    public static int GetNowTime() => GetUnixTime(ToUniversal(GetNow()));

    /// <summary>Turns a date of the server into universal time, wherever the device is.</summary>
    public static DateTime ToUniversal(DateTime time) => Moved(time, -serverOffset);

    /// <summary>Whole seconds from 1970 to a time, which is taken as it is, whatever its zone.</summary>
    public static int GetUnixTime(DateTime time) => gameTime.GetUnixTime(time);

    /// <summary>The date and time that many seconds after 1970 began, in no particular zone.</summary>
    public static DateTime GetDateTimeUTC(int unixTime) => new DateTime(1970, 1, 1).AddSeconds(unixTime);

    /// <summary>From the start of 2013 to the start of 2033 in Japan.</summary>
    public static bool isValidTime(int unixTime) => unixTime is >= 1356966000 and < 1988118001;

    public static bool IsDifferenceDay(DateTime time) => (GetNow() - time).TotalDays >= 1;

    public static bool IsOpenDateTime(DateTime open, DateTime end) => open <= GetNow() && end >= GetNow();

    /// <summary>The last day of the calendar marks an event without end.</summary>
    public static bool IsStandingEvent(DateTime end) => end.Date == GetStandingDate();

    public static DateTime GetStandingDate() => DateTime.MaxValue.Date;

    /// <summary>Turns a date of the server into one of the device's zone.</summary>
    public static DateTime CalcTimeDifference(DateTime time)
    {
        var universal = DateTime.SpecifyKind(ToUniversal(time), DateTimeKind.Utc);
        return Moved(time, TimeZoneInfo.Local.GetUtcOffset(universal) - serverOffset);
    }

    /// <summary>The calendar's ends stand for "never" and "always" and stay where they are.</summary>
    private static DateTime Moved(DateTime time, TimeSpan way) =>
        time.Date == DateTime.MinValue || IsStandingEvent(time) ? time : time + way;

    /// <summary>How far the device's clock is ahead of the server's at present.</summary>
    [Offered]
    public static TimeSpan GetTimeDifference() => DeviceOptions.GetTimeZoneOffset() - serverOffset;

    /// <summary>How long ago something was, in its largest unit.</summary>
    public static string GetDifferenceDate(DateTime time, string day_more, string day, string hour, string minute)
    {
        var span = GetNow() - time;
        if (span.Days > MaxShownDays) return Count(MaxShownDays, day_more);
        if (span.Days >= 1) return Count(span.Days, day);
        return span.Hours < 1 ? Count(span.Minutes, minute) : Count(span.Hours, hour);
    }

    /// <summary>Japanese and Korean units follow their number without a blank.</summary>
    private static string Count(int number, string unit) => unit is [> '\u2fff', ..] ? $"{number}{unit}" : $"{number} {unit}";

    /// <summary>How long something still takes, in its largest unit. Unlike the others the minutes' text is a format.</summary>
    public static string FriendTimeData(DateTime time, string day_more, string day, string hour, string minute)
    {
        var span = time - GetNow();
        return FriendTimeType(span) switch
        {
            0 => MaxShownDays + day_more,
            1 => span.Days + day,
            2 => span.Hours + hour,
            _ => (minute ?? "{0}").Fill(span.Minutes),
        };
    }

    /// <summary>0 for more than 90 days, 1 for days, 2 for hours, 3 for minutes.</summary>
    public static int FriendTimeType(DateTime time, string day_more, string day, string hour, string minute) =>
        FriendTimeType(time - GetNow());

    private static int FriendTimeType(TimeSpan span) => span switch
    {
        { Days: > MaxShownDays } => 0,
        { Days: >= 1 } => 1,
        { Hours: >= 1 } => 2,
        _ => 3,
    };

    /// <summary>How long something still takes, in its largest unit; nothing for more than 99 days or less than a minute.</summary>
    public static string GetFixDate(DateTime time, string day, string hour, string minute) => (time - GetNow()) switch
    {
        { Days: > 99 } => "",
        { Days: >= 1 } span => (day ?? "").Fill(span.Days),
        { Hours: >= 1 } span => (hour ?? "").Fill(span.Hours),
        { Minutes: >= 1 } span => (minute ?? "").Fill(span.Minutes),
        _ => "",
    };
}
