using SkiaSharp;

namespace Content;

/// <summary>What lies behind the menus. It keeps quiet: windows and lists stand before it.</summary>
public static class MenuPlaces
{
    public static readonly Place Common = Make("common",
        new("sky", canvas =>
        {
            Scenery.Wash(canvas, 0, 1334, (0, new(0x9d, 0xb7, 0xbb)), (.4f, new(0xe6, 0xe0, 0xc8)), (1, new(0xf0, 0xe2, 0xc0)));
            Scenery.Sun(canvas, 560, 320, 120, new(0xfb, 0xf1, 0xdc), Tint.Paper);
            CloudBands.Draw(canvas, 10, 250, 1, Tint.Paper.Alpha(.6f), Tint.Line.Alpha(.35f));
            CloudBands.Draw(canvas, 480, 470, .8f, Tint.Paper.Alpha(.6f), Tint.Line.Alpha(.35f));
            Scenery.Grain(canvas, 750, 1334, 180, 5);
        }),
        new("mountains", canvas =>
        {
            Scenery.Mountains(canvas, Scenery.Ridge(780, 240, 51, 4), 1020, new(0xb6, 0xc5, 0xc2), new(0xee, 0xe2, 0xc6),
                new(0x7a, 0x93, 0x98), 2);
            var near = Scenery.Ridge(930, 170, 52, 3);
            Plants.Treeline(canvas, near, 24, new(0x8b, 0xa6, 0xa2), 3, .6f);
            Scenery.Mountains(canvas, near, 1200, new(0x98, 0xb0, 0xac), new(0xde, 0xd8, 0xbc), new(0x5f, 0x7c, 0x80), 3);
            Scenery.Mist(canvas, 860, 190, new(0xf0, 0xe5, 0xc8));
        }),
        new("forest", canvas =>
        {
            var front = Scenery.Ridge(1130, 80, 55, 4, .9f);
            Plants.Treeline(canvas, front, 62, new(0x78, 0x93, 0x78), 6, .95f);
            Scenery.Mountains(canvas, front, 1334, new(0x78, 0x93, 0x78), new(0xa7, 0xb5, 0x8c));
            Scenery.Mist(canvas, 1080, 150, new(0xf0, 0xe5, 0xc8), .6f);
        }));

    /// <summary>A stage for one unit: light falls on it and a broad stroke gives it ground.</summary>
    public static readonly Place UnitDetail = Make("unit", new Layer("light", canvas =>
    {
        Scenery.Wash(canvas, 0, 1334, (0, new(0xe9, 0xc6, 0x72)), (.55f, new(0xf3, 0xdf, 0xae)), (1, new(0xd9, 0xb3, 0x70)));
        for (int ray = 0; ray < 24; ray += 2)
        {
            var (sinFrom, cosFrom) = MathF.SinCos(ray * MathF.PI / 12);
            var (sinTo, cosTo) = MathF.SinCos((ray + 1) * MathF.PI / 12);
            canvas.Fill($"M375 520L{375 + cosFrom * 1200} {520 + sinFrom * 1200}L{375 + cosTo * 1200} {520 + sinTo * 1200}Z",
                Tint.Paper.Alpha(.3f));
        }
        Scenery.Sun(canvas, 375, 520, 280, Tint.Paper.Alpha(.85f));
        Scenery.Grain(canvas, 750, 1334, 200, 4);
    }), new Layer("stroke", canvas =>
    {
        canvas.Save();
        canvas.RotateDegrees(-9, 375, 900);
        Sweep.Draw(canvas, -90, 800, 960, 210, 14, new SKColor(0x37, 0x2b, 0x38).Alpha(.88f), 5);
        canvas.Restore();
    }));

    /// <summary>Evening over the arena; the flags of both sides are up.</summary>
    public static readonly Place Arena = Make("arena",
        new("sky", canvas =>
        {
            Scenery.Wash(canvas, 0, 1334, (0, new(0x6e, 0x2a, 0x3a)), (.35f, new(0xcf, 0x64, 0x40)), (.6f, new(0xf0, 0xb8, 0x7a)),
                (1, new(0x9a, 0x4e, 0x46)));
            Scenery.Sun(canvas, 375, 560, 190, new(0xf8, 0xd9, 0x96), new(0xf8, 0xd9, 0x96));
            Scenery.Grain(canvas, 750, 900, 120, 7);
        }),
        new("arena", canvas =>
        {
            Scenery.Mountains(canvas, Scenery.Ridge(860, 160, 61, 4), 1100, new(0xa9, 0x50, 0x48), new(0xd8, 0x8f, 0x66),
                new(0x6a, 0x26, 0x34), 2);
            Scenery.Mist(canvas, 780, 200, new(0xee, 0xb0, 0x7a), .7f);
            foreach (var (x, side, colour) in new[] { (24f, 1, Tint.Indigo), (176, 1, Tint.Vermilion), (574, -1, Tint.Indigo), (726, -1, Tint.Vermilion) })
            {
                canvas.Line($"M{x} 1130V700", Tint.Ink, 9);
                canvas.Inked($"M{x + side * 6} 706H{x + side * 74}V930L{x + side * 40} 905L{x + side * 6} 930Z", colour, 3);
                canvas.Circle(x + side * 40, 780, 20, Tint.Paper);
                canvas.Line($"M{x + side * 16} 830H{x + side * 64}M{x + side * 16} 848H{x + side * 64}", Tint.Paper.Alpha(.8f), 5);
            }
            Props.PaperRope(canvas, new(176, 948), new(574, 948), 22, 9);
            canvas.Inked("M-80 1060Q375 990 830 1060V1340H-80Z", new SKColor(0x5a, 0x2c, 0x38), 4);
            using var floor = Drawing.Shape("M-80 1060Q375 990 830 1060V1340H-80Z");
            canvas.Within(floor, () =>
            {
                canvas.Fill("M-80 1060Q375 990 830 1060V1100Q375 1030 -80 1100Z", new SKColor(0x7c, 0x40, 0x46));
                // The ring in which they meet, swept into the sand.
                using var ring = new InkBrush { Rough = .1f, Dry = 9, Step = 8 }.Stroke(4, [.. Enumerable.Range(0, 25).Select(i =>
                {
                    var (sin, cos) = MathF.SinCos(-.4f + i * MathF.Tau / 24.6f);
                    return new Dab(375 + 300 * cos, 1200 + 74 * sin, 12 + 7 * sin);
                })]);
                canvas.Fill(ring, new SKColor(0xd8, 0x8f, 0x66).Alpha(.75f));
                canvas.Line("M335 1176V1224M415 1176V1224", new SKColor(0xd8, 0x8f, 0x66).Alpha(.75f), 9);
            });
            foreach (var (x, side) in new[] { (84f, 1), (666, -1) }) Props.Drum(canvas, x, 1126, side * 1.1f);
        }));

    /// <summary>After the battle: a quiet blue night.</summary>
    public static readonly Place Result = Make("result",
        new("sky", canvas =>
        {
            Scenery.Wash(canvas, 0, 1334, (0, Tint.IndigoDark), (.5f, new(0x2f, 0x4a, 0x70)), (1, Tint.IndigoDark));
            Scenery.Sun(canvas, 640, 300, 46, new(0xf3, 0xe6, 0xc4), Tint.IndigoLight);
            var random = new Random(2);
            for (int star = 0; star < 70; star++)
            {
                float x = 750 * random.NextSingle(), y = 420 * random.NextSingle(), radius = .8f + 1.6f * random.NextSingle();
                canvas.Circle(x, y, radius, Tint.GoldLight.Alpha(.25f + .5f * random.NextSingle()));
            }
            Scenery.Grain(canvas, 750, 700, 60, 3);
        }),
        new("hills", canvas =>
        {
            Scenery.Mountains(canvas, Scenery.Ridge(430, 170, 9, 4), 1334, new(0x3f, 0x5d, 0x86), new(0x32, 0x4c, 0x72),
                new(0x1c, 0x2a, 0x45), 3);
            var near = Scenery.Ridge(580, 150, 9, 4);
            Plants.Treeline(canvas, near, 26, new(0x26, 0x39, 0x5a), 4, .7f);
            Scenery.Mountains(canvas, near, 1334, new(0x26, 0x39, 0x5a), new(0x1f, 0x2f, 0x4c));
            Scenery.Mist(canvas, 640, 260, new(0x3c, 0x58, 0x80), .5f);
            var meadow = Scenery.Ridge(960, 90, 19, 3, .8f);
            Plants.Treeline(canvas, meadow, 54, new(0x1f, 0x30, 0x4e), 8, .5f);
            Scenery.Mountains(canvas, meadow, 1334, new(0x1f, 0x30, 0x4e), new(0x17, 0x24, 0x3c));
        }),
        new("way home", canvas =>
        {
            // The scouts come down from the hills with their lanterns.
            for (int i = 0; i < 11; i++)
            {
                float t = i / 10f, size = .35f + 1.1f * t * t, x = 420 + 230 * MathF.Sin(t * 5.2f) * (.35f + .65f * t), y = 905 + 390 * MathF.Pow(t, 1.5f);
                Scenery.Sun(canvas, x, y, 4.4f * size, Tint.GoldLight, Tint.Gold);
                canvas.Line($"M{x - 5 * size} {y + 5 * size}L{x - 7 * size} {y + 22 * size}", new SKColor(0x10, 0x1a, 0x2e), 7 * size);
            }
        }));

    /// <summary>The tower stands higher than the weather.</summary>
    public static readonly Place Tower = Make("tower",
        new("sky", canvas =>
        {
            Scenery.Wash(canvas, 0, 1334, (0, new(0x2f, 0x5a, 0x66)), (.45f, new(0x93, 0xb6, 0xa6)), (1, new(0xe6, 0xe0, 0xbe)));
            Scenery.Sun(canvas, 540, 250, 80, Tint.Paper, Tint.Paper);
            Scenery.Grain(canvas, 750, 1000, 120, 3);
        }),
        new("tower", canvas =>
        {
            for (int floor = 0; floor < 7; floor++)
            {
                float half = 176 - floor * 18, foot = 1130 - floor * 128;
                canvas.Inked($"M{375 - half * .62f} {foot - 82}H{375 + half * .62f}V{foot}H{375 - half * .62f}Z",
                    new SKColor(0xe9, 0xdd, 0xba), 3.4f);
                canvas.Fill($"M{375 + half * .2f} {foot - 80}H{375 + half * .6f}V{foot}H{375 + half * .26f}Z",
                    new SKColor(0xcd, 0xbf, 0x98));
                foreach (float middle in new[] { 375 - half * .36f, 375, 375 + half * .36f })
                    canvas.Inked($"M{middle - 13} {foot - 58}H{middle + 13}V{foot - 16}H{middle - 13}Z", Tint.GoldLight, 2.4f);
                canvas.Inked(Cut.Roof(375, foot - 76, half, 48), new SKColor(0x3c, 0x66, 0x62), 3.4f);
                canvas.Line($"M{375 - half * .5f} {foot - 118}H{375 + half * .5f}", new SKColor(0x74, 0x9c, 0x8c), 3);
            }
            canvas.Line("M375 242V150", Tint.Gold, 7);
            canvas.Inked(Cut.Diamond(375, 146, 30, 44), Tint.Gold, 3);
        }),
        new("clouds", canvas =>
        {
            foreach (var (x, y, size) in new[] { (-70f, 560f, 1.2f), (470, 690, 1.3f), (-50, 900, 1.5f), (440, 1010, 1.5f),
                (60, 1120, 1.7f), (420, 1220, 1.6f), (-90, 1240, 1.5f) })
                CloudBands.Draw(canvas, x, y, size, Tint.Paper.Alpha(.94f), new(0x9f, 0xba, 0xa6));
        }));

    /// <summary>The night of the league: every lantern of the town is lit for it.</summary>
    public static readonly Place League = Make("league",
        new("sky", canvas =>
        {
            Scenery.Wash(canvas, 0, 1334, (0, new(0x23, 0x1c, 0x3c)), (.5f, new(0x5b, 0x3f, 0x74)), (1, new(0xb0, 0x6a, 0x7c)));
            Scenery.Sun(canvas, 375, 430, 130, Tint.GoldLight, Tint.GoldLight);
            Scenery.Mountains(canvas, Scenery.Ridge(820, 190, 71, 4), 1060, new(0x4c, 0x36, 0x66), new(0x96, 0x5a, 0x78),
                new(0x2a, 0x1e, 0x44), 2);
            Scenery.Mountains(canvas, Scenery.Ridge(1010, 140, 72, 3), 1334, new(0x33, 0x26, 0x4e), new(0x2a, 0x20, 0x42));
            Scenery.Grain(canvas, 750, 1334, 120, 3);
        }),
        new("town", canvas =>
        {
            Props.Town(canvas, 1060, .62f, new(0x3a, 0x2a, 0x56), new(0x50, 0x3a, 0x6e), 5);
            Scenery.Mist(canvas, 1000, 150, new(0xb0, 0x6a, 0x7c), .45f);
            Props.Town(canvas, 1180, .95f, new(0x2c, 0x20, 0x46), new(0x42, 0x30, 0x60), 8);
            Scenery.Mist(canvas, 1110, 170, new(0x7a, 0x4e, 0x78), .4f);
            Props.Town(canvas, 1340, 1.35f, new(0x1e, 0x16, 0x34), new(0x32, 0x25, 0x4e), 3);
        }),
        new("lanterns", canvas =>
        {
            Props.LanternRope(canvas, new(-60, 150), new(810, 190), 60, 7, 1.1f, Tint.Vermilion, new(0xf5, 0xa6, 0x5a));
            Props.LanternRope(canvas, new(-60, 330), new(810, 270), 50, 8, .8f, new(0xe9, 0x8a, 0x3a), Tint.GoldLight);
        }));

    /// <summary>A fresh sheet: what has to be read first stands on it, and the last crane leaves below.</summary>
    public static readonly Place Notes = Make("notes", new Layer("sheet", canvas =>
    {
        Scenery.Wash(canvas, 0, 1334, (0, Tint.Paper), (.7f, Tint.Page), (1, Tint.Shade));
        Scenery.Sun(canvas, 375, 1190, 210, new(0xf0, 0xb8, 0x9a), Tint.Paper);
        Scenery.Mountains(canvas, Scenery.Ridge(1250, 130, 17, 4), 1334, new(0xc9, 0xcd, 0xbf), Tint.Page, new(0x8b, 0x9c, 0x9c), 3);
        Scenery.Mist(canvas, 1180, 150, Tint.Page, .8f);
        CloudBands.Draw(canvas, -40, 70, .9f, Tint.White.Alpha(.8f), Tint.Line.Alpha(.4f));
        CloudBands.Draw(canvas, 560, 130, .75f, Tint.White.Alpha(.8f), Tint.Line.Alpha(.4f));
        Props.Crane(canvas, 560, 1080, .62f);
        Props.Crane(canvas, 640, 1030, .34f);
        Scenery.Grain(canvas, 750, 1334, 260, 6);
    }));

    public static readonly Place[] All = [Common, UnitDetail, Arena, Result, Tower, League, Notes];

    public static Place Make(string name, params Layer[] layers) => Layer.Flatten(name, 750, 1334, canvas => Array.ForEach(layers, layer => layer.Paint(canvas)));
}
