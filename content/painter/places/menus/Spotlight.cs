using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The background of a single unit: morning light in paper rays, a large pale sun, and hills.</summary>
public static class Spotlight
{
    private const float X = 375, Y = 470;

    private static readonly SKColor Haze = Rgb(0xfdeecb);

    public static readonly Place Place = Make("unit", Hour.Morning, picture =>
    {
        picture.Sky(-160, 900, (0, Rgb(0x5f9fb0)), (.3f, Rgb(0x9fc8c4)), (.66f, Rgb(0xf0dcae)), (1, Rgb(0xfbe6b8)));
        // Every second ray is on the sheet below.
        foreach (var (first, colour, lift) in new[] { (0, Rgb(0xfff1c8).Alpha(.34f), 0f), (2, Rgb(0xfff8e0).Alpha(.5f), 0) })
            picture.Draw(canvas =>
            {
                for (int ray = first; ray < 32; ray += 4)
                {
                    var (sin, cos) = MathF.SinCos((ray - .62f) * MathF.PI / 16);
                    var (s, c) = MathF.SinCos((ray + .62f) * MathF.PI / 16);
                    canvas.Fill(Points((X, Y), (X + 1400 * cos, Y + 1400 * sin), (X + 1400 * c, Y + 1400 * s)), colour);
                }
            });
        picture.Glow(Rgb(0xffe2a0), .6f, X, Y, 620);
        picture.Cut(canvas => canvas.Circle(X, Y, 318, Rgb(0xf6cf7e)), Paper.Far with { Rim = 4, Lift = 7 });
        picture.Cut(canvas => canvas.Circle(X, Y, 280, Rgb(0xfff6dc)), Paper.Far with { Rim = 4, Lift = 5, Seed = 3 });
        picture.Cut(canvas =>
        {
            foreach (var (x, y, size) in new[] { (-110f, 150f, .9f), (600, 96, .8f), (640, 640, .7f), (-90, 610, .66f), (330, -120, .9f) }) Clouds(canvas, x, y, size, Rgb(0xfffaec));
        }, Paper.Far with { Rim = 0, Lift = 6, Shade = .4f });
        Hills(picture);
        picture.Cut(canvas =>
        {
            Kite(canvas, 76, 300, 1, Vermilion, -14);
            Kite(canvas, 690, 232, .74f, Indigo);
            Kite(canvas, 30, 96, .5f, Gold, 8);
        }, Paper.Thing with { Lift = 9, Shade = .5f });
        Meadow(picture);
        picture.Finish(1.08f, 1.04f);
    });

    private static void Hills(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xe4e2cc), shaded = Rgb(0xa9bdbe);
            new Mountain(-40, 560, 230, 250, 900, 3) { Snow = .3f }.Draw(canvas, lit, shaded);
            new Mountain(790, 540, 250, 240, 900, 8) { Snow = .32f }.Draw(canvas, lit, shaded);
            new Mountain(150, 690, 190, 190, 900, 12).Draw(canvas, lit, shaded);
            new Mountain(612, 680, 190, 200, 900, 15).Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6 });
        picture.Mist(Haze, 650, 850, Foot, .95f);
        foreach (var (y, top, low, tree, seed) in new (float, uint, uint, uint, int)[] { (800, 0xc9d6a4, 0xb4c68e, 0x8fae86, 2), (870, 0xb9cc88, 0x9fb96e, 0x759a6a, 5) })
        {
            float At(float x) => y + 18 * MathF.Sin(x / 150 + seed) + 8 * MathF.Sin(x / 61 + seed * 2) + MathF.Pow((x - X) / 500, 2) * -50;
            picture.Cut(canvas =>
            {
                for (int k = 0; k < 44; k++)
                {
                    float x = Left + k * 24 + 8 * MathF.Sin(k * 5);
                    if (MathF.Abs(x - X) > 190 && MathF.Sin(x / 70 + seed) > -.2f) Cedar(canvas, x, At(x) + 8, (seed == 2 ? 40 : 62) * (1 + .3f * MathF.Sin(k * 3.3f)), Rgb(tree), k);
                }
                canvas.Fill([.. Ragged([.. Enumerable.Range(0, 60).Select(k => new SKPoint(Left - 20 + k * 18, At(Left - 20 + k * 18)))], 1.4f, seed, 18), new(Right + 20, Foot + 20), new(Left - 20, Foot + 20)],
                    y - 40, y + 120, (0, Rgb(top)), (1, Rgb(low)));
            }, Paper.Far with { Rim = 3, Lift = 7, Shade = .5f, Seed = seed });
            picture.Mist(Haze, y, y + 110, Foot, .3f);
        }
    }

    /// <summary>Draws the meadow that the unit stands on, with flowers in the corners.</summary>
    private static void Meadow(PaperTheatre picture)
    {
        var edge = Ragged(Along((-150, 930), (40, 946), (220, 972), (375, 980), (530, 972), (710, 946), (900, 930)), 2, 4, 20);
        picture.Cut(canvas => canvas.Fill([.. edge, new(900, 1540), new(-150, 1540)], 930, 1420, (0, Rgb(0xd6cf7c)), (.3f, Rgb(0xb2bb5e)), (1, Rgb(0x7f9a4a))), Paper.Ground with { Lift = 9, Line = Rgb(0x7a6a4a) });
        picture.Shade(.4f, canvas => canvas.Fill(Oval(X + 30, 1040, 250, 40), Ink), 14);
        picture.Cut(canvas =>
        {
            var random = new Random(9);
            foreach (var (x, y, reach, petals) in new (float, float, float, uint)[] { (60, 1010, 70, 0xfffaf0), (700, 1014, 70, 0xe8674a), (-60, 1090, 70, 0xf6c85a), (820, 1100, 70, 0xfffaf0), (60, 1190, 100, 0x7a96d8), (690, 1200, 100, 0xf6c85a), (0, 1340, 130, 0xe8674a), (750, 1350, 130, 0xfffaf0), (60, 1490, 150, 0xf6c85a), (690, 1490, 150, 0x7a96d8) })
            {
                float size = 22 + 34 * (y - 980) / 400;
                for (int k = 0; k < 14; k++) Tuft(canvas, x + random.Between(-1, 1) * reach, y + random.Between(-.2f, .2f) * reach, size * random.Between(.7f, 1.2f), Rgb(0x6f8c42), k);
                for (int k = 0; k < 8; k++) Flower(canvas, x + random.Between(-.9f, .9f) * reach, y - size * random.Between(.5f, 1.2f), size * random.Between(.2f, .3f), Rgb(petals));
            }
        }, Paper.Thing);
    }
}
