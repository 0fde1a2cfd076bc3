using SkiaSharp;
using static Content.Palette;

namespace Content;

/// <summary>Objects that stand among the units of a battle, so that units can be behind them.</summary>
public static class MapObjects
{
    /// <summary>How far each picture continues below the line on which its object stands.</summary>
    public const int BelowFoot = 16;

    /// <summary>The game shows these pictures twice as wide as they are.</summary>
    private const float Squeeze = .5f;

    /// <summary>Pixels per unit, so that the camera may come close. battle/map_picture scales the pictures down by the same factor.</summary>
    private const int Density = 2;

    private static readonly SKColor Snow = Rgb(0xf4f4f2), Granite = Rgb(0xb5a79c);

    /// <summary>The objects, each with its foot at 0,0.</summary>
    private static readonly (string Name, int Width, int Height, Action<SKCanvas> Paint)[] Things =
    [
        ("pine", 110, 150, canvas => Greenery.Cedar(canvas, 0, 0, 132, Rgb(0x6f8f4e), 2)),
        ("snow_pine", 110, 150, canvas => Greenery.Cedar(canvas, 0, 0, 132, Rgb(0x6d97a0), 2, Snow)),
        ("maple", 150, 160, canvas => Greenery.Tree(canvas, 0, 0, 140, Rgb(0xcf4a2a), 4, Rgb(0x6b4348), Rgb(0xf6c468))),
        ("cherry", 150, 160, canvas => Greenery.Tree(canvas, 0, 0, 140, Rgb(0xeda9a4), 4, Rgb(0x7a5148))),
        ("stone", 116, 78, canvas =>
        {
            Greenery.Rock(canvas, -6, -2, 78, Granite, 3);
            Greenery.Rock(canvas, 34, 2, 36, Granite, 7);
            Greenery.Tuft(canvas, -44, 2, 17, Rgb(0x8da150), 2);
        }),
        ("cairn", 100, 130, canvas => Handiwork.Cairn(canvas, 0, 0, 1.1f, Rgb(0xaca6a8))),
        ("lantern_post", 90, 160, canvas => Handiwork.Lamp(canvas, 0, 0, 140)),
        ("crate", 108, 96, canvas =>
        {
            Handiwork.Crate(canvas, 10, 0, 1);
            Handiwork.Crate(canvas, -22, 4, .76f);
        }),
        ("gate", 270, 210, canvas => Handiwork.Gate(canvas, 0, 0, 1)),
        ("post_house", 260, 200, canvas => Handiwork.PostHouse(canvas, 0, 0, 1.05f)),
    ];

    public static IEnumerable<(string Name, SKBitmap Picture)> All() =>
        Things.Select(thing => (thing.Name, Draw(thing.Width, thing.Height, thing.Paint)));

    private static SKBitmap Draw(int width, int height, Action<SKCanvas> paint)
    {
        using var theatre = new PaperTheatre(new(-width / 2, BelowFoot - height, width - width / 2, BelowFoot), Hour.LateDay, Density);
        theatre.Shade(1, canvas => canvas.Fill(Scissors.Oval(5, 0, width * .36f, 8), Ink), 3);
        theatre.Cut(paint, Paper.Flat with { Ink = 2, Lift = 3 });
        using var whole = theatre.ToBitmap();
        var picture = new SKBitmap((int)(width * Density * Squeeze), height * Density, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.DrawBitmap(whole, new SKRect(0, 0, picture.Width, picture.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return picture;
    }
}
