using SkiaSharp;

namespace Content;

/// <summary>The motif of the paper behind a figure.</summary>
public enum Motif { Kites, Flames, Waves, Leaves, Pinwheel, Moon, Mist }

/// <summary>Cut paper for cards of 1331 x 1331. Some sheets are behind the figure, some in front of its feet.</summary>
public static class Motifs
{
    private static readonly Knot[] Flame = Knot.Parse("-64,20 -74,-50 -40,-110 -50,-190! 6,-150 26,-96 44,-134! 74,-70 64,20");
    private static readonly Knot[] Crest = Knot.Parse("0,60 70,20 140,-50 206,-86 266,-70 292,-26! 262,-40 236,-30 228,0 246,36");
    private static readonly Knot[] Foam = Knot.Parse(
        "132,-46 204,-92 272,-76 298,-18! 278,-34 268,-20! 254,-44 240,-30! 224,-56 204,-40! 186,-62 160,-42");
    private static readonly Knot[] Leaf = Knot.Parse("0,0! 40,-34 110,-32 180,4! 110,26 40,26");
    private static readonly Knot[] Crescent = Knot.Parse(
        "60,-440 -240,-380 -440,-110 -400,210 -150,420 150,420 380,250! 120,300 -110,170 -190,-40 -130,-270 60,-440!");
    private static readonly Knot[] FarHills = Knot.Parse("-60,1270! 220,1236 480,1290 760,1262 1060,1302 1400,1250! 1400,1400! -60,1400!");
    private static readonly Knot[] NearHills = Knot.Parse("-60,1310! 260,1300 620,1326 980,1300 1400,1318! 1400,1400! -60,1400!");
    private static readonly Knot[] Kite = Knot.Parse("0,-120! 82,-20! 0,110! -82,-20!");

    public static void Behind(SKCanvas canvas, Ground ground)
    {
        if (ground.Motif == Motif.Pinwheel) Pinwheel(canvas, ground);
        else if (ground.Motif == Motif.Moon) Sheet(canvas, Frames.At(720, 500), Crescent, ground.Main);
        else Sheet(canvas, Frames.At(700, 540), Curve.Oval(0, 0, 450), ground.Main);

        switch (ground.Motif)
        {
            case Motif.Kites:
                FlyKite(canvas, ground, Frames.At(1130, 250, 24, 1.05f), ground.Accent);
                FlyKite(canvas, ground, Frames.At(150, 330, -18, .8f), Palette.Indigo);
                FlyKite(canvas, ground, Frames.At(1240, 620, 34, .5f), Palette.White);
                break;
            case Motif.Flames: Row(canvas, Flame, ground.Accent, 900, 2.7f, 330, 120); break;
            case Motif.Waves: Waves(canvas, ground, 900, 1.6f, -140); break;
            case Motif.Leaves:
                Branch(canvas, ground, Frames.At(1380, 130, 164, 1.5f));
                Branch(canvas, ground, Frames.At(-60, 420, -24, 1.2f));
                break;
            case Motif.Moon or Motif.Mist:
                Bars(canvas, ground, (980, 300, 420), (1120, 372, 460), (40, 560, 420), (180, 632, 300));
                break;
        }
    }

    public static void Before(SKCanvas canvas, Ground ground)
    {
        switch (ground.Motif)
        {
            case Motif.Flames:
                Row(canvas, Flame, ground.Accent, 1370, 1.3f, 200, 20);
                Row(canvas, Flame, ground.Main, 1400, 1, 150, 110);
                break;
            case Motif.Waves: Waves(canvas, ground, 1262, .95f, 30); break;
            case Motif.Leaves:
                Branch(canvas, ground, Frames.At(-70, 1330, -16, 1.1f));
                Branch(canvas, ground, Frames.At(1400, 1290, 192, 1.1f));
                break;
            case Motif.Kites or Motif.Pinwheel:
                Sheet(canvas, SKMatrix.Identity, FarHills, ground.Accent);
                Sheet(canvas, SKMatrix.Identity, NearHills, ground.Main);
                break;
            default:
                Bars(canvas, ground, (-80, 1216, 460), (60, 1284, 560), (900, 1240, 520), (760, 1308, 640));
                break;
        }
    }

    /// <summary>Draws a sheet of paper with its shadow and its bright cut edge.</summary>
    private static void Sheet(SKCanvas canvas, SKMatrix place, IReadOnlyList<Knot> shape, SKColor colour, float lift = 14)
    {
        using var path = Curve.Closed(shape);
        path.Transform(place);
        Shifted(lift, Palette.Ink.WithAlpha(44));
        TwoTone.Flat(canvas, path, Palette.Mix(colour, Palette.White, .45f));
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        Shifted(5, colour);
        canvas.Restore();

        void Shifted(float by, SKColor tone)
        {
            canvas.Save();
            canvas.Translate(-TwoTone.ToLight.X * by, -TwoTone.ToLight.Y * by);
            TwoTone.Flat(canvas, path, tone);
            canvas.Restore();
        }
    }

    private static void Row(SKCanvas canvas, Knot[] shape, SKColor colour, float y, float size, float step, float offset)
    {
        int i = 0;
        for (float x = offset - step; x < 1331 + step; x += step, i++)
            Sheet(canvas, Frames.At(x, y, i % 3 * 8 - 8, size * (1 + i % 4 * .12f), i % 2 == 0 ? 1 : -1), shape, colour);
    }

    private static void Waves(SKCanvas canvas, Ground ground, float y, float size, float offset)
    {
        const float period = 290;
        var place = Frames.At(offset - period * size, y, 0, size);
        int count = (int)(1331 / (period * size)) + 3;
        var crests = Enumerable.Range(0, count).SelectMany(i => Crest.Select(knot => knot with { X = knot.X + i * period }));
        Sheet(canvas, place, [.. crests, .. Knot.Corners((count * period, 60), (count * period, 1400), (0, 1400))], ground.Accent);
        for (int i = 0; i < count; i++) Sheet(canvas, place.Then(i * period, 0), Foam, Palette.White, 4);
    }

    private static void Pinwheel(SKCanvas canvas, Ground ground)
    {
        for (int i = 0; i < 8; i++)
        {
            var place = Frames.At(700, 560, i * 45);
            var vane = i % 2 == 0 ? ground.Main : Palette.Mix(ground.Main, ground.Sheet, .55f);
            Sheet(canvas, place, Knot.Corners((0, 0), (-40, -560), (330, -480)), vane);
            Sheet(canvas, place, Knot.Corners((0, 0), (330, -480), (150, -130)), Palette.Mix(vane, Palette.Dark(vane), .35f), 6);
        }
    }

    private static void Branch(SKCanvas canvas, Ground ground, SKMatrix place)
    {
        using var twig = Ribbon.Stroke("-60,0 160,-20 420,30", 12);
        twig.Transform(place);
        TwoTone.Flat(canvas, twig, Palette.Dark(ground.Accent));
        (float, float, float, float)[] leaves =
        [
            (60, -12, -58, .9f), (90, -8, 44, 1), (180, -16, -44, 1.05f), (210, -6, 52, 1), (300, 2, -34, .95f),
            (320, 14, 62, .85f), (410, 28, 12, 1),
        ];
        foreach (var (x, y, angle, size) in leaves)
        {
            var leaf = place.Then(x, y, angle, size);
            Sheet(canvas, leaf, Leaf, ground.Accent, 9);
            using var vein = Ribbon.Stroke("4,0 90,-4 168,4", 5);
            vein.Transform(leaf);
            TwoTone.Flat(canvas, vein, Palette.Dark(ground.Accent));
        }
    }

    private static void FlyKite(SKCanvas canvas, Ground ground, SKMatrix place, SKColor colour)
    {
        using var tail = Ribbon.Stroke("0,100 -40,190 30,270 -20,370", 9);
        tail.Transform(place);
        TwoTone.Flat(canvas, tail, ground.Brush);
        foreach (var (x, y) in new[] { (-28, 176), (14, 252), (2, 320) })
            Sheet(canvas, place.Then(x, y, 20), Knot.Parse("0,0! -34,-18! -34,18! 0,0! 34,-18! 34,18!"), ground.Accent, 5);
        Sheet(canvas, place, Kite, colour);
        using var cross = Ribbon.Band("0,-116 0,106", 5);
        cross.Transform(place);
        TwoTone.Flat(canvas, cross, Palette.Dark(colour));
        using var bar = Ribbon.Band("-78,-20 0,-30 78,-20", 5);
        bar.Transform(place);
        TwoTone.Flat(canvas, bar, Palette.Dark(colour));
    }

    /// <summary>Draws bands of mist, as on old picture scrolls.</summary>
    private static void Bars(SKCanvas canvas, Ground ground, params ReadOnlySpan<(float X, float Y, float Width)> bars)
    {
        foreach (var (x, y, width) in bars)
        {
            Knot[] end = [new(width, 0, true), new(width + 32, 30), new(width, 60, true)];
            Knot[] shape = [new(0, 0, true), .. end, new(0, 60, true), new(-32, 30)];
            Sheet(canvas, Frames.At(x, y), shape, ground.Accent, 10);
        }
    }
}
