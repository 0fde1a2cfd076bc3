using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The arena in the evening, with the flags of both sides and the drums.</summary>
public static class ArenaGround
{
    private static readonly SKColor Haze = Rgb(0xf6b98a);

    public static readonly Place Place = Make("arena", Hour.Dusk, Paint);

    private static void Paint(PaperTheatre picture)
    {
        picture.Sky(-100, 1000, (0, Rgb(0x4a2450)), (.3f, Rgb(0x9c3f52)), (.56f, Rgb(0xe07850)), (.8f, Rgb(0xf8b878)), (1, Rgb(0xfbcf98)));
        picture.Glow(Rgb(0xffc070), .6f, 375, 560, 460);
        picture.Draw(canvas => canvas.Circle(375, 560, 226, Rgb(0xffd88e).Alpha(.5f)));
        picture.Cut(canvas => canvas.Circle(375, 560, 196, Rgb(0xffe4a6)), Paper.Disc);
        picture.Cut(canvas =>
        {
            Clouds(canvas, 520, 300, .8f, Rgb(0xf0a080));
            Clouds(canvas, -80, 380, .9f, Rgb(0xe88c78));
        }, Paper.Far with { Rim = 0, Shade = .3f });
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xd98a72), shaded = Rgb(0x985a78);
            new Mountain(90, 640, 250, 230, 1000, 3).Draw(canvas, lit, shaded);
            new Mountain(680, 620, 250, 240, 1000, 7).Draw(canvas, lit, shaded);
            new Mountain(400, 730, 220, 220, 1000, 5).Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3 });
        picture.Mist(Haze, 780, 930, Foot, .9f);

        // The audience, and the wall in front of it.
        picture.Cut(canvas =>
        {
            var random = new Random(4);
            for (int row = 0; row < 3; row++)
                for (int k = 0; k < 32; k++)
                    Guest(canvas, Left + k * 33 + row * 14 + random.Between(-5, 5), 962 + row * 22 + 26 * MathF.Pow((k - 15.5f) / 16, 2), .52f, Mix(Rgb(0x6a3a5a), random.Choose(Rgb(0x8a4a5a), Rgb(0x4a3a6a), Rgb(0x7a5a4a)), .5f));
        }, Paper.Far with { Lift = 3, Shade = .5f });
        picture.Cut(canvas =>
        {
            canvas.Fill([.. Along((-140, 1050), (120, 1014), (375, 1004), (630, 1014), (890, 1050)), new(890, 1130), new(-140, 1130)], Rgb(0xa9543e));
            for (int k = 0; k < 27; k++)
            {
                float x = Left + k * 38, y = 1004 + 46 * MathF.Pow((x - 375) / 500, 2);
                canvas.Fill(Points((x, y), (x + 19, y), (x + 19, y + 130), (x, y + 130)), Rgb(0xf3e0c0).Alpha(.9f));
            }
        }, Paper.Ground with { Rim = 3 });
        Ring(picture);
        Flags(picture);
        picture.Darken(Rgb(0x9a70a8), (x, y) => .4f * Math.Clamp((y - 1000) / 500, 0, 1));
        Crowd(picture);
        picture.Finish(1.1f, 1.05f);
    }

    /// <summary>Draws the audience in front of the viewer, who sits in the second row.</summary>
    private static void Crowd(PaperTheatre picture)
    {
        foreach (var (row, foot, size, colour, core) in new (float[], float, float, uint, uint)[] { ([-80, 88, 664, 830], 1400, .8f, 0x6e3a58, 0xf0a070), ([-20, 770], 1480, 1, 0x4a2748, 0xe89a70) })
            picture.Cut(canvas =>
            {
                foreach (float x in row) canvas.At(x, foot, size, () =>
                {
                    canvas.Fill(Along((-104, 160), (-96, -40), (-52, -112), (0, -126), (52, -112), (96, -40), (104, 160)), Rgb(colour));
                    canvas.Fill(Oval(0, -176, 60, 56), Rgb(colour));
                    foreach (int side in (int[])[-1, 1]) canvas.Fill(Points((side * 58, -176), (side * 62, -262), (side * 8, -224)), Rgb(colour));
                });
            }, Paper.Near with { Core = Rgb(core), Ink = 0, Rim = 3 });
        picture.Cut(canvas =>
        {
            var random = new Random(5);
            for (int k = 0; k < 60; k++)
            {
                float x = random.Between(Left, Right), y = random.Between(600, 1180), r = random.Between(4, 8);
                canvas.Fill(Points((x - r, y), (x, y - r * .7f), (x + r, y + r * .2f), (x - r * .2f, y + r * .8f)), random.Choose(Vermilion, Indigo, Gold, White));
            }
        }, Paper.Thing with { Lift = 5, Bevel = 0 });
    }

    private static void Ring(PaperTheatre picture)
    {
        picture.Cut(canvas => canvas.Fill([.. Along((-140, 1114), (120, 1084), (375, 1076), (630, 1084), (890, 1114)), new(890, 1540), new(-140, 1540)], 1076, 1400, (0, Rgb(0xf0c08c)), (1, Rgb(0xc98a6e))), Paper.Ground with { Lift = 8 });
        picture.Cut(canvas =>
        {
            // Straw bales around the sand.
            for (int k = 0; k < 44; k++)
            {
                var (sin, cos) = MathF.SinCos((k + .5f) * MathF.Tau / 44);
                float x = 375 + 330 * cos, y = 1230 + 96 * sin, size = 1 + .24f * sin;
                canvas.Inked(Oval(x, y, 25 * size, 12 * size), k % 2 == 0 ? Straw : Mix(Straw, White, .25f), 1.4f);
            }
        }, Paper.Thing);
        picture.Draw(canvas =>
        {
            canvas.Fill(Oval(375, 1232, 290, 76), Rgb(0xf8dcae).Alpha(.5f));
            foreach (int x in (int[])[320, 430]) canvas.Line([new(x, 1208), new(x, 1256)], Rgb(0xfff2d8).Alpha(.8f), 9);
        });
    }

    private static void Flags(PaperTheatre picture)
    {
        foreach (var (x, side, colour) in new[] { (-70f, 1, Indigo), (48, 1, Vermilion), (168, 1, Indigo), (582, -1, Vermilion), (702, -1, Indigo), (820, -1, Vermilion) })
            picture.Stand(1150, canvas =>
            {
                canvas.Inked(Box(x - 4, 690, 8, 460), Wood);
                canvas.Inked(Box(MathF.Min(x, x + side * 74) - 4, 692, 82, 7), Wood, 1.6f);
                SKPoint[] cloth = Around((x + side * 6, 700), (x + side * 70, 702), (x + side * 73, 800), (x + side * 68, 924), (x + side * 38, 908), (x + side * 7, 926), (x + side * 10, 810));
                canvas.Inked(cloth, colour);
                canvas.Within(cloth, () => canvas.Fill(Points((x + side * 48, 690), (x + side * 80, 690), (x + side * 80, 940), (x + side * 44, 940)), Dark(colour).Alpha(.7f)));
                canvas.Circle(x + side * 38, 766, 22, Rgb(0xf6e7c6));
                canvas.Line(Points((x + side * 38 - 12, 758), (x + side * 38 + 12, 758), (x + side * 38 + 12, 775), (x + side * 38 - 12, 775)), colour, 3, true);
                canvas.Line(Points((x + side * 38 - 12, 758), (x + side * 38, 767), (x + side * 38 + 12, 758)), colour, 3);
                foreach (int y in (int[])[816, 834, 852]) canvas.Line([new(x + side * 20, y), new(x + side * 56, y)], Rgb(0xf6e7c6).Alpha(.85f), 5);
            }, Paper.Flat with { Ink = 1 }, .5f);
        foreach (var (x, side) in new[] { (96f, 1f), (654, -1) })
        {
            picture.Stand(1152, canvas => Drum(canvas, x, 1152, side * 1.05f), Paper.Flat with { Ink = 1 }, .7f);
            picture.Glow(Rgb(0xffa24a), .4f, x, 1100, 150);
        }
    }
}
