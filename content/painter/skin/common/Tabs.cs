using SkiaSharp;

namespace Content;

/// <summary>
/// Tabs: strips of the same paper as the buttons, but flat. They stand on a sheet or a line, and the open one has a golden rim. One set is painted, the other
/// one consists of layers that the game colours itself.
/// </summary>
public static class Tabs
{
    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        Tab("tarnwold_tab_on", (canvas, width, height) => Paint(canvas, width, height, Card.Primary, true)),
        Tab("tarnwold_tab_off", (canvas, width, height) => Paint(canvas, width, height, Card.Stone, false)),
        Tab("news_switch_btn_on_important", (canvas, width, height) => Paint(canvas, width, height, Card.Primary, true)),
        Tab("news_switch_btn_on_event", (canvas, width, height) => Paint(canvas, width, height, Card.Dark, true)),
        // Darker than other closed tabs, since its text is grey.
        Tab("news_switch_btn_off", (canvas, width, height) => Paint(canvas, width, height, Card.Stone with { Face = Tint.StoneDark }, false)),
        Tab("common_btn_bg_tab", (canvas, width, height) => canvas.Inked(Shape(width, height), DyedButtons.Light)),
        Tab("common_btn_pattern_tab", (canvas, width, height) => canvas.Fill(Shape(width, height), DyedButtons.Dark.Alpha(DyedButtons.Depth))),
        Tab("common_btn_shadow_tab", (canvas, width, height) => canvas.Fill(Foot(width, height), Tint.White.Alpha(.45f))),
        Tab("common_btn_frame_tab", (canvas, width, height) => Rule(canvas, width, height, Tint.Paper)),
        Tab("common_btn_light_tab", Gild),
    ];

    private static Piece Tab(string name, Action<SKCanvas, float, float> paint) =>
        new(name, 96, 90, paint) { Border = new SpriteBorder(24, 24, 24, 18), Air = 4 };

    private static void Paint(SKCanvas canvas, float width, float height, Card card, bool isOpen)
    {
        canvas.Inked(Shape(width, height), card.Face);
        if (!isOpen) canvas.Fill(Foot(width, height), card.Side.Alpha(.45f));
        Rule(canvas, width, height, card.Inset);
        if (isOpen) Gild(canvas, width, height);
    }

    private static string Shape(float width, float height) => $"M0 {height}V12Q3 4 12 0H{width - 16}L{width} 16V{height}Z";

    /// <summary>The lower end of the tab, which goes behind the sheet.</summary>
    private static string Foot(float width, float height) => $"M0 {height - 9}H{width}V{height}H0Z";

    private static void Rule(SKCanvas canvas, float width, float height, SKColor ink)
    {
        canvas.Line($"M13 2.5H{width - 18}", ink.Alpha(.4f), 3);
        canvas.Line($"M9 {height}V17A8 8 0 0 0 17 9H{width - 20}L{width - 9} 20V{height}", ink.Alpha(.5f), 1.5f);
    }

    private static void Gild(SKCanvas canvas, float width, float height)
    {
        string rim = $"M1 {height - 2}V13Q4 5 13 1H{width - 17}L{width - 1} 17V{height - 2}Z";
        canvas.Line(rim, Tint.Gold, 4.5f);
        canvas.Line(rim, Tint.GoldLight, 1.8f);
    }
}
