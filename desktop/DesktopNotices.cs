using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>Reminders that the player's desktop shows, for as long as the game runs.</summary>
internal sealed class DesktopNotices(Action<Notice> show = null) : INotices
{
    private readonly Dictionary<int, Timer> waiting = [];

    public void Schedule(Notice notice)
    {
        Cancel(notice.id);
        waiting[notice.id] = new Timer(_ => (show ?? Show)(notice), null, notice.delay, Timeout.InfiniteTimeSpan);
    }

    public void Cancel(int id)
    {
        if (waiting.Remove(id, out var timer)) timer.Dispose();
    }

    public void CancelAll()
    {
        foreach (int id in waiting.Keys.ToList()) Cancel(id);
    }

    /// <summary>Says why nothing can be played, also to those who haven't begun in a terminal.</summary>
    public static void Refuse(string reason)
    {
        Log.Error(reason);
        Show(new(0, TimeSpan.Zero, "Paper Scouts", reason));
    }

    /// <summary>Words are only ever handed over as words: they come from texts.</summary>
    private static void Show(Notice notice)
    {
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo("powershell.exe", ["-NoProfile", "-WindowStyle", "Hidden", "-Command", Toast])
            : OperatingSystem.IsMacOS()
                ? new("osascript", ["-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e",
                    "end run", notice.title, notice.message])
            : new("notify-send", ["--app-name", "Paper Scouts", "--", notice.title, notice.message]);
        (start.Environment["NOTICE_TITLE"], start.Environment["NOTICE_MESSAGE"], start.CreateNoWindow) = (notice.title, notice.message, true);
        try { Process.Start(start)?.Dispose(); }
        catch (Win32Exception exception) { Log.Warning($"the desktop shows no reminders: {exception.Message}"); }
    }

    private const string Toast = """
        $manager = [Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
        $toast = $manager::GetTemplateContent(5)
        $lines = $toast.GetElementsByTagName('text')
        [void]$lines.Item(0).AppendChild($toast.CreateTextNode($env:NOTICE_TITLE))
        [void]$lines.Item(1).AppendChild($toast.CreateTextNode($env:NOTICE_MESSAGE))
        $manager::CreateToastNotifier('{1AC14E77-02E7-4E5D-B744-2EB1AE5198B7}\WindowsPowerShell\v1.0\powershell.exe').Show([Windows.UI.Notifications.ToastNotification]::new($toast))
        """;
}
