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
    /// <summary>How long a click waits for it, in milliseconds; and how long once it has given back the key that ends a word: that may come first.</summary>
    private const int Patience = 500, ShortPatience = 100;

    private static long latestPress, endOfPatience;
    private static Happening latestClick;

    /// <summary>Somebody has clicked while he was composing a word, and it hasn't come yet.</summary>
    public static bool isEndingWord => Environment.TickCount64 < endOfPatience;

    /// <summary>A key has come that was struck with Ctrl, which may itself be given back only later.</summary>
    public static bool isCommand { get; private set; }

    /// <summary>Lets the window's library hear what has happened.</summary>
    public static void Poll()
    {
        isCommand = false;
        nint display = UIInput.selected != null && OperatingSystem.IsLinux() ? glXGetCurrentDisplay() : 0, window = 0;
        if (display != 0)
        {
            _ = XGetInputFocus(display, out window, out _);
            Watch(display, window);
        }
        Raylib.PollInputEvents();
        if (display != 0) _XUnregisterFilter(display, window, &Ask, 0);
        // X11's own drops an accent without a letter, and nothing comes. It keeps no second key.
        if (isEndingWord && latestClick.type != 0) EndWord(latestClick);
        latestClick.type = 0;
    }

    /// <summary>Whoever has come last is asked first, and nobody after him.</summary>
    private static void Watch(nint display, nint window) => _XRegisterFilterByType(display, window, KeyPress, ButtonPress, &Ask, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ask(nint display, nint window, Happening* happening, nint nothing)
    {
        var (type, time) = (happening->type, happening->time);
        _XUnregisterFilter(display, window, &Ask, nothing);
        if (type == ButtonPress) EndWord(latestClick = *happening);
        int isKept = XFilterEvent(happening, 0);
        Watch(display, window);
        if (type == KeyPress && isKept != 0) (happening->window, latestPress) = (0, time);
        else if (type == KeyPress)
        {
            isCommand |= (happening->modifiers & Control) != 0;
            bool isWord = happening->code == 0;
            endOfPatience = isWord ? 0 : Math.Min(endOfPatience, Environment.TickCount64 + ShortPatience);
            // Some input methods forget the time, and the library hears no key that seems older than its last press.
            if (time == 0) happening->time = ++latestPress;
        }
        return isKept;
    }

    /// <summary>An input method doesn't hear of clicks, and would keep the last syllable. Ctrl+M ends a word for all of them, and does nothing here.</summary>
    private static void EndWord(Happening click)
    {
        (click.type, click.modifiers, click.code) = (KeyPress, Control, XKeysymToKeycode(click.display, 'm'));
        endOfPatience = XFilterEvent(&click, 0) != 0 ? Environment.TickCount64 + Patience : 0;
    }

    private const int KeyPress = 2, ButtonPress = 4, Control = 4; // X11's own numbers

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Happening
    {
        [FieldOffset(0)] public int type;
        [FieldOffset(24)] public nint display;
        [FieldOffset(32)] public nint window;
        [FieldOffset(56)] public long time;
        [FieldOffset(80)] public int modifiers;
        [FieldOffset(84)] public int code;
    }

    private const string X11 = "libX11.so.6";

    [DllImport("libGL.so.1")] private static extern nint glXGetCurrentDisplay();
    [DllImport(X11)] private static extern int XGetInputFocus(nint display, out nint window, out int next);
    [DllImport(X11)] private static extern byte XKeysymToKeycode(nint display, nint symbol);
    [DllImport(X11)] private static extern int XFilterEvent(Happening* happening, nint window);
    [DllImport(X11)] private static extern void _XRegisterFilterByType(nint display, nint window, int first, int last,
        delegate* unmanaged[Cdecl]<nint, nint, Happening*, nint, int> filter, nint data);
    [DllImport(X11)] private static extern void _XUnregisterFilter(nint display, nint window,
        delegate* unmanaged[Cdecl]<nint, nint, Happening*, nint, int> filter, nint data);
}
