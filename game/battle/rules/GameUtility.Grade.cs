/// <summary>
/// Finds the point at which an area covers a chosen target and as many others as possible. Among equally good points, the one nearest to the target is taken,
/// then the first in the grid, so that all devices choose the same.
/// </summary>
public static partial class GameUtility
{
    /// <summary>The number of steps in each direction of the grid.</summary>
    private const int cGradeWidth = 16, cGradeHeight = 16;

    /// <summary>Returns null if all points are equally good.</summary>
    public static Vector2? GradeSearchPoint(CircleData circleInfo, CharacterUnit baseTarget, IEnumerable<CharacterUnit> units) =>
        SearchPoint(circleInfo, baseTarget, point => point, units, out var isSelect) is { } best && isSelect ? best : null;

    /// <param name="convert">Moves a point to where the unit can go.</param>
    public static Vector2? LimitGradeSearchPoint(
        CircleData circleInfo, CharacterUnit baseTarget, Func<Vector2, Vector2> convert, IEnumerable<CharacterUnit> units) =>
        SearchPoint(circleInfo, baseTarget, convert ?? (point => point), units, out _);

    /// <param name="isSelect">Whether some points cover more units than others.</param>
    private static Vector2? SearchPoint(
        CircleData circleInfo, CharacterUnit baseTarget, Func<Vector2, Vector2> convert, IEnumerable<CharacterUnit> units, out bool isSelect)
    {
        isSelect = false;
        if (baseTarget == null || circleInfo.type is < Circle or > Hole) return null;
        var places = units.Select(unit => unit.mapPosition).ToList();
        if (!units.Contains(baseTarget)) return null;

        Vector2 target = baseTarget.mapPosition, offset = circleInfo.OffsetToVector2();
        Vector2? best = null;
        var (most, fewest, nearest) = (0, int.MaxValue, 0f);
        for (var i = 0; i < (cGradeWidth + 1) * (cGradeHeight + 1); i++)
        {
            var rates = new Vector2(i % (cGradeWidth + 1) / (float)cGradeWidth - 0.5f, i / (cGradeWidth + 1) / (float)cGradeHeight - 0.5f);
            var point = convert(target - offset + GridStep(circleInfo, rates));
            var centre = point + offset;
            if (!IsInside(target)) continue;

            var covered = places.Count(IsInside);
            var distance = (centre - target).lengthSquared;
            if (covered > most || covered == most && distance < nearest) (best, most, nearest) = (point, covered, distance);
            fewest = Math.Min(fewest, covered);

            bool IsInside(Vector2 place) =>
                Covers(circleInfo.type, centre, circleInfo.circleAngle, circleInfo.width, circleInfo.param, place);
        }
        isSelect = most > fewest;
        return best;
    }

    /// <summary>The grid is as wide as the area, or half as wide for a ring. A circle's width is its radius, so it counts twice.</summary>
    private static Vector2 GridStep(CircleData circleInfo, Vector2 rates)
    {
        var longer = Math.Max(circleInfo.width, circleInfo.param);
        return circleInfo.type switch
        {
            Box => VectorRotate(rates, circleInfo.circleAngle) * new Vector2(circleInfo.width, circleInfo.param),
            Cross => VectorRotate(rates, circleInfo.circleAngle) * longer,
            Hole => rates * longer,
            _ => rates * circleInfo.width * 2,
        };
    }
}
