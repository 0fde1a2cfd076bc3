using SkiaSharp;

namespace Content;

/// <summary>The decoration behind the head of evolved characters: a wreath that grows with their rarity, and light in its colours.</summary>
public static class Wreath
{
    /// <summary>The radius around a head that is as large as in an icon.</summary>
    public const float Reach = Radius + 14;

    private const float Radius = 55;

    public static void DrawGround(SKCanvas canvas, SKPoint middle, float reach, Ground ground, int rarity)
    {
        var (paper, light, _) = ColoursOf(ground, rarity);
        canvas.Clear(paper);
        for (int ray = 0; ray < 12; ray++)
        {
            using var wedge = Drawing.Shape(FormattableString.Invariant($"M{middle.X} {middle.Y}L{Around(ray * 30 - 7)}L{Around(ray * 30 + 7)}Z"));
            canvas.Fill(wedge, light.Alpha(.75f));
        }

        string Around(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            return FormattableString.Invariant($"{middle.X + reach * cos} {middle.Y + reach * sin}");
        }
    }

    /// <summary>Draws the wreath. With the size 1 it fits a head that is as large as in an icon.</summary>
    public static void Draw(SKCanvas canvas, SKPoint middle, float size, int rarity) => canvas.At(middle.X, middle.Y, size, () =>
    {
        var colour = ColoursOf(Ground.Plain, rarity).Leaves;
        for (int side = -1; side <= 1; side += 2)
            for (int leaf = 0; leaf < Math.Min(rarity, CastMember.Awakened) * 2 - 4; leaf++)
                DrawLeaf(canvas, -90 + side * (86 - leaf * 17), side, colour, 4 / MathF.Sqrt(size));
    });

    private static (SKColor Paper, SKColor Light, SKColor Leaves) ColoursOf(Ground ground, int rarity) => rarity switch
    {
        4 => (Palette.Mix(ground.Main, Palette.White, .35f), Palette.White, Palette.Moss),
        5 => (Palette.Gold, Palette.Mix(Palette.Gold, Palette.White, .55f), Palette.Vermilion),
        6 => (Palette.Mix(Palette.Ink, Palette.Plum, .5f), Palette.Plum, Palette.Gold),
        _ => (Palette.Vermilion, Palette.Gold, Palette.Paper),
    };

    /// <summary>Draws a leaf on the circle around the head.</summary>
    private static void DrawLeaf(SKCanvas canvas, float angle, int side, SKColor colour, float ink)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        canvas.At(Radius * cos, Radius * sin, 1, () =>
        {
            canvas.RotateDegrees(angle + side * -62);
            using var leaf = Drawing.Shape("M-11 0Q0 -9 13 0Q0 9 -11 0Z");
            canvas.Contour(leaf, ink, Palette.Ink);
            canvas.Fill(leaf, colour);
            canvas.Line("M-8 0H8", Palette.Mix(colour, Palette.White, .5f), 1.6f);
        });
    }
}
