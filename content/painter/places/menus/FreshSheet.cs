using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;

namespace Content;

/// <summary>The background of important notes: a fresh sheet of paper, with a flying crane at the bottom.</summary>
public static class FreshSheet
{
    public static readonly Place Place = Make("notes", Hour.Morning, picture =>
    {
        var page = Rgb(0xf8edd6);
        picture.Sky(0, 1334, (0, Rgb(0xfcf4e1)), (.7f, page), (1, Rgb(0xf3dcb4)));
        picture.Cut(canvas => canvas.Circle(375, 1190, 210, Rgb(0xf2b08c)), Paper.Disc with { Core = Rgb(0xffe6c8) });
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xe6e2d0), shaded = Rgb(0xb9c8cc);
            new Mountain(90, 1130, 220, 220, 1420, 3) { Snow = .3f }.Draw(canvas, lit, shaded);
            new Mountain(690, 1110, 230, 220, 1420, 6) { Snow = .3f }.Draw(canvas, lit, shaded);
            new Mountain(400, 1200, 200, 220, 1420, 9).Draw(canvas, lit, shaded);
        }, Paper.Far with { Rim = 3, Lift = 6 });
        picture.Mist(page, 1210, 1340, Foot, .95f);
        picture.Cut(canvas =>
        {
            Clouds(canvas, -60, 90, .8f, White);
            Clouds(canvas, 560, 150, .7f, White);
        }, Paper.Thing with { Lift = 5, Shade = .4f, Bevel = 0 });
        picture.Cut(canvas =>
        {
            Crane(canvas, 560, 1090, .62f);
            Crane(canvas, 650, 1036, .36f);
        }, Paper.Thing with { Lift = 8, Bevel = 0 });
        picture.Finish(1.04f, 1.02f);
    });
}
