namespace Tests.Core;

public class TimeTests
{
    private static readonly DateTime Noon = new(2020, 5, 1, 12, 0, 0);

    public TimeTests() => TimeUtility.SetServerTime(Noon);

    private sealed class Later : ServerTime
    {
        public Later(double seconds)
        {
            SetServerTime(Noon);
            elapsed_time_point -= seconds;
        }
    }

    [Fact]
    public void ClockCountsWholeSecondsFromTheServersTime()
    {
        Assert.Equal(Noon, TimeUtility.GetNow());
        Assert.Equal(Noon.AddSeconds(90), new Later(90.7).GetNow());
    }

    [Theory]
    [InlineData(90, 0, "90 day")]
    [InlineData(91, 0, "90 more")]
    [InlineData(0, 60, "1 hour")]
    [InlineData(0, 59, "59 minute")]
    [InlineData(0, 0.5, "0 minute")]
    public void ElapsedTimeIsShownInItsLargestUnit(int days, double minutes, string expected) =>
        Assert.Equal(expected, TimeUtility.GetDifferenceDate(Noon.AddDays(-days).AddMinutes(-minutes), "more", "day", "hour", "minute"));

    [Fact]
    public void ElapsedTimeHasNoSpacesInJapanese() => Assert.Equal("2日前", TimeUtility.GetDifferenceDate(Noon.AddDays(-2), "日以上前", "日前", "時間前", "分前"));

    [Theory]
    [InlineData(100, 0, 0, "90+", "")]
    [InlineData(91, 0, 0, "90+", "91 days")]
    [InlineData(2, 0, 1, "2d", "2 days")]
    [InlineData(0, 300, 2, "5h", "5 hours")]
    [InlineData(0, 30, 3, "30 min", "30 minutes")]
    [InlineData(0, 0.5, 3, "0 min", "")]
    public void RemainingTimeIsShownInItsLargestUnit(int days, double minutes, int kind, string forFriends, string fix)
    {
        // The clock may advance by a second during the test.
        var time = Noon.AddDays(days).AddMinutes(minutes).AddSeconds(10);
        Assert.Equal(kind, TimeUtility.FriendTimeType(time, null, null, null, null));
        Assert.Equal(forFriends, TimeUtility.FriendTimeData(time, "+", "d", "h", "{0} min"));
        Assert.Equal(fix, TimeUtility.GetFixDate(time, "{0} days", "{0} hours", "{0} minutes"));
    }

    [Fact]
    public void DatesAreInTheServersTimeOnEveryDevice()
    {
        var universal = DateTime.SpecifyKind(Noon - TimeUtility.serverOffset, DateTimeKind.Utc);
        Assert.Equal(TimeUtility.GetUnixTime(universal), TimeUtility.GetNowTime());
        Assert.Equal(universal.ToLocalTime().Ticks, TimeUtility.CalcTimeDifference(Noon).Ticks);
        Assert.Equal(DateTime.MaxValue, TimeUtility.CalcTimeDifference(DateTime.MaxValue));
    }

    /// <summary>A server inside the program uses the player's time zone, so its dates must not be converted twice.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-5)]
    public void DatesOfAServerInTheProgramAreInItsTimeZone(int offset)
    {
        var before = TimeUtility.serverOffset;
        TimeUtility.serverOffset = TimeSpan.FromHours(offset);
        try
        {
            var universal = DateTime.SpecifyKind(Noon.AddHours(-offset), DateTimeKind.Utc);
            Assert.Equal(universal.Ticks, TimeUtility.ToUniversal(Noon).Ticks);
            Assert.Equal(universal.ToLocalTime().Ticks, TimeUtility.CalcTimeDifference(Noon).Ticks);
            Assert.Equal(offset, Math.Round((Server.Clock.Now - DateTime.UtcNow).TotalHours));
        }
        finally { TimeUtility.serverOffset = before; }
    }

    [Fact]
    public void DatesRespectTheirBounds()
    {
        Assert.Equal([1, -1], new[] { 1, -0.5 }.Select(seconds => TimeUtility.GetUnixTime(new DateTime(1970, 1, 1).AddSeconds(seconds))));
        Assert.Equal([true, true, false, false], new[] { 1356966000, 1988118000, 1356965999, 1988118001 }.Select(TimeUtility.isValidTime));
        DateTime[] ends = [new(9999, 12, 31, 23, 59, 59), new(9999, 12, 30), new(9998, 12, 31)];
        Assert.Equal([true, false, false], ends.Select(TimeUtility.IsStandingEvent));
        Assert.True(TimeUtility.IsOpenDateTime(Noon, Noon.AddMinutes(1)));
        Assert.False(TimeUtility.IsOpenDateTime(Noon.AddMinutes(1), TimeUtility.GetStandingDate()));
        Assert.True(TimeUtility.IsDifferenceDay(Noon.AddDays(-1)) && !TimeUtility.IsDifferenceDay(Noon.AddDays(-1).AddMinutes(1)));
    }
}
