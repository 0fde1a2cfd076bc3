using System.Diagnostics;

namespace Desktop;

/// <summary>Says how many frames of the game are due before the next picture.</summary>
internal sealed class FrameClock
{
    private const int MostAtOnce = 4;

    /// <summary>A screen's pictures never come quite evenly; as long as the clock is less than this far off, each shows one frame.</summary>
    private const double Tolerance = 0.75;

    private double due;
    private long last = Stopwatch.GetTimestamp();

    /// <summary>Waits until there are some; a screen that makes its programs wait has done so already.</summary>
    /// <param name="meanwhile">Done again and again, at least once.</param>
    public int Wait(Action meanwhile)
    {
        int frames = 0;
        while (true)
        {
            meanwhile();
            long now = Stopwatch.GetTimestamp();
            frames += Frames(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            if (frames * Screen.frameRate >= Time.FramesPerSecond) return frames;
            Thread.Sleep(1);
        }
    }

    public int Frames(double elapsedSeconds)
    {
        due += elapsedSeconds * Time.FramesPerSecond;
        int frames = Math.Abs(due - 1) < Tolerance ? 1 : Math.Max(0, (int)due);
        if (frames > MostAtOnce)
        {
            due = 0; // a slow moment must not end in a rush
            return MostAtOnce;
        }
        due -= frames;
        return frames;
    }
}
