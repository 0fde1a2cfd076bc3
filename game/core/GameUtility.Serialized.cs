/// <summary>Colours and vectors in the form in which the data of effects contain them.</summary>
public static partial class GameUtility
{
    public class SerializeColor : CloneObject<SerializeColor>
    {
        private const int BYTE = 255;

        public byte r, g, b, a;

        public SerializeColor() { }

        public SerializeColor(Color color) =>
            (r, g, b, a) = ((byte)(color.r * BYTE), (byte)(color.g * BYTE), (byte)(color.b * BYTE), (byte)(color.a * BYTE));

        public Color Get() => new((float)r / BYTE, (float)g / BYTE, (float)b / BYTE, (float)a / BYTE);

        public bool Diff(SerializeColor diff) => (r, g, b, a) != (diff.r, diff.g, diff.b, diff.a);

        public static implicit operator SerializeColor(Color color) => new(color);

        public static implicit operator Color(SerializeColor color) => color?.Get() ?? Color.white;
    }

    public class SerializeVector2 : CloneObject<SerializeVector2>
    {
        public float x, y;

        public Vector2 Get2() => new(x, y);

        public Vector3 Get3(float z = 0) => new(x, y, z);

        public Vector4 Get4() => new(x, y, 0, 0);

        public Vector2 Inv2() => new(1 / x, 1 / y);

        public Vector3 Inv3() => Inv2();

        public Vector4 Inv4() => new(1 / x, 1 / y, 0, 0);

        public bool Diff(SerializeVector2 diff) => Get2() != diff.Get2();

        public static implicit operator SerializeVector2(Vector2 v) => new() { x = v.x, y = v.y };

        public static implicit operator Vector2(SerializeVector2 v) => v?.Get2() ?? Vector2.zero;

        public static implicit operator Vector3(SerializeVector2 v) => v?.Get3() ?? Vector3.zero;

        public static implicit operator Vector4(SerializeVector2 v) => v?.Get4() ?? default;
    }

    public class SerializeVector4 : CloneObject<SerializeVector4>
    {
        public float x, y, z, w;

        public Vector2 Get2() => new(x, y);

        public Vector3 Get3() => new(x, y, z);

        public Vector4 Get4() => new(x, y, z, w);

        public Vector2 Inv2() => new(1 / x, 1 / y);

        public Vector3 Inv3() => new(1 / x, 1 / y, 1 / z);

        public Vector4 Inv4() => new(1 / x, 1 / y, 1 / z, 1 / w);

        /// <summary>
        /// Treats the vector as borders at the left, top, right and bottom. Returns the scale and offset that stretch the area between them to the whole.
        /// </summary>
        public Vector4 BorderToTrans() => new(1 / (1 - z - x), 1 / (1 - w - y), x, w);

        public bool Diff(SerializeVector4 diff) => (x, y, z, w) != (diff.x, diff.y, diff.z, diff.w);

        public static implicit operator SerializeVector4(Vector4 v) => new() { x = v.x, y = v.y, z = v.z, w = v.w };

        public static implicit operator Vector2(SerializeVector4 v) => v?.Get2() ?? Vector2.zero;

        public static implicit operator Vector3(SerializeVector4 v) => v?.Get3() ?? Vector3.zero;

        public static implicit operator Vector4(SerializeVector4 v) => v?.Get4() ?? default;
    }
}
