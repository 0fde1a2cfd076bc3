using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>The market at night, with ropes of lanterns from the drum tower.</summary>
public sealed class NightMarket() : BattleGround("market", Hour.Night, 1.1f, 1.06f)
{
    private const float Middle = 375, Edge = 296;

    private static readonly SKColor Green = Rgb(0x74833f), Blue = Rgb(0x4a73b8), Yellow = Rgb(0xf0b443), Leaf = Rgb(0x7c9a4a);

    /// <summary>The same market with customers, as the background of shops.</summary>
    public static readonly Place Shopping = Backdrop.Make("shopping", Hour.Night, picture =>
    {
        PaintMarket(picture, Backdrop.Foot);
        Customers(picture);
        picture.Finish(1.1f, 1.06f);
    });

    protected override void Paint(PaperTheatre picture) => PaintMarket(picture, Foot);

    private static void PaintMarket(PaperTheatre picture, float foot)
    {
        Far(picture);
        Square(picture, foot);
        Things(picture);
        Lanterns(picture);
    }

    /// <summary>Draws the customers, who stand at the lower end of the menus.</summary>
    private static void Customers(PaperTheatre picture)
    {
        foreach (var (x, foot, size) in new[] { (44f, 1182f, 1f), (710, 1184, 1.05f), (-60, 1170, 1.1f), (812, 1170, 1.1f) })
        {
            picture.Glow(Rgb(0xffa24a), .55f, x, foot, 170 * size, .5f);
            picture.Stand(foot, canvas => StandingLantern(canvas, x, foot, size), Paper.Thing, .4f);
            picture.Glow(Rgb(0xff9a4a), .4f, x, foot - 44 * size, 90 * size);
        }
        picture.Cut(canvas =>
        {
            foreach (var (x, foot, size) in new[] { (132f, 1182f, 1.2f), (184, 1187, 1.05f), (462, 1184, 1f), (532, 1188, 1.2f), (590, 1185, 1.1f) }) Guest(canvas, x, foot, size, Rgb(0x40326e));
        }, Paper.Thing with { Rim = 2, Core = Rgb(0xe8b7a0), Lift = 7 });
    }

    private static void Far(PaperTheatre picture)
    {
        picture.Sky(-140, 300, (0, Rgb(0x121a44)), (.45f, Rgb(0x35357f)), (.78f, Rgb(0x8b4a84)), (1, Rgb(0xe07d5e)));
        picture.Stars(3, 130, new(Left, Top, Right, 130));
        picture.Glow(Rgb(0xa27fd8), .6f, Middle, 140, 300);
        picture.Cut(canvas => canvas.Circle(Middle, 136, 104, Rgb(0xffe9b6)), Paper.Disc);
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0x5b4f98), shaded = Rgb(0x403a80);
            new Mountain(-150, 60, 230, 240, 300, 6).Draw(canvas, lit, shaded);
            new Mountain(910, 66, 240, 230, 300, 12).Draw(canvas, lit, shaded);
            new Mountain(100, 96, 220, 230, 300, 4).Draw(canvas, lit, shaded);
            new Mountain(660, 84, 250, 220, 300, 9).Draw(canvas, lit, shaded);
        }, Paper.Far with { Shade = .5f, Core = Rgb(0x9a86c8) });
        picture.Cut(canvas => Town(canvas, Left, Right + 40, 256, .58f, Rgb(0x6a4580), Rgb(0x3f3a7a), 5), Paper.Far with { Shade = .6f, Core = Rgb(0xa27fb8) });
        picture.Cut(canvas => Town(canvas, Left - 20, Right + 40, 300, .86f, Rgb(0x7a4a70), Rgb(0x333064), 12), Paper.Far with { Lift = 6, Shade = .8f, Core = Rgb(0xc98f9a) });
        picture.Glow(Rgb(0xff9a4a), .5f, Middle, Edge, 520, .34f);
        picture.Cut(canvas =>
        {
            foreach (var (x, size) in new[] { (226f, .6f), (252, .48f), (274, .54f), (492, .62f), (518, .5f) }) Guest(canvas, x, 302, size, Rgb(0x40326e));
        }, Paper.Thing);
    }

    private static void Square(PaperTheatre picture, float foot)
    {
        picture.Cut(canvas => canvas.Fill([.. Ragged([new(Left - 20, Edge), new(Right + 20, Edge)], 2, 1, 30), new(Right + 20, foot + 20), new(Left - 20, foot + 20)], Edge - 10, foot + 60,
            (0, Rgb(0xd29470)), (.24f, Rgb(0xbb8585)), (.58f, Rgb(0x9278a4)), (1, Rgb(0x6c64aa))), Paper.Ground with { Rim = 3, Ink = 0, Core = Rgb(0xf0c9a4) });
        picture.Draw(Paving);

        // The light of the open stalls on the ground.
        picture.Light(Rgb(0xffa24a), .4f, canvas =>
        {
            foreach (var (x, y, half) in new[] { (112f, 340f, 60f), (640, 340, 60), (-20, 556, 110), (772, 562, 110), (-216, 420, 80), (966, 424, 80) })
                canvas.Fill(Points((x - half, y), (x + half, y), (x + half * 1.7f, y + half * 1.5f), (x - half * 1.7f, y + half * 1.5f)), Ink);
        }, 16);
        picture.Glow(Rgb(0xffa24a), .4f, Middle, 390, 760, .8f);
        picture.Light(Rgb(0xffc890), .17f, Crest);
        picture.Darken(Rgb(0x746cc4), (x, y) => .6f * MathF.Pow(Math.Clamp((y - 480) / 760 + .5f * MathF.Pow(x / 750 - .5f, 2), 0, 1), 1.5f));
        picture.Cut(canvas =>
        {
            // Scraps of paper from the festival, swept to the edges by many feet.
            var random = new Random(9);
            for (int k = 0; k < 130; k++)
            {
                float y = random.Between(430, 1130), x = Middle + random.Choose(-1, 1) * (230 + 420 * MathF.Pow(random.NextSingle(), 1.3f));
                Greenery.Leaf(canvas, x, y, random.Between(0, 3), 5 + y / 130, 1.5f + y / 420, random.Choose(Vermilion, Yellow, Rgb(0xf3e3cc), Rgb(0x7f9ad8)));
            }
        }, Paper.Thing with { Lift = 2, Bevel = 0 });
    }

    /// <summary>Draws rings of paving slabs around the tower, which get larger towards the viewer.</summary>
    private static void Paving(SKCanvas canvas)
    {
        var random = new Random(5);
        canvas.Within(Box(Left, Edge + 3, 1312, Backdrop.Foot), () =>
        {
            for (int ring = 0; ring < 15; ring++)
            {
                float inner = 90 * MathF.Pow(1.24f, ring), outer = inner * 1.24f;
                int count = 20 + 4 * ring;
                for (int k = -1; k <= count; k++)
                {
                    SKPoint At(float radius, float t)
                    {
                        var (sin, cos) = MathF.SinCos((k + ring % 2 * .5f + t) * MathF.PI / count);
                        return new(Middle + radius * cos, Edge - 24 + radius * .62f * sin);
                    }
                    SKPoint[] slab = [At(inner + 2, .012f), At(outer - 2, .012f), At(outer - 2, .988f), At(inner + 2, .988f)];
                    canvas.Fill(slab, Rgb(0xffe9c8).Alpha(random.Between(.1f, .2f)));
                    canvas.Line([slab[3], slab[0], slab[1]], Rgb(0xfff2dc).Alpha(.16f), 1.6f);
                }
            }
        });
    }

    /// <summary>Draws the sign of the letter post on the ground, worn down by many feet.</summary>
    private static void Crest(SKCanvas canvas)
    {
        canvas.Line(Oval(Middle, 700, 150, 90), Ink, 9, true);
        canvas.Line(Oval(Middle, 700, 134, 80), Ink, 3, true);
        canvas.Line(Points((305, 662), (445, 662), (452, 740), (298, 740)), Ink, 7, true);
        canvas.Line(Points((305, 662), (375, 706), (445, 662)), Ink, 7);
        using var worn = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        var random = new Random(6);
        for (int k = 0; k < 60; k++)
        {
            worn.Color = Ink.Alpha(random.Between(.2f, .7f));
            canvas.DrawOval(random.Between(210, 540), random.Between(600, 800), random.Between(8, 34), random.Between(4, 12), worn);
        }
    }

    private static void Things(PaperTheatre picture)
    {
        void Sell(float x, float foot, float size, SKColor cloth, Ware upper, Ware lower, params SKColor[] colours) =>
            picture.Stand(foot, canvas => Stall(canvas, x, foot, size, cloth, upper, lower, colours), Paper.Flat with { Ink = 1 }, .25f);

        Sell(-216, 410, .86f, Green, Ware.Fan, Ware.Apple, Blue, Vermilion, Yellow);
        Sell(966, 414, .86f, Indigo, Ware.Pinwheel, Ware.Mask, Vermilion, Yellow, Blue);
        Sell(112, 338, .66f, Indigo, Ware.Pinwheel, Ware.Apple, Vermilion, Yellow, Blue);
        Sell(640, 338, .66f, Green, Ware.Fan, Ware.Pinwheel, Blue, Vermilion, Leaf);
        picture.Stand(346, canvas => DrumTower(canvas, Middle, 346, .64f), Paper.Flat with { Ink = 1 }, .5f);
        Sell(-34, 548, 1.1f, Vermilion, Ware.Mask, Ware.Apple, Vermilion, Vermilion, Blue);
        Sell(784, 556, 1.1f, Vermilion, Ware.Mask, Ware.Fan, Blue, Vermilion);

        foreach (var (x, foot, size) in new[] { (40f, 800f, 1f), (712, 840, 1.06f), (-190, 720, .95f), (944, 740, 1) })
        {
            picture.Glow(Rgb(0xffa24a), .55f, x, foot, 170 * size, .5f);
            picture.Stand(foot, canvas => StandingLantern(canvas, x, foot, size), Paper.Thing, .4f);
            picture.Glow(Rgb(0xff9a4a), .4f, x, foot - 44 * size, 90 * size);
        }
    }

    private static void Lanterns(PaperTheatre picture)
    {
        var hung = new List<(float X, float Y, float Size, SKColor Colour)>();
        foreach (var (x, y, sag, small, large, count) in new[] { (-300f, 150f, 44f, 22f, 66f, 9), (1050, 150, 44, 22, 66, 9), (-300, -70, 50, 30, 92, 7), (1050, -70, 50, 30, 92, 7) })
        {
            var line = Rope(new(Middle + (x > 0 ? 6 : -6), 128), new(x, y), sag);
            picture.Draw(canvas => canvas.Line(line, Ink, 2.6f));
            for (int k = 1; k < count; k++)
            {
                var at = line[(int)(line.Length * MathF.Pow(k / (float)count, 1.1f))];
                hung.Add((at.X, at.Y + 4, small + (large - small) * k / count, (k % 3) switch { 0 => Rgb(0xe2512f), 1 => Rgb(0xf0953a), _ => Rgb(0xf3c66a) }));
            }
        }
        foreach (var (x, y, size, _) in hung) picture.Glow(Rgb(0xff8f3a), .6f, x, y + size / 2, size * 1.7f);
        picture.Cut(canvas => hung.ForEach(lamp => Lantern(canvas, lamp.X, lamp.Y, lamp.Size, lamp.Colour)), Paper.Thing with { Lift = 6 });
        foreach (var (x, y, size, _) in hung) picture.Glow(Rgb(0xffc070), .3f, x, y + size / 2, size * .8f);
    }

    protected override void Near(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            Umbrella(canvas, -216, 1060, 170, Rgb(0x34407f));
            Umbrella(canvas, 950, 1070, 176, Rgb(0x8a2f44));
            Umbrella(canvas, 764, 1056, 138, Rgb(0x34407f));
            Umbrella(canvas, -18, 1040, 132, Rgb(0x8a2f44));
        }, Paper.Near with { Rim = 3, Ink = 1.4f, Lift = 14, Core = Rgb(0xe8b7a0) });
    }
}
