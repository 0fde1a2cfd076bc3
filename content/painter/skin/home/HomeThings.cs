using SkiaSharp;

namespace Content;

/// <summary>The things on the home screen besides its buttons.</summary>
public static class HomeThings
{
    private const float Width = 540, Reach = 262, Depth = 48, Lip = 20;

    private static readonly SKColor Wood = new(0xe2, 0xbd, 0x84), Plank = new(0xd3, 0xa8, 0x6c), Side = new(0x9a, 0x6a, 0x41);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        new("home_turntable", Width, 2 * Depth + Lip, Turntable) { Air = 12 },
        new("home_turntable_rail", Width, 2 * Depth + Lip, Rail) { Air = 12 },
        new("home_guide", 102, 108, Guide) { Air = 6 },
        new("tower_sign", 54, Tower),
    ];

    /// <summary>Draws the revolving stage with the team. Arrows on its rim show that it can be turned.</summary>
    private static void Turntable(SKCanvas canvas, float width, float height)
    {
        float x = width / 2;
        canvas.Fill(Disc(x + 8, Depth + Lip + 4, Reach + 4, Depth), Tint.Ink.Alpha(.25f));
        canvas.Inked($"M{x - Reach} {Depth}V{Depth + Lip}A{Reach} {Depth} 0 0 0 {x + Reach} {Depth + Lip}V{Depth}A{Reach} {Depth} 0 0 0 {x - Reach} {Depth}Z", Side, 3);
        for (int i = -9; i <= 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * .165f);
            canvas.Line($"M{x + Reach * sin} {Depth + Depth * cos + 3}V{Depth + Lip + Depth * cos - 2}", Tint.Ink.Alpha(.3f), 2);
        }
        using var face = Drawing.Shape(Disc(x, Depth, Reach, Depth));
        canvas.Fill(face, Tint.Paper);
        using var top = Drawing.Shape(Disc(x, Depth - 1, Reach - 4, Depth - 2));
        canvas.Fill(top, Wood);
        canvas.Within(top, () =>
        {
            for (int i = -8; i < 8; i += 2)
                canvas.Fill($"M{x + i * 30} 0H{x + (i + 1) * 30}L{x + (i + 1) * 40} {2 * Depth}H{x + i * 40}Z", Plank);
        });
        canvas.Line(Disc(x, Depth, Reach * .8f, Depth * .78f), Tint.Paper.Alpha(.75f), 3);
        Arrow(canvas, x, 1);
        Arrow(canvas, x, -1);
    }

    /// <summary>Draws the front edge of the stage, in front of the cards. It hides that their pictures end in a straight line.</summary>
    private static void Rail(SKCanvas canvas, float width, float height)
    {
        const float Rise = 18;
        float x = width / 2;
        canvas.Inked($"M{x - Reach} {Depth}A{Reach} {Depth - Rise} 0 0 0 {x + Reach} {Depth}V{Depth + Lip}" +
            $"A{Reach} {Depth} 0 0 1 {x - Reach} {Depth + Lip}Z", Side, 3);
        for (int i = -9; i <= 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * .165f);
            canvas.Line($"M{x + Reach * sin} {Depth + (Depth - Rise) * cos + 3}V{Depth + Lip + Depth * cos - 2}", Tint.Ink.Alpha(.3f), 2);
        }
        canvas.Line($"M{x - Reach + 4} {Depth + 3}A{Reach - 4} {Depth - Rise} 0 0 0 {x + Reach - 4} {Depth + 3}", Tint.Paper.Alpha(.75f), 3);
    }

    private static void Arrow(SKCanvas canvas, float x, int side)
    {
        SKPoint At(float turn, float ring) => new(x + side * Reach * ring * MathF.Sin(turn), Depth + Depth * ring * MathF.Cos(turn));
        var (from, to, tip) = (At(.62f, .9f), At(1.36f, .9f), At(1.66f, .9f));
        var (outer, inner) = (At(1.34f, 1.0f), At(1.34f, .78f));
        canvas.Line($"M{from.X} {from.Y}A{Reach * .9f} {Depth * .9f} 0 0 {(side > 0 ? 0 : 1)} {to.X} {to.Y}", Tint.Vermilion, 8);
        canvas.Fill($"M{outer.X} {outer.Y}L{tip.X} {tip.Y}L{inner.X} {inner.Y}Z", Tint.Vermilion);
    }

    private static string Disc(float x, float y, float reach, float depth) =>
        $"M{x - reach} {y}A{reach} {depth} 0 1 1 {x + reach} {y}A{reach} {depth} 0 1 1 {x - reach} {y}Z";

    /// <summary>Draws the board of a signpost, whose right end points out of the picture.</summary>
    private static void Guide(SKCanvas canvas)
    {
        canvas.Inked("M10 0H74L102 54L74 108H10Q4 104 0 98V10Q4 4 10 0Z", Tint.GoldDark, 3);
        canvas.Fill("M10 0H74L102 50L74 100H10Q4 97 0 91V10Q4 4 10 0Z", Tint.Gold);
        canvas.Line("M14 7H70L93 50L70 93H14Q9 92 7 86V14Q9 9 14 7Z", Tint.GoldLight, 2);
    }

    private static void Tower(SKCanvas canvas)
    {
        for (int floor = 0; floor < 3; floor++)
        {
            float half = 12 + 4 * floor, y = 14 + 14 * floor;
            canvas.Fill($"M{27 - half * .62f} {y}H{27 + half * .62f}V{y + 12}H{27 - half * .62f}Z", Tint.Indigo);
            canvas.Fill(Cut.Roof(27, y, half + 4, 9), Tint.Indigo);
        }
        canvas.Line("M27 0V8", Tint.Indigo, 3);
        canvas.Fill("M22 54V44Q27 39 32 44V54Z", Tint.Gold);
    }
}
