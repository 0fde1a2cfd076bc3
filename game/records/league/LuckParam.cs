using static GameUtility;

namespace RTPvPChamp;

/// <summary>A value that grows in steps with a unit's luck.</summary>
public class LuckParam : CloneObject<LuckParam>
{
    public bool valid;
    public float value;
    /// <summary>Sorted by level.</summary>
    public Point[] points = [];

    public float GetRate(int level, float @default) =>
        valid ? points.TakeWhile(point => point.level <= level).Select(point => point.value).LastOrDefault(value) : @default;

    public int GetValue(int level, int @default) => valid ? (int)MathF.Round(GetRate(level, 0)) : @default;

    protected override void DeepCopy(LuckParam clone) => CloneArray(points, out clone.points);

    public class Point : CloneObject<Point>
    {
        public float value;
        public int level;
    }
}
