using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The background of the home screen: morning at the way station, with mist in the valley and a meadow for the team's leader.</summary>
public static class Homestead
{
    private static readonly SKColor Haze = Rgb(0xfdf0d0), Light = Rgb(0xd2d684), Grass = Rgb(0xb0bf62), Deep = Rgb(0x86a04c), Daisy = Rgb(0xfffaf0), Poppy = Rgb(0xe8674a), Marigold = Rgb(0xf4c04e), Cornflower = Rgb(0x7c96cf);

    private static readonly Dab[] Way = [(560, 800, 46), (540, 830, 74), (470, 880, 130), (380, 960, 210), (360, 1080, 270), (400, 1200, 320), (380, 1420, 420), (375, 1600, 500)];

    public static readonly Place Place = Make("home", Hour.Morning, Paint);

    private static void Paint(PaperTheatre picture)
    {
        Far(picture);
        Valley(picture);
        Meadow(picture);
        picture.Glow(Rgb(0xfff1c4), .3f, 300, 800, 500, .6f);
        picture.Finish(1.08f, 1.04f);
        Near(picture);
    }

    private static void Far(PaperTheatre picture)
    {
        picture.Sky(0, 760, (0, Rgb(0x7ab0c0)), (.45f, Rgb(0xc9dfd2)), (.8f, Rgb(0xfdebc0)), (1, Haze));
        picture.Glow(Rgb(0xfff1c4), .7f, 330, 420, 460);
        picture.Draw(canvas => canvas.Circle(330, 430, 250, Rgb(0xfff3d4).Alpha(.55f)));
        picture.Cut(canvas => canvas.Circle(330, 430, 222, Rgb(0xfff8e4)), Paper.Disc);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xdde2d2), shaded = Rgb(0xaac1c8);
            new Mountain(170, 452, 260, 250, 780, 3) { Snow = .3f }.Draw(canvas, lit, shaded);
            new Mountain(640, 392, 260, 260, 780, 6) { Snow = .32f }.Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6 });
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xb9cfb9), shaded = Rgb(0x86aaa6);
            new Mountain(-90, 560, 200, 230, 800, 9).Draw(canvas, lit, shaded);
            new Mountain(60, 588, 200, 230, 800, 11).Draw(canvas, lit, shaded);
            new Mountain(510, 560, 200, 200, 800, 14).Draw(canvas, lit, shaded);
            new Mountain(780, 560, 190, 200, 800, 15).Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6 });
        picture.Mist(Haze, 590, 740, 850, .95f);
        picture.Cut(canvas =>
        {
            Clouds(canvas, 600, 500, .7f, White);
            Clouds(canvas, 90, 250, .7f, White);
        }, Paper.Thing with { Lift = 6, Shade = .55f, Bevel = 0 });
        picture.Cut(canvas =>
        {
            Kite(canvas, 560, 262, .62f, Vermilion);
            Kite(canvas, 470, 180, .4f, Indigo, 6);
        }, Paper.Thing with { Lift = 8, Shade = .3f });
    }

    private static void Valley(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            canvas.Fill([.. Along((-140, 700), (-20, 706), (120, 688), (280, 712), (430, 694), (600, 676), (770, 690), (890, 680)), new(890, 900), new(-140, 900)], Rgb(0xb9cc8c));
            for (int k = -7; k < 47; k++)
                Cedar(canvas, 6 + k * 19 + 9 * MathF.Sin(k * 1.3f), 712 + 8 * MathF.Sin(k * 2), 46 + 26 * MathF.Sin(k * .7f) * MathF.Sin(k * 3.1f), Mix(Rgb(0x8fb07c), Rgb(0x6f9a7c), .5f + .5f * MathF.Sin(k * 2.3f)), k + 7);
        }, Paper.Far with { Lift = 6, Shade = .5f });
        int terrace = 0;
        foreach (uint colour in (uint[])[0xd3dd9a, 0xc0d283, 0xaec770])
        {
            float y = 722 + terrace * 24;
            picture.Cut(canvas => canvas.Fill([.. Ragged(Along((-140, y + 8), (-20, y + 20), (150, y + 2), (330, y + 12), (470, y + 4), (620, y - 10), (770, y - 4), (890, y - 8)), 1.5f, terrace, 18), new(890, 900), new(-140, 900)], Rgb(colour)),
                Paper.Far with { Rim = 3, Shade = .5f });
            terrace++;
        }
        picture.Cut(canvas => canvas.Stroke(Rgb(0x8fc4cc), (300, 712, 5), (250, 730, 14), (180, 748, 20), (230, 772, 34), (190, 830, 60)), Paper.Far with { Lift = 0 });
        picture.Draw(canvas => canvas.Fill(Box(Left, 690, Width, 80), 690, 770, (0, Haze.Alpha(0)), (.5f, Haze.Alpha(.6f)), (1, Haze.Alpha(0))));
        picture.Cut(canvas => canvas.Stroke(Rgb(0xf6e4b6), (614, 774, 18), (600, 786, 24), (572, 806, 44)), Paper.Far with { Lift = 0 });
        picture.Stand(762, canvas => Tree(canvas, 716, 764, 250, Rgb(0xeda9a4), 4, Rgb(0x7a5148)), Paper.Flat, .5f);
        picture.Stand(770, canvas => PostHouse(canvas, 616, 772, .84f), Paper.Flat);
        picture.Cut(canvas =>
        {
            Bamboo(canvas, -70, 900, Top - 40, 28, 18, Rgb(0x8fae54), 5);
            Bamboo(canvas, 8, 900, Top - 40, 24, 22, Rgb(0x9dbb62), 3);
            Bamboo(canvas, 52, 900, Top - 40, 30, 14, Rgb(0x83a64c), 7);
        }, Paper.Flat with { Ink = 1, Lift = 8 });
    }

    private static SKPoint[] Edge(float side, float inset) => [.. Widths(10, Way).Select(dab => new SKPoint(dab.X + side * (dab.Width / 2 - inset * dab.Width / 300), dab.Y))];

    private static void Meadow(PaperTheatre picture)
    {
        picture.Draw(canvas => canvas.Fill([.. Edge(-1.3f, 0), .. Edge(1.3f, 0).Reverse()], 800, 1334, (0, Rgb(0xfdeec4)), (1, Rgb(0xecd49c))));
        foreach (int side in (int[])[-1, 1])
        {
            void Sheet(SKCanvas canvas, float inset, SKColor? soil)
            {
                var crest = side < 0 ? Along((-140, 830), (-20, 836), (150, 806), (340, 796), (Edge(-1, 0)[0].X, 802)) : Along((890, 806), (770, 800), (680, 806), (Edge(1, 0)[0].X, 804));
                SKPoint[] sheet = [.. Ragged(crest, 2, 3, 20), .. Ragged(Edge(side, inset), 2.5f, (int)(5 + inset), 20), new(375 + side * 600, 1620), new(375 + side * 600, 830)];
                if (soil is { } bare) canvas.Fill(sheet, bare);
                else canvas.Fill(sheet, 800, 1334, (0, Light), (.45f, Grass), (1, Deep));
            }
            picture.Cut(canvas => Sheet(canvas, 16, Rgb(0xd9b982)), Paper.Ground with { Rim = 3, Ink = .8f, Lift = 5, Line = Rgb(0x8a704a) });
            picture.Cut(canvas => Sheet(canvas, 0, null), Paper.Ground with { Lift = 7, Line = Rgb(0x7a6a4a) });
        }
        // The bamboo on the left casts its shadow on the meadow.
        picture.Shade(.5f, canvas =>
        {
            foreach (var (y, width) in new[] { (905, 16f), (960, 22), (1100, 30), (1330, 40) }) canvas.Stroke(Ink, (-140, y - 30, width), (300, y + 70, width * .9f), (900, y + 210, width * .7f));
            for (int k = 0; k < 30; k++) Leaf(canvas, 60 + k * 24, 930 + k * 8 + 50 * MathF.Sin(k * 2.4f), .3f + MathF.Sin(k * 1.7f), 70, 11, Ink);
        }, 1.5f, Rgb(0x9fb4a4));
        picture.Cut(Growth, Paper.Thing);
        picture.Cut(canvas =>
        {
            var random = new Random(6);
            for (int k = 0; k < 34; k++)
                Leaf(canvas, random.Between(470, 870), random.Between(560, 1010), random.Between(0, 3), random.Between(7, 12), 3.4f, random.Choose(Rgb(0xf6c3bd), Rgb(0xfbe0d8), Rgb(0xeda9a4)));
        }, Paper.Thing with { Lift = 5, Bevel = 0 });
    }

    /// <summary>Draws grass and flowers in groups, with the tallest in the corners and none where the leader stands.</summary>
    private static void Growth(SKCanvas canvas)
    {
        var random = new Random(4);
        foreach (var (x, y, reach, petals) in new[] { (40f, 900f, 50f, Daisy), (700, 880, 50, Poppy), (-90, 980, 40, Poppy), (830, 960, 40, Marigold), (130, 1010, 60, Marigold), (660, 1020, 70, Daisy), (40, 1150, 80, Cornflower),
            (700, 1190, 80, Poppy), (850, 1130, 50, Cornflower), (110, 1290, 110, Daisy), (660, 1320, 110, Marigold) })
        {
            float size = 20 + 34 * (y - 860) / 480;
            for (int k = 0; k < 13; k++) Tuft(canvas, x + random.Between(-1, 1) * reach, y + random.Between(-.2f, .2f) * reach, size * random.Between(.7f, 1.2f), Deep, k);
            for (int k = 0; k < 9; k++)
            {
                float fx = x + random.Between(-.9f, .9f) * reach, fy = y - size * random.Between(.5f, 1.2f);
                Flower(canvas, fx, fy, size * random.Between(.2f, .3f), petals);
            }
        }
    }

    private static void Near(PaperTheatre picture) => picture.Cut(canvas =>
    {
        var random = new Random(2);
        foreach (int side in (int[])[-1, 1]) canvas.Fill([.. Along((375 + side * 530, 1336), (375 + side * 340, 1340), (375 + side * 250, 1380), (375 + side * 230, 1540)), new(375 + side * 530, 1540)], Rgb(0x4d6f3a));
        foreach (int x in (int[])[-100, -50, -10, 30, 80, 680, 720, 760, 800, 850])
            for (int k = 0; k < 6; k++) Reed(canvas, x + k * 9, 1360, random.Between(90, 190), (375 - x) / 900f * random.Between(-1, 1.4f), random.Choose(Rgb(0x55763c), Rgb(0x456636), Rgb(0x6b8c48)));
        foreach (var (x, y, size, petals) in new[] { (36f, 1216f, 30f, Daisy), (100, 1268, 24, Daisy), (712, 1206, 30, Poppy), (668, 1270, 24, Poppy) }) Flower(canvas, x, y, size, petals);
        // These lower rows are only visible in tall windows.
        foreach (var (y, petals) in new[] { (1450, Marigold), (1540, Cornflower) })
            foreach (int side in (int[])[-1, 1])
            {
                for (int k = 0; k < 46; k++)
                    Reed(canvas, 375 + side * random.Between(240, 510), y, random.Between(80, 150), side * random.Between(-.5f, .2f), random.Choose(Rgb(0x55763c), Rgb(0x456636), Rgb(0x3c5a30)));
                for (int k = 0; k < 4; k++) Flower(canvas, 375 + side * (268 + 62 * k), y - random.Between(60, 104), random.Between(17, 25), petals);
            }
    }, Paper.Near with { Core = Rgb(0xdfe3b8) });
}
