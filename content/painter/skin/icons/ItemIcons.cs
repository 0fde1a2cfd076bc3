using SkiaSharp;

namespace Content;

/// <summary>Everything that players can own or win: large for gifts and rewards, small next to numbers, and medium for calendars.</summary>
public static class ItemIcons
{
    private const float Large = 96, Small = 36, Calendar = 60, FindScale = 2;

    /// <summary>A token, which looks like a coin. All of them have the same size and differ in their metal and stamp.</summary>
    private sealed record Coin(SKColor Metal, SKColor Light, SKColor Dark, string Stamp);

    private static readonly Coin Copper = new(Tint.Copper, Tint.CopperLight, Tint.CopperDark, "leaf");
    private static readonly Coin Silver = new(new(0xb9, 0xbe, 0xc4), Tint.Paper, new(0x5b, 0x60, 0x6b), "swords");
    private static readonly Coin Red = new(Tint.Vermilion, Tint.VermilionLight, Tint.VermilionDark, "crown");

    /// <summary>The tokens of single events in the order of their numbers, starting from 1: lanterns, the ferry, leaves, feathers, fireworks, tea.</summary>
    private static readonly Coin[] Limited =
    [
        new(Tint.Plum, Tint.PlumLight, Tint.PlumDark, "lantern"), new(new(0x5f, 0x9e, 0xa8), new(0xc9, 0xe6, 0xe2), new(0x24, 0x50, 0x5c), "boat"),
        new(Tint.Moss, Tint.MossLight, Tint.MossDark, "maple"), new(Tint.Paper, Tint.White, Tint.Vermilion, "crane"),
        new(Tint.Indigo, Tint.IndigoLight, Tint.GoldLight, "burst"), new(Tint.Lacquer, Tint.Note, Tint.Gold, "bag"),
    ];

    /// <summary>Some tokens are requested with more than one spelling.</summary>
    private static readonly (string Name, Coin Coin)[] Coins =
    [
        ("tolve_mar_coin_icon", Copper), ("tolve_mar_coin_icon_01", Copper), ("tolvemar_coin_icon_01", Copper),
        ("trials_coin_icon", Silver), ("tarnwold_coin_icon", Red), ("tarnwold_coin_icon02", Red),
        .. Limited.SelectMany((coin, index) => new[] { ($"tolve_mar_coin_icon_limited_{index + 1:D3}", coin), ($"tolvemar_coin_icon_limited_{index + 1:D3}", coin) }),
    ];

    /// <summary>
    /// The colours of sealed letters in the order of their numbers, starting from 1: the paper, the sign on the seal, and the seal. Only the last letter has a
    /// red seal, which its ticket is known for.
    /// </summary>
    private static readonly Pictograms.Colours[] Letters =
    [
        new(Tint.Paper, Tint.GoldLight, Tint.Indigo), new(Tint.GoldLight, Tint.GoldLight, Tint.VermilionDark),
        new(new(0xa9, 0xc3, 0xe4), Tint.GoldLight, Tint.IndigoDark), new(new(0xc4, 0xd6, 0x9a), Tint.Paper, Tint.MossDark),
        new(new(0xcd, 0xb2, 0xda), Tint.GoldLight, Tint.PlumDark), new(new(0x5a, 0x50, 0x62), Tint.GoldLight, Tint.Vermilion),
    ];

    /// <summary>The colours of lottery tickets: the strip at the top, its hole, and the picture.</summary>
    private static readonly Pictograms.Colours[] Slips =
    [
        new(Tint.Vermilion, Tint.Ink, Tint.Gold), new(Tint.Indigo, Tint.Ink, Tint.Vermilion), new(Tint.Moss, Tint.Ink, Tint.Gold),
        new(Tint.Plum, Tint.Ink, Tint.Gold),
    ];

    /// <summary>The stamps on the tokens of single events.</summary>
    public static IEnumerable<string> LimitedStamps => Limited.Select(coin => coin.Stamp);

    public static IEnumerable<Piece> All(Pictograms pictograms)
    {
        var growth = new Pictograms.Colours(Tint.Moss, Tint.Ink, Tint.GoldLight);
        var power = new Pictograms.Colours(Tint.Gold, Tint.Ink, Tint.GoldLight);

        yield return Thing("exp_icon", Small, "leaf", growth);
        yield return Thing("stamina_icon", Small, "bolt", power);
        yield return Thing("item_stamina_icon", Large, "bolt", power);
        foreach (var (size, kind) in new[] { (Large, "item_"), (Small, ""), (Calendar, "sb_item_") })
        {
            bool besideNumbers = kind == "";
            yield return Thing(kind + "jewel_icon", besideNumbers ? 40 : size, "bead", growth);
            yield return Thing(kind + "money_icon", size, "coin", growth);
            yield return Thing(kind + "friendpoint_icon", size, "knot", growth);
            yield return Thing(kind + "skip_icon", size, "pass", growth);
            for (int i = 0; i < Letters.Length; i++)
                yield return Thing($"{(besideNumbers ? "gasha_ticket_icon" : kind + "ticket")}_{i + 1:D4}", size, "sealed-letter", Letters[i]);
            for (int i = 0; i < Slips.Length; i++)
                yield return Thing($"{(besideNumbers ? "lottery_ticket_icon" : kind + "lottery_ticket")}_{i + 1:D4}", size, "slip", Slips[i]);
            foreach (var (name, coin) in Coins) yield return Money(kind + name, size, coin);
        }
        yield return Thing("ticket_icon", Small, "sealed-letter", Letters[0]);
        yield return Thing("tolvemar_points_icon", Small, "seal", new(Tint.Vermilion, Tint.Paper, Tint.Copper));
        for (int pack = 1; pack <= 6; pack++) yield return BeadPack(pack);

        yield return Frame("item_frame", Tint.Line, Tint.Shade);
        yield return Frame("item_frame_dark", Tint.Lacquer, Tint.Gold);
        yield return new Piece("item_bg", Large, Large, (canvas, width, height) =>
        {
            canvas.Fill(Cut.Card(0, 0, width, height, 8), Tint.Page);
            canvas.Fill($"M{width} {height * .25f}V{height - 8}Q{width - 3} {height - 3} {width - 8} {height}H8Z", Tint.Shade.Alpha(.7f));
        }) { Border = new SpriteBorder(18, 18, 18, 18) };

        // The cards that units drop in a battle: common ones by rarity, then one for each use.
        for (int rank = 1; rank <= Rarity.Highest; rank++)
            yield return Find(rank, Rarity.Of(rank), canvas => Rarity.Mark(canvas, 30, 46, 11, Tint.Gold, Tint.GoldLight));
        string[] uses = ["scroll", "sunrise", "coins", "plus", "burst", "spellbook", "leaf", "knot", "question", "bead"];
        for (int i = 0; i < uses.Length; i++)
        {
            string use = uses[i];
            yield return Find(Rarity.Legend + i, Rarity.Of(i % 7 + 1), canvas =>
                pictograms.Draw(canvas, use, 16, 32, 28, new(Tint.Indigo, Tint.Paper, Tint.Gold)));
        }

        Piece Thing(string name, float size, string sign, Pictograms.Colours colours) =>
            new(name, size, canvas => pictograms.DrawThing(canvas, sign, size * .07f, size * .07f, size * .86f,
                colours, size > 50 ? 3 : 1.8f));

        Piece Money(string name, float size, Coin coin) => new(name, size, canvas => canvas.At(0, 0, size / 48, () =>
        {
            canvas.Inked("M24 3A21 21 0 1 1 23.9 3Z", coin.Metal, size > 50 ? 1.6f : 2.2f);
            canvas.Line("M9 17A17 17 0 0 1 24 7", coin.Light, 3);
            canvas.Line("M24 8A16 16 0 1 1 23.9 8Z", coin.Dark.Alpha(.5f), 1.4f);
            pictograms.Draw(canvas, coin.Stamp, 13.5f, 13.5f, 21, new(coin.Dark, coin.Metal, coin.Dark));
        }));

        Piece BeadPack(int pack) => new($"item_jewel_icon_{pack:D2}", Large, canvas =>
        {
            (float X, float Y, float Size)[] places = pack == 1 ? [(-5, -5, 106)]
                : [(24, 26, 48), (8, 40, 40), (48, 40, 40), (28, 8, 40), (4, 16, 30), (62, 16, 30)];
            foreach (var (x, y, size) in places.Take(pack).Reverse()) pictograms.DrawThing(canvas, "bead", x, y, size, growth, 2.2f);
        });
    }

    private static Piece Frame(string name, SKColor colour, SKColor line) => new(name, Large, Large, (canvas, width, height) =>
    {
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 8), Tint.Ink, 6.5f);
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 8), colour, 3.6f);
        canvas.Line(Cut.Card(6, 6, width - 12, height - 12, 5), line, 1.4f);
    }) { Border = new SpriteBorder(18, 18, 18, 18) };

    /// <summary>A letter with a ribbon in the colour of its rarity. It is drawn at twice the size, since results show it larger than the field does.</summary>
    private static Piece Find(int number, Rarity rarity, Action<SKCanvas> sign) =>
        new($"00_IconNinfuda_r{number:D2}", 60 * FindScale, 78 * FindScale, canvas =>
    {
        canvas.Scale(FindScale);
        canvas.Inked(Cut.Card(2, 4, 56, 72, 7), rarity.Frame, 2.8f);
        canvas.Fill(Cut.Card(7, 9, 46, 62, 4), Tint.Paper);
        canvas.Fill("M7 16H53V24H7Z", rarity.Frame);
        canvas.Line("M7 16H53M7 24H53", rarity.Dark, 1.4f);
        canvas.Inked("M30 20L16 10V30ZM30 20L44 10V30Z", rarity.Light, 1.8f, rarity.Dark);
        sign(canvas);
    }) { Air = 6 };
}
