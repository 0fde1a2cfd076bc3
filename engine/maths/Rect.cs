namespace Engine;

/// <summary>A rectangle, defined by its corner with the lowest coordinates and its size. Whether y points up or down depends on the space.</summary>
public struct Rect(float x, float y, float width, float height) : IEquatable<Rect>
{
    public float x = x;
    public float y = y;
    public float width = width;
    public float height = height;

    public readonly float xMax => x + width;
    public readonly float yMax => y + height;
    public readonly Vector2 center => new(x + width / 2, y + height / 2);
    public readonly Vector2 size => new(width, height);

    public readonly bool Contains(Vector2 point) => point.x >= x && point.x < xMax && point.y >= y && point.y < yMax;

    /// <summary>Returns the area that both rectangles share.</summary>
    public readonly float Shared(Rect other) =>
        Math.Max(0, Math.Min(xMax, other.xMax) - Math.Max(x, other.x)) * Math.Max(0, Math.Min(yMax, other.yMax) - Math.Max(y, other.y));

    public readonly bool Overlaps(Rect other) => other.x < xMax && x < other.xMax && other.y < yMax && y < other.yMax;

    public static bool operator ==(Rect a, Rect b) => a.x == b.x && a.y == b.y && a.width == b.width && a.height == b.height;
    public static bool operator !=(Rect a, Rect b) => !(a == b);

    public readonly bool Equals(Rect other) => this == other;
    public override readonly bool Equals(object other) => other is Rect rect && this == rect;
    public override readonly int GetHashCode() => HashCode.Combine(x, y, width, height);
    public override readonly string ToString() => $"({x}, {y}, {width} x {height})";
}
