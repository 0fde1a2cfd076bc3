using System.Diagnostics;

namespace Desktop;

/// <summary>Determines how many frames of the game to run before the next image is drawn.</summary>
internal sealed class FrameClock
{
    private const int MostAtOnce = 4;

    /// <summary>
    /// The screen's refresh times vary slightly. While the clock is off by less than this number of frames, each image gets exactly one frame.
    /// </summary>
    private const double Tolerance = 0.75;

    private double due;
    private long last = Stopwatch.GetTimestamp();

    /// <summary>Waits until frames are due, and returns their number. With vertical sync, most of the time has passed already.</summary>
    /// <param name="meanwhile">Called repeatedly, at least once.</param>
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
            due = 0; // drops the rest, so that the game doesn't run too fast after a slow moment
            return MostAtOnce;
        }
        due -= frames;
        return frames;
    }
}
