using SkiaSharp;

namespace Content;

/// <summary>Textures for shapes that the battle draws itself: digits, lines between units, life gauges.</summary>
public static class BattleTextures
{
    /// <summary>The colours of a boss's life gauges, from the last one up. The first colour shows the life that was just lost.</summary>
    private static readonly SKColor[] Layers =
    [
        Tint.Paper, Tint.Vermilion, Tint.Copper, Tint.Gold, Tint.Moss, new(0x3f, 0x8c, 0x7a), Tint.IndigoLight, Tint.Indigo,
        Tint.PlumLight, Tint.Plum, Tint.Lacquer,
    ];

    public static IEnumerable<(string Name, SKBitmap Picture)> All(Pictograms pictograms)
    {
        yield return ("digits_count", Digits(Tint.GoldLight, Tint.Ink));
        yield return ("digits_hits", Digits(Tint.Paper, Tint.VermilionDark));
        yield return ("vs_gauge", RangeTextures.Picture(64, 88, canvas =>
        {
            for (int band = 0; band < Layers.Length; band++)
            {
                float top = 88 - 8 * (band + 1);
                canvas.Fill($"M0 {top}H64V{top + 8}H0Z", Layers[band]);
                canvas.Fill($"M0 {top}H64V{top + 2.5f}H0Z", Palette.Mix(Layers[band], SKColors.White, .4f));
            }
        }));
        yield return ("arrow_line_red", ArrowLine(Tint.Vermilion, Tint.Paper));
        yield return ("arrow_line_blue", ArrowLine(Tint.Indigo, Tint.Paper));
        for (int i = 1; i <= 3; i++) yield return ($"connect_line_{i}", ConnectLine(i));
        yield return ("combo_sphere", RangeTextures.Picture(64, 64, canvas =>
        {
            Scenery.Sun(canvas, 32, 32, 13, Tint.Paper, Tint.Gold);
            canvas.Circle(32, 32, 16, Tint.Gold);
            canvas.Circle(30, 29, 10, Tint.Paper);
        }));
        yield return ("paper_petal", RangeTextures.Picture(32, 32, static canvas => canvas.Fill("M16 1Q30 12 16 31Q2 12 16 1Z", SKColors.White)));
        yield return ("card_spark", RangeTextures.Picture(64, 64, canvas =>
        {
            Scenery.Sun(canvas, 32, 32, 7, Tint.GoldLight, Tint.Gold);
            canvas.Fill("M32 8L36 28L56 32L36 36L32 56L28 36L8 32L28 28Z", Tint.GoldLight);
        }));
        yield return ("card_drop", RangeTextures.Picture(64, 64, canvas =>
            pictograms.DrawThing(canvas, "sealed-letter", 6, 6, 52, new(Tint.Paper, Tint.VermilionDark, Tint.Vermilion), 2.6f)));
    }

    /// <summary>Draws ten digits side by side in cells of equal width.</summary>
    private static SKBitmap Digits(SKColor colour, SKColor rim)
    {
        const int cell = 54, height = 72, edge = 8;
        return RangeTextures.Picture(10 * cell, height, canvas =>
        {
            for (int digit = 0; digit < 10; digit++)
            {
                var (path, _) = Lettering.Write($"{digit}", 50, 5 + digit, dry: 2, sway: 2);
                var area = path.TightBounds;
                // The rim extends to the lower right, so the digit is moved a little to the upper left.
                canvas.At((digit + .5f) * cell - area.MidX - .3f * edge, height / 2f - area.MidY - .4f * edge, 1, () =>
                {
                    canvas.Contour(path, edge, rim);
                    canvas.Fill(path, colour);
                });
                path.Dispose();
            }
        });
    }

    /// <summary>Along a path, the texture is stretched to about four times this length.</summary>
    private static SKBitmap ArrowLine(SKColor colour, SKColor light) => RangeTextures.Picture(128, 64, canvas =>
    {
        // The line gets broader with its strength. A thin one in the middle of the texture is enough, and hides little of what it crosses.
        canvas.Fill("M0 27H128V37H0Z", light);
        canvas.Fill("M0 29H128V35H0Z", colour);
        for (int x = 8; x < 128; x += 32) canvas.Fill($"M{x} 20L{x + 14} 32L{x} 44Z", colour);
    });

    /// <summary>Draws a trembling cord of light. The game switches between three of them.</summary>
    private static SKBitmap ConnectLine(int seed) => RangeTextures.Picture(256, 64, canvas =>
    {
        var wave = Noise.Wave(new Random(seed), 33, 4);
        foreach (var (width, colour) in new[] { (26f, Tint.Gold.Alpha(.25f)), (12, Tint.GoldLight.Alpha(.6f)), (4, SKColors.White) })
        {
            // Both ends have the same height, so that the texture can be repeated.
            var line = Enumerable.Range(0, 33).Select(i => new Knot(i * 8, 32 + 11 * wave[i] * MathF.Sin(MathF.PI * i / 32))).ToArray();
            using var cord = Curve.Open(line);
            using var paint = new SKPaint { Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width };
            canvas.DrawPath(cord, paint);
        }
    });
}
