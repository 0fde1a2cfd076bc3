/// <summary>
/// The shapes of areas. Up is the map's negative y: an angle of 0 points up, 90 to the positive x. The border belongs to the area. Search results keep the
/// order of the input.
/// </summary>
public static partial class GameUtility
{
    private const float ToRadians = 0.017453292f, ToDegrees = 57.29578f;

    /// <summary>The kinds of areas. Any other value is a circle, too.</summary>
    private const int Circle = 0, Box = 1, Cross = 2, Hole = 3;

    /// <summary>Rotates clockwise by an angle in degrees.</summary>
    public static Vector2 VectorRotate(Vector2 v, float rot) => rot == 0 ? v : VectorRotateRad(v, rot * ToRadians);

    public static Vector3 VectorRotateRad(Vector2 v, float rad) => VectorRotate(v, new Vector2(MathF.Sin(rad), MathF.Cos(rad)));

    /// <summary>Rotates by the angle between this direction and straight up.</summary>
    public static Vector2 VectorRotate(Vector2 v, Vector2 up) => new(v.x * up.y + v.y * up.x, v.y * up.y - v.x * up.x);

    public static bool IsHitCircle(Vector2 targetPosition, Vector2 basePosition, float rot, int length, float halfArc)
    {
        var d = targetPosition - basePosition;
        if (d.lengthSquared > length * length) return false;
        if (d == Vector2.zero || halfArc >= 180) return true;
        var v = VectorRotate(d.FlipY(), -rot);
        var angle = MathF.Atan2(v.x, v.y) * ToDegrees;
        return -halfArc <= angle && angle <= halfArc;
    }

    public static bool IsHitBox(Vector2 targetPosition, Vector2 basePosition, Vector2 normal, float width, float length)
    {
        var d = targetPosition - basePosition;
        return 2 * Math.Abs(Vector2.Dot(d, normal)) <= length && 2 * Math.Abs(Vector2.Dot(d, Across(normal))) <= width;
    }

    public static bool IsHitCross(Vector2 targetPosition, Vector2 basePosition, Vector2 normal, int width, int length) =>
        IsHitBox(targetPosition, basePosition, normal, length, width) || IsHitBox(targetPosition, basePosition, Across(normal), length, width);

    /// <summary>A ring.</summary>
    public static bool IsHitHole(Vector2 targetPosition, Vector2 basePosition, float rot, int max, int min)
    {
        var distance = (targetPosition - basePosition).lengthSquared;
        return min * min <= distance && distance <= max * max;
    }

    /// <summary>Whether an area around basePosition covers targetPosition.</summary>
    public static bool IsRange(CircleData circleInfo, Vector2 targetPosition, Vector2 basePosition) => Covers(
        circleInfo.type, basePosition + circleInfo.OffsetToVector2(), circleInfo.circleAngle, circleInfo.width, circleInfo.param, targetPosition);

    // ---- units in an area ---------------------------------------------------------------------------------------

    public static List<T> SearchRange_Simple<T>(CircleData circleInfo, Vector2 position, IEnumerable<T> modules) where T : IModuleAccessor =>
        SearchRange_Custom(circleInfo, position + circleInfo.OffsetToVector2(), circleInfo.circleAngle, modules);

    /// <summary>The same with an exact centre and its own angle.</summary>
    public static List<T> SearchRange_Custom<T>(CircleData circleInfo, Vector2 position, float rot, IEnumerable<T> modules) where T : IModuleAccessor =>
        Search(circleInfo.type, position, rot, circleInfo.width, circleInfo.param, modules);

    private static List<T> Search<T>(int type, Vector2 position, float rot, int width, int param, IEnumerable<T> modules) where T : IModuleAccessor
    {
        var covered = new List<T>();
        foreach (var module in modules)
        {
            if (Covers(type, position, rot, width, param, module.mapPosition)) covered.Add(module);
        }
        return covered;
    }

    /// <summary>Returns the units whose own attack reaches a point.</summary>
    public static List<CharacterUnit> SearchChainUnit(IEnumerable<CharacterUnit> units, Vector2 position, CircleData chainCircle = null) =>
        units.Where(unit => CanChain(unit) && IsRange(chainCircle ?? unit.attackInfo.circle, position, unit.mapPosition)).ToList();

    /// <summary>Returns the units whose own attack reaches one of the targets.</summary>
    public static List<CharacterUnit> SearchChainUnit<T>(IEnumerable<CharacterUnit> units, IEnumerable<T> targets, CircleData chainCircle = null)
        where T : IModuleAccessor =>
        units.Where(unit => CanChain(unit) && targets.Any(target => IsRange(chainCircle ?? unit.attackInfo.circle, target.mapPosition, unit.mapPosition)))
            .ToList();

    private static bool CanChain(CharacterUnit unit) => !unit.isBossParts && unit.buff.isNormalAttack();

    private static bool Covers(int type, Vector2 centre, float rot, int width, int param, Vector2 position) => type switch
    {
        Box => IsHitBox(position, centre, Facing(rot), width, param),
        Cross => IsHitCross(position, centre, Facing(rot), width, param),
        Hole => IsHitHole(position, centre, 0, Math.Max(width, param), Math.Min(width, param)),
        _ => IsHitCircle(position, centre, rot, width, param * 0.5f),
    };

    private static Vector2 Facing(float rot) => VectorRotate(new(0, 1), rot).FlipY();

    private static Vector2 Across(Vector2 normal) => new(normal.y, -normal.x);
}

[Offered]
public static partial class GameUtility
{
    public static List<T> SearchCircle<T>(Vector2 position, float rot, int param1, int param2, IEnumerable<T> modules) where T : IModuleAccessor =>
        Search(0, position, rot, param1, param2, modules);

    public static List<T> SearchBox<T>(Vector2 position, float rot, int param1, int param2, IEnumerable<T> modules) where T : IModuleAccessor =>
        Search(Box, position, rot, param1, param2, modules);

    public static List<T> SearchCross<T>(Vector2 position, float rot, int param1, int param2, IEnumerable<T> modules) where T : IModuleAccessor =>
        Search(Cross, position, rot, param1, param2, modules);

    public static List<T> SearchHole<T>(Vector2 position, float rot, int param1, int param2, IEnumerable<T> modules) where T : IModuleAccessor =>
        Search(Hole, position, rot, param1, param2, modules);
}
