public static partial class Library_Orvane
{
    public sealed partial class AnimationData
    {
        /// <summary>Applies the position, rotation and scale of a frame to a part. Returns whether the part is visible in this frame.</summary>
        public bool UpdateTransform(Transform part, int frame, float offsetRotate)
        {
            if (!AnimationDataPositionIsNullOrEmpty) part.localPosition = PositionGet(frame);
            bool isTurned = !AnimationDataRotationIsNullOrEmpty;
            if (isTurned || offsetRotate != 0)
            {
                float angle = (isTurned ? RotationGet(frame).z : 0) + offsetRotate;
                part.localRotation = YW.IsCustomized ? YW.CachedQuaternion.Get(angle) : Quaternion.AboutZ(angle);
            }
            if (!AnimationDataScalingIsNullOrEmpty) part.localScale = ScalingGet(frame) with { z = 1 };
            return AnimationDataFlags is { Length: > 0 } flags && !flags[frame].IsHide;
        }

        /// <summary>Sets the position and size of a part's collider for a frame. A circle gets a box around it.</summary>
        [Offered]
        public void UpdateCollider(BoxCollider collider, int frame)
        {
            if (collider == null || CollisionKind is not (KindCollision.SQUARE or KindCollision.CIRCLE)) return;
            var (center, size) = (Vector2.zero, Vector2.one);
            if (CollisionKind == KindCollision.CIRCLE)
            {
                float[] radii = KindDataFormat == KindAnimationData.FIX ? DataFix?.AnimationDataCollisionRadius : DataPlain?.AnimationDataCollisionRadius;
                size *= 2 * (radii is { Length: > 0 } ? radii[frame] : 1);
            }
            else if (KindDataFormat == KindAnimationData.FIX)
            {
                if (DataFix?.AnimationDataCollisionSize is { Length: > 0 } sizes) size = sizes[frame];
                if (DataFix?.AnimationDataCollisionPivot is { Length: > 0 } pivots) center = pivots[frame];
            }
            else (center, size) = DataPlain.CollisionOf(AnimationDataFlags, frame);
            collider.enabled = true;
            (collider.center, collider.size) = (center, new(size.x, size.y, CollisionSizeZ));
        }

        public sealed partial class Plain
        {
            [Offered]
            internal (Vector2 center, Vector2 size) CollisionOf(KeyFrame.ValueBools[] flags, int frame)
            {
                var (cell, pivot) = (new Rect(0, 0, 64, 64), Vector2.zero);
                if (AnimationDataCell is { Length: > 0 })
                {
                    var body = CellGet(frame);
                    (cell, pivot) = (body.Rectangle, body.Pivot - body.Rectangle.size / 2);
                }
                var scale = flags is { Length: > 0 } ? new Vector2(flags[frame].IsFlipX ? -1 : 1, flags[frame].IsFlipY ? -1 : 1) : Vector2.one;
                SpriteRecalcSizeAndPivot(ref pivot, ref cell, scale, frame);
                return (new(-(pivot.x + cell.x) * scale.x, (pivot.y + cell.y) * scale.y), cell.size);
            }
        }
    }
}
