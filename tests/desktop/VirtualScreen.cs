using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tests.OnDesktop;

/// <summary>An invisible screen, so that tests with a window run on any machine and don't disturb its user.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process server;

    /// <summary>The value of DISPLAY for programs that use this screen.</summary>
    public string name { get; }

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Without -noreset, the server restarts when its last program has ended, and refuses connections meanwhile.
        server = Process.Start(new ProcessStartInfo("Xvfb",
            "-displayfd 1 -screen 0 1600x1600x24 -nolisten tcp -noreset") { RedirectStandardOutput = true, RedirectStandardError = true });
        string display = server.StandardOutput.ReadLine();
        if (string.IsNullOrEmpty(display)) throw new InvalidOperationException("Xvfb has not started: " + server.StandardError.ReadToEnd());
        name = ":" + display;
        _ = SetEnvironment("DISPLAY", name, 1); // .NET changes only its own copy of the environment, which native code doesn't read
        // Defines a single sequence of keys for the input method that is built into X11.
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
