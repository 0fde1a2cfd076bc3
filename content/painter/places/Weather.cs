using SkiaSharp;

namespace Content;

/// <summary>The weather over a battle field. Every picture continues at its opposite edge, so that it can scroll endlessly.</summary>
public static class Weather
{
    private const int Size = 512;

    public static IEnumerable<(string Name, SKBitmap Picture)> All()
    {
        yield return ("fog", Tile(9, 1, (canvas, random) =>
            Glow(canvas, 90 + 90 * random.NextSingle(), new SKColor(0xe8, 0xec, 0xea).Alpha(.34f))));
        yield return ("cloud_shadow", Tile(4, 2, (canvas, random) =>
            Glow(canvas, 110 + 70 * random.NextSingle(), Tint.IndigoDark.Alpha(.3f))));
        yield return ("snow", Tile(70, 3, (canvas, random) =>
            canvas.Circle(0, 0, 1.6f + 3.4f * random.NextSingle(), SKColors.White.Alpha(.9f))));
        yield return ("rain", Tile(60, 8, (canvas, random) =>
        {
            canvas.RotateDegrees(-canvas.TotalMatrix.Turn() + 8);
            float length = 30 + 34 * random.NextSingle();
            canvas.Line($"M0 {-length / 2}V{length / 2}", new SKColor(0xe4, 0xf0, 0xf8).Alpha(.35f + .4f * random.NextSingle()), 1.6f + random.NextSingle());
        }));
        yield return ("fireflies", Tile(22, 4, (canvas, random) =>
        {
            Glow(canvas, 9 + 9 * random.NextSingle(), Tint.GoldLight);
            canvas.Circle(0, 0, 2, Tint.Paper);
        }));
        yield return ("maple_leaves", Tile(16, 5, (canvas, random) =>
            canvas.Fill("M0 -11L3 -4L10 -5L6 1L9 8L1 5L0 12L-1 5L-9 8L-6 1L-10 -5L-3 -4Z",
                random.Next(2) == 0 ? new(0xd0, 0x4f, 0x26) : new(0xee, 0x92, 0x3e))));
        yield return ("petals", Tile(26, 6, (canvas, random) =>
            canvas.Fill("M0 -8Q7 0 0 9Q-7 0 0 -8Z", Palette.Mix(new(0xf4, 0xbe, 0xb4), Tint.Paper, random.NextSingle()))));
        yield return ("letters", Tile(7, 7, (canvas, _) =>
        {
            canvas.Inked("M-13 -9H13V9H-13Z", Tint.Paper, 1.6f);
            canvas.Line("M-13 -9L0 2L13 -9", Tint.Ink, 1.4f);
            canvas.Circle(0, 1, 3, Tint.Vermilion);
        }));
    }

    /// <summary>Draws something many times at random positions and angles. What crosses an edge is drawn again on the other side.</summary>
    private static SKBitmap Tile(int count, int seed, Action<SKCanvas, Random> draw)
    {
        var picture = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        var places = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            float x = Size * places.NextSingle(), y = Size * places.NextSingle(), turn = 360 * places.NextSingle();
            foreach (int right in new[] { -Size, 0, Size })
                foreach (int down in new[] { -Size, 0, Size })
                {
                    canvas.Save();
                    canvas.Translate(x + right, y + down);
                    canvas.RotateDegrees(turn);
                    draw(canvas, new Random(seed * 1000 + i));
                    canvas.Restore();
                }
        }
        return picture;
    }

    private static void Glow(SKCanvas canvas, float radius, SKColor colour)
    {
        using var light = SKShader.CreateRadialGradient(default, radius, [colour, colour.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(0, 0, radius, paint);
    }
}
