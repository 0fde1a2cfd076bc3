using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Speed;

/// <summary>The time for which the processor has worked on this thread; where the system doesn't tell, the time on the clock.</summary>
internal static unsafe class ProcessorTime
{
    private const int ThisThread = 3;

    public static double milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            long* time = stackalloc long[2];
            _ = ReadClock(ThisThread, time);
            return time[0] * 1e3 + time[1] / 1e6;
        }
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, long* time);
}
