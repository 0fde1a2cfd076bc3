/// <summary>
/// Cut-out figures whose parts are animated frame by frame. A <see cref="Script_Orvane_AnimationReferenced"/> contains the keys of all parts and animations, a
/// <see cref="Script_Orvane_PartsRoot"/> plays one of the animations, the parts below it move and show their cells, and a <see
/// cref="Script_Orvane_DrawManagerView"/> above draws all figures below it.
/// </summary>
public static partial class Library_Orvane
{
    public enum KindParts { NORMAL, ROOT, NULL, BOUND, SOUND, INSTANCE, EFFECT, TERMINATOR }

    public enum KindSprite { NON = -1, TRIANGLE2, TRIANGLE4 }

    /// <summary>PLAIN: the mesh is created from a cell in each frame. FIX: the meshes are precalculated.</summary>
    public enum KindAnimationData { PLAIN, FIX }

    /// <summary>
    /// The corners of a sprite: L and R are left and right, U and D are up and down. C is the centre, which only sprites of four triangles have.
    /// </summary>
    public enum VertexNo { LU, RU, RD, LD, C, TERMINATOR4, TERMINATOR2 = C }

    public enum KindColorOperation { NON, MIX, ADD, SUB, MUL, TERMINATOR }

    public enum KindColorBound { NON, OVERALL, VERTEX }

    public enum KindCollision { NON, SQUARE, AABB, CIRCLE, CIRCLE_SCALEMINIMUM, CIRCLE_SCALEMAXIMUM }

    /// <summary>Receives an animation's commands. <paramref name="flagWayBack"/> is true in the second half of a ping-pong.</summary>
    public delegate void FunctionCallBackUserData(
        SceneObject objectControl, string partsName, AnimationData data, int animationNo, int frameNoDecode, int frameNoKeyData,
        KeyFrame.ValueUser body, bool flagWayBack);

    /// <summary>Called when an animation has ended. If it returns false, the object is destroyed.</summary>
    public delegate bool FunctionCallBackPlayEnd(SceneObject objectControl);

    /// <summary>Called when a part's collider overlaps another one, if the part has a <see cref="Body"/>.</summary>
    public delegate void FunctionCallBackOnTrigger(BoxCollider self, BoxCollider pair);

    public static class YW
    {
        /// <summary>Whether drawing lists are reused while the frame doesn't change, and rotations are read from a table.</summary>
        public static bool IsCustomized { get; set; } = true;

        /// <summary>Rotations about z in 1024 steps.</summary>
        public static class CachedQuaternion
        {
            public const int MaxDivisions = 1024;

            private static readonly Quaternion[] quaternions = [.. Enumerable.Range(0, MaxDivisions)
                .Select(static step => Quaternion.AboutZ(step * 360f / MaxDivisions))];

            public static Quaternion Get(float degrees)
            {
                float part = degrees / 360;
                return quaternions[(int)((part - MathF.Floor(part)) * MaxDivisions) % MaxDivisions];
            }
        }
    }
}
