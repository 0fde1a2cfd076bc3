using SkiaSharp;

namespace Content;

/// <summary>Ink that is thrown on paper with a broad brush. The same seed always gives the same bristles.</summary>
public static class DryBrush
{
    /// <summary>Draws a sweep along a line, with many bristles that start and end at different points.</summary>
    public static void Sweep(SKCanvas canvas, IReadOnlyList<Knot> line, float width, SKColor colour, int seed = 1)
    {
        var random = new Random(seed);
        float Between(float low, float high) => low + (high - low) * random.NextSingle();
        int bristles = Math.Max((int)(width / 7), 3);
        for (int i = 0; i < bristles; i++)
        {
            float off = (i / (bristles - 1f) - .5f) * width, early = Between(-.3f, .3f) * width, late = Between(-.6f, .6f) * width;
            var bristle = line.Select((knot, k) => new Knot(
                knot.X + (k == 0 ? early : k == line.Count - 1 ? late : 0), knot.Y + off + Between(-2, 2), knot.Sharp)).ToArray();
            using var stroke = Ribbon.Stroke(bristle, Between(12, 20));
            TwoTone.Flat(canvas, stroke, colour);
        }
    }

    public static void Drops(SKCanvas canvas, SKPoint centre, float spread, SKColor colour, int count = 16, int seed = 1)
    {
        var random = new Random(seed);
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        for (int i = 0; i < count; i++)
        {
            float angle = random.NextSingle() * MathF.Tau, far = spread * MathF.Sqrt(-2 * MathF.Log(1 - random.NextSingle()));
            float size = 1.5f + 1.5f * random.NextSingle();
            canvas.DrawCircle(centre.X + far * MathF.Cos(angle), centre.Y + far * .6f * MathF.Sin(angle), size * size, paint);
        }
    }
}
