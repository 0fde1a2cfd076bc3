using SkiaSharp;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>Plants, rocks and clouds. Everything has its foot at the given point and is lit from the upper left.</summary>
public static class Greenery
{
    private static readonly SKColor Trunk = Rgb(0x5d4236);

    /// <summary>Draws a straight tree with jagged tiers of branches. Its right half has the second tone.</summary>
    public static void Cedar(SKCanvas canvas, float x, float foot, float height, SKColor colour, int seed = 1, SKColor? snow = null)
    {
        const int tiers = 6;
        var random = new Random(seed);
        float half = height * .21f;
        var (left, right, spine) = (new List<SKPoint> { new(x, foot - height) }, new List<SKPoint> { new(x, foot - height) }, new List<SKPoint> { new(x, foot - height) });
        for (int k = 1; k <= tiers; k++)
        {
            float y = foot - height * (1 - .9f * k / tiers), reach = half * MathF.Pow(k / (float)tiers, .8f);
            foreach (var (side, line) in new[] { (-1, left), (1, right) })
            {
                float far = reach * random.Between(.82f, 1.12f);
                line.Add(new(x + side * far, y + random.Between(-.01f, .02f) * height));
                line.Add(new(x + side * far * .55f, y - height * .028f));
            }
            spine.Add(new(x + half * (k % 2 == 1 ? .16f : -.12f) * k / tiers, y));
        }
        canvas.Fill(Box(x - height * .025f, foot - height * .12f, height * .05f, height * .12f), Rgb(0x5a3f35));
        SKPoint[] shape = [.. left, .. Enumerable.Reverse(right)];
        canvas.Fill(shape, colour);
        canvas.Fill([.. spine, .. Enumerable.Reverse(right)], Mix(colour, Dark(colour), .9f));
        if (snow is { } white) canvas.Within(shape, () =>
        {
            for (int k = 0; k < tiers; k++)
            {
                float y = foot - height * (1 - .9f * k / tiers), reach = half * MathF.Pow((k + .6f) / tiers, .8f), low = height * .055f;
                canvas.Fill([new(x - reach * 1.1f, y + low * 1.5f), new(x - reach * .5f, y + low * .6f), new(x - reach * .2f, y + low * 1.6f), new(x + reach * .3f, y + low * .5f),
                    new(x + reach * .6f, y + low * 1.2f), new(x + reach * .1f, y - low * 1.4f), new(x, y - low * 2)], white);
            }
        });
    }

    /// <summary>Returns the outline of a cushion of leaves, with bumps at the top and an almost flat bottom.</summary>
    public static SKPoint[] Clumps(float x, float y, float width, float height, int seed, int count = 9)
    {
        var random = new Random(seed);
        var line = new List<SKPoint>();
        for (int k = 0; k < count; k++)
        {
            float from = MathF.PI * (1 + k / (float)count), step = MathF.PI / count, high = random.Between(.8f, 1.2f);
            for (int t = 0; t < 7; t++)
            {
                float bulge = 1 + .16f * MathF.Sin(t / 7f * MathF.PI) * high;
                var (sin, cos) = MathF.SinCos(from + step * t / 7);
                line.Add(new(x + cos * width / 2 * bulge, y + sin * height * bulge));
            }
        }
        for (int t = 0; t < 12; t++) line.Add(new(x + width / 2 - width * (t + .5f) / 12, y + height * (.1f + .07f * MathF.Sin(t * 2.2f))));
        return [.. line];
    }

    /// <summary>Draws a pad of needles or leaves, as on old trees.</summary>
    public static void Cushion(SKCanvas canvas, float x, float y, float width, float height, SKColor colour, int seed = 1, SKColor? light = null)
    {
        canvas.Fill(Clumps(x, y, width, height, seed), Dark(colour));
        canvas.Fill(Clumps(x - width * .03f, y - height * .2f, width * .88f, height * .76f, seed + 1), colour);
        var random = new Random(seed);
        var bright = light ?? Mix(colour, Rgb(0xf3e9a0), .42f);
        for (int row = 0; row < 3; row++)
            for (int k = 0; k < (int)(width / 26); k++)
            {
                float px = x - width * .34f + (k + .5f * (row % 2) + random.Between(-.2f, .2f)) * 21, py = y - height * (.2f + .2f * row);
                if (MathF.Abs(px - x) < width * (.4f - .08f * row) && random.NextSingle() < .7f)
                    canvas.Line(Along((px - 7, py + 3), (px, py - 3), (px + 7, py + 3)), bright, 1.8f);
            }
    }

    /// <summary>Draws a broad tree: cushions of leaves on a forked trunk.</summary>
    public static void Tree(SKCanvas canvas, float x, float foot, float height, SKColor colour, int seed = 1, SKColor? trunk = null, SKColor? light = null)
    {
        foreach (int side in (int[])[-1, 1])
            canvas.Stroke(trunk ?? Trunk, (x, foot, height * .1f), (x + side * height * .01f, foot - height * .25f, height * .06f), (x + side * height * .16f, foot - height * .52f, height * .03f));
        int k = 0;
        foreach (var (dx, dy, width) in new[] { (.2f, .38f, .5f), (-.22f, .42f, .5f), (0, .55f, .66f), (.04f, .74f, .44f) })
            Cushion(canvas, x + dx * height, foot - dy * height, width * height, width * height * .46f, Mix(colour, White, .08f * k), seed + k++, light);
    }

    /// <summary>Draws blades of grass that bend outwards, alternately light and dark.</summary>
    public static void Tuft(SKCanvas canvas, float x, float y, float size, SKColor colour, int seed = 1, int blades = 6)
    {
        var random = new Random(seed);
        for (int k = 0; k < blades; k++)
        {
            float lean = (k / (blades - 1f) - .5f) * 1.7f + random.Between(-.15f, .15f), tall = size * random.Between(.65f, 1.1f) * (1 - .25f * MathF.Abs(lean)),
                foot = x + lean * size * .16f, bend = lean * size * .55f;
            canvas.Fill([.. Along((foot - size * .06f, y), (foot + bend * .3f - size * .04f, y - tall * .6f), (foot + bend, y - tall)),
                .. Along((foot + bend, y - tall), (foot + bend * .3f + size * .05f, y - tall * .5f), (foot + size * .07f, y))], k % 2 == 1 ? Dark(colour) : colour);
        }
    }

    /// <summary>Draws a flower with seven petals on a stalk, seen slightly from above. Petals that face away from the light are darker.</summary>
    public static void Flower(SKCanvas canvas, float x, float y, float size, SKColor petals)
    {
        SKColor heart = Rgb(0xe3af40);
        canvas.Line(Along((x, y), (x - size * .25f, y + size * 1.2f), (x + size * .1f, y + size * 2.6f)), Rgb(0x5f7a3c), MathF.Max(1.5f, size * .2f));
        float[] shade = [.42f, .3f, .12f, 0, 0, .1f, .3f];
        foreach (int k in (int[])[0, 6, 1, 5, 2, 4, 3])
        {
            SKPoint At(float reach, float turn)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / 7 - 1.2f + turn);
                return new(x + cos * size * reach, y + sin * size * reach * .78f);
            }
            canvas.Fill([At(.1f, 0), At(.7f, -.42f), At(1.02f, -.24f), At(.92f, 0), At(1.02f, .24f), At(.7f, .42f)], Mix(petals, Dark(petals), shade[k]));
        }
        canvas.Fill(Oval(x, y, size * .27f, size * .216f), Dark(heart));
        canvas.Fill(Oval(x - size * .04f, y - size * .06f, size * .2f, size * .16f), heart);
    }

    /// <summary>Draws a rock with three planes: the top is lit, the front is grey, and the right side is dark.</summary>
    public static void Rock(SKCanvas canvas, float x, float foot, float width, SKColor colour, int seed = 1, SKColor? top = null)
    {
        var random = new Random(seed);
        float J(float value) => value * width * random.Between(.88f, 1.12f);
        SKPoint a = new(x - J(.5f), foot), b = new(x - J(.42f), foot - J(.3f)), c = new(x - J(.1f), foot - J(.52f)), d = new(x + J(.3f), foot - J(.42f)),
            e = new(x + J(.52f), foot - J(.12f)), f = new(x + J(.46f), foot + J(.04f)), g = new(x - J(.05f), foot + J(.08f)), h = new(x + J(.08f), foot - J(.26f));
        canvas.Fill([a, b, c, d, e, f, g], colour);
        canvas.Fill([b, c, d, h], top ?? Mix(colour, White, .45f));
        canvas.Fill([h, d, e, f, g], Dark(colour));
    }

    public static void Bamboo(SKCanvas canvas, float x, float foot, float top, float width, float lean, SKColor colour, int seed = 1)
    {
        var random = new Random(seed);
        float At(float y) => x + lean * MathF.Pow((foot - y) / (foot - top), 2);
        var twigs = new List<SKPoint>();
        for (float y = foot; y > top;)
        {
            float step = random.Between(82, 112) * width / 20, a = At(y), b = At(y - step), half = width / 2 * (1 - .3f * (foot - y) / (foot - top));
            canvas.Fill([new(a - half, y), new(b - half * .94f, y - step + 3), new(b + half * .94f, y - step + 3), new(a + half, y)], colour);
            canvas.Fill([new(a + half * .25f, y), new(b + half * .2f, y - step + 3), new(b + half * .94f, y - step + 3), new(a + half, y)], Dark(colour));
            canvas.Line([new(b - half * 1.08f, y - step + 1.5f), new(b + half * 1.08f, y - step + 1.5f)], Mix(colour, White, .45f), MathF.Max(2.5f, half * .4f));
            if (y < foot - 160) twigs.Add(new(b, y - step));
            y -= step;
        }
        foreach (var twig in twigs)
        {
            int side = random.Choose(-1, 1);
            float tipX = twig.X + side * random.Between(34, 62), tipY = twig.Y - random.Between(4, 26);
            canvas.Line(Along((twig.X, twig.Y), ((twig.X + tipX) / 2, tipY + 2), (tipX, tipY)), Dark(colour), 2.4f);
            for (int k = 0; k < 6; k++)
                Leaf(canvas, tipX - side * random.Between(0, 30), tipY + random.Between(-3, 5), MathF.PI / 2 - side * random.Between(-.3f, 1.2f), random.Between(44, 78),
                    random.Between(6, 9), Mix(colour, Dark(colour), random.Choose(.2f, 1)));
        }
    }

    public static void Leaf(SKCanvas canvas, float x, float y, float angle, float length, float width, SKColor colour)
    {
        var (sin, cos) = MathF.SinCos(angle);
        (float, float) Put(float along, float aside) => (x + along * cos - aside * sin, y + along * sin + aside * cos);
        canvas.Fill([.. Along(Put(0, 0), Put(length * .35f, -width * .8f), Put(length, 0)), .. Along(Put(length, 0), Put(length * .35f, width * .8f), Put(0, 0))], colour);
    }

    /// <summary>Draws a leaf with five points.</summary>
    public static void MapleLeaf(SKCanvas canvas, float x, float y, float angle, float size, SKColor colour)
    {
        var points = new SKPoint[15];
        for (int k = 0; k < points.Length; k++)
        {
            float[] reach = [1, .46f, .42f];
            var (sin, cos) = MathF.SinCos(angle + (k - 6) * MathF.Tau / 17);
            float far = size * reach[k % 3] * (k is 0 or 12 ? .62f : 1);
            points[k] = new(x + far * cos, y + far * sin * .8f);
        }
        canvas.Fill(points, colour);
        var (s, c) = MathF.SinCos(angle + MathF.PI);
        canvas.Line([new(x, y), new(x + size * .7f * c, y + size * .56f * s)], Dark(colour), size * .1f);
    }

    /// <summary>Draws a long leaf that bends over.</summary>
    public static void Reed(SKCanvas canvas, float x, float y, float size, float lean, SKColor colour) =>
        canvas.Stroke(colour, (x, y, size * .05f), (x + lean * size * .3f, y - size * .62f, size * .075f), (x + lean * size, y - size * (1 - MathF.Abs(lean) * .25f), .5f));

    /// <summary>Draws a stalk of pampas grass.</summary>
    public static void Plume(SKCanvas canvas, float x, float y, float size, float lean, SKColor stalk, SKColor plume, SKColor shade)
    {
        var random = new Random((int)x + 100);
        float tall = size * (1 - MathF.Abs(lean) * .25f);
        int side = lean > 0 ? 1 : -1;
        canvas.Stroke(stalk, (x, y, 4), (x + lean * size * .3f, y - size * .62f, 3.5f), (x + lean * size, y - tall, 2.5f));
        for (int k = 0; k < 44; k++)
        {
            float t = .72f + .28f * k / 43, px = x + lean * size * MathF.Pow(t, 1.7f), py = y - tall * MathF.Pow(t, .97f);
            float droop = random.Between(.1f, .75f), length = 46 * (1.15f - MathF.Abs(t - .82f) / .18f * .6f), tipX = px + side * length * MathF.Sin(droop), tipY = py - length * MathF.Cos(droop) * .8f;
            canvas.Stroke(Mix(plume, shade, random.Choose(0, .1f, .24f)), (px, py, 3), ((px + tipX) / 2 + side * 2, (py + tipY) / 2 - 3, 6), (tipX, tipY, .8f));
        }
    }

    /// <summary>Draws round cushions of leaves close to the ground.</summary>
    public static void Bush(SKCanvas canvas, float x, float foot, float size, SKColor colour, int seed = 1, SKColor? blossom = null)
    {
        var random = new Random(seed);
        foreach (var (dx, dy, width) in new[] { (-.42f, .02f, .8f), (.46f, 0, .78f), (0, -.1f, 1.05f) })
        {
            int own = seed + (int)(dx * 9);
            canvas.Fill(Clumps(x + dx * size, foot + dy * size, width * size, width * size * .55f, own, 6), Dark(colour));
            canvas.Fill(Clumps(x + dx * size - size * .05f, foot + dy * size - width * size * .12f, width * size * .8f, width * size * .4f, own + 3, 5), colour);
        }
        if (blossom is { } petals)
            for (int k = 0; k < 9; k++) canvas.Circle(x + size * random.Between(-.7f, .7f), foot - size * random.Between(.12f, .5f), size * .05f, petals);
    }

    /// <summary>Draws a rock of crumpled paper: a net of creases, where each plane has one of four tones, depending on how much it faces the light.</summary>
    public static void Crumple(SKCanvas canvas, SKPoint[] outline, float cell, SKColor[] tones, int seed = 1)
    {
        var random = new Random(seed);
        float left = outline.Min(point => point.X) - cell, top = outline.Min(point => point.Y) - cell;
        int columns = (int)((outline.Max(point => point.X) - left) / cell) + 3, rows = (int)((outline.Max(point => point.Y) - top) / cell) + 3;
        var net = new SKPoint3[rows, columns];
        for (int j = 0; j < rows; j++)
            for (int i = 0; i < columns; i++)
                net[j, i] = new(left + (i + j % 2 * .5f + random.Between(-.3f, .3f)) * cell, top + (j + random.Between(-.28f, .28f)) * cell, random.Between(0, .75f) * cell);

        canvas.Within(outline, () =>
        {
            canvas.Fill(outline, tones[1]);
            for (int j = 0; j < rows - 1; j++)
                for (int i = 0; i < columns - 1; i++)
                {
                    SKPoint3 a = net[j, i], b = net[j, i + 1], c = net[j + 1, i], d = net[j + 1, i + 1];
                    if (j % 2 == 0) { Plane(a, b, c); Plane(b, d, c); }
                    else { Plane(a, b, d); Plane(a, d, c); }
                }
        });

        void Plane(SKPoint3 a, SKPoint3 b, SKPoint3 c)
        {
            SKPoint3 u = b - a, v = c - a;
            float x = u.Y * v.Z - u.Z * v.Y, y = u.Z * v.X - u.X * v.Z, z = u.X * v.Y - u.Y * v.X;
            if (z < 0) (x, y, z) = (-x, -y, -z);
            float facing = (-.55f * x - .65f * y + .52f * z) / MathF.Sqrt(x * x + y * y + z * z);
            var colour = tones[Math.Clamp((int)(3.4f * (1 - facing) + .1f), 0, 3)];
            SKPoint[] plane = [new(a.X, a.Y), new(b.X, b.Y), new(c.X, c.Y)];
            canvas.Fill(plane, colour);
            canvas.Line(plane, colour, .8f, true);
        }
    }

    /// <summary>Draws a cloud as bands with round ends, as on old picture scrolls.</summary>
    public static void Clouds(SKCanvas canvas, float x, float y, float size, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        int k = 0;
        foreach (var (dx, width) in new[] { (0f, 190f), (46, 250), (-30, 170) })
        {
            float middle = y + k++ * 21 * size, thick = 13 * size;
            canvas.DrawRoundRect(new SKRect(x + dx * size - thick, middle - thick, x + (dx + width) * size + thick, middle + thick), thick, thick, paint);
        }
    }
}
