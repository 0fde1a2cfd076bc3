using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>A winter morning at the frozen ferry, where letters are carried across on foot. A lost mailbag lies below the ice.</summary>
public sealed class FrozenFerry() : BattleGround("ferry", Hour.Morning with { Slide = .6f, Squash = .34f, Shadow = Rgb(0x8a9ac8) }, 1.14f, 1.06f)
{
    private static readonly SKColor Haze = Rgb(0xfdeedd), Snow = Rgb(0xf4f4f2), Needles = Rgb(0x6d97a0);

    private static readonly Dab[] River =
        [(338, 272, 60), (352, 292, 110), (402, 326, 190), (432, 390, 290), (400, 500, 372), (358, 660, 440), (372, 860, 500), (392, 1060, 560), (375, 1360, 660)];

    protected override void Paint(PaperTheatre picture)
    {
        Far(picture);
        Ground(picture);
        Things(picture);
        picture.Glow(Rgb(0xffe2b8), .2f, 300, 200, 760);
        DarkenCorners(picture, Rgb(0xa4b4dc), .34f);
    }

    private static void Far(PaperTheatre picture)
    {
        picture.Sky(-160, 280, (0, Rgb(0x3f6aa6)), (.4f, Rgb(0x7fa9cc)), (.7f, Rgb(0xc6d8de)), (.9f, Rgb(0xfbe2c8)), (1, Rgb(0xfdeed6)));
        picture.Glow(Rgb(0xffe0b0), .7f, 290, 176, 320);
        picture.Draw(canvas => canvas.Circle(290, 168, 62, Rgb(0xfff3dc).Alpha(.6f)));
        picture.Cut(canvas => canvas.Circle(290, 168, 46, Rgb(0xfffbf0)), Paper.Disc with { Rim = 3 });
        picture.Cut(canvas =>
        {
            Clouds(canvas, 360, 46, .62f, Rgb(0xf6f3ee));
            Clouds(canvas, -100, 70, .7f, Rgb(0xe6ecee));
            Clouds(canvas, 820, 10, .8f, Rgb(0xe6ecee));
            Clouds(canvas, 130, -90, .7f, Rgb(0xbfd2e2));
        }, Paper.Far with { Rim = 0, Lift = 4, Shade = .3f });
        Mountains(picture, 0, Rgb(0xdfe5e8), Rgb(0x9db6d0));
        picture.Mist(Haze, 160, 284, 310, .92f);
        Woods(picture, Rgb(0xe4ebec), Rgb(0x9dbcc4), Rgb(0xf2f5f4));
        picture.Mist(Haze, 224, 312, 320, .6f);
    }

    /// <param name="melted">How much less of the mountains is covered with snow than in winter.</param>
    internal static void Mountains(PaperTheatre picture, float melted, SKColor lit, SKColor shaded) => picture.Cut(canvas =>
    {
        foreach (var (x, top, left, right, snow, seed) in new[] { (-150f, 64f, 250f, 240f, .46f, 61), (930, 60, 250, 240, .46f, 62), (120, 92, 220, 230, .5f, 63), (520, 56, 240, 240, .52f, 66), (730, 108, 200, 200, .5f, 65) })
            new Mountain(x, top, left, right, 300, seed) { Snow = snow - melted }.Draw(canvas, lit, shaded);
    }, Paper.Far);

    /// <summary>Draws the far bank with its trees.</summary>
    internal static void Woods(PaperTheatre picture, SKColor land, SKColor needles, SKColor? snow = null) => picture.Cut(canvas =>
    {
        canvas.Fill([.. Along((-300, 244), (-100, 254), (90, 242), (260, 262), (420, 264), (560, 252), (700, 238), (850, 250), (1050, 240)), new(1050, 360), new(-300, 360)], land);
        for (int k = 0; k < 62; k++)
        {
            float x = -276 + k * 21.5f + 9 * MathF.Sin(k * 5);
            if (MathF.Abs(x - 338) > 50) Cedar(canvas, x, 260 + 6 * MathF.Sin(k * 2.1f), 42 + 16 * MathF.Sin(k * 3.3f), needles, k, snow);
        }
    }, Paper.Far with { Lift = 4 });

    private static void Ground(PaperTheatre picture)
    {
        picture.Draw(canvas => canvas.Fill(Box(Left, 270, 1312, 890), 276, Foot, (0, Rgb(0xe0eeee)), (.3f, Rgb(0xbfdde2)), (1, Rgb(0x8fb9cf))));
        picture.Draw(Ice);
        foreach (int side in (int[])[-1, 1])
        {
            picture.Cut(canvas => Bank(canvas, side, 34, Rgb(0xb9cfdf)), Paper.Ground with { Rim = 2, Ink = 0, Lift = 5 });
            picture.Cut(canvas => Bank(canvas, side, 0, null), Paper.Ground with { Ink = .8f, Line = Rgb(0x7c90b4), Lift = 8 });
        }
        picture.Draw(canvas =>
        {
            // The footprints of the morning's courier.
            foreach (int k in Enumerable.Range(0, 17))
            {
                float t = k / 16f, y = 610 + 520 * t, x = 676 + 40 * t + 10 * MathF.Sin(k * .8f) + (k % 2 == 0 ? 7 : -7) * (1 + t), size = 4 + 5 * t;
                canvas.Fill(Oval(x, y, size, size * .62f), Rgb(0xa9bcd8));
            }
        });
    }

    /// <summary>Draws cracks, swept places, and the lost mailbag below the ice.</summary>
    private static void Ice(SKCanvas canvas)
    {
        var random = new Random(4);
        Patches(canvas, Rgb(0xeef7f6).Alpha(.42f), (430, 400, 120, 10), (330, 520, 140, 14), (480, 640, 130, 16), (300, 780, 160, 20),
            (470, 900, 170, 22), (330, 1010, 180, 24), (360, 336, 70, 6));
        canvas.At(396, 716, 1, () =>
        {
            SKColor deep = Rgb(0x7fb0c6);
            canvas.Fill(Around((-58, 6), (-50, -18), (0, -28), (50, -18), (58, 6), (44, 26), (0, 32), (-46, 26)), deep.Alpha(.4f));
            canvas.Fill(Around((-44, 4), (-36, -14), (0, -18), (38, -14), (44, 4), (32, 20), (0, 23), (-34, 20)), Rgb(0x7d93a4).Alpha(.55f));
            canvas.Line(Along((-40, -4), (0, 8), (40, -4)), Rgb(0x6a8498).Alpha(.6f), 3);
            canvas.Fill(Points((-16, -26), (16, -30), (19, -12), (-13, -9)), Rgb(0xe9efec).Alpha(.6f));
            canvas.Circle(3, -19, 4, Rgb(0xc87c74).Alpha(.7f));
        });
        foreach (var (x, y, angle, length) in new[] { (250f, 600f, .3f, 200f), (520, 760, 2.7f, 210), (420, 980, -.4f, 170), (420, 440, .2f, 120), (290, 880, -.2f, 120) })
            Crack(x, y, angle, length, 3);

        void Crack(float x, float y, float angle, float length, float width)
        {
            var line = new List<Dab>();
            int count = 5;
            for (int k = 0; k <= count; k++)
            {
                line.Add(new(x, y, width * (1 - k / (count + .5f))));
                float turn = angle + random.Between(-.5f, .5f);
                x += length / count * MathF.Cos(turn);
                y += length / count * MathF.Sin(turn) * .5f;
                if (width > 2 && k is 1 or 3) Crack(x, y, angle + random.Choose(-1, 1) * random.Between(.6f, 1.1f), length * .4f, 1.8f);
            }
            using var path = Path([.. line.Select(dab => new SKPoint(dab.X, dab.Y))], false);
            TwoTone.Line(canvas, path, Rgb(0xf6fbfa).Alpha(.62f), width);
        }
    }

    private static void Bank(SKCanvas canvas, int side, float inset, SKColor? shelf)
    {
        var crest = side < 0 ? Along((-300, 282), (-100, 292), (60, 278), (200, 288), (306, 284))
            : Along((1050, 284), (860, 276), (700, 290), (540, 280), (400, 286));
        var sheet = LandBeside(River, side, inset, crest);
        if (shelf is { } ice)
        {
            canvas.Fill(sheet, ice);
            return;
        }
        canvas.Fill(sheet, 276, Foot, (0, Rgb(0xfbf6ee)), (.3f, Rgb(0xeff1f2)), (1, Rgb(0xd3deec)));
        canvas.Within(sheet, () => Patches(canvas, Rgb(0xc9d6e8).Alpha(.5f), (50, 380, 130, 20), (690, 350, 140, 21), (30, 620, 110, 16),
            (720, 560, 120, 18), (30, 880, 100, 15), (720, 800, 110, 16), (-180, 520, 150, 22), (920, 450, 150, 22), (-170, 800, 160, 24),
            (920, 740, 160, 24)));
    }

    /// <summary>Draws the post house, and the stage where the ferry lands.</summary>
    internal static void Landing(PaperTheatre picture, SKColor? snow = null)
    {
        picture.Stand(312, canvas =>
        {
            canvas.Stroke(Rgb(0xffffff).Alpha(.85f), (640, 206, 5), (650, 184, 12), (642, 160, 15), (666, 140, 17), (660, 120, 12), (690, 104, 5));
            PostHouse(canvas, 606, 312, .86f, snow: snow);
        }, Paper.Flat, .7f);
        foreach (int x in (int[])[566, 645]) picture.Glow(Rgb(0xffb04a), .55f, x, 275, 34);
        picture.Stand(398, canvas =>
        {
            foreach (int x in (int[])[4, 52, 100, 146]) canvas.Inked(Box(x, 372, 8, 34), Wood, 1.6f);
            canvas.Inked(Box(-300, 362, 456, 13), Plank);
            for (int x = -290; x < 150; x += 22) canvas.Line([new(x, 363), new(x, 374)], Dark(Plank), 2);
            if (snow is { } white) canvas.Inked([.. Along((-300, 358), (-60, 355), (20, 359), (80, 354), (156, 360)), new(156, 366), new(-300, 366)], white, 1.2f);
        }, Paper.Flat, .6f);
    }

    internal static void Cedars(PaperTheatre picture, SKColor needles, SKColor? snow = null)
    {
        foreach (var (x, y, tall, seed) in new[] { (724f, 400f, 210f, 2), (-210, 330, 240, 3), (900, 350, 250, 4), (980, 420, 260, 8), (-120, 560, 250, 5), (24, 628, 190, 6), (880, 640, 260, 7), (-230, 760, 280, 9) })
            picture.Stand(y, canvas => Cedar(canvas, x, y, tall, needles, seed, snow), Paper.Flat with { Ink = 1 }, .55f);
    }

    private static void Things(PaperTheatre picture)
    {
        Landing(picture, Snow);
        picture.Stand(418, canvas => Ferry(canvas, 118, 412, 1.06f, Snow), Paper.Flat with { Ink = 1 }, .7f);
        picture.Cut(canvas => canvas.Fill(Ragged(Around((-10, 418), (40, 408), (120, 414), (200, 408), (244, 414), (210, 428), (120, 430), (30, 430)), 1.5f, 3, 12), Rgb(0xf2f7f8)), Paper.Thing with { Lift = 2, Ink = .6f, Line = Rgb(0x7c90b4) });

        Cedars(picture, Needles, Snow);
        foreach (var (x, y, size) in new[] { (676f, 520f, 130f), (44, 800, 156), (930, 880, 170), (-160, 960, 170) })
        {
            picture.Glow(Rgb(0xffb86a), .5f, x, y - size * .75f, size * .7f);
            picture.Stand(y, canvas => Lamp(canvas, x, y, size), Paper.Thing, .7f);
            picture.Glow(Rgb(0xffc070), .6f, x, y - size * .75f, size * .42f);
        }
        foreach (var (x, y, size) in new[] { (740f, 740f, 70f), (8, 900, 60), (820, 800, 80) })
            picture.Stand(y, canvas => Rock(canvas, x, y, size, Rgb(0x9aa6b8), (int)x, Snow), Paper.Thing with { Ink = 1 }, .7f);
    }

    protected override void Near(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            var random = new Random(5);
            foreach (var (x, size, lean) in new[] { (-6f, 290f, .2f), (26, 250, .24f), (750, 290, -.22f), (722, 244, -.2f), (-150, 290, .2f), (-240, 270, .16f), (890, 290, -.2f), (980, 280, -.2f) })
                Plume(canvas, x, Foot, size, lean, Rgb(0x7c7488), Rgb(0xfaf8f4), Rgb(0xa9b8d4));
            for (int k = 0; k < 70; k++)
            {
                float away = 330 * MathF.Pow(random.NextSingle(), .8f), x = random.Choose(50 - away, 700 + away);
                Reed(canvas, x, Foot + 10, random.Between(130, 220) + Math.Min(away, 90) * .5f, (375 - x) / 1100 * random.Between(-.4f, 1.1f), random.Choose(Rgb(0x8a8698), Rgb(0x6f7690), Rgb(0xa39a9c)));
            }
        }, Paper.Near with { Core = Rgb(0xf6f8f8) });
        picture.Cut(canvas =>
        {
            canvas.Fill([.. Along((-300, 990), (-180, 970), (-60, 1000), (30, 1024), (90, 1070), (130, 1160)), new(-300, 1160)], 960, 1160, (0, Rgb(0xf6f8f8)), (1, Rgb(0xc3d2e8)));
            canvas.Fill([.. Along((1050, 980), (930, 968), (800, 996), (716, 1026), (660, 1076), (620, 1160)), new(1050, 1160)], 960, 1160, (0, Rgb(0xf6f8f8)), (1, Rgb(0xc3d2e8)));
        }, Paper.Near with { Rim = 3, Line = Rgb(0x6c80a8) });
    }
}
