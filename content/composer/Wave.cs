namespace Content.Composer;

/// <summary>One cycle of a steady sound. There is a version for each number of partials, so that high notes cause no aliasing.</summary>
public sealed class Wave
{
    private const int Size = 2048;

    private readonly float[][] turns;

    public Wave(IReadOnlyList<float> partials)
    {
        turns = new float[partials.Count][];
        for (int partial = 0; partial < partials.Count; partial++)
        {
            // Different phases keep the peaks low.
            double phase = partial * partial * 0.9;
            var turn = partial == 0 ? new float[Size + 1] : (float[])turns[partial - 1].Clone();
            for (int i = 0; i <= Size; i++) turn[i] += partials[partial] * (float)Math.Sin(2 * Math.PI * (partial + 1) * i / Size + phase);
            turns[partial] = turn;
        }
    }

    /// <summary>Returns the cycle for a frequency, with as many partials as the sample rate allows.</summary>
    public float[] For(double frequency, int rate) => turns[Math.Clamp((int)(rate * 0.46 / frequency), 1, turns.Length) - 1];

    /// <summary>Returns the value of a cycle at a phase from 0 to 1.</summary>
    public static float At(float[] turn, double phase) => Between(turn, turn, 0, phase);

    /// <summary>Returns the value of a mixture of two cycles. A share of 1 means only the second one.</summary>
    public static float Between(float[] turn, float[] other, float share, double phase)
    {
        double at = phase * Size;
        int i = (int)at;
        float part = (float)(at - i), one = turn[i] + (turn[i + 1] - turn[i]) * part;
        return one + (other[i] + (other[i + 1] - other[i]) * part - one) * share;
    }
}
