namespace Engine;

/// <summary>Two single-precision numbers. All operations are fixed sequences of single steps, so that the results are the same on every machine.</summary>
public struct Vector2(float x, float y) : IEquatable<Vector2>
{
    public float x = x;
    public float y = y;

    public static readonly Vector2 zero = new(0, 0);
    public static readonly Vector2 one = new(1, 1);

    public readonly float lengthSquared => x * x + y * y;
    public readonly float length => MathF.Sqrt(x * x + y * y);

    /// <summary>The vector with the same direction and length 1, or zero for a zero vector.</summary>
    public readonly Vector2 normalized => length is var size and > 0 ? this / size : zero;

    public static float Dot(Vector2 a, Vector2 b) => a.x * b.x + a.y * b.y;
    public static float Distance(Vector2 a, Vector2 b) => (a - b).length;
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Math.Clamp(t, 0, 1);

    public static Vector2 operator +(Vector2 a, Vector2 b) => new(a.x + b.x, a.y + b.y);
    public static Vector2 operator -(Vector2 a, Vector2 b) => new(a.x - b.x, a.y - b.y);
    public static Vector2 operator -(Vector2 a) => new(-a.x, -a.y);
    public static Vector2 operator *(Vector2 a, Vector2 b) => new(a.x * b.x, a.y * b.y);
    public static Vector2 operator *(Vector2 a, float b) => new(a.x * b, a.y * b);
    public static Vector2 operator *(float a, Vector2 b) => new(a * b.x, a * b.y);
    public static Vector2 operator /(Vector2 a, float b) => new(a.x / b, a.y / b);
    public static bool operator ==(Vector2 a, Vector2 b) => a.x == b.x && a.y == b.y;
    public static bool operator !=(Vector2 a, Vector2 b) => !(a == b);

    public static implicit operator Vector3(Vector2 a) => new(a.x, a.y, 0);
    public static implicit operator Vector2(Vector3 a) => new(a.x, a.y);

    public readonly bool Equals(Vector2 other) => this == other;
    public override readonly bool Equals(object other) => other is Vector2 vector && this == vector;
    public override readonly int GetHashCode() => HashCode.Combine(x, y);
    public override readonly string ToString() => $"({x}, {y})";
}
