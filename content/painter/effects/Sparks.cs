using SkiaSharp;

namespace Content;

/// <summary>Small things that fly, glow and burst in a battle. White ones are tinted by the effect.</summary>
public static class Sparks
{
    private static readonly SKColor White = SKColors.White;

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        Glow("glow", 128, 0), Glow("glow_core", 128, .35f),
        Flare("flare", 128, 4, .05f), Flare("spark", 64, 2, .08f), Flare("star", 96, 8, .06f),
        new("ring", 256, canvas => TwoTone.Line(canvas, Drawing.Shape("M128 10A118 118 0 1 1 127.9 10Z"), White, 7)) { Air = 0 },
        new("ring_soft", 256, canvas =>
        {
            using var light = SKShader.CreateRadialGradient(new(128, 128), 128,
                [White.Alpha(0), White.Alpha(0), White.Alpha(.8f), White.Alpha(0)], [0, .62f, .82f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            canvas.DrawCircle(128, 128, 128, paint);
        }) { Air = 0 },
        new("ring_brush", 300, canvas => BrushRing(canvas, 150, 128, 18, White, 5)) { Air = 0 },
        new("ring_gold", 300, canvas => { BrushRing(canvas, 150, 126, 22, Tint.Gold, 7); BrushRing(canvas, 150, 126, 8,
            Tint.GoldLight, 9); }) { Air = 0 },
        Rays("rays", 300), Rays("rays_large", 900), // the second one for whole screens
        new("lines", 512, Rush) { Air = 0 },
        .. Enumerable.Range(1, 4).Select(Smoke), .. Enumerable.Range(1, 6).Select(Splash), .. Enumerable.Range(1, 3).Select(Slash),
        .. Enumerable.Range(1, 3).Select(Scrap),
        new("hit", 220, canvas => Hit(canvas, 110, Tint.Vermilion, Tint.GoldLight, Tint.Paper)) { Air = 0 },
        new("hit_big", 340, canvas => Hit(canvas, 170, Tint.Vermilion, Tint.Gold, Tint.Paper)) { Air = 0 },
        new("leaf", 32, canvas => canvas.Inked("M4 28C4 12 14 4 28 4C28 18 20 28 8 25L18 14Z", Tint.Moss, 1.6f)),
        new("petal", 24, canvas => canvas.Fill("M12 1Q22 9 12 23Q2 9 12 1Z", new SKColor(0xf4, 0xbe, 0xb4))),
        new("maple", 32, canvas => canvas.Fill("M16 1L20 10L29 8L23 15L27 24L18 21L16 31L14 21L5 24L9 15L3 8L12 10Z",
            new SKColor(0xe0, 0x6a, 0x30))),
        new("snow", 20, canvas => canvas.Circle(10, 10, 8, White.Alpha(.9f))),
        new("shadow", 140, 46, canvas =>
        {
            using var paint = new SKPaint { Color = Tint.Ink.Alpha(.34f), IsAntialias = true };
            canvas.DrawOval(70, 23, 70, 23, paint);
        }) { Air = 1 },
        Mat("mat_own", Tint.IndigoLight), Mat("mat_foe", Tint.VermilionLight),
        // Still water, seen at an angle, and its edge.
        new("pool", 320, 190, canvas => Pool(canvas, 1)) { Air = 0 },
        new("pool_edge", 320, 190, canvas => { Pool(canvas, 1); Pool(canvas, .93f, SKBlendMode.Clear); }) { Air = 0 },
        new("cursor", 186, canvas =>
        {
            // Four corners around a target, which are visible on any ground.
            const string corners = "M9 46V25L25 9H46M140 9H161L177 25V46M177 140V161L161 177H140M46 177H25L9 161V140";
            canvas.Line(corners, Tint.Ink, 17);
            canvas.Line(corners, Tint.Paper, 13);
            canvas.Line(corners, Tint.Vermilion, 7);
        }) { Air = 6 },
        new("pin", 84, 104, canvas =>
        {
            // A paper flag on a bamboo stick, stuck into the ground.
            canvas.Line("M22 6V100", Tint.Ink, 12);
            canvas.Line("M22 6V99", Tint.Moss, 6);
            canvas.Line("M19 34H25M19 66H25", Tint.MossLight, 2.4f);
            canvas.Inked("M27 8L78 12L66 31L80 52L27 54Z", Tint.Vermilion, 3.4f);
            canvas.Fill("M27 40Q50 34 73 41L80 52L27 54Z", Tint.VermilionDark);
            canvas.Circle(46, 30, 11, Tint.Paper);
        }) { Air = 4 },
        new("heart", 60, canvas => pictograms.DrawThing(canvas, "heart", 4, 4, 52, new(Tint.MossLight, Tint.Moss, Tint.Paper), 3)),
        new("flame", 72, canvas => pictograms.DrawThing(canvas, "flame", 4, 4, 64,
            new(Tint.VermilionLight, Tint.Vermilion, Tint.GoldLight), 3)),
        new("drop", 48, canvas => pictograms.DrawThing(canvas, "drop", 4, 4, 40, new(Tint.PlumLight, Tint.Plum, Tint.Paper), 2.4f)),
    ];

    private static Piece Rays(string name, float size) => new(name, size, canvas =>
    {
        canvas.Scale(size / 300);
        var random = new Random(4);
        for (int i = 0; i < 18; i++)
        {
            float angle = i * MathF.Tau / 18 + .1f * random.NextSingle(), reach = 90 + 56 * random.NextSingle();
            var (sin, cos) = MathF.SinCos(angle);
            using var ray = Ribbon.Stroke([(150 + cos * 34, 150 + sin * 34), (150 + cos * reach, 150 + sin * reach)], 6 + 9 * random.NextSingle());
            canvas.Fill(ray, White.Alpha(.85f));
        }
    }) { Air = 0 };

    private static Piece Glow(string name, float size, float core) => new(name, size, canvas =>
    {
        using var light = SKShader.CreateRadialGradient(new(size / 2, size / 2), size / 2,
            [White, White.Alpha(core > 0 ? .8f : .62f), White.Alpha(.2f), White.Alpha(0)],
            [0, core + .12f, .6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(size / 2, size / 2, size / 2, paint);
    }) { Air = 0 };

    /// <summary>A round piece of paper for a unit to stand on.</summary>
    private static Piece Mat(string name, SKColor colour) => new(name, 136, 52, canvas =>
    {
        const string edge = "M2 26A66 24 0 1 1 134 26A66 24 0 1 1 2 26Z";
        canvas.Fill(edge, colour);
        canvas.Line(edge, Tint.Paper, 4);
    }) { Air = 0 };

    private static void Pool(SKCanvas canvas, float size, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var shore = Curve.Closed([.. Enumerable.Range(0, 24).Select(i =>
        {
            float angle = i * MathF.Tau / 24, reach = size * (.86f + .07f * MathF.Sin(3 * angle + .6f) + .05f * MathF.Sin(5 * angle));
            return new Knot(160 + 156 * reach * MathF.Cos(angle), 95 + 92 * reach * MathF.Sin(angle));
        })]);
        using var paint = new SKPaint { Color = White, BlendMode = mode, IsAntialias = true };
        canvas.DrawPath(shore, paint);
    }

    /// <summary>Draws a star of light with long thin points. Every second point is shorter.</summary>
    private static Piece Flare(string name, float size, int points, float waist) => new(name, size, canvas =>
    {
        float middle = size / 2;
        using var path = new SKPathBuilder();
        var outline = new SKPoint[points * 4];
        for (int i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            float radius = i % 2 == 1 ? waist * size : i % 4 == 0 ? middle : middle * .55f;
            outline[i] = new SKPoint(middle + radius * cos, middle + radius * sin);
        }
        path.AddPoly(outline, true);
        using var star = path.Detach();
        canvas.Fill(star, White);
        using var light = SKShader.CreateRadialGradient(new(middle, middle), middle * .7f,
            [White.Alpha(.7f), White.Alpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(middle, middle, middle * .7f, paint);
    }) { Air = 0 };

    /// <summary>Draws a circle in one stroke. The brush lifts a little before the circle closes.</summary>
    private static void BrushRing(SKCanvas canvas, float middle, float radius, float width, SKColor colour, int seed)
    {
        var line = Enumerable.Range(0, 25).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(-1.2f + i * (MathF.Tau - .12f) / 24);
            return new Dab(middle + radius * cos, middle + radius * sin,
                width * (.35f + .65f * MathF.Sin(MathF.PI * (.12f + .76f * i / 24))));
        }).ToArray();
        using var ring = new InkBrush { Rough = .08f, Dry = 7, LongestStreak = .3f }.Stroke(seed, line);
        canvas.Fill(ring, colour);
    }

    /// <summary>Draws thin lines that point to the middle and draw attention to it.</summary>
    private static void Rush(SKCanvas canvas)
    {
        var random = new Random(12);
        using var needles = new SKPathBuilder();
        for (int i = 0; i < 72; i++)
        {
            float angle = (i + .6f * random.NextSingle()) * MathF.Tau / 72, half = .006f + .018f * random.NextSingle();
            var (sin, cos) = MathF.SinCos(angle);
            float near = 110 + 90 * random.NextSingle();
            needles.AddPoly([new(256 + cos * near, 256 + sin * near), new(256 + MathF.Cos(angle - half) * 256, 256 + MathF.Sin(angle - half) * 256),
                new(256 + MathF.Cos(angle + half) * 256, 256 + MathF.Sin(angle + half) * 256)], true);
        }
        using var path = needles.Detach();
        canvas.Fill(path, White);
    }

    private static Piece Smoke(int number) => new($"smoke_{number}", 160, canvas =>
    {
        var random = new Random(number * 7);
        var puffs = Enumerable.Range(0, 6 + number % 2).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (6 + number % 2) + random.NextSingle() * .5f);
            return (X: 80 + cos * 32, Y: 84 + sin * 26, Radius: 24 + 14 * random.NextSingle());
        }).Append((X: 80, Y: 82, Radius: 40)).ToArray();
        foreach (var puff in puffs) canvas.Circle(puff.X + 1.5f, puff.Y + 2, puff.Radius + 3.4f, Tint.Ink);
        foreach (var puff in puffs) canvas.Circle(puff.X, puff.Y, puff.Radius, Tint.Shade);
        foreach (var puff in puffs) canvas.Circle(puff.X - puff.Radius * .16f, puff.Y - puff.Radius * .2f, puff.Radius * .82f, Tint.Paper);
    }) { Air = 0 };

    private static Piece Splash(int number) => new($"splash_{number}", 180, canvas => Blot(canvas, 90, 90, 40, White, number * 3)) { Air = 0 };

    /// <summary>Draws a splash of ink, with fingers of different lengths and a few drops beyond them.</summary>
    public static void Blot(SKCanvas canvas, float x, float y, float radius, SKColor colour, int seed)
    {
        var random = new Random(seed);
        float Between(float low, float high) => low + (high - low) * random.NextSingle();
        int fingers = 9 + random.Next(4);
        var outline = new List<Knot>();
        for (int i = 0; i < fingers; i++)
        {
            float angle = (i + Between(-.22f, .22f)) * MathF.Tau / fingers, gap = (i + .5f) * MathF.Tau / fingers;
            var (sin, cos) = MathF.SinCos(angle);
            float length = radius * (i % 3 == 0 ? Between(1.35f, 1.7f) : Between(.92f, 1.2f)), head = radius * Between(.06f, .13f);
            // The outline of a finger, relative to its middle line: broad where it leaves the body, then a neck, and a drop at its end.
            foreach (var (along, aside) in new[] { (.74f, -.17f), (.8f, -.07f), (1, -1), (2, 0), (1, 1), (.8f, .07f), (.74f, .17f) })
            {
                float far = along == 2 ? length + head : along == 1 ? length : along < .8f ? radius * along : radius * .74f + (length - radius * .74f) * .45f;
                float side = MathF.Abs(aside) == 1 ? aside * head : along == 2 ? 0 : aside * radius;
                outline.Add(new(x + cos * far - sin * side, y + sin * far + cos * side));
            }
            var (gapSin, gapCos) = MathF.SinCos(gap);
            float shore = radius * Between(.66f, .76f);
            outline.Add(new(x + gapCos * shore, y + gapSin * shore));
            if (i % 3 == 0) canvas.Circle(x + cos * (length + head * 3.4f), y + sin * (length + head * 3.4f), head * Between(.5f, .9f), colour);
        }
        using var blot = Curve.Closed(outline);
        canvas.Fill(blot, colour);
        for (int i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            float far = radius * Between(1.1f, 1.8f);
            canvas.Circle(x + cos * far, y + sin * far, radius * Between(.018f, .045f), colour);
        }
    }

    /// <summary>The path of a blade, drawn with a dry brush.</summary>
    private static Piece Slash(int number) => new($"slash_{number}", 420, 200, canvas =>
    {
        canvas.Translate(0, 18);
        float bend = new[] { 60, -10, 120 }[number - 1], width = new[] { 46, 30, 58 }[number - 1];
        Dab[] line = [(8, 150, 3), (100, 150 - bend * .8f, width * .7f), (230, 140 - bend, width),
            (340, 100 - bend * .4f, width * .6f), (412, 56, 2)];
        using var cut = new InkBrush { Rough = .04f, Dry = 12, LongestStreak = .5f }.Stroke(number, line);
        canvas.Fill(cut, White);
    }) { Air = 0 };

    private static Piece Scrap(int number) => new($"scrap_{number}", 30, canvas =>
        canvas.Inked(new[] { "M3 6L22 2L27 20L10 27Z", "M2 14L18 3L28 14L20 27L8 24Z", "M4 4H26L20 14L26 26H6L12 14Z" }[number - 1],
            number == 2 ? Tint.GoldLight : Tint.Paper, 1.6f));

    private static void Hit(SKCanvas canvas, float radius, SKColor outer, SKColor middle, SKColor core)
    {
        var random = new Random((int)radius);
        foreach (var (share, colour) in new[] { (1f, Tint.Ink), (.94f, outer), (.68f, middle), (.4f, core) })
        {
            const int points = 11;
            using var path = new SKPathBuilder();
            var outline = new SKPoint[2 * points];
            for (int i = 0; i < outline.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / points + .15f);
                float reach = radius * share * (i % 2 == 0 ? .78f + .2f * random.NextSingle() : .46f);
                outline[i] = new SKPoint(radius + reach * cos, radius + reach * sin);
            }
            path.AddPoly(outline, true);
            using var burst = path.Detach();
            canvas.Fill(burst, colour);
        }
    }
}
