using SkiaSharp;

namespace Content;

/// <summary>Everything around a unit's portrait: background, frame, rarity.</summary>
public static class UnitFrames
{
    private const float Size = 126;
    private static readonly SpriteBorder Border = new(30, 30, 30, 30);

    private static readonly (string Suffix, SKColor Colour, SKColor Light, SKColor Strip) Plain = ("", Tint.Gold, Tint.GoldLight, Tint.Ink),
        Glimmering = ("_glimmax", new SKColor(0x6f, 0xb8, 0xc4), new SKColor(0xd8, 0xf4, 0xf2), Tint.IndigoDark),
        Legendary = ("_legendary", Tint.Vermilion, Tint.GoldLight, Tint.VermilionDark);

    public static IEnumerable<Piece> All(Pictograms pictograms)
    {
        foreach (int rank in Rarity.All)
        {
            var rarity = Rarity.Of(rank);
            yield return new Piece($"charaicon_r{rank:D2}", Size, Size, rarity.DrawFrame) { Border = Border };
            yield return new Piece($"charaicon_r{rank:D2}_bg", Size, Size, (canvas, width, height) =>
                Background(canvas, width, height, rarity)) { Border = Border };
        }
        for (int rank = 1; rank <= 7; rank++)
        {
            yield return Marks($"charaicon_r{rank:D2}_txt", rank, Plain);
            yield return Marks($"filter_btn_r{rank:D2}_txt", rank, Plain);
            yield return Marks($"sb_r{rank:D2}_txt", rank, Plain);
        }
        foreach (int rank in new[] { 6, 7 })
        {
            yield return Marks($"charaicon_r{rank:D2}_txt_glimmax", rank, Glimmering);
            yield return Marks($"charaicon_r{rank:D2}_txt_legendary", rank, Legendary);
        }
        yield return Marks("filter_btn_r06_glimmax_txt", 6, Glimmering);
        yield return Marks("filter_btn_r07_txt_glimmax", 7, Glimmering);
        yield return Marks("filter_btn_r07_txt_legendary", 7, Legendary);

        yield return Star("reality_icon", Tint.Gold, Tint.GoldLight, Tint.Ink);
        yield return Star("reality_icon_blank", Tint.Note, Tint.Note, Tint.Ink);
        yield return Star("reality_icon_glimmax", Glimmering.Colour, Glimmering.Light, Tint.Ink);
        yield return Star("reality_icon_legendary", Legendary.Colour, Legendary.Light, Tint.GoldDark);

        yield return new Piece("unit_empty", Size, canvas => Empty(canvas, Size, Size));
        yield return new Piece("unit_add", Size, canvas =>
        {
            Empty(canvas, Size, Size);
            pictograms.Draw(canvas, "plus", 39, 39, 48, new(Tint.Note, Tint.Paper, Tint.Gold));
        });
        yield return new Piece("unit_unknown", Size, canvas =>
        {
            Empty(canvas, Size, Size);
            pictograms.Draw(canvas, "question", 33, 31, 60, new(Tint.Note, Tint.Paper, Tint.Gold));
        });
        yield return new Piece("unit_selected", Size, Size, (canvas, width, height) =>
        {
            canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 9), Tint.Ink, 9);
            canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 9), Tint.Gold, 5);
            canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 9), Tint.GoldLight, 1.8f);
        }) { Border = Border, Air = 6 };
        yield return new Piece("unit_value_bg", 96, 30, (canvas, width, height) =>
            canvas.Fill(Cut.Card(0, 0, width, height, 4), Tint.Lacquer.Alpha(.85f)))
            { Border = new SpriteBorder(9, 9, 9, 9), Air = 1 };
        yield return Fullness("unit_very", Tint.Vermilion, Tint.GoldLight, Tint.Paper);
        yield return Fullness("unit_very2", Tint.Gold, Tint.Paper, Tint.VermilionDark);
        // The mark of a unit that has all abilities: a seal with four marks that form one.
        yield return new Piece("unit_ability_max", 48, canvas =>
        {
            canvas.Inked(Cut.Octagon(48), Tint.Indigo, 2.4f);
            canvas.Line(Cut.Octagon(38, 5), Tint.GoldLight, 1.6f);
            foreach (var (x, y) in new[] { (24f, 14.5f), (24, 33.5f), (15.5f, 24), (32.5f, 24) }) Rarity.Mark(canvas, x, y, 7, Tint.Gold, Tint.GoldLight);
        });
        // The ornament of the rarest frames: a crest at the top, and a leaf at each lower corner.
        yield return new Piece("unit_decoration", Size, canvas =>
        {
            canvas.Inked("M39 6L51 -2L63 -9L75 -2L87 6L75 11H51Z", Tint.Vermilion, 1.8f, Tint.VermilionDark);
            Rarity.Mark(canvas, 63, 2, 9, Tint.Gold, Tint.GoldLight);
            foreach (int side in new[] { 0, 1 })
            {
                canvas.Save();
                if (side == 1) canvas.Concat(SKMatrix.CreateScale(-1, 1, Size / 2, 0));
                canvas.Inked("M-4 96L7 104V119L22 130H-4Z", Tint.Vermilion, 1.8f, Tint.VermilionDark);
                canvas.Fill("M0 107L5 111V121L12 126H0Z", Tint.GoldLight);
                canvas.Restore();
            }
        }) { Air = 12 };
        yield return new Piece("unit_source", 42, canvas =>
        {
            canvas.Inked(Cut.Octagon(42), Tint.Paper, 2.2f);
            pictograms.Draw(canvas, "lens", 8, 8, 26, Pictograms.OnPaper);
        });
        yield return new Piece("unit_dark", Size, Size, static (canvas, width, height) => canvas.Fill(Cut.Card(0, 0, width, height, 9), Tint.Lacquer.Alpha(.85f))) { Border = Border };
        yield return new Piece("unit_legend", 60, 30, canvas =>
        {
            canvas.Inked("M0 15L12 4H48L60 15L48 26H12Z", Tint.Vermilion, 1.6f, Tint.GoldDark);
            canvas.Fill(Cut.Diamond(30, 15, 14, 18), Tint.GoldLight);
        });
    }

    private static Piece Fullness(string name, SKColor ground, SKColor rim, SKColor word) => new(name, 48, canvas =>
    {
        canvas.Inked(Cut.Octagon(48), ground, 2.4f);
        canvas.Line(Cut.Octagon(38, 5), rim, 1.6f);
        canvas.Text("MAX", 24, 30, 17, word);
    });

    private static void Background(SKCanvas canvas, float width, float height, Rarity rarity)
    {
        using var window = Drawing.Shape(Rarity.Window(width, height));
        canvas.Fill(window, rarity.Light);
        canvas.Within(window, () => canvas.Fill($"M{width} {height * .2f}V{height}H0V{height * .86f}Z",
            Palette.Mix(rarity.Light, rarity.Frame, .35f)));
    }

    private static void Empty(SKCanvas canvas, float width, float height)
    {
        canvas.Fill(Cut.Card(0, 0, width, height, 9), Tint.Ink.Alpha(.16f));
        using var dashes = SKPathEffect.CreateDash([12, 8], 0);
        using var paint = new SKPaint { Color = Tint.Note.Alpha(.7f), IsAntialias = true, Style = SKPaintStyle.Stroke,
            StrokeWidth = 2.4f, PathEffect = dashes };
        using var rim = Drawing.Shape(Cut.Card(4, 4, width - 8, height - 8, 7));
        canvas.DrawPath(rim, paint);
    }

    private static Piece Marks(string name, int count, (string, SKColor Colour, SKColor Light, SKColor Strip) look) =>
        new(name, count * 13 + 12, 18, canvas => Rarity.Marks(canvas, count * 6.5f + 6, 9, count, look.Colour, look.Light, look.Strip));

    private static Piece Star(string name, SKColor colour, SKColor light, SKColor rim) => new(name, 24, 30, canvas =>
    {
        canvas.Inked(Cut.Diamond(12, 15, 21, 28), colour, 2, rim);
        canvas.Fill("M12 1V15H1.5Z", light);
    });
}
