using SkiaSharp;

namespace Content;

/// <summary>The plainest cards: somebody stands beside the one thing that belongs to him.</summary>
internal static class Belongings
{
    private static readonly SKColor Wood = new(0x9a, 0x6b, 0x45), Plank = new(0xc0, 0x8c, 0x58);

    /// <summary>The mill's wheel turns behind its keeper.</summary>
    public static void Dota(CardStage stage)
    {
        var canvas = stage.Canvas;
        stage.At(880, 700, 1, -8, () =>
        {
            for (int i = 0; i < 12; i++)
                stage.At(0, 0, 1, i * 30, () => canvas.Inked("M-54 -428H54V-322H-54Z", i % 2 == 0 ? Plank : Palette.Mix(Plank, Palette.White, .2f), 5, Palette.Ink));
            canvas.Inked(Ring(360, 296), Wood, 5, Palette.Ink);
            for (int i = 0; i < 6; i++) stage.At(0, 0, 1, i * 30, () => canvas.Inked("M-17 -300H17V300H-17Z", i % 2 == 0 ? Wood : Plank, 4, Palette.Ink));
            canvas.Inked(Ring(84, 0), Plank, 5, Palette.Ink);
            canvas.Inked(Ring(30, 0), Palette.Ink, 2, Palette.Ink);
        });
        stage.Island(new(0x9a, 0xae, 0x66));
        Tufts(stage, new(0x6d, 0x84, 0x40), (250, 1216), (1010, 1200), (1080, 1236));
        stage.Stand(stage.Actor(), new(0xff, 0xf0, 0xc0));
        foreach (var (x, y, size) in new[] { (1160f, 1010f, 1f), (1220, 900, .6f), (1100, 1120, .7f) }) Drop(stage, x, y, size);
    }

    /// <summary>A leaf as large as its owner: without one on the head no trick works.</summary>
    public static void Tanuko(CardStage stage)
    {
        stage.At(930, 560, 1, 24, () =>
        {
            stage.Swish("-20,380 -70,560 -40,760", 44, Palette.Ink);
            stage.Swish("-20,380 -68,560 -42,740", 30, new(0x7d, 0x92, 0x3c));
            stage.Cut("0,-470! 120,-330 250,-210 330,-40 300,170 170,320 0,390! -170,320 -300,170 -330,-40 -250,-210 -120,-330", new(0x8f, 0xa5, 0x48), 6);
            stage.Cut("0,-440! 110,-320 230,-200 306,-40 276,160 150,300 0,366!", new(0xb4, 0xc6, 0x62), 0);
            foreach (string vein in (string[])["0,370 6,0 0,-420", "4,200 130,110 262,60", "4,200 -130,110 -262,60", "4,20 130,-70 256,-110", "4,20 -130,-70 -256,-110", "2,-150 70,-230 140,-260", "2,-150 -70,-230 -140,-260"])
                stage.Swish(vein, 15, new(0x6d, 0x84, 0x34));
        });
        stage.Island(new(0xd8, 0xb0, 0x6a));
        Puff(stage, 260, 1150, 1.25f);
        stage.Stand(stage.Actor(-10), new(0xff, 0xf0, 0xc0));
        Puff(stage, 1040, 1210, 1);
        Puff(stage, 250, 1250, .7f);
    }

    /// <summary>The ferry's bow rides over a wave.</summary>
    public static void Namiji(CardStage stage)
    {
        SKColor sea = new(0x3f, 0x74, 0xa6), pale = new(0x8f, 0xc0, 0xd8);
        Wave(stage, 1010, 1010, 1.5f, sea, pale);
        Wave(stage, 330, 1060, -1.15f, sea, pale);
        stage.Stand(stage.Actor(), new(0xff, 0xf0, 0xc0));
        stage.Cut("90,1010! 380,1090 760,1096 1110,1030 1290,900! 1270,1050 1150,1200 1000,1290! 320,1290! 200,1190", Plank, 7);
        stage.Cut("100,1030! 380,1118 760,1124 1110,1060 1268,950! 1240,1030 1170,1110! 780,1180 330,1170 150,1110!", Palette.Mix(Plank, Palette.White, .24f), 0);
        stage.Swish("96,1020 380,1104 760,1110 1110,1044 1286,914", 16, Wood);
        stage.Swish("170,1150 400,1206 800,1210 1190,1130", 9, Wood);
        Foam(stage, 180, 1270, 1);
        Foam(stage, 610, 1296, 1.2f);
        Foam(stage, 1050, 1270, 1);
    }

    /// <summary>A warm chimney, and the moon to sit in.</summary>
    public static void Kuro(CardStage stage)
    {
        var canvas = stage.Canvas;
        stage.Cut("860,60! 560,40 260,240 170,560 260,900 560,1090 880,1060! 620,970 430,790 400,560 470,300 640,140", new(0xf6, 0xd8, 0x84), 7);
        stage.Cut("780,74! 540,80 290,260 204,560 270,820! 280,560 350,290 560,120", new(0xff, 0xf0, 0xc0), 0);
        canvas.Inked("M930 800H1130V1200H930Z", new(0xa8, 0x5c, 0x48), 6, Palette.Ink);
        canvas.Fill("M1060 800H1130V1200H1060Z", new(0x80, 0x40, 0x3c));
        for (int row = 0; row < 4; row++) canvas.Line($"M930 {870 + row * 74}H1130M{(row % 2 == 0 ? 1000 : 1060)} {870 + row * 74}v74", new(0x5c, 0x2e, 0x34), 5);
        canvas.Inked("M908 766H1152V816H908Z", new(0xc4, 0x7a, 0x5c), 6, Palette.Ink);
        foreach (var (x, y, size) in new[] { (1040f, 690f, .8f), (1104, 590, 1.1f), (1050, 470, .7f) }) Puff(stage, x, y, size);
        Tiles(stage, 1180, 120, 1210);
        stage.Stand(stage.Actor(12), new(0xff, 0xe2, 0x9a));
    }

    /// <summary>The banner of a guard who guards everything.</summary>
    public static void Isamu(CardStage stage)
    {
        var canvas = stage.Canvas;
        stage.At(1010, 1210, 1, 5, () =>
        {
            canvas.Inked("M-14 -1130H14V10H-14Z", Wood, 6, Palette.Ink);
            canvas.Inked("M-300 -1104H22V-1076H-300Z", Wood, 5, Palette.Ink);
            stage.Cut("-290,-1076! -10,-1076! -14,-800 8,-560 -12,-240! -120,-262 -200,-232 -296,-250! -270,-520 -306,-800", Palette.White, 6);
            stage.Cut("-290,-1072! -12,-1072! -14,-960 -12,-900! -292,-900!", Palette.Indigo, 0);
            stage.Cut("-296,-350! -10,-344! -14,-242! -120,-266 -200,-236 -294,-254!", Palette.Indigo, 0);
            canvas.Circle(-150, -640, 104, Palette.Vermilion);
            stage.Swish("-214,-1060 -200,-800 -222,-560 -206,-262", 10, new(0xd9, 0xcf, 0xc4));
        });
        stage.Island(new(0xd8, 0xc8, 0x9c));
        foreach (var (x, y) in new[] { (280f, 1226f), (1060, 1222), (420, 1262), (900, 1266) }) stage.Cut($"{x - 46},{y} {x},{y - 18} {x + 50},{y + 2} {x},{y + 16}", new(0xb8, 0xa6, 0x7c), 3);
        stage.Stand(stage.Actor(), new(0xff, 0xf0, 0xc0));
    }

    private static SKPath Ring(float radius, float hole)
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddCircle(0, 0, radius);
        if (hole > 0) path.AddCircle(0, 0, hole);
        return path.Detach();
    }

    private static void Tufts(CardStage stage, SKColor colour, params ReadOnlySpan<(float X, float Y)> places)
    {
        foreach (var (x, y) in places)
            foreach (int lean in new[] { -34, 0, 30 }) stage.Swish($"{x + lean * .3f},{y} {x + lean * .6f},{y - 40} {x + lean},{y - 74}", 15, colour);
    }

    private static void Drop(CardStage stage, float x, float y, float size) =>
        stage.At(x, y, size, 20, () => stage.Cut("0,-60! 26,-8 34,22 0,50 -34,22 -26,-8", new(0x9f, 0xcf, 0xe0), 4));

    public static void Puff(CardStage stage, float x, float y, float size) => stage.At(x, y, size, 0, () =>
    {
        stage.Cut("-130,30! -120,-30 -64,-36! -50,-96 30,-100 46,-54! 110,-70 140,-10 112,30! 50,56 -60,56", Palette.White, 5);
        stage.Swish("-30,10 -10,-34 34,-22 26,8 4,2", 9, new(0xd0, 0xc4, 0xc0));
    });

    /// <summary>A crest that breaks to the right, or with a negative size to the left.</summary>
    private static void Wave(CardStage stage, float x, float y, float size, SKColor sea, SKColor pale) => stage.At(x, y, size, 0, () =>
    {
        stage.Cut("-330,220! -200,120 -110,-60 20,-190 150,-220 240,-150 250,-70! 190,-120 130,-110 110,-40 150,70 260,220!", sea, 5);
        stage.Cut("-250,200! -130,90 -50,-60 60,-160 150,-190! 80,-110 60,0 100,120 150,200!", pale, 0);
        stage.Cut("20,-190! 60,-240 130,-250 170,-226! 230,-232 276,-180 262,-130! 284,-90 250,-50 226,-66! 214,-110 180,-130 150,-120! 140,-170 80,-180", Palette.White, 5);
    });

    private static void Foam(CardStage stage, float x, float y, float size) => stage.At(x, y, size, 0, () =>
        stage.Cut("-250,30! -220,-30 -160,-24! -130,-70 -60,-66 -40,-30! 0,-76 70,-70 90,-28! 130,-60 200,-40 250,30!", Palette.White, 5));

    /// <summary>The ridge of a tiled roof.</summary>
    public static void Tiles(CardStage stage, float y, float left, float right)
    {
        var canvas = stage.Canvas;
        canvas.Inked($"M{left + 30} {y}H{right - 30}L{right} {y + 116}H{left}Z", new(0x34, 0x3d, 0x62), 7, Palette.Ink);
        for (float x = left + 50; x < right - 20; x += 74)
        {
            canvas.Inked($"M{x - 24} {y + 30}h48v74h-48Z", new(0x4a, 0x56, 0x88), 3, Palette.Ink);
            canvas.Circle(x, y + 104, 29, Palette.Ink);
            canvas.Circle(x - 2, y + 101, 23, new(0x6b, 0x79, 0xb0));
            canvas.Circle(x - 2, y + 101, 9, new(0x34, 0x3d, 0x62));
        }
        canvas.Inked($"M{left + 10} {y - 26}H{right - 10}V{y + 26}H{left + 10}Z", new(0x5a, 0x68, 0x9e), 6, Palette.Ink);
        canvas.Line($"M{left + 20} {y - 15}H{right - 20}", new(0xa4, 0xb2, 0xdc), 6);
    }
}
