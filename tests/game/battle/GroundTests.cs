namespace Tests.Battle;

/// <summary>Where units may stand, and how they get around walls.</summary>
public sealed class GroundTests : WorldTest
{
    private readonly Map map = new SceneObject("map").Add<Map>();

    private void Lay(params string[] lines)
    {
        var layout = new MapArray();
        for (int y = 0; y < MapArray.Size; y++)
        {
            for (int x = 0; x < MapArray.Size; x++) layout[x, y] = y < lines.Length ? "#.exo+v_123456..".IndexOf(lines[y][x]) : (int)Map.Chip.Floor;
        }
        map.SetMapChip(layout);
    }

    [Fact]
    public void LayoutDefinesFloorsExitsAndStartPositions()
    {
        Lay("+..e..2....", ".++.v+...+.", "..+....+.x.", "..2........");
        Assert.Equal([new(0, 0), new(2, 3), new(2, 1), new(5, 1), new(9, 1), new(2, 2)], map.deployFloors);
        Assert.Equal((int)Map.Chip.Floor, map.GetMap(7, 2));
        Assert.Equal((new IVector2(4, 1), new IVector2(9, 2)), (map.GetVipPosition(), Assert.Single(map.exits)));
        Assert.Equal([new(3, 0)], map.GetEnterPositions(4));

        Assert.Equal((0, 0, true), (map.GetMap(11, 0), map.GetMap(-1, 3), map.isHit(0, 11)));
        Assert.Equal(0b11110100, map.GetHits(0, 0));
        Assert.Equal(map.GetMap(0, 0), map.GetMap(new Vector2(-30, 10)));
        Assert.Equal(new IVector2(-1, 0), Map.ToIntPosition(new(-30, 10)));
        Assert.Equal(((0, 1), (9, 10), (0, 0)), (Map.ToIntPositionRangeX(50), Map.ToIntPositionRangeX(760), Map.ToIntPositionRangeY(30)));
    }

    [Fact]
    public void WallsStopUnitsAndCornersPushThemAside()
    {
        Lay("...........", "...........", "...........", "...o.......");
        var rock = new Vector2(3 * Map.cGridX, 3 * Map.cGridY);
        Assert.Equal(new(-19, 0), map.isHitCircle(rock + new Vector2(-20, 50), 39));
        Assert.Equal(Vector2.zero, map.isHitCircle(rock + new Vector2(30, 50), 20));
        var aside = map.isHitCircle(rock + new Vector2(-10, -10), 20);
        Assert.True(aside.x < 0 && aside.x == aside.y);

        // Moving straight at the rock, the unit stops before it. At an angle, it slides along.
        Assert.Equal(-39, map.MoveCircle(rock + new Vector2(-100, 50), new(90, 0), 39).x + -100, 0.01f);
        Assert.Equal((61, 30), Rounded(map.MoveCircle(rock + new Vector2(-100, 30), new(90, 30), 39)));
        Assert.Equal(2, Map.GetCrossLineAndCircle(new(-10, 0), new(10, 0), Vector2.zero, 5).Count);
        Assert.False(Map.isCrossLineAndCircle(new(6, 0), new(10, 0), Vector2.zero, 5));
    }

    [Fact]
    public void UnitInsideARockMovesToTheNearestFreeGround()
    {
        const float Radius = 39, Step = 15;
        Lay("###########", "#.........#", "#..oo.....#", "#...o.....#", "#.........#", "#......o..#", "#.........#", "###########", "###########");
        var rocks = (from y in Enumerable.Range(0, 9) from x in Enumerable.Range(0, 11) where map.isHit(x, y) select new Vector2(x * Map.cGridX, y * Map.cGridY)).ToList();
        var points = (from y in Enumerable.Range(0, 63) from x in Enumerable.Range(0, 55) select new Vector2(x, y) * Step).ToList();
        float Room(Vector2 point) => rocks.Min(rock => Vector2.Distance(point,
            new(Math.Clamp(point.x, rock.x, rock.x + Map.cGridX), Math.Clamp(point.y, rock.y, rock.y + Map.cGridY))));
        var free = points.FindAll(point => Room(point) >= Radius);
        foreach (var point in points)
        {
            var way = map.FindWayOut(point, Radius);
            Assert.True(Room(point + way) > Radius - 1, $"{point} leads into {point + way}");
            Assert.True(way.length < free.Min(other => Vector2.Distance(point, other)) + 2, $"{point} leads too far, to {point + way}");
            Assert.False(map.isHit(point + map.MoveCircle(point, Vector2.zero, Radius)));
        }
    }

    private static (int, int) Rounded(Vector2 point) => ((int)MathF.Round(point.x), (int)MathF.Round(point.y));

    [Fact]
    public void FieldCoordinatesAreConvertedConsistently()
    {
        Assert.Equal(new(0, 383), GameManager.PositionToInMapArea(new(0, 500)));
        Assert.Equal(new[] { new IVector2(1, 0), new(20, 19), new(0, 0) },
            new Vector2[] { new(-375, -667), new(374, 382), new(-385, -677) }.Select(GameManager.AreaCenterToMapGrid));
        Assert.Equal(MapLoader.CellToScreen(0, 0, 1050), MapLoader.CellToScreen(31, 31, 1050));
        Assert.Equal(37.5f, MapLoader.CellToScreen(32, 0, 1050).x - MapLoader.CellToScreen(0, 0, 1050).x);
    }

    [Fact]
    public void PathsLeadAroundWalls()
    {
        Lay("###########", "#....#....#", "#....#....#", "#....o....#", "#....#....#", "###.#######", "#.........#", "#.........#",
            "#.........#", "#.........#", "#####.#####");
        var ways = new NavigationManager();
        Assert.False(ways.FindNavigationRoute(new IVector2(1, 1), new(2, 1)));
        ways.Init(map, false);
        Assert.True(ways.IsMovableNavigationDirect(new IVector2(1, 1), new(4, 4)));
        Assert.False(ways.IsMovableNavigationDirect(new IVector2(1, 1), new(9, 2)));
        Assert.True(ways.FindNavigationRoute(new IVector2(4, 1), new(6, 1)));
        Assert.Equal([(6, 1), (6, 2), (6, 3), (5, 3), (4, 3), (4, 2), (4, 1)], ways.path.Select(chip => (chip.x, chip.y)));
        Assert.False(ways.FindNavigationRoute(new IVector2(4, 6), new(5, 10)));
        ways.Init(map, true);
        Assert.True(ways.FindNavigationRoute(Map.ToPosition(new(4, 9)), Map.ToPosition(new(5, 10))));
        Assert.Equal(3, ways.path.Count);
    }
}
