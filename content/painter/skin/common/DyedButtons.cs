using SkiaSharp;

namespace Content;

/// <summary>
/// The layers of buttons whose colours the game sets itself. They look like all other buttons. The pattern is half transparent, so that a bright colour and its
/// dark companion look like one dyed paper.
/// </summary>
public static class DyedButtons
{
    /// <summary>The share of the pattern's colour on the face.</summary>
    public const float Depth = .5f;

    private const float Fold = Card.Fold;

    /// <summary>The game's colours are multiplied with these. The darker ones lose half of their green: orange turns to vermilion, and grey to stone.</summary>
    public static readonly SKColor Light = new(0xff, 0xe0, 0xd9), Dark = new(0xff, 0x80, 0x73), Cardboard = new(0xeb, 0xcd, 0xa0);

    public static IEnumerable<Piece> All() =>
    [
        Layer("common_btn_bg", (canvas, width, height) => canvas.Inked(Cut.Card(0, 0, width, height, 10, Fold), Light)),
        Layer("common_btn_pattern", (canvas, width, height) =>
        {
            // The fold shows the paper's bright underside.
            using var fold = Drawing.Shape($"M{width - Fold} 0V{Fold}H{width}Z");
            using var front = Front(width, height);
            using var face = front.Op(fold, SKPathOp.Difference);
            using var lip = Lip(width, height);
            canvas.Fill(face, Dark.Alpha(Depth));
            canvas.Fill(fold, Dark.Alpha(.2f));
            canvas.Fill(lip, Dark);
        }),
        Layer("common_btn_shadow", (canvas, width, height) =>
        {
            using var lip = Lip(width, height);
            canvas.Fill(lip, Tint.White.Alpha(.3f));
            canvas.Line($"M{width - Fold} 1V{Fold}H{width - 1}", Tint.White.Alpha(.8f), 2);
        }),
        Layer("common_btn_frame", (canvas, width, height) =>
        {
            canvas.Line($"M12 2.5H{width - Fold - 2}", Tint.Paper.Alpha(.4f), 3);
            canvas.Line(Cut.Inset(0, 0, width, height - Card.Thickness, 8, Fold, 9), Tint.Paper.Alpha(.5f), 1.5f);
            float left = width - Fold;
            canvas.Fill($"M{left} 0V{Fold}H{width}L{width - 1} {Fold + 3}H{left - 2}V3Z", Tint.Ink.Alpha(.28f));
            canvas.Fill($"M{left} 0V{Fold}H{width}Z", Tint.Paper.Alpha(.15f));
            canvas.Line($"M{left} 0V{Fold - 3}Q{left} {Fold} {left + 3} {Fold}H{width}", Tint.Ink, 2);
        }),
        Layer("common_btn_light", (canvas, width, height) =>
        {
            string rim = Cut.Card(1, 1, width - 2, height - 2, 10, Fold);
            canvas.Line(rim, Tint.Gold, 4);
            canvas.Line(rim, Tint.GoldLight, 1.6f);
        }),
        .. Choices(),
    ];

    /// <summary>
    /// The choices of a list. The game's grey turns them to plain cardboard, its yellow to gold. They have no fold, since many are shown side by side.
    /// </summary>
    private static IEnumerable<Piece> Choices()
    {
        var border = new SpriteBorder(20, 20, 20, 20);
        yield return new("choice_face", 90, 78, (canvas, width, height) => canvas.Inked(Cut.Card(0, 0, width, height, 9), Cardboard, 2.4f))
            { Border = border, Air = 6 };
        yield return new("choice_lip", 90, 78, (canvas, width, height) =>
        {
            using var whole = Drawing.Shape(Cut.Card(0, 0, width, height, 9));
            using var front = Drawing.Shape(Cut.Card(0, 0, width, height - 6, 9));
            using var lip = whole.Op(front, SKPathOp.Difference);
            canvas.Fill(lip, Cardboard);
        }) { Border = border, Air = 6 };
        yield return new("choice_rim", 90, 78, (canvas, width, height) =>
        {
            canvas.Line(Cut.Card(1, 1, width - 2, height - 2, 9), Tint.Gold, 4);
            canvas.Line(Cut.Card(1, 1, width - 2, height - 2, 9), Tint.GoldLight, 1.6f);
        }) { Border = border, Air = 6 };
    }

    private static SKPath Front(float width, float height) => Drawing.Shape(Cut.Card(0, 0, width, height - Card.Thickness, 10, Fold));

    private static SKPath Lip(float width, float height)
    {
        using var whole = Drawing.Shape(Cut.Card(0, 0, width, height, 10, Fold));
        using var front = Front(width, height);
        return whole.Op(front, SKPathOp.Difference);
    }

    private static Piece Layer(string name, Action<SKCanvas, float, float> paint) => new(name, 150, 102, paint) { Border = Card.Border, Air = 6 };
}
