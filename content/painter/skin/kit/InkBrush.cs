using SkiaSharp;

namespace Content;

/// <summary>A point of a brush stroke, with the width of the brush there.</summary>
public readonly record struct Dab(float X, float Y, float Width)
{
    public static implicit operator Dab((float X, float Y, float Width) dab) => new(dab.X, dab.Y, dab.Width);
}

/// <summary>A soft brush full of ink. Its edges are rough, and where it runs dry the paper is visible in streaks.</summary>
public sealed record InkBrush
{
    /// <summary>How far the edge deviates, as a share of the width.</summary>
    public float Rough { get; init; } = .05f;

    /// <summary>The number of dry streaks. Their length is limited by the next two values, as shares of the stroke.</summary>
    public int Dry { get; init; }
    public float ShortestStreak { get; init; } = .12f;
    public float LongestStreak { get; init; } = .36f;

    /// <summary>The share of the streaks that reach the end of the stroke.</summary>
    public float DryAtEnd { get; init; } = .8f;

    /// <summary>To the left of this x, the brush stays wet, so that text on the stroke is readable.</summary>
    public float WetUntil { get; init; } = float.MinValue;

    /// <summary>The distance between the points of the outline.</summary>
    public float Step { get; init; } = 3;

    public SKPath Stroke(int seed, params Dab[] line)
    {
        using var path = new SKPathBuilder();
        Stroke(path, seed, line);
        return path.Detach();
    }

    public void Stroke(SKPathBuilder path, int seed, IReadOnlyList<Dab> line)
    {
        var random = new Random(seed);
        var dabs = Sample(line);
        int count = dabs.Length;
        var normals = new SKPoint[count];
        for (int i = 0; i < count; i++)
        {
            Dab before = dabs[Math.Max(0, i - 1)], after = dabs[Math.Min(count - 1, i + 1)];
            float x = after.X - before.X, y = after.Y - before.Y, length = MathF.Max(MathF.Sqrt(x * x + y * y), 1e-6f);
            normals[i] = new SKPoint(-y / length, x / length);
        }

        float[] leftWave = Noise.Wave(random, count, 9), rightWave = Noise.Wave(random, count, 9), leftHair = Noise.Wave(random, count, 2),
            rightHair = Noise.Wave(random, count, 2);
        SKPoint Off(int i, float share) => new(dabs[i].X + normals[i].X * dabs[i].Width / 2 * share,
            dabs[i].Y + normals[i].Y * dabs[i].Width / 2 * share);

        var outline = new List<SKPoint>(2 * count + 10);
        for (int i = 0; i < count; i++) outline.Add(Off(i, 1 + Rough * (leftWave[i] + .5f * leftHair[i])));
        Cap(outline, dabs[^1], MathF.Atan2(normals[^1].Y, normals[^1].X), random);
        for (int i = count - 1; i >= 0; i--) outline.Add(Off(i, -1 - Rough * (rightWave[i] + .5f * rightHair[i])));
        Cap(outline, dabs[0], MathF.Atan2(-normals[0].Y, -normals[0].X), random);
        path.AddPoly(outline.ToArray(), true);

        for (int i = 0; i < Dry; i++) Streak(path, random, dabs, Off, leftHair);
    }

    /// <summary>Adds half a turn around the end of a stroke, from its left edge to its right one.</summary>
    private void Cap(List<SKPoint> outline, Dab end, float from, Random random)
    {
        for (int i = 1; i < 6; i++)
        {
            float angle = from - MathF.PI * i / 6, radius = end.Width / 2 * (1 + Rough * 2 * (2 * random.NextSingle() - 1));
            outline.Add(new SKPoint(end.X + MathF.Cos(angle) * radius, end.Y + MathF.Sin(angle) * radius));
        }
    }

    /// <summary>Adds a thin gap along the stroke. Its outline has the opposite direction, so that it cuts a hole in the ink.</summary>
    private void Streak(SKPathBuilder path, Random random, Dab[] dabs, Func<int, float, SKPoint> off, float[] hair)
    {
        float Between(float low, float high) => low + (high - low) * random.NextSingle();
        bool atEnd = random.NextSingle() < DryAtEnd;
        float length = Between(ShortestStreak, LongestStreak), end = atEnd ? Between(.86f, 1) : Between(.3f, .8f);
        int from = (int)(MathF.Max(0, end - length) * (dabs.Length - 1)), to = (int)(end * (dabs.Length - 1));
        float middle = Between(-.78f, .78f), thick = Between(.025f, .075f);
        while (from < to && dabs[from].X < WetUntil) from++;
        if (to - from < 5) return;

        var gap = new SKPoint[2 * (to - from + 1)];
        for (int i = from; i <= to; i++)
        {
            float along = (i - from) / (float)(to - from);
            float half = thick * MathF.Sin(MathF.PI * MathF.Pow(along, .7f)) * (1 + .4f * hair[i]);
            gap[i - from] = off(i, middle - half);
            gap[^(i - from + 1)] = off(i, middle + half);
        }
        path.AddPoly(gap, true);
    }

    private Dab[] Sample(IReadOnlyList<Dab> line)
    {
        var dabs = new List<Dab>();
        for (int i = 0; i < line.Count - 1; i++)
        {
            Dab a = line[Math.Max(0, i - 1)], b = line[i], c = line[i + 1], d = line[Math.Min(line.Count - 1, i + 2)];
            float length = MathF.Sqrt((c.X - b.X) * (c.X - b.X) + (c.Y - b.Y) * (c.Y - b.Y));
            int steps = Math.Max(2, (int)(length / Step));
            for (int k = 0; k < steps; k++)
            {
                float t = k / (float)steps, smooth = t * t * (3 - 2 * t);
                dabs.Add(new Dab(Between(a.X, b.X, c.X, d.X, t), Between(a.Y, b.Y, c.Y, d.Y, t), b.Width + (c.Width - b.Width) * smooth));
            }
        }
        dabs.Add(line[^1]);
        return dabs.ToArray();
    }

    /// <summary>Interpolates between b and c with a smooth curve, which also depends on a and d.</summary>
    private static float Between(float a, float b, float c, float d, float t) =>
        .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (-a + 3 * b - 3 * c + d) * t * t * t);
}
