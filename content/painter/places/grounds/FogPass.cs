using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>A mountain pass at dawn. The first sunlight falls through the old toll gate, and faded words drift in the fog between the rocks.</summary>
public sealed class FogPass() : BattleGround("pass", Hour.Dawn, 1.12f, 1.07f)
{
    private static readonly SKColor Haze = Rgb(0xe6dfd8), Moss = Rgb(0x93a079), Blade = Rgb(0x6f8264);
    private static readonly SKColor[] Stones = [Rgb(0xd9cdc8), Rgb(0xa9a9bb), Rgb(0x7f85a0), Rgb(0x5c6483)];

    private static readonly Dab[] Way =
        [(396, 262, 12), (388, 284, 30), (410, 312, 62), (452, 352, 120), (440, 430, 214), (384, 560, 316), (352, 740, 410), (372, 950, 500), (390, 1360, 640)];

    protected override void Paint(PaperTheatre picture)
    {
        Far(picture);
        Ground(picture);
        Rocks(picture);
        Toll(picture);
        Fog(picture);
        FirstLight(picture);
        Things(picture);
        Words(picture);
        DarkenCorners(picture, Rgb(0xa9a4c8), .24f);
    }

    private static void Far(PaperTheatre picture)
    {
        picture.Sky(-160, 290, (0, Rgb(0x4b5f86)), (.36f, Rgb(0x7f93ac)), (.66f, Rgb(0xc3c3c6)), (.86f, Rgb(0xf2d3bd)), (1, Rgb(0xf7e2cd)));
        picture.Glow(Rgb(0xffc9a0), .5f, 330, 170, 330);
        picture.Cut(canvas => canvas.Circle(330, 150, 50, Rgb(0xfff3e2)), Paper.Disc with { Rim = 3 });
        picture.Cut(canvas =>
        {
            new Mountain(-120, 30, 260, 240, 330, 31) { Snow = .3f }.Draw(canvas, Rgb(0xdcd5d2), Rgb(0xa6aec4));
            new Mountain(880, 20, 260, 240, 330, 32) { Snow = .3f }.Draw(canvas, Rgb(0xdcd5d2), Rgb(0xa6aec4));
            new Mountain(500, 66, 230, 230, 330, 25) { Snow = .36f }.Draw(canvas, Rgb(0xe2d8d2), Rgb(0xa6aec4));
        }, Paper.Far);
        picture.Mist(Haze, 130, 290, 340, .9f);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xb4bcc6), shaded = Rgb(0x8592ae);
            new Mountain(260, 128, 170, 180, 340, 41).Draw(canvas, lit, shaded);
            new Mountain(640, 118, 180, 200, 340, 44).Draw(canvas, lit, shaded);
            new Mountain(30, 110, 200, 190, 340, 47).Draw(canvas, lit, shaded);
        }, Paper.Far with { Lift = 6, Shade = .5f });
        picture.Mist(Haze, 190, 300, 340, .95f);
    }

    private static void Ground(PaperTheatre picture)
    {
        picture.Draw(canvas => canvas.Fill(Box(Left, 288, 1312, 870), 280, Foot, (0, Rgb(0xefe6da)), (.35f, Rgb(0xd9d2c6)), (1, Rgb(0xbdb9ba))));
        picture.Draw(canvas =>
        {
            var random = new Random(11);
            foreach (var (x, y, width) in Widths(9, Way)[8..])
                for (int k = 0; k < 2; k++)
                {
                    float px = x + width * random.Between(-.46f, .46f), r = 1 + width * .006f * random.Between(.5f, 1.6f);
                    if (MathF.Abs(px - x) > width * .2f) canvas.Fill(Oval(px, y, r, r * .6f), random.Choose(Rgb(0xaaa4ac), Rgb(0xf3ece2), Rgb(0xc0b8b8)));
                }
        });
        picture.Cut(Steps, Paper.Thing with { Ink = .7f, Lift = 3, Line = Rgb(0x77748a), Shade = .6f });
        foreach (int side in (int[])[-1, 1])
        {
            picture.Cut(canvas => Slope(canvas, side, 20, Rgb(0xb4a596)), Paper.Ground with { Rim = 3, Ink = .8f, Line = Rgb(0x7c7480) });
            picture.Cut(canvas => Slope(canvas, side, 0, null), Paper.Ground with { Line = Rgb(0x6c7078) });
        }
        picture.Draw(canvas => Fringe(canvas, Way, Blade, 340, (k, side) => MathF.Sin(k * .42f + side * 2) > .3f));
        // The slopes fall away from the path, and the crest of each fold is lit.
        foreach (var (side, y, near) in new[] { (-1, 452f, 116f), (1, 470, 190), (-1, 610, 196), (1, 640, 240), (-1, 800, 236), (1, 830, 290), (-1, 1010, 262), (1, 1040, 320) })
        {
            var crest = Ragged(Along((375 + side * 720, y - 66), (375 + side * 520, y - 46), (375 + side * (near + 90), y - 18), (375 + side * near, y + 24)), 1.6f, (int)y, 16);
            picture.Shade(.5f, canvas => canvas.Fill([.. crest, .. crest.Reverse().Select(point => new SKPoint(point.X, point.Y - 15))], Ink), 5);
            picture.Draw(canvas => canvas.Fill([.. crest, .. Along((375 + side * near, y + 24), (375 + side * (near + 110), y + 66), (375 + side * 720, y + 60))], y - 60, y + 66, (0, Rgb(0xd3d6ba)), (.3f, Rgb(0xbcc4a2).Alpha(.8f)), (1, Moss.Alpha(0))));
        }
    }

    /// <summary>Draws the old toll gate.</summary>
    private static void Toll(PaperTheatre picture)
    {
        foreach (int x in (int[])[392, 504]) picture.Glow(Rgb(0xffb86a), .6f, x, 262, 46);
        picture.Stand(314, canvas => canvas.At(448, 314, .9f, () =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                canvas.Inked(Box(side * 66 - 8, -150, 16, 150), Wood, 1.6f);
                canvas.Fill(Box(side * 66 + 1, -150, 7, 150), Dark(Wood));
                canvas.Inked(Points((side * 66 - 15, 0), (side * 66 - 12, -14), (side * 66 + 12, -14), (side * 66 + 15, 0)), Stone, 1.4f);
            }
            canvas.Inked(Box(-88, -128, 176, 10), Plank, 1.4f);
            Roof(canvas, 0, -146, 92, 34, Rgb(0x566482), Rgb(0xf0c8a4));
            canvas.Inked(Box(-24, -144, 48, 30), Rgb(0xf1e4c8), 1.6f);
            canvas.Line([new(-24, -144), new(0, -126), new(24, -144)], Ink, 1.6f);
            canvas.Circle(0, -125, 4.5f, Vermilion);
            foreach (int side in (int[])[-1, 1]) Lantern(canvas, side * 46, -112, 30, Vermilion);
        }), Paper.Thing with { Lift = 4 }, .7f);
    }

    /// <summary>Draws a wedge of sunlight between the shadows of both walls.</summary>
    private static void FirstLight(PaperTheatre picture)
    {
        picture.Shade(.34f, canvas =>
        {
            canvas.Fill([.. Ragged(Points((-300, 396), (150, 396), (236, 470), (210, 560), (120, 660), (150, 760), (20, 900), (-40, 1180)), 5, 3, 34), new(-300, 1180)], Ink);
            canvas.Fill([.. Ragged(Points((1050, 400), (604, 400), (640, 470), (700, 540), (690, 640), (760, 740), (800, 900), (860, 1180)), 5, 4, 34), new(1050, 1180)], Ink);
        }, 7, Rgb(0xa9a0c8));
        picture.Light(Rgb(0xffd2a0), .2f, canvas => canvas.Fill(Points((410, 300), (486, 300), (640, 1160), (130, 1160)), White), 26);
    }

    /// <summary>Draws the flat stones on the path.</summary>
    private static void Steps(SKCanvas canvas)
    {
        var random = new Random(7);
        float y = 318;
        for (int row = 0; y < Foot; row++)
        {
            var at = Widths(6, Way).MinBy(dab => MathF.Abs(dab.Y - y));
            float size = at.Width * .13f, x = at.X + (row % 2 == 0 ? -1 : 1) * at.Width * random.Between(.06f, .13f);
            var stone = new SKPoint[7];
            for (int k = 0; k < stone.Length; k++)
            {
                var (sin, cos) = MathF.SinCos((k + random.Between(-.22f, .22f)) * MathF.Tau / stone.Length);
                stone[k] = new(x + size * random.Between(.88f, 1.12f) * cos, y + size * .46f * sin);
            }
            var colour = Mix(Rgb(0xebe3d8), Rgb(0xcfc8ca), random.NextSingle());
            canvas.Fill(stone, colour);
            canvas.Within(stone, () => canvas.Fill(Points((x + size * .1f, y - size), (x + size * 2, y - size), (x + size * 2, y + size), (x - size * .3f, y + size)), Dark(colour).Alpha(.2f)));
            y += size * 1.05f + 5;
        }
    }

    private static void Slope(SKCanvas canvas, int side, float inset, SKColor? soil)
    {
        var crest = side < 0 ? Along((-300, 292), (-100, 300), (60, 290), (200, 296), (330, 292))
            : Along((1050, 296), (860, 290), (700, 300), (560, 290), (450, 294));
        var sheet = LandBeside(Way, side, inset, crest);
        if (soil is { } bare)
        {
            canvas.Fill(sheet, bare);
            return;
        }
        canvas.Fill(sheet, 280, Foot, (0, Rgb(0xc9cbb4)), (.3f, Rgb(0xaeb698)), (1, Moss));
        canvas.Within(sheet, () => Patches(canvas, Rgb(0x8b967c).Alpha(.45f), (60, 400, 120, 18), (690, 430, 130, 20), (40, 640, 130, 20),
            (720, 620, 120, 18), (50, 900, 120, 18), (700, 860, 120, 18), (-170, 560, 150, 22), (920, 520, 150, 22), (-160, 880, 150, 22),
            (900, 900, 150, 22)));
    }

    /// <summary>Draws the walls of the pass, made of crumpled paper, and the rope with paper strips that marks the way in the fog.</summary>
    private static void Rocks(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            foreach (var (x, tall) in new[] { (150f, 110f), (186, 84), (222, 100), (560, 92), (596, 116), (634, 100), (520, 70), (262, 66) }) Cedar(canvas, x, 300, tall, Rgb(0x9fb2b4), (int)x);
        }, Paper.Far);
        picture.Mist(Haze, 226, 300, 304, .7f);
        SKPoint[] left = Ragged(Points((-300, -60), (-180, -90), (-90, -30), (-30, -44), (28, 36), (46, 96), (84, 122), (80, 176), (118, 214), (112, 286), (146, 330), (152, 400), (-300, 410)), 3, 6, 26),
            right = Ragged(Points((1050, -110), (930, -130), (850, -60), (790, -70), (730, 20), (716, 84), (676, 112), (684, 180), (640, 226), (648, 290), (612, 334), (602, 400), (1050, 410)), 3, 7, 26);
        picture.Stand(402, canvas => Crumple(canvas, left, 50, Stones, 9), Paper.Ground with { Lift = 10, Ink = 1.2f, Line = Rgb(0x4a5070) }, .5f);
        picture.Stand(402, canvas => Crumple(canvas, right, 50, Stones, 14), Paper.Ground with { Lift = 10, Ink = 1.2f, Line = Rgb(0x4a5070) }, .5f);
        picture.Cut(canvas =>
        {
            // Turf hangs over the ledges.
            foreach (var (x, y, width) in new[] { (70f, 124f, 70f), (106, 216, 62), (138, 332, 56), (690, 114, 74), (654, 228, 62), (622, 336, 54) })
                canvas.Fill(Ragged([.. Along((x - width * .6f, y), (x - width * .2f, y - 10), (x + width * .3f, y - 9), (x + width * .55f, y)), .. Along((x + width * .5f, y + 8), (x + width * .2f, y + 6), (x, y + 15), (x - width * .3f, y + 7), (x - width * .6f, y + 10))], 1.4f, (int)x, 9),
                    y - 10, y + 15, (0, Rgb(0xb3ba8c)), (1, Rgb(0x84926c)));
            foreach (var (x, y) in new[] { (62f, 122f), (92, 214), (128, 330), (700, 112), (664, 226), (634, 334) }) Tuft(canvas, x, y, 20, Blade, (int)x, 6);
        }, Paper.Thing with { Ink = .8f, Lift = 4 });
        var rope = Rope(new(70, 128), new(692, 118), 44);
        picture.Cut(canvas =>
        {
            canvas.Line(rope, Ink, 7);
            canvas.Line(rope, Straw, 4.4f);
            for (int k = 1; k < 10; k++)
            {
                var at = rope[rope.Length * k / 10];
                Strip(canvas, at.X, at.Y + 2, .86f);
            }
            foreach (var (share, size) in new[] { (.17f, .9f), (.23f, 1), (.78f, 1.1f) })
            {
                var at = rope[(int)(rope.Length * share)];
                canvas.Flipped(at.X, at.Y - 2, share > .5f ? -size : size, () =>
                {
                    canvas.Fill(Around((-14, 6), (-9, -8), (2, -18), (10, -19), (14, -13), (10, -2), (0, 2)), Ink);
                    canvas.Fill(Points((13, -17), (23, -13), (12, -11)), Rgb(0x8a6a3c));
                    canvas.Circle(10, -15, 1.6f, Rgb(0xffcf5a));
                });
            }
        }, Paper.Thing with { Lift = 7 });
    }

    private static void Things(PaperTheatre picture)
    {
        foreach (var (x, y, tall, seed) in new[] { (-214f, 470f, 240f, 3), (964, 480, 250, 4), (-100, 500, 180, 5), (860, 520, 190, 6) })
            picture.Stand(y, canvas => Cedar(canvas, x, y, tall, Rgb(0x5f7f78), seed), Paper.Flat with { Ink = 1 }, .5f);
        foreach (var (x, y, size) in new[] { (232f, 352f, .6f), (52, 560, .96f), (708, 640, 1.1f), (-150, 760, 1.1f), (900, 820, 1.1f) })
            picture.Stand(y, canvas => Cairn(canvas, x, y, size, Rgb(0xaca6a8)), Paper.Thing, .7f);
        foreach (var (x, y, size) in new[] { (700f, 480f, 126f), (46, 760, 150) })
        {
            picture.Glow(Rgb(0xffb86a), .55f, x, y - size * .75f, size * .8f);
            picture.Stand(y, canvas => Lamp(canvas, x, y, size), Paper.Thing, .6f);
            picture.Glow(Rgb(0xffc070), .6f, x, y - size * .75f, size * .42f);
        }
        picture.Cut(canvas =>
        {
            // Heather, in groups.
            var random = new Random(9);
            foreach (var (x, y, reach) in new[] { (120f, 520f, 44f), (650, 560, 40), (40, 690, 54), (704, 720, 50), (70, 850, 50), (-150, 560, 70), (-190, 900, 80), (900, 620, 70), (940, 880, 80) })
                for (int k = 0; k < 12; k++)
                {
                    float px = x + random.Between(-1, 1) * reach, py = y + random.Between(-.3f, .3f) * reach, size = 10 + 16 * (y - 280) / 900;
                    Tuft(canvas, px, py, size * 1.2f, Rgb(0x7c8a68), k, 4);
                    for (int bell = 0; bell < 5; bell++) canvas.Fill(Oval(px + random.Between(-.5f, .5f) * size, py - size * random.Between(.4f, 1.3f), size * .13f, size * .16f), random.Choose(Rgb(0xb07aa8), Rgb(0xc994b8), Rgb(0x94608e)));
                }
        }, Paper.Thing with { Lift = 3 });
        foreach (var (x, y, size) in new[] { (742f, 830f, 66f), (20, 930, 60), (-200, 640, 80), (960, 660, 80) })
            picture.Stand(y, canvas =>
            {
                Rock(canvas, x, y, size, Rgb(0xa3a0ac), (int)x, Rgb(0xc3c6ae));
                Rock(canvas, x + (x > 375 ? -size : size) * .7f, y + 8, size * .5f, Rgb(0xb0aab0), (int)x + 3);
            }, Paper.Thing with { Ink = 1 }, .7f);
    }

    private static void Fog(PaperTheatre picture)
    {
        // Bands of fog, cut from paper, come out from behind the rocks.
        picture.Cut(canvas =>
        {
            foreach (var (x, y, size) in Bands) Clouds(canvas, x, y, size, Rgb(0xf4eee8));
        }, Paper.Thing with { Lift = 6, Shade = .45f, Bevel = 0 });
        picture.Draw(canvas =>
        {
            var random = new Random(6);
            foreach (var (x, y, size) in Bands)
                for (int line = 0; line < 3; line++) Whisper(canvas, x + (16 + 20 * line) * size, y + 21 * line * size, 150 * size, 7 * size, random);
        });
        // In the hollows, the fog is thin enough to show the ground.
        foreach (var (x, y, reach) in new[] { (-190f, 600f, 190f), (40, 452, 150), (722, 470, 150), (930, 660, 200), (-150, 960, 220), (900, 980, 220) }) picture.Glow(Rgb(0xdfe0ea), .42f, x, y, reach, .3f);
    }

    private static readonly (float X, float Y, float Size)[] Bands = [(-290, 386, 1.2f), (-160, 376, 1.1f), (640, 376, 1.06f), (830, 390, 1.2f), (-250, 190, .8f), (860, 170, .9f)];

    /// <summary>Draws a line of illegible handwriting.</summary>
    private static void Whisper(SKCanvas canvas, float x, float y, float length, float size, Random random)
    {
        for (float at = 0; at < length;)
        {
            float word = size * random.Between(2, 6);
            var line = new (float, float)[(int)(word / size * 3) + 2];
            for (int k = 0; k < line.Length; k++) line[k] = (x + at + word * k / (line.Length - 1), y + size * (k % 2 == 0 ? .35f : -.35f) * random.Between(.5f, 1.4f));
            canvas.Line(Along(line), Rgb(0x8f8aa6).Alpha(.6f), size * .16f);
            at += word + size * 1.1f;
        }
    }

    /// <summary>Draws scraps of letters that the fog has destroyed.</summary>
    private static void Words(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            var random = new Random(21);
            foreach (var (x, y, size) in new[] { (150f, 300f, .6f), (560, 262, .6f), (290, 246, .5f), (84, 466, .8f), (672, 560, .8f), (40, 676, .9f), (716, 740, .9f), (-190, 360, 1), (940, 300, 1), (-120, 580, 1), (880, 620, 1) })
            {
                canvas.Save();
                canvas.Translate(x, y);
                canvas.RotateDegrees(random.Between(-40, 40));
                canvas.Scale(size);
                canvas.Fill(Ragged(Points((-17, -10), (15, -12), (18, 9), (2, 11), (-15, 10), (-17, -10)), 1.4f, (int)x + 500, 7), White);
                for (int line = 0; line < 3; line++) canvas.Line([new(-11, -5 + 6 * line), new(random.Between(0, 12), -6 + 6 * line)], Rgb(0x6a6478).Alpha(.8f), 1.6f);
                canvas.Restore();
            }
        }, Paper.Thing with { Lift = 6, Shade = .6f });
    }

    protected override void Near(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            SKColor[] tones = [Rgb(0x9a98ac), Rgb(0x737892), Rgb(0x565c7a), Rgb(0x414866)];
            Crumple(canvas, Ragged(Points((-300, 900), (-220, 866), (-120, 880), (-40, 902), (26, 930), (70, 976), (96, 1046), (110, 1160), (-300, 1160)), 3, 4, 22), 46, tones, 5);
            Crumple(canvas, Ragged(Points((1050, 880), (960, 858), (860, 884), (790, 900), (730, 926), (690, 980), (668, 1050), (650, 1160), (1050, 1160)), 3, 5, 22), 46, tones, 8);
        }, Paper.Near with { Rim = 3, Ink = 1.4f });
        picture.Cut(canvas =>
        {
            foreach (var (x, y, size) in new[] { (-240f, 880f, 50f), (-90, 900, 46), (6, 930, 40), (52, 968, 36), (716, 950, 40), (756, 922, 44), (860, 892, 48), (980, 872, 50) })
            {
                Tuft(canvas, x, y, size, Rgb(0x66785a), (int)x, 7);
                Tuft(canvas, x + 20, y + 12, size * .8f, Rgb(0x56684e), (int)x + 1, 6);
            }
        }, Paper.Thing);
    }
}
