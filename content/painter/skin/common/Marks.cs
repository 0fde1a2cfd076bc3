using SkiaSharp;

namespace Content;

/// <summary>Small signs: badges, lamps, checks, page dots, ranks.</summary>
public static class Marks
{
    private static readonly SKColor Unlit = new(0x9d, 0x8f, 0x78);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        new("badge", 38, 38, canvas => canvas.Inked("M0 19A19 19 0 1 1 38 19A19 19 0 1 1 0 19Z", Tint.Vermilion, 2.2f)),
        new("badge_wide", 54, 38, (canvas, width, _) =>
            canvas.Inked($"M19 0H{width - 19}A19 19 0 0 1 {width - 19} 38H19A19 19 0 0 1 19 0Z", Tint.Vermilion, 2.2f))
            { Border = new SpriteBorder(20, 0, 20, 0) },
        Ribbon("ribbon_red", Tint.Vermilion, Tint.VermilionDark), Ribbon("ribbon_green", Tint.Moss, Tint.MossDark),
        Ribbon("ribbon_gold", Tint.Gold, Tint.GoldDark), Ribbon("ribbon_blue", Tint.Indigo, Tint.IndigoDark),
        Ribbon("ribbon_dyed", Tint.White, Tint.Shade),
        new("floor_mark", 32, 36, canvas => canvas.Inked("M30 2V34L2 18Z", Tint.Gold, 3)),
        ArenaTower.Piece,
        new("plate_green", 60, 32, (canvas, width, height) => canvas.Fill(Cut.Card(0, 0, width, height, 6), Tint.Moss))
            { Border = new SpriteBorder(12, 12, 12, 12) },
        Check("common_btn_check", 48, pictograms, true), Check("common_btn_check", 48, pictograms, false),
        Check("common_badge_check", 36, pictograms, true), Check("common_badge_check", 36, pictograms, false),
        Check("drop_check_normal", 36, pictograms, true), PaleCheck("drop_check_normal_off", 36, pictograms, Tint.Shade),
        PaleCheck("drop_check_normal_incomplete", 36, pictograms, Tint.Ash),
        Luck("drop_check_luck_on", 36, pictograms, true), Luck("drop_check_luck_off", 36, pictograms, false),
        Luck("drop_luck_icon_on", 84, pictograms, true), Luck("drop_luck_icon_off", 84, pictograms, false),
        new("drop_common_box", 72, 40, (canvas, width, height) =>
        {
            canvas.Fill(Cut.Card(0, 0, width, height, 7), Tint.Lacquer.Alpha(.9f));
            canvas.Line(Cut.Card(3, 3, width - 6, height - 6, 5), Tint.Gold, 1.4f);
        }) { Border = new SpriteBorder(15, 15, 15, 15), Air = 0 },
        Dot("slide_paging_on", 24, Tint.Vermilion, Tint.VermilionLight), Dot("slide_paging_off", 24, Tint.Line, Tint.Shade),
        Dot("slide_paging_02_on", 20, Tint.Gold, Tint.GoldLight), Dot("slide_paging_02_off", 20, Unlit, Tint.Ash),
        .. Enumerable.Range(1, 3).SelectMany(number => new[] { LampNumber(number, true), LampNumber(number, false) }),
        Lamp("submission_lamp_bg_on", 48, true), Lamp("submission_lamp_bg_off", 48, false),
        Lamp("pvp_lamp_on", 66, true), Lamp("pvp_lamp_off", 66, false),
        Glow("effect_shin", Tint.GoldLight), Glow("reaching_number_bg", Tint.VermilionLight),
        // Shown behind something that the player has just received.
        new("effect_rays", 480, 270, Shine) { Air = 0 },
        new("common_accordion_btn_open", 48, canvas => Fold(canvas, pictograms, "down")),
        new("common_accordion_btn_close", 48, canvas => Fold(canvas, pictograms, "up")),
        Octagonal("charadetail_rock_btn_on", pictograms, "lock", Tint.Vermilion, Tint.Paper),
        Octagonal("charadetail_rock_btn_off", pictograms, "unlock", Tint.Shade, Tint.Note),
        Octagonal("charadetail_enlarge_btn", pictograms, "lens", Tint.Paper, Tint.Indigo),
        Octagonal("charadetail_reduce_btn", pictograms, "next", Tint.Paper, Tint.Indigo),
        Octagonal("favo_friend_icon_on", pictograms, "heart", Tint.Paper, Tint.Vermilion),
        Octagonal("favo_friend_icon_off", pictograms, "heart", Tint.Ash, Tint.AshDark),
        Sign("common_tokko_status_icon", pictograms, "up", Tint.Vermilion), Sign("common_tokko_reward_icon", pictograms, "gift", Tint.Moss),
        Sign("common_tokko_points_icon", pictograms, "flag", Tint.Indigo),
        .. "DCBAS".Select(LevelOf), .. Enumerable.Range(0, 10).Select(RankDigit),
        new("00_frame_light", 72, 72, FocusFrame) { Border = new SpriteBorder(24, 24, 24, 24), Air = 6 },
        new("00_icon_finger", 90, 102, Finger) { Air = 6 },
    ];

    private static Piece Ribbon(string name, SKColor colour, SKColor dark) => new(name, 72, 32, (canvas, width, _) =>
    {
        canvas.Inked($"M0 0H{width}L{width - 8} 16L{width} 32H0L8 16Z", colour, 2.2f);
        canvas.Line($"M6 4H{width - 8}M6 28H{width - 8}", dark, 1.4f);
    }) { Border = new SpriteBorder(18, 0, 18, 0) };

    private static void Box(SKCanvas canvas, float size, SKColor colour)
    {
        canvas.Inked(Cut.Card(0, 0, size, size, 6), Tint.Shade, 2.4f);
        canvas.Fill(Cut.Card(2, 3, size - 4, size - 5, 5), colour);
    }

    private static Piece Check(string name, float size, Pictograms pictograms, bool on) => new(name + (on ? "_on" : "_off"), size, canvas =>
    {
        Box(canvas, size, Tint.Paper);
        if (on) DrawTick(canvas, size, pictograms, new(Tint.Vermilion, Tint.Paper, Tint.Gold));
    });

    /// <summary>Without a tick, the box beside a picture would look as if something was missing.</summary>
    private static Piece PaleCheck(string name, float size, Pictograms pictograms, SKColor colour) => new(name, size, canvas =>
    {
        Box(canvas, size, Tint.Paper);
        DrawTick(canvas, size, pictograms, new(colour, Tint.Paper, colour));
    });

    private static void DrawTick(SKCanvas canvas, float size, Pictograms pictograms, Pictograms.Colours colours) =>
        pictograms.Draw(canvas, "check", size * .13f, size * .08f, size * .86f, colours);

    /// <summary>A small parcel tied with a lucky knot, which is grey until it is won.</summary>
    private static Piece Luck(string name, float size, Pictograms pictograms, bool won) => new(name, size, canvas =>
    {
        if (won && size > 60) Rays(canvas, size / 2, size / 2, size * .52f);
        var colours = won ? new Pictograms.Colours(Tint.Vermilion, Tint.VermilionDark, Tint.GoldLight) : new(Tint.Ash,
            Tint.AshDark, Tint.AshDark);
        pictograms.DrawThing(canvas, "gift", size * .1f, size * .1f, size * .8f, colours, size > 60 ? 3 : 1.8f);
    });

    private static void Rays(SKCanvas canvas, float x, float y, float reach)
    {
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            float far = i % 2 == 0 ? reach : reach * .84f, half = far * .12f, endX = x + cos * far, endY = y + sin * far;
            canvas.Fill($"M{x} {y}L{endX - sin * half} {endY + cos * half}L{endX + sin * half} {endY - cos * half}Z", Tint.GoldLight);
        }
    }

    private static Piece Dot(string name, float size, SKColor colour, SKColor light) => new(name, size, canvas =>
    {
        canvas.Inked(Cut.Diamond(size / 2, size / 2, size * .8f, size * .8f), colour, 1.6f);
        canvas.Fill($"M{size / 2} {size * .1f}V{size / 2}H{size * .1f}Z", light);
    });

    private static Piece Lamp(string name, float height, bool lit) =>
        new(name, height * .86f, height, canvas => canvas.At(0, 0, height / 48, () =>
    {
        canvas.Inked("M10 8H31Q43 24 31 40H10Q-2 24 10 8Z", lit ? Tint.Gold : Unlit, 2.2f);
        canvas.Fill("M11 10Q1 24 11 38H17Q8 24 17 10Z", lit ? Tint.GoldLight : Tint.Ash);
        canvas.Line("M5 17H36M4 31H37", (lit ? Tint.GoldDark : Tint.AshDark).Alpha(.7f), 1.6f);
        canvas.Fill("M11 3H30V9H11ZM11 39H30V45H11Z", Tint.Ink);
    }));

    private static Piece LampNumber(int number, bool lit) => new($"submission_lamp_number{number:D2}_{(lit ? "on" : "off")}", 30, canvas =>
        canvas.Text($"{number}", 15, 24, 26, lit ? Tint.VermilionDark : Tint.AshText, halo: lit ? Tint.GoldLight : Tint.Ash, haloWidth: 3));

    private static Piece Glow(string name, SKColor colour) => new(name, 120, canvas =>
    {
        using var light = SKShader.CreateRadialGradient(new SKPoint(60, 60), 60, [colour.Alpha(.95f), colour.Alpha(.45f), colour.Alpha(0)],
            [0, .45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(60, 60, 60, paint);
    }) { Air = 0 };

    private static void Shine(SKCanvas canvas, float width, float height)
    {
        using var light = SKShader.CreateRadialGradient(new SKPoint(0, 0), height / 2, [Tint.GoldLight, Tint.GoldLight.Alpha(.75f), Tint.GoldLight.Alpha(0)],
            [0, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, IsAntialias = true };
        canvas.Translate(width / 2, height / 2);
        canvas.Scale(width / height, 1);
        for (int i = 0; i < 18; i++)
        {
            float middle = i * MathF.PI / 9, half = i % 2 == 0 ? .1f : .06f;
            var (from, to) = (MathF.SinCos(middle - half), MathF.SinCos(middle + half));
            using var ray = Drawing.Shape($"M0 0L{height * from.Cos} {height * from.Sin}L{height * to.Cos} {height * to.Sin}Z");
            canvas.DrawPath(ray, paint);
        }
    }

    private static void Fold(SKCanvas canvas, Pictograms pictograms, string arrow)
    {
        canvas.Inked(Cut.Octagon(48), Tint.Indigo, 2.2f);
        pictograms.Draw(canvas, arrow, 12, 12, 24, new(Tint.Paper, Tint.Ink, Tint.Gold));
    }

    private static Piece Octagonal(string name, Pictograms pictograms, string sign, SKColor face, SKColor colour) => new(name, 60, canvas =>
    {
        canvas.Inked(Cut.Octagon(60), Palette.Mix(face, Tint.Ink, .3f), 2.6f);
        canvas.Fill(Cut.Octagon(60, 0, 5), face);
        if (name == "charadetail_reduce_btn") canvas.Line("M18 27H42", colour, 7);
        else pictograms.Draw(canvas, sign, 14, 11, 32, new(colour, face, Tint.Gold));
    });

    private static Piece Sign(string name, Pictograms pictograms, string sign, SKColor colour) => new(name, 42, canvas =>
    {
        pictograms.DrawThing(canvas, "burst", 0, 0, 42, new(Tint.Gold, Tint.Gold, Tint.Gold), 2);
        canvas.Circle(21, 21, 13, colour);
        pictograms.Draw(canvas, sign, 12, 12, 18, new(Tint.Paper, colour, Tint.GoldLight));
    });

    /// <summary>The difficulty of a mission, as a brushed letter.</summary>
    private static Piece LevelOf(char level, int index)
    {
        SKColor[] colours = [Tint.Moss, Tint.Indigo, Tint.Plum, Tint.Copper, Tint.Vermilion];
        return new Piece($"05_Text_Level_{level}", 54, 60, canvas =>
        {
            var (letter, width) = Lettering.Write($"{level}", 48, 5, dry: 2);
            canvas.At(27 - width / 2, 6, 1, () =>
            {
                canvas.Contour(letter, 7, Tint.Ink);
                canvas.Contour(letter, 2.4f, Tint.Paper);
                canvas.Fill(letter, colours[index]);
            });
            letter.Dispose();
        });
    }

    private static Piece RankDigit(int digit) =>
        new($"header_myrank_number_{digit}", 20, 34, canvas => canvas.Text($"{digit}", 10, 29, 34, Tint.Paper)) { Air = 1 };

    private static void FocusFrame(SKCanvas canvas, float width, float height)
    {
        canvas.Line(Cut.Card(0, 0, width, height, 12), Tint.GoldLight.Alpha(.35f), 11);
        canvas.Line(Cut.Card(0, 0, width, height, 12), Tint.Gold, 5);
        canvas.Line(Cut.Card(0, 0, width, height, 12), Tint.Paper, 2);
    }

    /// <summary>Draws the hand that shows new players where to press.</summary>
    private static void Finger(SKCanvas canvas)
    {
        const string hand = "M8 14C3 8 10 1 16 7L40 36L44 30C47 25 54 27 55 33L57 32C61 28 67 31 67 37L69 37"
            + "C74 35 78 39 77 45L73 68L54 84L34 70L18 54C12 48 19 42 25 45L33 49Z";
        canvas.Inked("M52 78L72 60L90 80L70 102Z", Tint.Vermilion, 3);
        canvas.Inked(hand, new SKColor(0xf8, 0xd3, 0xae), 3);
        canvas.Line("M44 34L48 44M55 35L59 45M67 40L69 48", Tint.Ink, 2.2f);
        canvas.Line("M55 80L72 65", Tint.GoldLight, 4);
    }
}
