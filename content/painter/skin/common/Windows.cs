using SkiaSharp;

namespace Content;

/// <summary>Paper that other things are placed on: windows, tabs, rows, name strips.</summary>
public static class Windows
{
    private static readonly SpriteBorder Small = new(18, 18, 18, 18);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        new("window", 240, 240, Window) { Border = new SpriteBorder(54, 54, 54, 54), Air = 12 },
        new("window_plain", 120, 120, Plain) { Border = new SpriteBorder(24, 24, 24, 24), Air = 12 },
        new("window_dark", 120, 120, Night) { Border = new SpriteBorder(24, 24, 24, 24), Air = 12 },
        new("title_plate", 180, 60, TitlePlate) { Border = new SpriteBorder(30, 0, 30, 0), Air = 6 },
        new("list_row", 96, 96, (canvas, width, height) => Row(canvas, width, height, Tint.Paper)) { Border = Small },
        new("list_row_dark", 96, 96, (canvas, width, height) => Row(canvas, width, height, Tint.Shade)) { Border = Small },
        new("list_row_chosen", 96, 96, (canvas, width, height) =>
        {
            Row(canvas, width, height, Tint.GoldLight);
            canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 8), Tint.Gold, 3);
        }) { Border = Small },
        new("list_line", 60, 3, (canvas, width, _) => canvas.Line($"M1 1.5H{width - 1}", Tint.Line, 1.6f))
            { Border = new SpriteBorder(6, 0, 6, 0), Air = 1 },
        new("banner_frame", 120, 96, (canvas, width, height) => canvas.Inked(Cut.Card(0, 0, width, height, 10), Tint.IndigoDark))
            { Border = Small, Air = 6 },
        new("banner_rim", 120, 96, BannerRim) { Border = Small, Air = 6 },
        new("input", 96, 60, Input) { Border = Small },
        new("tab_line", 60, 3, (canvas, width, _) => canvas.Line($"M1 1.5H{width - 1}", Tint.Ink, 3))
            { Border = new SpriteBorder(6, 0, 6, 0), Air = 1 },
        new("scroll_track", 12, 60, (canvas, width, height) => canvas.Fill(Cut.Card(3, 0, width - 6, height, 3), Tint.Line.Alpha(.6f)))
            { Border = new SpriteBorder(0, 6, 0, 6) },
        new("scroll_knob", 12, 48, (canvas, width, height) => canvas.Inked(Cut.Card(0, 0, width, height, 4), Tint.Line, 1.6f))
            { Border = new SpriteBorder(0, 9, 0, 9) },
        new("brush_rule", 230, 14, canvas => Stroke(canvas, Tint.Gold, 3, (3, 8, 2), (100, 7, 6), (226, 8, 2))),
        new("brush_edge", 750, 18, canvas => Stroke(canvas, Tint.Gold, 12, (-10, 9, 5), (200, 8, 8), (420, 10, 5), (600, 8, 9),
            (760, 9, 5))) { Air = 0 },
        new("brush_name", 500, 110, canvas => Sweep.Draw(canvas, -30, 8, 520, 92, 5, Tint.Ink, 4, 310)) { Air = 0 },
        new("brush_name_short", 330, 78, canvas => Sweep.Draw(canvas, -30, 8, 350, 60, 6, Tint.Ink, 3, 220)) { Air = 0 },
        new("brush_caption", 500, 60, canvas => Sweep.Draw(canvas, 4, 8, 488, 44, 8, Tint.Ink, 3, 400)) { Air = 0 },
        Accent("common_accent_bg_02", Tint.Shade, Tint.Line), Accent("common_accent_bg_03", Tint.GoldLight, Tint.Gold),
        new("none", 4, _ => { }) { Air = 0 },
        new("white", 4, canvas => canvas.Clear(SKColors.White)) { Air = 0 },
        new("shade", 8, canvas => canvas.Clear(Tint.Lacquer)) { Air = 0 },
        .. RankedRows(),
    ];

    private static void Window(SKCanvas canvas, float width, float height)
    {
        const float fold = 42;
        canvas.Fill(Cut.Card(4, 8, width, height, 16, fold), Tint.Ink.Alpha(.22f));
        canvas.Inked(Cut.Card(0, 0, width, height, 14, fold), Tint.Page, 3.2f);
        canvas.Line(Cut.Inset(0, 0, width, height, 14, fold, 10), Tint.Line, 2);
        Cut.Fold(canvas, 0, 0, width, fold, Tint.Shade);
    }

    private static void Plain(SKCanvas canvas, float width, float height)
    {
        canvas.Fill(Cut.Card(3, 6, width, height, 12), Tint.Ink.Alpha(.22f));
        canvas.Inked(Cut.Card(0, 0, width, height, 12), Tint.Page, 3);
        canvas.Line(Cut.Card(8, 8, width - 16, height - 16, 7), Tint.Line, 1.6f);
    }

    private static void Night(SKCanvas canvas, float width, float height)
    {
        canvas.Fill(Cut.Card(0, 0, width, height, 12), Tint.Lacquer.Alpha(.88f));
        canvas.Line(Cut.Card(6, 6, width - 12, height - 12, 7), Tint.Gold.Alpha(.45f), 1.6f);
    }

    private static void TitlePlate(SKCanvas canvas, float width, float height)
    {
        float middle = height / 2;
        canvas.Inked($"M14 0H{width - 14}L{width} {middle}L{width - 14} {height}H14L0 {middle}Z", Tint.Indigo);
        canvas.Line($"M18 6H{width - 18}M18 {height - 6}H{width - 18}", Tint.Gold.Alpha(.9f), 1.6f);
        canvas.Circle(18, middle, 4, Tint.Gold);
        canvas.Circle(width - 18, middle, 4, Tint.Gold);
    }

    private static void Row(SKCanvas canvas, float width, float height, SKColor colour)
    {
        canvas.Fill(Cut.Card(0, 0, width, height, 8), colour);
        canvas.Line(Cut.Card(.8f, .8f, width - 1.6f, height - 1.6f, 8), Tint.Line, 1.6f);
    }

    private static void BannerRim(SKCanvas canvas, float width, float height)
    {
        canvas.Line(Cut.Card(0, 0, width, height, 10), Tint.Ink, 6);
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 9), Tint.Gold, 2.4f);
    }

    private static void Input(SKCanvas canvas, float width, float height)
    {
        canvas.Fill(Cut.Card(0, 0, width, height, 8), Tint.Note);
        canvas.Fill(Cut.Card(2, 3.5f, width - 4, height - 5.5f, 7), Tint.Paper);
    }

    private static void Stroke(SKCanvas canvas, SKColor colour, int seed, params Dab[] line)
    {
        using var stroke = new InkBrush { Rough = .1f }.Stroke(seed, line);
        canvas.Fill(stroke, colour);
    }

    private static Piece Accent(string name, SKColor colour, SKColor edge) => new(name, 72, 42, (canvas, width, height) =>
    {
        canvas.Fill(Cut.Slant(0, 0, width, height), colour);
        canvas.Line($"M{height * .35f} 1H{width - 1}", edge, 2);
        canvas.Line($"M1 {height - 1}H{width - height * .35f}", edge, 2);
    }) { Border = new SpriteBorder(18, 0, 18, 0) };

    /// <summary>The rows of a ranking, from plain to rich, and the corner pieces of the best ones.</summary>
    private static IEnumerable<Piece> RankedRows()
    {
        SKColor[] faces = [Tint.Page, Tint.MossLight, Tint.PlumLight, Tint.CopperLight, Tint.GoldLight];
        for (int i = 0; i < faces.Length; i++)
        {
            var (face, edge, number) = (Palette.Mix(faces[i], Tint.Paper, .35f), Tint.Frames[i + 1], i + 1);
            yield return new Piece($"common_info_list_inner_bg_{number:D2}", 96, 96, (canvas, width, height) =>
            {
                canvas.Inked(Cut.Card(0, 0, width, height, 10), face, 2.4f, Palette.Mix(edge, Tint.Ink, .4f));
                canvas.Line(Cut.Card(6, 6, width - 12, height - 12, 6), edge, 1.8f);
            }) { Border = Small };
            if (number < 3) continue;
            yield return new Piece($"common_info_list_inner_decoration_{number:D2}", 60, canvas =>
            {
                canvas.Inked("M0 0H54L40 14H14V40L0 54Z", edge, 2);
                canvas.Fill("M5 5H40L36 9H9V36L5 40Z", face);
            });
        }
    }
}
