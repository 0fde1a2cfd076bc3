namespace Tests.Core;

public class EasingTests
{
    [Fact]
    public void EveryCurveRunsFromItsStartToItsEnd()
    {
        foreach (var curve in System.Enum.GetValues<Easing.Equations>())
        {
            Assert.Equal(10, Easing.Solution(curve, 0, 10, 30, 2));
            Assert.Equal(10, Easing.Solution(curve, 1, 10, 30, 0));
            Assert.Equal(10, Easing.Solution(curve, 0.00001f, 10, 30, 2), 0.1f);
            Assert.Equal(30, Easing.Solution(curve, 2, 10, 30, 2), 0.001f);
            // The two halves of a curve meet in the middle.
            if (curve.ToString().EndsWith("InOut")) Assert.Equal(20, Easing.Solution(curve, 1, 10, 30, 2), 0.03f);
        }
        Assert.Equal(10, Easing.Solution((Easing.Equations)31, 1, 10, 30, 2));
    }

    [Theory]
    [InlineData(Easing.Equations.Linear, 0.5f, 0.5f)]
    [InlineData(Easing.Equations.QuadEaseIn, 0.5f, 0.25f)]
    [InlineData(Easing.Equations.QuadEaseOut, 0.5f, 0.75f)]
    [InlineData(Easing.Equations.CubicEaseOut, 0.5f, 0.875f)]
    [InlineData(Easing.Equations.QuartEaseInOut, 0.25f, 0.03125f)]
    [InlineData(Easing.Equations.QuintEaseInOut, 0.75f, 0.984375f)]
    [InlineData(Easing.Equations.SineEaseOut, 0.5f, 0.70710678f)]
    [InlineData(Easing.Equations.ExpoEaseIn, 0.5f, 0.03125f)]
    [InlineData(Easing.Equations.CircEaseIn, 0.6f, 0.2f)]
    [InlineData(Easing.Equations.ElasticEaseOut, 0.15f, 1.35355339f)]
    [InlineData(Easing.Equations.BackEaseIn, 0.42f, -0.1000f)]
    [InlineData(Easing.Equations.BounceEaseOut, 0.5f, 0.765625f)]
    public void CurvesPassThroughKnownPoints(Easing.Equations curve, float time, float expected) =>
        Assert.Equal(expected, Easing.Solution(curve, time, 0, 1, 1), 0.0002f);
}
