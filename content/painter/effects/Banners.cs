using SkiaSharp;

namespace Content;

/// <summary>The great words of a battle and the strokes they are stamped on.</summary>
public static class Banners
{
    private static readonly BrushWord.Rim Ink = new(7, Tint.Ink), Deep = new(8, Tint.VermilionDark), Night = new(8, Tint.IndigoDark);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        BrushWord.Make("word_victory", "VICTORY", 128, Tint.Paper, 11, Deep),
        BrushWord.Make("word_defeat", "DEFEAT", 128, Tint.Paper, 7, Night),
        BrushWord.Make("word_draw", "DRAW", 128, Tint.Paper, 8, Ink), BrushWord.Make("word_start", "START!", 120, Tint.Paper, 5, Deep),
        BrushWord.Make("word_boss", "BOSS", 128, Tint.VermilionLight, 9, Ink),
        BrushWord.Make("word_wave", "WAVE", 84, Tint.Paper, 4, Night),
        BrushWord.Make("word_miss", "MISS", 54, Tint.Ash, 6, Ink), BrushWord.Make("word_win", "WIN", 96, Tint.GoldLight, 3, Deep),
        BrushWord.Make("word_lose", "LOSE", 96, Tint.Ash, 3, Night),
        Stroke("sweep_vermilion", Tint.Vermilion, 7), Stroke("sweep_indigo", Tint.Indigo, 9), Stroke("sweep_ink", Tint.Ink, 8),
        Stroke("sweep_gold", Tint.Gold, 6),
        new("sweep_cutin", 900, 330, canvas => Sweep.Draw(canvas, 4, 16, 900, 290, 12, Tint.Lacquer, 6)) { Air = 0 },
    ];

    private static Piece Stroke(string name, SKColor colour, int seed) =>
        new(name, 740, 200, canvas => Sweep.Draw(canvas, 18, 16, 694, 168, seed, colour)) { Air = 0 };
}
