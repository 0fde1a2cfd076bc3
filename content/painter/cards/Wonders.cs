using SkiaSharp;

namespace Content;

/// <summary>The cards of the rarest characters, each with a wonder around the figure.</summary>
internal static class Wonders
{
    /// <summary>The fox whose mask he wears, its tails folded like fans.</summary>
    public static void Kogane(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(680, 560), 560, 3, new(0x4a, 0x2c, 0x66), new(0x86, 0x40, 0x7a), new(0xd8, 0x6c, 0x5c), new(0xf8, 0xb4, 0x58), new(0xff, 0xe6, 0xa6));
        for (int i = 0; i < 7; i++) stage.At(690, 900, 1, -72 + i * 24, () => Tail(stage, i % 2 == 0 ? 1 : .88f));
        stage.At(300, 1010, 1.5f, -9, () => stage.Fox());
        stage.Sweep(Palette.White, 11, (420, 1160, 8), (740, 1230, 60), (1020, 1130, 104), (1190, 880, 74), (1200, 600, 8));
        stage.Stand(stage.Actor(14, 1.2f, new SKPoint(16, 12)), new(0xff, 0xe0, 0x8a), 7);
        stage.Flame(150, 590, 1, -8);
        stage.Flame(1190, 1130, 1.3f, 10);
        stage.Flame(1170, 250, .8f, 12);
        stage.Glint(1060, 250, 74);
    }

    /// <summary>She rides a rocket and writes on the sky.</summary>
    public static void Hibana(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(690, 520), 540, 6, new(0x1e, 0x1e, 0x50), new(0x42, 0x2a, 0x6c), new(0x86, 0x36, 0x70), new(0xe0, 0x5a, 0x48), new(0xff, 0xb4, 0x4a));
        stage.Peony(690, 500, 620, 30, new(0xff, 0xf0, 0xb4), 3);
        stage.Peony(690, 500, 400, 22, new(0xff, 0xd0, 0x5a), 5);
        stage.Peony(1130, 200, 190, 14, new(0x6c, 0xd8, 0xc0), 7);
        stage.Peony(180, 290, 170, 14, new(0xf8, 0x8a, 0xa0), 9);
        stage.Sweep(new(0xff, 0xd0, 0x5a), 8, (60, 1300, 90), (240, 1210, 150), (420, 1100, 90), (520, 1040, 20));
        stage.Sweep(new(0xff, 0xf6, 0xd4), 4, (90, 1290, 40), (260, 1204, 70), (440, 1096, 34), (520, 1040, 8));
        stage.At(760, 1020, 1, -24, () => stage.Rocket());
        stage.Stand(stage.Actor(22, 1.1f, new SKPoint(16, 12)), new(0xff, 0xd8, 0x7a), 7);
        stage.Glint(1010, 300, 70);
        var random = new Random(2);
        SKColor[] sparks = [new(0xff, 0xd0, 0x5a), new(0xff, 0xf6, 0xd4), new(0xf0, 0x6a, 0x3a)];
        for (int i = 0; i < 26; i++) canvas.Circle(40 + 460 * random.NextSingle(), 1010 + 290 * random.NextSingle(), 5 + 9 * random.NextSingle(), sparks[i % 3]);
    }

    /// <summary>A giant paper crane carries her. It is the thousandth that she folded.</summary>
    public static void Tsuru(CardStage stage)
    {
        var canvas = stage.Canvas;
        PaperLight.Halo(canvas, new SKPoint(670, 520), 550, 8, new(0x2c, 0x4a, 0x86), new(0x4a, 0x7c, 0xb0), new(0x8c, 0xc0, 0xcc), new(0xf2, 0xc8, 0xb0), new(0xff, 0xf2, 0xd6));
        for (int i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos(i * .42f - 2.6f);
            float far = 620 - i * 8, size = .5f + .07f * i;
            if (i is > 5 and < 9) continue;
            stage.Crane(670 + far * cos, 590 + far * sin * .86f, size * .62f, i * 14 - 60, i % 3 == 0 ? Palette.Vermilion : i % 3 == 1 ? Palette.White : new(0xf4, 0xb8, 0x52));
        }
        stage.At(640, 1010, 2.9f, -4, () => Great(stage));
        stage.Stand(stage.Actor(16, 1, new SKPoint(12, 8)), new(0xff, 0xf2, 0xd0), 7);
        stage.Crane(1180, 1160, 1.1f, 14, Palette.Vermilion);
        stage.Crane(140, 1010, .8f, -18, new(0xf4, 0xb8, 0x52));
        foreach (var (x, y, turn) in new[] { (300f, 1180f, 30f), (1010, 1240, -24), (200, 700, 60) }) stage.Feather(x, y, 1.5f, turn);
    }

    private static void Tail(CardStage stage, float size) => stage.At(0, 0, size, 0, () =>
    {
        stage.Cut("-20,0! -70,-220 -130,-430 -116,-620 -20,-800! 70,-640 120,-440 76,-220 20,0!", new(0xf2, 0xb0, 0x48), 6);
        stage.Cut("-10,-40! -50,-220 -96,-430 -86,-600 -30,-700! -30,-440 -4,-200", new(0xff, 0xd8, 0x84), 0);
        stage.Cut("-110,-560! -70,-590 -40,-560! -10,-600 20,-570! 50,-600 92,-560! 60,-660 -20,-796 -92,-670", Palette.White, 5);
    });

    /// <summary>Draws the great crane from above, with spread wings, as seen by someone who stands on it.</summary>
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

}
