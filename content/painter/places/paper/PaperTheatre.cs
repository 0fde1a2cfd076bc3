using System.Runtime.InteropServices;
using SkiaSharp;
using Vector4 = System.Numerics.Vector4;

namespace Content;

/// <summary>
/// A picture in the style of a paper theatre: sheets that lie on each other, with upright flats on them. Everything is drawn flat on an empty sheet, and <see
/// cref="Cut"/> turns it into paper above the rest. Light comes from the upper left.
/// </summary>
/// <param name="seen">The part of the plane that is painted. Drawings may extend beyond it.</param>
/// <param name="density">Pixels per unit.</param>
public sealed class PaperTheatre(SKRectI seen, Hour hour, float density = 1) : IDisposable
{
    private readonly int width = (int)(seen.Width * density), height = (int)(seen.Height * density);
    /// <summary>The colours of the picture so far, premultiplied. It is transparent where nothing was drawn.</summary>
    private readonly Vector4[] colours = new Vector4[(int)(seen.Width * density) * (int)(seen.Height * density)];
    private readonly SKBitmap sheet = new((int)(seen.Width * density), (int)(seen.Height * density), SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>Adds a drawing without thickness, for air and for everything that is printed on the ground.</summary>
    public void Draw(Action<SKCanvas> drawing) => Lay(Take(drawing));

    /// <summary>
    /// Adds a drawing as paper: with a shadow on everything below, a torn edge around the colour, a thin line of ink, and a darker edge at the lower right.
    /// </summary>
    public void Cut(Action<SKCanvas> drawing, Paper paper) => Cut(Take(drawing), paper);

    /// <summary>Adds something upright. Besides the shadow of its paper, it casts one on the ground, starting at its foot.</summary>
    public void Stand(float foot, Action<SKCanvas> drawing, Paper paper, float shade = .8f)
    {
        var area = Take(drawing);
        if (area.IsEmpty) return;
        using (var shape = Shape(area, 0)) Throw(shape, (foot - seen.Top) * density, shade);
        Cut(area, paper);
    }

    /// <summary>Darkens everything below a shape with the hour's shadow or another colour.</summary>
    public void Shade(float strength, Action<SKCanvas> drawing, float softness = 1.5f, SKColor? colour = null)
    {
        using var shape = Shape(Take(drawing), softness);
        Multiply(colour ?? hour.Shadow, strength, shape);
    }

    /// <summary>Adds light within a shape.</summary>
    public void Light(SKColor colour, float strength, Action<SKCanvas> drawing, float softness = 0)
    {
        using var shape = Shape(Take(drawing), softness);
        var tint = ToColour(colour);
        Each(shape, (ref below, cover) => below = Lit(below, tint * (cover * strength)));
    }

    /// <summary>Adds light around a point.</summary>
    /// <param name="flat">Less than 1 for light that falls on the ground.</param>
    public void Glow(SKColor colour, float strength, float x, float y, float radius, float flat = 1)
    {
        var tint = ToColour(colour) * strength;
        Tint(x - radius, y - radius * flat, x + radius, y + radius * flat, (ref below, px, py) =>
        {
            float away = MathF.Sqrt((px - x) * (px - x) + (py - y) * (py - y) / (flat * flat)) / radius;
            if (away < 1) below = Lit(below, tint * MathF.Pow(1 - away, 1.6f));
        });
    }

    /// <summary>Darkens each point by the strength that a function returns.</summary>
    public void Darken(SKColor colour, Func<float, float, float> strength)
    {
        var missing = Vector4.One - ToColour(colour);
        Tint(seen.Left, seen.Top, seen.Right, seen.Bottom, (ref below, x, y) => below *= Vector4.One - missing * Math.Clamp(strength(x, y), 0, 1));
    }

    /// <summary>Adds mist that gets denser from one height to another and continues down to the foot. It must end below everything that it hides.</summary>
    public void Mist(SKColor colour, float top, float full, float foot, float strength = .95f) =>
        Draw(canvas => canvas.Fill(Scissors.Box(seen.Left, top, seen.Width, foot - top), top, full, (0, colour.Alpha(0)), (1, colour.Alpha(strength))));

    /// <summary>Draws the sky behind everything, with colours from one height to another.</summary>
    public void Sky(float top, float bottom, params (float At, SKColor Colour)[] stops) =>
        Draw(canvas => canvas.Fill(Scissors.Box(seen.Left, seen.Top, seen.Width, seen.Height), top, bottom, stops));

    public void Stars(int seed, int count, SKRect area, SKColor? colour = null, float largest = 2.4f, float faintest = .4f, float brightest = .9f) => Draw(canvas =>
    {
        var random = new Random(seed);
        for (int k = 0; k < count; k++)
            canvas.Circle(random.Between(area.Left, area.Right), random.Between(area.Top, area.Bottom), random.Between(.8f, largest), (colour ?? Palette.Rgb(0xf6e7c6)).Alpha(random.Between(faintest, brightest)));
    });

    /// <summary>Adds paper fibres and a little more colour. Only scenery has them: things that are added later, such as figures, stay clean.</summary>
    public void Finish(float saturation = 1.1f, float contrast = 1.05f)
    {
        const float Middle = .55f, Strength = .022f;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                ref var colour = ref colours[y * width + x];
                float cover = colour.W;
                if (cover == 0) continue;
                var own = colour / cover + new Vector4(Fibres.Grain(x, y) * Strength);
                float grey = .3f * own.X + .59f * own.Y + .11f * own.Z;
                own = new Vector4(grey) + (own - new Vector4(grey)) * saturation;
                own = (own - new Vector4(Middle)) * contrast + new Vector4(Middle);
                own.W = 1;
                colour = Vector4.Clamp(own, Vector4.Zero, Vector4.One) * cover;
            }
    }

    public SKBitmap ToBitmap()
    {
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        for (int i = 0; i < colours.Length; i++)
        {
            var colour = Vector4.Clamp(colours[i], Vector4.Zero, Vector4.One) * 255 + new Vector4(.5f);
            pixels[i] = (uint)colour.X | (uint)colour.Y << 8 | (uint)colour.Z << 16 | (uint)colour.W << 24;
        }
        return picture;
    }

    public void Dispose() => sheet.Dispose();

    // ---- paper --------------------------------------------------------------------------------------------------

    private void Cut(SKRectI area, Paper paper)
    {
        if (area.IsEmpty) return;
        float rim = paper.Rim * density, lift = paper.Lift * density, ink = paper.Ink * density;
        int reach = (int)(3 + 2 * rim + 3 * ink + 2.6f * lift);
        using var colour = Shape(SKRectI.Intersect(SKRectI.Inflate(area, reach, reach), new(0, 0, width, height)), 0);
        using var torn = rim > 0 ? Tear(colour, rim, paper.Seed) : null;
        var core = torn ?? colour;
        if (lift > 0)
        {
            using Cover far = core.Blur(lift * .55f, lift * .55f, lift), near = core.Blur(lift * .16f, lift * .2f, lift * .35f);
            Join(far, near, (a, b) => Math.Max(a, .8f * b));
            Multiply(hour.Shadow, paper.Shade, far);
        }
        if (ink > 0)
        {
            using Cover edge = core.Blur(ink), lower = core.Blur(ink, 1, 1);
            Join(edge, lower, (a, b) => .92f * Math.Min(1, 3.2f * Math.Max(a, b)));
            Over(paper.Line, edge);
        }
        if (rim > 0) Over(paper.Core, core);
        Lay(area);
        if (paper.Bevel == 0) return;
        using var inner = core.Blur(2.5f * density, -2 * density, -3 * density);
        Join(inner, colour, (a, b) => b * Math.Max(0, 1 - a));
        Multiply(hour.Shadow, 4 * paper.Bevel, inner);
    }

    /// <summary>Returns a shape that is a little larger than the colour, with an uneven edge.</summary>
    private static Cover Tear(Cover colour, float rim, int seed)
    {
        var core = colour.Blur(rim);
        for (int y = core.Area.Top; y < core.Area.Bottom; y++)
        {
            Span<float> near = core.Row(y), inner = colour.Row(y);
            var torn = Fibres.TornRow(y, seed);
            for (int x = 0; x < near.Length; x++)
            {
                float close = near[x];
                if (close <= .02f) near[x] = inner[x];
                else near[x] = Math.Max(inner[x], Math.Clamp((close - .25f + .11f * torn[Fibres.TornColumn(x + core.Area.Left, seed)]) * rim / .3f + .5f, 0, 1));
            }
        }
        return core;
    }

    /// <summary>
    /// Casts the shadow of an upright shape. The light is behind it: its height becomes a distance to the lower right, and the shadow fades towards the head.
    /// </summary>
    private void Throw(Cover shape, float foot, float strength)
    {
        float low = hour.Squash, lean = hour.Slide / low, tall = foot - shape.Area.Top;
        int first = Math.Max(0, (int)foot), last = Math.Min(height, (int)(foot + tall * low) + 6);
        var area = SKRectI.Intersect(new(shape.Area.Left - 6, first - 4, shape.Area.Right + (int)(lean * tall * low) + 6, last), new(0, 0, width, height));
        if (area.IsEmpty || tall <= 0) return;
        using var fallen = new Cover(area);
        for (int y = area.Top; y < area.Bottom; y++)
        {
            var row = fallen.Row(y);
            row.Clear();
            float down = y - foot, up = foot - down / low;
            int from = (int)up;
            if (down < 0 || from < shape.Area.Top || from >= shape.Area.Bottom) continue;
            float away = MathF.Pow(Math.Clamp(1 - down / (tall * low + 1), 0, 1), .6f);
            var source = shape.Row(from);
            for (int x = 0; x < row.Length; x++)
            {
                int at = (int)(x + area.Left - lean * down) - shape.Area.Left;
                if ((uint)at < (uint)source.Length) row[x] = away * source[at];
            }
        }
        using var soft = fallen.Blur(1.8f * density);
        Multiply(hour.Shadow, strength, soft);
    }

    // ---- pixels -------------------------------------------------------------------------------------------------

    private delegate void Change(ref Vector4 below, float cover);

    private delegate void ChangeAt(ref Vector4 below, float x, float y);

    private void Over(SKColor colour, Cover cover)
    {
        var tint = ToColour(colour);
        Each(cover, (ref below, share) => below += (tint - below) * share);
    }

    private void Multiply(SKColor colour, float strength, Cover cover)
    {
        var missing = Vector4.One - ToColour(colour);
        // Where nothing was drawn yet, a shadow is a thin dark veil.
        float veil = (missing.X + missing.Y + missing.Z) / 3;
        var dark = ToColour(Palette.Mix(colour, Palette.Ink, .6f));
        Each(cover, (ref below, share) =>
        {
            share = Math.Min(1, share * strength);
            float open = 1 - below.W;
            below *= Vector4.One - missing * share;
            if (open > 0) below += dark * (open * veil * share);
        });
    }

    private void Lay(SKRectI area)
    {
        for (int y = area.Top; y < area.Bottom; y++)
        {
            var drawn = Pixels(y, area);
            var below = Colours(y, area);
            for (int x = 0; x < drawn.Length; x++)
            {
                if (drawn[x] == 0) continue;
                var colour = ToColour(drawn[x]);
                below[x] = colour + below[x] * (1 - colour.W);
            }
        }
    }

    private void Each(Cover cover, Change change)
    {
        for (int y = cover.Area.Top; y < cover.Area.Bottom; y++)
        {
            var below = Colours(y, cover.Area);
            var row = cover.Row(y);
            for (int x = 0; x < row.Length; x++)
                if (row[x] > .002f) change(ref below[x], row[x]);
        }
    }

    private void Tint(float left, float top, float right, float bottom, ChangeAt change)
    {
        int first = Math.Max(0, (int)((left - seen.Left) * density)), last = Math.Min(width, (int)((right - seen.Left) * density) + 1);
        for (int y = Math.Max(0, (int)((top - seen.Top) * density)); y < Math.Min(height, (int)((bottom - seen.Top) * density) + 1); y++)
            for (int x = first; x < last; x++) change(ref colours[y * width + x], seen.Left + x / density, seen.Top + y / density);
    }

    private static void Join(Cover into, Cover other, Func<float, float, float> join)
    {
        for (int y = into.Area.Top; y < into.Area.Bottom; y++)
        {
            Span<float> row = into.Row(y), with = other.Row(y);
            for (int x = 0; x < row.Length; x++) row[x] = join(row[x], with[x]);
        }
    }

    /// <summary>Draws on the empty sheet, and returns the part that is no longer empty.</summary>
    private SKRectI Take(Action<SKCanvas> drawing)
    {
        sheet.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Scale(density);
            canvas.Translate(-seen.Left, -seen.Top);
            drawing(canvas);
        }
        int left = width, right = 0, top = height, bottom = 0;
        for (int y = 0; y < height; y++)
        {
            var row = Pixels(y, new(0, 0, width, height));
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        return bottom == 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }

    /// <summary>Returns the coverage of the drawing on the sheet.</summary>
    private Cover Shape(SKRectI area, float softness)
    {
        int reach = (int)(3 * softness * density);
        area = SKRectI.Intersect(SKRectI.Inflate(area, reach, reach), new(0, 0, width, height));
        var shape = new Cover(area);
        for (int y = area.Top; y < area.Bottom; y++)
        {
            var drawn = Pixels(y, area);
            var row = shape.Row(y);
            for (int x = 0; x < row.Length; x++) row[x] = (drawn[x] >> 24) / 255f;
        }
        if (softness == 0) return shape;
        using (shape) return shape.Blur(softness * density);
    }

    private ReadOnlySpan<uint> Pixels(int y, SKRectI area) =>
        MemoryMarshal.Cast<byte, uint>(sheet.GetPixelSpan()).Slice(y * width + area.Left, area.Width);

    private Span<Vector4> Colours(int y, SKRectI area) => colours.AsSpan(y * width + area.Left, area.Width);

    /// <summary>Adds light with the blend mode "screen", and only where something was drawn.</summary>
    private static Vector4 Lit(Vector4 below, Vector4 light)
    {
        float cover = below.W;
        var lit = below + (new Vector4(cover) - below) * light;
        lit.W = cover;
        return lit;
    }

    private static Vector4 ToColour(uint pixel) => new Vector4(pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255, pixel >> 24) / 255;

    private static Vector4 ToColour(SKColor colour) => new Vector4(colour.Red, colour.Green, colour.Blue, 255) / 255;
}
