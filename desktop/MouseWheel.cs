using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Vector2 = System.Numerics.Vector2;

namespace Desktop;

/// <summary>
/// Counts the steps of the mouse wheel. The window library only keeps the last one between two polls, so a fast wheel or a touchpad would scroll less far.
/// </summary>
internal static unsafe class MouseWheel
{
    private static bool isCounted;
    private static Vector2 turned;
    private static delegate* unmanaged[Cdecl]<nint, nint, byte*, int> convert;

    /// <summary>Call this when the window is open.</summary>
    public static void Watch()
    {
        nint display = OperatingSystem.IsLinux() ? glXGetCurrentDisplay() : 0;
        if (display == 0) return;
        convert = XESetWireToEvent(display, ButtonPress, &Receive);
        isCounted = true;
    }

    /// <summary>Adds steps that the library would lose. The first number is positive to the left, the second one upwards.</summary>
    public static void Add(Vector2 steps) => (turned, isCounted) = (turned + steps, true);

    /// <summary>Returns the steps since the last call, on the axis that has turned more.</summary>
    public static float TakeSteps()
    {
        var steps = isCounted ? turned : Raylib.GetMouseWheelMoveV();
        turned = default;
        return Math.Abs(steps.X) > Math.Abs(steps.Y) ? steps.X : steps.Y;
    }

    /// <summary>Receives each press of a mouse button from the X server. The buttons 4 to 7 are the directions of the wheel.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Receive(nint display, nint happening, byte* sent)
    {
        turned += sent[1] switch { 4 => Vector2.UnitY, 5 => -Vector2.UnitY, 6 => Vector2.UnitX, 7 => -Vector2.UnitX, _ => default };
        return convert(display, happening, sent);
    }

    private const int ButtonPress = 4; // a constant of X11

    [DllImport("libGL.so.1")] private static extern nint glXGetCurrentDisplay();
    [DllImport("libX11.so.6")] private static extern delegate* unmanaged[Cdecl]<nint, nint, byte*, int> XESetWireToEvent(nint display, int type,
        delegate* unmanaged[Cdecl]<nint, nint, byte*, int> convert);
}
