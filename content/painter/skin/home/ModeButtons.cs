using SkiaSharp;

namespace Content;

/// <summary>The faces of the large buttons on the home screen: a window into what waits behind each of them.</summary>
public static class ModeButtons
{
    private const float Width = 330, Height = 150;

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        Mode("story", Card.Primary, new(0xe9, 0x9a, 0x6a), new(0x9a, 0x26, 0x14), canvas =>
        {
            canvas.Circle(262, 62, 34, Tint.GoldLight);
            Hills(canvas, 3, 118, 46, new(0xa9, 0x2a, 0x15));
            pictograms.DrawThing(canvas, "map", 212, 54, 78, new(Tint.Paper, Tint.Ink, Tint.Gold), 3);
        }),
        Mode("event", Card.Golden, Tint.GoldLight, new(0xd5, 0x8e, 0x2c), canvas =>
        {
            canvas.Line("M150 16Q240 62 326 22", Tint.GoldDark, 2.5f);
            foreach (var (x, y, size) in new[] { (186f, 32f, 52f), (238, 40, 72), (296, 26, 48) })
                pictograms.DrawThing(canvas, "lantern", x - size / 2, y, size, new(Tint.Vermilion, Tint.VermilionDark, Tint.Ink), 2.6f);
        }),
        Mode("trial", Card.Dark, Tint.IndigoLight, Tint.IndigoDark, canvas =>
        {
            Hills(canvas, 8, 124, 66, new(0x24, 0x3a, 0x60));
            pictograms.DrawThing(canvas, "swords", 206, 34, 88, new(Tint.Paper, Tint.Ink, Tint.Gold), 3);
        }),
        Mode("arena", new Card(Tint.Copper, Tint.CopperDark, Tint.CopperLight, Tint.Paper) { Shiny = true }, Tint.CopperLight,
            Tint.CopperDark, canvas =>
        {
            Hills(canvas, 12, 128, 44, new(0x8e, 0x4c, 0x28));
            pictograms.DrawThing(canvas, "fan", 206, 30, 92, new(Tint.Indigo, Tint.Paper, Tint.Gold), 3);
        }),
        Mode("tower", Card.Green, Tint.MossLight, Tint.MossDark, canvas =>
        {
            Hills(canvas, 5, 130, 40, Tint.MossDark);
            for (int floor = 0; floor < 4; floor++)
            {
                float half = 40 - floor * 7, y = 118 - floor * 25;
                canvas.Inked($"M{252 - half * .66f} {y - 14}H{252 + half * .66f}V{y}H{252 - half * .66f}Z", Tint.Paper, 2.4f);
                canvas.Inked(Cut.Roof(252, y - 11, half, 15), Tint.Vermilion, 2.4f);
            }
        }),
        Mode("league", new Card(Tint.Plum, Tint.PlumDark, Tint.PlumLight, Tint.Paper) { Shiny = true },
            Tint.PlumLight, Tint.PlumDark, canvas =>
            pictograms.DrawThing(canvas, "crown", 206, 34, 88, new(Tint.Gold, Tint.Ink, Tint.GoldLight), 3)),
        new("home_mode_closed", Width, Height, canvas =>
        {
            canvas.Fill(Cut.Card(0, 0, Width, Height, 10, Card.Fold), Tint.Ink.Alpha(.55f));
            pictograms.Draw(canvas, "lock", Width / 2 - 30, 42, 60, Pictograms.OnLacquer);
        }) { Air = 6 },
    ];

    private static Piece Mode(string name, Card card, SKColor light, SKColor deep, Action<SKCanvas> scene) =>
        new("home_mode_" + name, Width, Height, canvas =>
    {
        card.Draw(canvas, Width, Height);
        using var face = Drawing.Shape(Cut.Card(5, 5, Width - 10, Height - Card.Thickness - 10, 7, Card.Fold));
        using var sky = SKShader.CreateLinearGradient(new SKPoint(120, 0), new SKPoint(Width, Height),
            [light.Alpha(0), light.Alpha(.7f), deep], [0, .45f, 1], SKShaderTileMode.Clamp);
        canvas.Within(face, () =>
        {
            canvas.Fill(face, sky);
            scene(canvas);
        });
        Cut.Fold(canvas, 0, 0, Width, Card.Fold, card.Underside);
    }) { Air = 6 };

    private static void Hills(SKCanvas canvas, int seed, float foot, float height, SKColor colour)
    {
        var wave = Noise.Wave(new Random(seed), 40, 6);
        using var path = new SKPathBuilder();
        path.MoveTo(110, Height);
        for (int i = 0; i < wave.Length; i++)
        {
            float risen = MathF.Min(1, i / 14f);
            path.LineTo(110 + i * 5.8f, Height + (foot - Height - height * (.55f + .45f * wave[i])) * risen * (2 - risen));
        }
        path.LineTo(Width + 10, Height);
        using var hills = path.Detach();
        canvas.Fill(hills, colour);
    }
}
