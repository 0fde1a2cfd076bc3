using SkiaSharp;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>Things made by people, such as lamps, houses and kites. Everything that stands has its foot at the given point.</summary>
public static class Handiwork
{
    public static readonly SKColor Wood = Rgb(0x7a5240), Plank = Rgb(0xa9764f), Slate = Rgb(0x3f5478), Glow = Rgb(0xffe6a0), Stone = Rgb(0xa39d98);

    /// <summary>Draws a round paper lantern that hangs from a point. The size is its height.</summary>
    public static void Lantern(SKCanvas canvas, float x, float y, float size, SKColor colour, bool lit = true) => canvas.At(x, y, size / 60, () =>
    {
        canvas.Line([new(0, -8), new(0, 4)], Ink, 2.5f);
        var body = Around((-13, 6), (13, 6), (24, 30), (13, 54), (-13, 54), (-24, 30));
        canvas.Inked(body, colour);
        canvas.Within(body, () =>
        {
            canvas.Fill(Around((-20, 8), (6, 4), (11, 30), (6, 56), (-20, 52)), Mix(colour, Glow, lit ? .62f : .2f));
            canvas.Fill(Around((-12, 14), (0, 12), (4, 30), (0, 48), (-12, 46)), Mix(colour, Glow, lit ? .95f : .3f));
            for (int k = 1; k < 6; k++) canvas.Line(Along((-26, 6 + 8 * k), (0, 8.5f + 8 * k), (26, 6 + 8 * k)), Dark(colour).Alpha(.6f), 1.2f);
        });
        canvas.Fill(Box(-12, 2, 24, 6), Ink);
        canvas.Fill(Box(-12, 52, 24, 6), Ink);
        canvas.Line([new(0, 58), new(0, 70)], Gold, 3);
    });

    /// <summary>Draws a lamp of the letter post: a stone foot, a post, a paper window below a small roof, and a flag that signals a waiting letter.</summary>
    public static void Lamp(SKCanvas canvas, float x, float foot, float height) => canvas.At(x, foot, height / 170, () =>
    {
        canvas.Inked(Points((-17, 0), (-13, -16), (13, -16), (17, 0)), Stone);
        canvas.Fill(Points((4, 0), (4, -16), (13, -16), (17, 0)), Dark(Stone));
        canvas.Inked(Box(-5, -112, 10, 97), Wood);
        canvas.Fill(Box(1, -112, 4, 97), Dark(Wood));
        canvas.Inked(Points((-17, -146), (17, -146), (14, -108), (-14, -108)), Glow);
        canvas.Fill(Points((5, -146), (17, -146), (14, -108), (4, -108)), Rgb(0xf3bd58));
        foreach (var (ax, ay, bx, by) in new[] { (-15.5f, -127f, 15.5f, -127f), (-5, -146, -4, -108), (6, -146, 5, -108) }) canvas.Line([new(ax, ay), new(bx, by)], Wood, 2.4f);
        canvas.Inked(Points((0, -172), (10, -160), (30, -146), (-30, -146), (-10, -160)), Slate);
        canvas.Fill(Points((0, -172), (10, -160), (30, -146), (6, -146)), Dark(Slate));
        canvas.Inked(Points((5, -104), (30, -100), (24, -92), (30, -84), (5, -86)), Vermilion, 1.6f);
    });

    /// <summary>Draws a paper lantern that stands on the ground.</summary>
    public static void StandingLantern(SKCanvas canvas, float x, float foot, float size) => canvas.At(x, foot, size, () =>
    {
        canvas.Inked(Points((-27, -84), (27, -84), (31, -8), (-31, -8)), Rgb(0xffd98a));
        canvas.Fill(Points((8, -84), (27, -84), (31, -8), (9, -8)), Rgb(0xf5b25a));
        canvas.Line(Points((-15, -60), (15, -60), (16, -38), (-16, -38)), Vermilion, 4, true);
        canvas.Line(Points((-15, -60), (0, -48), (15, -60)), Vermilion, 3.5f);
        canvas.Inked(Box(-32, -88, 64, 8), Wood, 1.4f);
        canvas.Inked(Box(-35, -12, 70, 8), Wood, 1.4f);
        foreach (int side in (int[])[-1, 1])
        {
            canvas.Line([new(side * 27, -84), new(side * 31, -8)], Wood, 4);
            canvas.Inked(Box(side * 28 - 4, -4, 8, 6), Wood, 1.4f);
        }
    });

    /// <summary>Draws a way station of the letter post.</summary>
    public static void PostHouse(SKCanvas canvas, float x, float foot, float size, SKColor? walls = null, SKColor? tiles = null, SKColor? snow = null) => canvas.At(x, foot, size, () =>
    {
        SKColor wall = walls ?? Rgb(0xf1e4c8), roof = tiles ?? Slate;
        canvas.Inked(Box(-70, -74, 140, 74), wall);
        canvas.Fill(Points((18, -74), (70, -74), (70, 0), (30, 0)), Dark(wall).Alpha(.7f));
        canvas.Fill(Box(-70, -12, 140, 12), Wood);
        foreach (int at in (int[])[-68, -26, 22, 64]) canvas.Fill(Box(at, -74, 5, 74), Wood);
        canvas.Fill(Box(-70, -74, 140, 9), Ink.Alpha(.3f));
        foreach (int at in (int[])[-58, 32])
        {
            canvas.Inked(Box(at, -58, 26, 30), Glow, 1.4f);
            canvas.Line([new(at + 13, -58), new(at + 13, -28)], Wood, 2);
        }
        canvas.Inked(Box(-18, -56, 36, 56), Rgb(0x4a3430), 1.4f);
        canvas.Fill(Points((-17, -55), (17, -55), (17, -20), (12, -23), (6, -19), (0, -22), (-6, -18), (-12, -22), (-17, -19)), Indigo);
        canvas.Line([new(0, -55), new(0, -24)], Rgb(0x22355c), 1.6f);
        canvas.Fill(Box(-9, -44, 18, 13), White);
        canvas.Line(Points((-9, -44), (0, -37), (9, -44)), Vermilion, 2);
        SKPoint[] top = Points((-52, -124), (52, -124), (68, -94), (98, -68), (60, -74), (0, -77), (-60, -74), (-98, -68), (-68, -94));
        canvas.Inked(top, roof);
        canvas.Fill(Points((8, -124), (52, -124), (68, -94), (98, -68), (60, -74), (22, -76), (18, -98)), Dark(roof));
        for (int k = -4; k < 5; k++) canvas.Line(Points((k * 11, -122), (k * 14, -98), (k * 20, -78)), Mix(roof, Ink, .5f).Alpha(.7f), 1.6f);
        if (snow is { } white) canvas.Within(top, () => canvas.Fill(Points((-110, -130), (110, -130), (80, -92), (58, -98), (36, -88), (12, -96), (-12, -88), (-34, -97), (-60, -88), (-80, -94)), white));
        canvas.Inked(Box(-58, -132, 116, 10), snow ?? Wood);
        canvas.Line([new(84, 0), new(84, -168)], Ink, 7);
        canvas.Line([new(84, 0), new(84, -168)], Wood, 4);
        canvas.Inked(Points((86, -166), (132, -158), (118, -147), (132, -136), (86, -132)), Vermilion, 1.6f);
    });

    /// <summary>Returns the curve of a rope that hangs between two points.</summary>
    public static SKPoint[] Rope(SKPoint from, SKPoint to, float sag)
    {
        var points = new (float, float)[11];
        for (int k = 0; k < points.Length; k++)
        {
            float t = k / 10f;
            points[k] = (from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t + 4 * sag * t * (1 - t));
        }
        return Along(points);
    }

    public enum Ware { Mask, Pinwheel, Fan, Apple }

    private static void Sell(SKCanvas canvas, float x, float y, float size, Ware kind, SKColor colour) => canvas.At(x, y, size, () =>
    {
        switch (kind)
        {
            case Ware.Mask:
                canvas.Inked(Points((-10, -13), (-4, -7), (4, -7), (10, -13), (10, 3), (0, 12), (-10, 3)), White, 1.4f);
                foreach (int side in (int[])[-1, 1])
                {
                    canvas.Fill(Points((side * 9, -11), (side * 5, -7), (side * 9, -4)), colour);
                    canvas.Line([new(side * 6, -1), new(side * 2.5f, 1)], Ink, 1.8f);
                }
                break;
            case Ware.Pinwheel:
                canvas.Line([new(0, 0), new(0, 13)], Ink, 2);
                for (int k = 0; k < 4; k++)
                {
                    var (sin, cos) = MathF.SinCos(k * MathF.PI / 2 + .3f);
                    var (s, c) = MathF.SinCos(k * MathF.PI / 2 + 1.1f);
                    canvas.Inked(Points((0, 0), (12 * cos, 12 * sin), (9 * c, 9 * s)), k % 2 == 0 ? colour : White, 1.1f);
                }
                break;
            case Ware.Fan:
                canvas.Inked([new(0, 9), .. new[] { -2.7f, -2.3f, -1.9f, -1.57f, -1.2f, -.8f, -.4f }.Select(t => new SKPoint(13 * MathF.Cos(t), 9 + 17 * MathF.Sin(t)))], colour, 1.4f);
                canvas.Circle(0, -1, 3.4f, White);
                break;
            case Ware.Apple:
                canvas.Line([new(0, -14), new(0, 0)], Rgb(0xf1dcb4), 2.4f);
                canvas.Circle(0, 2, 10, Ink);
                canvas.Circle(0, 2, 8.5f, colour);
                canvas.Circle(-3, -1, 2.6f, White.Alpha(.8f));
                break;
        }
    });

    /// <summary>Draws a market stall from the front: lit inside, with a striped awning and two rows of goods.</summary>
    public static void Stall(SKCanvas canvas, float x, float foot, float size, SKColor cloth, Ware upper, Ware lower, params SKColor[] colours) => canvas.At(x, foot, size, () =>
    {
        canvas.Inked(Box(-92, -150, 184, 150), Rgb(0x5d3a3c));
        canvas.Fill(Box(-84, -146, 168, 90), Rgb(0xffcf7a));
        canvas.Fill(Box(-84, -146, 168, 34), Rgb(0xf0a850));
        canvas.Line([new(-84, -92), new(84, -92)], Wood, 4);
        for (int k = 0; k < 6; k++)
        {
            Sell(canvas, -65 + k * 26, -106, 1, upper, colours[k % colours.Length]);
            Sell(canvas, -65 + k * 26, -70, 1.15f, lower, colours[(k + 1) % colours.Length]);
        }
        canvas.Inked(Box(-100, -58, 200, 58), Wood);
        for (int k = 1; k < 5; k++) canvas.Line([new(-100 + k * 40, -56), new(-100 + k * 40, -2)], Dark(Wood), 2.5f);
        canvas.Inked(Box(-106, -64, 212, 11), Plank);
        canvas.Fill(Box(-34, -46, 68, 32), Rgb(0xf1e4c8));
        canvas.Stroke(Vermilion, (-22, -30, 3), (0, -33, 7), (22, -28, 2));
        foreach (int at in (int[])[-98, 92]) canvas.Inked(Box(at, -176, 7, 120), Wood, 1.4f);
        const int count = 8, top = -212, low = -152;
        var edge = new List<SKPoint> { new(-92, top), new(92, top) };
        for (int t = 0; t < 49; t++) edge.Add(new(122 - 244 * t / 48f, low + 11 * MathF.Abs(MathF.Sin(t / 48f * count * MathF.PI))));
        SKPoint[] awning = [.. edge];
        canvas.Inked(awning, Rgb(0xfff2d6), 2.4f);
        canvas.Within(awning, () =>
        {
            for (int k = 0; k < count; k += 2)
                canvas.Fill(Points((-92 + 184f * k / count, top), (-92 + 184f * (k + 1) / count, top), (-122 + 244f * (k + 1) / count, low + 14), (-122 + 244f * k / count, low + 14)), cloth);
            canvas.Fill(Box(-130, low - 5, 260, 19), Ink.Alpha(.16f));
        });
    });

    /// <summary>Draws the drum tower in the middle of the market, with its red and white cloth.</summary>
    public static void DrumTower(SKCanvas canvas, float x, float foot, float size) => canvas.At(x, foot, size, () =>
    {
        foreach (var (a, b) in new[] { (-74, -58), (74, 58), (-26, -20), (26, 20) }) canvas.Inked(Points((a - 6, 0), (b - 5, -170), (b + 5, -170), (a + 6, 0)), Wood);
        canvas.Line([new(-70, -20), new(60, -120)], Wood, 7);
        canvas.Line([new(70, -20), new(-60, -120)], Dark(Wood), 7);
        canvas.Inked(Box(-90, -200, 180, 62), White);
        for (int k = 0; k < 10; k += 2) canvas.Fill(Box(-90 + 18 * k, -200, 18, 62), Vermilion);
        for (int k = 0; k < 5; k++) canvas.Fill(Along((-90 + 36 * k, -200), (-72 + 36 * k, -184), (-54 + 36 * k, -200)), Indigo);
        canvas.Inked(Box(-98, -208, 196, 11), Plank);
        canvas.Fill(Box(-70, -290, 140, 82), Rgb(0xf7c168).Alpha(.9f));
        canvas.Circle(0, -246, 35, Ink);
        canvas.Circle(0, -246, 32, Rgb(0xa8402e));
        canvas.Circle(0, -246, 25, Rgb(0xf6e7c6));
        canvas.Stroke(Vermilion, (-9, -256, 3), (4, -260, 9), (10, -246, 9), (0, -236, 3));
        canvas.Stroke(Indigo, (9, -236, 3), (-4, -232, 9), (-10, -246, 9), (0, -256, 3));
        foreach (int at in (int[])[-72, 66]) canvas.Inked(Box(at, -296, 7, 90), Wood, 1.4f);
        canvas.Inked(Points((0, -348), (26, -330), (64, -304), (108, -288), (-108, -288), (-64, -304), (-26, -330)), Slate);
        canvas.Fill(Points((0, -348), (26, -330), (64, -304), (108, -288), (20, -288)), Dark(Slate));
        canvas.Inked(Box(-5, -366, 10, 20), Gold, 1.4f);
    });

    /// <summary>Draws a roof with curved eaves, a lit ridge, and the right side in the second tone.</summary>
    public static void Roof(SKCanvas canvas, float x, float y, float half, float tall, SKColor colour, SKColor? ridge = null)
    {
        SKPoint[] line = Points((x - half * .5f, y - tall), (x + half * .5f, y - tall), (x + half * .72f, y - tall * .45f), (x + half * 1.16f, y), (x, y - tall * .08f), (x - half * 1.16f, y), (x - half * .72f, y - tall * .45f));
        canvas.Fill(line, colour);
        canvas.Fill([new(x + half * .1f, y - tall), .. line[1..4], new(x + half * .3f, y - tall * .05f)], Dark(colour));
        canvas.Line([new(x - half * .54f, y - tall), new(x + half * .54f, y - tall)], ridge ?? Mix(colour, Rgb(0xffc78a), .45f), MathF.Max(2, tall * .1f));
    }

    /// <summary>Draws houses at night with overlapping roofs and lit paper windows.</summary>
    public static void Town(SKCanvas canvas, float left, float right, float foot, float size, SKColor walls, SKColor roofs, int seed)
    {
        var random = new Random(seed);
        for (float x = left; x < right;)
        {
            float half = size * random.Between(46, 70), tall = size * random.Between(40, 74);
            int floors = random.Choose(1, 2);
            for (int floor = 0; floor < floors; floor++)
            {
                float y = foot - tall * floor * 1.05f, width = half * (1 - .22f * floor);
                canvas.Fill(Box(x - width * .84f, y - tall, width * 1.68f, tall + 4), walls);
                for (int k = -1; k < 2; k++)
                {
                    if (random.NextSingle() > .6f) continue;
                    float middle = x + k * width * .5f;
                    canvas.Fill(Box(middle - width * .2f, y - tall * .6f, width * .4f, tall * .34f), random.Choose(Rgb(0xffd98a), Rgb(0xf6b55a), Rgb(0xf0a050)));
                    for (int bar = -1; bar < 2; bar++) canvas.Line([new(middle + bar * width * .1f, y - tall * .6f), new(middle + bar * width * .1f, y - tall * .26f)], walls, 1.6f * size);
                }
                Roof(canvas, x, y - tall + 3, width, size * 30, roofs);
            }
            x += half * random.Between(1.7f, 2.1f);
        }
    }

    /// <summary>Draws one of the spirits who visit the market at night.</summary>
    public static void Guest(SKCanvas canvas, float x, float foot, float size, SKColor colour) => canvas.At(x, foot, size, () =>
    {
        canvas.Fill(Along((-20, 0), (-17, -34), (-9, -52), (9, -52), (17, -34), (20, 0)), colour);
        canvas.Fill(Points((-13, -78), (-5, -71), (5, -71), (13, -78), (13, -58), (0, -46), (-13, -58)), Rgb(0xf6e7d2));
        foreach (int side in (int[])[-1, 1])
        {
            canvas.Line([new(side * 8, -62), new(side * 3, -60)], Ink, 2.2f);
            canvas.Fill(Points((side * 12, -76), (side * 7, -71), (side * 12, -67)), Vermilion);
        }
    });

    /// <summary>Draws an open paper umbrella from above.</summary>
    public static void Umbrella(SKCanvas canvas, float x, float y, float size, SKColor colour)
    {
        var rim = new SKPoint[96];
        for (int t = 0; t < rim.Length; t++)
        {
            var (sin, cos) = MathF.SinCos(t * MathF.PI / 48);
            rim[t] = new(x + size * cos * (t % 8 == 4 ? .975f : 1), y + size * .8f * sin);
        }
        canvas.Fill(rim, colour);
        canvas.Within(rim, () =>
        {
            for (int k = 0; k < 12; k++)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / 12);
                var (s, c) = MathF.SinCos((k + .5f) * MathF.Tau / 12);
                canvas.Fill(Points((x, y), (x + 2 * size * cos, y + 2 * size * sin), (x + 2 * size * c, y + 2 * size * s)), Dark(colour).Alpha(.5f));
            }
            canvas.Line(Oval(x, y, size * .7f, size * .56f), Rgb(0xf1dcb4).Alpha(.85f), size * .085f, true);
        });
        canvas.Circle(x, y, size * .1f, Ink);
        canvas.Circle(x - 1, y - 2, size * .06f, Gold);
    }

    /// <summary>Draws a letter kite with its tails.</summary>
    public static void Kite(SKCanvas canvas, float x, float y, float size, SKColor colour, float lean = 12) => canvas.At(x, y, size, () =>
    {
        canvas.RotateDegrees(lean);
        foreach (var (at, sway) in new[] { (-20, -12), (20, 14) })
            canvas.Stroke(colour == Vermilion ? Indigo : Vermilion, (at, 44, 5), (at + sway, 84, 6), (at - sway, 120, 6), (at + sway * .6f, 156, 2));
        canvas.Inked(Points((-38, -50), (38, -50), (34, 50), (-34, 50)), White);
        canvas.Fill(Points((-38, -50), (38, -50), (0, 6)), colour);
        canvas.Fill(Points((0, 6), (38, -50), (34, 50)), Rgb(0xe3cfa6).Alpha(.6f));
        canvas.Circle(0, 8, 12, colour);
        canvas.Line([new(-38, -50), new(34, 50)], Ink.Alpha(.5f), 1.6f);
        canvas.Line([new(38, -50), new(-34, 50)], Ink.Alpha(.5f), 1.6f);
    });

    /// <summary>Draws a letter that is folded into a bird. It flies to the right, or to the left if the size is negative.</summary>
    public static void Crane(SKCanvas canvas, float x, float y, float size) => canvas.Flipped(x, y, size, () =>
    {
        canvas.Inked(Points((4, 0), (34, -74), (34, 4)), Rgb(0xead9b6));
        canvas.Inked(Points((-12, 4), (-74, -24), (-18, 16)), Rgb(0xf6ead0));
        canvas.Inked(Points((16, 2), (62, -36), (82, -26), (64, -24), (32, 12)), White);
        canvas.Fill(Points((62, -36), (82, -26), (64, -24)), Vermilion);
        canvas.Inked(Points((-18, 8), (-44, -66), (26, 2), (6, 26)), White);
        canvas.Fill(Points((-18, 8), (-44, -66), (-2, 6), (6, 26)), Rgb(0xe6d3aa));
    });

    /// <summary>Draws the gate of a shrine.</summary>
    public static void Gate(SKCanvas canvas, float x, float foot, float size) => canvas.At(x, foot, size, () =>
    {
        SKColor red = Rgb(0xd2452c), roof = Rgb(0x3d3440);
        foreach (int side in (int[])[-1, 1])
        {
            canvas.Inked(Points((side * 62 - 8, -150), (side * 62 + 8, -150), (side * 72 + 9, 0), (side * 72 - 9, 0)), red);
            canvas.Fill(Points((side * 62 + 2, -150), (side * 62 + 8, -150), (side * 72 + 9, 0), (side * 72 + 2, 0)), Dark(red));
            canvas.Inked(Box(side * 72 - 12, -18, 24, 18), roof, 1.6f);
        }
        canvas.Inked(Box(-92, -126, 184, 13), red);
        canvas.Fill(Box(-92, -118, 184, 5), Dark(red));
        canvas.Inked(Box(-12, -150, 24, 26), Rgb(0xf1e4c8), 1.6f);
        canvas.Line(Points((-6, -142), (0, -137), (6, -142)), Vermilion, 2);
        canvas.Inked([.. Along((-112, -172), (-50, -160), (0, -157), (50, -160), (112, -172)), .. Along((106, -150), (50, -145), (0, -143), (-50, -145), (-106, -150))], red);
        canvas.Inked([.. Along((-122, -188), (-52, -172), (0, -168), (52, -172), (122, -188)), .. Along((116, -170), (50, -159), (0, -156), (-50, -159), (-116, -170))], roof);
        // The rope with paper strips, which keeps bad thoughts out.
        canvas.Line(Along((-62, -108), (0, -92), (62, -108)), Ink, 7);
        canvas.Line(Along((-62, -108), (0, -92), (62, -108)), Straw, 4.4f);
        foreach (int at in (int[])[-40, -14, 14, 40]) Strip(canvas, at, -98 + MathF.Abs(at) * .12f, .8f);
    });

    /// <summary>Draws a folded strip of white paper that hangs from a rope.</summary>
    public static void Strip(SKCanvas canvas, float x, float y, float size) => canvas.At(x, y, size, () =>
    {
        canvas.Inked(Points((-5, 0), (7, 0), (3, 14), (12, 14), (6, 28), (14, 28), (2, 48), (5, 32), (-4, 32), (1, 18), (-8, 18)), White, 1.2f);
        canvas.Fill(Points((3, 14), (12, 14), (6, 28), (0, 28)), Rgb(0xe0d8cc));
    });

    public static void StoneLantern(SKCanvas canvas, float x, float foot, float size, bool lit = true, SKColor? cap = null) => canvas.At(x, foot, size, () =>
    {
        SKColor stone = Rgb(0xa9a09a), dark = Dark(stone);
        canvas.Inked(Points((-26, 0), (-20, -14), (20, -14), (26, 0)), stone);
        canvas.Inked(Points((-9, -14), (-7, -58), (7, -58), (9, -14)), stone);
        canvas.Fill(Points((2, -14), (2, -58), (7, -58), (9, -14)), dark);
        canvas.Inked(Points((-24, -68), (24, -68), (16, -56), (-16, -56)), stone);
        canvas.Inked(Box(-15, -94, 30, 26), lit ? Glow : Rgb(0x6b6470));
        canvas.Fill(Box(4, -94, 11, 26), lit ? Rgb(0xf3bd58) : Rgb(0x565060));
        foreach (int at in (int[])[-15, -2, 11]) canvas.Fill(Box(at, -94, 4, 26), dark);
        canvas.Inked([.. Along((-34, -92), (-18, -104), (-7, -116)), .. Along((7, -116), (18, -104), (34, -92)), new(0, -96)], cap ?? stone);
        canvas.Fill([.. Along((7, -116), (18, -104), (34, -92)), new(6, -95)], Dark(cap ?? stone));
        canvas.Inked(Oval(0, -120, 6, 7), cap ?? stone, 1.6f);
    });

    /// <summary>Draws a large drum on its stand. A negative size mirrors it.</summary>
    public static void Drum(SKCanvas canvas, float x, float foot, float size) => canvas.Flipped(x, foot, size, () =>
    {
        SKColor red = Rgb(0xb23a2a), skin = Rgb(0xf6e7c6);
        canvas.Inked(Points((-50, 0), (-24, -36), (24, -36), (50, 0), (32, 0), (14, -22), (-14, -22), (-32, 0)), Wood);
        SKPoint[] barrel = [.. Along((-32, -122), (0, -134), (34, -122)), .. Along((54, -72), (34, -24)), .. Along((0, -12), (-32, -24)), .. Along((-50, -72), (-32, -122))];
        canvas.Inked(barrel, red);
        canvas.Within(barrel, () => canvas.Fill(Box(-60, -52, 120, 60), Dark(red).Alpha(.8f)));
        canvas.Inked(Oval(20, -72, 29, 50), Dark(skin));
        canvas.Fill(Oval(19, -73, 26, 46), skin);
        canvas.Stroke(Vermilion, (13, -92, 3), (25, -98, 9), (31, -76, 10), (20, -68, 3));
        canvas.Stroke(Indigo, (26, -54, 3), (14, -48, 9), (8, -70, 10), (19, -78, 3));
        for (int i = 0; i < 5; i++) canvas.Circle(-33 - 3.4f * (2 - MathF.Abs(i - 2)), -110 + i * 19, 3.4f, Gold);
    });

    /// <summary>Draws a box of letters that were never collected.</summary>
    public static void Crate(SKCanvas canvas, float x, float foot, float size) => canvas.At(x, foot, size, () =>
    {
        canvas.Inked(Box(-32, -44, 64, 44), Plank);
        canvas.Fill(Points((10, -44), (32, -44), (32, 0), (16, 0)), Dark(Plank).Alpha(.7f));
        foreach (int y in (int[])[-30, -15]) canvas.Line([new(-32, y), new(32, y)], Dark(Wood).Alpha(.8f), 2);
        canvas.Inked(Box(-35, -54, 70, 11), Wood);
        canvas.Fill(Box(-11, -36, 22, 15), White);
        canvas.Line(Points((-11, -36), (0, -27), (11, -36)), Vermilion, 2);
    });

    /// <summary>Draws a pile of stones from travellers, each of which stands for a wish.</summary>
    public static void Cairn(SKCanvas canvas, float x, float foot, float size, SKColor colour) => canvas.At(x, foot, size, () =>
    {
        float y = 0;
        int k = 0;
        foreach (var (width, high) in new[] { (64f, 26f), (50, 24), (40, 20), (28, 18), (17, 14) })
        {
            float shift = k % 2 == 0 ? 2 : -3;
            SKPoint[] stone = Around((shift - width / 2, y - high * .3f), (shift - width * .38f, y - high * .95f), (shift + width * .3f, y - high), (shift + width / 2, y - high * .45f), (shift + width * .36f, y), (shift - width * .4f, y + 1));
            canvas.Inked(stone, Mix(colour, White, .08f * k));
            canvas.Within(stone, () => canvas.Fill(Points((shift + width * .08f, y - high * 1.2f), (shift + width, y - high * 1.2f), (shift + width, y + 4), (shift - width * .1f, y + 4)), Dark(colour).Alpha(.7f)));
            y -= high * .9f;
            k++;
        }
        canvas.Inked(Points((-2, y + 4), (26, y - 6), (20, y + 5), (36, y + 10), (0, y + 14)), Vermilion, 1.6f);
    });

    /// <summary>Draws the ferry from the side, with its roof of reed mats.</summary>
    public static void Ferry(SKCanvas canvas, float x, float foot, float size, SKColor? snow = null) => canvas.At(x, foot, size, () =>
    {
        SKPoint[] hull = [.. Along((-118, -44), (-60, -26), (0, -22), (70, -28), (124, -56)), .. Along((112, -18), (84, 4), (40, 10)), .. Along((-50, 10), (-92, 2), (-118, -44))];
        foreach (int at in (int[])[-52, 44]) canvas.Inked(Box(at, -92, 6, 68), Wood, 1.6f);
        canvas.Fill(Box(-46, -80, 90, 52), Rgb(0x5d4a56));
        canvas.Fill(Box(-46, -80, 90, 52), -80, -28, (0, Rgb(0x3f3a52)), (1, Rgb(0x8a6c5c)));
        canvas.Inked(hull, Plank);
        canvas.Within(hull, () =>
        {
            canvas.Fill(Points((18, -60), (140, -70), (130, 20), (30, 20)), Dark(Plank).Alpha(.75f));
            canvas.Line(Along((-120, -28), (-60, -10), (0, -7), (70, -12), (126, -38)), Dark(Wood).Alpha(.8f), 2.4f);
        });
        canvas.Line(Along((-118, -44), (-60, -26), (0, -22), (70, -28), (124, -56)), Wood, 6);
        canvas.Inked([.. Along((-70, -84), (-40, -108), (0, -116), (40, -108), (66, -84)), .. Along((66, -84), (0, -92), (-70, -84))], Straw);
        canvas.Line([new(100, -52), new(100, -150)], Ink, 6);
        canvas.Line([new(100, -52), new(100, -150)], Wood, 3.4f);
        canvas.Inked(Points((102, -148), (138, -142), (127, -133), (138, -123), (102, -122)), Vermilion, 1.6f);
        if (snow is not { } white) return;
        canvas.Inked([.. Along((-66, -90), (-40, -114), (0, -124), (40, -114), (62, -90)),
            .. Along((62, -90), (44, -98), (24, -92), (4, -101), (-20, -94), (-44, -100), (-66, -90))], white, 1.4f);
        canvas.Fill([.. Along((-116, -46), (-92, -42), (-70, -32)), .. Along((-70, -34), (-92, -48), (-116, -50))], white);
    });
}
