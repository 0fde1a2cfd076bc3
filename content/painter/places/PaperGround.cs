using SkiaSharp;

namespace Content;

/// <summary>
/// The ground of a battle: a stack of torn paper seen from above, far edge narrower than the near one. Things are placed on it by
/// share of its width (0 left to 1 right) and depth (0 far to 1 near).
/// </summary>
public sealed record PaperGround(SKColor Far, SKColor Near, SKColor Sheet, SKColor[] Stack)
{
    private const float FarY = 152, NearY = 1002, FarLeft = 186, NearLeft = 136, Middle = Field.Size / 2f, Nearness = 1.16f;

    /// <summary>How large a thing looks at this depth.</summary>
    public static float SizeAt(float depth) => .78f + .3f * depth;

    public static SKPoint At(float along, float depth)
    {
        float fall = depth / (Nearness * (1 - depth) + depth), y = FarY + (NearY - FarY) * fall,
            left = FarLeft + (NearLeft - FarLeft) * fall;
        return new SKPoint(left + (Field.Size - 2 * left) * along, y);
    }

    /// <summary>Draws the sheets, then what lies on the uppermost one.</summary>
    public void Draw(SKCanvas canvas, Action drawing)
    {
        using (var shadow = Torn(9, 12, 46)) canvas.Fill(shadow, Tint.Ink.Alpha(.28f));
        for (int i = 0; i < Stack.Length; i++)
        {
            using var sheet = Torn(20 + i, 7 + i, 12 * (Stack.Length - i));
            canvas.Inked(sheet, Stack[i], 2.6f);
        }
        using var top = Torn(4, 12, 0);
        canvas.Inked(top, Sheet, 2.8f);
        using var face = Torn(6, 0, 0);
        using var light = Scenery.Gradient(FarY, NearY, (0, Far), (1, Near));
        canvas.Fill(face, light);
        canvas.Within(face, drawing);
    }

    /// <summary>A patch of colour with a soft outline.</summary>
    public static SKPath Patch(float along, float depth, float width, float height, int seed, float rough = .2f)
    {
        const int count = 40;
        var wave = Noise.Wave(new Random(seed), count, 6);
        var outline = new SKPoint[count];
        for (int i = 0; i < count; i++)
        {
            float close = MathF.Min(1, (count - i) / 8f), stray = 1 + rough * (wave[i] * close + wave[0] * (1 - close));
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            outline[i] = At(along + width * stray * cos, depth + height * stray * sin);
        }
        using var path = new SKPathBuilder();
        path.AddPoly(outline, true);
        return path.Detach();
    }

    /// <summary>A band that wanders over the ground: a path, a brook.</summary>
    public static SKPath Way(float breadth, params (float Along, float Depth)[] line)
    {
        var knots = line.Select(point => At(point.Along, point.Depth)).Select((point, i) =>
            new Dab(point.X, point.Y, breadth * SizeAt(line[i].Depth))).ToArray();
        return new InkBrush { Rough = .03f, Step = 8 }.Stroke(5, knots);
    }

    private static SKPath Torn(int seed, float reach, float lower)
    {
        const int side = 90;
        var random = new Random(seed);
        float[] wave = Noise.Wave(random, 4 * side, 6), hair = Noise.Wave(random, 4 * side, 2);
        var outline = new SKPoint[4 * side];
        for (int i = 0; i < outline.Length; i++)
        {
            float t = i % side / (float)side;
            var (along, depth, right, down) = (i / side) switch { 0 => (t, 0f, 0, -1), 1 => (1f, t, 1, 0), 2 => (1 - t, 1f, 0, 1),
                _ => (0f, 1 - t, -1, 0) };
            float stray = reach + 3 * wave[i] + 1.6f * hair[i];
            var point = At(along, depth);
            outline[i] = new SKPoint(point.X + right * stray, point.Y + down * stray + lower);
        }
        using var path = new SKPathBuilder();
        path.AddPoly(outline, true);
        return path.Detach();
    }
}
