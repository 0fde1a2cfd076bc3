using SkiaSharp;

namespace Content;

/// <summary>
/// The texture of ink lines: four strips, one above the other, each of which can be repeated along a line. The lower half of the last strip contains eight
/// cells with splashes. The texture is white and is tinted by the lines.
/// </summary>
public static class InkTexture
{
    private const int Width = 1024, Strip = 128, Cell = Width / 8;

    public static SKBitmap Draw()
    {
        var picture = new SKBitmap(Width, 4 * Strip, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        DrawStrip(canvas, 0, Strip, .07f, 26, 1);
        DrawStrip(canvas, Strip, Strip, .1f, 90, 2);
        DrawStrip(canvas, 2 * Strip, Strip, .14f, 210, 3);
        DrawStrip(canvas, 3 * Strip, Strip / 2, .12f, 40, 4);
        for (int i = 0; i < 8; i++)
        {
            canvas.Save();
            canvas.ClipRect(new SKRect(i * Cell, 3.5f * Strip, (i + 1) * Cell, 4 * Strip));
            canvas.Scale(1, .5f, 0, 3.5f * Strip);
            Sparks.Blot(canvas, (i + .5f) * Cell, 4 * Strip, Cell * .27f, SKColors.White, 40 + i);
            canvas.Restore();
        }
        return picture;
    }

    /// <summary>Draws a strip of ink with rough edges and dry streaks, which all continue at the other end.</summary>
    private static void DrawStrip(SKCanvas canvas, float top, float height, float rough, int streaks, int seed)
    {
        var random = new Random(seed);
        float[] upper = Edge(random, height * rough), lower = Edge(random, height * rough);
        using var path = new SKPathBuilder();
        var outline = new SKPoint[2 * upper.Length];
        for (int i = 0; i < upper.Length; i++)
        {
            float x = i * Width / (upper.Length - 1f);
            outline[i] = new SKPoint(x, top + 3 + upper[i]);
            outline[^(i + 1)] = new SKPoint(x, top + height - 3 - lower[i]);
        }
        path.AddPoly(outline, true);
        using var ink = path.Detach();
        canvas.Fill(ink, SKColors.White);

        using var gap = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        for (int i = 0; i < streaks; i++)
        {
            float middle = random.NextSingle() * 2 - 1,
                y = top + height * (.5f + .47f * MathF.Sign(middle) * MathF.Sqrt(MathF.Abs(middle)));
            float x = random.NextSingle() * Width, length = 60 + 300 * random.NextSingle(), thick = 1 + 2.6f * random.NextSingle();
            using var streak = Ribbon.Stroke([(x, y), (x + length / 2, y + 3 * random.NextSingle()), (x + length, y)], thick * 1.6f);
            foreach (int turn in new[] { 0, -Width }) canvas.At(turn, 0, 1, () => canvas.DrawPath(streak, gap));
        }
    }

    private static float[] Edge(Random random, float reach)
    {
        var edge = Noise.Wave(random, 129, 3);
        for (int i = 0; i < 12; i++) edge[^(12 - i)] += (edge[0] - edge[^1]) * (i + 1) / 12;
        return edge.Select(value => (value + 1) * reach).ToArray();
    }
}
