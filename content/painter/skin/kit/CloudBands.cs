using SkiaSharp;

namespace Content;

/// <summary>The flat clouds of old folding screens: long bands with round ends, joined into one shape with a thin outline.</summary>
public static class CloudBands
{
    private const float Thickness = 24;

    public readonly record struct Band(float Left, float Top, float Length);

    private static readonly Band[] Single = [new(70, 0, 120), new(20, 22, 250), new(-40, 44, 220), new(60, 66, 150)];

    public static void Draw(SKCanvas canvas, float x, float y, float size, SKColor colour, SKColor edge) =>
        Draw(canvas, x, y, size, colour, edge, Single);

    public static void Draw(SKCanvas canvas, float x, float y, float size, SKColor colour, SKColor edge, IEnumerable<Band> bands)
    {
        using var path = new SKPathBuilder();
        foreach (var band in bands)
        {
            float left = x + band.Left * size, top = y + band.Top * size;
            path.AddRoundRect(new SKRect(left, top, left + band.Length * size, top + Thickness * size),
                Thickness / 2 * size, Thickness / 2 * size);
        }
        using var loose = path.Detach();
        using var cloud = loose.Simplify();
        TwoTone.Line(canvas, cloud, edge, 3 * size);
        canvas.Fill(cloud, colour);
    }
}
