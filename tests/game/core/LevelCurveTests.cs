namespace Tests.Core;

public class LevelCurveTests
{
    [Theory]
    [InlineData(0, 1, 103, 5000, 9999)]
    [InlineData(128, 1, 2, 2500, 9999)]
    [InlineData(-128, 1, 203, 7499, 9999)]
    [InlineData(64, 1, 52, 3750, 9999)]
    public void PowerShapesTheCurve(int power, int first, int second, int middle, int last)
    {
        var curve = new Exponent { power = power };
        Assert.Equal([first, first, second, middle, last, last], new uint[] { 0, 1, 2, 50, 99, 200 }.Select(curve.GetValue));
    }

    [Fact]
    public void CurvesCanHaveStepsRoundingAndFallingValues()
    {
        var stepped = new Exponent { step = 5 };
        Assert.Equal((9590, 9999), (stepped.GetValue(98), stepped.GetValue(100)));

        var unit = new Exponent(100, 1000, 10, 0, 1, 10, true);
        Assert.Equal((100, 190, 1000), (unit.GetValue(1), unit.GetValue(2), unit.GetValue(10)));

        var falling = new Exponent(500, 100, 99, 0, 1, 1, false);
        Assert.Equal((500, 300, 100), (falling.GetValue(1), falling.GetValue(50), falling.GetValue(99)));

        Assert.Equal(7, new Exponent(7, 9, 1, 0, 1, 1, false).GetValue(5));
    }

    [Fact]
    public void InitializedParametersIgnoreLaterChanges()
    {
        var param = new ExponentParam(1, 2, 3);
        param.Initialize();
        param.e = 99;
        Assert.Equal((1, 2, 3), (param.GetS(), param.GetE(), param.GetP()));
        Assert.Equal(2, param.Clone().GetE());
        Assert.True(param == new ExponentParam(1, 99, 3) && param != new ExponentParam(1, 2, 3) && param != null);
        Assert.Equal("""{"s":1,"e":99,"p":3}""", Json.Write(param));
    }
}
