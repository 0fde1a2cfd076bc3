using SkiaSharp;

namespace Content;

/// <summary>A drop falls on Mio's bell. It rings, all the rain stands still, and she opens her eyes.</summary>
internal static class SuddenShower
{
    private const float Bell = 0.62f, Face = 1.3f, Gaze = 1.84f;

    /// <summary>The length of the movie in seconds.</summary>
    public const float Length = 1.96f;

    private const float Middle = MovieStep.Width / 2f, ArrowTop = 80;

    private static readonly SKColor Mist = Palette.Rgb(0xc3d0d4), Cloud = Palette.Rgb(0x9db1c0), Rain = Palette.Rgb(0x9cc0e6), Pale = Palette.Rgb(0xe8f2fb);
    private static readonly SKColor Blue = Palette.Rgb(0x38508a), Deep = Palette.Rgb(0x263a70), Night = Palette.Rgb(0x1c2a55);

    public static void Draw(PaperStage stage, FigureDescription mio, float time)
    {
        if (time < Bell) Ring(stage, time);
        else if (time < Face) Listen(stage, mio, (time - Bell) / (Face - Bell));
        else if (time < Gaze) Look(stage, mio, (time - Face) / (Gaze - Face));
        else Print(stage, mio);
    }

    // ---- the bell -----------------------------------------------------------------------------------------------

    private static void Ring(PaperStage stage, float time)
    {
        const float struck = 0.15f, x = 360, top = 250, size = 1.5f;
        var canvas = stage.Canvas;
        float since = MathF.Max(0, time - struck), echo = since / (Bell - struck);
        canvas.Clear(Palette.Mix(Mist, Blue, echo * 0.7f));
        PaperLight.Halo(canvas, new(x, 450), 470 + 60 * echo, 3, Palette.Mix(Cloud, Deep, echo * 0.6f), Palette.Mix(Mist, Rain, echo * 0.7f), Pale);
        Threads(stage, 16, time, 5);
        for (int i = 0; i < 4; i++)
        {
            float age = since * 2.6f - i * 0.22f;
            if (since > 0 && age is > 0 and < 1.4f) Circle(canvas, x, 430, 150 + 420 * age, SKColors.White.Alpha(1 - age / 1.4f), 16 - 9 * age);
        }
        float swing = 11 * MathF.Sin(since * 17) * MathF.Exp(-since * 2.4f);
        stage.At(x, 90, size, swing, () => stage.At(0, 230, 1, 0, stage.Bell));
        if (time < struck)
        {
            float fall = time / struck;
            stage.Drop(x, -80 + (top + 70) * fall * fall, 0.72f);
            return;
        }
        if (echo > 0.6f) return;
        foreach (int side in new[] { -2, -1, 1, 2 })
        {
            float reach = side * 480 * since, high = top - 900 * since + 2900 * since * since;
            stage.Drop(x + reach, high, 0.5f - 0.4f * echo);
        }
    }

    // ---- she listens --------------------------------------------------------------------------------------------

    private static void Listen(PaperStage stage, FigureDescription mio, float t)
    {
        var canvas = stage.Canvas;
        float open = Ease((t - 0.36f) / 0.2f), near = Ease(t);
        canvas.Clear(Night);
        var head = new SKPoint(Middle - 16, 452 + 22 * near);
        PaperLight.Halo(canvas, head, 620 + 60 * near, 9, Deep, Blue, Palette.Mix(Blue, Rain, 0.4f + 0.4f * open));
        // The rain behind her falls until she looks.
        Threads(stage, 30, 0.3f + 0.16f * (1 - MathF.Pow(1 - MathF.Min(1, t / 0.44f), 2)), 8);
        float size = 2.5f + 0.34f * near;
        Figure(mio, $"neck=6,-216 hip=-6,-104 far=126,-196 near=-72,-188 tilt={4 - 6 * open:0.##} weapons=0,6", 0.86f - 0.72f * open, head, size, 3 - 3 * open, 12 - 20 * near)
            .Rim(canvas, Pale, 4).Draw(canvas).Shade(canvas, Palette.Rgb(0x8fa5d8), new(Middle, 420), new(Middle, 980)).Shine(canvas, Pale.Alpha(0.8f), -5, -5);
        Beads(stage, head, 330, 470, 26, open, 4);
        float ring = (t - 0.4f) / 0.5f;
        if (ring is > 0 and < 1) Circle(canvas, head.X, head.Y, 160 + 620 * ring, SKColors.White.Alpha(0.8f * (1 - ring)), 12 * (1 - ring) + 2);
    }

    // ---- only eyes, and the tip of an arrow ---------------------------------------------------------------------

    private static void Look(PaperStage stage, FigureDescription mio, float t)
    {
        var canvas = stage.Canvas;
        canvas.Clear(Night);
        float near = 1 - MathF.Pow(1 - t, 3);
        Gazing(mio, near).Draw(canvas).Shade(canvas, Palette.Rgb(0x6f86c4), new(Middle, 260), new(Middle, 900));
        Beads(stage, new(Middle, 350), 350, 500, 22, 1, 12);
        Arrow(stage, near, Palette.Rgb(0xe9d7a8), Palette.Steel);
        float shine = MathF.Sin(MathF.PI * Math.Clamp((t - 0.42f) / 0.5f, 0, 1));
        if (shine > 0) stage.Glint(596 + 8 * near, ArrowTop + 557, 150 * shine);
    }

    /// <summary>The moment before the arrow is shot, in paper, ink and one colour.</summary>
    private static void Print(PaperStage stage, FigureDescription mio)
    {
        var canvas = stage.Canvas;
        canvas.Clear(Palette.White);
        using var contrast = SKColorFilter.CreateHighContrast(true, SKHighContrastConfigInvertStyle.NoInvert, 0.97f);
        float Step(byte from, byte to) => (to - from) / 255f;
        var (dark, light) = (Palette.Ink, Palette.White);
        using var inks = SKColorFilter.CreateColorMatrix([
            Step(dark.Red, light.Red), 0, 0, 0, dark.Red / 255f, 0, Step(dark.Green, light.Green), 0, 0, dark.Green / 255f,
            0, 0, Step(dark.Blue, light.Blue), 0, dark.Blue / 255f, 0, 0, 0, 1, 0,
        ]);
        using var both = SKColorFilter.CreateCompose(inks, contrast);
        using var paint = new SKPaint { ColorFilter = both };
        canvas.DrawImage(Gazing(mio, 1).Whole, 0, 0, SKSamplingOptions.Default, paint);
        Arrow(stage, 1, Palette.Vermilion, Palette.Vermilion);
    }

    private static Cutout Gazing(FigureDescription mio, float near) =>
        Figure(mio, "neck=0,-216 hip=-6,-104 far=170,-196 near=-110,-150 tilt=0", 0.14f - 0.06f * near, new(Middle - 24, 304 - 8 * near), 4.9f + 0.5f * near, -2, 0);

    /// <summary>Draws the arrow below her eyes, so that nothing crosses the face.</summary>
    private static void Arrow(PaperStage stage, float near, SKColor shaft, SKColor tip) => stage.At(8 * near, ArrowTop, 1, 0, () =>
    {
        stage.Canvas.Line("M-40 640L420 584", Palette.Ink, 30);
        stage.Canvas.Line("M-40 638L420 582", shaft, 17);
        stage.Canvas.Inked("M398 536L612 556L412 634L438 582Z", tip, 8, Palette.Ink);
        stage.Canvas.Fill("M412 550L590 558L444 576Z", SKColors.White.Alpha(0.6f));
    });

    // ---- shared pieces ------------------------------------------------------------------------------------------

    private static Cutout Figure(FigureDescription mio, string pose, float lid, SKPoint head, float size, float turn, float wind)
    {
        var settings = Node.Parse("film", FormattableString.Invariant($"film {pose}\n  eyes lid={lid:0.###}\n")).Children[0];
        var (figure, framing) = mio.Paint(settings, LineWeight.Portrait, new Framing(head, size, turn, Expression.Normal));
        return new Actor(figure, framing) { Wind = wind }.Cut(MovieStep.Width, MovieStep.Height);
    }

    private static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Draws rain as long threads, each with its own speed.</summary>
    private static void Threads(PaperStage stage, int count, float time, int seed)
    {
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            float x = MovieStep.Width * (i + random.NextSingle()) / count, length = 120 + 200 * random.NextSingle(), way = MovieStep.Height + length;
            float y = (random.NextSingle() * way + time * (1900 + 900 * random.NextSingle())) % way - length;
            stage.Swish(FormattableString.Invariant($"{x},{y} {x},{y + length / 2} {x},{y + length}"), 4 + 4 * random.NextSingle(), Pale.Alpha(0.4f + 0.3f * random.NextSingle()));
        }
    }

    /// <summary>Draws drops that hang in the air around a point.</summary>
    private static void Beads(PaperStage stage, SKPoint at, float from, float to, int count, float full, int seed)
    {
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + random.NextSingle()) * MathF.Tau / count);
            float far = from + (to - from) * random.NextSingle(), size = (7 + 15 * random.NextSingle()) * full;
            if (size < 1) continue;
            float x = at.X + cos * far * 0.92f, y = at.Y + sin * far;
            stage.Canvas.Circle(x, y, size + 3, Palette.Ink);
            stage.Canvas.Circle(x, y, size, Rain);
            stage.Canvas.Circle(x + size * 0.16f, y + size * 0.2f, size * 0.7f, Palette.Rgb(0x6f9fd0));
            stage.Canvas.Circle(x - size * 0.32f, y - size * 0.34f, size * 0.34f, SKColors.White);
        }
    }

    private static void Circle(SKCanvas canvas, float x, float y, float radius, SKColor colour, float width)
    {
        using var line = new SKPaint { Style = SKPaintStyle.Stroke, Color = colour, StrokeWidth = width, IsAntialias = true };
        canvas.DrawCircle(x, y, radius, line);
    }
}
