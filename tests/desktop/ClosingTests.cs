using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tests.OnDesktop;

/// <summary>The program itself, on a screen of its own.</summary>
public sealed unsafe class ClosingTests
{
    private const int Patience = 60_000; // only for a test that fails
    private const int Left = 110, Top = 120;
    private const int ClientMessage = 33, IsViewable = 2; // X11's own numbers

    /// <summary>Only the program's own end writes down where the window stands. First its button ends it, then the system.</summary>
    [Fact]
    public void TheGameEndsWithItsWindowAndOpensWhereThatStood()
    {
        string folder = Directory.CreateTempSubdirectory("closed").FullName, silence = Path.Combine(folder, "asound.conf");
        File.WriteAllText(silence, "pcm.!default { type null }"); // no loudspeaker is missing, and none is heard
        using var screen = new VirtualScreen();
        nint display = XOpenDisplay(screen.name);
        foreach (bool isFirst in (bool[])[true, false])
        {
            using var game = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "PaperScouts"))
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
                Environment = { ["DISPLAY"] = screen.name, ["PAPERSCOUTS_DATA"] = folder, ["ALSA_CONFIG_PATH"] = silence },
            });
            try
            {
                nint window = 0;
                WindowState state = default;
                Assert.True(SpinWait.SpinUntil(() => TryFindWindow(display, out window, out state), Patience));
                if (isFirst)
                {
                    _ = XMoveWindow(display, window, Left, Top);
                    Close(display, window);
                    _ = XSync(display, 0);
                }
                else
                {
                    Assert.Equal((Left, Top), (state.x, state.y));
                    Process.Start("kill", ["-TERM", $"{game.Id}"]).WaitForExit();
                }
                Assert.True(game.WaitForExit(Patience));
                Assert.Equal(0, game.ExitCode);
            }
            finally { game.Kill(); }
        }
        _ = XCloseDisplay(display);
        Assert.DoesNotMatch("Warning|Error|The end", File.ReadAllText(Path.Combine(folder, "log.txt")));
        Directory.Delete(folder, recursive: true);
    }

    private static bool TryFindWindow(nint display, out nint window, out WindowState state)
    {
        _ = XQueryTree(display, XDefaultRootWindow(display), out _, out _, out nint* windows, out uint count);
        (window, state) = (0, default);
        for (int i = 0; i < count && state.visibility != IsViewable; i++)
        {
            window = windows[i];
            _ = XGetWindowAttributes(display, window, out state);
        }
        return state.visibility == IsViewable;
    }

    /// <summary>As its button does.</summary>
    private static void Close(nint display, nint window)
    {
        var message = new Message
        {
            type = ClientMessage, window = window, kind = XInternAtom(display, "WM_PROTOCOLS", 0), format = 32, wish = XInternAtom(display, "WM_DELETE_WINDOW", 0),
        };
        _ = XSendEvent(display, window, 0, 0, ref message);
    }

    [StructLayout(LayoutKind.Explicit, Size = 136)]
    private struct WindowState
    {
        [FieldOffset(0)] public int x;
        [FieldOffset(4)] public int y;
        [FieldOffset(92)] public int visibility;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Message
    {
        [FieldOffset(0)] public int type;
        [FieldOffset(32)] public nint window;
        [FieldOffset(40)] public nint kind;
        [FieldOffset(48)] public int format;
        [FieldOffset(56)] public nint wish;
    }

    private const string X11 = "libX11.so.6";

    [DllImport(X11)] private static extern nint XOpenDisplay([MarshalAs(UnmanagedType.LPUTF8Str)] string name);
    [DllImport(X11)] private static extern int XCloseDisplay(nint display);
    [DllImport(X11)] private static extern nint XDefaultRootWindow(nint display);
    [DllImport(X11)] private static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* windows, out uint count);
    [DllImport(X11)] private static extern int XGetWindowAttributes(nint display, nint window, out WindowState state);
    [DllImport(X11)] private static extern int XMoveWindow(nint display, nint window, int x, int y);
    [DllImport(X11)] private static extern nint XInternAtom(nint display, [MarshalAs(UnmanagedType.LPUTF8Str)] string name, int isOnlyOld);
    [DllImport(X11)] private static extern int XSendEvent(nint display, nint window, int isPassedOn, nint wanted, ref Message message);
    [DllImport(X11)] private static extern int XSync(nint display, int isQueueDropped);
}
