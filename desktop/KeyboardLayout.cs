using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Finds the letter on a key. The window library names keys by their positions on a US keyboard, but the A of Ctrl+A is on another key of a French one.
/// </summary>
internal static unsafe class KeyboardLayout
{
    /// <summary>The names of the keys in the order of their codes, from the key 1.</summary>
    private const string Keys = "1234567890-=\0\0QWERTYUIOP[]\0\0ASDFGHJKL;'`\0\\ZXCVBNM,./";

    /// <summary>The codes of the key 1.</summary>
    private const int FirstOnWindows = 2, FirstOnLinux = 10;

    /// <summary>Returns the letter on a key in the current layout, or the key's own name if the layout has another alphabet or can't be read.</summary>
    public static char LetterOn(int key)
    {
        int place = Keys.IndexOf((char)key);
        if (place < 0) return (char)key;
        int letter = OperatingSystem.IsWindows() ? MapVirtualKeyW(place + FirstOnWindows, ToLetter)
            : OperatingSystem.IsLinux() ? ReadFromX11(place + FirstOnLinux) : 0;
        return char.IsAsciiLetter((char)letter) ? char.ToUpperInvariant((char)letter) : (char)key;
    }

    private static int ReadFromX11(int code)
    {
        byte* state = stackalloc byte[32]; // the first byte is the number of the current layout
        nint display = glXGetCurrentDisplay();
        return display != 0 && XkbGetState(display, AnyKeyboard, state) == 0 ? (int)XkbKeycodeToKeysym(display, (byte)code, state[0], 0) : 0;
    }

    private const int ToLetter = 1, AnyKeyboard = 0x100; // constants of Windows and X11

    [DllImport("user32")] private static extern int MapVirtualKeyW(int code, int kind);
    [DllImport("libGL.so.1")] private static extern nint glXGetCurrentDisplay();
    [DllImport("libX11.so.6")] private static extern int XkbGetState(nint display, int keyboard, byte* state);
    [DllImport("libX11.so.6")] private static extern nint XkbKeycodeToKeysym(nint display, byte code, int layout, int level);
}
