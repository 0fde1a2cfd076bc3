/// <summary>Points drawn from an area. It is always its middle until it is built.</summary>
public static partial class GameUtility
{
    /// <summary>Where to aim so that the area lies around a point.</summary>
    /// <param name="value">How far out, from 0 to 1; below 0 it is drawn too.</param>
    public static Vector2 GetAutoRangeRandomPoint(CircleData circleInfo, Vector2 point, float value) => point - circleInfo.OffsetToVector2();
}
