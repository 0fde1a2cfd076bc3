/// <summary>Easing curves for a time from 0 to 1.</summary>
public static partial class GameUtility
{
    private const float BackStrength = 1.70158f;

    public static float Lerp(float from, float to, float t) => from + (to - from) * t;

    public static float EaseInQuad(float t) => t * t;
    public static float EaseInCubic(float t) => t * t * t;
    public static float EaseInQuart(float t) => t * t * t * t;
    public static float EaseInQuint(float t) => t * t * t * t * t;
    public static float EaseInBack(float t) => t * t * ((BackStrength + 1) * t - BackStrength);

    public static float EaseOutQuad(float t) => 1 - EaseInQuad(1 - t);
    public static float EaseOutCubic(float t) => 1 - EaseInCubic(1 - t);
    public static float EaseOutQuart(float t) => 1 - EaseInQuart(1 - t);
    public static float EaseOutQuint(float t) => 1 - EaseInQuint(1 - t);
    public static float EaseOutBack(float t) => 1 - EaseInBack(1 - t);
    public static float EaseQuadRoundTrip(float t) => 1 - EaseInQuad(2 * t - 1);
    public static float EaseOctaRoundTrip(float t) => 1 - EaseInQuart(EaseInQuad(2 * t - 1));
    public static float EaseCircle(float t) => 0.5f - 0.5f * MathF.Cos(2 * MathF.PI * t);

    /// <summary>The scale of an object that wobbles after a rank-up.</summary>
    public static Vector3 RankUpLerpToVec3(float t) =>
        new(1 + 0.5f * MathF.Sin(2 * MathF.PI * EaseOutQuad(t)), 1 - 0.5f * (1 - t * t) * MathF.Sin(2 * MathF.PI * t), 1);
}

[Offered]
public static partial class GameUtility
{
    public static float EaseInOutQuad(float t) => t < 0.5f ? EaseInQuad(2 * t) * 0.5f : EaseOutQuad(2 * t - 1) * 0.5f + 0.5f;
    public static float EaseInOutCubic(float t) => t < 0.5f ? EaseInCubic(2 * t) * 0.5f : EaseOutCubic(2 * t - 1) * 0.5f + 0.5f;
    public static float EaseInOutQuart(float t) => t < 0.5f ? EaseInQuart(2 * t) * 0.5f : EaseOutQuart(2 * t - 1) * 0.5f + 0.5f;
    public static float EaseInOutQuint(float t) => t < 0.5f ? EaseInQuint(2 * t) * 0.5f : EaseOutQuint(2 * t - 1) * 0.5f + 0.5f;

    /// <summary>Slow in the middle.</summary>
    public static float EaseMiddleCubic(float t) => EaseInCubic(2 * t - 1) * 0.5f + 0.5f;

    // From 0 to 1 and back.
    public static float EaseLinearRoundTrip(float t) => t < 0.5f ? 2 * t : 2 * (1 - t);
    public static float EaseQuartRoundTrip(float t) => 1 - EaseInQuart(2 * t - 1);
}
