using SkiaSharp;

namespace Content;

/// <summary>The large words of a battle and the brush strokes behind them.</summary>
public static class Banners
{
    private static readonly BrushWord.Rim Ink = new(7, Tint.Ink), Deep = new(8, Tint.VermilionDark), Night = new(8, Tint.IndigoDark),
        Forest = new(8, Tint.MossDark);

    private static readonly (string Name, float Height, SKColor Colour, int Seed, BrushWord.Rim Rim)[] Words =
    [
        ("start", 120, Tint.Paper, 5, Deep), ("fight", 128, Tint.GoldLight, 6, Deep), ("clear", 128, Tint.GoldLight, 9, Deep),
        ("failed", 120, Tint.Ash, 8, Night), ("victory", 128, Tint.Paper, 11, Deep), ("defeat", 128, Tint.Paper, 7, Night),
        ("draw", 128, Tint.Paper, 8, Ink), ("win", 96, Tint.GoldLight, 3, Deep), ("lose", 96, Tint.Ash, 3, Night),
        ("boss", 128, Tint.VermilionLight, 9, Ink), ("last_boss", 112, Tint.VermilionLight, 4, Ink), ("wave", 84, Tint.Paper, 4, Night),
        ("bonus", 112, Tint.GoldLight, 5, Forest), ("boost", 96, Tint.GoldLight, 3, Deep), ("chain", 96, Tint.Paper, 6, Deep),
        ("follow", 96, Tint.Paper, 7, Night), ("resonance", 96, Tint.GoldLight, 2, Night), ("hurry", 84, Tint.VermilionLight, 8, Ink),
        ("miss", 54, Tint.Ash, 6, Ink), ("pull", 84, Tint.GoldLight, 5, Deep),
        ("rank_up", 108, Tint.GoldLight, 4, Deep), ("ability", 112, Tint.Paper, 5, Night), ("teaches", 54, Tint.GoldLight, 6, Night),
        ("limit", 104, Tint.GoldLight, 7, Ink), ("luck", 98, Tint.GoldLight, 8, Forest), ("floor", 102, Tint.Paper, 9, Deep),
        ("promotion", 84, Tint.GoldLight, 3, Ink), ("challenge", 86, Tint.GoldLight, 4, Deep), ("relegated", 90, Tint.Ash, 5, Night),
        ("promoted", 92, Tint.Paper, 6, Deep), ("glimmax", 100, Tint.GoldLight, 7, Deep), ("reverted", 98, Tint.Paper, 8, Night),
        ("all_clear", 100, Tint.GoldLight, 9, Deep), ("success", 112, Tint.Paper, 2, Night), ("great", 128, Tint.GoldLight, 3, Deep),
        ("super", 128, Tint.GoldLight, 4, Deep), ("joined", 84, Tint.Paper, 5, Deep),
        ("phantom_a", 74, Tint.GoldLight, 6, Deep), ("phantom_b", 74, Tint.Paper, 7, Night), ("phantoms", 82, Tint.GoldLight, 8, Night),
    ];

    public static IEnumerable<Piece> WordsIn(PictureWords words) => Words.Select(word =>
        BrushWord.Make("word_" + word.Name, words["word_" + word.Name], word.Height, word.Colour, word.Seed, word.Rim));

    /// <summary>The numbers of a countdown.</summary>
    public static IEnumerable<Piece> Countdown() => Enumerable.Range(0, 10).Select(number =>
        BrushWord.Make($"count_{number}", number.ToString(), 170, Tint.GoldLight, number, Deep));

    public static IEnumerable<Piece> Sweeps() =>
    [
        Stroke("sweep_vermilion", Tint.Vermilion, 7), Stroke("sweep_indigo", Tint.Indigo, 9), Stroke("sweep_ink", Tint.Ink, 8),
        Stroke("sweep_gold", Tint.Gold, 6),
        new("sweep_cutin", 900, 330, canvas => Sweep.Draw(canvas, 4, 16, 900, 290, 12, Tint.Lacquer, 6)) { Air = 0 },
    ];

    private static Piece Stroke(string name, SKColor colour, int seed) =>
        new(name, 740, 200, canvas => Sweep.Draw(canvas, 18, 16, 694, 168, seed, colour)) { Air = 0 };
}
