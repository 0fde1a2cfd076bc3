using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>
/// The pictures for field effects. Almost all of them are flat. The few upright objects stand at the far edge, so that units hide them and not the
/// other way round.
/// </summary>
internal static class GroundThings
{
    private const float Density = 1.5f;

    /// <summary>The visible area, with the middle of the ground at 0,0.</summary>
    private static readonly SKRectI Seen = new(-168, -110, 168, 110);

    private static readonly SKColor Ice = Rgb(0xd6e8ee), Deep = Rgb(0x4f86a2), Bramble = Rgb(0x5a3a38), Rubble = Rgb(0xa39a9c);

    public static IEnumerable<Piece> All() =>
    [
        Lying("lantern_light", LanternLight), Lying("reeds", ReedBed), Lying("reeds_swaying", picture => Reeds(picture, 7, 18, Rgb(0x93ad52))),
        Lying("brambles", Brambles), Lying("frozen_reeds", FrozenReeds), Lying("ink_seep", InkSeep), Lying("fog_bank", FogBank), Lying("snowdrift", Snowdrift),
        Lying("rubble", Stones), Lying("fire_bowl", FireBowl), Lying("swept", Swept), Lying("clear_spring", ClearSpring),
        Lying("kind_leaves", picture => Heap(picture, [Rgb(0xe2a22e), Rgb(0xf2c650), Rgb(0xd9842c), Rgb(0xf7dc84)], isKind: true)),
        Lying("grumpy_leaves", picture => Heap(picture, [Rgb(0x6d4f88), Rgb(0x8f72ac), Rgb(0x553d70), Rgb(0xa78cc0)], isKind: false)),
        new("falling_stone", 90, 84, canvas => canvas.At(45, 66, 1.5f, () =>
        {
            canvas.Inked(Around((-25, -6), (-22, -24), (-6, -38), (14, -36), (27, -18), (24, 2), (6, 8), (-14, 6)), Rubble, 3);
            canvas.Fill(Points((-20, -22), (-6, -36), (13, -34), (4, -20)), Mix(Rubble, White, .5f));
            canvas.Fill(Points((4, -20), (13, -34), (25, -17), (23, 1), (7, 6)), Dark(Rubble));
        })) { Air = 0 },
        new("bowl_fire", 120, 150, canvas => canvas.At(60, 128, 1.5f, () =>
        {
            canvas.Inked(Around((-28, -6), (-34, -26), (-20, -44), (-14, -58), (-4, -42), (4, -80), (20, -50), (26, -56), (34, -26), (26, -4), (0, 6)), Vermilion, 2.4f);
            canvas.Fill(Around((-20, -6), (-24, -22), (-12, -38), (-4, -30), (6, -58), (18, -32), (24, -20), (18, -4), (0, 2)), Rgb(0xf2913a));
            canvas.Fill(Around((-10, -4), (-12, -16), (2, -34), (12, -14), (10, -3), (0, 0)), Rgb(0xffe08a));
        })) { Air = 0 },
    ];

    private static Piece Lying(string name, Action<PaperTheatre> paint) => new(name, Seen.Width * Density, Seen.Height * Density, canvas =>
    {
        using var theatre = new PaperTheatre(Seen, Hour.LateDay, Density);
        paint(theatre);
        using var picture = theatre.ToBitmap();
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default);
    }) { Air = 0 };

    /// <summary>Returns the outline of a round sheet that was torn in a hurry.</summary>
    private static SKPoint[] Patch(float width, float height, int seed, float x = 0, float y = 0)
    {
        var random = new Random(seed);
        return Ragged(Around([.. Enumerable.Range(0, 12).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            float far = random.Between(.9f, 1.04f);
            return (x + width * far * cos, y + height * far * sin);
        })]), 1.4f, seed, 9);
    }

    /// <summary>Draws light in steps, as if each were a sheet of its own.</summary>
    private static void Warm(PaperTheatre picture, params SKColor[] steps)
    {
        for (int i = 0; i < steps.Length; i++)
        {
            float size = 1 - .23f * i;
            picture.Draw(canvas => canvas.Fill(Patch(152 * size, 76 * size, 3, 0, -6 * i), steps[i].Alpha(.5f + .1f * i)));
        }
    }

    /// <summary>Draws a crack from a point outwards, with kinks and a thin end.</summary>
    private static void Crack(SKCanvas canvas, Random random, SKColor colour, float x, float y, float angle, float length, float width)
    {
        const int Kinks = 5;
        SKPoint from = new(x, y);
        for (int k = 0; k < Kinks; k++)
        {
            var (sin, cos) = MathF.SinCos(angle + random.Between(-.6f, .6f));
            SKPoint to = new(from.X + length / Kinks * cos, from.Y + length / Kinks * .52f * sin);
            canvas.Line([from, to], colour, width * (1 - k / (float)Kinks));
            if (k == 2 && width > 4) Crack(canvas, random, colour, to.X, to.Y, angle + random.Choose(-.9f, .9f), length * .36f, width * .5f);
            from = to;
        }
    }

    private static void LanternLight(PaperTheatre picture)
    {
        Warm(picture, Rgb(0xf0a850), Rgb(0xf8c468), Rgb(0xffdc94));
        picture.Stand(-18, canvas => StandingLantern(canvas, -112, -18, .86f), Paper.Flat with { Rim = 1.4f, Lift = 3 }, .4f);
        picture.Cut(canvas =>
        {
            foreach (var (x, y, size) in new[] { (112f, -30f, 9f), (126, 8, 7), (-66, 52, 8) }) Leaf(canvas, x, y, x, size * 1.6f, size * .5f, Rgb(0xfff0c4));
        }, Paper.Thing with { Lift = 2 });
    }

    private static void ReedBed(PaperTheatre picture)
    {
        picture.Cut(canvas => canvas.Fill(Patch(150, 72, 5), Rgb(0x7e9648)), Paper.Ground with { Rim = 2, Lift = 3, Line = Rgb(0x4c5c30), Core = Rgb(0xc8d49a) });
        picture.Draw(canvas =>
        {
            foreach (var (x, y, width) in new[] { (-50f, 18f, 66f), (60, -8, 60), (20, 44, 50) }) canvas.Fill(Patch(width, 11, (int)width, x, y), Rgb(0x6a833c));
        });
        Reeds(picture, 3, 26, Rgb(0x7d9844));
    }

    /// <summary>Draws reeds: tall ones behind a unit, short ones in front of it.</summary>
    private static void Reeds(PaperTheatre picture, int seed, int count, SKColor colour)
    {
        var random = new Random(seed);
        var feet = Enumerable.Range(0, count).Select(i => random.NextSingle() * MathF.Tau).Select(angle => (X: 128 * MathF.Cos(angle) * random.Between(.7f, 1), Y: 58 * MathF.Sin(angle))).OrderBy(foot => foot.Y).ToList();
        picture.Cut(canvas =>
        {
            foreach (var (x, y) in feet)
            {
                float tall = y < 14 ? random.Between(46, 58) : random.Between(28, 38);
                if (y < 14 && (int)x % 2 == 0)
                {
                    canvas.Stroke(Dark(colour), (x - 4, y, 3), (x - 3, y - 40, 2.6f), (x + 1, y - 50, 2));
                    canvas.Stroke(Rgb(0x7a4a30), (x - 2, y - 34, 5), (x - 1, y - 42, 8), (x + 1, y - 50, 5));
                }
                for (int blade = 0; blade < 3; blade++)
                    Reed(canvas, x + 6 * blade - 6, y + 4, tall * random.Between(.7f, 1), .2f + .22f * blade + random.Between(-.1f, .1f), Mix(colour, blade == 1 ? Rgb(0xc8d878) : Dark(colour), .3f * (blade + 1) - .1f));
            }
        }, Paper.Thing with { Ink = .9f, Lift = 3, Line = Rgb(0x3c4a2a) });
    }

    private static void Brambles(PaperTheatre picture)
    {
        var random = new Random(12);
        picture.Draw(canvas => canvas.Fill(Patch(146, 68, 8), Rgb(0x5b4440).Alpha(.55f)));
        picture.Cut(canvas =>
        {
            foreach (var (x, y, reach, high) in new[] { (-130f, -4f, 120f, 52f), (-60, -36, 150, 44), (20, -14, 120, 56), (-118, 40, 130, 50), (-20, 44, 140, 58), (-70, 14, 110, 40) })
            {
                canvas.Stroke(Bramble, (x, y, 9), (x + reach * .3f, y - high, 8), (x + reach * .75f, y - high * .7f, 6), (x + reach, y + 10, 2));
                for (int k = 1; k < 8; k++)
                {
                    float t = k / 8f, px = x + reach * t, py = y - high * 1.16f * MathF.Sin(MathF.PI * MathF.Pow(t, .82f)) + 8 * t;
                    int side = k % 2 == 0 ? 1 : -1;
                    canvas.Fill(Points((px - 5, py), (px + 5, py + 2), (px + 4, py - side * 15)), Bramble);
                }
            }
        }, Paper.Thing with { Ink = 1, Rim = 1, Lift = 4 });
        picture.Cut(canvas =>
        {
            for (int k = 0; k < 26; k++)
            {
                float angle = random.Between(.2f, 3.3f), far = random.Between(.45f, 1);
                MapleLeaf(canvas, 128 * far * MathF.Cos(angle), 20 + 42 * far * MathF.Sin(angle), random.Between(0, 6), random.Between(13, 19), random.Choose(Rgb(0xe08a34), Rgb(0xeab04a), Rgb(0xc8642c)));
            }
        }, Paper.Thing with { Lift = 2, Ink = .6f });
        picture.Cut(canvas =>
        {
            foreach (var (x, y) in new[] { (-96f, -38f), (-84, -30), (-26, -70), (-12, -66), (60, -62), (72, -54), (104, -26), (18, -4), (30, 2), (-52, -4), (92, 14) })
            {
                canvas.Inked(Oval(x, y, 7.5f, 7.5f), Rgb(0xd8312b), 1.6f);
                canvas.Circle(x - 2, y - 2.5f, 2.2f, Rgb(0xffc0b0));
            }
        }, Paper.Thing with { Lift = 2 });
    }

    /// <summary>Draws broken plates of ice with dark water between them.</summary>
    private static void Broken(PaperTheatre picture, SKColor water, int seed)
    {
        var random = new Random(seed);
        picture.Draw(canvas => canvas.Fill(Patch(150, 72, seed), water));
        picture.Cut(canvas =>
        {
            for (int k = 0; k < 9; k++)
            {
                float from = k * MathF.Tau / 9 + .07f, to = from + MathF.Tau / 9 - .15f, inner = random.Between(.34f, .46f), shift = random.Between(-.04f, .04f);
                SKPoint At(float angle, float far) => new(150 * far * MathF.Cos(angle), 72 * far * MathF.Sin(angle));
                canvas.Fill([At(from, inner + .04f), At(from + shift, .98f), At((from + to) / 2, 1.04f), At(to, .96f), At(to - .06f, inner), At((from + to) / 2, inner - .08f)], k % 3 == 0 ? Mix(Ice, White, .5f) : Ice);
            }
        }, Paper.Ground with { Rim = 1.5f, Ink = .8f, Lift = 3, Line = Rgb(0x5a7ca0) });
    }

    private static void FrozenReeds(PaperTheatre picture)
    {
        Broken(picture, Deep, 6);
        var random = new Random(4);
        picture.Cut(canvas =>
        {
            foreach (var (x, y, tall) in new[] { (-112f, -18f, 76f), (-70, -36, 66), (-20, -44, 60), (36, -44, 64), (84, -30, 76), (122, -6, 70), (-128, 18, 56), (-84, 48, 40), (0, 58, 36), (92, 46, 42) })
                for (int blade = 0; blade < 4; blade++)
                {
                    float lean = (blade - 1.5f) * .34f + random.Between(-.1f, .1f), foot = x + 5 * blade - 7;
                    Reed(canvas, foot + 2, y + 2, tall * (1 - .12f * blade), lean, Rgb(0x7d9fc4));
                    Reed(canvas, foot, y, tall * (1 - .12f * blade), lean, blade % 2 == 0 ? White : Rgb(0xdcecf4));
                }
        }, Paper.Thing with { Ink = 1, Lift = 3, Line = Rgb(0x4a6a94) });
    }

    private static void InkSeep(PaperTheatre picture)
    {
        SKColor wet = Rgb(0x2c2a44), shine = Rgb(0x7a7ca8);
        picture.Draw(canvas =>
        {
            // The ink comes up through cracks and has collected in their middle.
            var random = new Random(9);
            for (int k = 0; k < 8; k++) Crack(canvas, random, wet, 0, 0, (k + random.Between(-.2f, .2f)) * MathF.Tau / 8, random.Between(140, 172), 12);
            canvas.Save();
            canvas.Scale(1, .5f);
            foreach (var (x, y, radius, seed) in new[] { (-4f, 0f, 66f, 5), (-92, 44, 17, 8), (92, -52, 20, 11), (84, 66, 15, 14) }) Sparks.Blot(canvas, x, y, radius, wet, seed);
            canvas.Restore();
            canvas.Stroke(shine, (-44, -8, 1), (-28, -17, 6), (2, -21, 5), (22, -19, 1));
            canvas.Stroke(shine.Alpha(.7f), (30, -16, 1), (38, -11, 4), (42, -5, 1));
            canvas.Stroke(shine.Alpha(.5f), (-24, 16, 1), (4, 20, 4), (30, 15, 1));
        });
    }

    private static void FogBank(PaperTheatre picture)
    {
        SKColor pale = Rgb(0xf0ecf2), grey = Rgb(0xcfc6da), shade = Rgb(0xb4a8c6);
        picture.Draw(canvas => canvas.Fill(Patch(154, 72, 4), Rgb(0xe4deea).Alpha(.6f)));
        Bank(shade, (-66, -18, 150, 40), (62, -14, 160, 46));
        Bank(grey, (0, 6, 220, 44), (-104, 16, 90, 30), (108, 18, 90, 28));
        picture.Cut(canvas => canvas.At(72, 26, 1.05f, () =>
        {
            // Something that was left behind in a hurry.
            canvas.Inked(Around((-12, -32), (12, -32), (26, -10), (24, 8), (0, 14), (-24, 8), (-26, -10)), Vermilion, 2.4f);
            canvas.Fill(Around((4, -28), (13, -28), (24, -9), (22, 7), (4, 11)), Dark(Vermilion));
            canvas.Inked(Points((-15, -46), (-6, -40), (0, -48), (7, -40), (16, -45), (11, -31), (-11, -31)), Vermilion, 2);
            canvas.Stroke(Gold, (-14, -32, 5), (0, -30, 6), (14, -32, 5));
            canvas.Inked(Oval(0, -9, 9, 9), Gold, 1.6f);
            canvas.Fill(Box(-3, -12, 6, 6), Dark(Vermilion));
        }), Paper.Thing with { Lift = 3 });
        Bank(pale, (-40, 44, 170, 36), (76, 46, 130, 26));

        void Bank(SKColor colour, params (float X, float Y, float Width, float Height)[] clouds) => picture.Cut(canvas =>
        {
            foreach (var (x, y, width, height) in clouds) canvas.Fill(Clumps(x, y, width, height, (int)width, 7), colour);
        }, Paper.Thing with { Lift = 3, Ink = .8f, Line = Rgb(0x8a7ca4) });
    }

    /// <summary>Draws a snowdrift that is steep at the top, with an abandoned shovel.</summary>
    private static void Snowdrift(PaperTheatre picture)
    {
        SKColor blue = Rgb(0x8ea9d2);
        picture.Draw(canvas => canvas.Fill(Patch(154, 66, 7, 0, 10), blue.Alpha(.5f)));
        picture.Stand(-8, canvas => canvas.At(104, -10, 1, () =>
        {
            canvas.Inked(Points((-3, -64), (4, -64), (3, 0), (-4, 0)), Wood, 1.6f);
            canvas.Inked(Points((-20, -96), (20, -94), (16, -58), (-16, -59)), Plank, 2);
            canvas.Line([new(-19, -92), new(19, -90)], Rgb(0xf0f4f6), 5);
        }), Paper.Thing, .3f);
        // Two heaps with a steep far side.
        var crest = Along((-152, 30), (-134, 6), (-108, -16), (-72, -36), (-40, -38), (-14, -54), (26, -64), (62, -52), (84, -34), (116, -24), (138, 0), (152, 28));
        picture.Cut(canvas => canvas.Fill([.. crest.Select(point => new SKPoint(point.X * .98f + 5, point.Y - 13)), .. crest.Reverse()], blue), Paper.Ground with { Rim = 0, Ink = 1.2f, Line = Rgb(0x5570a4) });
        picture.Cut(canvas =>
        {
            SKPoint[] drift = [.. crest, .. Along((152, 28), (134, 46), (104, 48), (76, 60), (34, 60), (4, 72), (-42, 62), (-78, 64), (-112, 48), (-140, 46), (-152, 30))];
            canvas.Fill(drift, -58, 72, (0, White), (.5f, Rgb(0xeaf0f6)), (1, Rgb(0xc2d2e8)));
            canvas.Within(drift, () =>
            {
                foreach (var (y, from, to) in new[] { (-12f, -110f, -40f), (-30, -10, 50), (2, 40, 120), (24, -100, -10), (40, 10, 90) })
                    canvas.Stroke(Rgb(0xa9c0e0), (from, y + 6, 1), (from * .6f + to * .4f, y - 3, 5), (to, y + 4, 1));
            });
        }, Paper.Ground with { Rim = 0, Ink = 1, Lift = 3, Line = Rgb(0x6f88b4) });
    }

    private static void Stones(PaperTheatre picture)
    {
        picture.Draw(canvas =>
        {
            canvas.Fill(Patch(150, 72, 11), Rgb(0x7d7480).Alpha(.6f));
            var random = new Random(3);
            foreach (var (x, y) in new[] { (-44f, 8f), (52, -6), (6, 40) })
                for (int k = 0; k < 5; k++) Crack(canvas, random, Rgb(0x4c4452), x, y, k * MathF.Tau / 5 + x, random.Between(40, 62), 4);
        });
        picture.Cut(canvas =>
        {
            foreach (var (x, y, size) in new[] { (12f, -58f, 40f), (-62, -48, 52), (78, -42, 58), (-124, -12, 52), (128, 4, 46), (-112, 34, 30), (-74, 58, 24), (98, 48, 34), (34, 68, 20) })
                Rock(canvas, x, y, size, Rubble, (int)(x + 200), Mix(Rubble, White, .5f));
        }, Paper.Thing with { Ink = 1.4f, Lift = 3 });
    }

    private static void FireBowl(PaperTheatre picture)
    {
        Warm(picture, Rgb(0xd8633c), Rgb(0xea8a48), Rgb(0xf6b468));
        picture.Stand(-10, canvas => canvas.At(0, -10, 1, () =>
        {
            SKColor iron = Rgb(0x4a4454);
            foreach (int side in (int[])[-1, 1]) canvas.Inked(Points((side * 30, -30), (side * 42, 0), (side * 34, 0), (side * 20, -26)), iron, 2);
            canvas.Inked([.. Along((-58, -56), (-46, -28), (0, -14), (46, -28), (58, -56))], iron, 2.4f);
            canvas.Fill([.. Along((10, -54), (56, -54), (45, -28), (6, -16))], Dark(iron));
            canvas.Inked(Oval(0, -56, 60, 13), Gold, 2);
            canvas.Fill(Oval(0, -55, 50, 9), Rgb(0x7a2c28));
            foreach (int x in (int[])[-34, -12, 12, 34]) canvas.Fill(Oval(x, -55, 9, 5), Rgb(0xf08a3c));
            foreach (int x in (int[])[-26, 0, 26]) Strip(canvas, x, -42 + MathF.Abs(x) * -.2f, .5f);
        }), Paper.Flat with { Rim = 1.4f, Lift = 3 }, .4f);
    }

    private static void Swept(PaperTheatre picture)
    {
        SKColor earth = Rgb(0xe0c79c), furrow = Rgb(0xb08f62);
        picture.Cut(canvas =>
        {
            var ground = Patch(152, 74, 10);
            canvas.Fill(ground, earth);
            canvas.Within(ground, () =>
            {
                // The strokes of a broom, each as long as an arm.
                for (int row = 0; row < 3; row++)
                    for (int stroke = -2; stroke < 3; stroke++)
                        for (int bristle = 0; bristle < 5; bristle++)
                        {
                            float x = stroke * 88 + row % 2 * 44, y = -46 + row * 46 + bristle * 7;
                            canvas.Stroke(furrow.Alpha(.75f), (x - 44, y + 16, 1), (x - 10, y - 4, 3), (x + 38, y + 8, .8f));
                        }
            });
        }, Paper.Ground with { Rim = 2, Ink = .8f, Lift = 3, Line = Rgb(0x8a6a48) });
        picture.Cut(canvas =>
        {
            canvas.Inked(Points((38, -100), (44, -103), (114, -34), (108, -29)), Rgb(0xb9a050), 2);
            canvas.Inked([.. Along((104, -38), (116, -42), (150, -14), (160, 12)), .. Along((160, 12), (140, 22), (122, 16), (104, -24), (104, -38))], Rgb(0x9a6a3c), 2.4f);
            foreach (var (x, y) in new[] { (156f, 8f), (146, 16), (134, 18) }) canvas.Stroke(Dark(Rgb(0x9a6a3c)), (112, -30, 2), ((112 + x) / 2, (y - 34) / 2, 2.6f), (x, y, 1));
            canvas.Stroke(Vermilion, (103, -24, 5), (112, -30, 6), (119, -39, 5));
        }, Paper.Thing with { Lift = 4 });
    }

    private static void ClearSpring(PaperTheatre picture)
    {
        var random = new Random(6);
        picture.Draw(canvas =>
        {
            canvas.Fill(Patch(140, 66, 3), Rgb(0x5fa994));
            canvas.Fill(Patch(122, 54, 4, -3, 3), Rgb(0x86cdb2));
            canvas.Fill(Patch(92, 38, 5, -8, 4), Rgb(0xa9e2c8));
            foreach (var (x, y, width) in new[] { (-46f, -14f, 40f), (34, 12, 52), (-20, 34, 36), (50, -26, 26) })
                canvas.Stroke(Rgb(0xe6fbef), (x - width, y + 2, .8f), (x, y - 4, 4), (x + width, y + 2, .8f));
        });
        picture.Cut(canvas =>
        {
            for (int k = 0; k < 19; k++)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / 19 - MathF.PI / 2);
                Rock(canvas, 142 * cos, 66 * sin + 8, random.Between(26, 40), k % 4 == 1 ? Rgb(0x8ea468) : Rgb(0xa8a6a4), k + 2, k % 4 == 1 ? Rgb(0xb4c878) : Rgb(0xdcd8d0));
            }
        }, Paper.Thing with { Ink = 1.2f, Lift = 3 });
        picture.Cut(canvas =>
        {
            // A ladle for drinking.
            canvas.Inked(Points((60, -46), (62, -53), (150, -84), (152, -77)), Rgb(0xd8b868), 2);
            canvas.Inked([.. Along((30, -62), (33, -34), (50, -28), (67, -34), (70, -62))], Rgb(0xc89a54), 2.4f);
            canvas.Inked(Oval(50, -62, 20, 7), Rgb(0xe8cc88), 2);
            canvas.Fill(Oval(50, -61, 15, 4.4f), Rgb(0x86cdb2));
        }, Paper.Thing with { Lift = 4 });
    }

    /// <summary>Draws a heap of leaves with a kind or a grumpy face.</summary>
    private static void Heap(PaperTheatre picture, SKColor[] colours, bool isKind)
    {
        var random = new Random(isKind ? 3 : 8);
        float high = isKind ? 74 : 52;
        picture.Draw(canvas => canvas.Fill(Patch(146, 62, 5, 0, 8), Mix(colours[2], Ink, .3f).Alpha(.45f)));
        for (int layer = 0; layer < 3; layer++)
            picture.Cut(canvas =>
            {
                if (layer == 0) canvas.Fill(Clumps(0, 44, 216, high - 10, 4, 9), Dark(colours[2]));
                for (int k = 0; k < 34; k++)
                {
                    float x = random.Between(-1, 1) * (138 - 22 * layer), top = 44 - high * MathF.Sqrt(Math.Max(0, 1 - x * x / 12500)), y = random.Between(top, 62 - 8 * layer);
                    MapleLeaf(canvas, x, y, random.Between(0, 6), random.Between(15, 22), random.Choose(colours));
                }
            }, Paper.Thing with { Ink = .7f, Lift = 2 });
        picture.Cut(canvas => canvas.Fill(Patch(64, 31, 9, 0, 17), colours[3]), Paper.Thing with { Lift = 2, Ink = .8f });
        picture.Draw(canvas =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                if (isKind) canvas.Stroke(Ink, (side * 30 - 14, 14, 4), (side * 30, -1, 9), (side * 30 + 14, 14, 4));
                else
                {
                    canvas.Fill(Oval(side * 28, 16, 8, 8), Ink);
                    canvas.Stroke(Ink, (side * 48, -5, 5), (side * 30, 0, 9), (side * 13, 9, 4));
                }
            }
            if (isKind) canvas.Stroke(Ink, (-15, 23, 3), (0, 36, 9), (15, 23, 3));
            else canvas.Stroke(Ink, (-14, 39, 3), (0, 30, 8), (14, 39, 3));
        });
    }
}
