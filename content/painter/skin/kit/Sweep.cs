using SkiaSharp;

namespace Content;

/// <summary>One stroke of a wide brush, with a blunt start on the left and a dry end on the right.</summary>
public static class Sweep
{
    public static void Draw(SKCanvas canvas, float x, float y, float width, float height, int seed, SKColor colour, int rows = 4,
        float wetUntil = float.MinValue)
    {
        using var path = Outline(x, y, width, height, seed, rows, wetUntil);
        canvas.Fill(path, colour);
    }

    public static SKPath Outline(float x, float y, float width, float height, int seed, int rows = 4, float wetUntil = float.MinValue)
    {
        var random = new Random(seed);
        var brush = new InkBrush { Rough = .03f, Dry = 7, Step = 4, ShortestStreak = .08f, LongestStreak = .3f,
            DryAtEnd = 1, WetUntil = wetUntil };
        float thick = height / rows * 1.5f, tilt = MathF.Min(1, height / 150);
        using var path = new SKPathBuilder();
        for (int row = 0; row < rows; row++)
        {
            float middle = y + height * (row + .5f) / rows;
            float from = x + MathF.Abs(row - 1.2f) * width * .022f + random.NextSingle() * width * .02f;
            float to = x + width - MathF.Abs(row - 1) * width * .035f - random.NextSingle() * width * .07f;
            brush.Stroke(path, seed + row,
            [
                (from, middle + 10 * tilt, thick * .72f), (from + width * .08f, middle + 5 * tilt, thick),
                (x + width * .5f, middle - 3 * tilt, thick * 1.04f),
                (to - width * .14f, middle - 8 * tilt, thick * .9f), (to, middle - 13 * tilt, thick * .2f),
            ]);
        }
        new InkBrush { Step = 4 }.Stroke(path, seed + 9,
        [
            (x + 30, y + height * .1f, height * .2f), (x + 24, y + height * .4f, height * .3f), (x + 34, y + height * .72f, height * .3f),
            (x + 46, y + height * .95f, height * .16f),
        ]);
        return path.Detach();
    }
}
