using SkiaSharp;

namespace Content;

/// <summary>Cards with a home: a character rushes through the place where he lives, together with the wind.</summary>
internal static class Hometowns
{
    private static readonly SKColor Evening = new(0xff, 0xe2, 0x9a);

    /// <summary>Over the roofs of the kite post.</summary>
    public static void Ren(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(720, 560), 500, 5, new(0xf0, 0xa8, 0x62), new(0xf8, 0xcc, 0x86), new(0xff, 0xea, 0xb4));
        stage.Kite(1130, 210, .9f, 28, Palette.Gold, Palette.Vermilion);
        stage.Kite(330, 150, .5f, -16, Palette.White, Palette.Indigo);
        stage.Kite(1225, 700, .45f, 36, new(0x3f, 0x8f, 0x86), Palette.Gold);
        stage.At(665, 1180, 1, -7, () =>
        {
            House(stage, -390, -20, .92f, new(0x6d, 0x6f, 0x9c), new(0x4c, 0x50, 0x80));
            House(stage, 380, -10, 1.15f, new(0x6d, 0x6f, 0x9c), new(0x4c, 0x50, 0x80));
            House(stage, -40, 10, .8f, new(0x5c, 0x60, 0x90), new(0x40, 0x46, 0x74));
            stage.Tiles(0, -600, 600);
        });
        stage.Swish("40,870 280,800 460,820 640,760", 20, Palette.White);
        stage.Stand(stage.Actor(4, 1.1f), Evening);
        stage.Letter(130, 620, .9f, -24);
        stage.Letter(150, 960, 1.2f, 18);
        stage.Letter(1200, 940, 1.1f, 32);
    }

    /// <summary>Rain over the shrine with the bell that rings first.</summary>
    public static void Mio(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(690, 540), 500, 7, new(0x5c, 0x80, 0xac), new(0x8f, 0xb2, 0xcc), new(0xd2, 0xe6, 0xe6));
        stage.At(680, 1230, .9f, 5, () =>
        {
            SKColor red = Palette.Vermilion, dark = Palette.Dark(Palette.Vermilion);
            foreach (int side in new[] { -1, 1 })
            {
                canvas.Inked($"M{side * 400} -860L{side * 450} -860L{side * 490} 0H{side * 410}Z", red, 7, Palette.Ink);
                canvas.Fill($"M{side * 400 + 30} -860H{side * 450}L{side * 490} 0H{side * 410 + 46}Z", dark.Alpha(.55f));
                canvas.Inked($"M{side * 396} -40H{side * 504}V8H{side * 396}Z", Palette.Ink, 4, Palette.Ink);
            }
            canvas.Inked("M-540 -820H540V-756H-540Z", red, 7, Palette.Ink);
            canvas.Inked("M-620 -1010Q0 -930 620 -1010L596 -930Q0 -856 -596 -930Z", red, 7, Palette.Ink);
            canvas.Inked("M-640 -1050Q0 -962 640 -1050L622 -996Q0 -914 -622 -996Z", new(0x33, 0x33, 0x4c), 7, Palette.Ink);
        });
        stage.At(1010, 560, 1, -9, () => stage.Bell());
        stage.Island(new(0x8a, 0x9c, 0x9a), 1246, 500);
        stage.Stand(stage.Actor(26, 1.2f), new(0xd8, 0xf0, 0xf4));
        foreach (var (x, y, length) in new[] { (170f, 330f, 150f), (250, 820, 190), (120, 980, 110), (1190, 900, 170), (1260, 420, 120), (470, 90, 110), (930, 1080, 120) })
            stage.Swish($"{x},{y} {x - length * .12f},{y + length * .5f} {x - length * .24f},{y + length}", 11, new(0xe4, 0xf4, 0xf6));
    }

    /// <summary>The shelves of the archive, which keep writings safe from the fog.</summary>
    public static void Shiori(CardStage stage)
    {
        var canvas = stage.Canvas;
        stage.At(700, 1240, 1, 6, () =>
        {
            canvas.Inked("M-430 -1120H430V20H-430Z", new(0x6e, 0x44, 0x3c), 8, Palette.Ink);
            canvas.Fill("M-400 -1090H400V-6H-400Z", new(0x42, 0x2a, 0x32));
            var random = new Random(4);
            for (int shelf = 0; shelf < 5; shelf++)
            {
                float foot = -870 + shelf * 214;
                for (float x = -392; x < 380;)
                {
                    float wide = 40 + 34 * random.NextSingle(), high = 110 + 62 * random.NextSingle();
                    SKColor[] bindings = [new(0x8a, 0x5a, 0x86), new(0xc8, 0x9a, 0x5a), new(0x4c, 0x6a, 0x88), new(0xa8, 0x48, 0x44), new(0xe6, 0xd4, 0xac)];
                    var colour = bindings[random.Next(bindings.Length)];
                    if (random.Next(4) == 0 && x < 290)
                    {
                        foreach (var (at, up) in new[] { (26f, 26f), (78, 26), (52, 70) })
                        {
                            canvas.Inked($"M{x + at - 25} {foot - up}a25 25 0 1 0 50 0a25 25 0 1 0 -50 0Z", new(0xe6, 0xd4, 0xac), 3, Palette.Ink);
                            canvas.Circle(x + at, foot - up, 8, Palette.Ink);
                        }
                        x += 112;
                        continue;
                    }
                    canvas.Inked($"M{x} {foot - high}h{wide}v{high}h{-wide}Z", colour, 3, Palette.Ink);
                    canvas.Fill($"M{x + 6} {foot - high + 22}h{wide - 12}v{34}h{12 - wide}Z", Palette.Mix(colour, Palette.White, .5f));
                    x += wide + 5;
                }
                canvas.Inked($"M-420 {foot}H420V{foot + 28}H-420Z", new(0x8c, 0x5a, 0x48), 5, Palette.Ink);
            }
        });
        stage.Island(new(0x8a, 0x6a, 0x86), 1248, 500);
        Scroll(stage, "60,420 220,540 150,760 300,960 200,1120", 120);
        stage.Stand(stage.Actor(18), new(0xff, 0xe8, 0xc0));
        stage.Sweep(Palette.Ink, 5, (740, 1210, 12), (960, 1180, 60), (1160, 1040, 84), (1240, 820, 52), (1210, 640, 8));
        stage.Page(1190, 300, 1.1f, 24);
        stage.Page(190, 250, .9f, -20);
        stage.Page(1140, 1190, .8f, -12);
    }

    /// <summary>The lanterns of the festival rise around her.</summary>
    public static void Akari(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(680, 560), 530, 9, new(0x2c, 0x38, 0x74), new(0x50, 0x50, 0x92), new(0x8a, 0x6a, 0xa4), new(0xe8, 0xa0, 0x86));
        stage.At(665, 1170, 1, -6, () =>
        {
            House(stage, -360, 20, 1, new(0x56, 0x4c, 0x80), new(0x35, 0x34, 0x62));
            House(stage, 380, 20, 1.1f, new(0x56, 0x4c, 0x80), new(0x35, 0x34, 0x62));
        });
        SKColor gold = new(0xff, 0xd8, 0x7a), red = new(0xe8, 0x62, 0x42);
        foreach (var (x, y, size, colour) in new[] { (170f, 300f, 2.1f, red), (330, 90, 1.3f, gold), (1090, 60, 1.6f, red), (1220, 420, 2.3f, gold), (110, 690, 1.4f, gold), (1210, 790, 1.3f, red) })
        {
            canvas.Circle(x, y + 38 * size, 56 * size, gold.Alpha(.25f));
            stage.At(x, y, size, x > 600 ? 8 : -8, () => Handiwork.Lantern(canvas, 0, 8, 66, colour));
        }
        canvas.Inked("M140 1180H1190L1150 1320H180Z", new(0xb0, 0x44, 0x3a), 7, Palette.Ink);
        canvas.Inked("M110 1150H1220V1206H110Z", new(0xd8, 0xa0, 0x62), 7, Palette.Ink);
        for (int i = 0; i < 7; i++) canvas.Line($"M{240 + i * 142} 1216l-8 96", new(0x7a, 0x28, 0x30), 7);
        stage.Stand(stage.Actor(14), gold);
        foreach (var (x, y, size) in new[] { (500f, 130f, .9f), (950, 210, 1.1f), (1080, 620, .8f) }) stage.Note(x, y, size);
    }

    /// <summary>The festival's stage, with the beat of the drums as rings.</summary>
    public static void Pon(CardStage stage)
    {
        var canvas = stage.Canvas;
        SKColor post = new(0xa8, 0x62, 0x42), gold = new(0xff, 0xd8, 0x7a);
        PaperLight.Halo(canvas, new SKPoint(680, 540), 540, 5, new(0x1f, 0x5a, 0x70), new(0x3c, 0x96, 0x94), new(0x9a, 0xcc, 0xa6), new(0xff, 0xe8, 0xac));
        foreach (int beat in new[] { 300, 390, 480 }) canvas.Line(Scissors.Oval(680, 470, beat, beat * .94f), Palette.White.Alpha(.7f), 10, true);
        stage.At(680, 1130, 1, -5, () =>
        {
            foreach (int side in new[] { -1, 1 }) canvas.Inked($"M{side * 500 - 16} -880H{side * 500 + 16}V20H{side * 500 - 16}Z", post, 6, Palette.Ink);
            canvas.Line(Scissors.Along((-500, -860), (-250, -760), (0, -730), (250, -760), (500, -860)), Palette.Ink, 9);
            foreach (var (x, y, colour) in new[] { (-400f, -816f, Palette.Vermilion), (-270, -766, gold), (290, -772, Palette.Vermilion), (410, -820, gold) }) Handiwork.Lantern(canvas, x, y, 116, colour);
            Handiwork.Drum(canvas, -400, 8, 2.3f);
            Handiwork.Drum(canvas, 400, 8, -2.3f);
            canvas.Inked(Scissors.Points((-560, 0), (560, 0), (580, 52), (-580, 52)), Palette.Mix(post, gold, .4f), 7);
            for (int k = 0; k < 12; k++)
                canvas.Inked(Scissors.Points((-564 + 94 * k, 52), (-470 + 94 * k, 52), (-474 + 94 * k, 150), (-517 + 94 * k, 172), (-560 + 94 * k, 150)), k % 2 == 0 ? Palette.Vermilion : Palette.White, 6);
        });
        stage.Stand(stage.Actor(14, 1.1f), gold);
        foreach (var (x, y, size) in new[] { (120f, 640f, .9f), (1240, 560, 1f), (1180, 820, .7f) }) stage.Note(x, y, size);
    }

    private static void House(CardStage stage, float x, float foot, float size, SKColor wall, SKColor roof) => stage.At(x, foot, size, 0, () =>
    {
        var canvas = stage.Canvas;
        canvas.Inked("M-150 -250H150V20H-150Z", wall, 6, Palette.Ink);
        foreach (int at in new[] { -96, 28 }) canvas.Inked($"M{at} -190h68v84h-68Z", new(0xff, 0xd8, 0x84), 4, Palette.Ink);
        canvas.Line("M-62 -190v84M62 -190v84", Palette.Ink, 4);
        canvas.Inked(Cut.Roof(0, -236, 216, 118), roof, 6, Palette.Ink);
        canvas.Inked("M-112 -372H112V-346H-112Z", Palette.Mix(roof, Palette.White, .25f), 5, Palette.Ink);
    });

    private static void Scroll(CardStage stage, string way, float width)
    {
        using var paper = Ribbon.Band(way, width);
        stage.Canvas.Inked(paper, Palette.White, 6, Palette.Ink);
        foreach (float at in (float[])[-.26f, 0, .26f])
            stage.Canvas.At(width * at, 0, 1, () => stage.Swish(way, 9, new(0x6c, 0x5c, 0x70)));
    }

}
