using SkiaSharp;

namespace Content;

/// <summary>
/// The torn paper that a figure breaks through in its cut-in. Its colours contrast with those of the figure and are palest behind the head. They were mixed by
/// eye, since calculated opposites turn olive. The arm with the weapon, which points towards the viewer, is enlarged from the elbow on.
/// </summary>
public sealed record Strip(SKColor Deep, SKColor Middle, SKColor Bright, float Grow)
{
    private const int Width = 1334, Height = 500;

    private static readonly Dictionary<string, Strip> Known = new()
    {
        ["indigo"] = Of(0x152452, 0x24407f, 0x4f86c6), ["crimson"] = Of(0x4a1530, 0x8a2a3c, 0xdc6a44),
        ["violet"] = Of(0x2b1c52, 0x4f3590, 0x8c6ad0), ["teal"] = Of(0x0d3540, 0x17606a, 0x46aba0),
    };

    private static readonly SKColor Light = Hex(0xffe2a0);

    private static SKColor Hex(uint colour) => new(0xff000000 | colour);

    private static Strip Of(uint deep, uint middle, uint bright) => new(Hex(deep), Hex(middle), Hex(bright), 1);

    public static Strip Read(DescriptionLine line)
    {
        string name = line.Value("the name of its colours");
        return Known.TryGetValue(name, out var strip) ? strip with { Grow = line.Number("grow", 1) } : throw line.Error($"a strip is one of {string.Join(", ", Known.Keys)}");
    }

    /// <summary>The golden colours for a secret art.</summary>
    public Strip Golden => this with { Deep = Hex(0x5a3410), Middle = Hex(0xa06a1c), Bright = Hex(0xe8b040) };

    /// <summary>The dark colours for the strongest techniques.</summary>
    public Strip Dark => this with { Deep = Hex(0x120c26), Middle = Hex(0x3a1f5e), Bright = Hex(0x8d4bb4) };

    public SKBitmap Draw(Figure figure, Framing framing)
    {
        framing = Fit(figure, framing);
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        var focus = new SKPoint(framing.Head.X + 14, framing.Head.Y + 6);
        using var torn = new InkBrush { Rough = .008f, Step = 9 }.Stroke(8, (-160, 292, 372), (400, 266, 392), (900, 238, 386), (1500, 206, 366));
        canvas.Within(torn, () =>
        {
            canvas.DrawColor(Deep);
            PaperLight.Rays(canvas, focus, 200, 1300, 44, 74, Middle, 4, .8f);
            PaperLight.Rays(canvas, focus, 420, 1300, 30, 26, Bright, 9, .8f);
            PaperLight.Halo(canvas, focus, 440, 2, Middle, Bright, Light);
        });
        // Two strokes of ink frame the paper. Each starts thick where the other one runs out.
        Hold(canvas, 5, (-60, 104, 46), (500, 70, 34), (1000, 44, 20), (1420, 22, 5));
        Hold(canvas, 6, (1394, 392, 46), (900, 432, 34), (380, 462, 20), (-80, 480, 5));
        foreach (string knots in (string[])["-40,146 500,106 1000,74 1420,46", "-80,446 380,428 900,396 1394,354"])
        {
            using var line = Ribbon.Stroke(knots, 8);
            canvas.Fill(line, Palette.Gold);
        }
        new Actor(figure, framing) { Grow = Grow }.Cut(Width, Height).Rim(canvas, Palette.White, 5).Draw(canvas)
            .Shade(canvas, Palette.Mix(Middle, Palette.White, .35f), new SKPoint(0, 390), new SKPoint(0, 520)).Shine(canvas, Light.WithAlpha(217), -6, -5);
        return bitmap;
    }

    /// <summary>Scales the figure down if the picture's upper edge would cut it off.</summary>
    private Framing Fit(Figure figure, Framing framing)
    {
        const int above = 500, margin = 12;
        using var picture = new Actor(figure, framing with { Head = framing.Head + new SKPoint(0, above) }) { Grow = Grow }.Cut(Width, Height + above).Whole.PeekPixels();
        int top = picture.GetPixelSpan<uint>().IndexOfAnyExcept(0u) / Width - above;
        if (top >= margin) return framing;
        float size = (Height - margin) / (float)(Height - top);
        return framing with { Head = new SKPoint(framing.Head.X, Height - (Height - framing.Head.Y) * size), Size = framing.Size * size };
    }

    private static void Hold(SKCanvas canvas, int seed, params Dab[] line)
    {
        using var stroke = new InkBrush { Rough = .028f, Step = 8, Dry = 5, ShortestStreak = .2f, LongestStreak = .6f }.Stroke(seed, line);
        canvas.Fill(stroke, Palette.Ink);
    }
}
