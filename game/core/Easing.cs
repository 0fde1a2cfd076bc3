/// <summary>Easing curves over (elapsed time, begin, change, duration). Times beyond the duration extrapolate the curve.</summary>
public static class Easing
{
    public enum Equations
    {
        Linear,
        SineEaseIn, SineEaseOut, SineEaseInOut,
        QuadEaseIn, QuadEaseOut, QuadEaseInOut,
        CubicEaseIn, CubicEaseOut, CubicEaseInOut,
        QuartEaseIn, QuartEaseOut, QuartEaseInOut,
        QuintEaseIn, QuintEaseOut, QuintEaseInOut,
        ExpoEaseIn, ExpoEaseOut, ExpoEaseInOut,
        CircEaseIn, CircEaseOut, CircEaseInOut,
        ElasticEaseIn, ElasticEaseOut, ElasticEaseInOut,
        BackEaseIn, BackEaseOut, BackEaseInOut,
        BounceEaseIn, BounceEaseOut, BounceEaseInOut,
    }

    private const float pi_half = MathF.PI / 2;
    private const float pi_twice = MathF.PI * 2;
    private const float Overshoot = 1.70158f;

    private delegate float Curve(float t, float b, float c, float d);

    private static readonly Curve[] Curves =
    [
        Linear,
        SineEaseIn, SineEaseOut, SineEaseInOut,
        QuadEaseIn, QuadEaseOut, QuadEaseInOut,
        CubicEaseIn, CubicEaseOut, CubicEaseInOut,
        QuartEaseIn, QuartEaseOut, QuartEaseInOut,
        QuintEaseIn, QuintEaseOut, QuintEaseInOut,
        ExpoEaseIn, ExpoEaseOut, ExpoEaseInOut,
        CircEaseIn, CircEaseOut, CircEaseInOut,
        ElasticEaseIn, ElasticEaseOut, ElasticEaseInOut,
        BackEaseIn, BackEaseOut, BackEaseInOut,
        BounceEaseIn, BounceEaseOut, BounceEaseInOut,
    ];

    public static float Solution(Equations equations, float time, float from, float to, float animeTime)
    {
        if (time == 0 || animeTime == 0 || (uint)equations >= Curves.Length) return from;
        return Curves[(int)equations](time / animeTime, from, to - from, 1);
    }

    public static float Linear(float t, float b, float c, float d) => c * t / d + b;

    public static float SineEaseIn(float t, float b, float c, float d) => c - c * MathF.Cos(t / d * pi_half) + b;
    public static float SineEaseOut(float t, float b, float c, float d) => c * MathF.Sin(t / d * pi_half) + b;
    public static float SineEaseInOut(float t, float b, float c, float d) => Halves(SineEaseIn, SineEaseOut, t, b, c, d);

    public static float QuadEaseIn(float t, float b, float c, float d) => c * Power(t / d, 2) + b;
    public static float QuadEaseOut(float t, float b, float c, float d) => b - c * (t / d) * (t / d - 2);
    public static float QuadEaseInOut(float t, float b, float c, float d) => Halves(QuadEaseIn, QuadEaseOut, t, b, c, d);

    public static float CubicEaseIn(float t, float b, float c, float d) => c * Power(t / d, 3) + b;
    public static float CubicEaseOut(float t, float b, float c, float d) => c * (Power(t / d - 1, 3) + 1) + b;
    public static float CubicEaseInOut(float t, float b, float c, float d) => Halves(CubicEaseIn, CubicEaseOut, t, b, c, d);

    public static float QuartEaseIn(float t, float b, float c, float d) => c * Power(t / d, 4) + b;
    public static float QuartEaseOut(float t, float b, float c, float d) => b - c * (Power(t / d - 1, 4) - 1);
    public static float QuartEaseInOut(float t, float b, float c, float d) => Halves(QuartEaseIn, QuartEaseOut, t, b, c, d);

    public static float QuintEaseIn(float t, float b, float c, float d) => c * Power(t / d, 5) + b;
    public static float QuintEaseOut(float t, float b, float c, float d) => c * (Power(t / d - 1, 5) + 1) + b;
    public static float QuintEaseInOut(float t, float b, float c, float d) => Halves(QuintEaseIn, QuintEaseOut, t, b, c, d);

    public static float ExpoEaseIn(float t, float b, float c, float d) => t == 0 ? b : c * MathF.Pow(2, 10 * (t / d - 1)) + b;
    public static float ExpoEaseOut(float t, float b, float c, float d) => t == d ? b + c : c * (1 - MathF.Pow(2, -10 * t / d)) + b;
    public static float ExpoEaseInOut(float t, float b, float c, float d) => Halves(ExpoEaseIn, ExpoEaseOut, t, b, c, d);

    public static float CircEaseIn(float t, float b, float c, float d) => b - c * (MathF.Sqrt(1 - Power(t / d, 2)) - 1);
    public static float CircEaseOut(float t, float b, float c, float d) => c * MathF.Sqrt(1 - Power(t / d - 1, 2)) + b;
    public static float CircEaseInOut(float t, float b, float c, float d) => Halves(CircEaseIn, CircEaseOut, t, b, c, d);

    public static float ElasticEaseIn(float t, float b, float c, float d) =>
        t / d == 1 ? b + c : b - MathF.Pow(2, 10 * (t / d - 1)) * c * Swing(t / d - 1, d);
    public static float ElasticEaseOut(float t, float b, float c, float d) =>
        t / d == 1 ? b + c : MathF.Pow(2, -10 * t / d) * c * Swing(t / d, d) + c + b;
    public static float ElasticEaseInOut(float t, float b, float c, float d) => Halves(ElasticEaseIn, ElasticEaseOut, t, b, c, d);

    public static float BackEaseIn(float t, float b, float c, float d) => c * Power(t / d, 2) * ((Overshoot + 1) * t / d - Overshoot) + b;
    public static float BackEaseOut(float t, float b, float c, float d) =>
        c * (Power(t / d - 1, 2) * ((Overshoot + 1) * (t / d - 1) + Overshoot) + 1) + b;
    public static float BackEaseInOut(float t, float b, float c, float d) => Halves(BackEaseIn, BackEaseOut, t, b, c, d);

    public static float BounceEaseIn(float t, float b, float c, float d) => c - BounceEaseOut(d - t, 0, c, d) + b;
    public static float BounceEaseOut(float t, float b, float c, float d) => c * Bounce(t / d) + b;
    public static float BounceEaseInOut(float t, float b, float c, float d) => Halves(BounceEaseIn, BounceEaseOut, t, b, c, d);

    /// <summary>Uses one curve up to the middle, and the other one after it.</summary>
    private static float Halves(Curve first, Curve second, float t, float b, float c, float d) =>
        t < d / 2 ? first(2 * t, b, c / 2, d) : second(2 * t - d, b + c / 2, c / 2, d);

    private static float Power(float value, int exponent)
    {
        float result = value;
        for (int i = 1; i < exponent; i++) result *= value;
        return result;
    }

    private static float Swing(float u, float d)
    {
        float period = 0.3f * d;
        return MathF.Sin((u * d - period * 0.25f) * pi_twice / period);
    }

    private static float Bounce(float u) => u switch
    {
        < 0.363636f => 7.5625f * Power(u, 2),
        < 0.727272f => 7.5625f * Power(u - 0.545454f, 2) + 0.75f,
        < 0.90909f => 7.5625f * Power(u - 0.818181f, 2) + 0.9375f,
        _ => 7.5625f * Power(u - 0.954545f, 2) + 0.984375f,
    };
}
