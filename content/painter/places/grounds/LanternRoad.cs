using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>Late afternoon on the road between two stations; the lamps have just been lit, and every flag is up.</summary>
public sealed class LanternRoad() : BattleGround("road", Hour.LateDay, 1.14f, 1.07f)
{
    private static readonly SKColor Haze = Rgb(0xfbe0ae), Light = Rgb(0xd3d38c), Grass = Rgb(0xbfc67a), Deep = Rgb(0xa9b764), Blade = Rgb(0x8da150);

    private static readonly Dab[] Road =
        [(452, 250, 14), (452, 284, 40), (430, 318, 74), (386, 376, 136), (352, 456, 222), (366, 586, 330), (392, 766, 424), (378, 966, 510), (350, 1366, 640), (370, 1700, 800)];

    /// <summary>The same road without enemies, for the time before and after a battle.</summary>
    public static readonly Place Evening = Backdrop.Make("evening", Hour.LateDay, picture =>
    {
        PaintRoad(picture);
        picture.Finish(1.14f, 1.07f);
        picture.Cut(canvas => Reeds(canvas, 1420, 1.5f), Paper.Near with { Core = Rgb(0xd8c9a2) });
    });

    protected override void Paint(PaperTheatre picture) => PaintRoad(picture);

    private static void PaintRoad(PaperTheatre picture)
    {
        Far(picture);
        Ground(picture);
        Things(picture);
        Air(picture);
    }

    private static void Far(PaperTheatre picture)
    {
        picture.Sky(-90, 290,
            (0, Rgb(0x2f4a92)), (.2f, Rgb(0x4a62ae)), (.42f, Rgb(0x9c93c2)), (.66f, Rgb(0xf6a98c)), (.86f, Rgb(0xffd494)), (1, Rgb(0xffe6ac)));
        picture.Glow(Rgb(0xffd27a), .8f, 318, 168, 330);
        picture.Draw(canvas => canvas.Circle(318, 160, 62, Rgb(0xfff0c4).Alpha(.5f)));
        picture.Cut(canvas => canvas.Circle(318, 160, 46, Rgb(0xfffbea)), Paper.Disc with { Rim = 3 });
        picture.Cut(canvas =>
        {
            Clouds(canvas, 380, 46, .62f, Rgb(0xffdcc0));
            Clouds(canvas, 640, 10, .5f, Rgb(0xf3c6c0));
            Clouds(canvas, -120, 60, .7f, Rgb(0xf3c6c0));
            Clouds(canvas, 120, -80, .7f, Rgb(0xc9a8c8));
        }, Paper.Far with { Rim = 0, Lift = 4, Shade = .3f });
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xf0d3b8), shaded = Rgb(0xa9a9c4);
            new Mountain(-170, 92, 230, 260, 306, 5).Draw(canvas, lit, shaded);
            new Mountain(930, 84, 230, 260, 306, 8).Draw(canvas, lit, shaded);
            new Mountain(150, 110, 230, 260, 306, 2).Draw(canvas, lit, shaded);
            new Mountain(704, 104, 240, 200, 306, 4).Draw(canvas, lit, shaded);
            new Mountain(540, 54, 230, 260, 306, 7) { Snow = .34f }.Draw(canvas, Rgb(0xf0d0b4), Rgb(0x9a9fc2));
        }, Paper.Far);
        picture.Mist(Haze, 150, 290, 320);
        picture.Cut(canvas =>
        {
            canvas.Fill([.. Along((-300, 236), (-120, 250), (-10, 246), (120, 226), (260, 242), (400, 234), (540, 218), (660, 230), (760, 212), (900, 226), (1050, 214)), new(1050, 370), new(-300, 370)], Rgb(0xb4bd86));
            for (int k = 0; k < 58; k++)
                Cedar(canvas, -270 + k * 23 + 9 * MathF.Sin(k * 5), 252 + 8 * MathF.Sin(k * 2.1f), 40 + 14 * MathF.Sin(k * 3.3f), Rgb(0x8ba377), k);
        }, Paper.Far with { Lift = 4 });
        picture.Draw(canvas => canvas.Stroke(Rgb(0xf3d8a0), (470, 236, 3), (452, 250, 9), (452, 270, 20), (451, 296, 40)));
        picture.Mist(Haze, 210, 320, 330, .8f);
    }

    /// <summary>The road is the lowest sheet, and the meadows are above it.</summary>
    private static void Ground(PaperTheatre picture)
    {
        picture.Draw(canvas => canvas.Fill(Box(Left, 300, 1312, 1230), 276, Foot, (0, Rgb(0xfae3b0)), (.4f, Rgb(0xf4dca6)), (1, Rgb(0xedd097))));
        picture.Draw(Ruts);
        picture.Cut(canvas =>
        {
            // Litter of the old pine, near the edges.
            var random = new Random(12);
            foreach (var (x, y, width) in Widths(24, Road)[8..])
                foreach (int side in (int[])[-1, 1])
                    if (random.NextSingle() < .4f) Leaf(canvas, x + side * width * random.Between(.3f, .44f), y, random.Between(0, 3), 4 + width * .028f, 1 + width * .006f,
                        random.Choose(Rgb(0xc0703c), Rgb(0xa9763c), Rgb(0xd0943c)));
        }, Paper.Thing with { Lift = 2, Bevel = 0 });
        foreach (int side in (int[])[-1, 1])
        {
            picture.Cut(canvas => Meadow(canvas, side, 24, Rgb(0xd3a873)), Paper.Ground with { Rim = 3, Ink = .8f, Line = Rgb(0x8a684a) });
            picture.Cut(canvas => Meadow(canvas, side, 0, null), Paper.Ground with { Line = Rgb(0x7a5f4a) });
        }
        picture.Draw(canvas =>
        {
            // Groups of grass lean over the edge of the meadow.
            Fringe(canvas, Road, Blade, 330, (k, side) => MathF.Sin(k * .5f + side) > .1f);
        });
    }

    private static void Meadow(SKCanvas canvas, int side, float inset, SKColor? soil)
    {
        var crest = side < 0 ? Along((-300, 300), (-120, 306), (-20, 302), (60, 280), (190, 272), (330, 286))
            : Along((1050, 276), (900, 262), (770, 268), (660, 262), (560, 272), (480, 286));
        var sheet = LandBeside(Road, side, inset, crest);
        if (soil is { } bare)
        {
            canvas.Fill(sheet, bare);
            return;
        }
        canvas.Fill(sheet, 276, Foot, (0, Light), (.3f, Grass), (1, Deep));
        canvas.Within(sheet, () => Patches(canvas, Deep.Alpha(.55f), (60, 350, 130, 20), (640, 330, 150, 22), (40, 590, 130, 20),
            (700, 510, 130, 20), (40, 850, 110, 16), (710, 780, 120, 18), (690, 1030, 130, 20), (-160, 470, 120, 18), (-180, 760, 150, 22),
            (900, 430, 120, 18), (920, 880, 150, 22)));
    }

    private static void Ruts(SKCanvas canvas)
    {
        var random = new Random(4);
        foreach (float offset in (float[])[-.4f, .36f])
        {
            Dab[] line = [.. Widths(30, Road).Select(dab => new Dab(dab.X + offset * dab.Width / 2 + random.Between(-.004f, .004f) * dab.Width, dab.Y, dab.Width * random.Between(.1f, .135f)))];
            canvas.Stroke(Rgb(0xd8b67e).Alpha(.6f), line);
            canvas.Stroke(Rgb(0xbf9767).Alpha(.42f), [.. line.Select(dab => new Dab(dab.X + dab.Width * .2f, dab.Y, dab.Width * .4f))]);
        }
        foreach (var (x, y, width) in Widths(16, Road)[8..])
            foreach (float offset in (float[])[-.4f, .36f])
            {
                if (MathF.Sin((y + 50) * .021f + offset * 5) < .55f) continue;
                float px = x + width * (offset / 2 + random.Choose(-.1f, .09f, .12f)), r = 1.5f + width * .011f * random.Between(.6f, 1.5f);
                canvas.Fill(Points((px - r, y), (px - r * .3f, y - r), (px + r * .8f, y - r * .6f), (px + r, y + r * .3f), (px, y + r * .6f)), Rgb(0xa58a70));
                canvas.Fill(Points((px - r, y), (px - r * .3f, y - r), (px + r * .8f, y - r * .6f), (px, y - r * .1f)), Rgb(0xe2cfa8));
            }
    }

    private static void Things(PaperTheatre picture)
    {
        picture.Stand(306, canvas =>
        {
            canvas.Stroke(Rgb(0xfff1da).Alpha(.85f), (650, 200, 5), (660, 178, 12), (652, 156, 15), (676, 136, 17), (670, 116, 12), (700, 100, 5));
            PostHouse(canvas, 612, 306, .84f);
            for (int x = 706; x < 990; x += 15) canvas.Inked(Box(x, 286, 4, 22), Wood, 1.2f);
            canvas.Line([new(700, 292), new(994, 290)], Rgb(0x9a6c4c), 3);
            canvas.Line([new(700, 301), new(994, 299)], Rgb(0x9a6c4c), 3);
        }, Paper.Flat);
        foreach (int x in (int[])[573, 650]) picture.Glow(Rgb(0xffb04a), .55f, x, 270, 34);

        picture.Stand(434, Pine, Paper.Flat with { Ink = 1 }, .7f);
        picture.Cut(canvas => { foreach (int x in (int[])[4, 26, 48, 74, 98]) Tuft(canvas, x, 444, 26, Blade, x); }, Paper.Thing with { Lift = 3 });
        (float X, float Y, float Size)[] hung = [(196, 272, 50), (282, 268, 60), (130, 158, 46), (-4, 212, 62), (-96, 240, 54)];
        foreach (var (x, y, size) in hung) picture.Glow(Rgb(0xffa640), .5f, x, y + size / 2, size * 1.5f);
        picture.Cut(canvas => Array.ForEach(hung, place => Lantern(canvas, place.X, place.Y, place.Size, Vermilion)), Paper.Thing with { Lift = 6 });

        foreach (var (x, y, size) in new[] { (506f, 356f, 78f), (-170, 470, 110), (912, 470, 110), (64, 590, 136), (694, 650, 156), (-190, 840, 170), (940, 900, 176) })
        {
            picture.Glow(Rgb(0xffa640), .5f, x, y - size * .75f, size * .75f);
            picture.Stand(y, canvas => Lamp(canvas, x, y, size), Paper.Thing);
            picture.Glow(Rgb(0xffb04a), .6f, x, y - size * .75f, size * .42f);
        }
        foreach (var (x, y, size, blossom) in new (float, float, float, uint)[] { (712, 436, 58, 0xfffaf0), (14, 756, 62, 0xf6c85a), (744, 900, 70, 0xe8674a), (-140, 640, 70, 0xfffaf0), (880, 690, 70, 0xf6c85a) })
            picture.Stand(y + 6, canvas =>
            {
                Bush(canvas, x, y, size, Rgb(0x93a64e), (int)x, Rgb(blossom));
                Rock(canvas, x + (x > 375 ? -58 : 58), y + 8, size * .6f, Rgb(0xb5a79c), (int)x);
            }, Paper.Thing with { Ink = 1 }, .7f);
    }

    private static void Pine(SKCanvas canvas)
    {
        var bark = Rgb(0x7d5544);
        foreach (var (grow, colour) in new[] { (6, Ink), (0, bark) })
        {
            canvas.Stroke(colour, (38, 434, 74 + grow), (48, 406, 52 + grow), (58, 350, 42 + grow), (96, 280, 35 + grow), (88, 212, 27 + grow), (136, 146, 17 + grow), (190, 120, 8 + grow));
            canvas.Stroke(colour, (104, 436, 6 + grow), (76, 416, 26 + grow), (56, 350, 30 + grow));
            canvas.Stroke(colour, (92, 250, 20 + grow), (40, 190, 14 + grow), (-20, 176, 10 + grow), (-90, 196, 7 + grow));
            canvas.Stroke(colour, (92, 288, 19 + grow), (170, 256, 12 + grow), (250, 250, 6 + grow));
        }
        canvas.Stroke(Dark(bark), (92, 436, 4), (74, 402, 16), (74, 350, 14), (110, 282, 11), (101, 212, 8), (142, 153, 4));
        canvas.Stroke(Dark(bark), (60, 420, 2), (46, 390, 4), (52, 354, 2));
        canvas.Stroke(Dark(bark), (70, 322, 2), (82, 294, 4), (86, 272, 2));
        canvas.Stroke(Dark(bark), (180, 262, 2), (220, 255, 5), (250, 252, 2));
        int k = 0;
        foreach (var (x, y, width, height) in new[] { (236f, 256f, 176f, 54f), (-100, 206, 150, 52), (0, 186, 190, 66), (176, 138, 210, 66), (66, 96, 200, 64) })
            Cushion(canvas, x, y, width, height, Rgb(0x86a04e), k++ * 3 + 2);
    }

    private static void Air(PaperTheatre picture)
    {
        // The shadows of cedars to the left of the picture fall on the meadow and the road.
        picture.Shade(.3f, canvas =>
        {
            foreach (var (x, y, tall) in new[] { (-340f, 420f, 380f), (-60, 470, 330), (-60, 650, 420), (-60, 750, 560), (-60, 980, 640), (-340, 800, 460) })
            {
                canvas.Save();
                canvas.Translate(x, y);
                canvas.RotateRadians(1.98f);
                Cedar(canvas, 0, 0, tall, Ink, (int)y);
                canvas.Restore();
            }
        }, 1.5f, Rgb(0xb9a0c4));
        picture.Glow(Rgb(0xffb45a), .26f, 330, 200, 800);
        DarkenCorners(picture, Rgb(0xa892c4), .2f, .45f);
        picture.Darken(Rgb(0xffeed8), (_, _) => 1);
    }

    protected override void Near(PaperTheatre picture) => picture.Cut(canvas => Reeds(canvas, Foot, 1), Paper.Near with { Core = Rgb(0xd8c9a2) });

    private static void Reeds(SKCanvas canvas, float foot, float size)
    {
        foreach (var (x, tall, lean) in new[] { (-4f, 306f, .2f), (30, 262, .22f), (746, 300, -.22f), (716, 256, -.2f), (-150, 300, .2f), (-230, 270, .16f), (890, 300, -.2f), (980, 280, -.2f) })
            Plume(canvas, x, foot, tall * size, lean, Rgb(0x6b5a48), Rgb(0xf6e2b8), Rgb(0xc08f58));
        var random = new Random(5);
        for (int k = 0; k < 130; k++)
        {
            float away = 330 * MathF.Pow(random.NextSingle(), .8f), x = random.Choose(58 - away, 692 + away), tall = random.Between(150, 250) + Math.Min(away, 90) * .5f;
            Reed(canvas, x, foot + 10, tall * size, (375 - x) / 1100 * random.Between(-.4f, 1.1f), random.Choose(Rgb(0x46583c), Rgb(0x384a3c), Rgb(0x5c6e42)));
        }
    }
}
