using SkiaSharp;

namespace Content;

/// <summary>Pictures with words. Each language has its own, so they are loaded one by one and not from an atlas.</summary>
public static class TextPictures
{
    private static readonly BrushWord.Rim Ink = new(6, Tint.Ink), PaperRim = new(2, Tint.Paper);

    /// <summary>Notes on a coloured strip. Their names are also the keys of their words.</summary>
    private static readonly (string Name, SKColor Colour)[] Notes =
    [
        ("charadetail_limit_break_txt", Tint.Indigo), ("charadetail_glimmax_awaken_txt", new(0x3f, 0x86, 0x94)),
        ("charadetail_reversion_txt", Tint.Plum),
        ("tarnwold2_academy_txt", Tint.Moss), ("tarnwold2_training_time_txt", Tint.Indigo), ("tarnwold2_qualifier_league_txt", Tint.Copper),
        ("tarnwold2_vossrel_league_txt", Tint.Vermilion), ("tarnwold2_reach_tier_s_level_10_txt", Tint.Plum),
        ("tarnwold2_qualified_for_vossrel_league_txt", Tint.Vermilion), ("tarnwold2_badge_vossrel_txt", Tint.Vermilion),
        ("tarnwold2_badge_vossrel_qualifier_txt", Tint.Copper), ("tarnwold2_badge_vossrel_not_participated_txt", Tint.AshDark),
        ("tarnwold_icon_grade_training_grounds", Tint.Moss),
    ];

    private static readonly (string Name, SKColor Colour)[] Badges =
    [
        ("new_txt", Tint.Vermilion), ("clear_txt", Tint.Moss), ("perfect_txt", Tint.Gold),
        ("footer_badge_sale", Tint.Vermilion), ("footer_badge_offer", Tint.Gold), ("help_txt", Tint.Indigo),
    ];

    /// <summary>The captions of tickets, on the buttons of the letters that they open.</summary>
    private static readonly string[] Tickets = ["gasha_ticket_txt_1", "gasha_ticket_txt_2", "gasha_ticket_txt_3", "gasha_ticket_txt_4"];

    /// <summary>The signs of the kinds of achievements, by the kinds' numbers.</summary>
    private static readonly (int Kind, string Sign, SKColor Colour)[] Achievements =
    [
        (1, "lantern", Tint.Moss), (2, "flag", Tint.Moss), (3, "scroll", Tint.Indigo), (4, "crown", Tint.Plum), (5, "sunrise", Tint.Vermilion),
        (6, "cards", Tint.Copper), (7, "cards", Tint.Indigo), (8, "cards", Tint.Plum), (9, "hourglass", Tint.Copper), (10, "cards", Tint.Vermilion),
        (11, "boat", Tint.Vermilion),
    ];

    private static readonly string[] HomeTitles = ["story", "event", "trial", "arena", "tower", "league"];

    public static IEnumerable<Piece> All(Pictograms pictograms, PictureWords words) =>
    [
        IconText("06_Auto_on", words["06_auto"], Card.Golden), IconText("06_Auto_off", words["06_auto"], Card.Secondary),
        .. Enumerable.Range(0, 3).SelectMany(Player),
        new("06_Icon_Boss", 48, 108, canvas =>
        {
            // A small seal above the boss's head. The gauge at the top shows his name. The picture stands on the head, so its lower part is empty.
            canvas.Inked(Cut.Octagon(44, 2), Tint.Vermilion, 2.6f);
            pictograms.Draw(canvas, "crown", 9, 9, 30, new(Tint.GoldLight, Tint.VermilionDark, Tint.Paper));
        }) { Air = 0 },
        BrushWord.Make("ani_Hits", words["word_hits"], 40, Tint.Paper, 6, new BrushWord.Rim(5, Tint.VermilionDark)),
        Critical(words["word_critical"]),
        .. Toggle("console_auto_ninjutsu", pictograms, "scroll"), .. Toggle("console_auto_secret_techniques", pictograms, "burst"),
        .. Toggle("console_auto_latent_skill", pictograms, "flame"),
        Rule("mission_constraint_continue", pictograms, "heart", "ban"), Rule("mission_constraint_solo", pictograms, "person", null),
        Rule("mission_constraint_multi", pictograms, "friends", null),
        new("beginner_sign", 60, canvas =>
        {
            canvas.Inked(Cut.Octagon(60), Tint.Gold, 2.6f);
            pictograms.Draw(canvas, "leaf", 16, 5, 28, new(Tint.Moss, Tint.Paper, Tint.GoldLight));
            canvas.Text(words["beginner_sign"], 30, 48, 18, Tint.Ink);
        }),
        Awaken("charadetail_awaken_r06", words, 6, Tint.Gold, Tint.GoldLight),
        Awaken("charadetail_awaken_r07", words, 7, Tint.Gold, Tint.GoldLight),
        Awaken("charadetail_awaken_r07_glimmax", words, 7, new(0x6f, 0xb8, 0xc4), Tint.Paper),
        Awaken("charadetail_awaken_r07_legendary", words, 7, Tint.Vermilion, Tint.GoldLight),
        new("prize_acquired_txt", 104, 64, canvas =>
        {
            string[] lines = words["prize_acquired_txt"].Split(' ');
            float size = lines.Length == 1 ? 24 : 20;
            canvas.RotateDegrees(-9, 52, 32);
            canvas.Fill(Cut.Card(8, 9, 88, 46, 6), Tint.Paper); // it covers other text
            canvas.Line(Cut.Card(8, 9, 88, 46, 6), Tint.Vermilion, 4);
            for (int i = 0; i < lines.Length; i++) canvas.Text(lines[i], 52, 32 + size * (i - lines.Length / 2f + .85f), size, Tint.Vermilion);
        }) { Air = 0 },
        .. HomeTitles.Select(mode => BrushWord.Make("home_title_" + mode, words["home_title_" + mode], 44, Tint.Paper, 7, Ink)),
        BrushWord.Make("pvp_result_victory_txt", words["word_victory"], 100, Tint.Paper, 11, Ink),
        BrushWord.Make("result_climbed_txt", words["word_climbed"], 76, Tint.Paper, 9, Ink),
        BrushWord.Make("pvp_result_defeat_txt", words["word_defeat"], 100, Tint.Paper, 7, Ink),
        BrushWord.Make("pvp_result_draw_txt", words["word_draw"], 100, Tint.Paper, 8, Ink),
        .. Achievements.Select(kind => new Piece($"achievements_category_{kind.Kind}", 84, canvas =>
        {
            canvas.Inked(Cut.Octagon(84), Tint.Gold, 2.6f);
            canvas.Fill(Cut.Octagon(74, 5), kind.Colour);
            canvas.Line("M10 25L25 10H59", Palette.Mix(kind.Colour, Tint.Paper, .4f), 2.4f);
            pictograms.Draw(canvas, kind.Sign, 18, 18, 48, new(Tint.Paper, kind.Colour, Tint.GoldLight));
        })),
        Letter("story_letter_txt", words["story_letter_txt"]),
        .. Notes.Select(note => Note(note.Name, words[note.Name], note.Colour)),
        .. Badges.Select(badge => Badge(badge.Name, words[badge.Name], badge.Colour)),
        .. Tickets.Select(ticket => Caption(ticket, words[ticket])),
    ];

    /// <summary>Returns the plates above the prizes of a lottery, by their rank. Rank 0 is the consolation prize.</summary>
    public static IEnumerable<Piece> Prizes(PictureWords words) => Enumerable.Range(0, 6).Select(rank => new Piece($"prize_head_plate_{rank:D2}", 420, 60, canvas =>
    {
        SKColor[] colours = [Tint.Moss, Tint.Vermilion, Tint.Indigo, Tint.Copper, Tint.Plum, Tint.Note];
        var colour = colours[rank];
        canvas.Inked("M30 12H390L372 34L390 58H30L48 34Z", Palette.Mix(colour, Tint.Ink, .45f), 2.6f);
        canvas.Inked("M62 0H358V46H62Z", colour, 2.6f);
        canvas.Line("M70 6H350M70 40H350", rank == 1 ? Tint.Gold : Palette.Mix(colour, Tint.Paper, .45f), 1.8f);
        foreach (float x in new[] { 84f, 336 }) Rarity.Mark(canvas, x, 23, 8, Tint.Gold, Tint.GoldLight);
        canvas.Text(words[$"prize_{rank}"], 210, 33, 28, Tint.Paper);
    }));

    /// <summary>A letter from a story, on the paper that it was written on.</summary>
    private static Piece Letter(string name, string text)
    {
        const float Width = 628, Height = 188, Line = 52;
        string[] lines = text.Split('\n');
        return new Piece(name, Width, Height, canvas =>
        {
            canvas.Inked(Cut.Card(0, 0, Width, Height, 10), Tint.Paper, 3);
            canvas.Line($"M{Width / 2} 4V{Height - 4}", Tint.Shade, 2); // the fold
            foreach (var (place, line) in lines.Index())
            {
                float y = Height / 2 + (place - (lines.Length - 1) / 2f) * Line;
                canvas.Line($"M28 {y + 22}H{Width - 28}", Tint.Line, 1.5f);
                canvas.Text(line, Width / 2, y + 12, MathF.Min(32, 32 * (Width - 70) / Print.Width(line, 32)), Tint.Ink, bold: false);
            }
        }) { Air = 6 };
    }

    private static Piece Critical(string text)
    {
        var (word, width) = Lettering.Write(text, 34, 5, dry: 2);
        return new Piece("critical_txt", MathF.Ceiling(width) + 60, 66, canvas =>
        {
            Sweep.Draw(canvas, 5, 7, width + 48, 50, 9, Tint.Vermilion);
            canvas.At(28, 14, 1, () =>
            {
                canvas.Contour(word, 6, Tint.Ink);
                canvas.Fill(word, Tint.GoldLight);
            });
        }) { Air = 0 };
    }

    private static Piece IconText(string name, string text, Card card) => new(name, 90, canvas =>
    {
        card.Draw(canvas, 90, 90, Card.SmallFold);
        canvas.Text(text, 45, 54, MathF.Min(28, 28 * 64 / Print.Width(text, 28)), Tint.Ink);
    }) { Air = 6 };

    /// <summary>Returns a player's number and place, each in one size for the plate and a smaller one for above the head.</summary>
    private static IEnumerable<Piece> Player(int index)
    {
        var player = new[] { Tint.Vermilion, Tint.Indigo, Tint.Moss }[index];
        var place = new[] { Tint.Gold, new SKColor(0xb9, 0xbe, 0xc4), Tint.Copper }[index];
        string rank = new[] { "06_1st", "06_2nd", "06_3rd" }[index];
        yield return BrushWord.Make($"06_{index + 1}p", $"{index + 1}P", 34, player, 3, Ink, PaperRim);
        yield return BrushWord.Make($"06_{index + 1}P_s", $"{index + 1}P", 24, player, 3, Ink, PaperRim);
        yield return Place(rank, 54);
        yield return Place(rank + "_s", 34);

        Piece Place(string name, float size) => new(name, size, canvas =>
        {
            canvas.Inked(Cut.Octagon(size), Tint.Lacquer, size / 16, place); // dark, since the number is in front of a golden ring
            canvas.Text($"{index + 1}", size * .5f, size * .75f, size * .72f, place);
        });
    }

    private static Piece[] Toggle(string name, Pictograms pictograms, string sign) =>
    [
        new(name + "_on", 60, canvas => pictograms.DrawThing(canvas, sign, 4, 4, 52, new(Tint.Vermilion, Tint.Paper, Tint.Gold), 2.4f)),
        new(name + "_off", 60, canvas => pictograms.Draw(canvas, sign, 4, 4, 52, new(Tint.Line, Tint.Paper, Tint.Shade))),
    ];

    private static Piece Rule(string name, Pictograms pictograms, string sign, string corner) => new(name, 48, canvas =>
    {
        canvas.Inked(Cut.Octagon(48), Tint.Lacquer, 2, Tint.Gold);
        pictograms.Draw(canvas, sign, 9, 8, 30, Pictograms.OnLacquer);
        if (corner != null) pictograms.DrawSeal(canvas, corner, 27, 27, 20, Tint.Vermilion);
    });

    private static Piece Note(string name, string text, SKColor colour) =>
        new(name, MathF.Ceiling(Print.Width(text, 20)) + 36, 34, (canvas, width, _) =>
    {
        canvas.Fill(Cut.Slant(0, 0, width, 34), colour);
        canvas.Text(text, width / 2, 24, 20, Tint.Paper);
    });

    private static Piece Awaken(string name, PictureWords words, int count, SKColor colour, SKColor light)
    {
        string text = words["charadetail_awaken"];
        float marks = count * 13 + 16, width = Print.Width(text, 20);
        return new Piece(name, MathF.Ceiling(marks + width) + 8, 30, canvas =>
        {
            Rarity.Marks(canvas, marks / 2, 15, count, colour, light, Tint.Ink);
            canvas.Text(text, marks + 4 + width / 2, 22, 20, Tint.Ink);
        });
    }

    private static Piece Caption(string name, string text)
    {
        const float Width = 310, Size = 34, Most = 290;
        return new Piece(name, Width, 48, canvas => canvas.Text(text, Width / 2, 36, MathF.Min(Size, Size * Most / Print.Width(text, Size)), Tint.Ink));
    }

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
