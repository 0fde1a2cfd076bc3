namespace QF;

public static partial class Utility
{
    private const int FullTurn = 65536;

    /// <summary>Includes the edges.</summary>
    public static bool CheckInRect(Rect rect, Vector2 point) =>
        point.x >= rect.x && point.x <= rect.xMax && point.y >= rect.y && point.y <= rect.yMax;

    /// <summary>Also true for rectangles that only touch.</summary>
    public static bool isRectCollision(Rect a, Rect b) => a.x <= b.xMax && b.x <= a.xMax && a.y <= b.yMax && b.y <= a.yMax;

    /// <summary>Finds the point in which two segments cross, including their ends. Parallel segments never cross.</summary>
    public static bool CheckCollisionSegmentSegment(Vector2 p0_0, Vector2 p0_1, Vector2 p1_0, Vector2 p1_1, out Vector2 hit)
    {
        hit = default;
        Vector2 d0 = p0_1 - p0_0, d1 = p1_1 - p1_0, v = p0_0 - p1_0;
        float e = d0.x * d1.y - d0.y * d1.x;
        if (e == 0) return false;
        float t0 = (v.y * d1.x - v.x * d1.y) / e;
        if (t0 is < 0 or > 1) return false;
        float t1 = (v.y * d0.x - v.x * d0.y) / e;
        if (t1 is < 0 or > 1) return false;
        hit = p0_0 + t0 * d0;
        return true;
    }

    /// <summary>Converts degrees to fractions of a full turn in 16 bits.</summary>
    public static int ConvDegToHex(float degrees) => (int)(degrees * FullTurn / 360) & FullTurn - 1;

    public static float ConvHexToDeg(int hex) => (hex & FullTurn - 1) * 360f / FullTurn;
}
