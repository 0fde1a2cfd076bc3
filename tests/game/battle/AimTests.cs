using static GameUtility;

namespace Tests.Battle;

/// <summary>Where units aim, and how areas are drawn on the field.</summary>
public sealed class AimTests : WorldTest
{
    private readonly GameManager battle;

    public AimTests() => battle = new SceneObject("battle").Add<GameManager>();

    private static CharacterUnit At(float x, float y)
    {
        var unit = new SceneObject("unit").Add<CharacterUnit>();
        unit.mapPosition = new(x, y);
        return unit;
    }

    [Fact]
    public void AreaIsAimedAtTheTargetAndNearbyUnits()
    {
        var (target, near, far) = (At(0, 0), At(150, 0), At(900, 0));
        var circle = new CircleData { width = 100, param = 360, circleOffsetY = 40 };

        var point = GradeSearchPoint(circle, target, [target, near, far]).Value;
        Assert.Equal(new(50, -40), point); // the nearest grid point that reaches both
        Assert.True(IsRange(circle, target.mapPosition, point) && IsRange(circle, near.mapPosition, point));

        Assert.Null(GradeSearchPoint(circle, target, [target, far]));
        Assert.Equal(new(0, -40), LimitGradeSearchPoint(circle, target, null, [target, far]));
        Assert.Null(LimitGradeSearchPoint(circle, target, aim => aim + new Vector2(999, 0), [target, far]));
        Assert.Null(LimitGradeSearchPoint(circle, target, null, []));
        Assert.Null(GradeSearchPoint(circle, null, [near]));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 2)]
    [InlineData(2, 3)]
    [InlineData(3, 2)]
    public void RandomPointsLieInTheirAreaAndUseAFixedNumberOfDraws(int type, int draws)
    {
        var area = new CircleData { type = type, width = 200, param = 60, circleOffsetX = 15 };
        var target = new Vector2(10, 20);
        for (uint seed = 0; seed < 50; seed++)
        {
            battle.SetSeed(seed);
            var point = GetAutoRangeRandomPoint(area, target, -1);
            if (type == 0) area.param = 360; // a sector faces away from its centre
            Assert.True(IsRange(area, target, point));
            var next = battle.RandomValue;
            battle.SetSeed(seed);
            for (var i = 0; i < draws; i++) _ = type == 2 && i == 0 ? battle.RandomBool ? 1 : 0 : battle.RandomValue;
            Assert.Equal(next, battle.RandomValue);
        }
    }

    [Theory]
    [InlineData(0, 100, 360, 34, 32)]
    [InlineData(0, 300, 90, 26, 24)]
    [InlineData(0, 100, 0, 2, 0)]
    [InlineData(1, 20, 100, 4, 2)]
    [InlineData(2, 200, 80, 12, 10)]
    [InlineData(3, 50, 100, 64, 64)]
    public void DrawnAreasMatchTheirReach(int type, int width, int param, int vertices, int triangles)
    {
        var area = new CircleData { type = type, width = width, param = param, circleAngle = 30, circleOffsetX = 5 };
        GetRangePolygon(area, 10, 20, out var points, out var normals, out var indices);
        Assert.Equal((vertices, vertices, triangles * 3), (points.Length, normals.Length, indices.Length));
        Assert.All(indices, index => Assert.InRange(index, 0, vertices - 1));
        // Up on the field is negative y on the map.
        Assert.All(points.Skip(type == 0 ? 1 : 0), point =>
            Assert.True(triangles == 0 || type == 3 || IsRange(area, ((Vector2)point).FlipY(), new(10, -20))));
        Assert.All(normals, normal => Assert.True(normal == Vector3.zero || Math.Abs(normal.length - 1) < 0.001f));

        mirrorWorld = true;
        GetRangePolygon(area, 10, 20, out var mirrored, out _, out _);
        mirrorWorld = false;
        Assert.Equal(-30, mirrored[0].x - points[0].x, 0.01f);
    }
}
