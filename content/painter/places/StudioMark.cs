using SkiaSharp;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The studio's logo: paper cranes that fly across the sun.</summary>
public static class StudioMark
{
    public static SKBitmap Draw()
    {
        using var picture = new PaperTheatre(new(0, 0, 750, 1334), Hour.LateDay);
        picture.Cut(canvas => canvas.Circle(375, 630, 172, Vermilion), Paper.Flat with { Rim = 7, Lift = 9, Shade = .5f });
        picture.Cut(canvas =>
        {
            // Clouds as on an old scroll, in the sun's own colour.
            Greenery.Clouds(canvas, 424, 700, .62f, Rgb(0xf6b98a));
            Greenery.Clouds(canvas, 190, 560, .5f, Rgb(0xf6b98a));
        }, Paper.Flat with { Rim = 2, Lift = 5, Shade = .4f });
        picture.Cut(canvas => Crane(canvas, 366, 676, 2.1f), Paper.Thing with { Lift = 16, Shade = .6f });
        picture.Cut(canvas =>
        {
            Crane(canvas, 176, 800, .62f);
            Crane(canvas, 96, 858, .4f);
        }, Paper.Thing with { Lift = 8, Shade = .5f });
        return picture.ToBitmap();
    }
}
