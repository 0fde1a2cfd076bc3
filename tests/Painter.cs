using SkiaSharp;

namespace Tests;

/// <summary>Paints what a camera sees without a window: textured triangles, alpha and clip regions, but no shaders.</summary>
public static class Painter
{
    /// <summary>Paints the drawing list of a camera onto a background, the top row first.</summary>
    public static Picture Paint(Camera camera, int width, int height, Color background)
    {
        var canvas = new Color[width * height];
        Array.Fill(canvas, background);
        GlyphSheet.Collect(double.PositiveInfinity);
        Drawing.Collect();
        var view = camera.view;
        for (int i = 0; i < camera.drawList.count; i++) Paint(canvas, width, height, view, camera.drawList[i]);
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < canvas.Length; i++)
        {
            pixels[i * 4] = ToByte(canvas[i].r);
            pixels[i * 4 + 1] = ToByte(canvas[i].g);
            pixels[i * 4 + 2] = ToByte(canvas[i].b);
            pixels[i * 4 + 3] = 255;
        }
        return new Picture(width, height, pixels);
    }

    public static void Save(Picture picture, string path)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.width, picture.height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        System.Runtime.InteropServices.Marshal.Copy(picture.pixels, 0, bitmap.GetPixels(), picture.pixels.Length);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, data.ToArray());
    }

    private static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    private struct Corner
    {
        public double x, y; // in sixteenths of a pixel, so that neighbours agree about their common edge
        public Vector3 world;
        public Vector2 uv;
        public Color color;
    }

    private static void Paint(Color[] canvas, int width, int height, Matrix view, in Batch batch)
    {
        var texture = batch.drawnTexture;
        for (int i = 0; i + 2 < batch.indexCount; i += 3)
        {
            var triangle = new Corner[3];
            var seenTexture = texture;
            for (int k = 0; k < 3; k++)
            {
                var vertex = batch.geometry.vertices[IndexAt(batch, batch.firstIndex + i + k)];
                var world = batch.place.Point(vertex.position);
                var seen = view.Point(world);
                if (vertex.uv2.x > 0 && batch.material.GetTexture("letters") is { } letters) seenTexture = letters;
                triangle[k] = new Corner { x = Snap((seen.x + 1) / 2 * width), y = Snap((1 - seen.y) / 2 * height), world = world,
                    uv = vertex.uv, color = vertex.color };
            }
            Fill(canvas, width, height, triangle, seenTexture, batch.clip);
        }
    }

    private static int IndexAt(in Batch batch, int index) =>
        batch.geometry.indices != null ? batch.geometry.indices[index] : index / 6 * 4 + (index % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };

    private static void Fill(Color[] canvas, int width, int height, Corner[] t, Texture texture, ClipRegion clip)
    {
        double area = Side(t[0], t[1], t[2].x, t[2].y);
        if (area == 0) return;
        if (area < 0)
        {
            (t[1], t[2]) = (t[2], t[1]);
            area = -area;
        }
        int left = Math.Max(0, (int)t.Min(c => c.x)), right = Math.Min(width - 1, (int)t.Max(c => c.x));
        int top = Math.Max(0, (int)t.Min(c => c.y)), bottom = Math.Min(height - 1, (int)t.Max(c => c.y));
        for (int y = top; y <= bottom; y++)
            for (int x = left; x <= right; x++)
            {
                double px = x + 0.5, py = y + 0.5, sideA = Side(t[1], t[2], px, py), sideB = Side(t[2], t[0], px, py), sideC = Side(t[0], t[1], px, py);
                if (!IsInside(sideA, t[1], t[2]) || !IsInside(sideB, t[2], t[0]) || !IsInside(sideC, t[0], t[1])) continue;
                float a = (float)(sideA / area), b = (float)(sideB / area), c = (float)(sideC / area);
                var color = t[0].color * a + t[1].color * b + t[2].color * c;
                if (texture != null) color *= Sample(texture, t[0].uv * a + t[1].uv * b + t[2].uv * c);
                color.a *= Visibility(clip, t[0].world * a + t[1].world * b + t[2].world * c);
                ref var pixel = ref canvas[y * width + x];
                pixel = Color.Lerp(pixel, color.WithAlpha(1), color.a);
            }
    }

    private static double Snap(float value) => Math.Round(value * 16) / 16;

    private static double Side(Corner from, Corner to, double x, double y) => (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x);

    /// <summary>An edge that two triangles share belongs to one of them only.</summary>
    private static bool IsInside(double side, Corner from, Corner to) => side > 0 || (side == 0 && (to.y > from.y || (to.y == from.y && to.x < from.x)));

    private static Color Sample(Texture texture, Vector2 uv)
    {
        byte[] pixels = texture.opacity == null ? texture.picture.pixels : null;
        float x = uv.x * texture.width - 0.5f, y = (1 - uv.y) * texture.height - 0.5f;
        if (texture.filter == TextureFilter.Point) return At((int)MathF.Floor(x + 0.5f), (int)MathF.Floor(y + 0.5f));
        int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
        return Color.Lerp(Color.Lerp(At(left, top), At(left + 1, top), x - left), Color.Lerp(At(left, top + 1), At(left + 1, top + 1), x - left), y - top);

        Color At(int column, int row)
        {
            int place = Place(row, texture.height) * texture.width + Place(column, texture.width), i = place * 4;
            return pixels == null ? Color.white.WithAlpha(texture.opacity[place] / 255f)
                : new Color(pixels[i] / 255f, pixels[i + 1] / 255f, pixels[i + 2] / 255f, pixels[i + 3] / 255f);
        }

        int Place(int at, int size) => texture.wrap == TextureWrap.Repeat ? (at % size + size) % size : Math.Clamp(at, 0, size - 1);
    }

    private static float Visibility(ClipRegion clip, Vector3 world)
    {
        float shown = 1;
        for (; clip != null; clip = clip.outer)
        {
            var point = (Vector2)clip.worldToPanel.Point(world) - clip.center;
            shown *= Edge(clip.size.x / 2 - Math.Abs(point.x), clip.softness.x) * Edge(clip.size.y / 2 - Math.Abs(point.y), clip.softness.y);
        }
        return shown;
    }

    private static float Edge(float inwards, float softness) => softness > 0 ? Math.Clamp(inwards / softness, 0, 1) : inwards >= 0 ? 1 : 0;
}
