public static class VJMath
{
    private const float halfPI = MathF.PI / 2;

    /// <summary>Wraps a value above the range to its start. A value below the range ends up one lower than expected: -1 in 0 to 9 gives 8.</summary>
    public static int RotateClamp(int value, int min, int max)
    {
        if (min >= max) return value;
        int count = max - min + 1;
        if (value > max) return min + (value - min) % count;
        if (value < min) return max - min - (min - value) % count;
        return value;
    }

    public static float RotateClamp(float value, float min, float max)
    {
        if (min >= max) return value;
        float count = max - min + 1;
        if (value > max) return min + (value - min) % count;
        if (value < min) return max - min - (min - value) % count;
        return value;
    }

    public static float LerpSin(float a, float b, float t) => Lerp(a, b, MathF.Sin(halfPI * t));
    public static float LerpOneMinusSin(float a, float b, float t) => Lerp(a, b, 1 - MathF.Sin(halfPI * t));
    public static float LerpCos(float a, float b, float t) => Lerp(a, b, MathF.Cos(halfPI * t));
    public static float LerpOneMinusCos(float a, float b, float t) => Lerp(a, b, 1 - MathF.Cos(halfPI * t));

    private static float Lerp(float a, float b, float s) => a + (b - a) * Math.Clamp(s, 0, 1);

    /// <summary>A small random number generator, reproducible from its seed.</summary>
    public sealed class XorShift(uint seed)
    {
        private uint x = 123456789, y = 362436069, z = 521288629, w = seed;

        public uint Rand()
        {
            uint t = x ^ x << 11;
            (x, y, z) = (y, z, w);
            return w ^= w >> 19 ^ t ^ t >> 8;
        }

        public uint Range(uint min, uint max) => min + Rand() % (max - min);
    }
}
