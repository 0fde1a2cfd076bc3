using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The ferry on the first day of spring, with the broken ice on which units fight.</summary>
public sealed class ThawedFerry() : BattleGround("thaw", Hour.Morning with { Slide = .6f, Squash = .34f, Shadow = Rgb(0x7f92b0) }, 1.14f, 1.06f)
{
    private static readonly SKColor Haze = Rgb(0xfdf3d8), Grass = Rgb(0x9db565), Ice = Rgb(0xdcebea), Snow = Rgb(0xf2f5f2);

    /// <summary>The river, with more water than in winter.</summary>
    private static readonly Dab[] River =
        [(338, 272, 90), (352, 292, 190), (388, 326, 330), (404, 390, 450), (392, 500, 524), (372, 660, 586), (376, 860, 640), (385, 1060, 700), (375, 1360, 780)];

    /// <summary>The rest of the ice, which units stand on.</summary>
    private static readonly SKPoint[][] Floes =
    [
        Points((186, 470), (250, 446), (322, 444), (340, 500), (318, 572), (236, 590), (160, 566)),
        Points((350, 442), (470, 430), (600, 456), (632, 520), (598, 580), (470, 606), (346, 584), (364, 510)),
        Points((122, 602), (240, 614), (330, 594), (462, 628), (498, 700), (448, 790), (300, 818), (104, 772)),
        Points((486, 626), (600, 600), (640, 622), (662, 730), (612, 774), (472, 792), (522, 704)),
        Points((88, 798), (206, 826), (248, 900), (214, 1012), (62, 1020), (72, 900)),
        Points((232, 832), (310, 838), (462, 808), (602, 794), (642, 880), (620, 1010), (440, 1052), (238, 1022), (274, 900)),
        Points((628, 800), (676, 776), (698, 860), (716, 1000), (644, 1018), (664, 890)),
        Points((44, 1042), (212, 1036), (430, 1076), (636, 1038), (740, 1026), (770, 1300), (-20, 1300)),
    ];

    protected override void Paint(PaperTheatre picture)
    {
        Far(picture);
        Water(picture);
        foreach (int side in (int[])[-1, 1])
        {
            picture.Cut(canvas => canvas.Fill(LandBeside(River, side, 22, Crest(side)), Rgb(0xb79d7a)), Paper.Ground with { Rim = 2, Ink = .8f, Lift = 5, Line = Rgb(0x6f6a5c) });
            picture.Cut(canvas => Bank(canvas, side), Paper.Ground with { Line = Rgb(0x5f7048), Core = Rgb(0xf0efcf) });
        }
        picture.Draw(canvas => Fringe(canvas, River, Rgb(0x7d9a4c), 330, (k, side) => MathF.Sin(k * .5f + side) > 0));
        Things(picture);
        picture.Glow(Rgb(0xfff0c0), .24f, 300, 200, 760);
        DarkenCorners(picture, Rgb(0x9db0c8), .3f);
    }

    private static void Far(PaperTheatre picture)
    {
        picture.Sky(-160, 280, (0, Rgb(0x4f96c4)), (.4f, Rgb(0x93cbd8)), (.7f, Rgb(0xd4e8d8)), (.9f, Rgb(0xfdf0cc)), (1, Rgb(0xfef5dc)));
        picture.Glow(Rgb(0xffe9b0), .8f, 290, 140, 340);
        picture.Cut(canvas => canvas.Circle(290, 128, 50, Rgb(0xfffbe8)), Paper.Disc with { Rim = 3 });
        picture.Cut(canvas =>
        {
            Clouds(canvas, 400, 30, .66f, Rgb(0xfdfaf0));
            Clouds(canvas, -110, 60, .7f, Rgb(0xf4f6ee));
            Clouds(canvas, 830, 0, .8f, Rgb(0xf4f6ee));
        }, Paper.Far with { Rim = 0, Lift = 4, Shade = .3f });
        FrozenFerry.Mountains(picture, .24f, Rgb(0xbfd2cc), Rgb(0x86a9bc));
        picture.Mist(Haze, 160, 284, 310, .9f);
        FrozenFerry.Woods(picture, Rgb(0xcfd9a4), Rgb(0x8fb07c));
        picture.Mist(Haze, 230, 314, 320, .5f);
    }

    private static void Water(PaperTheatre picture)
    {
        picture.Draw(canvas =>
        {
            canvas.Fill(Box(Left, 270, 1312, 890), 276, Foot, (0, Rgb(0xd2ebdc)), (.14f, Rgb(0x8ccac8)), (.4f, Rgb(0x74b4be)), (1, Rgb(0x5f9cb4)));
            // Light on the current, which comes from the mountains.
            foreach (var (x, y, width) in new[] { (330f, 300f, 50f), (400, 316, 70), (300, 330, 60), (470, 344, 80), (396, 362, 60), (540, 388, 60), (330, 414, 70), (470, 412, 60) })
                canvas.Stroke(Rgb(0xeefaf0).Alpha(.8f), (x - width, y + 3, .8f), (x - width * .2f, y - 2, 4), (x + width * .4f, y + 2, 3), (x + width, y, .8f));
        });
        picture.Cut(canvas =>
        {
            foreach (var (x, y, width) in new[] { (420f, 336f, 42f), (508, 368, 54), (450, 398, 44), (352, 312, 26), (586, 414, 40) })
            {
                SKPoint[] floe = Ragged(Around((x - width, y), (x - width * .4f, y - width * .2f), (x + width * .6f, y - width * .18f), (x + width, y + 1), (x + width * .3f, y + width * .2f), (x - width * .5f, y + width * .17f)), 1, (int)x, 10);
                canvas.Fill([.. floe.Select(point => new SKPoint(point.X, point.Y + 6))], Rgb(0x93bccb));
                canvas.Fill(floe, Snow);
            }
        }, Paper.Thing with { Ink = .8f, Lift = 3, Line = Rgb(0x5f88a0) });
        picture.Cut(canvas =>
        {
            for (int k = 0; k < Floes.Length; k++) canvas.Fill([.. Ragged(Floes[k], 1.6f, k, 22).Select(point => new SKPoint(point.X, point.Y + 10))], Rgb(0x9cc3d0));
        }, Paper.Ground with { Rim = 0, Ink = .8f, Line = Rgb(0x5f88a0), Lift = 5 });
        picture.Cut(canvas =>
        {
            for (int k = 0; k < Floes.Length; k++) canvas.Fill(Ragged(Floes[k], 1.6f, k, 22), 420, Foot, (0, Ice), (1, Rgb(0xbfd9e0)));
        }, Paper.Ground with { Rim = 1.5f, Ink = 0, Lift = 0, Bevel = .05f });
        picture.Draw(canvas => Patches(canvas, Rgb(0xf3faf6).Alpha(.5f), (470, 486, 100, 12), (250, 510, 50, 9), (270, 700, 120, 17), (590, 690, 44, 12), (430, 900, 130, 20), (150, 930, 56, 15), (360, 770, 60, 9)));
    }

    private static SKPoint[] Crest(int side) => side < 0 ? Along((-300, 282), (-100, 292), (60, 278), (200, 288), (292, 284)) : Along((1050, 284), (860, 276), (700, 290), (540, 280), (420, 286));

    private static void Bank(SKCanvas canvas, int side)
    {
        var sheet = LandBeside(River, side, 0, Crest(side));
        canvas.Fill(sheet, 276, Foot, (0, Rgb(0xdbe0ae)), (.3f, Rgb(0xb4c67c)), (1, Rgb(0x86a35a)));
        canvas.Within(sheet, () =>
        {
            Patches(canvas, Rgb(0x9db565).Alpha(.6f), (20, 470, 90, 14), (740, 480, 90, 14), (-60, 640, 130, 18), (830, 700, 130, 18), (-140, 860, 150, 22), (900, 880, 150, 22));
            // The last snow, in places that the sun reaches late.
            Patches(canvas, Snow, (-40, 410, 90, 12), (690, 346, 60, 8), (800, 560, 80, 13), (-160, 560, 110, 16), (10, 720, 50, 10), (900, 780, 110, 17), (-170, 960, 120, 18));
        });
    }

    private static void Things(PaperTheatre picture)
    {
        FrozenFerry.Landing(picture);
        // The boat's rope hangs in the water.
        picture.Draw(canvas => canvas.Fill(Oval(270, 404, 128, 13), Rgb(0x4d8798).Alpha(.6f)));
        picture.Cut(canvas => canvas.Line(Along((150, 368), (166, 396), (186, 402)), Rgb(0x8a6a48), 4), Paper.Thing with { Lift = 2 });
        picture.Stand(402, canvas =>
        {
            canvas.Save();
            canvas.RotateDegrees(-3, 270, 400);
            Ferry(canvas, 270, 396, 1);
            canvas.Restore();
        }, Paper.Flat with { Ink = 1 }, .3f);
        picture.Draw(canvas =>
        {
            canvas.Stroke(White, (150, 398, 1), (206, 409, 6), (290, 411, 7), (366, 402, 5), (404, 394, 1));
            canvas.Stroke(White.Alpha(.7f), (190, 420, 1), (260, 425, 4), (340, 420, 1));
        });
        FrozenFerry.Cedars(picture, Rgb(0x7ba06a));
        foreach (var (x, y, size, seed) in new[] { (34f, 500f, 150f, 4), (738, 560, 170, 6), (-190, 470, 190, 3), (950, 520, 190, 5) })
            picture.Stand(y, canvas => Tree(canvas, x, y, size, Rgb(0xf0a9b0), seed, Rgb(0x6a4a4c), Rgb(0xfff0ee)), Paper.Flat with { Ink = 1 }, .55f);
        picture.Cut(canvas =>
        {
            foreach (var (x, y, size) in new[] { (64f, 556f, 7f), (80, 572, 6), (48, 580, 7), (700, 650, 8), (718, 668, 7), (20, 850, 9), (0, 872, 9), (746, 860, 9) })
                Flower(canvas, x, y, size, (int)x % 4 == 0 ? Rgb(0xfff6e8) : Rgb(0xf4c84a));
        }, Paper.Thing with { Lift = 2 });
    }

    protected override void Near(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            var random = new Random(5);
            for (int k = 0; k < 110; k++)
            {
                float away = 330 * MathF.Pow(random.NextSingle(), .8f), x = random.Choose(54 - away, 696 + away);
                Reed(canvas, x, Foot + 10, random.Between(150, 250) + Math.Min(away, 90) * .5f, (375 - x) / 1100 * random.Between(-.4f, 1.1f), random.Choose(Rgb(0x6f8f4a), Rgb(0x557a46), Rgb(0x8fab56)));
            }
        }, Paper.Near with { Core = Rgb(0xe4eac0) });
        picture.Cut(canvas =>
        {
            foreach (var shore in new[] { Along((-300, 990), (-180, 970), (-60, 1000), (30, 1030), (90, 1076), (130, 1160)), Along((1050, 980), (930, 968), (800, 996), (716, 1032), (660, 1082), (620, 1160)) })
                canvas.Fill([.. Ragged(shore, 2, 3, 16), new(shore[0].X, 1160)], 960, 1160, (0, Grass), (1, Rgb(0x5f7f48)));
        }, Paper.Near with { Rim = 3, Line = Rgb(0x45583a) });
    }
}
