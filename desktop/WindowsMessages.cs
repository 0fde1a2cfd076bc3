using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Handles messages of Windows that the window library doesn't handle, or not completely.</summary>
internal static unsafe class WindowsMessages
{
    private static nint library;

    /// <summary>Call this when the window is open.</summary>
    public static void Watch()
    {
        if (OperatingSystem.IsWindows()) library = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), Procedure, &Receive);
    }

    [UnmanagedCallersOnly]
    private static nint Receive(nint window, uint message, nint value, nint place)
    {
        // Otherwise a long press on a touch screen would become a right click, and any other touch would only arrive when the finger is lifted.
        if (message == GestureQuestion) return NoLongPress;
        float steps = (short)(value >> 16) / 120f;
        if (message == Wheel) MouseWheel.Add(new(0, steps));
        if (message == SidewaysWheel) MouseWheel.Add(new(-steps, 0));
        return CallWindowProcW(library, window, message, value, place);
    }

    // Constants of Windows.
    private const int Procedure = -4, NoLongPress = 1;
    private const uint GestureQuestion = 0x2CC, Wheel = 0x20A, SidewaysWheel = 0x20E;

    [DllImport("user32")] private static extern nint SetWindowLongPtrW(nint window, int index, delegate* unmanaged<nint, uint, nint, nint, nint> procedure);
    [DllImport("user32")] private static extern nint CallWindowProcW(nint procedure, nint window, uint message, nint value, nint place);
}
