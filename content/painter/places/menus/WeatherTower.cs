using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>A tower that is higher than the clouds: its lower floors are in the clouds, the upper ones in the sun.</summary>
public static class WeatherTower
{
    public static readonly Place Place = Make("tower", Hour.Morning, Paint);

    private static void Paint(PaperTheatre picture)
    {
        picture.Sky(-160, 1200, (0, Rgb(0x1f4f74)), (.3f, Rgb(0x5c9aa8)), (.6f, Rgb(0xb9d4c2)), (.85f, Rgb(0xf6e6c0)), (1, Rgb(0xfbdcae)));
        picture.Glow(Rgb(0xfff1c4), .7f, 560, 330, 420);
        picture.Cut(canvas => canvas.Circle(560, 330, 104, Rgb(0xfff6dc)), Paper.Disc);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xdde6da), shaded = Rgb(0xa4c0c6);
            new Mountain(60, 760, 240, 230, 1240, 3) { Snow = .4f }.Draw(canvas, lit, shaded);
            new Mountain(720, 720, 250, 230, 1240, 6) { Snow = .4f }.Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6 });
        Bank(picture, 940, Rgb(0xe9efe2), 2);
        picture.Cut(Tower, Paper.Flat with { Rim = 3, Ink = 1, Lift = 10 });
        foreach (var (x, y) in new[] { (375f, 1060f), (375, 932), (375, 804), (375, 676), (375, 548), (375, 420), (375, 292) }) picture.Glow(Rgb(0xffc060), .24f, x, y, 120, .5f);
        foreach (var (x, y, size, colour) in new (float, float, float, uint)[] { (-120, 540, 1.1f, 0xffffff), (500, 640, 1.2f, 0xffffff), (-110, 800, 1.3f, 0xf6f8f0), (470, 880, 1.4f, 0xf6f8f0), (640, 180, .7f, 0xffffff), (-60, 250, .7f, 0xe8f2ee) })
            picture.Cut(canvas => Clouds(canvas, x, y, size, Rgb(colour)), Paper.Thing with { Rim = 0, Lift = 9, Shade = .5f, Bevel = 0 });
        Bank(picture, 1070, Rgb(0xf3f4e8), 5);
        Bank(picture, 1170, Rgb(0xfbf6ea), 8);
        Bank(picture, 1280, Rgb(0xf3ead8), 11);
        // Treetops and a stair above the clouds.
        picture.Cut(canvas =>
        {
            foreach (var (x, tall, seed) in new[] { (-70f, 330f, 2), (52, 250, 3), (140, 190, 4), (604, 200, 5), (700, 270, 6), (836, 340, 7) }) Cedar(canvas, x, 1420, tall, Rgb(0x4f8a86), seed);
        }, Paper.Far with { Rim = 3, Lift = 8, Shade = .6f });
        picture.Cut(canvas =>
        {
            for (int step = 0; step < 9; step++)
            {
                float y = 1190 + step * 26 + step * step, half = 60 + step * 13;
                canvas.Inked(Box(375 - half, y, 2 * half, 20 + step * 2), Mix(Rgb(0xe8dcc4), Rgb(0xc4b8b0), step % 2), 1.4f);
            }
            foreach (int side in (int[])[-1, 1]) StoneLantern(canvas, 375 + side * 118, 1262, .8f);
        }, Paper.Thing with { Lift = 6 });
        foreach (int side in (int[])[-1, 1]) picture.Glow(Rgb(0xffc070), .5f, 375 + side * 118, 1196, 70);
        Bank(picture, 1330, Rgb(0xfff8ea), 11);
        picture.Cut(canvas =>
        {
            Crane(canvas, 610, 470, .6f);
            Crane(canvas, 690, 420, .36f);
            Crane(canvas, 150, 640, -.42f);
        }, Paper.Thing with { Lift = 8, Bevel = 0 });
        picture.Finish(1.08f, 1.04f);
    }

    private static void Tower(SKCanvas canvas)
    {
        SKColor wall = Rgb(0xf3e6c6), roof = Rgb(0x2f6a72), beam = Rgb(0xc4452f);
        for (int floor = 0; floor < 8; floor++)
        {
            float half = 196 - floor * 17, foot = 1208 - floor * 126, width = half * .64f;
            canvas.Inked(Box(375 - width, foot - 92, 2 * width, 96), wall);
            canvas.Fill(Box(375 + width * .3f, foot - 92, width * .7f, 94), Dark(wall).Alpha(.8f));
            foreach (float at in (float[])[-1, -.36f, .3f, .94f]) canvas.Fill(Box(375 + at * width - 4, foot - 92, 8, 94), beam);
            canvas.Fill(Box(375 - width, foot - 14, 2 * width, 8), beam);
            foreach (float at in (float[])[-.68f, -.03f, .62f])
            {
                canvas.Inked(Box(375 + at * width - 14, foot - 62, 28, 40), Glow, 1.5f);
                canvas.Line([new(375 + at * width, foot - 62), new(375 + at * width, foot - 22)], beam, 2.4f);
            }
            canvas.Inked(Box(375 - half * .8f, foot - 8, half * 1.6f, 8), Plank, 1.5f);
            SKPoint[] eaves = [.. Along((375 - half * 1.12f, foot - 90), (375 - half * .74f, foot - 104), (375 - half * .5f, foot - 138)), .. Along((375 + half * .5f, foot - 138), (375 + half * .74f, foot - 104), (375 + half * 1.12f, foot - 90)),
                .. Along((375 + half * 1.08f, foot - 80), (375, foot - 88), (375 - half * 1.08f, foot - 80))];
            canvas.Inked(eaves, roof);
            canvas.Within(eaves, () =>
            {
                canvas.Fill(Points((375 + half * .12f, foot - 150), (800, foot - 150), (800, foot - 60), (375 + half * .36f, foot - 60)), Dark(roof));
                for (int tile = -6; tile < 7; tile++) canvas.Line([new(375 + tile * half * .08f, foot - 140), new(375 + tile * half * .18f, foot - 80)], Ink.Alpha(.28f), 2);
            });
            canvas.Line([new(375 - half * .5f, foot - 138), new(375 + half * .5f, foot - 138)], Mix(roof, Rgb(0xffe2a0), .5f), 5);
            foreach (int side in (int[])[-1, 1]) Lantern(canvas, 375 + side * half * 1.04f, foot - 78, 26, Vermilion);
        }
        canvas.Inked(Box(371, 126, 8, 66), Gold, 1.6f);
        foreach (int y in (int[])[170, 156, 143]) canvas.Inked(Oval(375, y, 15 - (170 - y) * .2f, 5), Gold, 1.4f);
        canvas.Inked(Oval(375, 122, 9, 11), Gold, 1.6f);
    }

    /// <summary>Draws a bank of clouds from one side to the other.</summary>
    internal static void Bank(PaperTheatre picture, float y, SKColor colour, int seed, float left = Left, float right = Right) => picture.Cut(canvas =>
    {
        var random = new Random(seed);
        for (float x = left - 40; x < right + 40;)
        {
            float wide = random.Between(60, 120), high = wide * random.Between(.5f, .75f);
            canvas.Fill(Oval(x, y + 26, wide, high), colour);
            x += wide * random.Between(.9f, 1.3f);
        }
        canvas.Fill(Box(left - 10, y + 26, right - left + 20, Foot - y), colour);
    }, Paper.Far with { Rim = 3, Lift = 10, Shade = .5f, Seed = seed });
}
