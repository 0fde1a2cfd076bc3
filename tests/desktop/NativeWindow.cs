using System.Runtime.InteropServices;

namespace Tests.OnDesktop;

/// <summary>Controls the window on a virtual screen from outside of its program.</summary>
internal sealed unsafe class NativeWindow : IDisposable
{
    // Constants of X11.
    private const int KeyPress = 2, KeyRelease = 3, ButtonPress = 4, ButtonRelease = 5, PointerMotion = 6, ClientMessage = 33, IsViewable = 2, Control = 4;

    private readonly nint display;
    private readonly nint window;
    private nint latest;

    private NativeWindow(nint display, nint window) => (this.display, this.window) = (display, window);

    /// <summary>Waits until the screen shows a window.</summary>
    public static NativeWindow Find(VirtualScreen screen, int patience)
    {
        nint display = XOpenDisplay(screen.name), found = 0;
        if (SpinWait.SpinUntil(() => (found = Look(display)) != 0, patience)) return new(display, found);
        _ = XCloseDisplay(display);
        throw new TimeoutException("there is no window");
    }

    private static nint Look(nint display)
    {
        _ = XQueryTree(display, XDefaultRootWindow(display), out _, out _, out nint* windows, out uint count);
        for (int i = 0; i < count; i++)
        {
            if (XGetWindowAttributes(display, windows[i], out var state) != 0 && state.visibility == IsViewable) return windows[i];
        }
        return 0;
    }

    public (int x, int y) place
    {
        get
        {
            _ = XGetWindowAttributes(display, window, out var state);
            return (state.x, state.y);
        }
        set
        {
            _ = XMoveWindow(display, window, value.x, value.y);
            _ = XSync(display, 0);
        }
    }

    /// <summary>Closes the window like its close button.</summary>
    public void Close() => Send(new() { type = ClientMessage, kind = XInternAtom(display, "WM_PROTOCOLS", 0), format = 32, wish = XInternAtom(display, "WM_DELETE_WINDOW", 0) });

    /// <summary>Presses and releases a button in the same moment, as a touchpad does.</summary>
    public void Click(int button = 1)
    {
        Press(button);
        Release(button);
    }

    public void Press(int button = 1) => Send(new() { type = ButtonPress, button = button });
    public void Release(int button = 1) => Send(new() { type = ButtonRelease, button = button });

    /// <summary>Moves the pointer to a position relative to the window's upper left corner.</summary>
    public void Point(int x, int y) => Send(new() { type = PointerMotion, x = x, y = y });

    /// <summary>Presses and releases a key, which is given by its X11 name.</summary>
    public void Strike(string key, bool hasTime, bool isCommand = false)
    {
        foreach (bool isDown in (bool[])[true, false]) Turn(key, isDown, hasTime, isCommand);
    }

    /// <param name="isCommand">Whether Ctrl is held. No event is sent for Ctrl itself.</param>
    public void Turn(string key, bool isDown, bool hasTime = true, bool isCommand = false) => Send(new()
    {
        type = isDown ? KeyPress : KeyRelease, key = XKeysymToKeycode(display, XStringToKeysym(key)), time = hasTime ? ++latest : 0,
        modifiers = isCommand ? Control : 0,
    });

    private void Send(Message message)
    {
        message.window = window;
        _ = XSendEvent(display, window, 0, 0, ref message);
        _ = XSync(display, 0);
    }

    public void Dispose() => _ = XCloseDisplay(display);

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
        [FieldOffset(56)] public nint time;
        [FieldOffset(64)] public int x;
        [FieldOffset(68)] public int y;
        [FieldOffset(80)] public int modifiers;
        [FieldOffset(84)] public int button;
        [FieldOffset(84)] public int key;
    }

    private const string X11 = "libX11.so.6";

    [DllImport(X11)] private static extern nint XOpenDisplay([MarshalAs(UnmanagedType.LPUTF8Str)] string name);
    [DllImport(X11)] private static extern int XCloseDisplay(nint display);
    [DllImport(X11)] private static extern nint XDefaultRootWindow(nint display);
    [DllImport(X11)] private static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* windows, out uint count);
    [DllImport(X11)] private static extern int XGetWindowAttributes(nint display, nint window, out WindowState state);
    [DllImport(X11)] private static extern int XMoveWindow(nint display, nint window, int x, int y);
    [DllImport(X11)] private static extern nint XInternAtom(nint display, [MarshalAs(UnmanagedType.LPUTF8Str)] string name, int isOnlyOld);
    [DllImport(X11)] private static extern nint XStringToKeysym([MarshalAs(UnmanagedType.LPUTF8Str)] string name);
    [DllImport(X11)] private static extern byte XKeysymToKeycode(nint display, nint symbol);
    [DllImport(X11)] private static extern int XSendEvent(nint display, nint window, int isPassedOn, nint wanted, ref Message message);
    [DllImport(X11)] private static extern int XSync(nint display, int isQueueDropped);
}
