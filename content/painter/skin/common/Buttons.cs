using SkiaSharp;

namespace Content;

/// <summary>Buttons in all their states.</summary>
public static class Buttons
{
    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        Button("button_primary", Card.Primary), Button("button_primary_pressed", Card.Primary.Press()),
        Button("button_secondary", Card.Secondary), Button("button_secondary_pressed", Card.Secondary.Press()),
        Button("button_dark", Card.Dark), Button("button_dark_pressed", Card.Dark.Press()),
        Button("button_gold", Card.Golden), Button("button_green", Card.Pine), Button("button_green_pressed", Card.Pine.Press()),
        Button("button_disabled", Card.Disabled), Button("button_secondary_disabled", Card.Spent),
        Button("button_primary_disabled", Card.Spent), Button("button_green_disabled", Card.Spent), Button("button_dark_disabled", Card.Spent),
        IconButton("button_icon", Card.Secondary), IconButton("button_icon_pressed", Card.Secondary.Press()),
        IconButton("button_icon_primary", Card.Primary), IconButton("button_icon_dark", Card.Dark),
        IconButton("button_icon_disabled", Card.Spent),
        .. DyedButtons.All(),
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

    /// <summary>Sliding switches for options, and for normal or hard missions.</summary>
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
