namespace Tests.Engines;

public class FloatTests
{
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 1e-6f, false)]
    [InlineData(750, 750.0005f, true)]
    [InlineData(750, 750.01f, false)]
    [InlineData(-1, 1, false)]
    [InlineData(float.NaN, float.NaN, false)]
    public void IsCloseToIgnoresOnlyRoundingErrors(float a, float b, bool isClose) => Assert.Equal((isClose, isClose), (a.IsCloseTo(b), b.IsCloseTo(a)));
}
