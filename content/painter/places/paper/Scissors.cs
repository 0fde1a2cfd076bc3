using SkiaSharp;

namespace Content;

/// <summary>Outlines that look cut with scissors, given by the points that they run through, and functions that draw them.</summary>
public static class Scissors
{
    private const float Step = 5;

    /// <summary>Returns a smooth line.</summary>
    public static SKPoint[] Along(params (float X, float Y)[] points) => [.. Widths(0, [.. points.Select(point => new Dab(point.X, point.Y, 0))]).Select(At)];

    /// <summary>Returns a smooth closed line.</summary>
    public static SKPoint[] Around(params (float X, float Y)[] points)
    {
        var around = new List<SKPoint>();
        int count = points.Length;
        for (int i = 0; i < count; i++)
        {
            var (a, b, c, d) = (points[(i + count - 1) % count], points[i], points[(i + 1) % count], points[(i + 2) % count]);
            int steps = Steps(b.X, b.Y, c.X, c.Y, Step);
            for (int k = 0; k < steps; k++)
                around.Add(new(Between(a.X, b.X, c.X, d.X, k / (float)steps), Between(a.Y, b.Y, c.Y, d.Y, k / (float)steps)));
        }
        return [.. around];
    }

    /// <summary>Returns a smooth line with a width at each point, such as a road or a branch.</summary>
    public static Dab[] Widths(float step, params Dab[] points)
    {
        if (step == 0) step = Step;
        var line = new List<Dab>();
        for (int i = 0; i < points.Length - 1; i++)
        {
            Dab a = points[Math.Max(0, i - 1)], b = points[i], c = points[i + 1], d = points[Math.Min(points.Length - 1, i + 2)];
            int steps = Steps(b.X, b.Y, c.X, c.Y, step);
            for (int k = 0; k < steps; k++)
            {
                float t = k / (float)steps;
                line.Add(new(Between(a.X, b.X, c.X, d.X, t), Between(a.Y, b.Y, c.Y, d.Y, t), Between(a.Width, b.Width, c.Width, d.Width, t)));
            }
        }
        line.Add(points[^1]);
        return [.. line];
    }

    /// <summary>Adds small kinks to a line, as if it had been cut in a hurry.</summary>
    public static SKPoint[] Ragged(IReadOnlyList<SKPoint> line, float reach, int seed, float size = 14)
    {
        var random = new Random(seed);
        var ragged = new List<SKPoint>();
        for (int i = 0; i < line.Count - 1; i++)
        {
            int count = Math.Max(1, (int)(SKPoint.Distance(line[i], line[i + 1]) / size));
            for (int k = 0; k < count; k++)
            {
                float t = k / (float)count;
                ragged.Add(new(line[i].X + (line[i + 1].X - line[i].X) * t + random.Between(-reach, reach),
                    line[i].Y + (line[i + 1].Y - line[i].Y) * t + random.Between(-reach, reach)));
            }
        }
        ragged.Add(line[^1]);
        return [.. ragged];
    }

    public static SKPoint[] Points(params (float X, float Y)[] points) => Array.ConvertAll(points, point => new SKPoint(point.X, point.Y));

    public static SKPoint[] Box(float x, float y, float width, float height) => [new(x, y), new(x + width, y), new(x + width, y + height), new(x, y + height)];

    public static SKPoint[] Oval(float x, float y, float width, float height)
    {
        var oval = new SKPoint[60];
        for (int i = 0; i < oval.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / oval.Length);
            oval[i] = new(x + width * cos, y + height * sin);
        }
        return oval;
    }

    public static SKPath Path(ReadOnlySpan<SKPoint> outline, bool closed = true)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(outline, closed);
        return path.Detach();
    }

    public static float Between(this Random random, float low, float high) => low + (high - low) * random.NextSingle();

    public static T Choose<T>(this Random random, params ReadOnlySpan<T> choices) => choices[random.Next(choices.Length)];

    // ---- drawing ------------------------------------------------------------------------------------------------

    public static void Fill(this SKCanvas canvas, SKPoint[] outline, SKColor colour)
    {
        using var path = Path(outline);
        canvas.Fill(path, colour);
    }

    /// <summary>Fills an outline with colours that change from top to bottom.</summary>
    public static void Fill(this SKCanvas canvas, SKPoint[] outline, float top, float bottom, params (float At, SKColor Colour)[] stops)
    {
        using var path = Path(outline);
        using var fade = Scenery.Gradient(top, bottom, stops);
        canvas.Fill(path, fade);
    }

    public static void Line(this SKCanvas canvas, SKPoint[] line, SKColor colour, float width, bool closed = false)
    {
        using var path = Path(line, closed);
        TwoTone.Line(canvas, path, colour, width);
    }

    public static void Inked(this SKCanvas canvas, SKPoint[] outline, SKColor colour, float width = 2)
    {
        using var path = Path(outline);
        canvas.Inked(path, colour, width, Palette.Ink);
    }

    public static void Within(this SKCanvas canvas, SKPoint[] outline, Action draw)
    {
        using var path = Path(outline);
        canvas.Within(path, draw);
    }

    /// <summary>Draws the stroke of a full brush through these points.</summary>
    public static void Stroke(this SKCanvas canvas, SKColor colour, params Dab[] points)
    {
        var line = Widths(Step, points);
        var outline = new SKPoint[2 * line.Length];
        for (int i = 0; i < line.Length; i++)
        {
            Dab before = line[Math.Max(0, i - 1)], after = line[Math.Min(line.Length - 1, i + 1)];
            float x = after.X - before.X, y = after.Y - before.Y, half = line[i].Width / 2 / MathF.Max(MathF.Sqrt(x * x + y * y), 1e-6f);
            outline[i] = new(line[i].X - y * half, line[i].Y + x * half);
            outline[^(i + 1)] = new(line[i].X + y * half, line[i].Y - x * half);
        }
        canvas.Fill(outline, colour);
    }

    /// <summary>Draws with another origin and scale. A negative size mirrors the drawing.</summary>
    public static void Flipped(this SKCanvas canvas, float x, float y, float size, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size, MathF.Abs(size));
        draw();
        canvas.Restore();
    }

    private static SKPoint At(Dab dab) => new(dab.X, dab.Y);

    private static int Steps(float fromX, float fromY, float toX, float toY, float step) =>
        Math.Max(2, (int)(MathF.Sqrt((toX - fromX) * (toX - fromX) + (toY - fromY) * (toY - fromY)) / step));

    /// <summary>Interpolates between b and c with a smooth curve, which also depends on a and d.</summary>
    private static float Between(float a, float b, float c, float d, float t) =>
        .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (-a + 3 * b - 3 * c + d) * t * t * t);
}
