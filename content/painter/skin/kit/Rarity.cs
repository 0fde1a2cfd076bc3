using SkiaSharp;

namespace Content;

/// <summary>How rare something is. This is shown by the colour of its frame, and always by a row of marks, too.</summary>
public sealed record Rarity(SKColor Frame, SKColor Light, SKColor Dark, SKColor Corner)
{
    public const int Highest = 9, Legend = 90;

    private static readonly Dictionary<int, Rarity> Ranks = new()
    {
        [1] = new(new SKColor(0xa4, 0x93, 0x7a), new SKColor(0xd8, 0xcb, 0xb2), new SKColor(0x6e, 0x5f, 0x4b), default),
        [2] = new(new SKColor(0x7f, 0x9b, 0x4d), new SKColor(0xc4, 0xd6, 0x9a), Tint.MossDark, default),
        [3] = new(new SKColor(0x4f, 0x78, 0xae), new SKColor(0xa9, 0xc3, 0xe4), Tint.IndigoDark, default),
        [4] = new(new SKColor(0x8b, 0x62, 0xa0), new SKColor(0xcd, 0xb2, 0xda), Tint.PlumDark, new SKColor(0xcd, 0xb2, 0xda)),
        [5] = new(Tint.Copper, Tint.CopperLight, Tint.CopperDark, Tint.CopperLight),
        [6] = new(Tint.Gold, new SKColor(0xfb, 0xe6, 0xae), Tint.GoldDark, Tint.GoldLight),
        [7] = new(Tint.Gold, new SKColor(0xff, 0xf3, 0xcf), Tint.VermilionDark, Tint.GoldLight) { Inlay = Tint.Vermilion },
        [8] = new(Tint.Gold, new SKColor(0xc9, 0xe6, 0xe2), Tint.IndigoDark, Tint.GoldLight) { Inlay = Tint.Indigo },
        [9] = new(Tint.Paper, new SKColor(0xff, 0xf3, 0xcf), Tint.VermilionDark, Tint.Gold) { Inlay = Tint.Vermilion },
        [Legend] = new(Tint.Lacquer, Tint.GoldLight, Tint.GoldDark, Tint.Gold) { Inlay = Tint.Gold },
    };

    /// <summary>The colour of a second line around the frame, for the highest ranks.</summary>
    public SKColor Inlay { get; private init; }

    public static IEnumerable<int> All => Ranks.Keys;

    public static Rarity Of(int rank) => Ranks[rank];

    public const float Thickness = 9;

    /// <summary>Draws only the frame, which is open in the middle.</summary>
    public void DrawFrame(SKCanvas canvas, float width, float height)
    {
        using var outside = Drawing.Shape(Cut.Card(0, 0, width, height, 9));
        using var inside = Drawing.Shape(Window(width, height));
        using var hidden = Drawing.Shape($"M-20 -20H{width + 20}V{height + 20}H-20Z");
        using var visible = hidden.Op(inside, SKPathOp.Difference);
        canvas.Within(visible, () =>
        {
            canvas.Inked(outside, Frame, 2.6f);
            canvas.Line($"M9 2H{width - 9}M2 9V{height - 9}", Light, 2.6f);
            if (Inlay != default) canvas.Line(Cut.Card(4.5f, 4.5f, width - 9, height - 9, 6), Inlay, 3);
        });
        canvas.Line(Window(width, height), Dark, 2);
        if (Corner != default) Corners(canvas, width, height);
    }

    public static string Window(float width, float height) =>
        Cut.Card(Thickness, Thickness, width - 2 * Thickness, height - 2 * Thickness, 5);

    private void Corners(SKCanvas canvas, float width, float height)
    {
        float size = Inlay == default && Frame != Tint.Gold ? 16 : 22;
        foreach (var (x, y, right, down) in new[] { (0f, 0f, 1, 1), (width, 0, -1, 1), (0, height, 1, -1), (width, height, -1, -1) })
        {
            canvas.Inked(
                $"M{x + right * 5} {y + down * 5}H{x + right * size}L{x + right * (size - 7)} {y + down * (size - 7)}L{x + right * 5} {y + down * size}Z",
                Corner, 1.2f, Dark);
            if (Inlay != default) canvas.Circle(x + right * 9.5f, y + down * 9.5f, 3, Inlay == Tint.Gold ? Tint.Vermilion : Inlay);
        }
    }

    /// <summary>Draws a row of one to seven marks on a dark strip, around a middle point.</summary>
    public static void Marks(SKCanvas canvas, float x, float y, int count, SKColor colour, SKColor light, SKColor strip)
    {
        float half = count * 6.5f + 6;
        canvas.Inked($"M{x - half + 6} {y - 9}H{x + half - 6}L{x + half} {y}L{x + half - 6} {y + 9}H{x - half + 6}L{x - half} {y}Z", strip,
            1.2f);
        for (int i = 0; i < count; i++) Mark(canvas, x + (i - (count - 1) / 2f) * 13, y, 7, colour, light);
    }

    public static void Mark(SKCanvas canvas, float x, float y, float size, SKColor colour, SKColor light)
    {
        canvas.Fill(Cut.Diamond(x, y, size * 1.44f, size * 2), colour);
        canvas.Fill($"M{x} {y - size}V{y}H{x - size * .72f}Z", light);
    }
}
