using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Ends the program with a sentence where no window can be opened: the library would only warn and then crash.</summary>
internal static unsafe class MissingScreen
{
    public static void Watch() => Raylib.SetTraceLogCallback(&Hear);

    public static void EndWatch() => Raylib.SetTraceLogCallback(null);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (text.Contains("GLFW: Failed to initialize"))
        {
            Console.Error.WriteLine("No window can be opened: the game needs a screen and a driver for OpenGL 3.3.");
            Environment.Exit(1);
        }
        Log.Warning(text);
    }
}
