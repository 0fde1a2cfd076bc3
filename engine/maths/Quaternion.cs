namespace Engine;

/// <summary>A rotation in space. Angles are in degrees and counter-clockwise, seen with the axis pointing towards the viewer.</summary>
public struct Quaternion(float x, float y, float z, float w) : IEquatable<Quaternion>
{
    public float x = x;
    public float y = y;
    public float z = z;
    public float w = w;

    public static readonly Quaternion identity = new(0, 0, 0, 1);

    private const float ToRadians = MathF.PI / 180;

    /// <summary>Rotates about z first, then x, then y.</summary>
    public static Quaternion Euler(Vector3 degrees) =>
        degrees.x == 0 && degrees.y == 0
            ? AboutZ(degrees.z)
            : AngleAxis(degrees.y, new Vector3(0, 1, 0)) * AngleAxis(degrees.x, new Vector3(1, 0, 0)) * AboutZ(degrees.z);

    public static Quaternion AboutZ(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * ToRadians / 2);
        return new Quaternion(0, 0, sin, cos);
    }

    public static Quaternion AngleAxis(float degrees, Vector3 axis)
    {
        var (sin, cos) = MathF.SinCos(degrees * ToRadians / 2);
        var unit = axis.normalized * sin;
        return new Quaternion(unit.x, unit.y, unit.z, cos);
    }

    /// <summary>The angles from which <see cref="Euler"/> creates this rotation, each from 0 to 360.</summary>
    public readonly Vector3 eulerAngles
    {
        get
        {
            float sinX = Math.Clamp(2 * (w * x - y * z), -1, 1);
            float turnX = MathF.Asin(sinX), turnY, turnZ;
            if (MathF.Abs(sinX) > 0.99999f)
            {
                turnY = MathF.Atan2(2 * (w * y - x * z), 1 - 2 * (y * y + z * z));
                turnZ = 0;
            }
            else
            {
                turnY = MathF.Atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y));
                turnZ = MathF.Atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z));
            }
            return new Vector3(Degrees(turnX), Degrees(turnY), Degrees(turnZ));
        }
    }

    private static float Degrees(float radians) => radians < 0 ? radians / ToRadians + 360 : radians / ToRadians;

    public readonly Quaternion inverse => new(-x, -y, -z, w);

    public static Quaternion operator *(Quaternion a, Quaternion b) => new(
        a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y,
        a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
        a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x,
        a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z);

    public static Vector3 operator *(Quaternion a, Vector3 v)
    {
        var axis = new Vector3(a.x, a.y, a.z);
        var twice = 2 * Vector3.Cross(axis, v);
        return v + a.w * twice + Vector3.Cross(axis, twice);
    }

    public static bool operator ==(Quaternion a, Quaternion b) => a.x == b.x && a.y == b.y && a.z == b.z && a.w == b.w;
    public static bool operator !=(Quaternion a, Quaternion b) => !(a == b);

    public readonly bool Equals(Quaternion other) => this == other;
    public override readonly bool Equals(object other) => other is Quaternion rotation && this == rotation;
    public override readonly int GetHashCode() => HashCode.Combine(x, y, z, w);
    public override readonly string ToString() => $"({x}, {y}, {z}, {w})";
}
