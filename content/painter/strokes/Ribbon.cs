using SkiaSharp;

namespace Content;

/// <summary>Shapes that follow a line: ink strokes, bands, strips of cloth.</summary>
public static class Ribbon
{
    /// <summary>Returns an ink stroke that is broad in the middle and runs out at both ends.</summary>
    public static SKPath Stroke(IReadOnlyList<Knot> line, float width) =>
        Along(line, t => width / 2 * (.12f + .88f * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * t)), .7f)));

    public static SKPath Stroke(string line, float width) => Stroke(Knot.Parse(line), width);

    public static SKPath Band(IReadOnlyList<Knot> line, float width) => Along(line, _ => width / 2);

    public static SKPath Band(string line, float width) => Band(Knot.Parse(line), width);

    /// <summary>Returns the outline of a stroke. The function gives half of its width from the start (0) to the end (1).</summary>
    public static SKPath Along(IReadOnlyList<Knot> line, Func<float, float> halfWidth)
    {
        var (left, right) = Sides(line, halfWidth, 8);
        return Curve.Closed([.. left, .. right.Reverse()]);
    }

    /// <summary>Returns a strip of cloth with a swallow-tailed end.</summary>
    public static SKPath Tail(IReadOnlyList<Knot> line, float startWidth, float endWidth)
    {
        var (left, right) = Sides(line, t => startWidth + (endWidth - startWidth) * t, 4);
        int last = left.Length - 1;
        var notch = new Knot((left[last - 2].X + right[last - 2].X) / 2, (left[last - 2].Y + right[last - 2].Y) / 2, true);
        foreach (var side in new[] { left, right })
        {
            side[0] = side[0] with { Sharp = true };
            side[last] = side[last] with { Sharp = true };
        }
        return Curve.Closed([.. left, notch, .. right.Reverse()]);
    }

    private static (Knot[] Left, Knot[] Right) Sides(IReadOnlyList<Knot> line, Func<float, float> halfWidth, int steps)
    {
        var points = new List<SKPoint>();
        foreach (var piece in Curve.Beziers(line, false))
            for (int step = 0; step < steps; step++)
                points.Add(piece.At(step / (float)steps));
        points.Add(line[^1]);

        var left = new Knot[points.Count];
        var right = new Knot[points.Count];
        for (int i = 0; i < points.Count; i++)
        {
            var along = points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)];
            float width = halfWidth(i / (points.Count - 1f)) / MathF.Max(along.Length, 1e-6f);
            left[i] = new Knot(points[i].X + along.Y * width, points[i].Y - along.X * width);
            right[i] = new Knot(points[i].X - along.Y * width, points[i].Y + along.X * width);
        }
        return (left, right);
    }
}
