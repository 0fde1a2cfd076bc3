using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tests.OnDesktop;

/// <summary>A screen that nobody sees, so that window tests run anywhere and disturb no one.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process server;

    /// <summary>By which programs find it.</summary>
    public string name { get; }

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Else it begins anew whenever its last program has gone, and refuses the next one meanwhile.
        server = Process.Start(new ProcessStartInfo("Xvfb",
            "-displayfd 1 -screen 0 1600x1600x24 -nolisten tcp -noreset") { RedirectStandardOutput = true, RedirectStandardError = true });
        string display = server.StandardOutput.ReadLine();
        if (string.IsNullOrEmpty(display)) throw new InvalidOperationException("Xvfb has not started: " + server.StandardError.ReadToEnd());
        name = ":" + display;
        _ = SetEnvironment("DISPLAY", name, 1); // .NET keeps its own copy, which the native window doesn't read
        // The input method that is part of every X11 knows one word here.
        string word = Path.GetTempFileName();
        File.WriteAllText(word, "<a> <BackSpace> <b> : \"x\"\n");
        _ = SetEnvironment("XCOMPOSEFILE", word, 1);
        _ = SetEnvironment("XMODIFIERS", "@im=none", 1);
    }

    public void Dispose()
    {
        if (server == null) return;
        server.Kill();
        server.Dispose();
    }

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment([MarshalAs(UnmanagedType.LPUTF8Str)] string name, [MarshalAs(UnmanagedType.LPUTF8Str)] string value, int replaces);
}
