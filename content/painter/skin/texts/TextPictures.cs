using SkiaSharp;

namespace Content;

/// <summary>Pictures that carry words. Each language has its own, so they are loaded one by one and not from an atlas.</summary>
public static class TextPictures
{
    private static readonly BrushWord.Rim Ink = new(6, Tint.Ink), PaperRim = new(2, Tint.Paper);

    /// <summary>Where a player stands in the league's season.</summary>
    private static readonly (string Name, string Text, SKColor Colour)[] League =
    [
        ("tarnwold2_academy_txt", "School of the League", Tint.Moss), ("tarnwold2_training_time_txt", "Practice season", Tint.Indigo),
        ("tarnwold2_qualifier_league_txt", "Qualifying season", Tint.Copper),
        ("tarnwold2_vossrel_league_txt", "Final season", Tint.Vermilion),
        ("tarnwold2_reach_tier_s_level_10_txt", "Tier S, level 10 reached", Tint.Plum),
        ("tarnwold2_qualified_for_vossrel_league_txt", "Qualified for the final", Tint.Vermilion),
        ("tarnwold2_badge_vossrel_txt", "Finalist", Tint.Vermilion), ("tarnwold2_badge_vossrel_qualifier_txt", "Qualifier", Tint.Copper),
        ("tarnwold2_badge_vossrel_not_participated_txt", "Did not take part", Tint.AshDark),
        ("tarnwold_icon_grade_training_grounds", "Training ground", Tint.Moss),
    ];

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        IconText("06_Auto_on", "Auto", Card.Golden, Tint.Ink), IconText("06_Auto_off", "Auto", Card.Secondary, Tint.Ink),
        .. Enumerable.Range(0, 3).SelectMany(Player),
        BrushWord.Make("06_Icon_Boss", "BOSS", 40, Tint.Vermilion, 4, Ink, PaperRim),
        BrushWord.Make("ani_Hits", "HITS", 60, Tint.Paper, 6, new BrushWord.Rim(7, Tint.VermilionDark)),
        new("critical_txt", 390, 110, canvas =>
        {
            Sweep.Draw(canvas, 8, 12, 372, 82, 9, Tint.Vermilion);
            canvas.At(42, 22, 1, () => Word(canvas, "CRITICAL!", 56, 5, Tint.GoldLight, Tint.Ink, 8));
        }) { Air = 0 },
        .. Toggle("console_auto_ninjutsu", pictograms, "scroll"), .. Toggle("console_auto_secret_techniques", pictograms, "burst"),
        .. Toggle("console_auto_latent_skill", pictograms, "flame"),
        Rule("mission_constraint_continue", pictograms, "heart", "ban"), Rule("mission_constraint_solo", pictograms, "person", null),
        Rule("mission_constraint_multi", pictograms, "friends", null),
        Note("charadetail_limit_break_txt", "Can break its limit", Tint.Vermilion),
        Note("charadetail_glimmax_awaken_txt", "Can reach Glimmax", new(0x3f, 0x86, 0x94)),
        Note("charadetail_reversion_txt", "Can be reverted", Tint.Plum),
        Awaken("charadetail_awaken_r06", 6, Tint.Gold, Tint.GoldLight), Awaken("charadetail_awaken_r07", 7, Tint.Gold, Tint.GoldLight),
        Awaken("charadetail_awaken_r07_glimmax", 7, new(0x6f, 0xb8, 0xc4), Tint.Paper),
        Awaken("charadetail_awaken_r07_legendary", 7, Tint.Vermilion, Tint.GoldLight),
        new("prize_acquired_txt", 104, 64, canvas =>
        {
            canvas.RotateDegrees(-9, 52, 32);
            canvas.Line(Cut.Card(8, 12, 88, 40, 6), Tint.Vermilion, 4);
            canvas.Text("Won", 52, 42, 30, Tint.Vermilion);
        }) { Air = 0 },
        .. Titles("home_title_", [("story", "MISSIONS"), ("event", "EVENTS"), ("trial", "TRIALS"), ("arena", "ARENA"),
            ("tower", "TOWER"), ("league", "LEAGUE")]),
        BrushWord.Make("pvp_result_victory_txt", "VICTORY", 100, Tint.Paper, 11, Ink),
        BrushWord.Make("pvp_result_defeat_txt", "DEFEAT", 100, Tint.Paper, 7, Ink),
        BrushWord.Make("pvp_result_draw_txt", "DRAW", 100, Tint.Paper, 8, Ink),
        .. League.Select(note => Note(note.Name, note.Text, note.Colour)),
        Badge("footer_badge_sale", "Sale", Tint.Vermilion), Badge("footer_badge_new", "New", Tint.Moss),
        Badge("footer_badge_offer", "Offer", Tint.Gold),
        Badge("help_txt", "Help", Tint.Indigo),
    ];

    private static void Word(SKCanvas canvas, string text, float height, int seed, SKColor colour, SKColor rim, float width)
    {
        var (word, _) = Lettering.Write(text, height, seed, dry: 2);
        canvas.Contour(word, width, rim);
        canvas.Fill(word, colour);
        word.Dispose();
    }

    private static Piece IconText(string name, string text, Card card, SKColor ink) => new(name, 90, canvas =>
    {
        card.Draw(canvas, 90, 90, Card.SmallFold);
        canvas.Text(text, 45, 54, 28, ink);
    }) { Air = 6 };

    /// <summary>A player's number or place, once for the plate and once small for above a head.</summary>
    private static IEnumerable<Piece> Player(int index)
    {
        var player = new[] { Tint.Vermilion, Tint.Indigo, Tint.Moss }[index];
        var place = new[] { Tint.Gold, new SKColor(0xb9, 0xbe, 0xc4), Tint.Copper }[index];
        string rank = new[] { "1ST", "2ND", "3RD" }[index];
        yield return BrushWord.Make($"06_{index + 1}p", $"{index + 1}P", 34, player, 3, Ink, PaperRim);
        yield return BrushWord.Make($"06_{index + 1}P_s", $"{index + 1}P", 24, player, 3, Ink, PaperRim);
        yield return BrushWord.Make("06_" + rank.ToLowerInvariant(), rank, 34, place, 3, Ink, PaperRim);
        yield return BrushWord.Make($"06_{rank.ToLowerInvariant()}_s", rank, 24, place, 3, Ink, PaperRim);
    }

    private static Piece[] Toggle(string name, Pictograms pictograms, string sign) =>
    [
        new(name + "_on", 60, canvas => pictograms.DrawThing(canvas, sign, 4, 4, 52, new(Tint.Vermilion, Tint.Paper, Tint.Gold), 2.4f)),
        new(name + "_off", 60, canvas => pictograms.Draw(canvas, sign, 4, 4, 52, new(Tint.Line, Tint.Paper, Tint.Shade))),
    ];

    private static Piece Rule(string name, Pictograms pictograms, string sign, string corner) => new(name, 48, canvas =>
    {
        canvas.Inked(Buttons.Octagon(48), Tint.Lacquer, 2, Tint.Gold);
        pictograms.Draw(canvas, sign, 9, 8, 30, Pictograms.OnLacquer);
        if (corner != null) ListIcons.Corner(canvas, pictograms, corner, 27, 27, 20, Tint.Vermilion);
    });

    private static Piece Note(string name, string text, SKColor colour) =>
        new(name, MathF.Ceiling(Print.Width(text, 20)) + 36, 34, (canvas, width, _) =>
    {
        canvas.Fill(Cut.Slant(0, 0, width, 34), colour);
        canvas.Text(text, width / 2, 24, 20, Tint.Paper);
    });

    private static Piece Awaken(string name, int count, SKColor colour, SKColor light) => new(name, 190, 30, canvas =>
    {
        Rarity.Marks(canvas, count * 6.5f + 8, 15, count, colour, light, Tint.Ink);
        canvas.Text("to learn", count * 13 + 60, 22, 20, Tint.Ink);
    });

    private static IEnumerable<Piece> Titles(string prefix, (string Name, string Text)[] titles) =>
        titles.Select(title => BrushWord.Make(prefix + title.Name, title.Text, 44, Tint.Paper, 7, Ink));

    private static Piece Badge(string name, string text, SKColor colour)
    {
        float width = MathF.Ceiling(Print.Width(text, 20)) + 24;
        return new Piece(name, width, 30, canvas =>
        {
            canvas.Inked(Cut.Card(0, 0, width, 30, 7), colour, 2);
            canvas.Text(text, width / 2, 22, 20, colour == Tint.Gold ? Tint.Ink : Tint.Paper);
        });
    }
}
