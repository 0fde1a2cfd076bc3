namespace Content;

public static class Noise
{
    /// <summary>Returns values from -1 to 1: random ones at regular distances, with smooth transitions between them.</summary>
    public static float[] Wave(Random random, int count, int every)
    {
        var knots = new float[count / every + 3];
        for (int i = 0; i < knots.Length; i++) knots[i] = 2 * random.NextSingle() - 1;
        var wave = new float[count];
        for (int i = 0; i < count; i++)
        {
            int knot = i / every;
            float t = i / (float)every - knot, smooth = t * t * (3 - 2 * t);
            wave[i] = knots[knot] + (knots[knot + 1] - knots[knot]) * smooth;
        }
        return wave;
    }
}
