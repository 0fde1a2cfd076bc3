using System.Buffers;
using System.Numerics;
using SkiaSharp;

namespace Content;

/// <summary>The coverage of each pixel by a drawing, from 0 to 1, within the part of the picture that the drawing touches.</summary>
internal sealed class Cover(SKRectI area) : IDisposable
{
    private readonly float[] values = ArrayPool<float>.Shared.Rent(area.Width * area.Height);

    public SKRectI Area => area;

    public Span<float> Row(int y) => values.AsSpan((y - area.Top) * area.Width, area.Width);

    public void Dispose() => ArrayPool<float>.Shared.Return(values);

    /// <summary>Returns the coverage blurred and moved. Values at the area's border continue beyond it.</summary>
    public Cover Blur(float radius, float right = 0, float down = 0)
    {
        int width = area.Width, height = area.Height, reach = radius < .3f ? 0 : (int)MathF.Ceiling(2.6f * radius);
        int x = (int)MathF.Round(right), y = (int)MathF.Round(down);
        var weights = Bell(radius, reach);
        int[] from = [.. Enumerable.Range(0, weights.Length)];
        using var half = new Cover(area);
        float[] wide = ArrayPool<float>.Shared.Rent(width + 2 * reach);
        for (int row = 0; row < height; row++)
        {
            var source = values.AsSpan(row * width, width);
            int before = Math.Clamp(reach + x, 0, width + 2 * reach), skipped = Math.Clamp(-reach - x, 0, width - 1);
            int count = Math.Min(width - skipped, width + 2 * reach - before);
            wide.AsSpan(0, before).Fill(source[0]);
            source.Slice(skipped, count).CopyTo(wide.AsSpan(before));
            wide.AsSpan(before + count, width + 2 * reach - before - count).Fill(source[^1]);
            Sum(half.values.AsSpan(row * width, width), weights, wide, from);
        }
        ArrayPool<float>.Shared.Return(wide);

        var soft = new Cover(area);
        for (int row = 0; row < height; row++)
        {
            for (int k = 0; k < from.Length; k++) from[k] = Math.Clamp(row - y + k - reach, 0, height - 1) * width;
            Sum(soft.values.AsSpan(row * width, width), weights, half.values, from);
        }
        return soft;
    }

    /// <summary>Adds up pieces of the source that start at the given indices, each with its weight.</summary>
    private static void Sum(Span<float> target, float[] weights, float[] source, int[] from)
    {
        int lanes = Vector<float>.Count, x = 0;
        for (; x <= target.Length - lanes; x += lanes)
        {
            var sum = Vector<float>.Zero;
            for (int k = 0; k < weights.Length; k++) sum += new Vector<float>(source, from[k] + x) * weights[k];
            sum.CopyTo(target[x..]);
        }
        for (; x < target.Length; x++)
        {
            float sum = 0;
            for (int k = 0; k < weights.Length; k++) sum += source[from[k] + x] * weights[k];
            target[x] = sum;
        }
    }

    private static float[] Bell(float radius, int reach)
    {
        var weights = new float[2 * reach + 1];
        for (int k = 0; k < weights.Length; k++) weights[k] = reach == 0 ? 1 : MathF.Exp(-(k - reach) * (k - reach) / (2 * radius * radius));
        float sum = weights.Sum();
        for (int k = 0; k < weights.Length; k++) weights[k] /= sum;
        return weights;
    }
}
