/// <summary>Divides the time of a label into phases. Their lengths are given as ratios.</summary>
public partial class BattleLabelManager
{
    public static float EaseSin(float t) => MathF.Sin(MathF.PI * t / 2);

    public static float EaseCos(float t) => MathF.Cos(MathF.PI * t / 2);

    [Offered]
    public static float EaseRoundQuad(float t) => t < 0.5f ? 4 * t * t : (2 - 2 * t) * (2 - 2 * t);

    /// <summary>Returns a point on a circle of radius 0.5 that touches both axes.</summary>
    public static Vector2 EaseRotate(float t) => new(0.5f - 0.5f * MathF.Cos(2 * MathF.PI * t), 0.5f - 0.5f * MathF.Sin(2 * MathF.PI * t));

    /// <summary>The progress of each phase from 0 to 1, and whether the phase is running.</summary>
    public class PhaseTimer(int count)
    {
        public readonly float[] times = new float[count];
        public readonly bool[] inPhase = new bool[count];
    }

    public static PhaseTimer GetPhaseTimer(float t, int[] ratios)
    {
        var timer = new PhaseTimer(ratios.Length);
        for (int i = 0; i < ratios.Length; i++)
        {
            float start = StartOf(i, ratios), end = i == ratios.Length - 1 ? 1 : StartOf(i + 1, ratios);
            timer.times[i] = CalculatePhaseT(t, start, end);
            timer.inPhase[i] = start <= t && t <= end;
        }
        return timer;
    }

    public static float CalculatePhaseT(float t, float start, float end) =>
        end > start ? Math.Clamp((t - start) / (end - start), 0, 1) : t >= end ? 1 : 0;

    /// <summary>Returns false if a stop (a phase with a negative ratio) starts between the two times.</summary>
    public static bool IsStopPhase(float start, float end, int[] ratios)
    {
        for (int i = 0; i < ratios.Length; i++)
        {
            if (ratios[i] < 0 && StartOf(i, ratios) is var stop && start < stop && stop <= end) return false;
        }
        return true;
    }

    private static float StartOf(int phase, int[] ratios)
    {
        int before = 0, all = 0;
        for (int i = 0; i < ratios.Length; i++)
        {
            all += Math.Abs(ratios[i]);
            if (i < phase) before += Math.Abs(ratios[i]);
        }
        return (float)before / all;
    }
}
