using SkiaSharp;
using static Content.Palette;

namespace Content;

/// <summary>
/// The regent, who makes the fog and is as tall as the weather. His robe is made of fog, too: it thins and tears as he loses, until the mountains are visible
/// behind it.
/// </summary>
internal static class RegentThings
{
    private static readonly SKColor Night = Rgb(0x2d2537), Robe = Rgb(0x5d4672), Lining = Rgb(0x8f4a5c), Shade = Rgb(0xb9aecb), Fog = Rgb(0xdcd5e6), Mist = Rgb(0xf1eef5), Mask = Rgb(0xfdf8ee);

    /// <summary>The outline from the shoulders to the ground. The robe tears from the hem upwards.</summary>
    private const string Shoulders = "-76,-196! -126,-160 -156,-90 -196,0 -250,100 -330,190!", Back = "330,190! 250,100 196,0 156,-90 126,-160 76,-196! 0,-206",
        Whole = "-270,214 -200,196 -130,220 -50,202 20,222 100,202 180,220 260,200", Torn = "-286,216! -262,150! -232,212! -206,196! -176,84! -150,150! -138,214! -70,204! -46,120! -22,196! 40,218! 88,200! 112,60! 140,140! 150,206! 206,214! 232,130! 262,208!";

    public static IEnumerable<Piece> All() =>
    [
        ArtThings.Thing("regent_robe", 700, 460, 0, 0, 1, stage => DrawRobe(stage, Whole)),
        ArtThings.Thing("regent_robe_torn", 700, 460, 0, 0, 1, stage =>
        {
            DrawRobe(stage, Torn);
            Slit(stage, "-104,-60! -70,-10 -62,60! -92,30 -112,-10");
            Slit(stage, "70,-20! 104,30 96,110! 74,70 62,20");
        }),
        ArtThings.Thing("regent_robe_open", 700, 460, 0, 0, 1, stage =>
        {
            DrawRobe(stage, Torn);
            Window(stage, 0);
        }),
        ArtThings.Thing("regent_sleeve", 330, 360, -150, -10, 1, Sleeve),
        ArtThings.Thing("regent_sleeve_torn", 330, 360, -150, -10, 1, stage =>
        {
            Sleeve(stage);
            Slit(stage, "92,-146! 134,-104 150,-40! 112,-70 92,-106");
            Slit(stage, "190,-120! 226,-70 222,-6! 196,-40 184,-80");
        }),
        ArtThings.Thing("regent_sleeve_open", 330, 360, -150, -10, 1, stage =>
        {
            Sleeve(stage);
            stage.At(182, -62, -.62f, 0, () => Window(stage, 84));
        }),
        ArtThings.Thing("regent_fog", 820, 130, 0, 0, 1, stage =>
        {
            stage.Cut("-400,40! -340,20 -330,-16! -270,-44 -210,-20! -170,-58 -90,-54 -60,-16! 0,-50 80,-44 100,-10! 150,-50 230,-46 262,-12! 310,-34 360,0 400,40! 260,56 90,48 -80,58 -250,50", Shade, 4);
            stage.Cut("-360,50! -300,20 -250,28! -210,-8 -150,0 -130,30! -60,4 10,12 40,36! 90,0 160,4 190,32! 240,16 310,26 360,50! 200,62 0,56 -200,62", Mist, 4);
        }),
        ArtThings.Thing("regent_face", 240, 300, 0, 40, 1, stage => Head(stage, 0)),
        ArtThings.Thing("regent_face_cracked", 240, 300, 0, 40, 1, stage => Head(stage, 1)),
        ArtThings.Thing("regent_face_bare", 240, 300, 0, 40, 1, stage => Head(stage, 2)),
        ArtThings.Thing("iron_fan", 420, 230, 0, 90, 1, stage =>
        {
            ArtThings.Fan(stage, Rgb(0x6d6a7c), Rgb(0x55526a), Mask);
            stage.Canvas.Circle(18, -126, 42, Rgb(0x5e5b70));
        }),
        ArtThings.Thing("crow", 130, 90, 0, 0, 1, stage => Crow(stage, 0, 0, 1, 0)),
    ];

    /// <summary>Draws the robe, which is dark at the shoulders and has banks of fog below them.</summary>
    private static void DrawRobe(PaperStage stage, string hem)
    {
        var canvas = stage.Canvas;
        using var cloth = Curve.Closed($"{Shoulders} {hem} {Back}");
        canvas.Inked(cloth, Robe, 6, Ink);
        canvas.Within(cloth, () =>
        {
            var random = new Random(5);
            for (int bank = 0; bank < 5; bank++)
            {
                float y = -96 + 66 * bank;
                var colour = Mix(Robe, Fog, .2f + .2f * bank);
                var crest = Enumerable.Range(0, 11).SelectMany(k => Bump(-352 + 66 * k + 20 * (bank % 2), y + random.Between(-10, 10), 33)).ToArray();
                canvas.Fill([.. crest.Select(point => new SKPoint(point.X, point.Y - 6)), new(420, 300), new(-420, 300)], Mix(colour, Night, .3f));
                canvas.Fill([.. crest, new(420, 300), new(-420, 300)], colour);
                for (int k = 0; k < 4; k++)
                {
                    float x = -260 + 150 * k + 50 * (bank % 2);
                    stage.Swish($"{x - 26},{y + 20} {x},{y + 2} {x + 22},{y + 14} {x + 8},{y + 26} {x - 4},{y + 18}", 6, Mix(colour, bank < 3 ? Mist : Shade, .5f));
                }
            }
            // The remains of a court dress.
            canvas.Fill("M-58 -210L58 -210L10 20L-10 20Z", Night);
            canvas.Fill("M-30 -210L30 -210L0 -60Z", Mist);
            foreach (int side in (int[])[-1, 1]) stage.At(0, 0, side, 0, () =>
            {
                canvas.Fill("M34 -212L66 -206L10 40L-6 24Z", Gold);
                canvas.Fill("M66 -206L84 -200L20 46L10 40Z", Lining);
            });
            stage.Swish("-190,-12 0,34 190,-12", 26, Gold);
            stage.Swish("-190,-12 0,34 190,-12", 10, Lining);
        });
        stage.Swish("-8,26 -30,90 -16,164", 15, Gold);
        stage.Swish("10,26 34,80 26,140", 13, Gold);
        canvas.Inked("M-20 14H20V38H-20Z", Gold, 3, Ink);
    }

    private static IEnumerable<SKPoint> Bump(float x, float y, float radius) => Enumerable.Range(0, 9).Select(k =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * (1 + k / 8f));
        return new SKPoint(x + radius * cos, y + radius * .8f * sin);
    });

    private static void Slit(PaperStage stage, string knots)
    {
        stage.Cut(knots, Night, 5);
        using var slit = Curve.Closed(knots);
        stage.Canvas.Within(slit, () => stage.At(9, 10, 1, 0, () => stage.Cut(knots, Lining, 0)));
    }

    /// <summary>Draws a hole in the robe, with a view of the land where the letters have to go.</summary>
    /// <param name="aside">How far the view is moved to the right, so that each hole shows another part.</param>
    private static void Window(PaperStage stage, float aside)
    {
        var canvas = stage.Canvas;
        var edge = Scissors.Ragged(Scissors.Around((-26, -118), (30, -104), (66, -66), (74, -10), (112, 36), (98, 92), (48, 112), (14, 162), (-30, 134), (-72, 122), (-122, 84), (-98, 30), (-104, -22), (-62, -54)), 5, 3, 13);
        using var hole = Scissors.Path(edge);
        canvas.Contour(hole, 11, Mist);
        canvas.Contour(hole, 3, Ink);
        canvas.Within(hole, () =>
        {
            using var sky = Scenery.Gradient(-110, 130, (0, Rgb(0x6fa3c4)), (.6f, Rgb(0xf6e0bc)), (1, Rgb(0xfdf0d0)));
            canvas.Fill(hole, sky);
            canvas.Circle(14 + aside, -34, 25, Rgb(0xfff6dc));
            new Mountain(-56 + aside, -14, 100, 100, 150, 25) { Snow = .36f }.Draw(canvas, Rgb(0xdfe4e8), Rgb(0x8fa6c4));
            new Mountain(44 + aside, 12, 100, 100, 160, 31) { Snow = .3f }.Draw(canvas, Rgb(0xc6d4d4), Rgb(0x7c96b4));
            canvas.Fill([.. Scissors.Along((-150, 84), (-60, 72), (30, 94), (150, 72)), new(150, 200), new(-150, 200)], Rgb(0x93a86a));
        });
    }

    /// <summary>Draws the right sleeve, from the shoulder on. Its end has turned to feathers, and crows fly away from it.</summary>
    private static void Sleeve(PaperStage stage)
    {
        var canvas = stage.Canvas;
        using var cloth = Curve.Closed("4,-150! 90,-168 190,-150 262,-110! 282,-40 292,20 300,84! 274,54! 264,124! 240,76! 216,146! 200,82! 166,130! 158,62! 122,88! 116,10 70,-60 20,-90");
        canvas.Inked(cloth, Robe, 6, Ink);
        canvas.Within(cloth, () =>
        {
            canvas.Fill([.. Scissors.Along((60, 10), (130, -20), (210, 0), (310, -30)), new(320, 200), new(60, 200)], Mix(Robe, Night, .6f));
            canvas.Fill([.. Scissors.Along((60, 50), (130, 24), (210, 44), (310, 16)), new(320, 200), new(60, 200)], Night);
            foreach (var (x, y) in new[] { (136f, 50f), (180, 70), (224, 64), (268, 56), (158, 20), (204, 26), (250, 14) })
                stage.Swish($"{x - 14},{y - 12} {x},{y + 14} {x + 12},{y - 10}", 5, Rgb(0x6d6480));
            stage.Swish("30,-128 110,-90 160,-10", 8, Night);
            stage.Swish("70,-146 170,-110 216,-20", 8, Night);
            stage.Swish("262,-112 276,-50 284,0", 18, Gold);
            stage.Swish("250,-112 262,-50 270,0", 8, Lining);
        });
        Crow(stage, 186, 144, .52f, 18);
        Crow(stage, 262, 150, .6f, -14);
    }

    private static void Crow(PaperStage stage, float x, float y, float size, float turn) => stage.At(x, y, size, turn, () =>
    {
        stage.Cut("-14,6! -20,-14 -44,-34 -62,-26! -54,-20! -58,-10! -46,-8! -46,4! -32,4 -20,16! -36,30! -8,26 16,20 28,8! 44,10! 32,0 22,-4! 30,-22 48,-38! 34,-38! 26,-40! 10,-30 4,-8", Night, 3);
        stage.Canvas.Circle(24, 3, 3.4f, Gold);
    });

    /// <param name="hurt">0 for a whole mask, 1 for a cracked one, 2 for one that no longer hides the face.</param>
    private static void Head(PaperStage stage, int hurt)
    {
        var canvas = stage.Canvas;
        stage.Cut("-70,-56 -104,-64! -84,-30 -80,4 -108,26! -70,30 -62,62 -76,96! -34,82 0,112! 34,82 74,96! 62,60 74,28 108,20! 80,0 84,-34 102,-68! 66,-58 0,-84", Fog, 4);
        foreach (int side in (int[])[-1, 1]) stage.At(0, 0, side, 0, () =>
        {
            stage.Swish("56,-36 74,-18 62,2", 6, Shade);
            stage.Swish("44,56 58,44 48,28", 6, Shade);
        });
        stage.Cut("-40,-46 -46,-8 -34,32 0,60! 34,32 46,-8 40,-46 0,-56", Mask, 5);
        stage.Cut("14,-52 40,-44 45,-8 33,31 0,58! 22,20 26,-20", Rgb(0xe4dad4), 0);
        foreach (int side in (int[])[-1, 1]) stage.At(0, 0, side, 0, () =>
        {
            canvas.Fill(Scissors.Oval(20, -32, 8, 4.5f), Rgb(0x6a6078));
            if (hurt == 0) stage.Swish("8,-4 20,5 32,-6", 6, Ink);
            else
            {
                stage.Cut(hurt == 1 ? "6,-2! 20,-11 35,-12! 27,4 14,5" : "4,2! 18,-17 38,-20! 31,8 14,10", Ink, 0);
                canvas.Circle(21, -4, hurt == 1 ? 4 : 7, Gold);
            }
        });
        if (hurt < 2) stage.Cut("-8,28 0,24 8,28 0,35", Vermilion, 0);
        else stage.Cut("-11,24 0,18 11,24 7,42 -7,42", Rgb(0x7a2430), 0);
        if (hurt > 0) canvas.Line("M34 -48L20 -30L30 -20L12 -2L20 14", Ink, 3.4f);
        if (hurt > 1)
        {
            canvas.Line("M-44 6L-26 14L-30 26L-14 34L-16 48", Ink, 3.4f);
            canvas.Inked("M-50 4L-24 16L-30 34L-42 22Z", Night, 2, Ink);
        }
        // A court hat.
        stage.Cut("-32,-50 -40,-100 -30,-148 -4,-176 24,-178 42,-150 42,-100 36,-50 0,-58", Night, 5);
        stage.Swish("-22,-80 -20,-126 4,-158", 7, Rgb(0x6d6480));
        stage.Cut("-50,-40! -44,-58 0,-68 44,-58 50,-40! 0,-54", Night, 4);
        stage.Swish("-40,-50 0,-62 40,-50", 6, Gold);
        canvas.Circle(0, -72, 9, Gold);
        foreach (int side in (int[])[-1, 1]) stage.At(0, 0, side, 0, () => stage.Swish("46,-40 60,20 50,78", 8, Vermilion));
    }
}
