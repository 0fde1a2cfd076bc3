using SkiaSharp;

namespace Content;

/// <summary>
/// The pictures for the show in which a letter brings a new unit. The player pulls the letter's cord until the seal breaks. Then it opens and releases paper
/// cranes.
/// </summary>
public static class SummonParts
{
    private const float Width = 560, Height = 370;

    private static readonly SKColor Wax = Tint.Vermilion, Inside = new(0xd8, 0xbf, 0x8c);

    public static IEnumerable<Piece> All(Pictograms pictograms) => [.. OfTheShow(pictograms), .. Cranes()];

    /// <summary>The cranes are also shown while the player waits. They are separate, so that this doesn't load the whole animation.</summary>
    public static IEnumerable<Piece> Cranes() => Enumerable.Range(0, 3).Select(static wings => Part($"crane_{wings + 1}", 220, 190, canvas => Crane(canvas, wings)));

    public static IEnumerable<Piece> OfTheShow(Pictograms pictograms) =>
    [
        Part("letter_front", Width, Height, canvas => Front(canvas, pictograms)),
        Part("letter_inside", Width, Height, canvas =>
        {
            canvas.Inked(Cut.Card(0, 0, Width, Height, 12), Inside, 5);
            canvas.Fill($"M12 12H{Width - 12}L{Width / 2} 190Z", Palette.Dark(Inside).Alpha(.5f));
        }),
        Part("letter_pocket", Width, Height, Pocket),
        Part("letter_closed", Width, Height, canvas =>
        {
            canvas.Inked(Cut.Card(0, 0, Width, Height, 12), Inside, 5);
            Pocket(canvas);
            Flap(canvas, Tint.Paper, Tint.Shade, 1);
        }),
        Part("letter_flap", Width, 220, canvas => Flap(canvas, Tint.Paper, Tint.Shade, 1)),
        Part("letter_flap_open", Width, 220, canvas => Flap(canvas, Inside, Palette.Dark(Inside), -1)),
        Part("sheet", 500, 330, canvas => Sheet(canvas, pictograms)),
        Part("seal", 170, 170, canvas => Seal(canvas, pictograms)),
        Half("seal_left", pictograms, "M-20 -20H92L76 40L98 74L72 104L90 138L80 190H-20Z"),
        Half("seal_right", pictograms, "M92 -20H190V190H80L90 138L72 104L98 74L76 40Z"),
        Part("cord", 34, 300, canvas => Cord(canvas, 300)),
        Part("tassel", 96, 236, canvas => Tassel(canvas, pictograms)),
        new("summon_moon", 620, canvas =>
        {
            Scenery.Sun(canvas, 310, 310, 129, Tint.GoldLight, Tint.GoldLight); // its light has to end within the picture
            canvas.Circle(310, 310, 150, Tint.GoldLight);
            canvas.Circle(300, 300, 138, Tint.Paper);
            canvas.Line("M220 260Q262 214 318 214", Tint.White, 8);
        }) { Air = 0 },
        new("summon_beam", 340, 900, canvas =>
        {
            using var light = SKShader.CreateLinearGradient(new(0, 0), new(340, 0),
                [Tint.GoldLight.Alpha(0), Tint.GoldLight.Alpha(.4f), Tint.Paper.Alpha(.5f), Tint.GoldLight.Alpha(.4f), Tint.GoldLight.Alpha(0)],
                [0, .3f, .5f, .7f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            canvas.DrawRect(0, 0, 340, 900, paint);
        }) { Air = 0 },
        new("summon_clouds", 760, 220, canvas =>
        {
            CloudBands.Draw(canvas, 70, 20, 1.5f, Tint.Paper, Tint.Line);
            CloudBands.Draw(canvas, 400, 60, 1.35f, Tint.Paper, Tint.Line);
            CloudBands.Draw(canvas, 250, 96, 1.3f, Tint.Paper, Tint.Line);
        }) { Air = 4 },
    ];

    /// <summary>
    /// Draws the letters of a draw after their arrival. The game shows one of six pictures on each letter, depending on the rarity of the sender, in the
    /// colours of the portraits' frames. All pictures have the same areas: the letter at the upper left (512 x 340), and below it the seal (170 x 170), its
    /// light and a spark.
    /// </summary>
    public static SKBitmap Rare(Pictograms pictograms, int index)
    {
        var (paper, edge, glow) = new[]
        {
            (new(0xc4, 0xd6, 0x9a), Tint.Moss, Tint.MossLight), (new(0xa9, 0xc3, 0xe4), Tint.Indigo, Tint.IndigoLight), (new(0xcd, 0xb2, 0xda), Tint.Plum, Tint.PlumLight),
            (new(0xe6, 0xbf, 0x9c), Tint.Copper, Tint.CopperLight), (Tint.GoldLight, Tint.Gold, Tint.GoldLight), (Tint.Paper, Tint.Vermilion, new SKColor(0xff, 0xb4, 0x8c)),
        }[index];
        var picture = new SKBitmap(512, 512, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Inked(Cut.Card(10, 10, 490, 316, 12), edge, 5);
        canvas.Fill(Cut.Card(24, 24, 462, 288, 6), paper);
        canvas.Line("M26 310L196 168M484 310L314 168", Palette.Mix(paper, Tint.Ink, .3f), 4);
        canvas.Inked("M24 24H486L274 196Q255 210 236 196Z", Palette.Mix(paper, Tint.White, .4f), 3.4f);
        if (index > 3) canvas.Line("M52 35H458L268 184Q255 194 242 184Z", edge, 4);
        canvas.At(255, 272, 2, () => Rarity.Marks(canvas, 0, 0, index + 2, Tint.Gold, Tint.GoldLight, Tint.Ink));
        canvas.At(0, 340, 1, () => Seal(canvas, pictograms));
        using var light = SKShader.CreateRadialGradient(new(260, 425), 85, [Tint.White, glow.Alpha(.7f), glow.Alpha(0)], [0, .35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(260, 425, 85, paint);
        canvas.Fill("M430 345Q438 417 508 425Q438 433 430 505Q422 433 352 425Q422 417 430 345Z", glow);
        canvas.Fill("M430 385Q434 421 470 425Q434 429 430 465Q426 429 390 425Q426 421 430 385Z", Tint.White);
        return picture;
    }

    private static Piece Part(string name, float width, float height, Action<SKCanvas> paint) => new("summon_" + name, width, height, paint) { Air = 10 };

    /// <summary>Draws the side with the address: stripes around the edge, a stamp, and the sender's hurried handwriting.</summary>
    private static void Front(SKCanvas canvas, Pictograms pictograms)
    {
        using var card = Drawing.Shape(Cut.Card(0, 0, Width, Height, 12));
        canvas.Inked(card, Tint.Paper, 5);
        canvas.Within(card, () =>
        {
            for (int i = -10; i < 30; i++) canvas.Fill($"M{i * 40} {Height}L{i * 40 + Height} 0H{i * 40 + Height + 20}L{i * 40 + 20} {Height}Z", i % 2 == 0 ? Tint.Vermilion : Tint.Indigo);
            canvas.Fill(Cut.Card(18, 18, Width - 36, Height - 36, 7), Tint.Paper);
            canvas.Fill($"M18 {Height - 18}L{Width - 18} 130V{Height - 18}Z", Tint.Page);
        });
        canvas.Inked("M430 42H520V152H430Z", Tint.White, 3);
        canvas.Fill("M438 50H512V144H438Z", Tint.IndigoLight);
        canvas.Fill("M438 118L462 88L484 112L498 98L512 112V144H438Z", Tint.Indigo);
        canvas.Circle(490, 74, 13, Tint.Vermilion);
        canvas.Line("M368 66A44 44 0 1 0 412 122M352 88H446M352 100H446M352 112H440", Tint.Ink.Alpha(.45f), 4);
        foreach (var (y, from, to) in new[] { (196, 150, 420), (240, 120, 390), (284, 170, 330) })
        {
            using var line = new InkBrush { Dry = 3 }.Stroke(y, (from, y, 9), (from + 50, y - 6, 15), ((from + to) / 2, y + 3, 12), (to - 30, y - 3, 15), (to, y + 2, 5));
            canvas.Fill(line, Tint.Ink.Alpha(.85f));
        }
        pictograms.Draw(canvas, "crane", 44, 44, 70, new(Tint.Vermilion, Tint.Paper, Tint.VermilionLight));
    }

    /// <summary>Draws the lower half of the back. The sheet slides out behind it.</summary>
    private static void Pocket(SKCanvas canvas)
    {
        canvas.Inked($"M0 14L{Width / 2} 210L{Width} 14V{Height - 12}Q{Width - 4} {Height - 4} {Width - 12} {Height}H12Q4 {Height - 4} 0 {Height - 12}Z", Tint.Page, 5);
        canvas.Fill($"M{Width} 14V{Height - 12}L{Width / 2} 210Z", Palette.Mix(Tint.Page, Tint.Shade, .5f));
        canvas.Fill($"M0 {Height - 12}L{Width / 2 - 24} 176Q{Width / 2} 158 {Width / 2 + 24} 176L{Width} {Height - 12}L{Width - 12} {Height}H12Z", Tint.Paper);
        canvas.Line($"M3 {Height - 10}L{Width / 2 - 24} 176Q{Width / 2} 158 {Width / 2 + 24} 176L{Width - 3} {Height - 10}", Tint.Ink, 3.4f);
        canvas.Line($"M46 {Height - 22}H{Width - 46}", Tint.Line, 3);
    }

    /// <summary>Draws the flap, which hangs down (1) or stands open (-1).</summary>
    private static void Flap(SKCanvas canvas, SKColor face, SKColor shade, int side)
    {
        if (side < 0) canvas.Scale(1, -1, 0, 110);
        canvas.Inked($"M0 0H{Width}L{Width / 2 + 26} 198Q{Width / 2} 216 {Width / 2 - 26} 198Z", face, 5);
        canvas.Fill($"M{Width} 0L{Width / 2 + 26} 198Q{Width / 2} 216 {Width / 2 - 26} 198Z", shade);
        canvas.Line($"M34 13H{Width - 34}L{Width / 2 + 18} 184Q{Width / 2} 196 {Width / 2 - 18} 184Z", side > 0 ? Tint.Vermilion : Tint.Gold, 4);
    }

    private static void Sheet(SKCanvas canvas, Pictograms pictograms)
    {
        canvas.Inked(Cut.Card(0, 0, 500, 330, 8), Tint.White, 4.4f);
        canvas.Fill("M0 240L500 60V322L492 330H8L0 322Z", Tint.Paper);
        canvas.Line(Cut.Inset(0, 0, 500, 330, 18, 8, 18), Tint.Gold, 4);
        for (int column = 0; column < 7; column++)
        {
            float x = 420 - column * 44, foot = column % 3 == 2 ? 190 : 270;
            using var line = new InkBrush { Dry = 2 }.Stroke(column + 3, (x, 56, 5), (x + 4, 90, 13), (x - 3, 150, 9), (x + 3, foot - 30, 13), (x, foot, 4));
            canvas.Fill(line, Tint.Ink.Alpha(.8f));
        }
        canvas.Inked("M52 214H104V266H52Z", Tint.Vermilion, 2);
        pictograms.Draw(canvas, "crane", 58, 220, 40, new(Tint.Paper, Tint.Vermilion, Tint.Paper));
    }

    private static void Seal(SKCanvas canvas, Pictograms pictograms) => Seal(canvas, pictograms, Wax, Tint.VermilionLight);

    /// <summary>Draws the wax, which ran out a little under the stamp.</summary>
    private static void Seal(SKCanvas canvas, Pictograms pictograms, SKColor wax, SKColor light)
    {
        using var drop = Curve.Closed([.. Enumerable.Range(0, 14).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            float reach = i % 2 == 0 ? 74 + i % 3 * 3 : 66 + i % 4 * 2;
            return new Knot(85 + reach * cos, 85 + reach * sin);
        })]);
        canvas.Inked(drop, wax, 4.4f);
        canvas.Line("M28 66A62 62 0 0 1 76 24", light, 7);
        canvas.Fill("M85 31A54 54 0 1 1 84.9 31Z", Palette.Mix(wax, Tint.Ink, .32f));
        canvas.Fill("M88 36A52 52 0 1 1 87.900 36Z", wax);
        pictograms.Draw(canvas, "crane", 53, 52, 68, new(light, wax, Palette.Mix(light, Tint.Paper, .5f)));
    }

    private static Piece Half(string name, Pictograms pictograms, string side) => Part(name, 170, 170, canvas =>
    {
        using var half = Drawing.Shape(side);
        canvas.Within(half, () => Seal(canvas, pictograms));
        using var crack = Drawing.Shape("M88 18L76 40L98 74L72 104L90 138L84 150");
        canvas.Within(half, () => TwoTone.Line(canvas, crack, Tint.Ink, 7));
    });

    /// <summary>Draws a braid whose ends fit together, so that it can get longer while it is pulled.</summary>
    private static void Cord(SKCanvas canvas, float length)
    {
        canvas.Fill($"M3 0H31V{length}H3Z", Tint.Ink);
        canvas.Fill($"M7 0H26V{length}H7Z", Tint.VermilionDark);
        for (float y = -30; y < length; y += 30)
        {
            using var strand = Ribbon.Stroke([(8, y + 4), (16, y + 17), (26, y + 30)], 17);
            using var room = Drawing.Shape($"M7 0H26V{length}H7Z");
            canvas.Within(room, () => { canvas.Fill(strand, Tint.Vermilion); canvas.Line($"M11 {y + 8}L19 {y + 19}", Tint.VermilionLight, 3); });
        }
    }

    private static void Tassel(SKCanvas canvas, Pictograms pictograms)
    {
        using var threads = Drawing.Shape("M30 104Q12 170 8 228L20 220L28 232L40 222L48 234L56 222L68 232L76 220L88 228Q84 170 66 104Z");
        canvas.Inked(threads, Tint.Vermilion, 4.4f);
        canvas.Within(threads, () =>
        {
            canvas.Fill("M66 100Q84 170 90 240H62Q64 160 54 100Z", Tint.VermilionDark);
            canvas.Line("M36 116Q26 170 24 214M46 116Q42 170 42 216M57 116Q60 170 62 214", Tint.VermilionDark, 3);
            canvas.Line("M33 120Q20 170 17 206", Tint.VermilionLight, 4);
        });
        canvas.Inked("M26 92H70V112H26Z", Tint.Gold, 4);
        canvas.Line("M30 98H66", Tint.GoldLight, 3);
        canvas.Inked("M48 4A44 44 0 1 1 47.900 4Z", Tint.Gold, 4.4f);
        canvas.Fill("M48 14A34 34 0 1 1 47.900 14Z", Tint.Vermilion);
        pictograms.Draw(canvas, "down", 28, 28, 40, new(Tint.Paper, Tint.Vermilion, Tint.Gold));
    }

    /// <summary>Draws a folded crane with its wings up, level or down. Shown quickly one after another, the pictures let it fly.</summary>
    private static void Crane(SKCanvas canvas, int wings)
    {
        float tip = new[] { 6f, 78, 168 }[wings], back = new[] { 14f, 84, 158 }[wings];
        canvas.Inked($"M104 96L{62 - wings * 8} {back}L146 108Z", Tint.Shade, 4);
        canvas.Inked("M92 112L8 62L60 124Z", Tint.Page, 4);
        canvas.Inked("M56 122L100 92L160 112L108 142Z", Tint.Paper, 4);
        canvas.Inked("M140 116L188 44L214 62L192 62L158 122Z", Tint.White, 4);
        canvas.Fill("M188 44L214 62L194 60Z", Tint.Vermilion);
        canvas.Inked($"M84 110L{128 + wings * 6} {tip}L150 112L112 126Z", Tint.White, 4);
        canvas.Fill($"M{128 + wings * 6} {tip}L150 112L112 126Z", Tint.Page);
    }
}
