/// <summary>Units are circles that slide along solid chips. Positions are relative to the corner of the ground.</summary>
public partial class Map
{
    private const float LongestStep = 24, Edge = 1;

    /// <summary>Returns how far a circle gets, including how far solid chips push it aside. It never ends inside a solid chip.</summary>
    public Vector2 MoveCircle(Vector2 start, Vector2 move, float radius)
    {
        int steps = (int)MathF.Floor(move.length / LongestStep) + 1;
        var step = move / steps;
        var done = Vector2.zero;
        for (int i = 0; i < steps; i++)
        {
            done += step;
            done += isHitCircle(start + done, radius);
        }
        return isHit(start + done) ? done + FindWayOut(start + done, radius) : done;
    }

    /// <summary>Returns the shortest move to a position where a circle is free, wherever it is now.</summary>
    public Vector2 FindWayOut(Vector2 center, float radius)
    {
        return (from y in Enumerable.Range(0, MapArray.Size) from x in Enumerable.Range(0, MapArray.Size) where !isHit(x, y) select WayOnto(x, y))
            .DefaultIfEmpty().MinBy(static way => way.lengthSquared);

        Vector2 WayOnto(int x, int y)
        {
            var point = new Vector2(
                Nearest(center.x, x * cGridX, cGridX, isHit(x - 1, y), isHit(x + 1, y)),
                Nearest(center.y, y * cGridY, cGridY, isHit(x, y - 1), isHit(x, y + 1)));
            return point + isHitCircle(point, radius) - center;
        }

        float Nearest(float value, int start, int size, bool isShutBefore, bool isShutBehind)
        {
            float first = start + (isShutBefore ? radius : Edge), last = start + size - (isShutBehind ? radius : Edge);
            return first > last ? (first + last) / 2 : Math.Clamp(value, first, last);
        }
    }

    /// <summary>
    /// Returns the move that frees a circle from the chips that it touches. A corner has priority over all edges. A chip around the centre gives no move.
    /// </summary>
    public Vector2 isHitCircle(Vector2 center, float radius)
    {
        int left = ChipOf(center.x - radius, cGridX), right = ChipOf(center.x + radius, cGridX);
        int top = ChipOf(center.y - radius, cGridY), bottom = ChipOf(center.y + radius, cGridY);
        var way = Vector2.zero;
        for (int y = top; y <= bottom; y++)
        {
            for (int x = left; x <= right; x++)
            {
                if (isHit(x, y) && PushOut(x, y, center, radius, ref way)) return way;
            }
        }
        return way;
    }

    private static int ChipOf(float value, int size) => (int)MathF.Floor(value / size);

    /// <summary>Returns true if a corner has decided the move.</summary>
    private bool PushOut(int x, int y, Vector2 center, float radius, ref Vector2 way)
    {
        float left = x * cGridX, right = left + cGridX, top = y * cGridY, bottom = top + cGridY;
        bool isLeft = center.x <= left && !isHit(x - 1, y), isRight = center.x >= right && !isHit(x + 1, y);
        bool isAbove = center.y <= top && !isHit(x, y - 1), isBelow = center.y >= bottom && !isHit(x, y + 1);
        if (isLeft && isAbove && LeaveCorner(new(left, top), center, radius, ref way)) return true;
        if (isRight && isAbove && LeaveCorner(new(right, top), center, radius, ref way)) return true;
        if (isLeft && isBelow && LeaveCorner(new(left, bottom), center, radius, ref way)) return true;
        if (isRight && isBelow && LeaveCorner(new(right, bottom), center, radius, ref way)) return true;

        if (isLeft && isCrossLineAndCircle(new(left, top), new(left, bottom), center, radius)) Farther(ref way.x, left - (center.x + radius));
        if (isRight && isCrossLineAndCircle(new(right, top), new(right, bottom), center, radius)) Farther(ref way.x, right - (center.x - radius));
        if (isAbove && isCrossLineAndCircle(new(left, top), new(right, top), center, radius)) Farther(ref way.y, top - (center.y + radius));
        if (isBelow && isCrossLineAndCircle(new(left, bottom), new(right, bottom), center, radius)) Farther(ref way.y, bottom - (center.y - radius));
        return false;
    }

    private static bool LeaveCorner(Vector2 corner, Vector2 center, float radius, ref Vector2 way)
    {
        var away = center - corner;
        float distance = away.length;
        if (radius < distance) return false;
        way = away.normalized * (radius - distance);
        return true;
    }

    private static void Farther(ref float way, float push)
    {
        if (Math.Abs(way) < Math.Abs(push)) way = push;
    }

    // ---- lines and circles --------------------------------------------------------------------------------------

    public static bool isCrossLineAndCircle(Vector2 from, Vector2 to, Vector2 center, float radius)
    {
        int count = Cross(from, to, center, radius, out float first, out float second);
        return count > 0 && IsOnLine(first) || count > 1 && IsOnLine(second);
    }

    [Offered]
    public static List<Vector2> GetCrossLineAndCircle(Vector2 from, Vector2 to, Vector2 center, float radius)
    {
        int count = Cross(from, to, center, radius, out float first, out float second);
        List<Vector2> points = [];
        if (count > 0 && IsOnLine(first)) points.Add(from + (to - from) * first);
        if (count > 1 && IsOnLine(second)) points.Add(from + (to - from) * second);
        return points;
    }

    private static bool IsOnLine(float share) => share is >= 0 and <= 1;

    private static int Cross(Vector2 from, Vector2 to, Vector2 center, float radius, out float first, out float second)
    {
        Vector2 line = to - from, offset = from - center;
        float a = line.lengthSquared, b = 2 * Vector2.Dot(line, offset), q = b * b - 4 * a * (offset.lengthSquared - radius * radius);
        (first, second) = (0, 0);
        if (q < 0 || a == 0) return 0;
        float root = MathF.Sqrt(q);
        (first, second) = ((-b - root) / (2 * a), (root - b) / (2 * a));
        return q > 0 ? 2 : 1;
    }
}
