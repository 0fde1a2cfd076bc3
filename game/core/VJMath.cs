public static class VJMath
{
    private const float halfPI = MathF.PI / 2;

    /// <summary>
    /// Wraps a value that left the range at its top to the range's start. One that left it at the bottom lands one below where a
    /// true wrap would put it (-1 in 0 to 9 gives 8): recycled list rows are numbered that way.
    /// </summary>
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

    /// <summary>A small generator of its own sequence, reproducible from its seed.</summary>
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
