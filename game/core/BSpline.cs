/// <summary>A smooth curve that passes near its points. With only two points, it returns to the first one.</summary>
public sealed class BSpline
{
    private readonly Vector2[] points;

    public BSpline(List<Vector2> points)
    {
        this.points = points.Count switch
        {
            0 => [Vector2.zero, Vector2.zero, Vector2.zero],
            1 => [points[0], points[0], points[0]],
            2 => [points[0], points[1], points[0]],
            _ => [.. points],
        };
    }

    /// <summary>Returns the point of the curve after the given step.</summary>
    public Vector2 Interpolate(int step, int steps)
    {
        var last = points.Length - 1;
        var at = (float)step / steps * last;
        var sum = Vector2.zero;
        for (var i = (int)at - 1; i <= (int)at + 2; i++) sum += Weight(Math.Abs(at - i)) * points[Math.Clamp(i, 0, last)];
        return sum;
    }

    private static float Weight(float away) =>
        away <= 1 ? (3 * away * away * away - 6 * away * away + 4) / 6 : away <= 2 ? (2 - away) * (2 - away) * (2 - away) / 6 : 0;
}
