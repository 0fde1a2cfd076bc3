using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>
/// Lets the input method handle keys first on Linux. It is used to type Korean, Japanese and accents, and handles some keys itself: Backspace removes a part of
/// a syllable, Enter selects a word. The window library reports such keys before the input method has responded. So while a text field has the focus, a filter
/// passes each key to the input method first: a key that it keeps is hidden from the library, and one that it returns arrives as a new event. On Windows the
/// library does this itself.
/// </summary>
internal static unsafe class InputMethod
{
    /// <summary>
    /// How long a click waits for the word that is being composed, in milliseconds. The shorter time applies once the input method has returned the key that
    /// ends the word, because this key may arrive before the word.
    /// </summary>
    private const int Patience = 500, ShortPatience = 100;

    private static long latestPress, endOfPatience;
    private static Happening latestClick;

    /// <summary>Whether the player has clicked while composing a word that hasn't arrived yet.</summary>
    public static bool isEndingWord => Environment.TickCount64 < endOfPatience;

    /// <summary>Whether a key was pressed together with Ctrl. The input method may return the Ctrl key itself only later.</summary>
    public static bool isCommand { get; private set; }

    /// <summary>Lets the window library process all new events.</summary>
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
        // X11's built-in input method discards an accent without a letter, so no word arrives. It doesn't keep a second Ctrl+M, and that ends the wait.
        if (isEndingWord && latestClick.type != 0) EndWord(latestClick);
        latestClick.type = 0;
    }

    /// <summary>Registers the filter. X11 only calls the one that was registered last.</summary>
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
            // Some input methods don't set the time, and the library ignores keys that seem older than the last key press.
            if (time == 0) happening->time = ++latestPress;
        }
        return isKept;
    }

    /// <summary>
    /// Sends Ctrl+M to the input method, which isn't notified of clicks and would keep the last syllable. All input methods end the word then, and the game
    /// ignores this key.
    /// </summary>
    private static void EndWord(Happening click)
    {
        (click.type, click.modifiers, click.code) = (KeyPress, Control, XKeysymToKeycode(click.display, 'm'));
        endOfPatience = XFilterEvent(&click, 0) != 0 ? Environment.TickCount64 + Patience : 0;
    }

    private const int KeyPress = 2, ButtonPress = 4, Control = 4; // constants of X11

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
