using SkiaSharp;

namespace Content;

/// <summary>What people put into our landscapes. Everything stands with its foot at the given point.</summary>
public static class Props
{
    private static readonly SKColor Wood = new(0x6b, 0x4a, 0x33), WoodLight = new(0x96, 0x6e, 0x48);

    public static void Shadow(SKCanvas canvas, float x, float y, float width, float strength = .28f)
    {
        using var paint = new SKPaint { Color = Tint.Ink.Alpha(strength), IsAntialias = true };
        canvas.DrawOval(x, y, width, width * .27f, paint);
    }

    public static void Stone(SKCanvas canvas, float x, float y, float size, SKColor? snow = null) => canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-34 0Q-36 -20 -16 -30Q6 -38 22 -24Q38 -14 34 0Q0 10 -34 0Z", new SKColor(0xa9, 0xa2, 0x92), 3.5f);
        canvas.Fill("M-28 -6Q-28 -20 -12 -26Q0 -30 8 -26Q-14 -18 -16 -4Z", new SKColor(0xcf, 0xc8, 0xb4));
        if (snow is { } white) canvas.Fill("M-29 -17Q-16 -32 4 -31Q20 -29 30 -16Q16 -22 6 -17Q-8 -22 -16 -16Q-22 -20 -29 -17Z", white);
    });

    /// <summary>Stones piled up by travellers, with a paper strip that moves in the wind.</summary>
    public static void Cairn(SKCanvas canvas, float x, float y, float size) => canvas.At(x, y, size, () =>
    {
        foreach (var (at, width) in new[] { (0f, 1f), (-26, .74f), (-46, .52f), (-60, .34f) }) Stone(canvas, 0, at, width);
        canvas.Inked("M-3 -70L24 -78L20 -66L34 -62L-2 -60Z", Tint.Vermilion, 2.4f);
    });

    public static void LanternPost(SKCanvas canvas, float x, float y, float size, bool lit = true) => canvas.At(x, y, size, () =>
    {
        if (lit) Scenery.Sun(canvas, 0, -103, 20, Tint.GoldLight.Alpha(.01f), Tint.Gold);
        canvas.Inked("M-5 -96H5V0H-5Z", Wood);
        canvas.Inked("M-24 -118L0 -136L24 -118Z", Tint.Indigo);
        canvas.Inked("M-17 -118H17V-88H-17Z", Tint.GoldLight);
        canvas.Line("M0 -117V-89", Tint.GoldDark, 2.5f);
    });

    public static void Lantern(SKCanvas canvas, float x, float y, float size, SKColor colour, SKColor light) => canvas.At(x, y, size, () =>
    {
        canvas.Line("M0 0V10", Tint.Gold, 2.5f);
        canvas.Inked("M-17 14H17Q32 38 17 62H-17Q-32 38 -17 14Z", colour, 2);
        canvas.Fill("M-15 17Q-27 38 -15 59H-5Q-14 38 -5 17Z", light);
        canvas.Line("M-22 30H22M-22 46H22", Palette.Dark(colour), 1.6f);
        canvas.Fill("M-14 9H14V15H-14ZM-14 61H14V67H-14Z", Tint.Ink);
    });

    /// <summary>Lanterns on a rope that hangs between two points.</summary>
    public static void LanternRope(SKCanvas canvas, SKPoint from, SKPoint to, float sag, int count, float size,
        SKColor colour, SKColor light)
    {
        canvas.Line($"M{from.X} {from.Y}Q{(from.X + to.X) / 2} {(from.Y + to.Y) / 2 + 2 * sag} {to.X} {to.Y}", Tint.Ink, 3);
        for (int i = 1; i <= count; i++)
        {
            float t = i / (count + 1f), x = from.X + (to.X - from.X) * t, y = from.Y + (to.Y - from.Y) * t + 4 * sag * t * (1 - t);
            Scenery.Sun(canvas, x, y + 38 * size, 24 * size, light.Alpha(.01f), light);
            Lantern(canvas, x, y, size * (i % 2 == 0 ? 1 : .82f), colour, light);
        }
    }

    public static void Gate(SKCanvas canvas, float x, float y, float size, SKColor colour, SKColor dark) => canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-74 -132L-62 -132L-56 0H-72ZM62 -132L74 -132L72 0H56Z", colour);
        canvas.Fill("M-63 -132L-62 -132L-56 0H-62ZM73 -132L74 -132L72 0H66Z", dark);
        canvas.Inked("M-92 -120H92V-106H-92Z", colour);
        canvas.Inked("M-110 -164Q0 -146 110 -164L102 -142Q0 -130 -102 -142Z", colour);
        canvas.Inked("M-114 -174Q0 -154 114 -174L110 -163Q0 -145 -110 -163Z", Tint.Ink);
        canvas.Inked("M-13 -142H13V-112H-13Z", Tint.Paper, 2.4f);
    });

    /// <summary>A way station of the letter post: a small house with a deep roof, a shutter for letters and a flag.</summary>
    public static void PostHouse(SKCanvas canvas, float x, float y, float size) => canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-78 -92H78V0H-78Z", Tint.Page);
        canvas.Fill("M20 -92H78V0H34Z", Tint.Shade);
        canvas.Line("M-78 -30H78M-28 -92V0M28 -92V0", Wood, 6);
        canvas.Inked("M-70 -78H-36V-38H-70Z", Tint.GoldLight, 2);
        canvas.Line("M-53 -78V-38M-70 -58H-36", Wood, 2.4f);
        canvas.Inked("M-18 -74H18V0H-18Z", Tint.Indigo, 2.4f);
        canvas.Line("M0 -74V-28", Tint.IndigoDark, 2.4f);
        canvas.Fill("M0 -58L12 -49V-35H-12V-49Z", Tint.Paper);
        canvas.Inked("M-108 -84Q-74 -104 -58 -150H58Q74 -104 108 -84Q0 -96 -108 -84Z", new SKColor(0x4b, 0x55, 0x68));
        canvas.Fill("M10 -150H58Q74 -104 108 -84Q60 -90 26 -91Q30 -116 10 -150Z", new SKColor(0x38, 0x40, 0x52));
        canvas.Line("M-50 -140Q-62 -108 -86 -92M-18 -146Q-24 -112 -34 -96M18 -146Q24 -112 34 -96M50 -140Q62 -108 86 -92",
            Tint.Ink.Alpha(.45f), 2);
        canvas.Inked("M-64 -158H64V-146H-64Z", Wood);
        canvas.Line("M92 0V-176", Wood, 5);
        canvas.Inked("M94 -174L142 -166L128 -154L142 -142L94 -138Z", Tint.Vermilion, 2.4f);
        canvas.Circle(112, -156, 6, Tint.Paper);
        Lantern(canvas, -94, -84, .5f, Tint.Vermilion, Tint.VermilionLight);
    });

    public static void Crane(SKCanvas canvas, float x, float y, float size) => canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-66 -30L2 -2L-22 20Z", Tint.Page);
        canvas.Inked("M2 -2L36 -66L34 10L-22 20Z", Tint.Paper);
        canvas.Fill("M2 -2L36 -66L16 2Z", Tint.Shade);
        canvas.Inked("M-22 20L34 10L74 -20L44 26L4 34Z", Tint.Paper);
        canvas.Fill("M-22 20L34 10L44 26L4 34Z", Tint.Shade);
    });

    public static void Boat(SKCanvas canvas, float x, float y, float size) => canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-92 -24Q0 -8 92 -30Q78 4 44 10H-46Q-80 4 -92 -24Z", WoodLight);
        canvas.Fill("M0 -13Q50 -16 92 -30Q78 4 44 10H0Z", Wood);
        canvas.Line("M-86 -20Q0 -4 86 -25", Tint.Ink, 2.4f);
        canvas.Inked("M-30 -62Q6 -74 42 -62L36 -15Q6 -10 -24 -13Z", Tint.Page);
        canvas.Line("M-10 -66V-13M22 -66V-13", Wood, 2.4f);
    });

    public static void Crate(SKCanvas canvas, float x, float y, float size) => canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-30 -42H30V0H-30Z", WoodLight);
        canvas.Fill("M8 -42H30V0H14Z", Wood.Alpha(.5f));
        canvas.Line("M-30 -28H30M-30 -14H30", Wood, 2.4f);
        canvas.Inked("M-32 -50H32V-40H-32Z", Wood);
        canvas.Fill("M-8 -32L8 -32L8 -20L-8 -20Z", Tint.Paper);
        canvas.Line("M-8 -32L0 -25L8 -32", Tint.Vermilion, 1.8f);
    });

    /// <summary>A rope with folded paper strips, which marks a place that deserves respect.</summary>
    public static void PaperRope(SKCanvas canvas, SKPoint from, SKPoint to, float sag, int strips)
    {
        canvas.Line($"M{from.X} {from.Y}Q{(from.X + to.X) / 2} {(from.Y + to.Y) / 2 + 2 * sag} {to.X} {to.Y}", Tint.Ink, 6.5f);
        canvas.Line($"M{from.X} {from.Y}Q{(from.X + to.X) / 2} {(from.Y + to.Y) / 2 + 2 * sag} {to.X} {to.Y}", Tint.Line, 3.6f);
        for (int i = 1; i <= strips; i++)
        {
            float t = i / (strips + 1f), x = from.X + (to.X - from.X) * t, y = from.Y + (to.Y - from.Y) * t + 4 * sag * t * (1 - t);
            canvas.At(x, y, .8f, () => canvas.Inked("M-5 0H7L3 14H12L6 28H14L2 48L5 32H-4L1 18H-8Z", Tint.Paper, 1.8f));
        }
    }

    /// <summary>A big drum on its stand; a negative size turns it round.</summary>
    public static void Drum(SKCanvas canvas, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size, MathF.Abs(size));
        Shadow(canvas, 0, 0, 62);
        canvas.Inked("M-46 0L-22 -34H22L46 0H30L14 -22H-14L-30 0Z", Wood);
        canvas.Inked("M-30 -118Q0 -134 34 -116Q56 -70 34 -24Q0 -6 -30 -22Q-50 -70 -30 -118Z", new SKColor(0xa8, 0x3a, 0x26));
        canvas.Inked("M22 -118Q50 -112 50 -70Q50 -28 22 -22Q-4 -28 -4 -70Q-4 -112 22 -118Z", Tint.Page);
        canvas.Fill("M23 -92Q36 -88 36 -70Q36 -52 23 -48Q10 -52 10 -70Q10 -88 23 -92Z", Tint.Vermilion);
        for (int i = 0; i < 5; i++) canvas.Circle(-30 + 5 * MathF.Abs(i - 2) - 4, -106 + i * 18, 3, Tint.Gold);
        canvas.Restore();
    }

    /// <summary>A row of houses at night, their roofs against the sky and most of their windows lit.</summary>
    public static void Town(SKCanvas canvas, float foot, float size, SKColor walls, SKColor roofs, int seed)
    {
        var random = new Random(seed);
        for (float x = -60; x < 830;)
        {
            float half = size * (52 + 34 * random.NextSingle()), height = size * (54 + 60 * random.NextSingle()), middle = x + half;
            canvas.Fill($"M{middle - half * .82f} {foot - height}H{middle + half * .82f}V{foot + 10}H{middle - half * .82f}Z", walls);
            for (float y = foot - height + 16 * size; y < foot - 14 * size; y += 34 * size)
                for (float at = middle - half * .6f; at < middle + half * .5f; at += 24 * size)
                    if (random.Next(10) < 6) canvas.Fill($"M{at} {y}H{at + 13 * size}V{y + 17 * size}H{at}Z", random.Next(3) == 0 ? Tint.Gold : Tint.GoldLight);
            canvas.Fill(Cut.Roof(middle, foot - height + 4, half * 1.14f, size * (30 + 16 * random.NextSingle())), roofs);
            canvas.Line($"M{middle - half * 1.1f} {foot - height + 3}Q{middle} {foot - height - 7 * size} {middle + half * 1.1f} {foot - height + 3}", Palette.Mix(roofs, Tint.PlumLight, .4f), 2.4f * size);
            x += half * 1.84f;
        }
    }
}
