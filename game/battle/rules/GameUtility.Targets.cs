/// <summary>Chooses one of several targets. Among equals, it is the first one.</summary>
public static partial class GameUtility
{
    /// <summary>Returns the nearest or the farthest target. The excluded one is only returned if there is no other.</summary>
    public static T GetTarget<T>(Vector2 position, IEnumerable<T> modules, T lastSelectOrNoUnit, bool near) where T : class, IModuleAccessor
    {
        T best = null;
        var bestValue = float.PositiveInfinity;
        var sawExcluded = false;
        foreach (var module in modules)
        {
            if (Equals(module, lastSelectOrNoUnit))
            {
                sawExcluded = true;
                continue;
            }
            var value = (module.mapPosition - position).lengthSquared * (near ? 1 : -1);
            if (value < bestValue) (best, bestValue) = (module, value);
        }
        return best ?? (sawExcluded ? lastSelectOrNoUnit : null);
    }

    public static T GetNearTarget<T>(Vector2 position, IEnumerable<T> modules, T lastSelectOrNoUnit) where T : class, IModuleAccessor =>
        GetTarget(position, modules, lastSelectOrNoUnit, true);

    public static T GetFarTarget<T>(Vector2 position, IEnumerable<T> modules, T lastSelectOrNoUnit) where T : class, IModuleAccessor =>
        GetTarget(position, modules, lastSelectOrNoUnit, false);

    public static T GetLowHPTarget<T>(Vector2 position, IEnumerable<T> modules) where T : class, IModuleAccessor => Lowest(modules, module => module.hp);

    public static T GetLowMaxHPTarget<T>(Vector2 position, IEnumerable<T> modules) where T : class, IModuleAccessor => Lowest(modules, module => module.maxHp);

    /// <summary>Returns the nearest target with the attribute that an enemy aims at or, if there is none, the nearest of all.</summary>
    public static T GetAttrNearTarget<T>(Vector2 position, int type, IEnumerable<T> modules, T lastSelectOrNoUnit) where T : class, IModuleAccessor
    {
        const int FirstAttribute = (int)AIPattern.AIType.Type.Attr1, LastAttribute = (int)AIPattern.AIType.Type.Attr5;
        if (type is >= FirstAttribute and <= LastAttribute)
        {
            var wanted = modules.Where(module => module.attribute == type - FirstAttribute + 1).ToList();
            if (wanted.Count > 0) return GetNearTarget(position, wanted, lastSelectOrNoUnit);
        }
        return GetNearTarget(position, modules, lastSelectOrNoUnit);
    }

    public static T GetCircleTarget<T>(bool minCircle, IEnumerable<T> modules, T exclusionModule) where T : class, IModuleAccessor =>
        Lowest(modules.Where(module => !Equals(module, exclusionModule)), module => minCircle ? module.range : -module.range);

    public static IModuleAccessor GetNearModule(Vector2 position, IModuleAccessor[] modules) =>
        GetTarget(position, modules.Where(module => module != null), null, true);

    /// <summary>Returns the unit that a touch refers to. The front unit has priority over all others.</summary>
    public static CharacterUnit GetTouchTarget(Vector2 position, CharacterUnit frontUnit, IEnumerable<CharacterUnit> units)
    {
        if (frontUnit != null && TouchDistance(frontUnit, position) < cTouchSqrtRadius) return frontUnit;
        CharacterUnit best = null;
        var nearest = cTouchSqrtRadius;
        foreach (var unit in units)
        {
            if (unit == frontUnit) continue;
            var distance = TouchDistance(unit, position);
            if (distance < nearest) (best, nearest) = (unit, distance);
        }
        return best;
    }

    /// <summary>Returns the box around the targets. The main target counts with its map position, all others with their displayed position.</summary>
    public static void GetTargetArea<T>(out Vector2 min, out Vector2 max, T mapTarget, IEnumerable<T> targets) where T : class, IModuleAccessor
    {
        min = new(float.PositiveInfinity, float.PositiveInfinity);
        max = -min;
        foreach (var target in targets)
        {
            var point = Equals(target, mapTarget) ? target.mapPosition : target.viewPosition;
            min = new(Math.Min(min.x, point.x), Math.Min(min.y, point.y));
            max = new(Math.Max(max.x, point.x), Math.Max(max.y, point.y));
        }
    }

    public static Vector2 GetAveragePoint<T>(T mapTarget, IEnumerable<T> targets) where T : class, IModuleAccessor
    {
        GetTargetArea(out var min, out var max, mapTarget, targets);
        return (min + max) * 0.5f;
    }

    private static float TouchDistance(CharacterUnit unit, Vector2 position)
    {
        var d = unit.mapPosition + cTouchUpOffset - position;
        return new Vector2(d.x, d.y * cTouchYMultiScale).lengthSquared;
    }

    private static T Lowest<T>(IEnumerable<T> modules, Func<T, int> key) where T : class, IModuleAccessor
    {
        T best = null;
        var lowest = int.MaxValue;
        foreach (var module in modules)
        {
            if (key(module) is var value && value < lowest) (best, lowest) = (module, value);
        }
        return best;
    }
}
