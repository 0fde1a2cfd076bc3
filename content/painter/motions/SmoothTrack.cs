namespace Content;

/// <summary>
/// A curve through all of its points that never overshoots. It is flat at each highest and lowest point, like the movement of a living thing.
/// </summary>
public sealed class SmoothTrack
{
    private readonly Engine.Curve curve;

    public SmoothTrack(List<(float Time, float Value)> points, bool loops)
    {
        int last = points.Count - 1;
        float[] slopes = [.. Enumerable.Range(0, last).Select(i => (points[i + 1].Value - points[i].Value) / (points[i + 1].Time - points[i].Time))];
        var keys = new CurveKey[points.Count];
        for (int i = 0; i <= last; i++)
        {
            bool isEnd = i == 0 || i == last;
            float before = i > 0 ? slopes[i - 1] : slopes[^1], after = i < last ? slopes[i] : slopes[0];
            float slope = (isEnd && !loops) || before * after <= 0 ? 0 : 2 * before * after / (before + after);
            keys[i] = new CurveKey(points[i].Time, points[i].Value, slope, slope);
        }
        curve = new Engine.Curve(keys);
    }

    public float At(float time) => curve.At(time);
}
