using System.Runtime.CompilerServices;

namespace Utility;

/// <summary>
/// The Mersenne Twister MT19937. The same seed gives the same numbers on every machine, if the same calls are made in the same order.
/// </summary>
public sealed class RandomMT
{
    private const int N = 624;
    private const int M = 397;
    private const uint MATRIX_A = 0x9908B0DF;
    private const uint UPPER_MASK = 0x80000000;
    private const uint LOWER_MASK = 0x7FFFFFFF;

    private const double ToClosedUnit = 1.0 / uint.MaxValue;
    private const double ToUnit = 1.0 / (1L << 32);

    public readonly uint[] mt = new uint[N];
    private int mti;

    public RandomMT() : this((uint)Environment.TickCount) { }

    public RandomMT(uint Seed) => InitGenrand(Seed);

    public void InitGenrand(uint Seed)
    {
        mt[0] = Seed;
        for (int i = 1; i < N; i++) mt[i] = 1812433253 * (mt[i - 1] ^ mt[i - 1] >> 30) + (uint)i;
        mti = N;
    }

    public void InitByArray(uint[] init_key)
    {
        InitGenrand(19650218);
        int i = 1, j = 0;
        for (int k = Math.Max(N, init_key.Length); k > 0; k--)
        {
            mt[i] = (mt[i] ^ (mt[i - 1] ^ mt[i - 1] >> 30) * 1664525) + init_key[j] + (uint)j;
            i = Following(i);
            j = (j + 1) % init_key.Length;
        }
        for (int k = N - 1; k > 0; k--)
        {
            mt[i] = (mt[i] ^ (mt[i - 1] ^ mt[i - 1] >> 30) * 1566083941) - (uint)i;
            i = Following(i);
        }
        mt[0] = 0x80000000;
    }

    private int Following(int i)
    {
        if (++i < N) return i;
        mt[0] = mt[N - 1];
        return 1;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public uint GenrandInt32()
    {
        if (mti >= N) Regenerate();
        uint y = mt[mti++];
        y ^= y >> 11;
        y ^= y << 7 & 0x9D2C5680;
        y ^= y << 15 & 0xEFC60000;
        return y ^ y >> 18;
    }

    private void Regenerate()
    {
        for (int k = 0; k < N - M; k++) mt[k] = mt[k + M] ^ Twisted(mt[k], mt[k + 1]);
        for (int k = N - M; k < N - 1; k++) mt[k] = mt[k + M - N] ^ Twisted(mt[k], mt[k + 1]);
        mt[N - 1] = mt[M - 1] ^ Twisted(mt[N - 1], mt[0]);
        mti = 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Twisted(uint word, uint next) => (word & UPPER_MASK | next & LOWER_MASK) >> 1 ^ (0 - (next & 1) & MATRIX_A);

    public int GenrandInt31() => (int)(GenrandInt32() >> 1);

    /// <summary>Returns any 32-bit number, including negative ones.</summary>
    public int Next() => (int)GenrandInt32();

    public int Next(int maxValue) => GenrandInt31() % maxValue;

    public int Next(int minValue, int maxValue) => minValue + GenrandInt31() % (maxValue - minValue);

    public bool NextBool() => (GenrandInt32() & 2) == 0;

    /// <summary>From 0 to 1, both included, because the largest numbers are rounded up to 1.</summary>
    public float NextFloat() => GenrandInt32() * (float)ToUnit;

    public float GenrandReal1f() => NextFloat();

    /// <summary>From 0 to 1, both included.</summary>
    public double NextDouble() => GenrandInt32() * ToClosedUnit;

    public double GenrandReal1() => NextDouble();

    /// <summary>From 0 up to but not including 1.</summary>
    public double GenrandReal2() => GenrandInt32() * ToUnit;

    /// <summary>Between 0 and 1, both excluded.</summary>
    public double GenrandReal3() => (GenrandInt32() + 0.5) * ToUnit;

    /// <summary>From 0 up to but not including 1, using all 53 bits of a double.</summary>
    public double GenrandRes53()
    {
        uint a = GenrandInt32() >> 5, b = GenrandInt32() >> 6;
        return (a * 67108864.0 + b) / 9007199254740992.0;
    }

    public void NextBytes(byte[] buffer)
    {
        for (int i = 0; i < buffer.Length; i++) buffer[i] = (byte)(GenrandInt32() >> 1);
    }

    /// <summary>Returns the mean of six random numbers from 0 to 1, which is mostly near the middle.</summary>
    public float Gaussian()
    {
        float sum = 0;
        for (int i = 0; i < 6; i++) sum += (float)NextDouble();
        return sum * 0.16666667f;
    }

    /// <summary>Returns a random factor that differs from 1 by no more than the given percentage.</summary>
    public float Scattered(float scattered)
    {
        float d = (float)(NextDouble() * 2 - 1);
        return d * scattered / 100 + 1;
    }

    /// <summary>Prints random numbers, to compare them with another implementation.</summary>
    public void Test()
    {
        InitByArray([0x123, 0x234, 0x345, 0x456]);
        for (int i = 0; i < 200; i++) Console.WriteLine(string.Join(' ', Enumerable.Range(0, 5).Select(_ => $"{GenrandInt32(),10}")));
        for (int i = 0; i < 200; i++) Console.WriteLine(string.Join(' ', Enumerable.Range(0, 5).Select(_ => $"{GenrandReal2():F8}")));
        InitGenrand(0x12345678);
        for (int i = 0; i < 100; i++) Console.WriteLine(GenrandInt32());
    }
}
