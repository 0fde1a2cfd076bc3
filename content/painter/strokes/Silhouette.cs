using System.Numerics;
using SkiaSharp;

namespace Content;

/// <summary>Draws the silhouette of a picture in one colour, larger or smaller than the picture by a number of pixels on each side.</summary>
internal static class Silhouette
{
    public static void Draw(SKCanvas canvas, SKImage picture, SKColor colour, int growth)
    {
        var area = canvas.DeviceClipBounds;
        int reach = (int)MathF.Round(MathF.Abs(growth) * canvas.TotalMatrix.ScaleX);
        // There is one additional row, so that the last one is processed, too.
        using var sheet = new SKBitmap(new SKImageInfo(area.Width + 2 * reach, area.Height + 2 * reach + 1, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var inner = new SKCanvas(sheet))
        {
            inner.Clear(SKColors.Transparent);
            inner.Translate(reach - area.Left, reach - area.Top);
            inner.Concat(canvas.TotalMatrix);
            using var tint = SKColorFilter.CreateColorMatrix([
                0, 0, 0, 0, colour.Red / 255f, 0, 0, 0, 0, colour.Green / 255f, 0, 0, 0, 0, colour.Blue / 255f, 0, 0, 0, colour.Alpha / 255f, 0,
            ]);
            using var paint = new SKPaint { ColorFilter = tint };
            inner.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
        }
        foreach (int distance in (int[])[sheet.BytesPerPixel, sheet.RowBytes]) Spread(sheet.GetPixelSpan(), distance, 2 * reach, growth > 0);
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawBitmap(sheet, area.Left, area.Top, SKSamplingOptions.Default);
        canvas.Restore();
    }

    /// <summary>
    /// Replaces each byte by the highest or lowest of itself and the bytes that follow it at the given distance. The canvas's own filters give the same
    /// picture, but take a hundred times as long.
    /// </summary>
    private static void Spread(Span<byte> bytes, int distance, int count, bool isHighest)
    {
        for (int i = 0; i + count * distance + Vector<byte>.Count <= bytes.Length; i += Vector<byte>.Count)
        {
            var found = new Vector<byte>(bytes[i..]);
            for (int next = i + distance; next <= i + count * distance; next += distance)
                found = isHighest ? Vector.Max(found, new Vector<byte>(bytes[next..])) : Vector.Min(found, new Vector<byte>(bytes[next..]));
            found.CopyTo(bytes[i..]);
        }
    }
}
