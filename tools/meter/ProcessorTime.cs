using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Speed;

/// <summary>The processor time that has been used, in milliseconds. On systems other than Linux, it is the elapsed time.</summary>
internal static unsafe class ProcessorTime
{
    private const int AllThreads = 2, ThisThread = 3;

    public static double ofThisThread => Read(ThisThread);

    /// <summary>Includes the threads of the driver, which draw the picture if there is no graphics card.</summary>
    public static double ofAllThreads => Read(AllThreads);

    private static double Read(int clock)
    {
        if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
        long* time = stackalloc long[2];
        _ = ReadClock(clock, time);
        return time[0] * 1e3 + time[1] / 1e6;
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, long* time);
}
