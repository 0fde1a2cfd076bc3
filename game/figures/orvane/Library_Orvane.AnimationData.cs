public static partial class Library_Orvane
{
    /// <summary>
    /// The animation data of one part, for all frames of its set. Values that aren't animated are missing; the others are stored frame by frame or compressed.
    /// </summary>
    [Serializable]
    public sealed partial class AnimationData
    {
        public int ID = -1;
        public KindColorOperation KindBlendTarget;
        public KindCollision CollisionKind;
        public float CollisionSizeZ;

        public KeyFrame.ValueBools[] AnimationDataFlags;
        public Vector3[] AnimationDataPosition, AnimationDataRotation;
        public Vector2[] AnimationDataScaling;
        public float[] AnimationDataOpacityRate, AnimationDataPriority;
        public CompressedArray<Vector3> CompressedAnimationDataPosition, CompressedAnimationDataRotation;
        public CompressedArray<Vector2> CompressedAnimationDataScaling;
        public CompressedArray<float> CompressedAnimationDataOpacityRate, CompressedAnimationDataPriority;

        /// <summary>For each frame the index in the array of the same name below; -1 for none.</summary>
        public int[] AnimationDataUser, AnimationDataInstance;
        public KeyFrame.ValueUser[] ArrayDataBodyUser;
        public KeyFrame.ValueInstance[] ArrayDataBodyInstance;

        public KindAnimationData KindDataFormat;
        public Plain DataPlain;
        public Fix DataFix;

        /// <summary>The data of a part whose mesh is created from a cell.</summary>
        [Serializable]
        public sealed partial class Plain
        {
            public KeyFrame.ValueColor[] AnimationDataColorBlend;
            public CompressedArray<KeyFrame.ValueColor> CompressedAnimationDataColorBlend;
            public KeyFrame.ValueQuadrilateral[] AnimationDataVertexCorrection;
            public Vector2[] AnimationDataOriginOffset, AnimationDataAnchorPosition, AnimationDataAnchorSize;
            public Vector2[] AnimationDataTextureTranslate, AnimationDataTextureScale, AnimationDataTextureExpand;
            public float[] AnimationDataTextureRotate, AnimationDataCollisionRadius;
            public int[] AnimationDataCell;
            public KeyFrame.ValueCell[] ArrayDataBodyCell;

            public bool AnimationDataColorBlendIsNullOrEmpty => IsEmpty(CompressedAnimationDataColorBlend, AnimationDataColorBlend);
            public KeyFrame.ValueColor AnimationDataColorBlendGet(int frame) => At(CompressedAnimationDataColorBlend, AnimationDataColorBlend, frame);
        }

        /// <summary>The data of a part with precalculated meshes.</summary>
        [Serializable]
        public sealed partial class Fix
        {
            public MeshAlies[] AnimationDataMesh;
            public CompressedArray<MeshAlies> CompressedAnimationDataMesh;
            public Vector2[] AnimationDataCollisionSize, AnimationDataCollisionPivot;
            public float[] AnimationDataCollisionRadius;

            public bool AnimationDataMeshIsNull => IsEmpty(CompressedAnimationDataMesh, AnimationDataMesh);
            public MeshAlies AnimationDataMeshGet(int frame) => At(CompressedAnimationDataMesh, AnimationDataMesh, frame);

            /// <summary>A mesh for some frames, including texture coordinates for figures with <see cref="Script_Orvane_PartsRoot.OffsetUV"/>.</summary>
            [Serializable]
            public sealed class MeshAlies : IEquatable<MeshAlies>
            {
                private const float Tolerance = 1e-5f;

                public Vector3[] Coordinate = [];
                public Color32[] ColorOverlay = [];
                public Vector2[] UV = [], UVOffset = [], UV2 = [];

                public bool Equals(MeshAlies other) => other != null && ColorOverlay.AsSpan().SequenceEqual(other.ColorOverlay)
                    && AreClose(Coordinate, other.Coordinate, static (a, b) => (a - b).length) && AreClose(UV, other.UV, Distance)
                    && AreClose(UVOffset, other.UVOffset, Distance) && AreClose(UV2, other.UV2, Distance);

                public override bool Equals(object other) => Equals(other as MeshAlies);
                public override int GetHashCode() => HashCode.Combine(Coordinate.Length, ColorOverlay.Length);

                private static float Distance(Vector2 a, Vector2 b) => (a - b).length;

                private static bool AreClose<T>(T[] a, T[] b, Func<T, T, float> distance) => a.Length == b.Length
                    && a.Zip(b).All(pair => distance(pair.First, pair.Second) < Tolerance);
            }
        }

        // ---- values of a frame --------------------------------------------------------------------------------------

        public bool AnimationDataPositionIsNullOrEmpty => IsEmpty(CompressedAnimationDataPosition, AnimationDataPosition);
        public bool AnimationDataRotationIsNullOrEmpty => IsEmpty(CompressedAnimationDataRotation, AnimationDataRotation);
        public bool AnimationDataScalingIsNullOrEmpty => IsEmpty(CompressedAnimationDataScaling, AnimationDataScaling);
        public bool AnimationDataOpacityRateIsNullOrEmpty => IsEmpty(CompressedAnimationDataOpacityRate, AnimationDataOpacityRate);

        public Vector3 PositionGet(int frame) => At(CompressedAnimationDataPosition, AnimationDataPosition, frame);
        public Vector3 RotationGet(int frame) => At(CompressedAnimationDataRotation, AnimationDataRotation, frame);
        public Vector3 ScalingGet(int frame) => At(CompressedAnimationDataScaling, AnimationDataScaling, frame);
        public float OpacityRateGet(int frame) =>
            AnimationDataOpacityRateIsNullOrEmpty ? 1 : At(CompressedAnimationDataOpacityRate, AnimationDataOpacityRate, frame);
        public float PriorityGet(int frame) =>
            IsEmpty(CompressedAnimationDataPriority, AnimationDataPriority) ? 0 : At(CompressedAnimationDataPriority, AnimationDataPriority, frame);

        private static bool IsEmpty<T>(CompressedArray<T> compressed, T[] frames) => compressed is not { Length: > 0 } && frames is not { Length: > 0 };

        private static T At<T>(CompressedArray<T> compressed, T[] frames, int frame) => compressed is { Length: > 0 } ? compressed[frame] : frames[frame];

        // ---- compression --------------------------------------------------------------------------------------------

        public void Compress() => Repack(true);

        [Offered]
        public void Decompress() => Repack(false);

        private void Repack(bool isSmall)
        {
            Repack(isSmall, ref AnimationDataPosition, ref CompressedAnimationDataPosition);
            Repack(isSmall, ref AnimationDataRotation, ref CompressedAnimationDataRotation);
            Repack(isSmall, ref AnimationDataScaling, ref CompressedAnimationDataScaling);
            Repack(isSmall, ref AnimationDataOpacityRate, ref CompressedAnimationDataOpacityRate);
            Repack(isSmall, ref AnimationDataPriority, ref CompressedAnimationDataPriority);
            if (DataPlain != null) Repack(isSmall, ref DataPlain.AnimationDataColorBlend, ref DataPlain.CompressedAnimationDataColorBlend);
            if (DataFix != null) Repack(isSmall, ref DataFix.AnimationDataMesh, ref DataFix.CompressedAnimationDataMesh);
        }

        private static void Repack<T>(bool isSmall, ref T[] frames, ref CompressedArray<T> compressed)
        {
            if (isSmall && frames is { Length: > 0 }) (frames, compressed) = (null, CompressedArray<T>.Build(frames));
            if (!isSmall && compressed is { Length: > 0 }) (frames, compressed) = (compressed.ToArray(), null);
        }
    }
}
