using SkiaSharp;
using static Content.Backdrop;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>A stage for one unit: paper rays, a pale sun, and clouds to stand on.</summary>
public static class Spotlight
{
    private const float X = 375, Y = 500;

    public static readonly Place Place = Make("unit", Hour.LateDay, picture =>
    {
        Sky(picture, -100, 1334, (0, Rgb(0xe2a848)), (.4f, Rgb(0xf0c876)), (1, Rgb(0xd9975a)));
        // Every other ray lies on the sheet below.
        foreach (var (first, colour, lift) in new[] { (0, Rgb(0xf6dda0), 5f), (1, Rgb(0xf9e9bc), 4) })
            picture.Cut(canvas =>
            {
                for (int ray = first; ray < 24; ray += 4)
                {
                    var (sin, cos) = MathF.SinCos((ray - .52f) * MathF.PI / 12);
                    var (s, c) = MathF.SinCos((ray + .52f) * MathF.PI / 12);
                    canvas.Fill(Points((X, Y), (X + 1400 * cos, Y + 1400 * sin), (X + 1400 * c, Y + 1400 * s)), colour);
                }
            }, Paper.Far with { Lift = lift, Shade = .45f });
        picture.Glow(Rgb(0xfff1c4), .6f, X, Y, 560);
        picture.Cut(canvas => canvas.Circle(X, Y, 302, Rgb(0xf2c56e)), Paper.Far with { Rim = 4, Lift = 7 });
        picture.Cut(canvas => canvas.Circle(X, Y, 270, Rgb(0xfdf3d8)), Paper.Far with { Rim = 4, Lift = 5 });
        int row = 0;
        foreach (uint colour in (uint[])[0xfbe6bc, 0xf8d69a, 0xf0bd7c, 0xdf9c68])
        {
            float y = 900 + row * 96;
            picture.Cut(canvas =>
            {
                for (int k = -1; k < 6; k++)
                {
                    float x = Left + (k + row % 2 * .5f) * 210, size = 1.1f + .12f * row;
                    canvas.Fill(Oval(x + 105, y + 60, 150 * size, 70 * size), Rgb(colour));
                    canvas.Fill(Oval(x + 60, y + 40, 74 * size, 54 * size), Rgb(colour));
                }
                canvas.Fill(Box(Left - 10, y + 60, Width + 20, Foot - y), Rgb(colour));
            }, Paper.Far with { Rim = 3, Lift = 8, Shade = .5f, Seed = row });
            row++;
        }
        picture.Finish(1.06f, 1.03f);
    });
}
