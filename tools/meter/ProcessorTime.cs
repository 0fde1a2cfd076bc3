using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Speed;

/// <summary>For how many milliseconds processors have worked; where the system doesn't tell, the time on the clock.</summary>
internal static unsafe class ProcessorTime
{
    private const int AllThreads = 2, ThisThread = 3;

    public static double ofThisThread => Read(ThisThread);

    /// <summary>With those of the driver, which draw the picture where there is no graphics card.</summary>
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
