using System.Reflection;
using SkiaSharp;

namespace Content;

/// <summary>The colours of the interface: paper, ink and lacquer. Characters have a livelier palette of their own.</summary>
public static class Tint
{
    public static readonly SKColor Paper = new(0xfcf4e1 | Opaque), Page = new(0xf4e7ca | Opaque), Shade = new(0xe5d2a8 | Opaque),
        Line = new(0xc6a974 | Opaque);
    public static readonly SKColor Ink = new(0x2a201c | Opaque), Note = new(0x614d3c | Opaque), Lacquer = new(0x241f2b | Opaque),
        Well = new(0x100d14 | Opaque);
    public static readonly SKColor Vermilion = new(0xc5341c | Opaque), VermilionDark = new(0x85200f | Opaque),
        VermilionLight = new(0xe4694a | Opaque);
    public static readonly SKColor Indigo = new(0x2d4672 | Opaque), IndigoDark = new(0x1c2a45 | Opaque),
        IndigoLight = new(0x7e9cc6 | Opaque);
    public static readonly SKColor Gold = new(0xe3af40 | Opaque), GoldDark = new(0x7e5510 | Opaque), GoldLight = new(0xf7dc93 | Opaque);
    public static readonly SKColor Moss = new(0x647f39 | Opaque), MossDark = new(0x3b5026 | Opaque), MossLight = new(0xa9bf73 | Opaque);
    public static readonly SKColor Plum = new(0x6c4a7b | Opaque), PlumDark = new(0x452e52 | Opaque), PlumLight = new(0xa98aba | Opaque);
    public static readonly SKColor Copper = new(0xb9703f | Opaque), CopperDark = new(0x5e3216 | Opaque),
        CopperLight = new(0xebc29b | Opaque);
    // The colours that the game gives to its own buttons.
    public static readonly SKColor Pine = new(0x184504 | Opaque), PineDark = new(0x1b190a | Opaque), PineLight = new(0x4f8b44 | Opaque);
    public static readonly SKColor Stone = new(0x7c6161 | Opaque), StoneDark = new(0x341d20 | Opaque), StoneLight = new(0xb3a29d | Opaque);
    public static readonly SKColor Ash = new(0xd9ceb7 | Opaque), AshDark = new(0x8e8069 | Opaque),
        AshText = new(0x584c3f | Opaque), White = SKColors.White;

    private const uint Opaque = 0xff000000;

    /// <summary>The colours of the frame around a player's row, by the result of a season: nothing, straw, bamboo, silk, lacquer or gold leaf.</summary>
    public static IReadOnlyList<SKColor> Frames { get; } = [Line, Palette.Mix(Gold, Ash, .6f), Moss, Plum, Vermilion, Gold];

    private static readonly Dictionary<string, SKColor> Names = typeof(Tint)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .ToDictionary(field => field.Name, field => (SKColor)field.GetValue(null), StringComparer.OrdinalIgnoreCase);

    public static bool TryFind(string name, out SKColor colour) => Names.TryGetValue(name, out colour);
}
