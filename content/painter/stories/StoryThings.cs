using SkiaSharp;

namespace Content;

/// <summary>The objects in stories. Those of the places stand on their foot, and all other drawings of the game are centred.</summary>
internal static class StoryThings
{
    private static readonly SKColor Oil = new(0xe8, 0x62, 0x42), Amber = new(0xff, 0xc8, 0x62);

    /// <summary>Each object has its own scale. A scout is about 350 high.</summary>
    private static readonly Dictionary<string, Action<SKCanvas>> Own = new()
    {
        ["lamp"] = canvas => Handiwork.Lamp(canvas, 0, 0, 330),
        ["lantern"] = canvas => Handiwork.Lantern(canvas, 0, 0, 60, Amber),
        ["lantern_red"] = canvas => Handiwork.Lantern(canvas, 0, 0, 60, Oil),
        ["lantern_dark"] = canvas => Handiwork.Lantern(canvas, 0, 0, 60, new(0x8a, 0x7c, 0x82), false),
        ["standing_lantern"] = canvas => Handiwork.StandingLantern(canvas, 0, 0, 1.6f),
        ["stone_lantern"] = canvas => Handiwork.StoneLantern(canvas, 0, 0, 1.6f),
        ["post_house"] = canvas => Handiwork.PostHouse(canvas, 0, 0, 2),
        ["drum_tower"] = canvas => Handiwork.DrumTower(canvas, 0, 0, 2),
        ["drum"] = canvas => Handiwork.Drum(canvas, 0, 0, 1.4f),
        ["crate"] = canvas => Handiwork.Crate(canvas, 0, 0, 1.6f),
        ["cairn"] = canvas => Handiwork.Cairn(canvas, 0, 0, 1.6f, new(0x8f, 0x92, 0x9a)),
        ["gate"] = canvas => Handiwork.Gate(canvas, 0, 0, 2),
        ["ferry"] = canvas => Handiwork.Ferry(canvas, 0, 0, 2, Palette.White),
        ["umbrella"] = canvas => Handiwork.Umbrella(canvas, 0, 0, 90, Palette.Vermilion),
        ["umbrella_blue"] = canvas => Handiwork.Umbrella(canvas, 0, 0, 90, Palette.Indigo),
        ["arrow"] = Arrow, ["bundle"] = Bundle, ["letters"] = Letters, ["scales"] = Scales, ["blank"] = Blank, ["robe_stand"] = RobeStand, ["sparrow"] = Sparrow,
        ["footprints"] = Footprints, ["stamp"] = Stamp, ["ink"] = InkOnIce, ["mailbag"] = Mailbag, ["mailbag_below"] = MailbagBelow, ["empress"] = Empress,
    };

    public static void Draw(SKCanvas canvas, Node line, Pictograms pictograms)
    {
        canvas.RotateDegrees(line.Number("turn", 0));
        if (line.Has("flip")) canvas.Scale(-1, 1);
        if (Own.TryGetValue(line.Values.FirstOrDefault() ?? "", out var draw))
        {
            canvas.Scale(line.Number("size", 1));
            draw(canvas);
            return;
        }
        var piece = View.FindPiece(line, pictograms);
        canvas.Scale(line.Number("size", piece.Width) / piece.Width);
        canvas.Translate(-piece.Width / 2, -piece.Height / 2);
        piece.Paint(canvas, piece.Width, piece.Height);
    }

    /// <summary>Draws an arrow that points to the right, with its tip at the origin.</summary>
    private static void Arrow(SKCanvas canvas)
    {
        canvas.Inked("M-190 -3H-14V3H-190Z", Palette.Straw, 3, Palette.Ink);
        canvas.Inked("M-20 -11L0 0L-20 11Z", Palette.Steel, 3, Palette.Ink);
        canvas.Inked("M-196 -2L-214 -17H-176L-160 -3ZM-196 2L-214 17H-176L-160 3Z", Palette.White, 3, Palette.Ink);
    }

    /// <summary>Draws lamps on a rope, as a thief carries them.</summary>
    private static void Bundle(SKCanvas canvas)
    {
        canvas.Line("M-84 6Q0 -34 84 4", Palette.Ink, 5);
        foreach (var (x, y, colour) in ((float, float, SKColor)[])[(-74, 2, Oil), (-26, -14, Amber), (26, -14, Oil), (76, 0, Amber)]) Handiwork.Lantern(canvas, x, y, 78, colour);
    }

    /// <summary>Draws a sleeping sparrow.</summary>
    private static void Sparrow(SKCanvas canvas)
    {
        SKColor brown = new(0xa0, 0x6c, 0x48), pale = new(0xf0, 0xdc, 0xb8);
        canvas.Inked("M-40 -6L-66 -22L-60 -4L-38 6Z", Palette.Dark(brown), 3, Palette.Ink);
        canvas.Inked("M-42 0Q-40 -40 0 -42Q40 -40 38 -6Q34 22 -4 22Q-36 22 -42 0Z", brown, 3.4f, Palette.Ink);
        canvas.Fill("M36 -8Q32 20 -2 20Q-14 18 -20 10Q14 14 24 -10Z", pale);
        canvas.Line("M12 -20Q18 -14 25 -19", Palette.Ink, 3);
        canvas.Inked("M37 -16L50 -10L37 -6Z", Palette.Gold, 2.4f, Palette.Ink);
        canvas.Line("M-24 -8Q-16 6 4 2", Palette.Dark(Palette.Dark(brown)), 3.4f);
    }

    /// <summary>Draws a heap of envelopes.</summary>
    private static void Letters(SKCanvas canvas)
    {
        var stage = new PaperStage(canvas);
        var random = new Random(3);
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 6 - row; i++)
                stage.Letter((i - (5 - row) / 2f) * 52 + random.Next(-9, 10), -20 - row * 32, .86f, random.Next(-26, 27));
    }

    /// <summary>Draws scales with a letter on the left and a stone on the right.</summary>
    private static void Scales(SKCanvas canvas)
    {
        canvas.Inked("M-5 -170H5V-8H34V4H-34V-8H-5Z", Palette.Gold, 4, Palette.Ink);
        canvas.Inked("M-96 -150L96 -178L97 -168L-95 -140Z", Palette.Gold, 4, Palette.Ink);
        foreach (var (x, y) in ((float, float)[])[(-92, -146), (92, -172)])
        {
            canvas.Line($"M{x} {y}L{x - 34} {y + 66}M{x} {y}L{x + 34} {y + 66}", Palette.Ink, 3);
            canvas.Inked($"M{x - 42} {y + 66}H{x + 42}Q{x} {y + 96} {x - 42} {y + 66}Z", Palette.Gold, 4, Palette.Ink);
        }
        new PaperStage(canvas).Letter(-92, -98, .62f, -8);
        canvas.Inked("M72 -108Q70 -134 92 -136Q114 -134 112 -108Z", Handiwork.Stone, 4, Palette.Ink);
    }

    /// <summary>Draws a page whose text has disappeared.</summary>
    private static void Blank(SKCanvas canvas)
    {
        canvas.Inked("M-44 -58L40 -62L46 56L-40 60Z", Palette.White, 4, Palette.Ink);
        canvas.Fill("M18 58L46 30L46 56Z", Palette.Paper);
        canvas.Line("M-28 -30h8M4 -34h6M-24 2h5", Palette.Grey, 4);
    }

    /// <summary>Draws a stand with an empty robe.</summary>
    private static void RobeStand(SKCanvas canvas)
    {
        canvas.Inked("M-190 -430H190V-414H-190Z", Handiwork.Wood, 5, Palette.Ink);
        foreach (int side in (int[])[-1, 1])
        {
            canvas.Inked($"M{side * 160 - 7} -430h14V0h-14Z", Handiwork.Wood, 5, Palette.Ink);
            canvas.Inked($"M{side * 160 - 44} -12h88V4h-88Z", Handiwork.Wood, 5, Palette.Ink);
        }
        SKColor robe = new(0x6d, 0x50, 0x80), shade = new(0x4c, 0x38, 0x5c), mist = new(0xe6, 0xdf, 0xee);
        foreach (int side in (int[])[-1, 1])
        {
            canvas.Inked($"M{side * 70} -424L{side * 214} -420Q{side * 230} -290 {side * 222} -150Q{side * 176} -138 {side * 128} -152L{side * 112} -300Z", side < 0 ? robe : shade, 6, Palette.Ink);
            canvas.Line($"M{side * 218} -166Q{side * 176} -154 {side * 132} -166", Palette.Gold, 8);
            canvas.Circle(side * 172, -262, 22, Palette.Gold);
            canvas.Circle(side * 172, -262, 15, side < 0 ? robe : shade);
        }
        canvas.Inked("M-84 -426L0 -396L84 -426L112 -300L140 -24Q0 8 -140 -24L-112 -300Z", robe, 6, Palette.Ink);
        canvas.Fill("M84 -424L112 -300L138 -26Q90 -12 44 -9L20 -396Z", shade);
        canvas.Inked("M-52 -430L0 -330L52 -430L30 -438L0 -378L-30 -438Z", mist, 5, Palette.Ink);
        canvas.Line("M0 -330V-8M-138 -38Q0 -6 138 -38", Palette.Gold, 8);
        canvas.Inked("M-116 -268H116V-230H-116Z", Palette.Gold, 5, Palette.Ink);
        canvas.Inked("M-14 -234H14L26 -110L0 -96L-26 -110Z", Palette.Gold, 5, Palette.Ink);
    }

    /// <summary>Draws the prints of sandals, which lead upwards and get smaller with the distance.</summary>
    private static void Footprints(SKCanvas canvas)
    {
        for (int i = 0; i < 9; i++)
        {
            float far = MathF.Pow(.86f, i);
            canvas.Save();
            canvas.Translate((i % 2 == 0 ? -34 : 34) * far, -440 * (1 - far));
            canvas.Scale(far, far * .8f);
            canvas.Fill("M-19 -36Q0 -52 19 -36Q25 0 16 36Q0 48 -16 36Q-25 0 -19 -36Z", new SKColor(0x48, 0x20, 0x30, 0xb4));
            canvas.Line("M0 -34L-14 -4M0 -34L14 -4", new SKColor(0xf1, 0xd4, 0xb0, 0xa0), 5);
            canvas.Restore();
        }
    }

    private static void Stamp(SKCanvas canvas)
    {
        canvas.Inked("M-20 -25L-14 -21L-7 -25L0 -21L7 -25L14 -21L20 -25V25L14 21L7 25L0 21L-7 25L-14 21L-20 25Z", Palette.White, 3, Palette.Ink);
        canvas.Fill("M-12 -15H12V15H-12Z", Palette.Vermilion);
        canvas.Line("M-7 4L0 -8L7 4", Palette.White, 3);
    }

    /// <summary>Draws writing that has come up through the ice and is about to fly.</summary>
    private static void InkOnIce(SKCanvas canvas)
    {
        SKColor ink = new(0x2a, 0x24, 0x40, 0xc0);
        canvas.Fill("M-210 10Q-180 -34 -90 -26Q-20 -52 60 -30Q170 -40 206 0Q180 36 70 30Q-10 50 -90 32Q-190 40 -210 10Z", new SKColor(0x2a, 0x24, 0x40, 0x50));
        for (int i = 0; i < 5; i++) canvas.Line($"M{-150 + i * 70} -14q16 -12 26 2t-8 18m-14 -24q-4 20 -16 28m36 -20q14 10 20 18", ink, 6);
        canvas.Line("M150 -40q14 -16 28 -2q14 -16 30 -6M60 -74q10 -12 20 -2q10 -12 22 -4", ink, 6);
    }

    private static void Mailbag(SKCanvas canvas)
    {
        canvas.Line("M-80 -30Q-70 -210 6 -236Q70 -200 80 -30", Palette.Ink, 15);
        canvas.Line("M-80 -30Q-70 -210 6 -236Q70 -200 80 -30", Palette.Leather, 8);
        canvas.Inked("M-86 -40Q0 -58 86 -40L94 62Q0 86 -94 62Z", Palette.Vermilion, 5, Palette.Ink);
        canvas.Inked("M-90 -42Q0 -62 90 -42L82 18Q0 40 -82 18Z", Palette.Dark(Palette.Vermilion), 5, Palette.Ink);
        canvas.Inked("M-15 8H15V42H-15Z", Palette.Gold, 4, Palette.Ink);
        new PaperStage(canvas).Letter(0, -14, .5f, -4);
    }

    /// <summary>Draws the mailbag as seen through ice.</summary>
    private static void MailbagBelow(SKCanvas canvas)
    {
        canvas.Fill("M-230 0Q-200 -84 -60 -92Q110 -112 210 -40Q250 20 150 74Q10 112 -120 84Q-240 60 -230 0Z", new SKColor(0x2c, 0x5c, 0x84, 0x90));
        canvas.Save();
        canvas.RotateDegrees(-24);
        canvas.Scale(.8f, .62f);
        Mailbag(canvas);
        canvas.Restore();
        canvas.Fill("M-230 0Q-200 -84 -60 -92Q110 -112 210 -40Q250 20 150 74Q10 112 -120 84Q-240 60 -230 0Z", new SKColor(0xa4, 0xd0, 0xe8, 0x88));
        canvas.Line("M-230 0L-110 -30L-70 -92M-110 -30L-40 40L-120 84M210 -40L90 -14L150 74M90 -14L-40 40M90 -14L60 -100", new SKColor(0xff, 0xff, 0xff, 0xc8), 4);
    }

    /// <summary>Draws the empress, who is only ever seen from behind: in a straw hat with a hole, with an umbrella and her mailbag.</summary>
    private static void Empress(SKCanvas canvas)
    {
        SKColor robe = new(0x6d, 0x50, 0x80), cloak = new(0xd9, 0xc8, 0xa8), hair = new(0x30, 0x26, 0x3a);
        canvas.Fill("M-120 -6Q0 -30 120 -6Q100 16 0 18Q-100 16 -120 -6Z", new SKColor(0x34, 0x24, 0x44, 0x70));
        canvas.Inked("M-74 -190L-104 -8Q0 18 104 -8L74 -190Z", robe, 5, Palette.Ink);
        canvas.Fill("M20 -190L40 4L102 -10L74 -190Z", Palette.Dark(robe));
        canvas.Line("M-100 -26Q0 0 100 -26", Palette.Gold, 7);
        canvas.Inked("M-52 -298Q0 -318 52 -298Q96 -226 100 -104L70 -116L44 -98L16 -114L-14 -98L-42 -114L-70 -98L-100 -106Q-94 -226 -52 -298Z", cloak, 5, Palette.Ink);
        canvas.Fill("M14 -306Q48 -304 52 -296Q94 -226 97 -108L70 -119L44 -102L28 -110Z", Palette.Dark(cloak));
        canvas.Inked("M-16 -310H16L13 -172Q0 -158 -13 -172Z", hair, 4, Palette.Ink);
        canvas.Inked("M-15 -236H15V-222H-15Z", Palette.Vermilion, 3, Palette.Ink);
        canvas.Line("M46 -292Q-10 -226 -80 -150", Palette.Ink, 13);
        canvas.Line("M46 -292Q-10 -226 -80 -150", Palette.Leather, 7);
        canvas.Save();
        canvas.Translate(-88, -124);
        canvas.Scale(.52f);
        canvas.Inked("M-86 -40Q0 -58 86 -40L94 62Q0 86 -94 62Z", Palette.Vermilion, 8, Palette.Ink);
        canvas.Inked("M-90 -42Q0 -62 90 -42L82 18Q0 40 -82 18Z", Palette.Dark(Palette.Vermilion), 8, Palette.Ink);
        canvas.Restore();
        canvas.Inked("M112 -206L128 -202L116 -18L108 -18Z", Palette.Indigo, 4, Palette.Ink);
        canvas.Inked("M104 -200Q122 -214 138 -196L128 -70L112 -26L102 -72Z", Palette.Indigo, 4, Palette.Ink);
        canvas.Line("M122 -204L126 -236Q128 -250 142 -244", Palette.Ink, 7);
        canvas.Inked("M-116 -306Q-40 -398 0 -404Q40 -398 116 -306Q0 -274 -116 -306Z", Palette.Straw, 5, Palette.Ink);
        canvas.Fill("M0 -402Q40 -396 112 -306Q60 -292 22 -291Z", Palette.Dark(Palette.Straw));
        canvas.Line("M0 -400Q-30 -350 -44 -292M0 -400Q-60 -350 -88 -302M0 -400L-2 -288M0 -400Q32 -350 44 -292M0 -400Q60 -350 88 -302", new SKColor(0x6a, 0x4a, 0x2a, 0x90), 3);
        canvas.Inked("M-44 -340L-32 -350L-20 -342L-24 -326L-38 -326Z", hair, 3, Palette.Ink);
    }
}
