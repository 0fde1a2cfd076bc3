namespace Content;

/// <summary>The irregularities of paper. Both patterns repeat, but not visibly.</summary>
internal static class Fibres
{
    private const int Size = 512, Mask = Size - 1;

    private static readonly Lazy<float[]> Torn = new(() => Add((20, 1, 1), (40, .5f, 2), (102, .5f, 3)));
    private static readonly Lazy<float[]> Grained = new(() => Add((56, .2f, 4), (112, .1f, 5), (Size, .26f, 6)));

    /// <summary>How far a torn edge deviates, about -1 to 1. Each seed uses another part of the same pattern.</summary>
    public static ReadOnlySpan<float> TornRow(int y, int seed) => Torn.Value.AsSpan((y + 331 * seed & Mask) * Size, Size);

    public static int TornColumn(int x, int seed) => x + 197 * seed & Mask;

    public static float Grain(int x, int y) => Grained.Value[(y & Mask) * Size + (x & Mask)];

    /// <summary>Adds up layers of smooth noise, each with a number of hills per side and their height.</summary>
    private static float[] Add(params (int Count, float Height, int Seed)[] octaves)
    {
        var sum = new float[Size * Size];
        foreach (var (count, height, seed) in octaves)
        {
            var random = new Random(seed);
            var knots = new float[count * count];
            for (int i = 0; i < knots.Length; i++) knots[i] = height * (2 * random.NextSingle() - 1);
            for (int y = 0; y < Size; y++)
            {
                var (above, down) = Math.DivRem(y * count, Size);
                float v = Smooth(down / (float)Size);
                for (int x = 0; x < Size; x++)
                {
                    var (left, across) = Math.DivRem(x * count, Size);
                    float u = Smooth(across / (float)Size);
                    int right = (left + 1) % count, below = (above + 1) % count * count, here = above * count;
                    float high = knots[here + left] + (knots[here + right] - knots[here + left]) * u, low = knots[below + left] + (knots[below + right] - knots[below + left]) * u;
                    sum[y * Size + x] += high + (low - high) * v;
                }
            }
        }
        return sum;
    }

    private static float Smooth(float t) => t * t * (3 - 2 * t);
}
