namespace Tests.Games;

public sealed class FilterTests
{
    private static bool[] All(int count) => [.. Enumerable.Repeat(true, count)];

    private static UnitFilter Make(Action<UnitFilter> change = null)
    {
        var filter = new UnitFilter();
        filter.SetAttributes(All(5));
        filter.SetRares(All(8));
        change?.Invoke(filter);
        return filter;
    }

    [Theory]
    [InlineData(7, 0, true)]
    [InlineData(8, 0, false)]
    [InlineData(90, 0, true)]
    [InlineData(7, 2, false)]
    public void RarityFilterIsSeparateForEachKindOfUnit(int rare, int kind, bool passes)
    {
        var unit = new Unit { attr = 1, rare = rare, type2 = kind };
        Assert.Equal(passes, Make().IsMeets(unit));
        Assert.False(new UnitFilter().IsMeets(unit));
    }

    [Fact]
    public void FilterChecksTypesOnlyUpToTheFirstGap()
    {
        var filter = Make(static filter => filter.types[3] = filter.types[0] = false);
        Assert.False(filter.IsMeets(new Unit { attr = 1, rare = 3, charaTypes = [3, 0, 5, 0, 0] }));
        Assert.True(filter.IsMeets(new Unit { attr = 1, rare = 3, charaTypes = [0, 4, 0, 0, 0] }));
        Assert.True(filter != Make() && Make() == Make() && filter != null);
    }
}
