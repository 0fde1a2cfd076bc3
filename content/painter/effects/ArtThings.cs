using SkiaSharp;

namespace Content;

/// <summary>The objects that appear in secret arts: one for each character with such an art, and parts of the scenery.</summary>
internal static class ArtThings
{
    private static readonly SKColor White = SKColors.White, Water = new(0x5f, 0x9a, 0xd6), Pale = new(0xe8, 0xf2, 0xfb);

    private const string BellShape = "M-14 6Q-14 -14 0 -14Q14 -14 14 6Q62 14 74 74Q82 150 92 190Q112 214 118 244Q0 276 -118 244Q-112 214 -92 190Q-82 150 -74 74Q-62 14 -14 6Z";

    /// <summary>Returns each object, and its outline with the ending "_line", which is shown for a moment after the object has disappeared.</summary>
    public static IEnumerable<Piece> All() => Things().SelectMany(thing => (Piece[])[thing, Outline(thing)]);

    private static Piece Outline(Piece thing) => new(thing.Name + "_line", thing.Width, thing.Height, canvas =>
    {
        const float Width = 3;
        using var grown = SKImageFilter.CreateDilate(Width, Width);
        using var white = SKColorFilter.CreateBlendMode(White, SKBlendMode.SrcIn);
        using var line = new SKPaint { ImageFilter = grown, ColorFilter = white };
        using var within = new SKPaint { BlendMode = SKBlendMode.DstOut };
        foreach (var paint in (SKPaint[])[line, within])
        {
            canvas.SaveLayer(paint);
            thing.Paint(canvas, thing.Width, thing.Height);
            canvas.Restore();
        }
    }) { Air = thing.Air };

    private static IEnumerable<Piece> Things() =>
    [
        new("veil", 32, canvas => canvas.Clear(White)) { Air = 0 },
        new("disc", 420, canvas => canvas.Fill(Scissors.Oval(210, 210, 200, 200), White)) { Air = 0 },
        Thing("hill", 800, 400, 0, -140, .5f, stage => stage.Cut("-800,-40! -520,-92 -260,-60 0,-100 230,-70 470,-108 800,-50! 800,700! -800,700!", White, 0)),
        Thing("thread", 12, 220, 0, 0, 1, stage => stage.Swish("0,-105 0,0 0,105", 7, White)),
        Thing("streak", 340, 16, 0, 0, 1, stage => stage.Swish("-165,0 0,0 165,0", 12, White)),
        Thing("kite", 200, 580, 0, -150, 1, stage => stage.Kite(0, 0, 1, 0, Palette.Vermilion, Palette.Gold)),
        Thing("letter", 116, 88, 0, 0, 1, stage => stage.Letter(0, 0, 1, -8)),
        Thing("bell", 270, 310, 0, -130, 1, stage =>
        {
            stage.Canvas.Fill(BellShape, Water.Alpha(.62f));
            stage.Canvas.Fill("M-60 70Q-50 24 -22 20Q-44 60 -58 150Q-66 190 -84 214Q-70 150 -60 70Z", Pale.Alpha(.85f));
            BellLines(stage.Canvas, 6);
        }),
        Thing("wheel", 460, 460, 0, 0, .5f, stage => stage.Wheel()),
        Thing("gate", 560, 300, 0, 0, 1, Gate),
        Thing("fox", 480, 520, 0, 30, 1, stage => stage.Fox()),
        Thing("foxfire", 140, 220, 0, 28, 1, stage => stage.Flame(0, 0, 1, 0)),
        Thing("inkwell", 260, 210, 0, 90, 2, Inkwell),
        Thing("fan", 420, 230, 0, 90, 1, stage => Fan(stage, Palette.White, new(0xec, 0xdc, 0xb8), Palette.Vermilion)),
        Thing("drum", 240, 310, 0, 140, 2, stage => Handiwork.Drum(stage.Canvas, 0, 0, 1)),
        Thing("big_leaf", 350, 640, 0, -75, .5f, stage => stage.Leaf()),
        Thing("page", 150, 190, 0, 0, 1, stage => stage.Page(0, 0, 1, 0)),
        Thing("seal", 200, 200, 0, 0, 1, Seal),
        Thing("peony", 560, 560, 0, 0, 1, stage => stage.Peony(0, 0, 270, 30, White, 3)),
        Thing("peony_small", 260, 260, 0, 0, 1, stage => stage.Peony(0, 0, 124, 16, White, 5)),
        Thing("willow", 460, 420, 0, -60, 1, Willow),
        Thing("wave", 620, 470, 10, 0, 1, stage => stage.Wave(0, 0, 1, new(0x3f, 0x74, 0xa6), new(0x8f, 0xc0, 0xd8))),
        Thing("surf", 560, 150, 0, 10, 1, stage => stage.Cut(
            "-268,14! -226,-26 -170,-22! -130,-70 -64,-66 -40,-30! 0,-76 70,-70 92,-28! 134,-58 204,-38 268,14! 190,26 120,18! 70,46 -10,48 -50,24! -110,42 -170,38 -200,20!", Palette.White, 5)),
        Thing("lamp_red", 100, 150, 0, -70, 2, stage => Handiwork.Lantern(stage.Canvas, 0, 8, 64, new(0xe8, 0x62, 0x42))),
        Thing("lamp_gold", 100, 150, 0, -70, 2, stage => Handiwork.Lantern(stage.Canvas, 0, 8, 64, new(0xff, 0xd0, 0x6a))),
        Thing("note", 130, 170, -5, 10, 1, stage => stage.Note(0, 0, 1)),
        Thing("moon", 390, 560, -265, -283, .5f, stage => stage.Moon()),
        Thing("eyes", 180, 70, 0, 0, 1, stage =>
        {
            foreach (int side in new[] { -1, 1 }) stage.At(side * 46, 0, side, 0, () =>
            {
                stage.Cut("-34,8! -10,-22 30,-26! 30,0 8,22", new(0xd8, 0xe0, 0x4a), 4);
                stage.Cut("0,-16 6,0 0,16 -6,0", Palette.Ink, 0);
            });
        }),
        Thing("paw", 120, 110, 0, 0, 1, stage =>
        {
            stage.Cut("0,-6 30,10 34,36 0,44 -34,36 -30,10", White, 0);
            foreach (var (x, y) in new[] { (-42f, -4f), (-17, -30), (17, -30), (42, -4) }) stage.Cut($"{x},{y - 15} {x + 11},{y} {x},{y + 14} {x - 11},{y}", White, 0);
        }),
        Thing("door", 320, 420, 0, 0, 1, Door),
        Thing("crane", 330, 270, 0, 30, 1, stage => stage.Crane(0, 0, 1, 0, Palette.White)),
        Thing("crane_red", 330, 270, 0, 30, 1, stage => stage.Crane(0, 0, 1, 0, Palette.Vermilion)),
        Thing("crane_gold", 330, 270, 0, 30, 1, stage => stage.Crane(0, 0, 1, 0, new(0xf4, 0xb8, 0x52))),
        Thing("raindrop", 64, 120, 0, 0, .9f, stage => stage.Drop(0, 0, 1)),
        Thing("feather", 120, 50, 5, 0, 1, stage => stage.Feather(0, 0, 1, 0)),
    ];

    /// <param name="x">The position of the drawing's origin, relative to the middle of the picture.</param>
    public static Piece Thing(string name, float width, float height, float x, float y, float size, Action<PaperStage> draw) =>
        new(name, width, height, canvas => canvas.At(width / 2 + x, height / 2 + y, size, () => draw(new PaperStage(canvas)))) { Air = 0 };

    private static void BellLines(SKCanvas canvas, float width)
    {
        canvas.Line(BellShape, White, width);
        canvas.Line("M-80 128Q0 150 80 128M-92 190Q0 216 92 190", White.Alpha(.75f), width * .8f);
    }

    /// <summary>Draws a barrier: two crossed beams and a rope.</summary>
    private static void Gate(PaperStage stage)
    {
        var canvas = stage.Canvas;
        SKColor wood = new(0xb0, 0x7c, 0x4c), light = new(0xd8, 0xa6, 0x6c);
        foreach (int turn in new[] { -18, 18 }) stage.At(0, 0, 1, turn, () =>
        {
            canvas.Inked("M-250 -34L246 -30L252 30L-246 34Z", wood, 7, Palette.Ink);
            canvas.Fill("M-244 -28L240 -25L242 -4L-242 -2Z", light);
            canvas.Line("M-200 12L-60 14M40 10L190 12", Palette.Dark(wood), 5);
        });
        stage.Cut("-56,-56 0,-70 56,-56 66,0 56,56 0,70 -56,56 -66,0", new(0xe6, 0xd0, 0x94), 7);
        foreach (int at in new[] { -30, 0, 30 }) stage.Swish($"{at - 12},-60 {at},0 {at + 12},60", 9, new(0xb4, 0x94, 0x54));
    }

    public static void Fan(PaperStage stage, SKColor sheet, SKColor other, SKColor disc)
    {
        for (int i = 0; i < 9; i++) stage.At(0, 0, 1, -80 + i * 20, () =>
        {
            stage.Canvas.Inked("M-6 0L-36 -196L0 -204L36 -196L6 0Z", i % 2 == 0 ? sheet : other, 4, Palette.Ink);
            stage.Canvas.Fill("M-34 -182L0 -190L34 -182L36 -196L0 -204L-36 -196Z", Palette.Gold);
        });
        stage.Canvas.Circle(0, -118, 52, disc);
        stage.Canvas.Circle(0, 0, 14, Palette.Ink);
    }

    /// <summary>Draws an overflowing inkwell.</summary>
    private static void Inkwell(PaperStage stage)
    {
        SKColor clay = new(0xdd, 0xe8, 0xf0), shade = new(0xa9, 0xbc, 0xd2);
        stage.Cut("-26,-80! -30,-68 -54,-54 -58,-28 -42,-2! 0,4 42,-2! 58,-28 54,-54 30,-68 26,-80! 0,-76", clay, 4);
        stage.Cut("16,-74! 26,-64 50,-52 54,-28 40,-5! 24,-1 8,0! 34,-20 32,-50", shade, 0);
        stage.Swish("-54,-34 -24,-26 24,-26 54,-34", 5, Palette.Indigo);
        stage.Swish("-50,-20 -22,-13 22,-13 50,-20", 3, Palette.Indigo);
        stage.Canvas.Inked(Scissors.Oval(0, -80, 31, 10), clay, 3);
        stage.Canvas.Fill(Scissors.Oval(0, -80, 25, 7), Palette.Ink);
        stage.Cut("-24,-79! -27,-60 -22,-44 -16,-54 -13,-68! -6,-66! -6,-40 0,-20 7,-38 6,-64! 12,-70 20,-76!", Palette.Ink, 0);
        stage.Swish("-14,-83 -2,-85 10,-83", 3, new(0x7a, 0x7c, 0xa8));
    }

    private static void Seal(PaperStage stage)
    {
        var canvas = stage.Canvas;
        canvas.Inked("M-90 -86L84 -92L92 84L-84 92Z", Palette.Vermilion, 4, Palette.Dark(Palette.Vermilion));
        canvas.Line("M-66 -62L62 -66L66 60L-60 66Z", Palette.White, 9);
        canvas.Line("M-34 -34H34M0 -34V36M-38 4H38M-30 38H32", Palette.White, 13);
    }

    private static void Willow(PaperStage stage)
    {
        var random = new Random(4);
        for (int i = 0; i < 18; i++)
        {
            float along = 2 * (i + .5f) / 18 - 1, reach = along * 210, fall = 150 + 90 * random.NextSingle();
            stage.Swish($"{along * 20},-70 {reach * .6f},{-110 * (1 - along * along) - 20} {reach * .92f},{fall * .4f} {reach},{fall}", 8, White);
            stage.Canvas.Circle(reach, fall, 5, White);
        }
    }

    private static void Door(PaperStage stage)
    {
        var canvas = stage.Canvas;
        canvas.Inked("M-146 -196H146V196H-146Z", Palette.Indigo, 8, Palette.Ink);
        canvas.Inked("M-118 -168H118V60H-118Z", Palette.White, 4, Palette.Ink);
        canvas.Fill("M0 -148L80 -54L0 40L-80 -54Z", Palette.Vermilion);
        canvas.Fill("M0 -148L80 -54L0 40Z", Palette.Dark(Palette.Vermilion));
        canvas.Inked("M-118 84H118V168H-118Z", new(0x6c, 0x8c, 0xb4), 4, Palette.Ink);
        for (int i = 0; i < 6; i++) canvas.Line($"M{-98 + i * 39} 164A18 18 0 0 1 {-98 + i * 39 + 0.1f} 110", Palette.White, 5);
        canvas.Inked("M-158 -208H158V-178H-158Z", Palette.Gold, 6, Palette.Ink);
    }
}
