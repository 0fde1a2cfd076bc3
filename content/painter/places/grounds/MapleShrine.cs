using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>Autumn dusk in front of an abandoned gate, where nobody sweeps the leaves any more.</summary>
public sealed class MapleShrine() : BattleGround("shrine", Hour.Dusk, 1.1f, 1.06f)
{
    private static readonly SKColor Haze = Rgb(0xf9cfa0), Red = Rgb(0xcf4a2a), Orange = Rgb(0xe98a3a), Yellow = Rgb(0xeeb64c), Deep = Rgb(0x9a2f2a), Bark = Rgb(0x6b4348);

    private static readonly Dab[] Way = [(375, 286, 96), (375, 330, 118), (376, 410, 168), (374, 540, 240), (378, 720, 330), (372, 940, 420), (375, 1360, 560)];

    protected override void Paint(PaperTheatre picture)
    {
        Far(picture);
        Ground(picture);
        Things(picture);
        picture.Glow(Rgb(0xff9a50), .26f, 375, 190, 800);
        DarkenCorners(picture, Rgb(0xa07cb4), .3f);
    }

    private static void Far(PaperTheatre picture)
    {
        picture.Sky(-160, 280, (0, Rgb(0x3a2c62)), (.3f, Rgb(0x7c4a80)), (.56f, Rgb(0xcf6a66)), (.8f, Rgb(0xf6a660)), (1, Rgb(0xffd08a)));
        picture.Glow(Rgb(0xffb060), .7f, 375, 176, 360);
        picture.Draw(canvas => canvas.Circle(375, 170, 122, Rgb(0xffc47a).Alpha(.5f)));
        picture.Cut(canvas => canvas.Circle(375, 170, 102, Rgb(0xffe3a4)), Paper.Disc);
        picture.Cut(canvas =>
        {
            Clouds(canvas, 470, 60, .62f, Rgb(0xf2a58c));
            Clouds(canvas, -60, 20, .7f, Rgb(0xd98a94));
            Clouds(canvas, 800, -20, .8f, Rgb(0xc97a94));
            Clouds(canvas, 120, -90, .7f, Rgb(0xa0688e));
        }, Paper.Far with { Rim = 0, Lift = 4, Shade = .3f });
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xe8a27e), shaded = Rgb(0xa76c8c);
            new Mountain(-160, 96, 240, 230, 300, 51).Draw(canvas, lit, shaded);
            new Mountain(920, 90, 240, 230, 300, 52).Draw(canvas, lit, shaded);
            new Mountain(110, 122, 200, 210, 300, 53).Draw(canvas, lit, shaded);
            new Mountain(650, 112, 220, 200, 300, 55).Draw(canvas, lit, shaded);
        }, Paper.Far);
        picture.Mist(Haze, 160, 280, 310, .9f);
        picture.Cut(canvas =>
        {
            // The woods in all colours of autumn.
            canvas.Fill([.. Along((-300, 240), (-100, 250), (90, 240), (250, 256), (375, 262), (500, 256), (660, 238), (850, 250), (1050, 236)), new(1050, 360), new(-300, 360)], Rgb(0xc98a5c));
            for (int k = 0; k < 46; k++)
            {
                float x = -280 + k * 29 + 8 * MathF.Sin(k * 5), away = MathF.Min(1, MathF.Abs(x - 375) / 130);
                if (away < .5f) continue;
                float size = 46 + 14 * MathF.Sin(k * 3.3f);
                canvas.Fill(Clumps(x, 262, size, size * .74f, k, 6), Mix(new[] { Rgb(0xd9804e), Rgb(0xe0a05c), Rgb(0xc4685a), Rgb(0xb89a5e) }[k % 4], Haze, .12f));
            }
        }, Paper.Far with { Lift = 4 });
        picture.Mist(Haze, 220, 310, 320, .6f);
    }

    private static void Ground(PaperTheatre picture)
    {
        picture.Draw(canvas => canvas.Fill(Box(Left, 288, 1312, 870), 280, Foot, (0, Rgb(0xf2cf9c)), (.35f, Rgb(0xe2b988)), (1, Rgb(0xbf9684))));
        picture.Cut(canvas =>
        {
            // Old stone slabs in the ground.
            var random = new Random(5);
            float y = 300;
            for (int row = 0; y < Foot; row++)
            {
                float near = (y - 240) / 900, tall = 12 + 62 * near, half = 46 + 170 * near, at = 375 - half + row % 3 * 4;
                foreach (float share in row % 2 == 0 ? (float[])[.38f, .62f] : [.58f, .42f])
                {
                    float width = half * 2 * share, inset = 2 + 5 * near;
                    canvas.Fill(Ragged(Around((at + inset, y + inset), (at + width / 2, y + inset * .6f), (at + width - inset, y + inset), (at + width - inset, y + tall / 2), (at + width - inset * 1.4f, y + tall - inset), (at + width / 2, y + tall - inset * .7f), (at + inset * 1.4f, y + tall - inset), (at + inset, y + tall / 2)), .8f, row * 5 + (int)width, 16),
                        y, y + tall, (0, Mix(Rgb(0xecd9c0), Rgb(0xd9c0b4), random.NextSingle())), (1, Rgb(0xd2b6a8)));
                    at += width;
                }
                y += tall;
            }
        }, Paper.Thing with { Rim = 0, Ink = .8f, Lift = 3, Line = Rgb(0x9a7468), Shade = .5f });
        foreach (int side in (int[])[-1, 1])
        {
            picture.Cut(canvas => Moss(canvas, side, 22, Rgb(0xb98a64)), Paper.Ground with { Rim = 3, Ink = .8f, Line = Rgb(0x7c5a4a) });
            picture.Cut(canvas => Moss(canvas, side, 0, null), Paper.Ground with { Line = Rgb(0x6c5a48) });
        }
        picture.Cut(Leaves, Paper.Thing with { Lift = 2, Bevel = 0, Shade = .6f });
        // The shadows of maples outside the picture.
        picture.Shade(.26f, canvas =>
        {
            var random = new Random(14);
            foreach (var (x, y, width, height) in new[] { (-40f, 560f, 420f, 90f), (60, 900, 460, 120), (720, 760, 320, 80), (-240, 760, 300, 90), (960, 640, 320, 90) })
                for (int k = 0; k < 34; k++)
                    MapleLeaf(canvas, x + width * random.Between(-.5f, .5f), y + height * random.Between(-.5f, .5f), random.Between(0, 6), random.Between(20, 44), Ink);
        }, 2.5f, Rgb(0xa88ab8));
    }

    private static SKPoint[] Edge(int side, float inset) =>
        [.. Widths(12, Way).Select(dab => new SKPoint(dab.X + side * (dab.Width / 2 + 14 + dab.Width * .05f - inset * dab.Width / 500), dab.Y))];

    private static void Moss(SKCanvas canvas, int side, float inset, SKColor? soil)
    {
        var crest = side < 0 ? Along((-300, 292), (-100, 300), (60, 288), (200, 294), (312, 292)) : Along((1050, 296), (860, 288), (700, 298), (560, 288), (438, 292));
        SKPoint[] sheet = [.. Ragged(crest, 1.5f, 5, 20), .. Ragged([.. Edge(side, inset).Where(point => point.Y > 296)], 3, (int)(3 + side + inset), 20), new(375 + side * 700, 1400), new(375 + side * 700, 290)];
        if (soil is { } bare) canvas.Fill(sheet, bare);
        else canvas.Fill(sheet, 280, Foot, (0, Rgb(0xd2b877)), (.3f, Rgb(0xb9a765)), (1, Rgb(0x94905c)));
    }

    /// <summary>Draws leaves in drifts along the edges. The wind keeps the middle free.</summary>
    private static void Leaves(SKCanvas canvas)
    {
        var random = new Random(12);
        for (int k = 0; k < 420; k++)
        {
            float y = 300 + 840 * MathF.Pow(random.NextSingle(), .8f), near = (y - 240) / 900, drift = MathF.Abs(MathF.Sin(y * .013f)) * 60;
            float x = 375 + random.Choose(-1, 1) * (100 + 190 * near + drift + 420 * MathF.Pow(random.NextSingle(), 1.4f));
            MapleLeaf(canvas, x, y, random.Between(0, 6.3f), 5 + 12 * near * random.Between(.7f, 1.1f), random.Choose(Red, Orange, Yellow, Deep, Red));
        }
        foreach (var (x, y) in new[] { (330f, 520f), (348, 528), (420, 700), (404, 712), (432, 716), (330, 860), (318, 872), (440, 930) })
            MapleLeaf(canvas, x, y, random.Between(0, 6.3f), 5 + 11 * (y - 240) / 900, random.Choose(Red, Orange));
    }

    private static void Things(PaperTheatre picture)
    {
        picture.Stand(318, canvas => Gate(canvas, 375, 318, 1.04f), Paper.Flat with { Ink = 1 }, .7f);
        foreach (var (x, foot, height, seed) in new[] { (-196f, 400f, 400f, 21), (950, 396, 410, 24), (700, 380, 350, 9), (40, 388, 372, 3) })
            picture.Stand(foot, canvas => Maple(canvas, x, foot, height, seed), Paper.Flat with { Ink = 1 }, .6f);
        foreach (var (x, y, size) in new[] { (210f, 352f, .62f), (540, 352, .62f), (62, 590, 1.1f), (694, 610, 1.14f), (-170, 650, 1.1f), (920, 680, 1.1f) })
        {
            picture.Glow(Rgb(0xffa24a), .5f, x, y - 80 * size, 100 * size);
            picture.Stand(y, canvas => StoneLantern(canvas, x, y, size, cap: Rgb(0x9a9a78)), Paper.Thing, .7f);
            picture.Glow(Rgb(0xffb45a), .6f, x, y - 80 * size, 52 * size);
        }
        // An abandoned broom.
        picture.Stand(612, canvas =>
        {
            canvas.Line([new(742, 470), new(726, 570)], Ink, 7);
            canvas.Line([new(742, 470), new(726, 570)], Plank, 4.4f);
            for (int k = 0; k < 9; k++) canvas.Stroke(k % 2 == 0 ? Straw : Dark(Straw), (726, 562, 6), (722 + k * 1.6f - 8, 590, 6), (716 + k * 3.2f - 10, 614, 2));
            canvas.Line([new(717, 573), new(735, 576)], Vermilion, 4);
        }, Paper.Thing with { Ink = 1 }, .7f);
        foreach (var (x, y, size) in new[] { (16f, 800f, 74f), (738, 850, 78), (-180, 860, 90), (930, 880, 90) })
            picture.Stand(y, canvas =>
            {
                // The beginning of a heap of leaves.
                var random = new Random((int)x + 300);
                for (int k = 0; k < 70; k++)
                {
                    float up = random.NextSingle(), aside = random.Between(-1, 1) * (1 - up);
                    MapleLeaf(canvas, x + aside * size, y - up * size * .62f, random.Between(0, 6.3f), random.Between(11, 17), random.Choose(Red, Orange, Yellow, Deep));
                }
            }, Paper.Thing with { Ink = 1 }, .7f);
    }

    private static void Maple(SKCanvas canvas, float x, float foot, float height, int seed)
    {
        float lean = x < 375 ? 1 : -1;
        foreach (var (grow, colour) in new[] { (6, Ink), (0, Bark) })
        {
            canvas.Stroke(colour, (x, foot, height * .15f + grow), (x + lean * 4, foot - height * .1f, height * .09f + grow), (x + lean * height * .03f, foot - height * .3f, height * .07f + grow), (x + lean * height * .14f, foot - height * .52f, height * .04f + grow));
            canvas.Stroke(colour, (x + lean * height * .02f, foot - height * .26f, height * .05f + grow), (x - lean * height * .12f, foot - height * .42f, height * .035f + grow), (x - lean * height * .2f, foot - height * .6f, height * .02f + grow));
        }
        canvas.Stroke(Dark(Bark), (x + 6, foot - 4, height * .05f), (x + lean * 4 + 6, foot - height * .12f, height * .03f), (x + lean * height * .03f + 5, foot - height * .34f, 3));
        int k = 0;
        foreach (var (dx, dy, width) in new[] { (.26f, .42f, .42f), (-.26f, .46f, .46f), (.16f, .6f, .5f), (-.14f, .66f, .54f), (.04f, .82f, .46f) })
            Cushion(canvas, x + lean * dx * height, foot - dy * height, width * height, width * height * .44f, new[] { Deep, Red, Red, Orange, Mix(Orange, Yellow, .4f) }[k], seed + k++, Rgb(0xf6c468));
    }

    protected override void Near(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            var random = new Random(17);
            foreach (int side in (int[])[-1, 1])
                for (int branch = 0; branch < 5; branch++)
                {
                    float x = 375 + side * (330 + branch * 84), y = 960 - branch % 2 * 30, root = 375 + side * (420 + branch * 84);
                    canvas.Stroke(Rgb(0x3c2a3c), (root, Foot + 10, 16), ((root + x) / 2 + side * 10, 1060, 11), (x, y, 3));
                    for (int k = 0; k < 22; k++)
                    {
                        float t = random.NextSingle();
                        MapleLeaf(canvas, x + side * (8 + 66 * t) + random.Between(-34, 34), y - 22 + 150 * t + random.Between(-22, 22), random.Between(0, 6.3f), random.Between(22, 36), random.Choose(Rgb(0x8a2a30), Rgb(0xa83a2c), Rgb(0x742434), Rgb(0xc0562e)));
                    }
                }
        }, Paper.Near with { Core = Rgb(0xf0c49a) });
    }
}
