using Vector2 = System.Numerics.Vector2;

namespace Content.Composer;

/// <summary>A second-order filter with fixed coefficients, which processes both channels at once.</summary>
public struct Filter
{
    private readonly float b0, b1, b2, a1, a2;
    private Vector2 z1, z2;

    private Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        this.b0 = (float)(b0 / a0);
        this.b1 = (float)(b1 / a0);
        this.b2 = (float)(b2 / a0);
        this.a1 = (float)(a1 / a0);
        this.a2 = (float)(a2 / a0);
    }

    public Vector2 Next(Vector2 x)
    {
        var y = b0 * x + z1;
        z1 = b1 * x - a1 * y + z2;
        z2 = b2 * x - a2 * y;
        return y;
    }

    public static Filter LowPass(double frequency, double rate, double sharpness = 0.707)
    {
        var (cos, alpha) = Angle(frequency, rate, sharpness);
        return new Filter((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(double frequency, double rate, double sharpness = 0.707)
    {
        var (cos, alpha) = Angle(frequency, rate, sharpness);
        return new Filter((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Raises or lowers the frequencies around one by a number of decibels.</summary>
    public static Filter Peak(double frequency, double rate, double sharpness, double decibels)
    {
        var (cos, alpha) = Angle(frequency, rate, sharpness);
        double a = Math.Pow(10, decibels / 40);
        return new Filter(1 + alpha * a, -2 * cos, 1 - alpha * a, 1 + alpha / a, -2 * cos, 1 - alpha / a);
    }

    /// <summary>The two filters for measuring loudness (ITU-R BS.1770): one raises the treble, as a listener's head does, and one removes the bass.</summary>
    public static (Filter Head, Filter Bass) Hearing(double rate)
    {
        double k = Math.Tan(Math.PI * 1681.974450955533 / rate), q = 0.7071752369554196;
        double high = Math.Pow(10, 3.999843853973347 / 20), band = Math.Pow(high, 0.4996667741545416);
        var head = new Filter(high + band * k / q + k * k, 2 * (k * k - high), high - band * k / q + k * k, 1 + k / q + k * k,
            2 * (k * k - 1), 1 - k / q + k * k);
        k = Math.Tan(Math.PI * 38.13547087602444 / rate);
        q = 0.5003270373238773;
        double a0 = 1 + k / q + k * k;
        return (head, new Filter(a0, -2 * a0, a0, a0, 2 * (k * k - 1), 1 - k / q + k * k));
    }

    private static (double Cos, double Alpha) Angle(double frequency, double rate, double sharpness)
    {
        double angle = 2 * Math.PI * Math.Min(frequency, rate * 0.49) / rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * sharpness));
    }
}
