using SkiaSharp;

namespace Content;

/// <summary>The calm sky of a banner, with the title on one side and a figure in front of a disc of light on the other.</summary>
public sealed record BannerSky(SKColor Top, SKColor Middle, SKColor Low, SKColor Halo, SKColor Disc, SKColor Letters)
{
    private static readonly SKColor Cream = Hex(0xfff3d2);

    private static readonly Dictionary<string, BannerSky> Known = new()
    {
        ["day"] = new(Hex(0xf7e8c8), Hex(0xf6dcae), Hex(0xf0b988), Hex(0xf6b868), Hex(0xfbe3a6), Palette.Ink),
        ["morning"] = new(Hex(0xd6ece6), Hex(0xe6eed8), Hex(0xfdebc0), Hex(0x9cc8c4), Hex(0xfff6dc), Palette.Ink),
        ["snow"] = new(Hex(0xc2d8e8), Hex(0xdce8ee), Hex(0xf6f4ec), Hex(0x8cb4d0), Hex(0xffffff), Palette.Ink),
        ["maple"] = new(Hex(0xf8e2c0), Hex(0xf6c896), Hex(0xe89a72), Hex(0xdc6a44), Hex(0xffe0a0), Palette.Ink),
        ["dusk"] = new(Hex(0x3a3f7e), Hex(0x7a5a92), Hex(0xe08a78), Hex(0xe8a070), Hex(0xffe2a0), Cream),
        ["night"] = new(Hex(0x1b2750), Hex(0x3c4a86), Hex(0x8a6a9a), Hex(0x6c62a0), Hex(0xffe2a0), Cream),
        ["storm"] = new(Hex(0x14303c), Hex(0x1f5560), Hex(0x5a9a94), Hex(0x3a8a88), Hex(0xe8f4d8), Cream),
        ["festival"] = new(Hex(0x4a1530), Hex(0x8a2a3c), Hex(0xdc6a44), Hex(0xe88a4c), Hex(0xffe2a0), Cream),
    };

    public static BannerSky Of(Node view) => Known.TryGetValue(view.Text("sky"), out var sky) ? sky : throw view.Error("sky", $"a sky is {string.Join(", ", Known.Keys)}");

    /// <param name="light">The position of the disc.</param>
    public void Draw(SKCanvas canvas, float width, float height, SKPoint light)
    {
        using var fall = Scenery.Gradient(0, height, (0, Top), (.55f, Middle), (1, Low));
        using var paint = new SKPaint { Shader = fall, IsDither = true };
        canvas.DrawPaint(paint);
        PaperLight.Halo(canvas, light, height * (height > width / 3 ? .76f : 1.05f), 4, Palette.Mix(Middle, Halo, .5f), Halo, Disc);
    }

    private static SKColor Hex(uint colour) => new(0xff000000 | colour);
}
