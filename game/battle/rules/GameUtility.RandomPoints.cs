/// <summary>Random points in an area. The order of the draws is part of the rules.</summary>
public static partial class GameUtility
{
    /// <summary>Returns a random point to aim at, from which the area covers the given point.</summary>
    /// <param name="value">The distance from the centre, from 0 to 1. If negative, it is random, too.</param>
    public static Vector2 GetAutoRangeRandomPoint(CircleData circleInfo, Vector2 point, float value) =>
        point - circleInfo.OffsetToVector2() + circleInfo.type switch
        {
            Box => GetRandomBoxRange(circleInfo, value),
            Cross => GetRandomCrossRange(circleInfo, value),
            Hole => GetRandomHoleRange(circleInfo, value),
            _ => GetRandomCircleRange(circleInfo, value),
        };

    public static Vector2 GetRandomCircleRange(CircleData circleInfo, float value)
    {
        if (value < 0) value = GameManager.instance.RandomValue * 0.5f + 0.5f;
        var distance = value * circleInfo.width;
        if (distance >= 1) distance--; // safely inside
        return VectorRotate(new(0, -distance), (GameManager.instance.RandomValue - 0.5f) * circleInfo.param + circleInfo.circleAngle);
    }

    public static Vector2 GetRandomBoxRange(CircleData circleInfo, float value) =>
        RandomInBox(circleInfo.width, circleInfo.param, circleInfo.circleAngle, value);

    public static Vector2 GetRandomCrossRange(CircleData circleInfo, float value) => GameManager.instance.RandomBool
        ? RandomInBox(circleInfo.width, circleInfo.param, circleInfo.circleAngle, value)
        : RandomInBox(circleInfo.param, circleInfo.width, circleInfo.circleAngle, value);

    public static Vector2 GetRandomHoleRange(CircleData circleInfo, float value)
    {
        int inner = Math.Min(circleInfo.width, circleInfo.param), outer = Math.Max(circleInfo.width, circleInfo.param);
        if (value < 0) value = GameManager.instance.RandomValue;
        return VectorRotate(new(0, -(value * (outer - inner) + inner)), (GameManager.instance.RandomValue - 0.5f) * 360);
    }

    private static Vector2 RandomInBox(int width, int length, float angle, float value)
    {
        float across = GameManager.instance.RandomValue - 0.5f, along = GameManager.instance.RandomValue - 0.5f;
        if (value >= 0)
        {
            if (GameManager.instance.RandomBool) across = across < 0 ? -value : value;
            else along = along < 0 ? -value : value;
        }
        return VectorRotate(new(across * width, along * length), angle);
    }
}
