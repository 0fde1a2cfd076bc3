using SkiaSharp;

namespace Content;

/// <summary>The colours that all drawings share, by name, and functions to mix them.</summary>
public static class Palette
{
    public static readonly SKColor Ink = new(0x2a, 0x20, 0x29), Paper = new(0xf1, 0xe4, 0xc8), White = new(0xff, 0xfa, 0xf0);
    public static readonly SKColor Vermilion = new(0xd8, 0x43, 0x2b), Indigo = new(0x34, 0x50, 0x7f), Gold = new(0xdf, 0xa6, 0x3a);
    public static readonly SKColor Moss = new(0x74, 0x83, 0x3f), Plum = new(0x65, 0x49, 0x6f), Celadon = new(0xa9, 0xc0, 0xa4);
    public static readonly SKColor Fur = new(0xc9, 0x8f, 0x3e), Straw = new(0xdc, 0xb2, 0x62), Grey = new(0x8d, 0x8a, 0x92);
    public static readonly SKColor Leather = new(0x8a, 0x5a, 0x3a), Steel = new(0xe9, 0xee, 0xf0);

    private static readonly Dictionary<string, SKColor> Names = new()
    {
        ["ink"] = Ink, ["paper"] = Paper, ["white"] = White, ["vermilion"] = Vermilion, ["indigo"] = Indigo, ["gold"] = Gold,
        ["moss"] = Moss, ["plum"] = Plum, ["celadon"] = Celadon, ["fur"] = Fur, ["straw"] = Straw,
        ["grey"] = Grey, ["leather"] = Leather, ["steel"] = Steel,
    };

    /// <summary>Finds a colour by its name or as #rrggbb.</summary>
    public static bool TryFind(string name, out SKColor colour) =>
        Names.TryGetValue(name, out colour) || name.StartsWith('#') && name.Length == 7 && SKColor.TryParse(name, out colour);

    /// <summary>Returns a colour that is written as 0xrrggbb.</summary>
    public static SKColor Rgb(uint colour) => new(0xff000000 | colour);

    public static SKColor Mix(SKColor a, SKColor b, float share)
    {
        byte Blend(byte from, byte to) => (byte)MathF.Round(from * (1 - share) + to * share);
        return new SKColor(Blend(a.Red, b.Red), Blend(a.Green, b.Green), Blend(a.Blue, b.Blue), Blend(a.Alpha, b.Alpha));
    }

    /// <summary>Returns the second tone of a colour, as if it were seen through thin violet ink.</summary>
    public static SKColor Dark(SKColor colour)
    {
        byte Through(byte light, float share) => (byte)MathF.Round(light * share);
        return new SKColor(Through(colour.Red, .74f), Through(colour.Green, .66f), Through(colour.Blue, .78f), colour.Alpha);
    }
}
