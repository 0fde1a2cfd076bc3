/// <summary>A surface to draw on, with the origin in its upper left corner. Changes appear in its texture after <see cref="Draw"/>.</summary>
[Offered]
public sealed class PatternTexture(int width, int height)
{
    private readonly Texture texture = new(new Picture(width, height, new byte[4 * width * height])) { filter = TextureFilter.Point,
        wrap = TextureWrap.Repeat };

    /// <summary>Lowest row first.</summary>
    private readonly Color[] pixelColors = new Color[width * height];

    public Texture GetTexture() => texture;

    public void Draw()
    {
        byte[] pixels = texture.picture.pixels;
        for (int v = 0, at = 0; v < height; v++)
        {
            foreach (var colour in pixelColors.AsSpan((height - 1 - v) * width, width))
            {
                foreach (float part in (ReadOnlySpan<float>)[colour.r, colour.g, colour.b, colour.a])
                    pixels[at++] = (byte)MathF.Round(255 * Math.Clamp(part, 0, 1));
            }
        }
        texture.MarkChanged(new Rect(0, 0, width, height));
    }

    /// <summary>Ignores pixels outside the surface.</summary>
    public void SetPixel(int u, int v, Color colour, bool blends)
    {
        if (u < 0 || u >= width || v < 0 || v >= height) return;
        ref var pixel = ref pixelColors[u + (height - 1 - v) * width];
        float a = colour.a, rest = 1 - a;
        pixel = blends ? new Color(colour.r * a + rest * pixel.r, colour.g * a + rest * pixel.g, colour.b * a + rest * pixel.b, rest * pixel.a + a) : colour;
    }

    public void Fill(Color colour) => Array.Fill(pixelColors, colour);

    public void Rectangle(Color colour, Rect area) => Rectangle(colour, (int)area.x, (int)area.y, (int)area.xMax, (int)area.yMax);

    /// <summary>Includes the edges.</summary>
    public void Rectangle(Color colour, int left, int top, int right, int bottom)
    {
        for (int v = Math.Max(top, 0); v <= Math.Min(bottom, height - 1); v++)
            for (int u = Math.Max(left, 0); u <= Math.Min(right, width - 1); u++) SetPixel(u, v, colour, true);
    }

    /// <summary>
    /// Draws a part of a ring, between two angles in degrees. The centre's y is counted from the lower edge for the angles, but from the upper edge for the
    /// ring.
    /// </summary>
    public void Circle(int x, int y, Color colour, float outer, float inner, float start, float end)
    {
        for (int v = 0; v < height; v++)
        {
            for (int u = 0; u < width; u++)
            {
                float distance = GetDistance(x, y, u, v);
                if (distance < Math.Min(outer, inner) || distance > Math.Max(outer, inner)) continue;
                if (CircleHit(GetDegree(x, y, u, height - 1 - v), start, end)) SetPixel(u, v, colour, true);
            }
        }
    }

    /// <summary>Draws a picture with its upper left corner at a pixel.</summary>
    public void TextureDraw(Texture image, int u, int v)
    {
        byte[] pixels = image.picture.pixels;
        for (int i = 0; i < image.width * image.height; i++)
        {
            var pixel = pixels.AsSpan(4 * i, 4);
            SetPixel(u + i % image.width, v + i / image.width, Color.Rgb(pixel[0], pixel[1], pixel[2]).WithAlpha(pixel[3] / 255f), true);
        }
    }

    public static float GetDistance(float x, float y, float a, float b) => MathF.Sqrt((a - x) * (a - x) + (b - y) * (b - y));

    /// <summary>0 points along the second axis, and a quarter turn points along the first.</summary>
    public static float GetRadian(float x, float y, float a, float b) => MathF.Atan2(a - x, b - y);

    public static float GetDegree(float x, float y, float a, float b) => GetRadian(x, y, a, b) * 180 / MathF.PI;

    /// <summary>Whether an angle is between two others, even if the range includes 180 degrees.</summary>
    public static bool CircleHit(float angle, float start, float end)
    {
        (start, end) = (Wrap(start), Wrap(end));
        return start < end ? start <= angle && angle <= end : start <= angle && angle <= 180 || -180 <= angle && angle <= end;
    }

    private static float Wrap(float angle)
    {
        while (angle > 180) angle -= 360;
        while (angle < -180) angle += 360;
        return angle;
    }
}
