namespace Desktop;

/// <summary>
/// Reduces peaks that would be too loud for the sound device. It delays the sound a little, so that the gain is already lower when a peak comes.
/// </summary>
internal sealed class Limiter
{
    private const int Ahead = 128;
    private const float Ceiling = 0.78f, Recovery = 1 / (0.08f * AudioClip.Rate);

    /// <summary>Another peak up to this factor lower also keeps the gain down until it has passed.</summary>
    private const float Near = 1.1f;

    private readonly float[] waiting = new float[2 * Ahead];
    private float gain = 1, goal = 1, step;
    private int at, hold;

    /// <summary>Replaces a stereo sample by the limited one that is due.</summary>
    public void Pass(ref float left, ref float right, float level)
    {
        float peak = level * Math.Max(Math.Abs(left), Math.Abs(right)), wanted = peak > Ceiling ? Ceiling / peak : 1;
        if (wanted < goal)
        {
            step = Math.Max(step, (gain - wanted) / Ahead);
            goal = wanted;
        }
        if (wanted < 1 && wanted < goal * Near) hold = Ahead;
        else if (--hold < 0) goal += (1 - goal) * Recovery;
        if (gain > goal) gain = Math.Max(goal, gain - step);
        else (gain, step) = (goal, 0);
        (left, waiting[at]) = (waiting[at] * gain, left * level);
        (right, waiting[at + 1]) = (waiting[at + 1] * gain, right * level);
        at = (at + 2) % waiting.Length;
    }
}
