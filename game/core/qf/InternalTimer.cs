namespace QF;

/// <summary>Counts frames and seconds while its owner updates it. Rates can exceed 1.</summary>
public struct InternalTimer
{
    public float Timer { get; private set; }
    public int FrameCounter { get; private set; }

    /// <summary>The number of frames, converted to seconds.</summary>
    public readonly float GetFrameTimer => (float)FrameCounter / Time.FramesPerSecond;

    public void Update()
    {
        FrameCounter++;
        Timer += Time.delta;
    }

    public void Reset() => this = default;

    public readonly float GetRateTime(float time) => time <= 0 ? 1 : Timer / time;

    public readonly float GetRateTime(float time, float delay)
    {
        if (Timer - delay <= 0) return 0;
        return time <= 0 ? 1 : (Timer - delay) / time;
    }

    public readonly float GetRateFrame(int frames) => frames < 1 ? 1 : (float)FrameCounter / frames;
}
