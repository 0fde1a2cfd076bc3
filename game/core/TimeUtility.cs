/// <summary>
/// The game's clock, which follows the server and not the device: the latest time that the server has sent, plus the real time since then. Dates are in the
/// time zone of <see cref="serverOffset"/>.
/// </summary>
public static class TimeUtility
{
    private static readonly GameTime gameTime = new ServerTime();

    private const int MaxShownDays = 90;

    /// <summary>
    /// The offset of the server's clock from UTC. It is Japan's unless the server sends another. The game's own servers use the time zone of their machine, so
    /// that a new day begins in the night of their players.
    /// </summary>
    public static TimeSpan serverOffset { get; set; } = TimeSpan.FromHours(9);

    public static void SetServerTime(DateTime time) => gameTime.SetServerTime(time);

    public static DateTime GetNow() => gameTime.GetNow();

    /// <summary>Returns true once in each second, for checks that are too slow for each frame.</summary>
    /// <param name="last">Stores the second of the last call.</param>
    public static bool IsNewSecond(ref DateTime last)
    {
        var before = last;
        last = GetNow();
        return last != before;
    }

    public static int GetNowTime() => GetUnixTime(ToUniversal(GetNow()));

    /// <summary>Converts a date of the server to UTC, independent of the device's time zone.</summary>
    public static DateTime ToUniversal(DateTime time) => Moved(time, -serverOffset);

    /// <summary>Returns the whole seconds from 1970 to a time, without converting its time zone.</summary>
    public static int GetUnixTime(DateTime time) => gameTime.GetUnixTime(time);

    /// <summary>Returns the date and time after the given number of seconds since 1970, without a time zone.</summary>
    public static DateTime GetDateTimeUTC(int unixTime) => new DateTime(1970, 1, 1).AddSeconds(unixTime);

    /// <summary>From the start of 2013 to the start of 2033 in Japan.</summary>
    public static bool isValidTime(int unixTime) => unixTime is >= 1356966000 and < 1988118001;

    public static bool IsDifferenceDay(DateTime time) => (GetNow() - time).TotalDays >= 1;

    public static bool IsOpenDateTime(DateTime open, DateTime end) => open <= GetNow() && end >= GetNow();

    /// <summary>An event without an end has the calendar's last day as its end.</summary>
    public static bool IsStandingEvent(DateTime end) => end.Date == GetStandingDate();

    public static DateTime GetStandingDate() => DateTime.MaxValue.Date;

    /// <summary>Converts a date of the server to the device's time zone.</summary>
    public static DateTime CalcTimeDifference(DateTime time)
    {
        var universal = DateTime.SpecifyKind(ToUniversal(time), DateTimeKind.Utc);
        return Moved(time, TimeZoneInfo.Local.GetUtcOffset(universal) - serverOffset);
    }

    /// <summary>The calendar's first and last day stand for "always" and "never", and aren't changed.</summary>
    private static DateTime Moved(DateTime time, TimeSpan way) =>
        time.Date == DateTime.MinValue || IsStandingEvent(time) ? time : time + way;

    /// <summary>How far the device's clock is currently ahead of the server's.</summary>
    [Offered]
    public static TimeSpan GetTimeDifference() => DeviceOptions.GetTimeZoneOffset() - serverOffset;

    /// <summary>Returns how long ago something was, in the largest unit.</summary>
    public static string GetDifferenceDate(DateTime time, string day_more, string day, string hour, string minute)
    {
        var span = GetNow() - time;
        if (span.Days > MaxShownDays) return Count(MaxShownDays, day_more);
        if (span.Days >= 1) return Count(span.Days, day);
        return span.Hours < 1 ? Count(span.Minutes, minute) : Count(span.Hours, hour);
    }

    /// <summary>Japanese and Korean units follow the number without a space.</summary>
    private static string Count(int number, string unit) => unit is [> '\u2fff', ..] ? $"{number}{unit}" : $"{number} {unit}";

    /// <summary>Returns how much time is left, in the largest unit. Only the text for minutes is a format.</summary>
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

    /// <summary>Returns how much time is left, in the largest unit. Empty for more than 99 days or less than a minute.</summary>
    public static string GetFixDate(DateTime time, string day, string hour, string minute) => (time - GetNow()) switch
    {
        { Days: > 99 } => "",
        { Days: >= 1 } span => (day ?? "").Fill(span.Days),
        { Hours: >= 1 } span => (hour ?? "").Fill(span.Hours),
        { Minutes: >= 1 } span => (minute ?? "").Fill(span.Minutes),
        _ => "",
    };
}
