using SkiaSharp;

namespace Content;

/// <summary>The tower in the arena's hall. Every second storey has room for the number of a floor.</summary>
internal static class ArenaTower
{
    private const int Storeys = 5;
    private const float Middle = 50, Top = 50, Height = 56.5f;

    public static readonly Piece Piece = new("arena_tower", 100, 300, Paint);

    private static void Paint(SKCanvas canvas)
    {
        canvas.Inked($"M{Middle} 0V14", Tint.Ink, 3);
        canvas.Inked($"M{Middle - 24} 24H{Middle + 24}L{Middle + 33} 300H{Middle - 33}Z", Tint.Paper, 2.2f);
        for (int storey = Storeys - 1; storey >= 0; storey--)
        {
            float middle = Top + storey * Height, half = 26 + 2 * storey;
            if (storey % 2 == 1) canvas.Inked($"M{Middle - 9} {middle - 8}H{Middle + 9}V{middle + 12}H{Middle - 9}Z", Tint.Gold, 1.6f);
            Roof(canvas, middle - 40, half);
        }
        canvas.Inked($"M{Middle - 40} 293H{Middle + 40}V300H{Middle - 40}Z", Tint.Stone, 2);
    }

    private static void Roof(SKCanvas canvas, float top, float half)
    {
        float low = top + 24, narrow = half - 8, wide = half + 14;
        canvas.Inked($"M{Middle - wide} {low - 3}Q{Middle - narrow - 3} {low - 5} {Middle - narrow} {top}H{Middle + narrow}" +
            $"Q{Middle + narrow + 3} {low - 5} {Middle + wide} {low - 3}L{Middle + wide - 5} {low + 2}Q{Middle} {low - 3} {Middle - wide + 5} {low + 2}Z", Tint.Indigo, 2.2f);
        canvas.Line($"M{Middle - narrow + 3} {top + 4}H{Middle + narrow - 3}", Tint.IndigoLight, 1.6f);
    }
}
