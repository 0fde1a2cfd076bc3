using SkiaSharp;

namespace Content;

/// <summary>Smooth lines and shapes through knots.</summary>
public static class Curve
{
    /// <summary>How far a handle reaches towards the next knot: as far as possible without loops.</summary>
    private const float Reach = .36f;

    public readonly record struct Bezier(SKPoint From, SKPoint Leave, SKPoint Arrive, SKPoint To)
    {
        public SKPoint At(float t)
        {
            float u = 1 - t, a = u * u * u, b = 3 * u * u * t, c = 3 * u * t * t, d = t * t * t;
            return new SKPoint(a * From.X + b * Leave.X + c * Arrive.X + d * To.X, a * From.Y + b * Leave.Y + c * Arrive.Y + d * To.Y);
        }
    }

    public static SKPath Closed(string knots) => Closed(Knot.Parse(knots));

    public static SKPath Closed(IReadOnlyList<Knot> knots) => ToPath(knots, true);

    public static SKPath Open(string knots) => Open(Knot.Parse(knots));

    public static SKPath Open(IReadOnlyList<Knot> knots) => ToPath(knots, false);

    public static Knot[] Oval(float x, float y, float width, float height = 0)
    {
        var knots = new Knot[8];
        for (int i = 0; i < knots.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            knots[i] = new Knot(x + width * cos, y + (height == 0 ? width : height) * sin);
        }
        return knots;
    }

    public static IEnumerable<Bezier> Beziers(IReadOnlyList<Knot> knots, bool closed)
    {
        for (int i = 0; i < (closed ? knots.Count : knots.Count - 1); i++)
            yield return new Bezier(knots[i], Handle(knots, closed, i, 1), Handle(knots, closed, i + 1, -1), knots[(i + 1) % knots.Count]);
    }

    /// <summary>Returns the handle of a knot towards its next (1) or previous (-1) neighbour. It is parallel to the line between both neighbours.</summary>
    private static SKPoint Handle(IReadOnlyList<Knot> knots, bool closed, int index, int side)
    {
        int count = knots.Count;
        Knot At(int i) => knots[(i + count) % count];
        SKPoint knot = At(index), next = At(index + side);
        bool free = knots[index % count].Sharp || !closed && (index == 0 || index == count - 1);
        var direction = free ? next - knot : next - At(index - side);
        float length = direction.Length;
        if (length == 0) return knot;
        float reach = Reach * SKPoint.Distance(knot, next) / length;
        return new SKPoint(knot.X + direction.X * reach, knot.Y + direction.Y * reach);
    }

    private static SKPath ToPath(IReadOnlyList<Knot> knots, bool closed)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(knots[0]);
        foreach (var piece in Beziers(knots, closed)) path.CubicTo(piece.Leave, piece.Arrive, piece.To);
        if (closed) path.Close();
        return path.Detach();
    }
}
