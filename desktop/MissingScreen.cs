using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Ends the program with a message if no window can be opened. Otherwise the library would only log a warning and then crash.</summary>
internal static unsafe class MissingScreen
{
    /// <summary>The errors for no screen, no OpenGL, and an unsupported version or format. The library can handle all others.</summary>
    private static readonly string[] Ends = ["GLFW: Failed to initialize", "GLFW: Error: 65550", "GLFW: Error: 65542", "GLFW: Error: 65543",
        "GLFW: Error: 65545"];

    private static bool isOpen;

    public static void Watch() => Raylib.SetTraceLogCallback(&Hear);

    /// <summary>Call this when the window is open. Later messages of the library are only logged, such as the reason why a driver rejects a shader.</summary>
    public static void EndWatch() => isOpen = true;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        Log.Warning(text);
        if (isOpen || !Ends.Any(text.Contains)) return;
        DesktopNotices.Refuse("No window can be opened: the game needs a screen (on Linux by X11 or Xwayland) and a driver for OpenGL 3.3.");
        Environment.Exit(1);
    }
}
