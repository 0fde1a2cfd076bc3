using SkiaSharp;

namespace Content;

/// <summary>The faces of the large buttons on the home screen, each with a view of its mode.</summary>
public static class ModeButtons
{
    public const float Width = 390, Height = 156;
    public const int Air = 6;

    private static readonly Dictionary<string, Card> Cards = new()
    {
        ["story"] = Card.Primary, ["event"] = Card.Golden, ["trial"] = Card.Dark, ["tower"] = Card.Green,
        ["arena"] = new Card(Tint.Copper, Tint.CopperDark, Tint.CopperLight, Tint.Paper) { Shiny = true },
        ["league"] = new Card(Tint.Plum, Tint.PlumDark, Tint.PlumLight, Tint.Paper) { Shiny = true },
    };

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        new("home_mode_closed", Width, Height, canvas =>
        {
            using var card = Drawing.Shape(Cut.Card(0, 0, Width, Height, 10, Card.Fold));
            canvas.Fill(card, Tint.Lacquer.Alpha(.66f));
            canvas.Within(card, () =>
            {
                foreach (var (from, to) in new[] { ("M-10 20", $"L{Width + 10} 118"), ("M-10 130", $"L{Width + 10} 32") })
                {
                    canvas.Line(from + to, Tint.Ink, 15);
                    canvas.Line(from + to, Tint.Shade, 10);
                    canvas.Line(from + to, Tint.Line, 2);
                }
            });
            canvas.At(Width / 2, Height / 2, 1, () =>
            {
                canvas.Inked("M0 -45A45 45 0 1 1 -.1 -45Z", Tint.Vermilion, 3);
                canvas.Line("M0 -37A37 37 0 1 1 -.1 -37Z", Tint.VermilionLight, 2);
                pictograms.Draw(canvas, "lock", -23, -25, 46, new(Tint.Paper, Tint.Vermilion, Tint.Gold));
            });
        }) { Air = Air },
    ];

    /// <summary>Draws a card with a scene on the right. Towards the left, where the name is shown, the card's own colour covers the scene.</summary>
    public static SKBitmap Draw(string mode, SKBitmap scene) => new Piece(mode, Width, Height, canvas =>
    {
        var card = Cards[mode];
        card.Draw(canvas, Width, Height);
        using var face = Drawing.Shape(Cut.Card(4, 4, Width - 8, Height - Card.Thickness - 8, 7, Card.Fold - 2));
        using var cover = SKShader.CreateLinearGradient(new(40, 0), new(240, 40), [card.Face, card.Face.Alpha(.75f), card.Face.Alpha(0)], [0, .45f, 1], SKShaderTileMode.Clamp);
        canvas.Within(face, () =>
        {
            canvas.DrawBitmap(scene, 0, 0, SKSamplingOptions.Default);
            canvas.Fill(face, cover);
        });
        canvas.Line(Cut.Card(4, 4, Width - 8, Height - Card.Thickness - 8, 7, Card.Fold - 2), card.Underside, 2);
        Cut.Fold(canvas, 0, 0, Width, Card.Fold, card.Underside);
    }) { Air = Air }.Draw();
}
