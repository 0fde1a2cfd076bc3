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

    [Fact]
    public async Task ReminderIsNotLateAfterTheComputerHasSlept()
    {
        bool before = Time.isCounted;
        Time.isCounted = true;
        try
        {
            var shown = Channel.CreateUnbounded<string>();
            new DesktopNotices(notice => shown.Writer.TryWrite(notice.title)).Schedule(new(1, TimeSpan.FromHours(1), "due", ""));
            Time.Sleep(TimeSpan.FromHours(1).TotalSeconds + 1);
            Assert.Equal("due", await shown.Reader.ReadAsync(TestContext.Current.CancellationToken).AsTask().WaitAsync(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken));
        }
        finally { Time.isCounted = before; }
    }
}
