using SkiaSharp;

namespace Content;

/// <summary>The strongest cards: behind, below and before the figure comes what nobody else has seen.</summary>
internal static class Wonders
{
    /// <summary>The fox whose mask he wears, its tails folded like fans.</summary>
    public static void Kogane(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(680, 560), 560, 3, new(0x4a, 0x2c, 0x66), new(0x86, 0x40, 0x7a), new(0xd8, 0x6c, 0x5c), new(0xf8, 0xb4, 0x58), new(0xff, 0xe6, 0xa6));
        for (int i = 0; i < 7; i++) stage.At(690, 900, 1, -72 + i * 24, () => Tail(stage, i % 2 == 0 ? 1 : .88f));
        stage.At(300, 1010, 1.5f, -9, () => Fox(stage));
        stage.Sweep(Palette.White, 11, (420, 1160, 8), (740, 1230, 60), (1020, 1130, 104), (1190, 880, 74), (1200, 600, 8));
        stage.Stand(stage.Actor(14, 1.2f, new SKPoint(16, 12)), new(0xff, 0xe0, 0x8a), 7);
        Flame(stage, 150, 590, 1, -8);
        Flame(stage, 1190, 1130, 1.3f, 10);
        Flame(stage, 1170, 250, .8f, 12);
        stage.Glint(1060, 250, 74);
    }

    /// <summary>She writes on the sky, and rides the brush.</summary>
    public static void Hibana(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(690, 520), 540, 6, new(0x1e, 0x1e, 0x50), new(0x42, 0x2a, 0x6c), new(0x86, 0x36, 0x70), new(0xe0, 0x5a, 0x48), new(0xff, 0xb4, 0x4a));
        Peony(stage, 690, 500, 620, 30, new(0xff, 0xf0, 0xb4), 3);
        Peony(stage, 690, 500, 400, 22, new(0xff, 0xd0, 0x5a), 5);
        Peony(stage, 1130, 200, 190, 14, new(0x6c, 0xd8, 0xc0), 7);
        Peony(stage, 180, 290, 170, 14, new(0xf8, 0x8a, 0xa0), 9);
        stage.Sweep(new(0xff, 0xd0, 0x5a), 8, (60, 1300, 90), (240, 1210, 150), (420, 1100, 90), (520, 1040, 20));
        stage.Sweep(new(0xff, 0xf6, 0xd4), 4, (90, 1290, 40), (260, 1204, 70), (440, 1096, 34), (520, 1040, 8));
        stage.At(760, 1020, 1, -24, () => Rocket(stage));
        stage.Stand(stage.Actor(22, 1.1f, new SKPoint(16, 12)), new(0xff, 0xd8, 0x7a), 7);
        stage.Glint(1010, 300, 70);
        var random = new Random(2);
        SKColor[] sparks = [new(0xff, 0xd0, 0x5a), new(0xff, 0xf6, 0xd4), new(0xf0, 0x6a, 0x3a)];
        for (int i = 0; i < 26; i++) canvas.Circle(40 + 460 * random.NextSingle(), 1010 + 290 * random.NextSingle(), 5 + 9 * random.NextSingle(), sparks[i % 3]);
    }

    /// <summary>The thousandth crane has come back, and is larger than she remembers.</summary>
    public static void Tsuru(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(670, 520), 550, 8, new(0x2c, 0x4a, 0x86), new(0x4a, 0x7c, 0xb0), new(0x8c, 0xc0, 0xcc), new(0xf2, 0xc8, 0xb0), new(0xff, 0xf2, 0xd6));
        for (int i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos(i * .42f - 2.6f);
            float far = 620 - i * 8, size = .5f + .07f * i;
            if (i is > 5 and < 9) continue;
            Crane(stage, 670 + far * cos, 590 + far * sin * .86f, size * .62f, i * 14 - 60, i % 3 == 0 ? Palette.Vermilion : i % 3 == 1 ? Palette.White : new(0xf4, 0xb8, 0x52));
        }
        stage.At(640, 1010, 2.9f, -4, () => Great(stage));
        stage.Stand(stage.Actor(16, 1, new SKPoint(12, 8)), new(0xff, 0xf2, 0xd0), 7);
        Crane(stage, 1180, 1160, 1.1f, 14, Palette.Vermilion);
        Crane(stage, 140, 1010, .8f, -18, new(0xf4, 0xb8, 0x52));
        foreach (var (x, y, turn) in new[] { (300f, 1180f, 30f), (1010, 1240, -24), (200, 700, 60) }) Feather(stage, x, y, 1.5f, turn);
    }

    private static void Tail(CardStage stage, float size) => stage.At(0, 0, size, 0, () =>
    {
        stage.Cut("-20,0! -70,-220 -130,-430 -116,-620 -20,-800! 70,-640 120,-440 76,-220 20,0!", new(0xf2, 0xb0, 0x48), 6);
        stage.Cut("-10,-40! -50,-220 -96,-430 -86,-600 -30,-700! -30,-440 -4,-200", new(0xff, 0xd8, 0x84), 0);
        stage.Cut("-110,-560! -70,-590 -40,-560! -10,-600 20,-570! 50,-600 92,-560! 60,-660 -20,-796 -92,-670", Palette.White, 5);
    });

    private static void Fox(CardStage stage)
    {
        var canvas = stage.Canvas;
        foreach (int side in new[] { -1, 1 }) stage.At(0, 0, side, 0, () =>
        {
            stage.Cut("40,-120! 96,-260 190,-290! 190,-190 150,-70", Palette.White, 6);
            stage.Cut("78,-130! 116,-220 168,-250! 166,-180 136,-100", Palette.Vermilion, 0);
        });
        stage.Cut("0,-150 90,-130 160,-50 170,30! 226,60! 150,86 90,140 30,210 0,226 -30,210 -90,140 -150,86 -226,60! -170,30! -160,-50 -90,-130", Palette.White, 7);
        foreach (int side in new[] { -1, 1 }) stage.At(0, 0, side, 0, () =>
        {
            stage.Cut("30,20! 70,-30 120,-40 142,-70! 140,-10 96,30", Palette.Ink, 0);
            stage.Cut("46,12! 78,-18 118,-26! 92,16", new(0xff, 0xc4, 0x3a), 0);
            stage.Swish("26,-40 60,-84 110,-96", 15, Palette.Vermilion);
            stage.Swish("70,74 120,70 176,50", 11, Palette.Vermilion);
            stage.Swish("64,96 110,100 150,90", 9, Palette.Vermilion);
        });
        stage.Cut("-24,160 0,150 24,160 0,188", Palette.Ink, 0);
        stage.Cut("0,-130! 24,-90 0,-46! -24,-90", Palette.Vermilion, 0);
    }

    private static void Flame(CardStage stage, float x, float y, float size, float turn) => stage.At(x, y, size, turn, () =>
    {
        stage.Cut("0,-130! 26,-60 66,-20 60,40 0,74 -60,40 -64,-16 -30,-40!", new(0x7a, 0x5c, 0xc0), 5);
        stage.Cut("4,-60! 34,-6 30,34 0,52 -34,30 -26,0!", new(0xd8, 0xc8, 0xff), 0);
    });

    private static void Peony(CardStage stage, float x, float y, float radius, int rays, SKColor colour, int seed)
    {
        var random = new Random(seed);
        for (int i = 0; i < rays; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
            float from = radius * .34f, to = radius * (.82f + .18f * random.NextSingle());
            stage.Swish($"{x + cos * from},{y + sin * from} {x + cos * (from + to) / 2},{y + sin * (from + to) / 2} {x + cos * to},{y + sin * to}", radius * .036f, colour);
            stage.Canvas.Circle(x + cos * to, y + sin * to, radius * .026f, Palette.Mix(colour, Palette.White, .4f));
        }
    }

    private static void Rocket(CardStage stage)
    {
        var canvas = stage.Canvas;
        canvas.Inked("M-560 -12H-100V16H-560Z", new(0xb0, 0x7c, 0x4c), 6, Palette.Ink);
        canvas.Inked("M-320 -96H330V104H-320Z", Palette.Vermilion, 8, Palette.Ink);
        canvas.Fill("M-316 30H326V100H-316Z", Palette.Dark(Palette.Vermilion));
        foreach (int at in new[] { -240, -20, 200 })
        {
            canvas.Inked($"M{at} -96h56v200h-56Z", Palette.Gold, 5, Palette.Ink);
            canvas.Fill($"M{at + 2} 30h52v70h-52Z", Palette.Dark(Palette.Gold));
        }
        stage.Cut("326,-124! 420,-90 530,-30 566,4! 530,36 420,96 326,130!", new(0x34, 0x50, 0x7f), 8);
        stage.Cut("336,-104! 420,-74 510,-20! 420,-20 336,-30!", new(0x6c, 0x90, 0xc4), 0);
        canvas.Inked("M-330 -110H-290V118H-330Z", Palette.Indigo, 6, Palette.Ink);
    }

    private static void Crane(CardStage stage, float x, float y, float size, float turn, SKColor colour) => stage.At(x, y, size, turn, () =>
    {
        var canvas = stage.Canvas;
        SKColor dark = Palette.Dark(colour), light = Palette.Mix(colour, Palette.White, .4f);
        canvas.Inked("M-10 20L-150 -60L-70 40Z", dark, 5, Palette.Ink);
        canvas.Inked("M0 10L-60 -150L70 -20Z", light, 5, Palette.Ink);
        canvas.Inked("M-70 40L0 10L70 -20L110 -110L120 -66L150 -60L116 -50L80 50L0 80Z", colour, 5, Palette.Ink);
        canvas.Fill("M-66 42L0 14L0 76Z", dark);
    });

    /// <summary>The great crane's back, wings spread, as one sees it who stands on it.</summary>
    private static void Great(CardStage stage)
    {
        var canvas = stage.Canvas;
        SKColor paper = Palette.White, shade = new(0xd8, 0xdc, 0xe8), deep = new(0xb4, 0xbc, 0xd4);
        canvas.Inked("M10 10L-200 -74L-150 4L-30 50Z", shade, 2.4f, Palette.Ink);
        canvas.Fill("M10 10L-200 -74L-70 8Z", paper);
        canvas.Inked("M10 10L206 -60L166 14L40 50Z", paper, 2.4f, Palette.Ink);
        canvas.Fill("M10 10L166 14L40 50Z", shade);
        canvas.Inked("M100 34L176 -96L214 -104L240 -66L206 -76L160 40L100 62Z", paper, 2.4f, Palette.Ink);
        canvas.Fill("M100 34L176 -96L186 -84L124 52Z", shade);
        canvas.Fill("M214 -104L240 -66L210 -75Z", Palette.Vermilion);
        canvas.Inked("M-96 44L10 10L130 30L30 78Z", paper, 2.4f, Palette.Ink);
        canvas.Fill("M-96 44L10 40L130 30L30 78Z", deep);
        canvas.Line("M-96 44L10 40L130 30", Palette.Ink, 1.6f);
    }

    private static void Feather(CardStage stage, float x, float y, float size, float turn) => stage.At(x, y, size, turn, () =>
    {
        var canvas = stage.Canvas;
        canvas.Inked("M-44 6Q-10 -20 40 -10Q46 -2 38 4Q0 22 -44 6Z", Palette.White, 3, Palette.Ink);
        canvas.Fill("M16 -14Q30 -13 40 -10Q46 -2 38 4L20 8Z", Palette.Ink);
        canvas.Line("M-58 10Q-10 -2 30 -4", Palette.Ink, 2.4f);
    });
}
