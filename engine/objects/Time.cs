using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The game's time. Each frame counts as a sixtieth of a second, regardless of the screen. <see cref="scale"/> only affects scaled time. Real time also passes
/// within a frame.
/// </summary>
public static class Time
{
    public const int FramesPerSecond = 60;
    private const double FrameLength = 1.0 / FramesPerSecond;

    private const int LinuxClock = 7, MacClock = 6; // CLOCK_BOOTTIME, and CLOCK_MONOTONIC as it is defined on a Mac

    private static readonly double Start = ReadClock();

    /// <summary>The number of the current frame.</summary>
    public static int frame { get; private set; }

    /// <summary>The speed of scaled time: 1 is normal, 0 stops it.</summary>
    public static float scale { get; set => field = Math.Max(0, value); } = 1;

    /// <summary>The scaled length of this frame in seconds.</summary>
    public static float delta { get; private set; }

    public static float unscaledDelta => (float)FrameLength;

    /// <summary>The scaled time since the start, in seconds.</summary>
    public static double now { get; private set; }

    /// <summary>The time of all frames since the start, in seconds. It stops while the computer sleeps.</summary>
    public static double unscaledNow => frame * FrameLength;

    /// <summary>The real time since the start, in seconds. It includes the time that the computer has slept.</summary>
    public static double realNow => isCounted ? countedFrames * FrameLength : ReadClock() - Start;

    /// <summary>
    /// For tests: time only passes by frames, even real time, and each frame waits for the <see cref="Errands"/> of the previous ones. So results don't depend
    /// on the machine's speed.
    /// </summary>
    public static bool isCounted { get; set; }

    /// <summary>Not reset by <see cref="Restart"/>, like a real clock.</summary>
    private static long countedFrames;

    /// <summary>For tests: advances the clock without running frames, as if the device had slept.</summary>
    public static void Sleep(double seconds) => countedFrames += (long)(seconds * FramesPerSecond);

    /// <summary>Returns the seconds since any moment. .NET's own clocks stop while the computer sleeps, except on Windows.</summary>
    private static unsafe double ReadClock()
    {
        if (OperatingSystem.IsWindows()) return Stopwatch.GetElapsedTime(0).TotalSeconds;
        long* time = stackalloc long[2]; // seconds and nanoseconds
        _ = ReadClock(OperatingSystem.IsMacOS() ? MacClock : LinuxClock, time);
        return time[0] + time[1] / 1e9;
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern unsafe int ReadClock(int clock, long* time);

    internal static void Advance()
    {
        if (isCounted) countedFrames++;
        frame++;
        delta = (float)FrameLength * scale;
        now += FrameLength * scale;
    }

    internal static void Restart()
    {
        frame = 0;
        now = 0;
        scale = 1;
        delta = 0;
    }
}
