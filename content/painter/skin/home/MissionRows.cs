using SkiaSharp;

namespace Content;

/// <summary>The rows of stages and missions, which look like unrolled scrolls. The game tints their layers by the kind of mission.</summary>
public static class MissionRows
{
    private static readonly SpriteBorder Border = new(24, 24, 24, 24);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        new("mission_row_bg", 120, 120, (canvas, width, height) => canvas.Inked(Cut.Card(0, 0, width, height, 10), Tint.Paper, 2.8f))
            { Border = Border, Air = 6 },
        new("mission_row_alpha", 120, 120, (canvas, width, height) =>
        {
            canvas.Line(Cut.Card(5, 5, width - 10, height - 10, 7), Tint.White.Alpha(.7f), 2);
            using var row = Drawing.Shape(Cut.Card(0, 0, width, height, 10));
            canvas.Within(row, () => canvas.Fill($"M0 {height - 16}H{width}V{height}H0Z", Tint.White.Alpha(.8f)));
        }) { Border = Border, Air = 6 },
        new("mission_row_fude", 560, 96, canvas => Sweep.Draw(canvas, -24, 6, 560, 80, 21, Tint.White.Alpha(.75f))) { Air = 0 },
        new("mission_row_cloud", 240, 90, canvas =>
        {
            using var band = new SKPaint { Color = Tint.White.Alpha(.8f), IsAntialias = true, StrokeWidth = 20,
                StrokeCap = SKStrokeCap.Round };
            canvas.DrawLine(30, 76, 230, 76, band);
            canvas.DrawLine(80, 52, 200, 52, band);
            canvas.DrawLine(130, 28, 176, 28, band);
        }) { Air = 0 },
        // The paper behind a stage's name, which covers the left part of the stage's picture.
        new("stage_row_paper", 480, 210, PaintedOver) { Air = 0 },
        Roller("stage_list_decoration01", Tint.Moss, Tint.MossLight, Tint.Gold),
        Roller("stage_list_decoration02", Tint.VermilionDark, Tint.Vermilion, Tint.Gold),
        Roller("stage_list_decoration03", Tint.Gold, Tint.GoldLight, Tint.Vermilion),
        Roller("stage_list_decoration04", Tint.Indigo, Tint.IndigoLight, Tint.Gold),
        Roller("stage_list_decoration05", Tint.Copper, Tint.CopperLight, Tint.MossDark),
        Roller("stage_list_decoration06", Tint.PlumDark, Tint.Plum, Tint.Vermilion),
        Roller("stage_list_decoration", Tint.Note, Tint.Line, Tint.Gold),
        Plate("panel_mission_detail", Tint.Paper), Plate("panel_mission_take", Tint.Gold),
    ];

    /// <summary>Draws bare paper over the left part of a picture, as one stroke of a wide brush whose hairs run dry one after another.</summary>
    private static void PaintedOver(SKCanvas canvas, float width, float height)
    {
        const int hairs = 16;
        var random = new Random(5);
        var brush = new InkBrush { Rough = .05f, Dry = 2, ShortestStreak = .05f, LongestStreak = .16f, WetUntil = width * .72f };
        using var path = new SKPathBuilder();
        for (int i = 0; i < hairs; i++)
        {
            float y = height * (i + .5f) / hairs, thick = height / hairs, end = width * (.8f + .06f * MathF.Sin(i * 1.1f) + .12f * random.NextSingle());
            brush.Stroke(path, 40 + i, [(-20, y, thick * 1.5f), (end - 90, y, thick * 1.45f), (end - 30, y - 2, thick * .9f), (end, y - 4, thick * .15f)]);
        }
        using var paper = path.Detach();
        canvas.Fill(paper, Tint.Paper);
    }

    /// <summary>The rod that a scroll is rolled up on, at the side of the row.</summary>
    private static Piece Roller(string name, SKColor colour, SKColor light, SKColor knob) => new(name, 30, 132, (canvas, _, height) =>
    {
        canvas.Inked($"M8 0H22V14H8ZM8 {height - 14}H22V{height}H8Z", knob, 2.2f);
        canvas.Inked(Cut.Card(2, 10, 26, height - 20, 6), colour, 2.6f);
        canvas.Fill($"M6 14H11V{height - 14}H6Z", light);
        canvas.Line($"M3 24H27M3 {height - 24}H27", knob, 2.4f);
    }) { Border = new SpriteBorder(0, 36, 0, 36) };

    private static Piece Plate(string name, SKColor face) =>
        new(name, 132, 48, (canvas, width, height) => canvas.Inked(Cut.Card(0, 0, width, height, 9), face, 2.4f))
            { Border = new SpriteBorder(15, 15, 15, 15) };
}
