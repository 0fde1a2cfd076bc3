using SkiaSharp;

namespace Content;

/// <summary>The lacquered strips above and below every menu, and everything on them.</summary>
public static class HeaderAndFooter
{
    private static readonly SKColor Chosen = new(0x3b, 0x34, 0x44);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        new("header_bg", 750, 132, canvas => { canvas.Fill("M0 0H750V120H0Z", Tint.Lacquer); Edge(canvas, 120, 9); }) { Air = 0 },
        new("footer_bg", 750, 156, canvas => { canvas.Fill("M0 12H750V156H0Z", Tint.Lacquer); Edge(canvas, 12, 4); }) { Air = 0 },
        new("battle_footer_bg", 750, 256, canvas => { canvas.Fill("M0 12H750V256H0Z", Tint.Lacquer); Edge(canvas, 12, 7); }) { Air = 0 },
        new("header_title", 450, 84, canvas => Sweep.Draw(canvas, -40, 6, 452, 70, 12, Tint.Ink, 4, 402)) { Air = 0 },
        new("rank_badge", 84, 96, canvas =>
        {
            canvas.Inked("M42 0L84 24V72L42 96L0 72V24Z", Tint.Gold, 2.5f);
            canvas.Fill("M42 8L77 28V68L42 88L7 68V28Z", Tint.Indigo);
            canvas.Line("M7 28L42 8L77 28", Tint.IndigoLight.Alpha(.6f), 2);
        }),
        new("currency_well", 96, 44, (canvas, width, height) =>
        {
            canvas.Fill(Cut.Card(0, 0, width, height, 8), Tint.Well);
            canvas.Line($"M8 {height}H{width - 8}", new SKColor(0x51, 0x47, 0x5c), 2);
        }) { Border = new SpriteBorder(15, 0, 15, 0) },
        new("currency_plus", 36, canvas =>
        {
            canvas.Fill(Cut.Card(2, 2, 32, 32, 6), Tint.Gold);
            canvas.Line("M18 10V26M10 18H26", Tint.Ink, 4);
        }) { Air = 1 },
        new("footer_flash", 114, 126, (canvas, width, height) =>
        {
            canvas.Fill($"M0 0H{width - 12}L{width} 12V{height}H0Z", Chosen);
            canvas.Fill($"M{width / 2 - 30} {height - 6}H{width / 2 + 30}V{height}H{width / 2 - 30}Z", Tint.Gold);
        }) { Air = 1 },
        new("popup_balloon", 120, 72, (canvas, width, height) =>
        {
            canvas.Inked(Cut.Card(0, 0, width, height, 8), Tint.Paper, 2.6f);
            canvas.Line(Cut.Card(6, 6, width - 12, height - 12, 4), Tint.Line, 1.5f);
        }) { Border = new SpriteBorder(18, 18, 18, 18), Air = 6 },
        FooterIcon("home", pictograms, "home"), FooterIcon("units", pictograms, "units"), FooterIcon("summon", pictograms, "letter"),
        FooterIcon("shop", pictograms, "bag"), FooterIcon("friends", pictograms, "friends"), FooterIcon("menu", pictograms, "menu"),
        SideIcon("gifts", pictograms, "gift"), SideIcon("tasks", pictograms, "task"), SideIcon("news", pictograms, "news"),
        SideIcon("panels", pictograms, "calendar"), SideIcon("beginner", pictograms, "flag"),
        SideIcon("mail", pictograms, "letter"), SideIcon("join", pictograms, "friends"), SideIcon("ranking", pictograms, "crown"), SideIcon("records", pictograms, "swords"),
        SideIcon("bag", pictograms, "bag"), SideIcon("more", pictograms, "menu"),
        new("cloud_top", 750, 170, canvas => Clouds(canvas, Bank())) { Air = 0 },
        new("cloud_bottom", 750, 170, canvas => Clouds(canvas, Valley)) { Air = 0 },
    ];

    private static void Edge(SKCanvas canvas, float y, int seed)
    {
        using var edge = new InkBrush { Rough = .12f }.Stroke(seed, (-10, y, 5), (180, y + 1, 9), (400, y - 1, 5),
            (610, y + 1, 8), (760, y, 5));
        canvas.Fill(edge, Tint.Gold);
    }

    private static Piece FooterIcon(string name, Pictograms pictograms, string sign) =>
        new("footer_icon_" + name, 60, canvas => pictograms.Draw(canvas, sign, 1, 1, 58, Pictograms.OnLacquer));

    private static Piece SideIcon(string name, Pictograms pictograms, string sign) =>
        new("home_icon_" + name, 48, canvas =>
            pictograms.Draw(canvas, sign, 3, 3, 42, new(Tint.Indigo, Tint.Paper, name == "gifts" ? Tint.Vermilion : Tint.Gold)));

    /// <summary>The clouds at the lower edge of the screen. They leave the middle free for home's banners.</summary>
    private static readonly CloudBands.Band[] Valley =
    [
        new(-40, 66, 176), new(606, 66, 184), new(-40, 88, 214), new(574, 88, 216), new(-40, 110, 270), new(250, 110, 240), new(530, 110, 260),
        new(-40, 132, 830), new(-40, 154, 830),
    ];

    /// <summary>The clouds at the upper edge of the screen.</summary>
    private static IEnumerable<CloudBands.Band> Bank()
    {
        var random = new Random(12);
        for (int row = 0; row < 5; row++)
            for (int x = -120; x < 760; x += 150 + 70 * row)
                yield return new(x + 90 * random.NextSingle(), row * 22 - 8, 300 - 44 * row + 60 * random.NextSingle());
    }

    private static void Clouds(SKCanvas canvas, IEnumerable<CloudBands.Band> bands) =>
        CloudBands.Draw(canvas, 0, 0, 1, Tint.Paper.Alpha(.92f), Tint.Line.Alpha(.6f), bands);
}
