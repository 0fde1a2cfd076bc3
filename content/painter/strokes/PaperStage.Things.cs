using SkiaSharp;

namespace Content;

/// <summary>The objects that belong to characters or appear in their strongest techniques.</summary>
internal partial class PaperStage
{
    private static readonly SKColor Wood = new(0x9a, 0x6b, 0x45), Plank = new(0xc0, 0x8c, 0x58);

    public void Letter(float x, float y, float size, float turn) => At(x, y, size, turn, () =>
    {
        canvas.Inked("M-46 -30L44 -34L48 28L-44 32Z", Palette.White, 3.4f, Palette.Ink);
        canvas.Fill("M-44 32L-4 -2L48 28Z", Hex(0xecd9b4));
        canvas.Line("M-46 -30L-2 6L44 -34", Palette.Ink, 2.8f);
        canvas.Inked("M-12 0L-2 -9L9 -1L8 11L-3 17L-12 10Z", Palette.Vermilion, 2, Palette.Ink);
    });

    public void Kite(float x, float y, float size, float turn, SKColor colour, SKColor bows) => At(x, y, size, turn, () =>
    {
        Swish("0,100 -34,180 26,260 -18,350 14,420", 9, Palette.Ink);
        foreach (var (at, down) in new[] { (-26f, 176f), (20, 252), (-14, 340) })
            canvas.Inked($"M{at} {down}l-30 -16v32l60 -32v32Z", bows, 2.6f, Palette.Ink);
        canvas.Inked("M0 -122L84 -20L0 112L-84 -20Z", colour, 5, Palette.Ink);
        canvas.Fill("M0 -122L84 -20H0Z", Palette.Mix(colour, Palette.White, .28f));
        canvas.Fill("M0 112L-84 -20H0Z", Palette.Dark(colour));
        canvas.Line("M0 -122V112M-84 -20H84", Palette.Ink, 3);
    });

    /// <summary>Draws the star on the tip of a blade.</summary>
    public void Glint(float x, float y, float size) => At(x, y, size, 14, () =>
    {
        canvas.Fill("M0 -1Q.07 -.07 .7 0Q.07 .07 0 1Q-.07 .07 -.7 0Q-.07 -.07 0 -1Z", SKColors.White);
    });

    public void Drop(float x, float y, float size) =>
        At(x, y, size, 20, () => Cut("0,-60! 26,-8 34,22 0,50 -34,22 -26,-8", new(0x9f, 0xcf, 0xe0), 4));

    public void Puff(float x, float y, float size) => At(x, y, size, 0, () =>
    {
        Cut("-130,30! -120,-30 -64,-36! -50,-96 30,-100 46,-54! 110,-70 140,-10 112,30! 50,56 -60,56", Palette.White, 5);
        Swish("-30,10 -10,-34 34,-22 26,8 4,2", 9, new(0xd0, 0xc4, 0xc0));
    });

    /// <summary>Draws a wave that breaks to the right, or to the left if the size is negative.</summary>
    public void Wave(float x, float y, float size, SKColor sea, SKColor pale) => At(x, y, size, 0, () =>
    {
        Cut("-330,220! -200,120 -110,-60 20,-190 150,-220 240,-150 250,-70! 190,-120 130,-110 110,-40 150,70 260,220!", sea, 5);
        Cut("-250,200! -130,90 -50,-60 60,-160 150,-190! 80,-110 60,0 100,120 150,200!", pale, 0);
        Cut("20,-190! 60,-240 130,-250 170,-226! 230,-232 276,-180 262,-130! 284,-90 250,-50 226,-66! 214,-110 180,-130 150,-120! 140,-170 80,-180", Palette.White, 5);
    });

    public void Foam(float x, float y, float size) => At(x, y, size, 0, () =>
        Cut("-250,30! -220,-30 -160,-24! -130,-70 -60,-66 -40,-30! 0,-76 70,-70 90,-28! 130,-60 200,-40 250,30!", Palette.White, 5));

    /// <summary>Draws the ridge of a tiled roof.</summary>
    public void Tiles(float y, float left, float right)
    {
        canvas.Inked($"M{left + 30} {y}H{right - 30}L{right} {y + 116}H{left}Z", new(0x34, 0x3d, 0x62), 7, Palette.Ink);
        for (float x = left + 50; x < right - 20; x += 74)
        {
            canvas.Inked($"M{x - 24} {y + 30}h48v74h-48Z", new(0x4a, 0x56, 0x88), 3, Palette.Ink);
            canvas.Circle(x, y + 104, 29, Palette.Ink);
            canvas.Circle(x - 2, y + 101, 23, new(0x6b, 0x79, 0xb0));
            canvas.Circle(x - 2, y + 101, 9, new(0x34, 0x3d, 0x62));
        }
        canvas.Inked($"M{left + 10} {y - 26}H{right - 10}V{y + 26}H{left + 10}Z", new(0x5a, 0x68, 0x9e), 6, Palette.Ink);
        canvas.Line($"M{left + 20} {y - 15}H{right - 20}", new(0xa4, 0xb2, 0xdc), 6);
    }

    public void Bell()
    {
        Swish("0,-230 10,-160 0,-90", 14, Palette.Ink);
        Cut("0,-100! 60,-90 84,-20 92,60 122,100! -122,100! -92,60 -84,-20 -60,-90", Palette.Gold, 6);
        Cut("-14,-84! -60,-70 -72,-10 -80,60 -98,90! -50,90! -40,0", new(0xff, 0xe8, 0xa4), 0);
        canvas.Line("M-96 62H96", Palette.Dark(Palette.Gold), 7);
        canvas.Inked("M-22 104a22 22 0 1 0 44 0Z", Palette.Ink, 2, Palette.Ink);
        canvas.Inked("M-26 128H26L32 250L0 232L-32 250Z", Palette.White, 5, Palette.Ink);
    }

    public void Page(float x, float y, float size, float turn) => At(x, y, size, turn, () =>
    {
        canvas.Inked("M-64 -84L60 -92L70 80L-56 92Z", Palette.White, 5, Palette.Ink);
        canvas.Line("M-40 -56L36 -60M-38 -24L40 -28M-36 8L42 4M-34 40L10 38", new(0x7c, 0x6c, 0x80), 7);
    });

    public void Note(float x, float y, float size) => At(x, y, size, 10, () =>
    {
        canvas.Inked("M-4 48L-22 -70L54 -90L60 -56L8 -42L22 40Z", new(0xff, 0xf0, 0xc0), 5, Palette.Ink);
        Cut("-20,28 14,24 26,44 2,64 -34,62 -42,44", new(0xff, 0xf0, 0xc0));
    });

    public void Flame(float x, float y, float size, float turn) => At(x, y, size, turn, () =>
    {
        Cut("0,-130! 26,-60 66,-20 60,40 0,74 -60,40 -64,-16 -30,-40!", new(0x7a, 0x5c, 0xc0), 5);
        Cut("4,-60! 34,-6 30,34 0,52 -34,30 -26,0!", new(0xd8, 0xc8, 0xff), 0);
    });

    public void Peony(float x, float y, float radius, int rays, SKColor colour, int seed)
    {
        var random = new Random(seed);
        for (int i = 0; i < rays; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
            float from = radius * .34f, to = radius * (.82f + .18f * random.NextSingle());
            Swish($"{x + cos * from},{y + sin * from} {x + cos * (from + to) / 2},{y + sin * (from + to) / 2} {x + cos * to},{y + sin * to}", radius * .036f, colour);
            canvas.Circle(x + cos * to, y + sin * to, radius * .026f, Palette.Mix(colour, Palette.White, .4f));
        }
    }

    public void Crane(float x, float y, float size, float turn, SKColor colour) => At(x, y, size, turn, () =>
    {
        SKColor dark = Palette.Dark(colour), light = Palette.Mix(colour, Palette.White, .4f);
        canvas.Inked("M-10 20L-150 -60L-70 40Z", dark, 5, Palette.Ink);
        canvas.Inked("M0 10L-60 -150L70 -20Z", light, 5, Palette.Ink);
        canvas.Inked("M-70 40L0 10L70 -20L110 -110L120 -66L150 -60L116 -50L80 50L0 80Z", colour, 5, Palette.Ink);
        canvas.Fill("M-66 42L0 14L0 76Z", dark);
    });

    public void Feather(float x, float y, float size, float turn) => At(x, y, size, turn, () =>
    {
        canvas.Inked("M-44 6Q-10 -20 40 -10Q46 -2 38 4Q0 22 -44 6Z", Palette.White, 3, Palette.Ink);
        canvas.Fill("M16 -14Q30 -13 40 -10Q46 -2 38 4L20 8Z", Palette.Ink);
        canvas.Line("M-58 10Q-10 -2 30 -4", Palette.Ink, 2.4f);
    });

    public void Fox()
    {
        foreach (int side in new[] { -1, 1 }) At(0, 0, side, 0, () =>
        {
            Cut("40,-120! 96,-260 190,-290! 190,-190 150,-70", Palette.White, 6);
            Cut("78,-130! 116,-220 168,-250! 166,-180 136,-100", Palette.Vermilion, 0);
        });
        Cut("0,-150 90,-130 160,-50 170,30! 226,60! 150,86 90,140 30,210 0,226 -30,210 -90,140 -150,86 -226,60! -170,30! -160,-50 -90,-130", Palette.White, 7);
        foreach (int side in new[] { -1, 1 }) At(0, 0, side, 0, () =>
        {
            Cut("30,20! 70,-30 120,-40 142,-70! 140,-10 96,30", Palette.Ink, 0);
            Cut("46,12! 78,-18 118,-26! 92,16", new(0xff, 0xc4, 0x3a), 0);
            Swish("26,-40 60,-84 110,-96", 15, Palette.Vermilion);
            Swish("70,74 120,70 176,50", 11, Palette.Vermilion);
            Swish("64,96 110,100 150,90", 9, Palette.Vermilion);
        });
        Cut("-24,160 0,150 24,160 0,188", Palette.Ink, 0);
        Cut("0,-130! 24,-90 0,-46! -24,-90", Palette.Vermilion, 0);
    }

    public void Rocket()
    {
        canvas.Inked("M-560 -12H-100V16H-560Z", new(0xb0, 0x7c, 0x4c), 6, Palette.Ink);
        canvas.Inked("M-320 -96H330V104H-320Z", Palette.Vermilion, 8, Palette.Ink);
        canvas.Fill("M-316 30H326V100H-316Z", Palette.Dark(Palette.Vermilion));
        foreach (int at in new[] { -240, -20, 200 })
        {
            canvas.Inked($"M{at} -96h56v200h-56Z", Palette.Gold, 5, Palette.Ink);
            canvas.Fill($"M{at + 2} 30h52v70h-52Z", Palette.Dark(Palette.Gold));
        }
        Cut("326,-124! 420,-90 530,-30 566,4! 530,36 420,96 326,130!", new(0x34, 0x50, 0x7f), 8);
        Cut("336,-104! 420,-74 510,-20! 420,-20 336,-30!", new(0x6c, 0x90, 0xc4), 0);
        canvas.Inked("M-330 -110H-290V118H-330Z", Palette.Indigo, 6, Palette.Ink);
    }

    /// <summary>Draws the wheel of a mill, with its axle at the origin.</summary>
    public void Wheel()
    {
        for (int i = 0; i < 12; i++)
            At(0, 0, 1, i * 30, () => canvas.Inked("M-54 -428H54V-322H-54Z", i % 2 == 0 ? Plank : Palette.Mix(Plank, Palette.White, .2f), 5, Palette.Ink));
        canvas.Inked(Ring(360, 296), Wood, 5, Palette.Ink);
        for (int i = 0; i < 6; i++) At(0, 0, 1, i * 30, () => canvas.Inked("M-17 -300H17V300H-17Z", i % 2 == 0 ? Wood : Plank, 4, Palette.Ink));
        canvas.Inked(Ring(84, 0), Plank, 5, Palette.Ink);
        canvas.Inked(Ring(30, 0), Palette.Ink, 2, Palette.Ink);
    }

    /// <summary>Draws a leaf that is large enough to sleep under.</summary>
    public void Leaf()
    {
        Swish("-20,380 -70,560 -40,760", 44, Palette.Ink);
        Swish("-20,380 -68,560 -42,740", 30, new(0x7d, 0x92, 0x3c));
        Cut("0,-470! 120,-330 250,-210 330,-40 300,170 170,320 0,390! -170,320 -300,170 -330,-40 -250,-210 -120,-330", new(0x8f, 0xa5, 0x48), 6);
        Cut("0,-440! 110,-320 230,-200 306,-40 276,160 150,300 0,366!", new(0xb4, 0xc6, 0x62), 0);
        foreach (string vein in (string[])["0,370 6,0 0,-420", "4,200 130,110 262,60", "4,200 -130,110 -262,60", "4,20 130,-70 256,-110", "4,20 -130,-70 -256,-110", "2,-150 70,-230 140,-260", "2,-150 -70,-230 -140,-260"])
            Swish(vein, 15, new(0x6d, 0x84, 0x34));
    }

    public void Moon()
    {
        Cut("860,60! 560,40 260,240 170,560 260,900 560,1090 880,1060! 620,970 430,790 400,560 470,300 640,140", new(0xf6, 0xd8, 0x84), 7);
        Cut("780,74! 540,80 290,260 204,560 270,820! 280,560 350,290 560,120", new(0xff, 0xf0, 0xc0), 0);
    }

    private static SKPath Ring(float radius, float hole)
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddCircle(0, 0, radius);
        if (hole > 0) path.AddCircle(0, 0, hole);
        return path.Detach();
    }
}
