namespace Engine;

/// <summary>A point of a curve. The tangents (change per second) define the shape between two points.</summary>
public struct CurveKey(float time, float value, float inTangent = 0, float outTangent = 0)
{
    public float time = time, value = value, inTangent = inTangent, outTangent = outTangent;
}

/// <summary>A value that changes over time. Before the first key and after the last one it is constant.</summary>
[Serializable]
public sealed class Curve
{
    public CurveKey[] keys;

    [NotKept] private int last; // the index of the last key found: the next search starts there

    public Curve(params CurveKey[] keys) => this.keys = keys;

    public Curve() : this([]) { }

    /// <summary>Returns a straight line between two values.</summary>
    public static Curve Line(float fromTime, float from, float toTime, float to)
    {
        float slope = toTime == fromTime ? 0 : (to - from) / (toTime - fromTime);
        return new Curve(new CurveKey(fromTime, from, slope, slope), new CurveKey(toTime, to, slope, slope));
    }

    public float At(float time)
    {
        var points = keys;
        int end = points.Length - 1;
        if (end < 0) return 0;
        if (time <= points[0].time) return points[0].value;
        if (time >= points[end].time) return points[end].value;

        int i = last < end && points[last].time <= time ? last : 0;
        while (points[i + 1].time <= time) i++;
        last = i;

        ref readonly var a = ref points[i];
        ref readonly var b = ref points[i + 1];
        float span = b.time - a.time;
        if (float.IsInfinity(a.outTangent) || float.IsInfinity(b.inTangent)) return a.value; // a step
        float t = (time - a.time) / span, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * span * a.outTangent + (3 * t2 - 2 * t3) * b.value + (t3 - t2) * span * b.inTangent;
    }
}
