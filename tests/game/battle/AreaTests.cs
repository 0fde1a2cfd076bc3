using static GameUtility;

namespace Tests.Battle;

/// <summary>The shapes of areas, the search for targets, attributes, and the totals of hit results.</summary>
public sealed class AreaTests : WorldTest
{
    private static CharacterUnit At(float x, float y)
    {
        var unit = new SceneObject("unit").Add<CharacterUnit>();
        unit.mapPosition = new(x, y);
        return unit;
    }

    [Theory]
    [InlineData(0, 100, 360, 0, "0,0 100,0 0,-100 70,-70 70,70 0,100 -70,-70 -100,0")]
    [InlineData(0, 100, 90, 0, "0,0 0,-100 -70,-70 70,-70")]
    [InlineData(0, 100, 90, 90, "0,0 100,0 70,-70 70,70")]
    [InlineData(1, 100, 200, 90, "0,0 100,0 -100,0")]
    [InlineData(2, 200, 40, 0, "0,0 100,0 0,-100 0,100 -100,0")]
    [InlineData(3, 50, 100, 0, "100,0 0,-100 70,-70 70,70 0,100 -70,-70 -100,0")]
    public void AreasIncludeTheirBorders(int type, int width, int param, int angle, string covered)
    {
        var area = new CircleData { type = type, width = width, param = param, circleAngle = angle };
        var points = "0,0 100,0 0,-100 70,-70 70,70 0,100 -70,-70 -100,0 -100,60 120,0".Split(' ');
        var hits = points.Where(point => IsRange(area, Point(point), Vector2.zero));
        Assert.Equal(covered.Split(' ').Order(), hits.Order());
    }

    private static Vector2 Point(string text) => new(float.Parse(text.Split(',')[0]), float.Parse(text.Split(',')[1]));

    [Fact]
    public void TargetSearchPrefersOthersToTheSearchingUnit()
    {
        var (self, near, far) = (At(0, 0), At(0, 10), At(30, 0));
        CharacterUnit[] all = [self, near, At(10, 0), far];
        Assert.Same(near, GetNearTarget(Vector2.zero, all, self));
        Assert.Same(far, GetFarTarget(Vector2.zero, all, self));
        Assert.Same(self, GetNearTarget(Vector2.zero, [self], self));
        Assert.Null(GetNearTarget(Vector2.zero, Array.Empty<CharacterUnit>(), self));
    }

    [Fact]
    public void AttributesBeatEachOtherInACircle()
    {
        Assert.Equal([1, 1, 1, 1, null], new[] { (1, 1), (4, 1), (3, 0), (2, 5), (0, 2) }.Select(pair => Factor(pair.Item1, pair.Item2)));
        (AttrTwice, AttrAlleviate) = (1.5f, 0.5f);
        Assert.Equal([1.5f, 1.5f, 1.5f, 1.5f, 0.5f], new[] { (1, 2), (3, 1), (4, 5), (5, 4), (2, 1) }.Select(pair => Factor(pair.Item1, pair.Item2)));
        Assert.Equal(1, AttributeConflict(2, 1, 1, true));
        (AttrTwice, AttrAlleviate) = (1, 1);
    }

    private static float? Factor(int attack, int defence) => AttributeConflict(attack, defence, 1, false);

    [Fact]
    public void LinkedHitsAreShownInOrderAndAbsorbedOnesAreSkipped()
    {
        var (attacker, partner) = (At(0, 0), At(1, 0));
        var result = new BattleCompute.ComputeResult
        {
            damage = new() { mainE = 100, subE = 20 },
            dmgBox = [new() { mainE = 5, isView = true }, null, new() { mainE = 7, exAtkUp = true }, new() { mainE = 9, calculate = false }],
        };
        result.followDamage[partner] = null;
        result.counterDmg[partner] = 130;
        Assert.Equal((262, 255, 130), (result.totalDamage, result.totalReport, result.maxDamage));
        Assert.Same(result.dmgBox[2], result.GetDamageResult(attacker));
        foreach (var hit in result.dmgBox.Where(hit => hit != null)) hit.isView = true;
        Assert.Same(result.damage, result.GetDamageResult(attacker));
        Assert.True(result.lastView);
    }

    [Fact]
    public void InterpolatedNumberCanChangeItsDirection()
    {
        CLerp way = 0.5f;
        way.next = 10;
        way.lerp = 0.5f;
        way.next = 0;
        Assert.Equal((5, 5, false), ((float)way, way.from, way.isEnd));
        way.start = 3;
        Assert.Equal((3, true), ((float)way, way.isEnd));
    }
}
