using static GameUtility;

/// <summary>The movement of an effect's four layers.</summary>
public partial class EffectController
{
    public class Parameter
    {
        public Head head = new();
        public Blend blend1 = new(), blend2 = new();
        public Blur blur = new();
        public Blend blend3 = new();

        [Offered]
        public Parameter Clone => Json.Read<Parameter>(Json.Write(this));

        public bool Diff(Parameter other) => Json.Write(this) != Json.Write(other);
    }

    public class Head
    {
        /// <summary>How far the layers are above their picture.</summary>
        public int depth = 1;
    }

    /// <summary>A layer: where it is, and how its picture moves within it.</summary>
    public abstract class Status
    {
        public enum UVType { Default, Polar, Rotate, Animation }

        public bool on;
        public float rotate;
        public Scroll blink = new(), u = new(), v = new();
        public UVType type;
        /// <summary>The picture's scale and offset. For an animation, the numbers of frames, columns and rows.</summary>
        public SerializeVector4 trans = new() { x = 1, y = 1 };
        public SerializeVector4 clip = new() { x = 1, y = 1 };
        public bool onBorder;
        public SerializeVector4 border = new();
        /// <summary>The layer's position and scale.</summary>
        public SerializeVector4 efTrans = new() { z = 1, w = 1 };
        public SerializeVector2 distortion = new();

        private int columns => Math.Max(1, (int)trans.z);
        private int rows => Math.Max(1, (int)trans.w);

        /// <summary>The picture's scale and offset within the layer.</summary>
        public Vector4 getTrans => type == UVType.Animation ? new Vector4(1f / columns, 1f / rows, v.offset, v.scalar) : trans.Get4();

        /// <summary>Returns how far the picture has moved, followed by the sine and the cosine of its rotation.</summary>
        public Vector4 GetUV(float time)
        {
            float across = u.ValueAt(time);
            if (type == UVType.Animation)
            {
                int frame = (int)(across * trans.y);
                return new Vector4((float)(frame % columns) / columns, -(float)((frame / columns + 1) % rows) / rows, 0, 1);
            }
            if (type != UVType.Rotate) return new Vector4(across, v.ValueAt(time), 0, 1);
            var (sin, cos) = MathF.SinCos(across * MathF.Tau);
            return new Vector4(0, 0, sin, cos);
        }

        /// <summary>Sets the properties that don't change during the effect.</summary>
        public void SetProperty(Material material, bool isShifted)
        {
            material.SetKeyword("UV_POLAR", type == UVType.Polar);
            material.SetKeyword("UV_BLUR", isShifted);
            material.SetVector("_UVTrans", getTrans);
            material.SetVector("_Clip", clip.Get4());
            material.SetVector("_Border", onBorder ? border.BorderToTrans() : new Vector4(1, 1, 0, 0));
            material.SetVector("_Distortion", distortion.Get4());
            SetExKeyword(material);
            SetExProperty(material);
        }

        protected abstract void SetExKeyword(Material material);
        protected abstract void SetExProperty(Material material);
    }

    /// <summary>A layer that is blended with the picture below.</summary>
    public class Blend : Status
    {
        public enum BlendType { Mix, Add, Mul, Sub }

        public BlendType blend;
        /// <summary>The colours that replace white and black in the layer's picture.</summary>
        public SerializeColor color1 = Color.white, color2 = Color.clear;

        protected override void SetExKeyword(Material material) => material.blend = blend switch
        {
            BlendType.Add => (BlendFactor.SourceAlpha, BlendFactor.One),
            BlendType.Mul => (BlendFactor.Zero, BlendFactor.SourceColor),
            BlendType.Sub => (BlendFactor.Zero, BlendFactor.OneMinusSourceColor),
            _ => (BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha),
        };

        protected override void SetExProperty(Material material)
        {
            material.SetColor("_Color1", color1);
            material.SetColor("_Color2", color2);
        }
    }

    /// <summary>A layer that blurs the picture below.</summary>
    public class Blur : Status
    {
        public enum PostType { None, Sepia, Monochrome }

        /// <summary>The opacity where the layer's picture is white, and where it is black.</summary>
        public float from = 1, to;
        public PostType post;

        protected override void SetExKeyword(Material material)
        {
            material.SetKeyword("SEPIA", post == PostType.Sepia);
            material.SetKeyword("MONOCHROME", post == PostType.Monochrome);
        }

        protected override void SetExProperty(Material material) => material.SetVector("_Distortion", new Vector4(distortion.x, distortion.y, from, to));
    }

    /// <summary>A value that changes with time.</summary>
    public class Scroll
    {
        public enum UVScroll { Linear, Sin, Cos, SinArea, CosArea, Random }

        public bool on = true;
        public UVScroll type;
        public float scalar, offset, span;

        private float timeStamp = float.NegativeInfinity, random;

        /// <param name="time">In seconds.</param>
        public float ValueAt(float time)
        {
            if (!on) return 0;
            if (type == UVScroll.Random && Math.Abs(time - timeStamp) > span) (timeStamp, random) = (time, offset + Dice.Range(0f, 1f) * scalar);
            float way = GetTime(time);
            return type switch
            {
                UVScroll.Sin => 0.5f + 0.5f * MathF.Sin(MathF.Tau * way),
                UVScroll.Cos => 0.5f + 0.5f * MathF.Cos(MathF.Tau * way),
                UVScroll.SinArea => Within(offset + 0.5f * span * MathF.Sin(MathF.Tau * time * scalar)),
                UVScroll.CosArea => Within(offset + 0.5f * span * MathF.Cos(MathF.Tau * time * scalar)),
                UVScroll.Random => Within(random),
                _ => Within(way),
            };
        }

        /// <summary>Returns the linear value, whatever the type.</summary>
        public float GetTime(float time) => offset + time * scalar;

        /// <summary>Resets the value to a constant 0.</summary>
        public void Reset() => (on, type, scalar, offset, span) = (true, UVScroll.Linear, 0, 0, 0);

        private static float Within(float value) => value - MathF.Floor(value);
    }
}
