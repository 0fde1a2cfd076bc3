using SkiaSharp;

namespace Content;

/// <summary>Daybreak over the mountains: the first letters of the day are already on their way.</summary>
public static class TitlePlace
{
    private static readonly SKColor Haze = new(0xf7, 0xea, 0xcb), Foot = new(0xf3, 0xe4, 0xc4);

    public static readonly Place Place = MenuPlaces.Make("title",
        new("sky", canvas =>
        {
            Scenery.Wash(canvas, 0, 1334, (0, new(0x33, 0x50, 0x7e)), (.12f, new(0x8f, 0xa3, 0xb4)), (.3f, new(0xf2, 0xdf, 0xb9)),
                (.62f, Haze), (1, new(0xf1, 0xdc, 0xb4)));
            Scenery.Grain(canvas, 750, 900, 130, 2);
        }),
        new("sun", canvas =>
        {
            Scenery.Sun(canvas, 375, 382, 236, Tint.Vermilion);
            CloudBands.Draw(canvas, -70, 470, .8f, Haze.Alpha(.85f), new(0xe2, 0xc4, 0x90));
            CloudBands.Draw(canvas, 590, 250, .7f, Haze.Alpha(.8f), new(0xe2, 0xc4, 0x90));
        }),
        new("peaks", canvas =>
        {
            Scenery.Mountains(canvas, Scenery.Ridge(800, 270, 5, 5), 990, new(0xb4, 0xbf, 0xbd), Foot, new(0x6f, 0x84, 0x90), 3);
            Scenery.Mountains(canvas, Scenery.Ridge(870, 240, 12, 4, 1.7f), 1050, new(0x82, 0x99, 0xac), new(0xeb, 0xdd, 0xc0),
                new(0x3d, 0x58, 0x78), 4);
            Scenery.Mist(canvas, 800, 170, Haze);
        }),
        new("hills", canvas =>
        {
            var middle = Scenery.Ridge(985, 190, 21, 4);
            Plants.Treeline(canvas, middle, 20, new(0x3f, 0x5c, 0x80), 5, .5f);
            Scenery.Mountains(canvas, middle, 1150, new(0x4e, 0x6c, 0x90), new(0xc9, 0xcd, 0xbf), Tint.IndigoDark, 5);
            Scenery.Skyline(canvas, middle, Tint.IndigoDark, 4, 3);
            Scenery.Mist(canvas, 930, 170, Haze);
            var near = Scenery.Ridge(1095, 110, 33, 3, 1.2f);
            Plants.Treeline(canvas, near, 34, new(0x22, 0x37, 0x59), 8, .6f);
            Scenery.Mountains(canvas, near, 1334, new(0x2f, 0x4a, 0x70), new(0x7f, 0x93, 0xa0), Tint.IndigoDark, 6);
            Scenery.Skyline(canvas, near, Tint.IndigoDark, 5, 4);
            Scenery.Mist(canvas, 1040, 160, Haze, .72f);
        }),
        new("cranes", canvas =>
        {
            Props.Crane(canvas, 300, 700, .8f);
            Props.Crane(canvas, 408, 650, .44f);
            Props.Crane(canvas, 238, 640, .32f);
            Props.Crane(canvas, 470, 612, .22f);
        }),
        new("bamboo", canvas =>
        {
            new Plants.Bamboo(new(0x4f, 0x6b, 0x33), Tint.MossLight, new(0x2f, 0x44, 0x24)).Draw(canvas, 740, -70, 1260, 30, -28, 4);
            new Plants.Bamboo(new(0x5f, 0x7c, 0x3e), Tint.MossLight, new(0x3b, 0x55, 0x30)).Draw(canvas, 684, 640, 1262, 20, 26, 12);
        }),
        new("shore", canvas =>
        {
            const string shore = "M-80 1014Q60 994 120 1012Q190 1016 214 1034Q236 1062 232 1096"
                + "Q262 1136 330 1152Q450 1182 570 1166Q680 1146 830 1090V1340H-80Z";
            canvas.Inked(shore, Tint.IndigoDark, 4);
            canvas.Line("M-70 1018Q60 999 118 1017Q176 1020 202 1036", Tint.Indigo, 4);
            var random = new Random(4);
            Plants.Grass(canvas, Enumerable.Range(0, 20).Select(_ =>
                new SKPoint(210 * random.NextSingle() - 10, 1014)), 34, Tint.IndigoDark, 6);
            Plants.Grass(canvas, Enumerable.Range(0, 34).Select(_ => random.NextSingle() * 260 + 560).Select(x =>
                new SKPoint(x, 1168 - (x - 560) * .28f)), 36, Tint.IndigoDark, 7);
            canvas.At(0, 1010, 1, () => Scenery.Grain(canvas, 750, 320, 60, 9, .14f));
        }));
}
