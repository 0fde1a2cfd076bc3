using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The background of most menus: a pale morning over the valley of the letter post. It has little contrast, since lists are shown on it.</summary>
public static class Valley
{
    private static readonly SKColor Haze = Rgb(0xf7ecd4);

    public static readonly Place Place = Make("common", Hour.Morning, picture =>
    {
        picture.Sky(0, 900, (0, Rgb(0x9cc0c6)), (.4f, Rgb(0xd6e2d4)), (.75f, Rgb(0xf6e9cc)), (1, Haze));
        picture.Glow(Rgb(0xfff1c4), .6f, 540, 330, 420);
        picture.Draw(canvas => canvas.Circle(540, 330, 150, Rgb(0xfff6e0).Alpha(.6f)));
        picture.Cut(canvas => canvas.Circle(540, 330, 126, Rgb(0xfffaee)), Paper.Disc);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xe6e6d8), shaded = Rgb(0xbccfd0);
            new Mountain(120, 500, 290, 280, 960, 4) { Snow = .28f }.Draw(canvas, lit, shaded);
            new Mountain(760, 520, 270, 240, 960, 8) { Snow = .28f }.Draw(canvas, lit, shaded);
            new Mountain(430, 560, 260, 260, 960, 6) { Snow = .26f }.Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6 });
        picture.Mist(Haze, 690, 880, Foot, .95f);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xc9d8c2), shaded = Rgb(0xa2bfb8);
            new Mountain(-60, 740, 230, 220, 1080, 11).Draw(canvas, lit, shaded);
            new Mountain(250, 780, 210, 230, 1080, 13).Draw(canvas, lit, shaded);
            new Mountain(640, 730, 250, 240, 1080, 16).Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6 });
        picture.Mist(Haze, 830, 1010, Foot, .95f);
        picture.Cut(canvas =>
        {
            Clouds(canvas, 560, 250, .8f, White);
            Clouds(canvas, -70, 430, .9f, White);
            Clouds(canvas, 60, 130, .6f, White);
        }, Paper.Thing with { Lift = 6, Shade = .4f, Bevel = 0 });

        // Hills, greener the nearer they are, with the road of the letter post.
        (float Y, uint Colour, uint Trees, float Size)[] hills = [(972, 0xd6deb4, 0xa9c09c, 34), (1040, 0xc6d49c, 0x93b088, 48), (1124, 0xb5c986, 0x7f9f74, 66), (1232, 0xa3bc72, 0x6d8f62, 90)];
        for (int k = 0; k < hills.Length; k++)
        {
            var (y, colour, trees, size) = hills[k];
            float phase = k * 2.1f;
            float At(float x) => y + 20 * MathF.Sin(x / 150 + phase) + 8 * MathF.Sin(x / 61 + phase * 2);
            picture.Cut(canvas =>
            {
                for (int tree = 0; tree < 40; tree++)
                {
                    float x = Left + tree * size * .62f + size * .2f * MathF.Sin(tree * 5);
                    if (MathF.Sin(x / 97 + phase * 3) > .1f) Cedar(canvas, x, At(x) + 8, size * (1 + .3f * MathF.Sin(tree * 3.3f)), Rgb(trees), tree);
                }
                canvas.Fill([.. Ragged(Along([.. Enumerable.Range(0, 14).Select(i => (Left - 10 + i * 80f, At(Left - 10 + i * 80)))]), 1.4f, k, 18), new(Right + 20, Foot + 20), new(Left - 20, Foot + 20)], Rgb(colour));
            }, Paper.Far with { Rim = 3, Lift = 6, Shade = .5f });
        }
        picture.Cut(canvas => canvas.Stroke(Rgb(0xf4e6bc), (560, 976, 6), (520, 1000, 12), (560, 1040, 18), (620, 1076, 26), (560, 1130, 40), (420, 1190, 60), (330, 1280, 100), (360, 1420, 160), (340, 1560, 220)), Paper.Far with { Lift = 0 });
        picture.Stand(1106, canvas => PostHouse(canvas, 656, 1108, .62f), Paper.Flat);
        picture.Mist(Haze, 960, 1240, Foot, .25f);
        Near(picture);
        picture.Finish(1.04f, 1.02f);
    });

    /// <summary>Draws the foreground in the corners, which pages leave free.</summary>
    private static void Near(PaperTheatre picture)
    {
        picture.Stand(1204, canvas => Lamp(canvas, 56, 1204, 178), Paper.Flat, .5f);
        picture.Cut(canvas =>
        {
            var random = new Random(3);
            foreach (var (x, y, reach, petals) in new (float, float, float, uint)[] { (40, 1216, 90, 0xfffaf0), (716, 1196, 80, 0xf6c85a), (-70, 1190, 70, 0xf6b8b0), (830, 1230, 80, 0xfffaf0), (40, 1330, 130, 0xf6c85a), (720, 1330, 130, 0xf6b8b0), (30, 1470, 150, 0xfffaf0), (730, 1470, 150, 0xf6c85a) })
            {
                float size = 34 + 40 * (y - 1180) / 300;
                for (int k = 0; k < 16; k++) Tuft(canvas, x + random.Between(-1, 1) * reach, y + random.Between(-.2f, .2f) * reach, size * random.Between(.7f, 1.2f), Rgb(0x7fa05c), k);
                for (int k = 0; k < 7; k++) Flower(canvas, x + random.Between(-.9f, .9f) * reach, y - size * random.Between(.5f, 1.1f), size * random.Between(.2f, .3f), Rgb(petals));
            }
        }, Paper.Thing with { Lift = 6 });
    }
}
