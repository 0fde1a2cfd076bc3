using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Korean, Japanese and accents are typed through an input method, which keeps some keys to itself: Backspace takes back a part of a syllable,
/// Enter picks a word. On Linux the window's library tells of a key before the input method has answered. So while somebody writes, it is asked
/// first: a key that it keeps happens to no window, and one that it gives back comes again. On Windows the library does so itself.
/// </summary>
internal static unsafe class InputMethod
{
    private static long latest;

    /// <summary>Lets the window's library hear what has happened.</summary>
    public static void Poll()
    {
        bool isAsked = UIInput.selected != null && OperatingSystem.IsLinux();
        nint display = isAsked ? glXGetCurrentDisplay() : 0, window = 0;
        if (isAsked)
        {
            _ = XGetInputFocus(display, out window, out _);
            Watch(display, window);
        }
        Raylib.PollInputEvents();
        if (isAsked) _XUnregisterFilter(display, window, &Ask, 0);
    }

    /// <summary>Whoever has come last is asked first, and nobody after him.</summary>
    private static void Watch(nint display, nint window) => _XRegisterFilterByType(display, window, KeyPress, KeyPress, &Ask, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ask(nint display, nint window, Press* press, nint nothing)
    {
        long time = press->time;
        _XUnregisterFilter(display, window, &Ask, nothing);
        int isKept = XFilterEvent(press, 0);
        Watch(display, window);
        if (isKept != 0) (press->window, latest) = (0, time);
        else if (time == 0) press->time = ++latest; // some input methods forget it, and the library hears no key that is older than its last press
        return isKept;
    }

    private const int KeyPress = 2; // X11's own number

    [StructLayout(LayoutKind.Explicit)]
    private struct Press
    {
        [FieldOffset(32)] public nint window;
        [FieldOffset(56)] public long time;
    }

    private const string X11 = "libX11.so.6";

    [DllImport("libGL.so.1")] private static extern nint glXGetCurrentDisplay();
    [DllImport(X11)] private static extern int XGetInputFocus(nint display, out nint window, out int next);
    [DllImport(X11)] private static extern int XFilterEvent(Press* press, nint window);
    [DllImport(X11)] private static extern void _XRegisterFilterByType(nint display, nint window, int first, int last,
        delegate* unmanaged[Cdecl]<nint, nint, Press*, nint, int> filter, nint data);
    [DllImport(X11)] private static extern void _XUnregisterFilter(nint display, nint window,
        delegate* unmanaged[Cdecl]<nint, nint, Press*, nint, int> filter, nint data);
}
