using SkiaSharp;

namespace Content;

/// <summary>Pieces that only the arena, the tower, the league and the shop use.</summary>
public static class SideModes
{
    private static readonly SpriteBorder Border = new(18, 18, 18, 18);
    private static readonly SKColor Silver = new(0xb9, 0xbe, 0xc4);

    /// <summary>The two strengths of phantoms.</summary>
    private static readonly (string Name, SKColor Colour, SKColor Light)[] Phantoms = [("a", Tint.Vermilion, Tint.VermilionLight),
        ("b", Tint.Gold, Tint.GoldLight)];

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        Medal("pvp_ranking_number_1st_bg", "1", Tint.Gold, Tint.GoldLight), Medal("pvp_ranking_number_2nd_bg", "2", Silver, Tint.Paper),
        Medal("pvp_ranking_number_3rd_bg", "3", Tint.Copper, Tint.CopperLight),
        Medal("pvp_ranking_number_bg", "", Tint.Indigo, Tint.IndigoLight),
        Medal("text_pvp_ranking_number_bg", "", Tint.Indigo, Tint.IndigoLight),
        .. Phantoms.SelectMany(rank => Phantom(pictograms, rank)),
        Stroke("08_winfude", Tint.Vermilion, 4), Stroke("08_losefude", Tint.Indigo, 5), Stroke("08_drawfude", Tint.Note, 6),
        new("tarnwold2_banner_l_class_cpu", 530, 71, canvas =>
        {
            canvas.Inked(Cut.Card(0, 0, 530, 71, 10), Tint.Indigo, 2.6f);
            canvas.Line(Cut.Card(6, 6, 518, 59, 6), Tint.Gold, 1.8f);
            pictograms.Draw(canvas, "doll", 22, 12, 46, Pictograms.OnLacquer);
            pictograms.Draw(canvas, "doll", 462, 12, 46, Pictograms.OnLacquer);
        }),
        Board("shop_campain_info_bg", Tint.GoldLight, Tint.Gold, 96),
        Board("shop_campain_info_bg02", Tint.VermilionLight, Tint.Vermilion, 96),
        Board("shop_campain_info_line_bg", Tint.GoldLight, Tint.Gold, 42),
        Board("shop_campain_info_line_bg02", Tint.VermilionLight, Tint.Vermilion, 42),
        Board("gasha_bg_04_adj2", Tint.Paper, Tint.Line, 96), Board("gasha_bg_05_adj2", Tint.Page, Tint.Vermilion, 96),
    ];

    private static Piece Medal(string name, string place, SKColor metal, SKColor light) => new(name, 66, 78, canvas =>
    {
        canvas.Inked("M16 44L8 76L21 70L30 78L33 52ZM50 44L58 76L45 70L36 78L33 52Z", Tint.Vermilion, 2.2f);
        canvas.At(4, 0, 1, () =>
        {
            canvas.Inked(Cut.Octagon(58), metal, 2.6f);
            canvas.Line(Cut.Octagon(46, 6), light, 2);
        });
        if (place != "") canvas.Text(place, 33, 42, 36, Tint.Ink, halo: light, haloWidth: 3);
    });

    private static IEnumerable<Piece> Phantom(Pictograms pictograms, (string Name, SKColor Colour, SKColor Light) rank)
    {
        yield return new Piece($"pvp_ph_{rank.Name}_line", 96, 12, (canvas, width, _) =>
        {
            canvas.Fill(Cut.Slant(0, 0, width, 12), rank.Colour);
            canvas.Fill(Cut.Slant(2, 2, width - 4, 3), rank.Light);
        }) { Border = new SpriteBorder(12, 0, 12, 0) };
        foreach (string use in new[] { "info_list_bg", "info_chara_bg" })
            yield return new Piece($"pvp_ph_{rank.Name}_{use}", 120, 120, (canvas, width, height) =>
            {
                canvas.Inked(Cut.Card(0, 0, width, height, 10), Palette.Mix(Tint.Lacquer, rank.Colour, .3f), 2.6f);
                canvas.Line(Cut.Card(5, 5, width - 10, height - 10, 7), rank.Colour, 2.4f);
                if (use == "info_chara_bg") canvas.Line(Cut.Card(10, 10, width - 20, height - 20, 5), rank.Light.Alpha(.5f), 1.4f);
            }) { Border = Border };
        yield return new Piece($"charaicon_pvp_ph_{rank.Name}_effect", 156, canvas =>
        {
            // The area of the portrait stays free.
            using var frame = Drawing.Shape("M-4 -4H160V160H-4Z");
            using var portrait = Drawing.Shape(Cut.Card(24, 24, 108, 108, 8));
            using var around = frame.Op(portrait, SKPathOp.Difference);
            canvas.Within(around, () =>
            {
                foreach (var (reach, colour) in new[] { (21f, Tint.Ink), (17, rank.Colour), (8, rank.Light) }) Aura(canvas, reach, colour);
            });
            canvas.Line(Cut.Card(23, 23, 110, 110, 8), Tint.Ink, 3);
        }) { Air = 2 };
    }

    /// <summary>Draws an aura that bursts out on all sides of a square and rises like fire.</summary>
    private static void Aura(SKCanvas canvas, float reach, SKColor colour)
    {
        const int points = 22;
        var random = new Random(3);
        var outline = new Knot[2 * points];
        for (int i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points + .05f);
            float edge = MathF.Min(60 / MathF.Max(MathF.Abs(cos), MathF.Abs(sin)), 70), far = i % 2 == 1 ? .22f : .6f + .4f * random.NextSingle();
            float rise = i % 2 == 1 ? 0 : reach * (.16f + .06f * MathF.Max(0, -sin));
            outline[i] = new Knot(78 + cos * (edge + reach * far), 80 + sin * (edge + reach * far) - rise, true);
        }
        using var burst = Curve.Closed(outline);
        canvas.Fill(burst, colour);
    }

    private static Piece Stroke(string name, SKColor colour, int seed) =>
        new(name, 620, 170, canvas => Sweep.Draw(canvas, 8, 12, 600, 146, seed, colour)) { Air = 0 };

    private static Piece Board(string name, SKColor face, SKColor edge, float height) => new(name, 96, height, (canvas, width, tall) =>
    {
        canvas.Inked(Cut.Card(0, 0, width, tall, 8), edge, 2.4f);
        canvas.Fill(Cut.Card(3, 3, width - 6, tall - 6, 6), face);
    }) { Border = height > 60 ? Border : new SpriteBorder(15, 12, 15, 12) };
}
