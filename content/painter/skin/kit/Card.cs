using SkiaSharp;

namespace Content;

/// <summary>A button cut from card, with a folded upper right corner and a lip that shows its thickness.</summary>
public sealed record Card(SKColor Face, SKColor Side, SKColor Underside, SKColor Inset)
{
    public const float Thickness = 7, Fold = 24, SmallFold = 18;

    /// <summary>The parts on each side that aren't stretched.</summary>
    public static readonly SpriteBorder Border = new(36, 36, 36, 36), SmallBorder = new(30, 30, 30, 30);

    public static readonly Card Primary = new(Tint.Vermilion, Tint.VermilionDark, Tint.VermilionLight, Tint.Paper) { Shiny = true };
    public static readonly Card Secondary = new(Tint.Paper, Tint.Line, Tint.Shade, Tint.Note);
    public static readonly Card Dark = new(Tint.Indigo, Tint.IndigoDark, Tint.IndigoLight, Tint.Paper) { Shiny = true };
    public static readonly Card Golden = new(Tint.Gold, Tint.GoldDark, Tint.GoldLight, Tint.GoldDark) { Shiny = true };
    public static readonly Card Green = new(Tint.Moss, Tint.MossDark, Tint.MossLight, Tint.Paper) { Shiny = true };
    public static readonly Card Pine = new(Tint.Pine, Tint.PineDark, Tint.PineLight, Tint.Paper) { Shiny = true };
    public static readonly Card Stone = new(Tint.Stone, Tint.StoneDark, Tint.StoneLight, Tint.Paper) { Shiny = true };
    public static readonly Card Disabled = new(Tint.Ash, Tint.Ash, Tint.Ash, Tint.AshDark) { Idle = true };

    // The game halves the brightness of disabled buttons, so that all papers look like the same dark stone.
    public static readonly Card Spent = Disabled with { Face = Tint.StoneLight, Side = Tint.StoneLight, Inset = Tint.Paper };

    /// <summary>Whether the card has a bright edge on the side of the light.</summary>
    public bool Shiny { get; init; }

    /// <summary>Whether the card is flat, without ink and fold, since it can't be pressed.</summary>
    public bool Idle { get; init; }

    public bool Pressed { get; init; }

    /// <summary>Returns the same card pushed down: lower, darker, and without its lip.</summary>
    public Card Press() => this with { Pressed = true, Shiny = false, Face = Palette.Mix(Face, Side, .35f), Underside = Face };

    public void Draw(SKCanvas canvas, float width, float height, float fold = Fold)
    {
        float lip = Idle || Pressed ? 0 : Thickness, top = Pressed ? 4 : 0;
        height -= top;
        canvas.At(0, top, 1, () =>
        {
            canvas.Inked(Cut.Card(0, 0, width, height, 10, fold), Side, Idle ? 1.6f : 3, Idle ? Tint.AshDark : Tint.Ink);
            canvas.Fill(Cut.Card(0, 0, width, height - lip, 10, fold), Face);
            if (Shiny) canvas.Line($"M12 2.5H{width - fold - 2}", Underside.Alpha(.8f), 3);
            canvas.Line(Cut.Inset(0, 0, width, height - lip, 8, fold, 9), Inset.Alpha(Shiny ? .5f : .45f), 1.5f);
            if (!Idle) Cut.Fold(canvas, 0, 0, width, fold, Underside);
        });
    }
}
