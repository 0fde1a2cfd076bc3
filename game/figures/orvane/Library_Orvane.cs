/// <summary>
/// Cut-out figures whose parts are keyed frame by frame. A <see cref="Script_Orvane_AnimationReferenced"/> has the keys of all parts and animations,
/// a <see cref="Script_Orvane_PartsRoot"/> plays one of them, the parts below it move and show their cells, and a
/// <see cref="Script_Orvane_DrawManagerView"/> above draws whatever the roots below it show.
/// </summary>
public static partial class Library_Orvane
{
    public enum KindParts { NORMAL, ROOT, NULL, BOUND, SOUND, INSTANCE, EFFECT, TERMINATOR }

    public enum KindSprite { NON = -1, TRIANGLE2, TRIANGLE4 }

    /// <summary>A cell out of which the mesh is made for each frame, or meshes that were made before.</summary>
    public enum KindAnimationData { PLAIN, FIX }

    /// <summary>The corners of a sprite: left and right, up and down. Four triangles also meet in the centre.</summary>
    public enum VertexNo { LU, RU, RD, LD, C, TERMINATOR4, TERMINATOR2 = C }

    public enum KindColorOperation { NON, MIX, ADD, SUB, MUL, TERMINATOR }

    public enum KindColorBound { NON, OVERALL, VERTEX }

    public enum KindCollision { NON, SQUARE, AABB, CIRCLE, CIRCLE_SCALEMINIMUM, CIRCLE_SCALEMAXIMUM }

    /// <summary>Handed to whoever listens to an animation's commands: the way back is the second half of a ping-pong.</summary>
    public delegate void FunctionCallBackUserData(
        SceneObject objectControl, string partsName, AnimationData data, int animationNo, int frameNoDecode, int frameNoKeyData,
        KeyFrame.ValueUser body, bool flagWayBack);

    /// <summary>False lets the object go.</summary>
    public delegate bool FunctionCallBackPlayEnd(SceneObject objectControl);

    public static class YW
    {
        /// <summary>Lets frames that don't change be drawn as they were, and takes turns from a table.</summary>
        public static bool IsCustomized { get; set; } = true;

        /// <summary>Turns about z in 1024 steps.</summary>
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
