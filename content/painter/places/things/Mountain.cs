using SkiaSharp;

namespace Content;

/// <summary>
/// A mountain folded from paper. A kinked fold runs from the peak to the foot and separates light from shade. Side folds start at a point on it or on a flank,
/// have kinks, and get wider until the mist hides them. If they were closed at both ends, they would look like petals.
/// </summary>
public sealed class Mountain
{
    private readonly Random random;
    private readonly SKPoint[] west, east, spine;
    private readonly SKPoint peak;
    private readonly float left, right, foot;

    /// <param name="left">The distance from the peak to the left end of the foot; <paramref name="right"/> is that to the right end.</param>
    public Mountain(float x, float top, float left, float right, float foot, int seed)
    {
        random = new Random(seed);
        (peak, this.left, this.right, this.foot) = (new(x, top), left, right, foot);
        (west, east) = (Flank(-left), Flank(right));
        spine = new SKPoint[8];
        for (int k = 0; k < spine.Length; k++)
        {
            float drop = k / 7f, sway = k == 0 ? 0 : (k % 2 == 0 ? 1 : -1) * (left + right) * .028f * (.4f + drop);
            spine[k] = new(x + MathF.Pow(drop, 1.1f) * right * .2f + sway, top + (foot - top) * drop);
        }
    }

    /// <summary>The share of the height that is covered with snow, from the peak down; 0 for none.</summary>
    public float Snow { get; init; }

    public int Folds { get; init; } = 5;

    public void Draw(SKCanvas canvas, SKColor lit, SKColor shaded)
    {
        SKPoint[] body = [.. west.Reverse(), .. east.Skip(1)], dark = [.. spine, .. east.Reverse()];
        canvas.Fill(body, lit);
        canvas.Within(body, () =>
        {
            canvas.Fill(dark, shaded);
            for (int i = 0; i < Folds; i++)
            {
                int k = Math.Min(5, 1 + i * 5 / Folds);
                Fold(canvas, spine, k, -1, Palette.Mix(lit, shaded, .85f), random.Between(.1f, .2f), random.Between(.25f, .6f));
                if (i % 2 == 1) Fold(canvas, west, Math.Min(7, k + 1), 1, Palette.Mix(lit, shaded, .55f), random.Between(.08f, .16f), random.Between(-.2f, .1f));
                Fold(canvas, spine, k, 1, Palette.Mix(shaded, lit, .5f), random.Between(.07f, .14f), random.Between(.35f, .7f));
            }
            if (Snow > 0) DrawSnow(canvas, body, dark, shaded);
        });
    }

    /// <summary>Returns a flank from the peak down: steep at first, then flatter, with shoulders.</summary>
    private SKPoint[] Flank(float reach)
    {
        const int kinks = 9;
        var line = new SKPoint[kinks + 1];
        line[0] = peak;
        float away = 0;
        for (int k = 1; k <= kinks; k++)
        {
            float share = MathF.Pow(k / (float)kinks, 1.22f) - MathF.Pow((k - 1) / (float)kinks, 1.22f);
            away += reach * share * (k % 2 == 1 ? random.Between(1.2f, 1.75f) : random.Between(.3f, .8f));
            line[k] = new(peak.X + away, peak.Y + (foot - peak.Y) * k / kinks);
        }
        return line;
    }

    /// <summary>Draws a wedge that starts at a point on the line and gets wider towards the bottom.</summary>
    private void Fold(SKCanvas canvas, SKPoint[] line, int k, int side, SKColor colour, float width, float lean)
    {
        float t = random.Between(.1f, .9f), x = line[k].X + (line[k + 1].X - line[k].X) * t, y = line[k].Y + (line[k + 1].Y - line[k].Y) * t, reach = foot - y + 10;
        SKPoint[] edge = new SKPoint[5], inner = new SKPoint[4];
        edge[0] = new(x, y);
        for (int j = 1; j < 5; j++)
        {
            float f = j / 4f, wiggle = (j % 2 == 1 ? 1 : -1) * reach * .035f;
            edge[j] = new(x + side * lean * reach * MathF.Pow(f, .9f) + wiggle, y + reach * f);
            inner[j - 1] = new(edge[j].X + side * width * reach * MathF.Pow(f, 1.1f) * (j % 2 == 1 ? 1.25f : .85f), y + reach * (f + .03f));
        }
        canvas.Fill([.. edge, .. inner.Reverse()], colour);
    }

    /// <summary>Draws the snow, which ends in uneven teeth.</summary>
    private void DrawSnow(SKCanvas canvas, SKPoint[] body, SKPoint[] dark, SKColor shaded)
    {
        float height = foot - peak.Y, line = peak.Y + height * Snow;
        var teeth = new List<SKPoint>();
        for (float at = peak.X - left; at < peak.X + right;)
        {
            float width = random.Between(.03f, .1f) * (left + right);
            teeth.Add(new(at, line + height * random.Between(-.14f, -.03f)));
            teeth.Add(new(at + width * random.Between(.1f, .5f), line + width * random.Between(.2f, .9f)));
            at += width;
        }
        teeth.Reverse();
        canvas.Within([new(peak.X - left, peak.Y - 20), new(peak.X + right, peak.Y - 20), .. teeth], () =>
        {
            canvas.Fill(body, Palette.White);
            canvas.Fill(dark, Palette.Mix(shaded, Palette.White, .55f));
            for (int k = 1; k < 4; k++) Fold(canvas, spine, k, -1, Palette.Mix(shaded, Palette.White, .6f), .12f, random.Between(.3f, .6f));
        });
    }
}
