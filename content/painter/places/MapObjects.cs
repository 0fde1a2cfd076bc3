using SkiaSharp;

namespace Content;

/// <summary>Things that stand among the units of a battle, so that someone can step behind them.</summary>
public static class MapObjects
{
    /// <summary>The game shows these pictures twice as wide as they are.</summary>
    private const float Squeeze = .5f;

    private static readonly SKColor Snow = new(0xfb, 0xfd, 0xfc);

    private static readonly (string Name, int Width, int Height, Action<SKCanvas, float, float> Paint)[] Things =
    [
        ("pine", 110, 150, (canvas, x, foot) => Plants.Pine(canvas, x, foot, 1, new(0x5d, 0x7a, 0x3e), new(0x3f, 0x5a, 0x2c))),
        ("snow_pine", 110, 150, (canvas, x, foot) => Plants.Pine(canvas, x, foot, 1, new(0x5e, 0x82, 0x84), new(0x3e, 0x5e, 0x68), Snow)),
        ("maple", 130, 160, (canvas, x, foot) =>
            Plants.RoundTree(canvas, x, foot, 1, new(0xd0, 0x4f, 0x26), new(0x9a, 0x30, 0x1c), new(0xee, 0x92, 0x3e))),
        ("cherry", 130, 160, (canvas, x, foot) =>
            Plants.RoundTree(canvas, x, foot, 1, new(0xf2, 0xb4, 0xb0), new(0xc8, 0x7c, 0x86), Tint.Paper)),
        ("stone", 92, 52, (canvas, x, foot) => Props.Stone(canvas, x, foot, 1)),
        ("cairn", 100, 120, (canvas, x, foot) => Props.Cairn(canvas, x, foot, 1)),
        ("lantern_post", 90, 160, (canvas, x, foot) => Props.LanternPost(canvas, x, foot, 1)),
        ("crate", 86, 76, (canvas, x, foot) => Props.Crate(canvas, x, foot, 1)),
        ("gate", 250, 200, (canvas, x, foot) => Props.Gate(canvas, x, foot, 1, Tint.Vermilion, Tint.VermilionDark)),
        ("post_house", 300, 210, (canvas, x, foot) => Props.PostHouse(canvas, x, foot, 1)),
    ];

    public static IEnumerable<(string Name, SKBitmap Picture)> All() =>
        Things.Select(thing => (thing.Name, Draw(thing.Width, thing.Height, thing.Paint)));

    private static SKBitmap Draw(int width, int height, Action<SKCanvas, float, float> paint)
    {
        const int below = 12;
        var picture = new SKBitmap((int)(width * Squeeze), height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Scale(Squeeze, 1);
        Props.Shadow(canvas, width / 2f + 5, height - below, MathF.Min(width * .36f, 40));
        paint(canvas, width / 2f, height - below);
        return picture;
    }
}
