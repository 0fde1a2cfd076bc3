namespace Content.Composer;

/// <summary>One turn of a steady sound, kept once for each number of partials so that high notes never fold back.</summary>
public sealed class Wave
{
    private const int Size = 2048;

    private readonly float[][] turns;

    public Wave(IReadOnlyList<float> partials)
    {
        turns = new float[partials.Count][];
        for (int partial = 0; partial < partials.Count; partial++)
        {
            // Phases that spread out keep the peaks low.
            double phase = partial * partial * 0.9;
            var turn = partial == 0 ? new float[Size + 1] : (float[])turns[partial - 1].Clone();
            for (int i = 0; i <= Size; i++) turn[i] += partials[partial] * (float)Math.Sin(2 * Math.PI * (partial + 1) * i / Size + phase);
            turns[partial] = turn;
        }
    }

    /// <summary>The turn for a frequency, with the partials that the rate can carry.</summary>
    public float[] For(double frequency, int rate) => turns[Math.Clamp((int)(rate * 0.46 / frequency), 1, turns.Length) - 1];

    /// <summary>The turn's height at a phase from 0 to 1.</summary>
    public static float At(float[] turn, double phase) => Between(turn, turn, 0, phase);

    /// <summary>The height of a mixture of two turns; a share of 1 is all the other's.</summary>
    public static float Between(float[] turn, float[] other, float share, double phase)
    {
        double at = phase * Size;
        int i = (int)at;
        float part = (float)(at - i), one = turn[i] + (turn[i + 1] - turn[i]) * part;
        return one + (other[i] + (other[i + 1] - other[i]) * part - one) * share;
    }
}
