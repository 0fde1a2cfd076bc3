using Utility;

namespace Tests.Core;

public class RandomTests
{
    [Fact]
    public void MersenneTwisterMatchesThePublishedNumbers()
    {
        var random = new RandomMT(5489);
        Assert.Equal([3499211612, 581869302, 3890346734], Draws(random.GenrandInt32, 3));
        // The standard also names the 10,000th number for this seed, after many regenerations of the state.
        for (int i = 4; i < 10000; i++) random.GenrandInt32();
        Assert.Equal(4123659995, random.GenrandInt32());

        random.InitByArray([0x123, 0x234, 0x345, 0x456]);
        Assert.Equal([1067595299, 955945823, 477289528], Draws(random.GenrandInt32, 3));
    }

    [Fact]
    public void AllKindsOfDrawsUseTheSameNumbers()
    {
        Assert.Equal([2, 9, 2], Draws(() => 10, (random, max) => random.Next(max)));
        Assert.Equal([12, 19, 12], Draws(() => 20, (random, max) => random.Next(10, max)));
        Assert.Equal([true, false, true], Draws(() => 0, (random, _) => random.NextBool()));
        Assert.Equal([1791095845, -12091157, -1201197172], Draws(() => 0, (random, _) => random.Next()));

        var bytes = new byte[3];
        new RandomMT(1).NextBytes(bytes);
        Assert.Equal([unchecked((byte)(1791095845 >> 1)), unchecked((byte)(4282876139 >> 1)), unchecked((byte)(3093770124 >> 1))], bytes);
    }

    [Fact]
    public void FractionsStayWithinTheirBounds()
    {
        Assert.Equal((1f, 1d), (Drawing(uint.MaxValue).NextFloat(), Drawing(uint.MaxValue).NextDouble()));
        Assert.Equal(1f, Drawing(4294967168).NextFloat());
        Assert.True(Drawing(4294967167).NextFloat() < 1 && Drawing(4294967168).NextDouble() < 1);
        Assert.True(Drawing(uint.MaxValue).GenrandReal2() < 1);
        Assert.True(Drawing(uint.MaxValue).GenrandReal3() < 1 && Drawing(0).GenrandReal3() > 0);
        Assert.Equal((0.9f, 1.1f), (Drawing(0).Scattered(10), Drawing(uint.MaxValue).Scattered(10)));
    }

    [Fact]
    public void XorShiftMatchesItsKnownNumbers()
    {
        Assert.Equal([3701687786, 458299110, 2500872618, 3633119408, 516391518], Draws(new VJMath.XorShift(88675123).Rand, 5));
        Assert.Equal(10 + 3701687786 % 7, new VJMath.XorShift(88675123).Range(10, 17));
    }

    [Theory]
    [InlineData(12, 2)]
    [InlineData(10, 0)]
    [InlineData(9, 9)]
    [InlineData(-1, 8)]
    [InlineData(-10, 9)]
    public void RotateClampWraps(int value, int expected)
    {
        Assert.Equal(expected, VJMath.RotateClamp(value, 0, 9));
        Assert.Equal(expected, VJMath.RotateClamp((float)value, 0f, 9f));
        Assert.Equal(value, VJMath.RotateClamp(value, 9, 9));
    }

    private static T[] Draws<T>(Func<T> draw, int count) => Enumerable.Range(0, count).Select(_ => draw()).ToArray();

    private static T[] Draws<T>(Func<int> max, Func<RandomMT, int, T> draw)
    {
        var random = new RandomMT(1);
        return Draws(() => draw(random, max()), 3);
    }

    /// <summary>Creates a generator whose next draw is a given number, by reversing the steps from the state to the draw.</summary>
    private static RandomMT Drawing(uint number)
    {
        uint y = number ^ number >> 18;
        y ^= y << 15 & 0xEFC60000;
        uint x = y;
        for (int i = 0; i < 5; i++) x = y ^ x << 7 & 0x9D2C5680;
        y = x;
        for (int i = 0; i < 3; i++) x = y ^ x >> 11;
        var random = new RandomMT(0);
        random.GenrandInt32();
        random.mt[1] = x;
        return random;
    }
}
