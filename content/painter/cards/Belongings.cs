using SkiaSharp;

namespace Content;

/// <summary>The simplest cards: a character next to the one thing that belongs to him.</summary>
internal static class Belongings
{
    private static readonly SKColor Wood = new(0x9a, 0x6b, 0x45), Plank = new(0xc0, 0x8c, 0x58);

    /// <summary>The keeper of the mill in front of its wheel.</summary>
    public static void Dota(CardStage stage)
    {
        var canvas = stage.Canvas;
        stage.At(880, 700, 1, -8, stage.Wheel);
        stage.Island(new(0x9a, 0xae, 0x66));
        Tufts(stage, new(0x6d, 0x84, 0x40), (250, 1216), (1010, 1200), (1080, 1236));
        stage.Stand(stage.Actor(), new(0xff, 0xf0, 0xc0));
        foreach (var (x, y, size) in new[] { (1160f, 1010f, 1f), (1220, 900, .6f), (1100, 1120, .7f) }) stage.Drop(x, y, size);
    }

    /// <summary>A leaf as large as its owner, whose tricks only work with one on the head.</summary>
    public static void Tanuko(CardStage stage)
    {
        stage.At(930, 560, 1, 24, stage.Leaf);
        stage.Island(new(0xd8, 0xb0, 0x6a));
        stage.Puff(260, 1150, 1.25f);
        stage.Stand(stage.Actor(-10), new(0xff, 0xf0, 0xc0));
        stage.Puff(1040, 1210, 1);
        stage.Puff(250, 1250, .7f);
    }

    /// <summary>The ferry's bow rides over a wave.</summary>
    public static void Namiji(CardStage stage)
    {
        SKColor sea = new(0x3f, 0x74, 0xa6), pale = new(0x8f, 0xc0, 0xd8);
        stage.Wave(1010, 1010, 1.5f, sea, pale);
        stage.Wave(330, 1060, -1.15f, sea, pale);
        stage.Stand(stage.Actor(), new(0xff, 0xf0, 0xc0));
        stage.Cut("90,1010! 380,1090 760,1096 1110,1030 1290,900! 1270,1050 1150,1200 1000,1290! 320,1290! 200,1190", Plank, 7);
        stage.Cut("100,1030! 380,1118 760,1124 1110,1060 1268,950! 1240,1030 1170,1110! 780,1180 330,1170 150,1110!", Palette.Mix(Plank, Palette.White, .24f), 0);
        stage.Swish("96,1020 380,1104 760,1110 1110,1044 1286,914", 16, Wood);
        stage.Swish("170,1150 400,1206 800,1210 1190,1130", 9, Wood);
        stage.Foam(180, 1270, 1);
        stage.Foam(610, 1296, 1.2f);
        stage.Foam(1050, 1270, 1);
    }

    /// <summary>A warm chimney, and the moon to sit in.</summary>
    public static void Kuro(CardStage stage)
    {
        var canvas = stage.Canvas;
        stage.Moon();
        canvas.Inked("M930 800H1130V1200H930Z", new(0xa8, 0x5c, 0x48), 6, Palette.Ink);
        canvas.Fill("M1060 800H1130V1200H1060Z", new(0x80, 0x40, 0x3c));
        for (int row = 0; row < 4; row++) canvas.Line($"M930 {870 + row * 74}H1130M{(row % 2 == 0 ? 1000 : 1060)} {870 + row * 74}v74", new(0x5c, 0x2e, 0x34), 5);
        canvas.Inked("M908 766H1152V816H908Z", new(0xc4, 0x7a, 0x5c), 6, Palette.Ink);
        foreach (var (x, y, size) in new[] { (1040f, 690f, .8f), (1104, 590, 1.1f), (1050, 470, .7f) }) stage.Puff(x, y, size);
        stage.Tiles(1180, 120, 1210);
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
            stage.Cut("-150,-780! -40,-640! -150,-500! -260,-640!", Palette.Vermilion, 0);
            stage.Cut("-150,-780! -40,-640! -150,-500!", Palette.Mix(Palette.Vermilion, Palette.Ink, .2f), 0);
            stage.Swish("-214,-1060 -200,-800 -222,-560 -206,-262", 10, new(0xd9, 0xcf, 0xc4));
        });
        stage.Island(new(0xd8, 0xc8, 0x9c));
        foreach (var (x, y) in new[] { (280f, 1226f), (1060, 1222), (420, 1262), (900, 1266) }) stage.Cut($"{x - 46},{y} {x},{y - 18} {x + 50},{y + 2} {x},{y + 16}", new(0xb8, 0xa6, 0x7c), 3);
        stage.Stand(stage.Actor(), new(0xff, 0xf0, 0xc0));
    }

    private static void Tufts(CardStage stage, SKColor colour, params ReadOnlySpan<(float X, float Y)> places)
    {
        foreach (var (x, y) in places)
            foreach (int lean in new[] { -34, 0, 30 }) stage.Swish($"{x + lean * .3f},{y} {x + lean * .6f},{y - 40} {x + lean},{y - 74}", 15, colour);
    }

}
