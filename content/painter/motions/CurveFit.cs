namespace Content;

/// <summary>Approximates many samples with a curve that has few keys.</summary>
public static class CurveFit
{
    public static Engine.Curve Fit(float[] samples, Func<int, float> timeOf, float tolerance, bool loops)
    {
        if (samples.Max() - samples.Min() <= tolerance) return new Engine.Curve(new CurveKey(0, samples[0]));
        int last = samples.Length - 1;
        var chosen = new SortedSet<int> { 0, last };
        Split(0, last);
        return new Engine.Curve([.. chosen.Select(Key)]);

        CurveKey Key(int at)
        {
            int before = at - 1, after = at + 1;
            if (loops && (at == 0 || at == last)) return Sloped(at, ((samples[1] - samples[0]) / Span(0) + (samples[last] - samples[last - 1]) / Span(last - 1)) / 2);
            before = Math.Max(before, 0);
            after = Math.Min(after, last);
            return Sloped(at, (samples[after] - samples[before]) / (timeOf(after) - timeOf(before)));
        }

        float Span(int from) => timeOf(from + 1) - timeOf(from);

        CurveKey Sloped(int at, float slope) => new(timeOf(at), samples[at], slope, slope);

        void Split(int from, int to)
        {
            var curve = new Engine.Curve(Key(from), Key(to));
            int worst = from;
            float error = tolerance;
            for (int i = from + 1; i < to; i++)
                if (Math.Abs(curve.At(timeOf(i)) - samples[i]) is var off && off > error) (worst, error) = (i, off);
            if (worst == from) return;
            chosen.Add(worst);
            Split(from, worst);
            Split(worst, to);
        }
    }

    /// <summary>Returns a curve for values that jump, with a key at each change.</summary>
    public static Engine.Curve Steps(float[] samples, Func<int, float> timeOf) =>
        new([.. Enumerable.Range(0, samples.Length).Where(i => i == 0 || samples[i] != samples[i - 1])
            .Select(i => new CurveKey(timeOf(i), samples[i], float.PositiveInfinity, float.PositiveInfinity))]);
}
