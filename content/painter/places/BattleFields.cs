using SkiaSharp;

namespace Content;

/// <summary>Where the scouts meet what stops the letters. Each field has its hour and its weather.</summary>
public static class BattleFields
{
    public static readonly Place[] All = [LanternRoad(), FogPass(), NightMarket(), MapleShrine(), FrozenFerry()];

    /// <summary>Late afternoon on the road between two stations; the lamps have just been lit.</summary>
    private static Place LanternRoad()
    {
        SKColor haze = new(0xd5, 0xd6, 0xc4), meadow = new(0xa8, 0xb8, 0x74), shade = new(0x8f, 0xa3, 0x5b);
        var ground = new PaperGround(new(0xd9, 0xc7, 0x93), new(0xeb, 0xdb, 0xae), Tint.Paper,
            [new(0xb0, 0x8e, 0x5a), new(0xd9, 0xbf, 0x8c), Tint.Line]);
        return Field.Make("road",
            new("sky", canvas =>
            {
                Field.Sky(canvas, (0, new(0x5d, 0x7d, 0x9e)), (.07f, new(0x93, 0xa9, 0xb4)), (.15f, haze),
                    (.5f, new(0x7f, 0x98, 0xa6)), (1, new(0x2d, 0x46, 0x72)));
                Scenery.Sun(canvas, 690, 66, 34, new(0xf7, 0xea, 0xcb), new(0xf7, 0xea, 0xcb));
                Field.Horizon(canvas, 6, new(0x8f, 0xa6, 0xb4), new(0x5f, 0x7f, 0x9c), haze, new(0x3d, 0x58, 0x78));
            }),
            new("ground", canvas => ground.Draw(canvas, () =>
            {
                (float, float, float, float)[] meadows =
                    [(.05f, .13f, .24f, .2f), (.97f, .36f, .17f, .29f), (.08f, .94f, .31f, .16f), (.88f, .98f, .23f, .13f),
                        (.68f, -.02f, .22f, .09f)];
                Field.Patches(canvas, shade, .2f, [.. meadows.Select(m => (m.Item1, m.Item2, m.Item3 + .012f, m.Item4 + .012f))]);
                Field.Patches(canvas, meadow, .2f, meadows);
                using var way = PaperGround.Way(140, (.47f, -.06f), (.49f, .25f), (.57f, .54f), (.5f, .8f), (.52f, 1.08f));
                canvas.Fill(way, new SKColor(0xf4, 0xe7, 0xc4).Alpha(.85f));
                Pebbles(canvas, Field.Scatter(30, 5, .4f, .03f, .62f, .98f), new(0xcd, 0xb9, 0x8a));
                SKPoint[] tufts =
                [
                    .. Field.Scatter(16, 7, 0, .02f, .22f, .27f), .. Field.Scatter(14, 8, .86f, .14f, 1, .58f),
                    .. Field.Scatter(16, 9, .02f, .84f, .34f, .98f), .. Field.Scatter(10, 4, .74f, .9f, .98f, .98f),
                ];
                Plants.Grass(canvas, tufts.SelectMany(Plants.Tuft), 18, Tint.Moss.Alpha(.85f), 5);
            })),
            new("things", canvas =>
            {
                Field.Stand(canvas, 22, (x, y, size) => Props.LanternPost(canvas, x, y, size), (.32f, .03f, .72f), (.62f, .03f, .72f));
                Field.Stand(canvas, 34, (x, y, size) => Plants.Pine(canvas, x, y, size, new(0x5d, 0x7a, 0x3e), new(0x3f, 0x5a, 0x2c)),
                    (.155f, .022f, .62f), (.05f, .05f, .8f), (.955f, .055f, .86f), (.03f, .55f, .84f), (.985f, .7f, .8f));
                Field.Stand(canvas, 34, (x, y, size) => Props.Stone(canvas, x, y, size), (.075f, .42f, .6f), (.94f, .57f, .7f));
            }));
    }

    /// <summary>Grey dawn high up; paper strips show the way through the fog.</summary>
    private static Place FogPass()
    {
        SKColor haze = new(0xdc, 0xe0, 0xdc);
        var ground = new PaperGround(new(0xb4, 0xb5, 0xa8), new(0xcb, 0xc8, 0xb4), new(0xef, 0xee, 0xe4),
            [new(0x6f, 0x72, 0x74), new(0x93, 0x94, 0x90), new(0xb4, 0xb1, 0xa4)]);
        return Field.Make("pass",
            new("sky", canvas =>
            {
                Field.Sky(canvas, (0, new(0x9f, 0xb1, 0xbc)), (.14f, haze), (.5f, new(0xa9, 0xb8, 0xbd)),
                    (1, new(0x5f, 0x73, 0x82)));
                Scenery.Sun(canvas, 640, 70, 36, Tint.Paper, Tint.Paper);
                Field.Horizon(canvas, 14, new(0xa2, 0xb3, 0xbd), new(0x7b, 0x90, 0x9d), haze, new(0x4d, 0x62, 0x72));
            }),
            new("ground", canvas => ground.Draw(canvas, () =>
            {
                Field.Patches(canvas, new SKColor(0xa3, 0xa5, 0x9b).Alpha(.55f), .34f, (.12f, .1f, .14f, .07f),
                    (.74f, .16f, .18f, .08f), (.9f, .42f, .16f, .09f),
                    (.16f, .5f, .17f, .07f), (.74f, .66f, .2f, .09f), (.1f, .86f, .14f, .08f), (.86f, .92f, .18f, .07f));
                Field.Patches(canvas, new SKColor(0x93, 0xa0, 0x6c).Alpha(.7f), .25f, (.02f, .3f, .17f, .16f), (.98f, .16f, .2f, .13f), (.96f, .74f, .18f, .2f), (.02f, .93f, .2f, .1f));
                Field.Patches(canvas, new SKColor(0xb0, 0x82, 0x92).Alpha(.5f), .3f, (.12f, .66f, .11f, .06f), (.8f, .34f, .12f, .05f), (.7f, .93f, .12f, .05f));
                using var way = PaperGround.Way(120, (.3f, -.06f), (.36f, .2f), (.6f, .46f), (.52f, .76f), (.36f, 1.08f));
                canvas.Fill(way, new SKColor(0xdd, 0xda, 0xc8).Alpha(.85f));
                Pebbles(canvas, Field.Scatter(70, 15, .02f, .02f, .98f, .98f), new(0x92, 0x93, 0x8a));
                Plants.Grass(canvas, Field.Scatter(26, 17, .02f, .04f, .98f, .98f).SelectMany(Plants.Tuft), 15, new(0x7b, 0x84, 0x62), 5);
            })),
            new("things", canvas =>
            {
                Field.Stand(canvas, 34, (x, y, size) => Props.Cairn(canvas, x, y, size), (.1f, .03f, .8f), (.9f, .04f, .95f));
                var left = PaperGround.At(.1f, .02f);
                var right = PaperGround.At(.9f, .03f);
                Props.PaperRope(canvas, new(left.X, left.Y - 50), new(right.X, right.Y - 62), 20, 9);
                Field.Stand(canvas, 34, (x, y, size) => Plants.Pine(canvas, x, y, size, new(0x6b, 0x82, 0x66), new(0x4c, 0x63, 0x50)),
                    (.02f, .1f, .8f), (.99f, .12f, .95f), (.015f, .56f, 1.05f), (.985f, .7f, .95f));
                Field.Stand(canvas, 22, (x, y, size) => Props.LanternPost(canvas, x, y, size), (.045f, .24f, .9f));
                Field.Stand(canvas, 34, (x, y, size) => Props.Stone(canvas, x, y, size), (.03f, .36f, 1), (.97f, .5f, 1.2f),
                    (.05f, .78f, 1.1f), (.95f, .9f, .8f));
            }),
            new("fog", canvas =>
            {
                Scenery.Mist(canvas, 60, 190, haze, .7f);
                Scenery.Mist(canvas, 330, 130, haze, .35f);
                Scenery.Mist(canvas, 700, 170, haze, .4f);
            }));
    }

    /// <summary>Night in the town of the lantern makers, when the market has closed and something else has opened.</summary>
    private static Place NightMarket()
    {
        SKColor haze = new(0x4b, 0x5f, 0x86), stone = new(0x5d, 0x66, 0x82), joint = new(0x42, 0x4c, 0x6a);
        var ground = new PaperGround(new(0x55, 0x5f, 0x7e), new(0x68, 0x6f, 0x88), new(0xd8, 0xcd, 0xbb),
            [new(0x2a, 0x33, 0x50), new(0x3f, 0x49, 0x68), new(0x7a, 0x74, 0x7c)]);
        return Field.Make("market",
            new("sky", canvas =>
            {
                Field.Sky(canvas, (0, new(0x16, 0x22, 0x3c)), (.14f, haze), (.4f, new(0x2a, 0x3c, 0x62)),
                    (1, new(0x14, 0x1c, 0x32)));
                Scenery.Sun(canvas, 356, 58, 28, Tint.GoldLight, Tint.GoldLight);
                Field.Horizon(canvas, 22, new(0x3b, 0x4e, 0x78), new(0x2a, 0x3a, 0x5e), haze, new(0x18, 0x24, 0x40));
                (float, float)[] houses = [(190, .42f), (300, .5f), (742, .54f), (860, .44f)];
                foreach (var (x, size) in houses) Props.PostHouse(canvas, x, 150, size);
            }),
            new("ground", canvas => ground.Draw(canvas, () =>
            {
                var random = new Random(6);
                for (int row = 0; row < 15; row++)
                    for (int column = -1; column < 9; column++)
                    {
                        float left = (column + row % 2 * .5f) / 8f, far = row / 15f;
                        SKPoint corner = PaperGround.At(left + .006f, far + .006f), opposite = PaperGround.At(left + .119f, far + .061f);
                        string slab = Cut.Card(corner.X, corner.Y, opposite.X - corner.X, opposite.Y - corner.Y, 4);
                        canvas.Fill(slab, Palette.Mix(stone, random.Next(3) == 0 ? Tint.PlumLight : joint,
                            .3f * random.NextSingle()).Alpha(.75f));
                    }
                // The crest of the letter post, worn down by many feet.
                var worn = Tint.GoldLight.Alpha(.16f);
                using SKPath rim = PaperGround.Patch(.5f, .5f, .25f, .16f, 1, 0), line = PaperGround.Patch(.5f, .5f, .21f, .132f, 1, 0);
                TwoTone.Line(canvas, rim, worn, 12);
                TwoTone.Line(canvas, line, worn, 4);
                canvas.Line("M420 500H630V640H420ZM420 500L525 580L630 500", worn, 10);
                foreach (var (along, depth) in new[] { (.2f, .12f), (.5f, .1f), (.8f, .12f), (.04f, .55f), (.96f, .6f) })
                {
                    var pool = PaperGround.At(along, depth);
                    using var light = SKShader.CreateRadialGradient(pool, 150,
                        [Tint.Gold.Alpha(.42f), Tint.Gold.Alpha(0)], SKShaderTileMode.Clamp);
                    using var paint = new SKPaint { Shader = light };
                    canvas.DrawCircle(pool, 150, paint);
                }
            })),
            new("things", canvas =>
            {
                Field.Stand(canvas, 34, (x, y, size) => Props.Crate(canvas, x, y, size),
                    (.1f, .12f, .7f), (.04f, .16f, .9f), (.96f, .2f, .95f), (.03f, .88f, 1), (.985f, .93f, .9f));
                Field.Stand(canvas, 22, (x, y, size) => Props.LanternPost(canvas, x, y, size), (.02f, .52f, .9f), (.98f, .57f, .9f));
            }),
            new("lanterns", canvas =>
            {
                Props.LanternRope(canvas, new(120, 66), new(525, 78), 16, 6, .62f, Tint.Vermilion, new(0xf5, 0xa6, 0x5a));
                Props.LanternRope(canvas, new(525, 78), new(930, 62), 16, 6, .62f, new(0xe9, 0x8a, 0x3a), Tint.GoldLight);
            }));
    }

    /// <summary>Autumn dusk before a gate that nobody has swept for a while.</summary>
    private static Place MapleShrine()
    {
        SKColor haze = new(0xf3, 0xcf, 0xa4), leaf = new(0xd0, 0x4f, 0x26), deep = new(0x9a, 0x30, 0x1c), bright = new(0xee, 0x92, 0x3e);
        var ground = new PaperGround(new(0xcc, 0xa8, 0x74), new(0xde, 0xbe, 0x8a), Tint.Paper,
            [new(0x7e, 0x4e, 0x38), new(0xa9, 0x75, 0x4c), new(0xd2, 0xa4, 0x6c)]);
        return Field.Make("shrine",
            new("sky", canvas =>
            {
                Field.Sky(canvas, (0, new(0xc9, 0x5f, 0x44)), (.07f, new(0xe8, 0x9a, 0x64)), (.15f, haze),
                    (.45f, new(0xc4, 0x7a, 0x5c)), (1, new(0x5e, 0x34, 0x48)));
                Scenery.Sun(canvas, 525, 108, 62, Tint.Paper, Tint.Paper);
                Field.Horizon(canvas, 30, new(0xc4, 0x84, 0x70), new(0x96, 0x58, 0x5c), haze, new(0x6a, 0x38, 0x46));
            }),
            new("ground", canvas => ground.Draw(canvas, () =>
            {
                Field.Patches(canvas, new SKColor(0xa9, 0x9a, 0x56).Alpha(.75f), .2f,
                    (.04f, .2f, .26f, .28f), (.97f, .3f, .2f, .34f), (.03f, .9f, .26f, .22f), (.95f, .93f, .26f, .17f));
                for (int step = 0; step < 9; step++)
                {
                    float depth = .03f + step * .115f;
                    using var slab = PaperGround.Patch(.5f + (step % 2 == 0 ? .012f : -.012f), depth, .105f, .042f, step + 20, .06f);
                    canvas.Inked(slab, new SKColor(0xd9, 0xcf, 0xbb), 2.2f, new SKColor(0x8d, 0x74, 0x5e));
                }
                Leaves(canvas, Field.Scatter(150, 12, .01f, .01f, .99f, .99f), [leaf, bright, deep, Tint.Gold]);
            })),
            new("things", canvas =>
            {
                Field.Stand(canvas, 70, (x, y, size) =>
                    Props.Gate(canvas, x, y, size, Tint.Vermilion, Tint.VermilionDark), (.5f, .01f, .98f));
                Field.Stand(canvas, 44, (x, y, size) => Plants.RoundTree(canvas, x, y, size, leaf, deep, bright),
                    (.2f, .015f, .76f), (.8f, .02f, .72f), (.06f, .05f, 1.05f), (.94f, .06f, 1.1f), (.02f, .6f, .95f), (.99f, .74f, 1));
            }));
    }

    /// <summary>A blue winter morning where the ferry has frozen in and letters go on by foot.</summary>
    private static Place FrozenFerry()
    {
        SKColor haze = new(0xe6, 0xee, 0xf0), snow = new(0xfb, 0xfd, 0xfc), ice = new(0xa9, 0xcd, 0xd9);
        var ground = new PaperGround(new(0xd6, 0xe2, 0xe8), new(0xf0, 0xf3, 0xf0), snow,
            [new(0x6f, 0x8d, 0xa6), new(0x98, 0xb4, 0xc6), new(0xc3, 0xd6, 0xde)]);
        return Field.Make("ferry",
            new("sky", canvas =>
            {
                Field.Sky(canvas, (0, new(0x74, 0x9c, 0xbc)), (.15f, haze), (.5f, new(0x8f, 0xb0, 0xc6)),
                    (1, new(0x3c, 0x5c, 0x86)));
                Scenery.Sun(canvas, 360, 70, 30, Tint.Paper, Tint.Paper);
                Field.Horizon(canvas, 38, new(0xb4, 0xca, 0xd6), new(0x86, 0xa6, 0xbc), haze, new(0x52, 0x74, 0x92));
            }),
            new("ground", canvas => ground.Draw(canvas, () =>
            {
                using var bank = PaperGround.Way(262, (-.1f, .42f), (.25f, .4f), (.6f, .5f), (1.1f, .44f));
                using var river = PaperGround.Way(236, (-.1f, .42f), (.25f, .4f), (.6f, .5f), (1.1f, .44f));
                canvas.Fill(bank, new SKColor(0x7f, 0xa4, 0xbc).Alpha(.6f));
                canvas.Fill(river, ice);
                canvas.Within(river, () =>
                {
                    canvas.Line("M180 500L330 470L420 560L560 520M330 470L360 400M640 480L700 590L860 560M700 590L660 660M240 590L330 620",
                        snow.Alpha(.8f), 3);
                    canvas.Line("M200 440L300 424M470 470L610 452M760 500L860 484", snow.Alpha(.5f), 9);
                });
                Field.Patches(canvas, new SKColor(0xc6, 0xd8, 0xe2).Alpha(.6f), .12f,
                    (.14f, .1f, .2f, .07f), (.8f, .16f, .22f, .06f), (.3f, .78f, .26f, .06f), (.82f, .88f, .2f, .07f));
                foreach (var step in Enumerable.Range(0, 15)) Footprint(canvas,
                    PaperGround.At(.36f + .012f * step + (step % 2 == 0 ? .014f : -.014f), .66f + .026f * step));
            })),
            new("things", canvas =>
            {
                Field.Stand(canvas, 34, (x, y, size) => Plants.Pine(canvas, x, y, size, new(0x5e, 0x82, 0x84), new(0x3e, 0x5e, 0x68), snow),
                    (.85f, .015f, .66f), (.16f, .02f, .7f), (.95f, .05f, 1), (.05f, .06f, .95f), (.02f, .74f, .95f), (.985f, .8f, 1));
                Field.Stand(canvas, 34, (x, y, size) => Props.Stone(canvas, x, y, size, snow), (.1f, .26f, .8f), (.93f, .3f, .9f));
                Field.Stand(canvas, 88, (x, y, size) => Props.Boat(canvas, x, y, size), (.74f, .42f, .9f));
            }),
            new("snow", canvas =>
            {
                var random = new Random(9);
                for (int i = 0; i < 150; i++) canvas.Circle(1050 * random.NextSingle(), 1050 * random.NextSingle(),
                    1.5f + 3.5f * random.NextSingle(), snow.Alpha(.85f));
            }));

        static void Footprint(SKCanvas canvas, SKPoint at)
        {
            using var paint = new SKPaint { Color = new SKColor(0x9f, 0xb9, 0xca), IsAntialias = true };
            canvas.DrawOval(at.X, at.Y, 6, 4, paint);
        }
    }

    private static void Pebbles(SKCanvas canvas, IEnumerable<SKPoint> places, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        int i = 0;
        foreach (var at in places) canvas.DrawOval(at.X, at.Y, 6 + 5 * (i % 3), 3.5f + 2 * (i++ % 3), paint);
    }

    private static void Leaves(SKCanvas canvas, IEnumerable<SKPoint> places, SKColor[] colours)
    {
        int i = 0;
        foreach (var at in places)
        {
            canvas.Save();
            canvas.Translate(at.X, at.Y);
            canvas.RotateDegrees(i * 47);
            canvas.Fill("M0 -9L3 -3L9 -4L5 1L7 7L1 4L0 10L-1 4L-7 7L-5 1L-9 -4L-3 -3Z", colours[i++ % colours.Length]);
            canvas.Restore();
        }
    }
}
