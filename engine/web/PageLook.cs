namespace Engine;

/// <summary>The colours, sizes and shapes of web pages, which match the paper look of the game.</summary>
internal static class PageLook
{
    public const int Margin = 24, TextSize = 26, NoteSize = 22, LineGap = 10, Indent = 30;

    public static readonly Color Ink = Hex(0x2A201C), Secondary = Hex(0x614D3C), Paper = Hex(0xF4E7CA), Light = Hex(0xFCF4E1), Box = Hex(0xEAD9B3);
    public static readonly Color Line = Hex(0xC6A974), Vermilion = Hex(0xC5341C), Indigo = Hex(0x2D4672), Gold = Hex(0xE3AF40);

    private const int Side = 72, Outline = 3, Lip = 7, Fold = 24;

    /// <summary>The size of the cut corners.</summary>
    public const int Cut = 10;

    // Transparent pixels have the colour of the neighbouring edge, which would get a dark or light fringe otherwise.
    private static readonly Color NoInk = Ink.WithAlpha(0), NoPaper = Color.white.WithAlpha(0);

    private static Texture sharedCard, sharedPlate, sharedDiamond, sharedSheet;

    /// <summary>The background of a button: a card with a folded corner and a visible lower edge.</summary>
    public static Texture card => sharedCard ??= Draw("page card", Side, CardAt);

    /// <summary>The background of a page's main heading.</summary>
    public static Texture plate => sharedPlate ??= Draw("page plate", Side, PlateAt);

    /// <summary>The marker of list items.</summary>
    public static Texture diamond => sharedDiamond ??= Draw("page diamond", 14, static (x, y) => Math.Abs(x - 7) + Math.Abs(y - 7) < 7 ? Color.white : NoPaper);

    /// <summary>A white sheet with cut corners, to be tinted.</summary>
    public static Texture cutSheet => sharedSheet ??= Draw("page sheet", 4 * Cut,
        static (x, y) => Math.Min(x, 4 * Cut - x) + Math.Min(y, 4 * Cut - y) > Cut ? Color.white : NoPaper);

    /// <summary>The borders of these shapes that keep their size when stretched.</summary>
    public static readonly SpriteBorder border = new(30, 30, 30, 30);

    public static int SizeOf(PagePart part) => part.heading switch { 1 => 32, 2 => 30, 3 => 28, > 3 => TextSize, _ => part.isNote ? NoteSize : TextSize };

    private static Color Hex(int value) => new((value >> 16) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);

    private static Color CardAt(float x, float y)
    {
        if (!IsInCard(x, y, 0)) return NoInk;
        float fromRight = Side - x;
        if (!IsInCard(x, y, Outline)) return Ink;
        if (fromRight + y < Fold + Outline) return Ink;
        if (fromRight < Fold && y < Fold) return Box;
        if (fromRight < Fold + 2 && y < Fold + 2) return Ink;
        return y > Side - Outline - Lip ? Line : Light;
    }

    private static bool IsInCard(float x, float y, float inset)
    {
        float left = x - inset, right = Side - x - inset, top = y - inset, bottom = Side - y - inset, cut = Cut - inset * 0.6f;
        return left > 0 && right > 0 && top > 0 && bottom > 0 && left + top > cut && left + bottom > cut && right + bottom > cut
            && right + top > Fold - inset * 0.6f;
    }

    private static Color PlateAt(float x, float y)
    {
        float side = Math.Min(x, Side - x), end = Math.Min(y, Side - y), corner = side + end - 14;
        float depth = Math.Min(Math.Min(side, end), corner * 0.7071f);
        if (depth < 0) return NoInk;
        if (depth < Outline) return Ink;
        return depth is > 7 and < 8.5f ? Gold : Indigo;
    }

    /// <summary>Draws a shape with smooth edges, from a function that returns the colour of each point, counted from the upper left corner.</summary>
    private static Texture Draw(string name, int side, Func<float, float, Color> colorAt)
    {
        const int Steps = 4;
        var pixels = new byte[side * side * 4];
        for (int i = 0; i < side * side; i++)
        {
            var sum = Color.clear;
            for (int k = 0; k < Steps * Steps; k++)
            {
                var color = colorAt(i % side + (k % Steps + 0.5f) / Steps, i / side + (k / Steps + 0.5f) / Steps);
                sum += color.WithAlpha(1) * Math.Max(color.a, 1e-4f);
            }
            pixels[i * 4] = (byte)(sum.r / sum.a * 255 + 0.5f);
            pixels[i * 4 + 1] = (byte)(sum.g / sum.a * 255 + 0.5f);
            pixels[i * 4 + 2] = (byte)(sum.b / sum.a * 255 + 0.5f);
            pixels[i * 4 + 3] = (byte)(sum.a / (Steps * Steps) * 255 + 0.5f);
        }
        return new Texture(new Picture(side, side, pixels)) { name = name };
    }
}
