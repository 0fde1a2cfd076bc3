using SkiaSharp;

namespace Content;

/// <summary>
/// What a figure breaks out of in its cut-in: torn paper in the opposite of its own colours, palest behind the head. The sets are mixed by
/// eye, computed opposites turn olive. What comes towards the viewer grows, from the elbow on.
/// </summary>
public sealed record Strip(SKColor Deep, SKColor Middle, SKColor Bright, float Grow)
{
    private const int Width = 1334, Height = 500;

    private static readonly Dictionary<string, Strip> Known = new()
    {
        ["indigo"] = Of(0x152452, 0x24407f, 0x4f86c6), ["crimson"] = Of(0x4a1530, 0x8a2a3c, 0xdc6a44),
        ["violet"] = Of(0x2b1c52, 0x4f3590, 0x8c6ad0), ["teal"] = Of(0x0d3540, 0x17606a, 0x46aba0),
    };

    private static readonly FigurePart[] WeaponArm = [FigurePart.FarLowerArm, FigurePart.FarHand, FigurePart.FarWeapon];
    private static readonly SKColor Light = Hex(0xffe2a0);

    private static SKColor Hex(uint colour) => new(0xff000000 | colour);

    private static Strip Of(uint deep, uint middle, uint bright) => new(Hex(deep), Hex(middle), Hex(bright), 1);

    public static Strip Read(DescriptionLine line)
    {
        string name = line.Value("the name of its colours");
        return Known.TryGetValue(name, out var strip) ? strip with { Grow = line.Number("grow", 1) } : throw line.Error($"a strip is {string.Join(", ", Known.Keys)}");
    }

    /// <summary>For a secret art: on gold.</summary>
    public Strip Golden => this with { Deep = Hex(0x5a3410), Middle = Hex(0xa06a1c), Bright = Hex(0xe8b040) };

    /// <summary>For the strongest: out of the night.</summary>
    public Strip Dark => this with { Deep = Hex(0x120c26), Middle = Hex(0x3a1f5e), Bright = Hex(0x8d4bb4) };

    public SKBitmap Draw(Figure figure, Framing framing)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        var focus = new SKPoint(framing.Head.X + 14, framing.Head.Y + 6);
        using var torn = new InkBrush { Rough = .008f, Step = 9 }.Stroke(8, (-160, 292, 372), (400, 266, 392), (900, 238, 386), (1500, 206, 366));
        canvas.Within(torn, () =>
        {
            canvas.DrawColor(Deep);
            Rays(canvas, focus, 200, 44, 74, Middle, 4);
            Rays(canvas, focus, 420, 30, 26, Bright, 9);
            Halo(canvas, focus, Middle, Bright, Light);
        });
        // Two strokes of ink hold it: one begins thick where the other runs out.
        Hold(canvas, 5, (-60, 104, 46), (500, 70, 34), (1000, 44, 20), (1420, 22, 5));
        Hold(canvas, 6, (1394, 392, 46), (900, 432, 34), (380, 462, 20), (-80, 480, 5));
        foreach (string knots in (string[])["-40,146 500,106 1000,74 1420,46", "-80,446 380,428 900,396 1394,354"])
        {
            using var line = Ribbon.Stroke(knots, 8);
            canvas.Fill(line, Palette.Gold);
        }
        using var whole = Shoot(figure, framing, ink: true);
        using var colours = Shoot(figure, framing, ink: false);
        new Cutout(whole, colours).Rim(canvas, Palette.White, 5).Draw(canvas)
            .Shade(canvas, Palette.Mix(Middle, Palette.White, .35f), new SKPoint(0, 390), new SKPoint(0, 520)).Shine(canvas, Light.WithAlpha(217), -6, -5);
        return bitmap;
    }

    private SKImage Shoot(Figure figure, Framing framing, bool ink)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        var head = figure.Skeleton.Frame(FigurePart.Head).MapPoint(4, -70);
        canvas.Concat(Frames.At(framing.Head.X, framing.Head.Y, framing.Turn, framing.Size).PreConcat(SKMatrix.CreateTranslation(-head.X, -head.Y)));
        DrawParts(part => !WeaponArm.Contains(part));
        var elbow = figure.Skeleton.Joint(WeaponArm[0]);
        canvas.Scale(Grow, Grow, elbow.X, elbow.Y);
        DrawParts(part => WeaponArm.Contains(part));
        return surface.Snapshot();

        void DrawParts(Func<FigurePart, bool> isWanted)
        {
            var layers = figure.Layers(framing.Expression).Where(layer => isWanted(layer.Part)).ToList();
            if (ink) foreach (var (_, layer) in layers) layer.DrawInk(canvas);
            foreach (var (_, layer) in layers) layer.DrawPaint(canvas);
        }
    }

    /// <summary>Light in steps, each a sheet of its own colour: mixed light turns grey where warm meets cold.</summary>
    private static void Halo(SKCanvas canvas, SKPoint at, params SKColor[] inwards)
    {
        const float Radius = 440;
        const int Corners = 96;
        for (int i = 0; i < inwards.Length; i++)
        {
            float size = Radius * (1 - i * .62f / inwards.Length);
            float[] wave = Noise.Wave(new Random(2 + i), Corners + 1, 6);
            using var sheet = Curve.Closed([.. Enumerable.Range(0, Corners).Select(corner =>
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
                float stray = size * (1 + .012f * wave[corner]);
                return new Knot(at.X + cos * stray, at.Y + sin * stray);
            })]);
            canvas.Fill(sheet, inwards[i]);
        }
    }

    private static void Rays(SKCanvas canvas, SKPoint to, float inner, int count, float width, SKColor colour, int seed)
    {
        const float Outer = 1300, Flat = .8f;
        var random = new Random(seed);
        using var path = new SKPathBuilder();
        for (int i = 0; i < count; i++)
        {
            float angle = (i + random.NextSingle() * .8f) * MathF.Tau / count, half = width * (.25f + random.NextSingle()) / Outer, from = inner * (.8f + .7f * random.NextSingle());
            SKPoint At(float turn, float far) => new(to.X + MathF.Cos(turn) * far, to.Y + MathF.Sin(turn) * far * Flat);
            path.AddPoly([At(angle, from), At(angle - half, Outer), At(angle + half, Outer)], true);
        }
        using var rays = path.Detach();
        canvas.Fill(rays, colour);
    }

    private static void Hold(SKCanvas canvas, int seed, params Dab[] line)
    {
        using var stroke = new InkBrush { Rough = .028f, Step = 8, Dry = 5, ShortestStreak = .2f, LongestStreak = .6f }.Stroke(seed, line);
        canvas.Fill(stroke, Palette.Ink);
    }
}
