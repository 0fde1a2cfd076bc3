using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>Notifications on the player's desktop. They only appear while the game is running.</summary>
internal sealed class DesktopNotices(Action<Notice> show = null) : INotices
{
    private readonly Dictionary<int, Timer> waiting = [];

    /// <summary>Checks the time every second, because timers stop while the computer sleeps.</summary>
    public void Schedule(Notice notice)
    {
        Cancel(notice.id);
        double due = Time.realNow + notice.delay.TotalSeconds;
        waiting[notice.id] = new Timer(timer =>
        {
            if (Time.realNow < due) return;
            ((Timer)timer).Dispose();
            (show ?? Show)(notice);
        });
        waiting[notice.id].Change(TimeSpan.Zero, TimeSpan.FromSeconds(1));
    }

    public void Cancel(int id)
    {
        if (waiting.Remove(id, out var timer)) timer.Dispose();
    }

    public void CancelAll()
    {
        foreach (int id in waiting.Keys.ToList()) Cancel(id);
    }

    /// <summary>Logs why the game can't start, and also shows it as a notification for players without a terminal.</summary>
    public static void Refuse(string reason)
    {
        Log.Error(reason);
        Show(new(0, TimeSpan.Zero, "Paper Scouts", reason));
    }

    /// <summary>
    /// Shows a notification. Its texts are passed as arguments or environment variables, never as a part of a command, because they may contain anything.
    /// </summary>
    private static void Show(Notice notice)
    {
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo("powershell.exe", ["-NoProfile", "-WindowStyle", "Hidden", "-Command", Toast])
            : OperatingSystem.IsMacOS()
                ? new("osascript", ["-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e",
                    "end run", notice.title, notice.message])
            : new("notify-send", ["--app-name", "Paper Scouts", "--", notice.title, notice.message]);
        (start.Environment["NOTICE_TITLE"], start.Environment["NOTICE_MESSAGE"], start.CreateNoWindow) = (notice.title, notice.message, true);
        try { Process.Start(start)?.Dispose(); }
        catch (Win32Exception exception) { Log.Warning($"the desktop can't show reminders: {exception.Message}"); }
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
