using SkiaSharp;

namespace Content;

/// <summary>Morning at the way station: mist is still in the valley, and whoever has no letter to carry rests here.</summary>
public static class HomePlace
{
    private static readonly SKColor Haze = new(0xf6, 0xe8, 0xc8);

    public static readonly Place Place = MenuPlaces.Make("home",
        new("sky", canvas =>
        {
            Scenery.Wash(canvas, 0, 1334, (0, new(0xb9, 0xcb, 0xca)), (.35f, new(0xf1, 0xe2, 0xbf)), (1, Haze));
            Scenery.Grain(canvas, 750, 760, 120, 2);
        }),
        new("sun", canvas => Scenery.Sun(canvas, 340, 500, 232, Tint.Paper, Tint.Paper)),
        new("clouds", canvas =>
        {
            CloudBands.Draw(canvas, -40, 286, .85f, Tint.Paper.Alpha(.8f), Tint.Line.Alpha(.5f));
            CloudBands.Draw(canvas, 560, 420, .7f, Tint.Paper.Alpha(.75f), Tint.Line.Alpha(.5f));
        }),
        new("mountains", canvas =>
        {
            Scenery.Mountains(canvas, Scenery.Ridge(650, 210, 15, 4), 800, new(0xad, 0xbc, 0xbb), new(0xf1, 0xe2, 0xc2),
                new(0x6f, 0x88, 0x90), 3);
            var near = Scenery.Ridge(728, 130, 8, 4);
            Plants.Treeline(canvas, near, 18, new(0x83, 0x9b, 0x9e), 4, .5f);
            Scenery.Mountains(canvas, near, 900, new(0x8f, 0xa5, 0xac), new(0xe8, 0xdc, 0xc0), new(0x56, 0x70, 0x7c), 4);
            Scenery.Skyline(canvas, near, new(0x6f, 0x88, 0x90), 3, 2);
            Scenery.Mist(canvas, 640, 160, Haze, 1);
        }),
        new("valley", canvas =>
        {
            var forest = Scenery.Ridge(800, 46, 40, 5, .8f);
            Plants.Treeline(canvas, forest, 40, new(0x93, 0xa8, 0x84), 9, .95f);
            Scenery.Mountains(canvas, forest, 900, new(0x93, 0xa8, 0x84), new(0xb9, 0xc4, 0x98));
            Scenery.Mist(canvas, 740, 90, Haze, .75f);
            Props.PostHouse(canvas, 590, 812, .86f);
        }),
        new("bamboo", canvas =>
        {
            new Plants.Bamboo(new(0x6f, 0x8a, 0x45), Tint.MossLight, new(0x58, 0x70, 0x36)).Draw(canvas, 52, -60, 860, 26, 22, 7);
            new Plants.Bamboo(new(0x8c, 0xa3, 0x5c), new(0xc4, 0xd6, 0x9a), new(0x7c, 0x94, 0x50)).Draw(canvas, 4, -60, 880, 18, 40, 3);
        }),
        new("meadow", canvas =>
        {
            using var light = Scenery.Gradient(790, 1334, (0, new(0xac, 0xba, 0x7d)), (1, new(0x76, 0x8c, 0x49)));
            using var meadow = Drawing.Shape("M-80 824Q180 790 380 800T830 810V1340H-80Z");
            canvas.Fill(meadow, light);
            canvas.Within(meadow, () =>
            {
                const string path = "M566 806Q540 850 470 880Q300 940 330 1040Q370 1180 220 1340"
                    + "H560Q600 1150 520 1050Q470 960 590 890Q630 850 616 808Z";
                canvas.Fill(path, new SKColor(0xe6, 0xd6, 0xa4).Alpha(.8f));
                canvas.Fill("M-80 930Q120 900 250 950Q160 990 -80 1000ZM560 1010Q700 960 830 980V1050Q690 1060 560 1010Z",
                    new SKColor(0x9a, 0xab, 0x68).Alpha(.7f));
                var random = new Random(3);
                for (int i = 0; i < 26; i++) canvas.Circle(900 * random.NextSingle() - 70, 850 + 420 * random.NextSingle(), 3.4f,
                    i % 3 == 0 ? Tint.VermilionLight : Tint.Paper);
            });
            using var edge = new InkBrush { Rough = .1f }.Stroke(5, (-80, 824, 3), (180, 800, 6), (380, 800, 4),
                (560, 806, 7), (830, 810, 3));
            canvas.Fill(edge, Tint.MossDark);
            var grass = new Random(8);
            var tufts = Enumerable.Range(0, 44).Select(_ => new SKPoint(900 * grass.NextSingle() - 70, 840 + 470 * grass.NextSingle()));
            Plants.Grass(canvas, tufts.SelectMany(Plants.Tuft), 22, new(0x64, 0x7c, 0x3c), 4);
        }));
}
