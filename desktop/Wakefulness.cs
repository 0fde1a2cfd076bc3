using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Prevents the screen from turning off, in a different way for each operating system. This ends with the program at the latest.</summary>
internal static unsafe class Wakefulness
{
    private static Process keeper;
    private static nint bus;

    public static void Begin()
    {
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(Continuous | NeedsDisplay);
        else if (OperatingSystem.IsMacOS()) keeper = Process.Start("caffeinate", ["-d", "-w", Environment.ProcessId.ToString()]);
        else if (NativeLibrary.TryLoad(BusLibrary, out _)) AskDesktop();
    }

    public static void End()
    {
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(Continuous);
        keeper?.Kill();
        keeper?.Dispose();
        keeper = null;
        if (bus == 0) return;
        dbus_connection_close(bus);
        dbus_connection_unref(bus);
        bus = 0;
    }

    /// <summary>Sends a request to the desktop over D-Bus. The screen stays on until the connection is closed.</summary>
    private static void AskDesktop()
    {
        bus = dbus_bus_get_private(SessionBus, 0);
        if (bus == 0) return;
        dbus_connection_set_exit_on_disconnect(bus, 0);
        nint message = dbus_message_new_method_call("org.freedesktop.ScreenSaver", "/org/freedesktop/ScreenSaver", "org.freedesktop.ScreenSaver", "Inhibit");
        byte* place = stackalloc byte[128]; // larger than the library's iterator
        dbus_message_iter_init_append(message, place);
        foreach (string text in (string[])["Paper Scouts", "a game is running"])
        {
            nint native = Marshal.StringToCoTaskMemUTF8(text);
            dbus_message_iter_append_basic(place, 's', &native);
            Marshal.FreeCoTaskMem(native);
        }
        dbus_connection_send(bus, message, 0);
        dbus_connection_flush(bus);
        dbus_message_unref(message);
    }

    private const uint Continuous = 0x80000000, NeedsDisplay = 2;
    private const int SessionBus = 0;
    private const string BusLibrary = "libdbus-1.so.3";

    [DllImport("kernel32")] private static extern uint SetThreadExecutionState(uint state);
    [DllImport(BusLibrary)] private static extern nint dbus_bus_get_private(int bus, nint error);
    [DllImport(BusLibrary)] private static extern void dbus_connection_set_exit_on_disconnect(nint connection, uint exits);
    [DllImport(BusLibrary)] private static extern nint dbus_message_new_method_call(string service, string path, string type, string method);
    [DllImport(BusLibrary)] private static extern void dbus_message_iter_init_append(nint message, byte* place);
    [DllImport(BusLibrary)] private static extern uint dbus_message_iter_append_basic(byte* place, int type, nint* value);
    [DllImport(BusLibrary)] private static extern uint dbus_connection_send(nint connection, nint message, nint serial);
    [DllImport(BusLibrary)] private static extern void dbus_connection_flush(nint connection);
    [DllImport(BusLibrary)] private static extern void dbus_connection_close(nint connection);
    [DllImport(BusLibrary)] private static extern void dbus_connection_unref(nint connection);
    [DllImport(BusLibrary)] private static extern void dbus_message_unref(nint message);
}
