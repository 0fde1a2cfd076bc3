using SkiaSharp;

namespace Content;

/// <summary>Paper for messages to the player: a speech balloon, the frame of a chosen row, a postcard, and a lost kite.</summary>
public static class Greetings
{
    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        // The balloon's tail points to a speaker on the left.
        new("balloon", 180, 120, Balloon) { Border = new SpriteBorder(54, 24, 30, 66), Air = 6 },
        // As high as a row, and only stretched sideways, since the seal is in the middle of its height.
        new("choice_frame", 180, 78, (canvas, width, height) => Choice(canvas, pictograms, width, height)) { Border = new SpriteBorder(24, 0, 84, 0) },
        new("postcard", 690, 366, Postcard) { Air = 12 },
        new("lost_kite", 390, 340, canvas => canvas.At(0, 18, 1, () => LostKite(canvas))) { Air = 12 },
    ];

    private static void Balloon(SKCanvas canvas, float width, float height)
    {
        using var card = Drawing.Shape(Cut.Card(24, 0, width - 24, height, 12));
        using var tail = Drawing.Shape($"M30 {height - 58}L0 {height - 24}L34 {height - 30}Z");
        using var whole = card.Op(tail, SKPathOp.Union);
        canvas.Inked(whole, Tint.Paper, 3);
        canvas.Line(Cut.Card(31, 7, width - 38, height - 14, 7), Tint.Line, 1.6f);
    }

    private static void Choice(SKCanvas canvas, Pictograms pictograms, float width, float height)
    {
        canvas.Fill(Cut.Card(0, 0, width, height, 8), Tint.GoldLight);
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 8), Tint.Gold, 4);
        pictograms.DrawSeal(canvas, "check", width - 66, height / 2 - 24, 48, Tint.Vermilion);
    }

    /// <summary>Draws the address side of a postcard, with a striped edge and a stamp in the upper right corner.</summary>
    private static void Postcard(SKCanvas canvas, float width, float height)
    {
        using var card = Drawing.Shape(Cut.Card(0, 0, width, height, 12));
        canvas.At(4, 8, 1, () => canvas.Fill(card, Tint.Ink.Alpha(.22f)));
        canvas.Inked(card, Tint.Paper, 3.2f);
        canvas.Within(card, () =>
        {
            for (int i = -12; i < 40; i++)
                canvas.Fill($"M{i * 36} {height}L{i * 36 + height} 0H{i * 36 + height + 18}L{i * 36 + 18} {height}Z", i % 2 == 0 ? Tint.Vermilion : Tint.Indigo);
        });
        canvas.Fill(Cut.Card(16, 16, width - 32, height - 32, 7), Tint.Paper);
        canvas.Fill($"M16 {height - 22}L{width - 16} 150V{height - 22}L{width - 20} {height - 16}H20Z", Tint.Page.Alpha(.7f));
        Stamp(canvas, width - 146, 38);
        Postmark(canvas, width - 190);
    }

    private static void Postmark(SKCanvas canvas, float x)
    {
        var ink = Tint.Ink.Alpha(.34f);
        foreach (int ring in new[] { 40, 33 })
            canvas.Line($"M{x - ring} 92A{ring} {ring} 0 1 1 {x + ring} 92A{ring} {ring} 0 1 1 {x - ring} 92Z", ink, 2.6f);
        for (int y = 70; y < 126; y += 14)
            canvas.Line($"M{x + 42} {y}Q{x + 60} {y - 8} {x + 78} {y}T{x + 114} {y}", ink, 2.6f);
    }

    private static void Stamp(SKCanvas canvas, float x, float y) => canvas.At(x, y, 1, () =>
    {
        const int wide = 8, tall = 10, tooth = 13;
        using var whole = Drawing.Shape($"M0 0H{wide * tooth}V{tall * tooth}H0Z");
        using var holes = new SKPathBuilder();
        for (int i = 0; i <= wide; i++) { holes.AddCircle(i * tooth, 0, 3.6f); holes.AddCircle(i * tooth, tall * tooth, 3.6f); }
        for (int i = 0; i <= tall; i++) { holes.AddCircle(0, i * tooth, 3.6f); holes.AddCircle(wide * tooth, i * tooth, 3.6f); }
        using var edge = holes.Detach();
        using var paper = whole.Op(edge, SKPathOp.Difference);
        canvas.Inked(paper, Tint.White, 1.6f, Tint.Note);
        using var picture = Drawing.Shape("M11 11H93V119H11Z");
        canvas.Fill(picture, Tint.IndigoLight);
        canvas.Within(picture, () =>
        {
            canvas.Fill("M11 11H93V60H11Z", new SKColor(0xf6, 0xd6, 0xa0));
            canvas.Circle(52, 52, 24, Tint.Vermilion);
            canvas.Fill("M0 104L40 54L56 74L70 62L104 104V119H0Z", Tint.Indigo);
            canvas.Fill("M40 54L54 72L44 70L36 76L27 70Z", Tint.Paper);
        });
    });

    /// <summary>Draws the picture that is shown without a connection: a kite whose string has torn.</summary>
    private static void LostKite(SKCanvas canvas)
    {
        // A rim of paper separates the kite from the dimmed screen.
        using var rim = SKImageFilter.CreateDilate(6, 6, SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(Tint.Paper, SKBlendMode.SrcIn)));
        using var paint = new SKPaint { ImageFilter = rim };
        canvas.SaveLayer(paint);
        Kite(canvas);
        canvas.Restore();
        Kite(canvas);
    }

    private static void Kite(SKCanvas canvas)
    {
        foreach (var (colour, thick) in new[] { (Tint.Ink, 9f), (Tint.Shade, 4f) })
        {
            canvas.Line("M96 316Q84 284 104 262Q116 248 108 232", colour, thick);
            canvas.Line("M142 196Q150 178 170 180Q196 182 220 150", colour, thick);
        }
        canvas.Save();
        canvas.RotateDegrees(24, 270, 96);
        foreach (string tail in new[] { "M238 170Q220 196 240 214Q256 230 238 254", "M304 170Q326 192 306 214Q290 232 312 252" })
        {
            canvas.Line(tail, Tint.Ink, 13);
            canvas.Line(tail, Tint.Indigo, 7);
        }
        canvas.Inked("M212 16H330V176H212Z", Tint.Paper, 4);
        canvas.Fill("M212 176L271 104L330 176Z", Tint.Page);
        canvas.Line("M212 176L262 112M330 176L280 112", Tint.Line, 3);
        canvas.Inked("M212 16H330L271 112Z", Tint.Vermilion, 2.4f);
        canvas.Line("M222 21H320", Tint.VermilionLight, 3);
        canvas.Circle(271, 110, 19, Tint.Ink);
        canvas.Circle(270, 109, 16, Tint.Indigo);
        canvas.Line("M260 104Q266 96 276 98", Tint.IndigoLight, 3);
        canvas.Restore();
        foreach (string spark in new[] { "M98 206L78 194", "M118 190L114 166", "M140 226L162 234" })
        {
            canvas.Line(spark, Tint.Ink, 10);
            canvas.Line(spark, Tint.Gold, 5.5f);
        }
    }
}
