using SkiaSharp;

namespace Content;

/// <summary>
/// The signs of the attributes: a flame for fire (shin), a leaf for wood (gi), a wave for water (tai), a sun for light (yu) and a moon for dark (chi).
/// </summary>
public static class Attributes
{
    private static readonly (string Name, SKColor Colour, SKColor Light, string Sign)[] Kinds =
    [
        ("shin", Tint.Vermilion, Tint.VermilionLight,
            "M24 7C27 15 36 18 35 29C34.5 37 29 41 24 41C18 41 13 37 13 30C13 25 16 22 17 17C20 19 21 21 21 24C24 20 25 14 24 7Z"),
        ("gi", Tint.Moss, Tint.MossLight, "M10 38C8 20 20 9 39 9C41 27 30 39 15 36L23 25L12 33Z"),
        ("tai", Tint.Indigo, Tint.IndigoLight,
            "M7 27C12 14 26 8 37 16C40 19 40 24 36 26C34 21 29 21 27 25C25 31 32 34 41 31C36 40 20 42 12 36C9 34 7 31 7 27Z"),
        ("yu", Tint.Gold, Tint.GoldLight, "M24 6L28 18L40 14L32 24L40 34L28 30L24 42L20 30L8 34L16 24L8 14L20 18Z"),
        ("chi", Tint.Plum, Tint.PlumLight, "M29 7C19 10 15 19 18 28C21 36 30 39 38 35C34 42 25 44 17 40C8 35 5 25 10 16C14 9 22 6 29 7Z"),
        ("mu", Tint.AshDark, Tint.Ash, "M24 13A11 11 0 1 1 23.9 13ZM24 19A5 5 0 1 0 24.1 19Z"),
    ];

    public static IEnumerable<Piece> All(Pictograms pictograms)
    {
        foreach (var (name, _, _, _) in Kinds)
        {
            yield return new Piece("00_IcomZokuseiLarge_" + name, 60, canvas => Draw(canvas, name, 0, 0, 60));
            if (name != "mu") yield return new Piece("06_IcomZokusei_" + name, 36, canvas => Draw(canvas, name, 0, 0, 36));
        }
        yield return new Piece("attribute_frame", 66, canvas =>
            canvas.Line("M33 3L54 11L63 33L54 55L33 63L12 55L3 33L12 11Z", Tint.GoldLight, 3));
    }

    public static void Draw(SKCanvas canvas, string name, float x, float y, float size)
    {
        var (_, colour, light, sign) = Kinds.First(kind => kind.Name == name);
        canvas.At(x, y, size / 48, () =>
        {
            canvas.Inked("M24 1L40 7L47 24L40 41L24 47L8 41L1 24L8 7Z", colour, 2);
            canvas.Line("M9 9L24 3L39 8", light, 2);
            canvas.At(4.3f, 4.3f, .82f, () => canvas.Fill(sign, name == "yu" ? Tint.Ink : Tint.Paper));
        });
    }
}
