using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>A quiet blue night, with scouts who come down from the hills with their lanterns.</summary>
public static class QuietNight
{
    public static readonly Place Place = Make("night", Hour.Night, picture =>
    {
        picture.Sky(-160, 900, (0, Rgb(0x0f1c40)), (.5f, Rgb(0x2a4a80)), (.85f, Rgb(0x5a80ae)), (1, Rgb(0x86a4c0)));
        picture.Stars(2, 150, new(Left, Top, Right, 480), faintest: .35f);
        picture.Glow(Rgb(0x8fb4e8), .6f, 640, 250, 300);
        picture.Cut(canvas =>
        {
            using SKPath moon = Path(Oval(640, 250, 62, 62)), gone = Path(Oval(612, 236, 54, 54)), crescent = moon.Op(gone, SKPathOp.Difference);
            canvas.Fill(crescent, Rgb(0xffefc4));
        }, Paper.Disc with { Rim = 3 });
        var haze = Rgb(0x7d9cc0);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0x6f90ba), shaded = Rgb(0x44689a);
            new Mountain(80, 420, 260, 250, 840, 3) { Snow = .3f }.Draw(canvas, lit, shaded);
            new Mountain(420, 350, 280, 270, 840, 5) { Snow = .34f }.Draw(canvas, lit, shaded);
            new Mountain(780, 430, 260, 220, 840, 8) { Snow = .3f }.Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6, Core = Rgb(0xb9cce4) });
        picture.Mist(haze, 560, 760, Foot, .85f);
        foreach (var (y, colour, trees, size, seed) in new (float, uint, uint, float, int)[] { (770, 0x44689a, 0x36588a, 44, 1), (880, 0x335486, 0x294876, 66, 2), (1020, 0x274474, 0x1f3a66, 96, 3), (1200, 0x1c3460, 0x172c54, 140, 4) })
        {
            float At(float x) => y + 26 * MathF.Sin(x / 160 + seed * 2) + 9 * MathF.Sin(x / 67 + seed);
            picture.Cut(canvas =>
            {
                for (int tree = 0; tree < 40; tree++)
                {
                    float x = Left + tree * size * .56f + size * .2f * MathF.Sin(tree * 5);
                    if (MathF.Abs(x - 400) > 90 && MathF.Sin(x / 90 + seed * 3) > -.1f) Cedar(canvas, x, At(x) + 10, size * (1 + .3f * MathF.Sin(tree * 3.3f)), Rgb(trees), tree);
                }
                canvas.Fill([.. Ragged(Along([.. Enumerable.Range(0, 14).Select(i => (Left - 10 + i * 80f, At(Left - 10 + i * 80)))]), 1.4f, seed, 18), new(Right + 20, Foot + 20), new(Left - 20, Foot + 20)], Rgb(colour));
            }, Paper.Far with { Rim = 2, Lift = 7, Shade = .6f, Core = Rgb(0x8ca8cc) });
            if (seed < 4) picture.Mist(haze, y, y + 170, Foot, .2f);
        }
        for (int k = 0; k < 12; k++)
        {
            float t = k / 11f, size = .4f + 1.2f * t * t, x = 400 + 210 * MathF.Sin(t * 5.6f) * (.3f + .7f * t), y = 880 + 400 * MathF.Pow(t, 1.4f);
            picture.Glow(Rgb(0xffa64a), .8f, x + 20 * size, y + 11 * size, 46 * size);
            picture.Draw(canvas =>
            {
                var cloak = Rgb(0x0f1c3c);
                canvas.Fill(Along((x - 14 * size, y + 36 * size), (x - 9 * size, y + 10 * size), (x, y + 4 * size), (x + 7 * size, y + 10 * size), (x + 8 * size, y + 36 * size)), cloak);
                canvas.Fill([new(x - 15 * size, y + 3 * size), new(x - 1 * size, y - 9 * size), new(x + 13 * size, y + 3 * size)], cloak);
                canvas.Line([new(x + 4 * size, y + 16 * size), new(x + 20 * size, y + 6 * size)], cloak, 2.4f * size);
                canvas.Circle(x + 20 * size, y + 11 * size, 5 * size, Rgb(0xffe9a8));
            });
        }
        picture.Finish(1.08f, 1.04f);
    });
}
