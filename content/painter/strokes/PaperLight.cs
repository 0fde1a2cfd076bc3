using SkiaSharp;

namespace Content;

/// <summary>Light made of cut paper: in steps and wedges, never as a gradient.</summary>
public static class PaperLight
{
    /// <summary>Draws sheets inside each other. Each has a colour of its own, since a mixture of warm and cold light would turn grey.</summary>
    public static void Halo(SKCanvas canvas, SKPoint at, float radius, int seed, params ReadOnlySpan<SKColor> inwards)
    {
        const int Corners = 96;
        for (int i = 0; i < inwards.Length; i++)
        {
            float size = radius * (1 - i * .62f / inwards.Length);
            float[] wave = Noise.Wave(new Random(seed + i), Corners + 1, 6);
            using var sheet = Curve.Closed([.. Enumerable.Range(0, Corners).Select(corner =>
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
                float stray = size * (1 + .012f * wave[corner]);
                return new Knot(at.X + cos * stray, at.Y + sin * stray);
            })]);
            canvas.Fill(sheet, inwards[i]);
        }
    }

    /// <summary>Draws wedges of light or ink that all point at one place. A flat bundle is lower than it is wide.</summary>
    public static void Rays(SKCanvas canvas, SKPoint to, float inner, float outer, int count, float width, SKColor colour, int seed, float flat = 1)
    {
        var random = new Random(seed);
        using var path = new SKPathBuilder();
        for (int i = 0; i < count; i++)
        {
            float angle = (i + random.NextSingle() * .8f) * MathF.Tau / count, half = width * (.25f + random.NextSingle()) / outer, from = inner * (.8f + .7f * random.NextSingle());
            SKPoint At(float turn, float far) => new(to.X + MathF.Cos(turn) * far, to.Y + MathF.Sin(turn) * far * flat);
            path.AddPoly([At(angle, from), At(angle - half, outer), At(angle + half, outer)], true);
        }
        using var rays = path.Detach();
        canvas.Fill(rays, colour);
    }
}
