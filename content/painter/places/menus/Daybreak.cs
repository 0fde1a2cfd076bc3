using SkiaSharp;
using static Content.Backdrop;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The background of the title screen: a view over the mountains at dawn, with the first letters of the day on their way.</summary>
public static class Daybreak
{
    private static readonly SKColor Haze = Rgb(0xfde2b2), Turf = Rgb(0x8a9a4c);

    public static readonly Place Place = Make("title", Hour.Dawn, Paint);

    private static void Paint(PaperTheatre picture)
    {
        picture.Sky(0, 1000, (0, Rgb(0x1f3a70)), (.14f, Rgb(0x5f80a6)), (.34f, Rgb(0xf5c384)), (.55f, Rgb(0xfde2b2)), (1, Rgb(0xf9d3a0)));
        picture.Glow(Rgb(0xff9a5a), .6f, 375, 392, 480);
        picture.Cut(canvas => canvas.Circle(375, 392, 236, Vermilion), Paper.Disc with { Core = Rgb(0xffd9a8) });
        Mountains(picture);
        Valley(picture);
        Cliff(picture);
        picture.Cut(canvas => canvas.Fill([.. Ragged(Along((-140, 1268), (-20, 1250), (200, 1214), (420, 1228), (600, 1206), (770, 1180), (890, 1160)), 2, 3, 20), new(890, 1540), new(-140, 1540)],
            1200, 1334, (0, Rgb(0x22335c)), (1, Rgb(0x1a2444))), Paper.Ground with { Ink = 1.2f, Lift = 10 });
        picture.Draw(canvas =>
        {
            foreach (var (x, y) in new[] { (-90f, 1264f), (40, 1244), (74, 1236), (560, 1214), (590, 1210), (680, 1200), (706, 1194), (734, 1188), (820, 1174) }) Tuft(canvas, x, y, 44, Rgb(0x2c4070), (int)x);
        });
        picture.Finish(1.08f, 1.04f);
    }

    /// <summary>Draws the courier, who lets the first letter fly. He is a separate picture, since other characters are shown on this background, too.</summary>
    public static SKBitmap DrawCourier(FigureDescription description)
    {
        const int foot = 1058;
        var (figure, framing) = description.Paint(FigureView.Title, LineWeight.Figure, new(default, .7f, 0, Expression.Normal));
        using var picture = new PaperTheatre(new(-75, 678, 385, 1118), Hour.Dawn, 1.5f);
        picture.Shade(.9f, canvas => canvas.Fill(Oval(172, foot - 3, 52, 9), Ink), 3);
        picture.Stand(foot - 12, canvas => canvas.At(170, foot, framing.Size, () => figure.Draw(canvas, framing.Expression)), Paper.Thing with { Lift = 3, Bevel = 0, Shade = .5f });
        return picture.ToBitmap();
    }

    private static void Mountains(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0xecd6b8), shaded = Rgb(0xb3b3c4);
            new Mountain(60, 650, 230, 270, 1060, 3) { Snow = .26f }.Draw(canvas, lit, shaded);
            new Mountain(720, 640, 250, 200, 1060, 8) { Snow = .26f }.Draw(canvas, lit, shaded);
            new Mountain(410, 536, 330, 330, 1060, 5) { Snow = .4f, Folds = 7 }.Draw(canvas, Rgb(0xf0dabb), Rgb(0xa4adc6));
        }, Paper.Far with { Rim = 3, Lift = 6 });
        picture.Mist(Haze, 720, 930, Foot, .92f);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0x9fb0c0), shaded = Rgb(0x6682a6);
            new Mountain(-70, 840, 200, 200, 1160, 10).Draw(canvas, lit, shaded);
            new Mountain(860, 830, 200, 200, 1160, 14).Draw(canvas, lit, shaded);
            new Mountain(250, 820, 260, 250, 1160, 12).Draw(canvas, lit, shaded);
            new Mountain(590, 776, 260, 270, 1160, 17).Draw(canvas, lit, shaded);
        }, new Paper { Rim = 3, Ink = 1, Lift = 7, Shade = .6f, Bevel = 0, Line = Rgb(0x4a5a80) });
        picture.Mist(Haze, 870, 1060, Foot, .92f);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0x5b7ba6), shaded = Rgb(0x3a588a);
            new Mountain(440, 968, 240, 220, 1280, 22).Draw(canvas, lit, shaded);
            new Mountain(720, 930, 260, 260, 1280, 25).Draw(canvas, lit, shaded);
        }, new Paper { Rim = 3, Ink = 1, Lift = 7, Shade = .6f, Bevel = 0, Line = Rgb(0x2c3c66) });
        picture.Mist(Haze, 1010, 1160, Foot, .85f);
    }

    private static void Valley(PaperTheatre picture)
    {
        var ridge = Along((-140, 1170), (-20, 1150), (300, 1160), (440, 1130), (600, 1150), (770, 1110), (890, 1120));
        picture.Cut(canvas =>
        {
            canvas.Fill([.. ridge, new(890, 1540), new(-140, 1540)], Indigo);
            for (int k = 0; k < ridge.Length; k += 4)
                if (MathF.Sin(k * .0875f + 1) > -.5f) Cedar(canvas, ridge[k].X + 6 * MathF.Sin(k), ridge[k].Y + 12, 60 + 26 * MathF.Sin(k * .925f), Rgb(0x3c5a8c), k);
        }, Paper.Far with { Rim = 1, Lift = 7, Shade = .6f });
        (float X, float Y, float Size)[] village = [(520, 1186, .24f), (588, 1176, .32f), (664, 1162, .26f), (812, 1160, .28f)];
        picture.Cut(canvas => Array.ForEach(village, house => PostHouse(canvas, house.X, house.Y, house.Size, Rgb(0x5a6d9a), Rgb(0x2c4474))), Paper.Thing with { Lift = 3 });
        foreach (var (x, y, size) in village) picture.Glow(Rgb(0xffb04a), .6f, x, y - 12, 120 * size);
        picture.Mist(Haze, 1130, 1360, Foot, .5f);
        picture.Cut(canvas =>
        {
            Clouds(canvas, 560, 560, .9f, Rgb(0xfff3dc));
            Clouds(canvas, -60, 590, .8f, Rgb(0xfff3dc));
        }, Paper.Far with { Rim = 0, Shade = .3f });
        picture.Cut(canvas =>
        {
            foreach (var (x, y, size) in new[] { (560f, 716f, .8f), (668, 660, .52f), (470, 664, .38f), (634, 790, .34f) }) Crane(canvas, x, y, size);
        }, Paper.Thing with { Lift = 8, Bevel = 0 });
    }

    private static void Cliff(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            SKPoint[] edge = Ragged(Points((-140, 1054), (-20, 1050), (120, 1044), (300, 1046), (372, 1060), (350, 1110), (356, 1150), (318, 1200), (326, 1260), (290, 1540), (-140, 1540)), 3, 6, 26);
            Crumple(canvas, edge, 50, [Rgb(0xdcc9c0), Rgb(0x9aa0bd), Rgb(0x68739f), Rgb(0x414c7c)], 9);
            canvas.Within(edge, () => canvas.Fill(Box(-140, 1040, 540, 70), 1060, 1110, (0, Rgb(0x2c3566).Alpha(.55f)), (1, Rgb(0x2c3566).Alpha(0))));
        }, Paper.Ground with { Ink = 1.4f, Lift = 10 });
        picture.Cut(canvas =>
        {
            foreach (var (grow, colour) in new[] { (5, Ink), (0, Rgb(0x7d5544)) })
                canvas.Stroke(colour, (318, 1062, 30 + grow), (334, 1020, 20 + grow), (376, 986, 15 + grow), (392, 940, 11 + grow), (436, 916, 6 + grow));
            int k = 5;
            foreach (var (x, y, width, height) in new[] { (456f, 932f, 118f, 36f), (356, 974, 70, 24), (402, 896, 120, 40) }) Cushion(canvas, x, y, width, height, Rgb(0x86a04e), k++);
        }, Paper.Flat with { Ink = 1, Lift = 8 });
        picture.Glow(Rgb(0xffa640), .6f, 470, 966, 70);
        picture.Cut(canvas => Lantern(canvas, 470, 942, 48, Vermilion), Paper.Thing with { Lift = 5 });
        picture.Cut(canvas => canvas.Fill([.. Ragged(Along((-140, 1046), (-20, 1040), (90, 1026), (220, 1030), (330, 1034), (382, 1062)), 1.5f, 2, 14),
            .. Ragged(Along((382, 1062), (330, 1066), (290, 1082), (240, 1068), (170, 1086), (110, 1070), (50, 1088), (-20, 1074), (-140, 1090)), 4, 3, 12)], 1020, 1090, (0, Rgb(0xc3c56a)), (1, Turf)),
            Paper.Ground with { Rim = 3, Lift = 5 });
        picture.Cut(canvas =>
        {
            foreach (var (x, y) in new[] { (-70f, 1056f), (12, 1050), (44, 1046), (262, 1050), (296, 1048), (338, 1056), (280, 1056) }) Tuft(canvas, x, y, 30, Turf, (int)x);
        }, Paper.Thing with { Lift = 3 });
    }
}
