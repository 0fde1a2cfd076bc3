/// <summary>A position on the battle grid.</summary>
public struct IVector2(int x, int y) : IEquatable<IVector2>
{
    public int x = x, y = y;

    public static readonly IVector2 zero = new(0, 0), one = new(1, 1), right = new(1, 0), up = new(0, 1);

    public readonly int sqrMagnitude => x * x + y * y;

    public readonly float magnitude => MathF.Sqrt(sqrMagnitude);

    public readonly int axisDistance => Math.Abs(x) + Math.Abs(y);

    public int this[int index]
    {
        readonly get => index == 0 ? x : y;
        set
        {
            if (index == 0) x = value;
            else y = value;
        }
    }

    public static IVector2 operator -(IVector2 a) => new(-a.x, -a.y);
    public static IVector2 operator +(IVector2 a, IVector2 b) => new(a.x + b.x, a.y + b.y);
    public static IVector2 operator -(IVector2 a, IVector2 b) => new(a.x - b.x, a.y - b.y);
    public static IVector2 operator *(IVector2 a, IVector2 b) => new(a.x * b.x, a.y * b.y);
    public static IVector2 operator *(IVector2 a, int factor) => new(a.x * factor, a.y * factor);
    public static IVector2 operator *(int factor, IVector2 a) => a * factor;
    public static IVector2 operator /(IVector2 a, int divisor) => new(a.x / divisor, a.y / divisor);
    public static bool operator ==(IVector2 a, IVector2 b) => a.Equals(b);
    public static bool operator !=(IVector2 a, IVector2 b) => !a.Equals(b);

    public static implicit operator Vector2(IVector2 a) => new(a.x, a.y);
    public static explicit operator IVector2(Vector2 a) => new((int)a.x, (int)a.y);

    public readonly bool Equals(IVector2 other) => x == other.x && y == other.y;

    public override readonly bool Equals(object other) => other is IVector2 vector && Equals(vector);

    public override readonly int GetHashCode() => HashCode.Combine(x, y);

    public override readonly string ToString() => ((Vector2)this).ToString();

    [Offered]
    public readonly string ToString(string format) => $"({x.ToString(format)}, {y.ToString(format)})";
}
