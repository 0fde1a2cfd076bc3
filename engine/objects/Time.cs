using System.Diagnostics;

namespace Engine;

/// <summary>
/// The game counts frames: each lasts a sixtieth of a second, whatever the screen does. <see cref="scale"/> stretches scaled
/// time only. Real time goes on within a frame too.
/// </summary>
public static class Time
{
    public const int FramesPerSecond = 60;
    private const double FrameLength = 1.0 / FramesPerSecond;

    private static readonly Stopwatch Clock = Stopwatch.StartNew();

    /// <summary>The number of the current frame.</summary>
    public static int frame { get; private set; }

    /// <summary>How much quicker than usual scaled time goes; 0 holds it.</summary>
    public static float scale { get; set => field = Math.Max(0, value); } = 1;

    /// <summary>The scaled length of this frame in seconds.</summary>
    public static float delta { get; private set; }

    public static float unscaledDelta => (float)FrameLength;

    /// <summary>Scaled seconds since the start.</summary>
    public static double now { get; private set; }

    public static double unscaledNow => frame * FrameLength;

    /// <summary>Seconds on the wall clock since the start.</summary>
    public static double realNow => isCounted ? countedFrames * FrameLength : Clock.Elapsed.TotalSeconds;

    /// <summary>
    /// For tests: only frames are time, the wall clock's too, and each waits for the <see cref="Errands"/> of those before. So nothing depends on how
    /// quick a machine is.
    /// </summary>
    public static bool isCounted { get; set; }

    /// <summary>Goes on when the world begins anew, as a clock does.</summary>
    private static long countedFrames;

    /// <summary>For tests: the device has slept, so that no frame ran, while its clock went on.</summary>
    public static void Sleep(double seconds) => countedFrames += (long)(seconds * FramesPerSecond);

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
