using SkiaSharp;

namespace Content;

/// <summary>What soft landscapes are made of: light, ridges, mist, grain. They reach beyond both sides of the screen.</summary>
public static class Scenery
{
    public const float Left = -70, Right = 820;

    public static void Wash(SKCanvas canvas, float top, float bottom, params (float At, SKColor Colour)[] stops)
    {
        using var light = Gradient(top, bottom, stops);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(new SKRect(-400, top, 1200, bottom), paint);
    }

    public static SKShader Gradient(float top, float bottom, params (float At, SKColor Colour)[] stops) => SKShader.CreateLinearGradient(
        new SKPoint(0, top), new SKPoint(0, bottom), stops.Select(stop => stop.Colour).ToArray(),
            stops.Select(stop => stop.At).ToArray(), SKShaderTileMode.Clamp);

    /// <summary>A band that hides what stands in it, most in its lower half.</summary>
    public static void Mist(SKCanvas canvas, float top, float height, SKColor colour, float strength = .95f) =>
        Wash(canvas, top, top + height, (0, colour.Alpha(0)), (.55f, colour.Alpha(strength)), (1, colour.Alpha(0)));

    /// <summary>The skyline of a mountain range.</summary>
    public static SKPoint[] Ridge(float foot, float height, int seed, int peaks, float sharp = 1.5f)
    {
        const int count = 178;
        var random = new Random(seed);
        float span = Right - Left, width = span / peaks;
        var tops = Enumerable.Range(0, peaks + 1).Select(i =>
            (X: Left - 20 + i * width + 60 * (random.NextSingle() - .5f), Height: .35f + .65f * random.NextSingle())).ToArray();
        float[] wave = Noise.Wave(random, count, 7), hair = Noise.Wave(random, count, 2);
        return Enumerable.Range(0, count).Select(i =>
        {
            float x = Left + i * span / (count - 1);
            float rise = tops.Max(top => top.Height * MathF.Pow(MathF.Max(0, 1 - MathF.Abs(x - top.X) / (width * 1.05f)), sharp));
            return new SKPoint(x, foot - height * (rise + wave[i] * .05f + hair[i] * .02f));
        }).ToArray();
    }

    /// <summary>Mountains below a skyline; they fade towards their foot.</summary>
    public static void Mountains(SKCanvas canvas, SKPoint[] ridge, float bottom, SKColor top, SKColor foot,
        SKColor? folds = null, int seed = 1)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. ridge, new SKPoint(ridge[^1].X, bottom), new SKPoint(ridge[0].X, bottom)], true);
        using var shape = path.Detach();
        using var fade = Gradient(ridge.Min(point => point.Y), bottom, (0, top), (1, foot));
        canvas.Fill(shape, fade);
        if (folds is { } ink) canvas.Within(shape, () => Folds(canvas, ridge, bottom, ink, seed));
    }

    /// <summary>An ink line of changing weight along a skyline.</summary>
    public static void Skyline(SKCanvas canvas, SKPoint[] ridge, SKColor ink, float width, int seed)
    {
        var weight = Noise.Wave(new Random(seed), ridge.Length, 8);
        using var line = new InkBrush { Step = 6 }.Stroke(seed,
            ridge.Select((point, i) => new Dab(point.X, point.Y, MathF.Max(.6f, width * (.5f + .6f * weight[i])))).ToArray());
        canvas.Fill(line, ink);
    }

    /// <summary>The strokes with which a painter shapes a slope: they leave the peaks and run out on their way down.</summary>
    private static void Folds(SKCanvas canvas, SKPoint[] ridge, float bottom, SKColor ink, int seed)
    {
        var random = new Random(seed);
        for (int i = 4; i < ridge.Length - 4; i += 3)
        {
            if (ridge[i].Y > ridge[i - 4].Y && ridge[i].Y > ridge[i + 4].Y) continue;
            float drop = MathF.Min(150, (bottom - ridge[i].Y) * .5f) * (.35f + .65f * random.NextSingle()),
                lean = ridge[i + 4].Y > ridge[i - 4].Y ? 1 : -.45f;
            var from = new Knot(ridge[i].X, ridge[i].Y + 5 + 16 * random.NextSingle());
            using var fold = Ribbon.Stroke([from, (from.X + lean * drop * .2f, from.Y + drop * .45f),
                (from.X + lean * drop * (.3f + .3f * random.NextSingle()), from.Y + drop)], 4 + 7 * random.NextSingle());
            canvas.Fill(fold, ink.Alpha(.10f + .12f * random.NextSingle()));
        }
    }

    public static void Sun(SKCanvas canvas, float x, float y, float radius, SKColor colour, SKColor? halo = null)
    {
        if (halo is { } glow)
        {
            using var light = SKShader.CreateRadialGradient(new SKPoint(x, y), radius * 2.4f, [glow.Alpha(.55f), glow.Alpha(0)],
                [.38f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            canvas.DrawCircle(x, y, radius * 2.4f, paint);
        }
        canvas.Circle(x, y, radius, colour);
    }

    /// <summary>Fibres of the paper. Only scenery has them; what is touched stays clean.</summary>
    public static void Grain(SKCanvas canvas, float width, float height, int count, int seed, float strength = .1f)
    {
        var random = new Random(seed);
        using SKPathBuilder dark = new(), light = new();
        for (int i = 0; i < count; i++)
        {
            float x = random.NextSingle() * (width + 140) - 70, y = random.NextSingle() * height, length = 4 + 11 * random.NextSingle(),
                bend = 4 * random.NextSingle() - 2;
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            var fibre = random.Next(2) == 0 ? dark : light;
            fibre.MoveTo(x, y);
            fibre.QuadTo(x + length / 2 * cos + bend, y + length / 2 * sin - bend, x + length * cos, y + length * sin);
        }
        using SKPath darkFibres = dark.Detach(), lightFibres = light.Detach();
        TwoTone.Line(canvas, darkFibres, new SKColor(0x8a, 0x6a, 0x3a).Alpha(strength), 1);
        TwoTone.Line(canvas, lightFibres, SKColors.White.Alpha(strength * 1.3f), 1);
    }
}
