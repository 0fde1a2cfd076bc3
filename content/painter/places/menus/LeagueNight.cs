using SkiaSharp;
using static Content.Backdrop;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The background of the league: the town at night, with all its lanterns lit.</summary>
public static class LeagueNight
{
    public static readonly Place Place = Make("league", Hour.Night, Paint);

    private static void Paint(PaperTheatre picture)
    {
        picture.Sky(-160, 1080, (0, Rgb(0x121a44)), (.4f, Rgb(0x3a3070)), (.7f, Rgb(0x8b4a84)), (.9f, Rgb(0xd0706a)), (1, Rgb(0xe8906a)));
        picture.Stars(3, 120, new(Left, Top, Right, 620));
        picture.Glow(Rgb(0xa27fd8), .6f, 375, 460, 420);
        picture.Cut(canvas => canvas.Circle(375, 460, 160, Rgb(0xffe9b6)), Paper.Disc);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0x6a5aa0), shaded = Rgb(0x483f84);
            new Mountain(70, 640, 270, 250, 1080, 4).Draw(canvas, lit, shaded);
            new Mountain(700, 610, 270, 240, 1080, 9).Draw(canvas, lit, shaded);
        }, Paper.Far with { Shade = .5f, Core = Rgb(0x9a86c8) });
        picture.Mist(Rgb(0xb06a8c), 820, 1000, Foot, .7f);
        foreach (var (foot, size, walls, roofs, core, seed) in new (float, float, uint, uint, uint, int)[] { (1000, .8f, 0x6a4580, 0x3f3a7a, 0xa27fb8, 5), (1110, 1.15f, 0x5c3a68, 0x333064, 0xc08ab0, 12), (1250, 1.6f, 0x4a2f58, 0x28264f, 0xc98f9a, 7) })
        {
            picture.Cut(canvas =>
            {
                canvas.Fill(Box(Left - 10, foot - 46 * size, Width + 20, 60 * size), Mix(Rgb(walls), Rgb(roofs), .7f));
                Town(canvas, Left - 30, Right + 60, foot, size, Rgb(walls), Rgb(roofs), seed);
                canvas.Fill(Box(Left - 10, foot, Width + 20, Foot - foot), Rgb(walls));
            }, Paper.Far with { Lift = 7, Shade = .8f, Core = Rgb(core) });
            picture.Glow(Rgb(0xff9a4a), .3f, 375, foot, 560, .2f);
        }
        picture.Draw(canvas => canvas.Fill(Box(Left, 1180, Width, 340), 1180, 1400, (0, Rgb(0x1c1840).Alpha(0)), (1, Rgb(0x1c1840).Alpha(.85f))));

        // Flying lanterns, which carry letters to places without a road.
        foreach (var (x, y, size) in new[] { (96f, 560f, 40f), (210, 690, 30), (640, 600, 44), (560, 740, 28), (690, 820, 34), (300, 800, 22), (470, 640, 20), (-60, 700, 44), (820, 500, 44), (40, 840, 26) })
        {
            picture.Glow(Rgb(0xff9f4a), .6f, x, y, size * 2.2f);
            picture.Cut(canvas =>
            {
                SKPoint[] body = Around((x - size * .42f, y - size * .5f), (x, y - size * .72f), (x + size * .42f, y - size * .5f), (x + size * .32f, y + size * .5f), (x - size * .32f, y + size * .5f));
                canvas.Inked(body, Rgb(0xf3a050), 1.5f);
                canvas.Within(body, () => canvas.Fill(Oval(x, y + size * .4f, size * .3f, size * .5f), Glow));
                canvas.Line([new(x - size * .3f, y + size * .5f), new(x + size * .3f, y + size * .5f)], Ink, size * .08f);
            }, Paper.Thing with { Bevel = 0 });
        }

        var hung = new List<(float X, float Y, float Size, SKColor Colour)>();
        foreach (var (from, to, sag, count, size) in new[] { (new SKPoint(-150, 60), new SKPoint(900, 110), 74f, 9, 92f), (new(-150, 300), new(900, 230), 56, 11, 62) })
        {
            var line = Rope(from, to, sag);
            picture.Draw(canvas => canvas.Line(line, Ink, 3));
            for (int k = 1; k < count; k++)
            {
                var at = line[line.Length * k / count];
                hung.Add((at.X, at.Y + 4, size * (k % 2 == 0 ? 1 : .82f), (k % 3) switch { 0 => Rgb(0xe2512f), 1 => Rgb(0xf0953a), _ => Rgb(0xf3c66a) }));
            }
        }
        foreach (var (x, y, size, _) in hung) picture.Glow(Rgb(0xff8f3a), .6f, x, y + size / 2, size * 1.7f);
        picture.Cut(canvas => hung.ForEach(lamp => Lantern(canvas, lamp.X, lamp.Y, lamp.Size, lamp.Colour)), Paper.Thing with { Lift = 7 });
        foreach (var (x, y, size, _) in hung) picture.Glow(Rgb(0xffc070), .3f, x, y + size / 2, size * .8f);
        Ridge(picture);
        picture.Finish(1.1f, 1.05f);
    }

    /// <summary>Draws the roof that the viewer sits on, with cats on its ridge.</summary>
    private static void Ridge(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            foreach (var (x, size, side) in new[] { (76f, 1f, 1f), (664, .82f, -1), (-60, .9f, 1) })
                canvas.Flipped(x, 1196, size * side, () =>
                {
                    var coat = Rgb(0x171433);
                    canvas.Stroke(coat, (-30, -6, 13), (-58, -20, 12), (-64, -56, 10), (-48, -76, 6));
                    canvas.Fill([.. Along((-38, 4), (-36, -40), (-12, -66), (4, -70)), .. Points((0, -104), (16, -92), (34, -92), (50, -106)), .. Along((50, -70), (38, -50), (34, -20), (36, 4))], coat);
                    foreach (int eye in (int[])[17, 36]) canvas.Fill(Oval(eye, -77, 4.6f, 5.4f), Rgb(0xf0d860));
                });
        }, Paper.Thing with { Lift = 7, Rim = 2, Core = Rgb(0xc98fa8) });
        picture.Cut(canvas =>
        {
            canvas.Fill(Box(Left - 10, 1192, Width + 20, Foot - 1180), 1192, Foot, (0, Rgb(0x3a3a72)), (1, Rgb(0x1d1c44)));
            canvas.Fill(Box(Left - 10, 1192, Width + 20, 22), Rgb(0x5a5a9a));
            for (int row = 0; row < 4; row++)
                for (float x = Left - 20 + row % 2 * 32; x < Right + 40; x += 64)
                {
                    float y = 1250 + row * 76;
                    canvas.Fill(Box(x - 22, y - 36, 44, 70), Rgb(row % 2 == 0 ? 0x34346cu : 0x2c2c5eu));
                    canvas.Circle(x, y + 34, 23, Rgb(0x1a1940));
                    canvas.Circle(x - 1, y + 32, 18, Rgb(0x4c4c8c));
                    canvas.Circle(x - 1, y + 32, 7, Rgb(0x2a2a5c));
                }
        }, Paper.Ground with { Core = Rgb(0xc98fa8), Lift = 10, Ink = 1.4f });
    }
}
