/// <summary>The displayed progress of a bar. It follows the real progress by a fraction in each frame, and is only full when everything is done.</summary>
public sealed class BarProgress
{
    private const float Smoothness = 0.1f, Least = 0.001f;

    private float fromProgress;

    public void Reset() => fromProgress = 0;

    public float Follow(int done, int all)
    {
        float toProgress = Math.Clamp(all < 1 ? done : (float)done / all, 0, 1);
        fromProgress = done >= all ? toProgress : fromProgress + (toProgress - fromProgress) * Smoothness;
        return Math.Clamp(fromProgress, Least, done == all ? 1 : 1 - Least);
    }
}
