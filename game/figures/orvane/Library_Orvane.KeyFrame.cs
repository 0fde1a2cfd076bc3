public static partial class Library_Orvane
{
    /// <summary>The values that can be set for a frame.</summary>
    public static class KeyFrame
    {
        /// <summary>Whether a part is hidden or flipped, and the index of its texture.</summary>
        public readonly record struct ValueBools(int Flag)
        {
            public const int TEXTURENO = 0xFFFF, HIDE = 1 << 16, FLIPX = 1 << 20, FLIPY = 1 << 21, FLIPXTEXTURE = 1 << 22,
                FLIPYTEXTURE = 1 << 23, VALID = 1 << 30;

            public bool IsHide => (Flag & HIDE) != 0;
            public bool IsFlipX => (Flag & FLIPX) != 0;
            public bool IsFlipY => (Flag & FLIPY) != 0;
            public bool IsTextureFlipX => (Flag & FLIPXTEXTURE) != 0;
            public bool IsTextureFlipY => (Flag & FLIPYTEXTURE) != 0;
            [Offered]
            public bool IsValid => (Flag & VALID) != 0;
            /// <summary>-1 for none.</summary>
            public int TextureNo => (Flag & TEXTURENO) == TEXTURENO ? -1 : Flag & TEXTURENO;
        }

        /// <summary>A colour that is blended over a sprite, with a value for each corner and for the centre.</summary>
        [Serializable]
        public sealed class ValueColor : IEquatable<ValueColor>
        {
            private const float Tolerance = 1e-5f;

            public KindColorBound Bound;
            public KindColorOperation Operation = KindColorOperation.MIX;
            public Color[] VertexColor = [Color.white, Color.white, Color.white, Color.white, Color.white];
            public float[] RatePixelAlpha = [1, 1, 1, 1, 1];

            public bool Equals(ValueColor other) => other != null && Bound == other.Bound && Operation == other.Operation
                && RatePixelAlpha.AsSpan().SequenceEqual(other.RatePixelAlpha)
                && VertexColor.Length == other.VertexColor.Length && VertexColor.Zip(other.VertexColor).All(static pair => IsClose(pair.First, pair.Second));

            public override bool Equals(object other) => Equals(other as ValueColor);
            public override int GetHashCode() => HashCode.Combine(Bound, Operation);

            private static bool IsClose(Color a, Color b) =>
                (a.r - b.r) * (a.r - b.r) + (a.g - b.g) * (a.g - b.g) + (a.b - b.b) * (a.b - b.b) + (a.a - b.a) * (a.a - b.a) < Tolerance * Tolerance;
        }

        /// <summary>The offsets of a sprite's corners.</summary>
        [Serializable]
        public sealed class ValueQuadrilateral
        {
            public Vector2[] Coordinate = new Vector2[4];
        }

        /// <summary>A part of a texture, in pixels from the upper left corner.</summary>
        [Serializable]
        public sealed class ValueCell
        {
            public int FrameNoBase = -1, TextureNo = -1;
            public Rect Rectangle;
            public Vector2 Pivot, SizeOriginal;
        }

        /// <summary>A command for the listeners.</summary>
        [Serializable]
        public sealed class ValueUser
        {
            public const int CLEAR = 0, NUMBER = 1, RECTANGLE = 2, COORDINATE = 4, TEXT = 8;

            public int Flag, NumberInt;
            public Rect Rectangle;
            public Vector2 Coordinate;
            public string Text = "";

            [Offered]
            public bool IsNumber => (Flag & NUMBER) != 0;
            [Offered]
            public bool IsRectangle => (Flag & RECTANGLE) != 0;
            [Offered]
            public bool IsCoordinate => (Flag & COORDINATE) != 0;
            [Offered]
            public bool IsText => (Flag & TEXT) != 0;
            [Offered]
            public uint Number => (uint)NumberInt;
        }

        /// <summary>How an embedded animation plays, starting at a frame of the outer one.</summary>
        [Serializable]
        public sealed class ValueInstance
        {
            public const int CLEAR = 0, PINGPONG = 1, INDEPENDENT = 2;

            public int FrameNoBase = -1, Flag, PlayCount = 1;
            public float RateTime = 1;
            public int OffsetStart, OffsetEnd;
            public string LabelStart = "", LabelEnd = "";
        }

        public static readonly ValueCell DummyDataCell = new();
        public static readonly ValueUser DummyDataUser = new();
        public static readonly ValueInstance DummyDataInstance = new();

        /// <summary>Returns the data to which a frame refers, or <paramref name="otherwise"/> if there is none.</summary>
        internal static T Find<T>(int[] frames, T[] bodies, int frame, T otherwise) =>
            frames != null && bodies != null && frame >= 0 && frame < frames.Length && frames[frame] is >= 0 and var index
                && index < bodies.Length ? bodies[index] : otherwise;
    }
}
