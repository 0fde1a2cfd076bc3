namespace Engine;

/// <summary>Creates the geometry of images that consist of more than one rectangle.</summary>
internal static class ImageShapes
{
    private const int MostTiles = 10_000;

    /// <summary>Keeps the size of the four corners, and stretches the rest.</summary>
    public static void Slice(Quads target, Rect area, in ImagePart part, Color color)
    {
        area = part.Inside(area, false);
        // If an image is smaller than its borders, they are scaled down.
        float sx = Math.Min(1, area.width / Math.Max(1, part.left + part.right)), sy = Math.Min(1, area.height / Math.Max(1, part.bottom + part.top));
        Span<float> x = [area.x, area.x + part.left * sx, area.xMax - part.right * sx, area.xMax];
        Span<float> y = [area.y, area.y + part.bottom * sy, area.yMax - part.top * sy, area.yMax];
        float du = part.uv.width / part.width, dv = part.uv.height / part.height;
        Span<float> u = [part.uv.x, part.uv.x + part.left * du, part.uv.xMax - part.right * du, part.uv.xMax];
        Span<float> v = [part.uv.y, part.uv.y + part.bottom * dv, part.uv.yMax - part.top * dv, part.uv.yMax];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var cell = new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (cell.width <= 0 || cell.height <= 0) continue;
                target.Add(cell, new Rect(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]), color);
            }
    }

    /// <summary>Repeats the image from the lower left corner, and cuts it off at the edges.</summary>
    public static void Tile(Quads target, Rect area, in ImagePart part, Color color)
    {
        float width = Math.Max(1, part.width), height = Math.Max(1, part.height);
        int left = MostTiles;
        for (float y = area.y; y < area.yMax; y += height)
            for (float x = area.x; x < area.xMax && left-- > 0; x += width)
            {
                float shownX = Math.Min(1, (area.xMax - x) / width), shownY = Math.Min(1, (area.yMax - y) / height);
                target.Add(new Rect(x, y, width * shownX, height * shownY),
                    new Rect(part.uv.x, part.uv.y, part.uv.width * shownX, part.uv.height * shownY), color);
            }
    }

    public static void Fill(Quads target, Rect area, Rect uv, FillDirection direction, float amount, bool isBackwards, Color color)
    {
        if (amount <= 0) return;
        switch (direction)
        {
            case FillDirection.Horizontal: Cut(target, area, uv, isBackwards ? new Rect(1 - amount, 0, amount, 1) : new Rect(0, 0, amount, 1), color); break;
            case FillDirection.Vertical: Cut(target, area, uv, isBackwards ? new Rect(0, 1 - amount, 1, amount) : new Rect(0, 0, 1, amount), color); break;
            case FillDirection.Radial90: Sweep(target, area, uv, new Vector2(0, 0), 0, 90 * amount, 90, isBackwards, color); break;
            case FillDirection.Radial180: Sweep(target, area, uv, new Vector2(0.5f, 0), -90, 180 * amount, 180, isBackwards, color); break;
            default: Sweep(target, area, uv, new Vector2(0.5f, 0.5f), 0, 360 * amount, 360, isBackwards, color); break;
        }
    }

    private static void Cut(Quads target, Rect area, Rect uv, Rect part, Color color) => target.Add(Within(area, part), Within(uv, part), color);

    private static Rect Within(Rect area, Rect part) =>
        new(area.x + area.width * part.x, area.y + area.height * part.y, area.width * part.width, area.height * part.height);

    /// <summary>Fills the part of the image that a clock hand passes. It turns clockwise about a point of the unit square, and 0 degrees is up.</summary>
    private static void Sweep(Quads target, Rect area, Rect uv, Vector2 center, float from, float angle, float whole, bool isBackwards, Color color)
    {
        if (isBackwards) from += whole - angle;
        float to = from + angle;
        var last = EdgeAt(center, from);
        // Add a point wherever the hand may pass a corner. Steps of 45 degrees are enough for all three centres.
        for (float next = MathF.Floor(from / 45 + 1) * 45; ; next += 45)
        {
            float at = Math.Min(next, to);
            var point = EdgeAt(center, at);
            if (at > from) Triangle(target, area, uv, center, last, point, color);
            last = point;
            if (at >= to) return;
        }
    }

    /// <summary>
    /// Returns where the hand meets the edge of the unit square. If the centre is the middle of an edge, the corners count as being at 45 degrees.
    /// </summary>
    private static Vector2 EdgeAt(Vector2 center, float degrees)
    {
        float x = MathF.Sin(degrees * MathF.PI / 180), y = MathF.Cos(degrees * MathF.PI / 180);
        float reachX = center.x == 0.5f ? 0.5f : 1, reachY = center.y == 0.5f ? 0.5f : 1;
        float longest = Math.Max(Math.Abs(x), Math.Abs(y));
        return new Vector2(Math.Clamp(center.x + x / longest * reachX, 0, 1), Math.Clamp(center.y + y / longest * reachY, 0, 1));
    }

    private static void Triangle(Quads target, Rect area, Rect uv, Vector2 a, Vector2 b, Vector2 c, Color color)
    {
        var quad = target.Next();
        quad[0] = Corner(a);
        quad[1] = Corner(b);
        quad[2] = quad[3] = Corner(c);

        Vertex Corner(Vector2 at) =>
            new(new Vector3(area.x + area.width * at.x, area.y + area.height * at.y), new Vector2(uv.x + uv.width * at.x, uv.y + uv.height * at.y), color);
    }
}
