namespace Engine;

/// <summary>Converts points from one space to another: rotation and scale (3 x 3) in the first three columns, the translation in the fourth.</summary>
public struct Matrix
{
    public float m00, m01, m02, m03;
    public float m10, m11, m12, m13;
    public float m20, m21, m22, m23;

    public static readonly Matrix identity = new() { m00 = 1, m11 = 1, m22 = 1 };

    public static Matrix Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        if (rotation.x == 0 && rotation.y == 0)
        {
            float cos = rotation.w * rotation.w - rotation.z * rotation.z, sin = 2 * rotation.w * rotation.z;
            return new Matrix
            {
                m00 = cos * scale.x, m01 = -sin * scale.y, m03 = position.x,
                m10 = sin * scale.x, m11 = cos * scale.y, m13 = position.y,
                m22 = scale.z, m23 = position.z,
            };
        }
        float x = rotation.x, y = rotation.y, z = rotation.z, w = rotation.w;
        return new Matrix
        {
            m00 = (1 - 2 * (y * y + z * z)) * scale.x, m01 = 2 * (x * y - w * z) * scale.y, m02 = 2 * (x * z + w * y) * scale.z, m03 = position.x,
            m10 = 2 * (x * y + w * z) * scale.x, m11 = (1 - 2 * (x * x + z * z)) * scale.y, m12 = 2 * (y * z - w * x) * scale.z, m13 = position.y,
            m20 = 2 * (x * z - w * y) * scale.x, m21 = 2 * (y * z + w * x) * scale.y, m22 = (1 - 2 * (x * x + y * y)) * scale.z, m23 = position.z,
        };
    }

    public readonly Vector3 Point(Vector3 p) => new(
        m00 * p.x + m01 * p.y + m02 * p.z + m03,
        m10 * p.x + m11 * p.y + m12 * p.z + m13,
        m20 * p.x + m21 * p.y + m22 * p.z + m23);

    public readonly Vector3 Direction(Vector3 d) => new(
        m00 * d.x + m01 * d.y + m02 * d.z,
        m10 * d.x + m11 * d.y + m12 * d.z,
        m20 * d.x + m21 * d.y + m22 * d.z);

    /// <summary>The reverse conversion. Axes that are scaled to 0 can't be restored and become 0.</summary>
    public readonly Matrix inverse
    {
        get
        {
            // With a scale of 0, the whole matrix would be singular. Nearly always only z is scaled to 0, so it is handled separately.
            if (isFlat)
            {
                float flat = m00 * m11 - m01 * m10;
                if (flat == 0) return default;
                float f = 1 / flat, depth = m22 == 0 ? 0 : 1 / m22;
                return new Matrix
                {
                    m00 = m11 * f, m01 = -m01 * f, m03 = (m01 * m13 - m11 * m03) * f,
                    m10 = -m10 * f, m11 = m00 * f, m13 = (m10 * m03 - m00 * m13) * f,
                    m22 = depth, m23 = -m23 * depth,
                };
            }
            float a = m11 * m22 - m12 * m21, b = m12 * m20 - m10 * m22, c = m10 * m21 - m11 * m20;
            float size = m00 * a + m01 * b + m02 * c;
            if (size == 0) return default;
            float s = 1 / size;
            var back = new Matrix
            {
                m00 = a * s, m01 = (m02 * m21 - m01 * m22) * s, m02 = (m01 * m12 - m02 * m11) * s,
                m10 = b * s, m11 = (m00 * m22 - m02 * m20) * s, m12 = (m02 * m10 - m00 * m12) * s,
                m20 = c * s, m21 = (m01 * m20 - m00 * m21) * s, m22 = (m00 * m11 - m01 * m10) * s,
            };
            var shift = back.Direction(new Vector3(m03, m13, m23));
            back.m03 = -shift.x;
            back.m13 = -shift.y;
            back.m23 = -shift.z;
            return back;
        }
    }

    /// <summary>Whether the matrix keeps the z axis separate from x and y, as nearly all here do.</summary>
    private readonly bool isFlat => m02 == 0 && m12 == 0 && m20 == 0 && m21 == 0;

    public static Matrix operator *(in Matrix a, in Matrix b) => a.isFlat && b.isFlat
        ? new Matrix
        {
            m00 = a.m00 * b.m00 + a.m01 * b.m10,
            m01 = a.m00 * b.m01 + a.m01 * b.m11,
            m03 = a.m00 * b.m03 + a.m01 * b.m13 + a.m03,
            m10 = a.m10 * b.m00 + a.m11 * b.m10,
            m11 = a.m10 * b.m01 + a.m11 * b.m11,
            m13 = a.m10 * b.m03 + a.m11 * b.m13 + a.m13,
            m22 = a.m22 * b.m22,
            m23 = a.m22 * b.m23 + a.m23,
        }
        : Multiply(a, b);

    private static Matrix Multiply(in Matrix a, in Matrix b) => new()
    {
        m00 = a.m00 * b.m00 + a.m01 * b.m10 + a.m02 * b.m20,
        m01 = a.m00 * b.m01 + a.m01 * b.m11 + a.m02 * b.m21,
        m02 = a.m00 * b.m02 + a.m01 * b.m12 + a.m02 * b.m22,
        m03 = a.m00 * b.m03 + a.m01 * b.m13 + a.m02 * b.m23 + a.m03,
        m10 = a.m10 * b.m00 + a.m11 * b.m10 + a.m12 * b.m20,
        m11 = a.m10 * b.m01 + a.m11 * b.m11 + a.m12 * b.m21,
        m12 = a.m10 * b.m02 + a.m11 * b.m12 + a.m12 * b.m22,
        m13 = a.m10 * b.m03 + a.m11 * b.m13 + a.m12 * b.m23 + a.m13,
        m20 = a.m20 * b.m00 + a.m21 * b.m10 + a.m22 * b.m20,
        m21 = a.m20 * b.m01 + a.m21 * b.m11 + a.m22 * b.m21,
        m22 = a.m20 * b.m02 + a.m21 * b.m12 + a.m22 * b.m22,
        m23 = a.m20 * b.m03 + a.m21 * b.m13 + a.m22 * b.m23 + a.m23,
    };
}
