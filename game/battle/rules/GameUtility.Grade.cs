/// <summary>
/// Where an area covers a chosen target and as many others as possible. Among equally good points it is the one nearest to the target,
/// then the first of the grid, so that all machines choose alike. Finds none until it is built.
/// </summary>
public static partial class GameUtility
{
    /// <summary>Null when all points are equally good.</summary>
    public static Vector2? GradeSearchPoint(CircleData circleInfo, CharacterUnit baseTarget, IEnumerable<CharacterUnit> units) => null;

    /// <param name="convert">Moves a point to where the unit can go.</param>
    public static Vector2? LimitGradeSearchPoint(
        CircleData circleInfo, CharacterUnit baseTarget, Func<Vector2, Vector2> convert, IEnumerable<CharacterUnit> units) => null;
}
