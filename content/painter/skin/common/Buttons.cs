using SkiaSharp;

namespace Content;

/// <summary>Buttons in all their states, and the layers from which the game builds buttons whose colours it sets itself.</summary>
public static class Buttons
{
    /// <summary>What the game multiplies with its button colours: warm and a little dark, which brings them all into our palette.</summary>
    private static readonly SKColor Tinted = new(0xe6, 0xcc, 0xb8);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        Button("button_primary", Card.Primary), Button("button_primary_pressed", Card.Primary.Press()),
        Button("button_secondary", Card.Secondary), Button("button_secondary_pressed", Card.Secondary.Press()),
        Button("button_dark", Card.Dark), Button("button_dark_pressed", Card.Dark.Press()),
        Button("button_gold", Card.Golden), Button("button_green", Card.Green), Button("button_disabled", Card.Disabled),
        IconButton("button_icon", Card.Secondary), IconButton("button_icon_pressed", Card.Secondary.Press()),
        IconButton("button_icon_primary", Card.Primary), IconButton("button_icon_dark", Card.Dark),
        IconButton("button_icon_disabled", Card.Disabled),
        Layer("common_btn_bg", (canvas, width, height) =>
        {
            canvas.Inked(Cut.Card(0, 0, width, height, 10, Card.Fold), Tinted);
            canvas.Line($"M12 2.5H{width - Card.Fold - 2}", Tint.White.Alpha(.7f), 3);
        }),
        Layer("common_btn_pattern", (canvas, width, height) =>
        {
            using var whole = Drawing.Shape(Cut.Card(0, 0, width, height, 10, Card.Fold));
            using var face = Drawing.Shape(Cut.Card(0, 0, width, height - Card.Thickness, 10, Card.Fold));
            using var lip = whole.Op(face, SKPathOp.Difference);
            canvas.Fill(lip, Tint.White);
            canvas.Line(Cut.Inset(0, 0, width, height - Card.Thickness, 8, Card.Fold, 9), Tint.White.Alpha(.55f), 1.5f);
        }),
        Layer("common_btn_shadow", (canvas, width, _) =>
            canvas.Fill($"M{width - 26} 3V27H{width - 3}L{width - 4} 22H{width - 24}Z", Tint.White.Alpha(.35f))),
        Layer("common_btn_frame", (canvas, width, height) =>
        {
            // A breath of shade over the face takes the edge off the pure colours.
            canvas.Fill(Cut.Card(0, 0, width, height - Card.Thickness, 10, Card.Fold), Tint.Shade.Alpha(.22f));
            Cut.Fold(canvas, 0, 0, width, Card.Fold, Tint.Shade);
        }),
        Layer("common_btn_light", (canvas, width, height) =>
        {
            canvas.Line(Cut.Card(1, 1, width - 2, height - 2, 10, Card.Fold), Tint.Gold, 4);
            canvas.Line(Cut.Card(1, 1, width - 2, height - 2, 10, Card.Fold), Tint.GoldLight, 1.6f);
        }),
        Flat("00_button_c", Tint.Indigo, Tint.IndigoLight, Tint.Ink), Flat("00_button_c_off", Tint.Ash, Tint.AshDark, Tint.AshDark),
        Round("button_back", pictograms, "back"), Round("button_help", pictograms, "question"), Round("button_close", pictograms, "no"),
        Round("button_data", pictograms, "down"), Round("button_sweep", pictograms, "brush"), Round("button_move", pictograms, "door"), Round("button_book", pictograms, "book"), Round("button_again", pictograms, "cycle"),
        Arrow("button_next", pictograms, 1), Arrow("button_previous", pictograms, -1),
        .. Switches(),
    ];

    private static Piece Button(string name, Card card) =>
        new(name, 150, 102, (canvas, width, height) => card.Draw(canvas, width, height)) { Border = Card.Border, Air = 6 };

    private static Piece IconButton(string name, Card card) =>
        new(name, 90, 90, (canvas, width, height) => card.Draw(canvas, width, height, Card.SmallFold))
            { Border = Card.SmallBorder, Air = 6 };

    private static Piece Layer(string name, Action<SKCanvas, float, float> paint) => new(name, 150, 102, paint)
        { Border = Card.Border, Air = 6 };

    /// <summary>The plain button of the battle menu.</summary>
    private static Piece Flat(string name, SKColor face, SKColor edge, SKColor ink) => new(name, 120, 72, (canvas, width, height) =>
    {
        canvas.Inked(Cut.Card(0, 0, width, height, 10), face, 2.6f, ink);
        canvas.Line($"M14 3H{width - 14}", edge.Alpha(.8f), 2.4f);
        canvas.Line(Cut.Card(6, 6, width - 12, height - 12, 6), edge.Alpha(.5f), 1.5f);
    }) { Border = new SpriteBorder(20, 20, 20, 20), Air = 6 };

    private static Piece Round(string name, Pictograms pictograms, string sign) => new(name, 72, canvas =>
    {
        canvas.Inked(Cut.Octagon(72), Tint.Line);
        canvas.At(0, 0, 1, () => canvas.Fill(Cut.Octagon(72, 0, 5), Tint.Paper));
        canvas.Line(Cut.Octagon(60, 6, 5), Tint.Note.Alpha(.4f), 1.5f);
        pictograms.Draw(canvas, sign, 18, 15.5f, 36, new(Tint.Ink, Tint.Paper, Tint.Vermilion));
    }) { Air = 6 };

    private static Piece Arrow(string name, Pictograms pictograms, int side) => new(name, 54, 90, canvas =>
    {
        if (side < 0) canvas.Scale(-1, 1, 27, 0);
        canvas.Inked("M0 10Q3 3 10 0H30L54 42V48L30 90H10Q3 87 0 80Z", Tint.Line);
        canvas.Fill("M0 10Q3 3 10 0H30L54 42L30 83H10Q3 80 0 73Z", Tint.Paper);
        pictograms.Draw(canvas, "next", 6, 24, 36, new(Tint.Ink, Tint.Paper, Tint.Gold));
    }) { Air = 6 };

    /// <summary>Sliding switches: for options, and for normal or hard missions.</summary>
    private static IEnumerable<Piece> Switches()
    {
        yield return Track("00_off", 108, Tint.Ash, Tint.AshDark);
        yield return Track("00_on", 108, Tint.Moss, Tint.MossDark);
        yield return Track("05_switch_bl", 192, Tint.Indigo, Tint.IndigoDark);
        yield return Track("05_switch_red", 192, Tint.Vermilion, Tint.VermilionDark);
        yield return Knob("switch_knob", Tint.Paper, Tint.Line);
        yield return Knob("05_botan", Tint.GoldLight, Tint.Gold);
        yield return Knob("05_botan_bl", Tint.Paper, Tint.IndigoLight);
    }

    private static Piece Track(string name, float length, SKColor colour, SKColor deep) => new(name, length, 48, (canvas, width, height) =>
    {
        canvas.Inked(Cut.Card(0, 0, width, height, 14), deep, 2.6f);
        canvas.Fill(Cut.Card(0, 5, width, height - 5, 14), colour);
    }) { Border = new SpriteBorder(24, 0, 24, 0), Air = 6 };

    private static Piece Knob(string name, SKColor face, SKColor side) => new(name, 54, canvas =>
    {
        canvas.Inked(Cut.Octagon(54), side, 2.6f);
        canvas.Fill(Cut.Octagon(54, 0, 5), face);
        canvas.Fill(Cut.Diamond(27, 24, 16, 20), side);
    }) { Air = 6 };
}
