using System.Threading.Channels;
using Desktop;

namespace Tests.OnDesktop;

public sealed class DesktopNoticesTests
{
    [Fact]
    public async Task EachReminderIsShownOnceUnlessCancelled()
    {
        var shown = Channel.CreateUnbounded<string>();
        var notices = new DesktopNotices(notice => shown.Writer.TryWrite(notice.title));
        notices.Schedule(new(1, TimeSpan.FromHours(1), "old", ""));
        notices.Schedule(new(1, TimeSpan.Zero, "new", ""));
        Assert.Equal("new", await shown.Reader.ReadAsync(TestContext.Current.CancellationToken));
        notices.Schedule(new(2, TimeSpan.FromMinutes(1), "taken back", ""));
        notices.CancelAll();
        notices.Schedule(new(3, TimeSpan.Zero, "last", ""));
        Assert.Equal("last", await shown.Reader.ReadAsync(TestContext.Current.CancellationToken));
    }
}
