using SkiaSharp;

namespace Content;

/// <summary>What grows in our landscapes.</summary>
public static class Plants
{
    public sealed record Bamboo(SKColor Stem, SKColor Light, SKColor Leaf);

    /// <summary>A stem from its foot upwards; it leans more the higher it gets and may end at a crown of leaves.</summary>
    public static void Draw(this Bamboo bamboo, SKCanvas canvas, float x, float top, float foot, float width, float lean, int seed)
    {
        var random = new Random(seed);
        float Between(float low, float high) => low + (high - low) * random.NextSingle();
        float At(float y) => x + lean * MathF.Pow((foot - y) / (foot - top), 2);

        using var leaves = new SKPathBuilder();
        var twigs = "";
        float joint = foot;
        for (int i = 0; joint > top; i++)
        {
            float next = joint - Between(86, 120) * width / 16, half = width * (1 - .35f * (foot - joint) / (foot - top)) / 2,
                low = At(joint), high = At(next);
            string left = $"M{low - half * 1.18f} {joint}Q{low - half * .8f} {joint - 8} {high - half * .86f} {next + 4}";
            string right = $"L{high + half * .86f} {next + 4}Q{low + half * .8f} {joint - 8} {low + half * 1.18f} {joint}Z";
            canvas.Fill(left + right, bamboo.Stem);
            canvas.Line($"M{low - half * .4f} {joint - 10}L{high - half * .4f} {next + 12}", bamboo.Light.Alpha(.8f),
                MathF.Max(1.2f, half * .35f));
            canvas.Line($"M{high - half * 1.05f} {next + 2}H{high + half * 1.05f}", bamboo.Leaf, MathF.Max(3, half * .5f));
            if (i > 1 && random.NextSingle() < .8f)
            {
                int side = random.Next(2) * 2 - 1;
                float tipX = high + side * Between(34, 70), tipY = next - Between(6, 30);
                twigs += $"M{high} {next}Q{(high + tipX) / 2} {tipY + 4} {tipX} {tipY}";
                for (int leaf = random.Next(4, 7); leaf > 0; leaf--)
                    AddLeaf(leaves, tipX - side * Between(0, 26), tipY + Between(-3, 7), MathF.PI / 2 - side * Between(-.2f, 1.15f),
                        Between(44, 80), Between(6, 10));
            }
            joint = next;
        }
        if (top > 0)
            foreach (float angle in new[] { -2.5f, -2, -1.6f, -1.2f, -.7f })
                AddLeaf(leaves, At(joint), joint + 3, angle, Between(46, 70), 7);
        if (twigs != "") canvas.Line(twigs, bamboo.Leaf, 2.4f);
        using var crown = leaves.Detach();
        canvas.Fill(crown, bamboo.Leaf);
    }

    private static void AddLeaf(SKPathBuilder path, float x, float y, float angle, float length, float width)
    {
        var (sin, cos) = MathF.SinCos(angle);
        SKPoint Turned(float along, float across) => new(x + along * cos - across * sin, y + along * sin + across * cos);
        path.MoveTo(x, y);
        path.QuadTo(Turned(length * .35f, -width), Turned(length, 0));
        path.QuadTo(Turned(length * .3f, width * .7f), new SKPoint(x, y));
        path.Close();
    }

    public static void Grass(SKCanvas canvas, IEnumerable<SKPoint> feet, float height, SKColor colour, int seed)
    {
        var random = new Random(seed);
        using var blades = new SKPathBuilder();
        foreach (var foot in feet)
        {
            float tall = height * (.45f + .55f * random.NextSingle()), lean = height * .5f * (random.NextSingle() - .5f);
            blades.MoveTo(foot.X - 3, foot.Y + 8);
            blades.QuadTo(foot.X, foot.Y - tall * .5f, foot.X + lean, foot.Y - tall);
            blades.QuadTo(foot.X + 3, foot.Y - tall * .4f, foot.X + 3, foot.Y + 8);
            blades.Close();
        }
        using var path = blades.Detach();
        canvas.Fill(path, colour);
    }

    public static IEnumerable<SKPoint> Tuft(SKPoint foot) => [new(foot.X - 5, foot.Y), foot, new(foot.X + 6, foot.Y + 1)];

    /// <summary>A pine cut from card, its foot at the given point, about 120 high.</summary>
    public static void Pine(SKCanvas canvas, float x, float y, float size, SKColor light, SKColor dark, SKColor? snow = null) =>
        canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-5 -14H5V2H-5Z", new SKColor(0x6b, 0x4a, 0x33));
        foreach (var (half, foot, top) in new[] { (40f, -10f, -62f), (32, -42, -92), (23, -74, -122) })
        {
            canvas.Inked($"M0 {top}L{half} {foot}L0 {foot + 8}L{-half} {foot}Z", light);
            canvas.Fill($"M0 {top}L{half} {foot}L0 {foot + 8}Z", dark);
            if (snow is not { } white) continue;
            float edge = (top + foot) / 2;
            canvas.Fill($"M0 {top}L{half * .5f} {edge}L{half * .2f} {edge - 4}L0 {edge + 6}L{-half * .3f} {edge - 2}L{-half * .5f} {edge}Z", white);
        }
    });

    /// <summary>A round tree of cut card leaves, for maples and cherries.</summary>
    public static void RoundTree(SKCanvas canvas, float x, float y, float size, SKColor crown, SKColor dark, SKColor light) =>
        canvas.At(x, y, size, () =>
    {
        canvas.Inked("M-6 2C-4 -20 -8 -34 -20 -50L-14 -54L-2 -40L8 -60L14 -56C6 -36 4 -18 7 2Z", new SKColor(0x5a, 0x3c, 0x2e));
        using var leaves = Curve.Closed("-44,-62 -50,-86 -30,-98 -22,-122 4,-128 24,-116 44,-104 50,-78 40,-58 16,-50 0,-58 -20,-48");
        canvas.Inked(leaves, dark);
        canvas.Within(leaves, () =>
        {
            using var lit = Curve.Closed("-54,-70 -54,-92 -34,-104 -26,-126 0,-134 18,-122 34,-108 38,-86 26,-68 8,-62 -8,-70 -26,-58");
            canvas.Fill(lit, crown);
            foreach (var (leafX, leafY) in new[] { (-30f, -84f), (-12, -104), (10, -92), (-8, -78),
                (24, -104) }) canvas.Fill(Cut.Diamond(leafX, leafY, 9, 7), light);
        });
    });

    /// <summary>A far forest along a skyline: many small points.</summary>
    public static void Treeline(SKCanvas canvas, SKPoint[] ridge, float height, SKColor colour, int seed, float density = .7f)
    {
        var random = new Random(seed);
        using var path = new SKPathBuilder();
        for (int i = 0; i < ridge.Length - 1; i++)
        {
            if (random.NextSingle() > density) continue;
            float x = ridge[i].X + 4 * random.NextSingle(), foot = ridge[i].Y + 4, tall = height * (.5f + .5f * random.NextSingle());
            float half = tall * .22f, waist = foot - tall * .45f;
            path.AddPoly([new(x, foot - tall), new(x + half * .7f, waist), new(x + half * .4f, waist), new(x + half, foot),
                new(x - half, foot), new(x - half * .4f, waist), new(x - half * .7f, waist)], true);
        }
        using var trees = path.Detach();
        canvas.Fill(trees, colour);
    }
}
