using SkiaSharp;

namespace Content;

/// <summary>The interface around a battle: unit plates, gauges, the signs of automatic play, arrows.</summary>
public static class BattleHud
{
    private static readonly SKColor PlateRim = new(0x6b, 0x60, 0x72), PlateFace = new(0x3a, 0x33, 0x43);
    private static readonly SpriteBorder PlateBorder = new(30, 30, 30, 30);

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        Plate("unit_plate", PlateRim, PlateFace), Plate("unit_plate_active", Tint.GoldLight, Tint.Gold),
        Plate("unit_plate_enemy", Tint.Vermilion, PlateFace),
        new("order_strip", 120, 90, (canvas, width, height) => canvas.Fill(Cut.Card(0, 0, width, height, 12), Tint.Lacquer.Alpha(.88f)))
            { Border = new SpriteBorder(18, 18, 18, 18) },
        new("side_shade", 128, 8, canvas =>
        {
            SKColor[] stops = [Tint.Lacquer.Alpha(.35f), Tint.Lacquer.Alpha(0)];
            using var dusk = SKShader.CreateLinearGradient(new(0, 0), new(128, 0), stops, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = dusk };
            canvas.DrawRect(0, 0, 128, 8, paint);
        }) { Air = 0 },
        Portrait("order_frame_friend", Tint.IndigoLight), Portrait("order_frame_enemy", Tint.VermilionLight),
        Portrait("order_frame_active", Tint.Gold),
        new("battle_field_frame", 60, 60, (canvas, width, height) => canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 9), Tint.Gold, 3))
            { Border = new SpriteBorder(18, 18, 18, 18) },
        LifeFrame("life_frame", Tint.Gold), LifeFrame("life_frame_enemy", Tint.Vermilion),
        Lights("06_BossGageIconMultiplex_on", Tint.Vermilion, Tint.VermilionLight),
        Lights("06_BossGageIconMultiplex_off", PlateRim, PlateFace),
        GaugeText("06_VSGage_text", "VS", Tint.Indigo),
        Toggle("console_btn_bg", Tint.Paper, Tint.Line), Toggle("console_btn_bg_on", Tint.Gold, Tint.Line),
        Toggle("console_btn_bg_gray", Tint.Ash, Tint.AshDark),
        Speed("double_speed_btn", true), Speed("double_speed_btn", false), Speed("console_auto_double_speed", true),
        Speed("console_auto_double_speed", false),
        new("battle_pause", 60, canvas => pictograms.Draw(canvas, "pause", 6, 6, 48, new(Tint.Ink, Tint.Paper, Tint.Gold))),
        new("battle_menu", 60, canvas => pictograms.Draw(canvas, "menu", 6, 6, 48, new(Tint.Ink, Tint.Paper, Tint.Gold))),
        new("battle_flag", 30, canvas => pictograms.DrawThing(canvas, "flag", 1, 1, 28, new(Tint.Vermilion, Tint.Paper, Tint.Gold), 1.8f)),
        Countdown("turn_badge", false), Countdown("turn_badge_next", true),
        new("strong_sign", 30, canvas => canvas.Inked("M15 0L30 15H22V30H8V15H0Z", Tint.Gold, 2.4f)),
        new("weak_sign", 30, canvas => canvas.Inked("M15 30L0 15H8V0H22V15H30Z", Tint.IndigoLight, 2.4f)),
        new("fallen_sign", 96, canvas => canvas.Inked("M14 22L22 14L48 40L74 14L82 22L56 48L82 74L74 82L48 56L22 82L14 74L40 48Z", Tint.Vermilion, 3)),
        new("swap_sign", 36, canvas =>
        {
            canvas.Inked(Cut.Octagon(36), Tint.Paper, 2.4f);
            canvas.Fill("M12 6L20 15H15V27H9V15H4ZM24 30L16 21H21V9H27V21H32Z", Tint.Indigo);
        }),
        new("turn_pointer", 42, 36, canvas => canvas.Inked("M2 2H40L21 34Z", Tint.Gold, 3)), Slip(), .. EnergySeals(pictograms),
        new("06_TurnLimitGageIcon", 24, 48, canvas => canvas.Inked("M12 0L24 14L15 40H9L0 14Z", Tint.Gold, 2)),
        new("battle_clock", 84, canvas =>
        {
            canvas.Inked("M42 2A40 40 0 1 1 41.900 2Z", Tint.Gold, 2.8f);
            canvas.Fill("M42 9A33 33 0 1 1 41.900 9Z", Tint.Paper);
            for (int hour = 0; hour < 12; hour++)
            {
                var (sin, cos) = MathF.SinCos(hour * MathF.PI / 6);
                canvas.Circle(42 + 28 * sin, 42 - 28 * cos, hour % 3 == 0 ? 3 : 1.6f, hour % 3 == 0 ? Tint.Vermilion : Tint.Note);
            }
        }),
        new("battle_clock_hand", 16, 34, canvas =>
        {
            canvas.Inked("M8 1L13 16L10 32H6L3 16Z", Tint.Vermilion, 1.8f);
            canvas.Line("M7 8V26", Tint.VermilionLight, 1.8f);
        }),
        new("06_TyakuraGageBg_baddy_w", 96, canvas => canvas.Line("M48 6A42 42 0 1 1 47.9 6Z", Tint.White, 9)),
        .. Enumerable.Range(1, 3).Select(number => new Piece($"tarnwold_spd_num_{number:D2}", 36, canvas =>
        {
            canvas.Inked(Cut.Octagon(36), Tint.Lacquer, 2, Tint.Gold);
            canvas.Text($"{number}", 18, 27, 26, Tint.GoldLight);
        })),
        .. Enumerable.Range(1, 3).SelectMany(number =>
            new[] { Rank($"battle_arrow_up_status_{number:D2}", true, number),
            Rank($"battle_arrow_down_status_{number:D2}", false, number) }),
        Reach("battle_field_effects_arrow_horizontal", 96, 42, "M0 21L22 2V14H74V2L96 21L74 40V28H22V40Z"),
        Reach("battle_field_effects_arrow_vertical", 42, 96, "M21 0L40 22H28V74H40L21 96L2 74H14V22H2Z"),
        Reach("battle_field_effects_arrow_every_direction", 96, 96,
            "M48 0L65 20H55V41H76V31L96 48L76 65V55H55V76H65L48 96L31 76H41V55H20V65L0 48L20 31V41H41V20H31Z"),
        Pointer("06_yajirushi_bk", Tint.GoldLight, Tint.Ink, 2), Pointer("06_yajirushi_yellow", Tint.Gold, Tint.Ink), Kunai(),
        .. Ring(),
    ];

    /// <summary>
    /// The background for the number of turns that an enemy waits. The enemy that attacks next has rays. The middle is always dark, since the digit blinks
    /// between white and red.
    /// </summary>
    private static Piece Countdown(string name, bool isNext) => new(name, 54, canvas =>
    {
        if (isNext)
        {
            string rays = "M27 0L32 8L41 3L42 13L51 13L47 22L54 27L47 32L51 41L42 42L41 51L32 47L27 54L22 47L13 51L12 42L3 41L7 32L0 27L7 22L3 13L13 12L13 3L22 8Z";
            canvas.Inked(rays, Tint.Vermilion, 2.4f);
        }
        else canvas.Inked(Cut.Octagon(38, 8), Tint.Paper, 2.4f);
        canvas.Fill(Cut.Octagon(isNext ? 34 : 31, isNext ? 10 : 11.5f), Tint.Lacquer);
    });

    /// <summary>
    /// The seals at the end of the ring of skill power, which show what a full lap pays for. The seal of the skill covers that of the secret art, whose gold is
    /// visible through the scroll on the upper one. After the second lap, the upper seal disappears.
    /// </summary>
    private static IEnumerable<Piece> EnergySeals(Pictograms pictograms)
    {
        yield return new("energy_skill", 42, canvas =>
        {
            using var seal = Drawing.Shape(Cut.Octagon(42));
            using var scroll = Drawing.Shape("M10 10H32V16H29V26H32V32H10V26H13V16H10Z");
            using var cut = seal.Op(scroll, SKPathOp.Difference);
            canvas.Fill(cut, PlateRim);
            canvas.Line(Cut.Octagon(42), Tint.Ink, 2.4f);
            canvas.Line("M17 19H25M17 23H25", PlateRim, 2);
        });
        yield return new("energy_secret", 42, canvas =>
        {
            canvas.Inked(Cut.Octagon(42), Tint.Vermilion, 2.4f);
            canvas.Fill(Sun, Tint.GoldLight);
        });
    }

    /// <summary>Wide enough in the middle to fill the scroll above it.</summary>
    private static readonly string Sun = "M" + string.Join("L", Enumerable.Range(0, 20).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 20);
        float reach = i % 2 == 0 ? 19.5f : 14.5f;
        return FormattableString.Invariant($"{21 + sin * reach:0.0} {21 - cos * reach:0.0}");
    })) + "Z";

    /// <summary>The paper below the sign of a unit that will be hit.</summary>
    private static Piece Slip() => new("aim_slip", 60, 46, (canvas, width, height) =>
    {
        canvas.Inked(Cut.Card(0, 0, width, height, 10), Tint.Vermilion, 2.4f);
        canvas.Fill(Cut.Card(3.5f, 3.5f, width - 7, height - 7, 7), Tint.Paper);
    }) { Border = new SpriteBorder(15, 15, 15, 15) };

    private static Piece Plate(string name, SKColor rim, SKColor face) => new(name, 120, 120, (canvas, width, height) =>
    {
        canvas.Inked(Cut.Card(0, 0, width, height, 10, 18), rim);
        canvas.Fill(Cut.Card(5, 5, width - 10, height - 10, 7, 14), face);
    }) { Border = PlateBorder, Air = 6 };

    private static Piece Portrait(string name, SKColor rim) => new(name, 66, 66, (canvas, width, height) =>
    {
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 7), Tint.Ink, 7.5f);
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 7), rim, 4.5f);
    }) { Border = new SpriteBorder(15, 15, 15, 15), Air = 4 };

    private static Piece LifeFrame(string name, SKColor rim) => new(name, 180, 42, (canvas, width, height) =>
    {
        canvas.Inked($"M16 0H{width - 4}L{width} 4V8L{width - 14} {height}H4L0 {height - 4}V{height - 8}Z", Tint.Lacquer, 2.4f);
        canvas.Line($"M18 3H{width - 6}M8 {height - 3}H{width - 18}", rim, 2);
    }) { Border = new SpriteBorder(36, 0, 36, 0) };

    /// <summary>One light for each layer of a boss's life.</summary>
    private static Piece Lights(string name, SKColor colour, SKColor light) => new(name, 24, canvas =>
    {
        canvas.Inked(Cut.Diamond(12, 12, 20, 22), colour, 1.8f);
        canvas.Fill("M12 2V12H3Z", light);
    });

    private static Piece GaugeText(string name, string text, SKColor colour)
    {
        var (word, width) = Lettering.Write(text, 36, 4, dry: 2);
        return new Piece(name, MathF.Ceiling(width) + 12, 48, canvas => canvas.At(6, 6, 1, () =>
        {
            canvas.Contour(word, 7, Tint.Ink);
            canvas.Contour(word, 2.6f, Tint.Paper);
            canvas.Fill(word, colour);
        }));
    }

    private static Piece Toggle(string name, SKColor face, SKColor side) => new(name, 84, 84, (canvas, width, height) =>
    {
        canvas.Inked(Cut.Card(0, 0, width, height, 10), side, 2.8f);
        canvas.Fill(Cut.Card(0, 0, width, height - 6, 10), face);
        canvas.Line(Cut.Card(7, 7, width - 14, height - 20, 6), side.Alpha(.6f), 1.5f);
    }) { Border = new SpriteBorder(24, 24, 24, 24), Air = 5 };

    private static Piece Speed(string name, bool on) => new(name + (on ? "_on" : "_off"), 90, canvas =>
    {
        (on ? Card.Golden : Card.Secondary).Draw(canvas, 90, 90, Card.SmallFold);
        canvas.Fill("M24 21L45 36L24 51ZM45 21L66 36L45 51Z", Tint.Ink);
        canvas.Text(on ? "×2" : "×1", 45, 73, 22, Tint.Ink);
    }) { Air = 6 };

    private static Piece Rank(string name, bool up, int number) => new(name, 20, canvas =>
    {
        if (!up) canvas.Scale(1, -1, 0, 10);
        canvas.Inked("M10 1L19 11V18L10 9L1 18V11Z",
            up ? Palette.Mix(Tint.Gold, Tint.Vermilion, (number - 1) / 3f) : Palette.Mix(Tint.IndigoLight, Tint.Plum,
            (number - 1) / 3f), 1.8f);
    });

    private static Piece Reach(string name, float width, float height, string shape) =>
        new(name, width, height, canvas => canvas.Inked(shape, Tint.Gold.Alpha(.9f), 2.6f));

    /// <summary>An arrow that is as long as the distance that it shows. Only its shaft is stretched.</summary>
    /// <param name="up">2 for arrows on the ground, which are shown at half the height.</param>
    private static Piece Pointer(string name, SKColor colour, SKColor rim, int up = 1) => new(name, 90, 42 * up, (canvas, width, _) =>
        canvas.Inked($"M3 {21 * up}L12 {15 * up}H{width - 36}V{3 * up}L{width - 2} {21 * up}L{width - 36} {39 * up}V{27 * up}H12Z", colour, 2.4f, rim))
            { Border = new SpriteBorder(18, 0, 42, 0) };

    /// <summary>The arrow of a special attack: a throwing knife with a ring and a paper tail.</summary>
    private static Piece Kunai() => new("06_yajirushi_kunai", 120, 48, (canvas, width, _) =>
    {
        canvas.Line("M12 15A9 9 0 1 1 11.9 15Z", Tint.Ink, 8);
        canvas.Line("M12 15A9 9 0 1 1 11.9 15Z", Tint.Vermilion, 4);
        canvas.Inked($"M21 19H{width - 52}V29H21Z", Tint.Vermilion, 2.4f);
        canvas.Inked($"M{width - 54} 24L{width - 42} 4L{width - 2} 24L{width - 42} 44Z", new SKColor(0xc9, 0xd2, 0xdc), 2.6f);
        canvas.Fill($"M{width - 54} 24L{width - 42} 4L{width - 2} 24Z", Tint.Paper);
    }) { Border = new SpriteBorder(30, 0, 60, 0) };

    /// <summary>
    /// The ring of skill power around a unit's plate. It covers three quarters of a circle and has one to ten steps. The picture of a step is centred on the
    /// ring, so that it can be placed at <see cref="RingRadius"/> and rotated around its middle.
    /// </summary>
    private static IEnumerable<Piece> Ring()
    {
        yield return new Piece("gauge_back", 150, canvas => canvas.Circle(75, 75, 75, PlateFace)) { Air = 1 };
        // Wide enough to hide the corners of the square portrait below it, which has a size of 110.
        yield return new Piece("gauge_plate", 168, canvas =>
        {
            Circle(70, 24, Tint.Ink);
            Circle(70, 20, Tint.Lacquer);
            Circle(79.5f, 2.4f, Tint.Gold);
            Circle(60, 2, Tint.Gold);
            Circle(RingRadius, 10, new SKColor(0x3a, 0x2d, 0x27));

            void Circle(float radius, float width, SKColor colour)
            {
                using var paint = new SKPaint { Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width };
                canvas.DrawCircle(84, 84, radius, paint);
            }
        }) { Air = 1 };
        yield return new Piece("gauge_pin", 5, 15, canvas => canvas.Fill("M0 0H5V15H0Z", Tint.Lacquer)) { Air = 1 };
        yield return new Piece("gauge_cloud", 196, Cloud) { Air = 2 };
        for (int steps = 1; steps <= 10; steps++)
        {
            yield return Step($"gauge_step_{steps:D2}", steps, Tint.Gold, Tint.GoldLight);
            yield return Step($"gauge_step_{steps:D2}_skill", steps, Tint.Vermilion, Tint.VermilionLight);
        }
        yield return new Piece("gauge_step_special", 36, canvas =>
        {
            canvas.Inked(Cut.Diamond(18, 18, 30, 34), Tint.Vermilion, 2.4f);
            canvas.Fill("M18 1V18H3Z", Tint.GoldLight);
        });
    }

    /// <summary>Draws clouds that rotate around the ring of a unit in its strongest form.</summary>
    private static void Cloud(SKCanvas canvas)
    {
        using var path = new SKPathBuilder();
        string curls = "";
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            float x = 98 + cos * 74, y = 98 + sin * 74, radius = i % 2 == 0 ? 21 : 16;
            path.AddCircle(x, y, radius);
            curls += $"M{x + cos * 3 + 6} {y + sin * 3}A6 6 0 1 1 {x + cos * 3} {y + sin * 3 - 6}";
        }
        using var puffs = path.Detach();
        using var ring = Drawing.Shape("M98 20A78 78 0 1 1 97.9 20Z");
        using var hole = Drawing.Shape("M98 30A68 68 0 1 1 97.9 30Z");
        using var whole = puffs.Op(ring, SKPathOp.Union);
        using var cloud = whole.Op(hole, SKPathOp.Difference);
        canvas.Inked(cloud, Tint.Paper, 2.2f);
        canvas.Line(curls, Tint.Gold, 2.4f);
    }

    public const float RingRadius = 68;

    private static Piece Step(string name, int steps, SKColor colour, SKColor light)
    {
        const float thick = 9;
        float half = .75f * MathF.PI / steps - .03f, inner = RingRadius - thick / 2, outer = RingRadius + thick / 2,
            low = MathF.Cos(half) * (half > MathF.PI / 2 ? outer : inner);
        float width = 2 * outer * (half > MathF.PI / 2 ? 1 : MathF.Sin(half)), height = 2 * (RingRadius - low + 1);
        return new Piece(name, MathF.Ceiling(width), MathF.Ceiling(height), canvas =>
        {
            canvas.Translate(MathF.Ceiling(width) / 2, MathF.Ceiling(height) / 2 + RingRadius);
            Arc(RingRadius, thick, colour);
            Arc(RingRadius + 2.4f, 2.4f, light);

            void Arc(float radius, float breadth, SKColor tint)
            {
                using var paint = new SKPaint { Color = tint, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = breadth };
                float degrees = half * 180 / MathF.PI;
                canvas.DrawArc(new SKRect(-radius, -radius, radius, radius), -90 - degrees, 2 * degrees, false, paint);
            }
        }) { Air = 1 };
    }
}
