namespace Content.Composer;

/// <summary>A filter whose frequency may change while it is used.</summary>
public struct SweepFilter
{
    private float g, damping, norm, s1, s2;

    public void Tune(double frequency, double rate, double sharpness)
    {
        g = (float)Math.Tan(Math.PI * Math.Min(frequency, rate * 0.45) / rate);
        damping = (float)(1 / sharpness);
        norm = 1 / (1 + g * (g + damping));
    }

    /// <summary>Returns the band around the frequency, at the level of the input, and everything below and above it.</summary>
    public (float Band, float Low, float High) Next(float x)
    {
        float high = (x - (g + damping) * s1 - s2) * norm;
        float band = g * high + s1, low = g * band + s2;
        s1 = g * high + band;
        s2 = g * band + low;
        return (band * damping, low, high);
    }
}
