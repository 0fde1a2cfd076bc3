public static partial class Library_Orvane
{
    /// <summary>A part of a figure. It applies its keys after the root has determined the frame.</summary>
    public abstract class PartsBase : Component
    {
        public int ID;
        [Optional("the nearest one above")] public Script_Orvane_PartsRoot ScriptRoot;

        /// <summary>In degrees, added to the keyed rotation.</summary>
        public float OffsetRotate { get; set; }
        public AnimationData OrvaneData { get; set; }

        public FunctionCallBackOnTrigger FunctionOnTriggerEnter { get; set; }
        public FunctionCallBackOnTrigger FunctionOnTriggerEnd { get; set; }
        public FunctionCallBackOnTrigger FunctionOnTriggerStay { get; set; }

        /// <summary>The colliders that overlap the part's own; null if there were none so far.</summary>
        private List<BoxCollider> touched;

        /// <summary>Starts without any keys.</summary>
        [Offered]
        public void BootUpForce() => OrvaneData = new();

        protected override void OnStart()
        {
            if (ScriptRoot == null && transform.parent != null) ScriptRoot = transform.parent.GetAbove<Script_Orvane_PartsRoot>();
        }

        protected override void OnFrame()
        {
            foreach (var other in touched?.ToArray() ?? [])
                if (other != null) FunctionOnTriggerStay?.Invoke(Get<BoxCollider>(), other);
            if (ScriptRoot == null) return;
            if (OrvaneData == null && ScriptRoot.OrvaneDataReferenced != null) OrvaneData = ScriptRoot.OrvaneDataReferenced.DataGetNode(ID);
            if (OrvaneData == null || !ScriptRoot.hasFrame) return;
            ScriptRoot.UpdateUserData(OrvaneData, name);
            Follow(ScriptRoot.FrameNoNow);
        }

        /// <summary>Applies the values that are keyed for a frame.</summary>
        protected virtual void Follow(int frame) => OrvaneData.UpdateTransform(transform, frame, OffsetRotate);

        public void OnOverlapEnter(BoxCollider other)
        {
            (touched ??= []).Add(other);
            FunctionOnTriggerEnter?.Invoke(Get<BoxCollider>(), other);
        }

        public void OnOverlapExit(BoxCollider other)
        {
            touched?.Remove(other);
            FunctionOnTriggerEnd?.Invoke(Get<BoxCollider>(), other);
        }
    }

    /// <summary>A part that can be visible.</summary>
    public abstract class SpriteBase : PartsBase
    {
        [NotKept] public bool FlagHideForce;

        /// <summary>Whether position, rotation and scale are reset once, before the next keys are applied.</summary>
        public bool ResetTrans { get; set; }

        protected override void Follow(int frame)
        {
            if (ResetTrans) (transform.localPosition, transform.localRotation, transform.localScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
            ResetTrans = false;
            bool isSeen = OrvaneData.UpdateTransform(transform, frame, OffsetRotate) && !FlagHideForce;
            if (isSeen && ScriptRoot.FlagFrameChanged) DrawEntry(frame);
        }

        /// <summary>Adds the part to the root's drawing list, where it stays until the frame changes.</summary>
        protected abstract void DrawEntry(int frame);
    }

    /// <summary>A part that shows a cell.</summary>
    public abstract class CellSprite(KindSprite kind) : SpriteBase
    {
        public SmartMesh DataMesh { get; } = new(kind);

        protected override void DrawEntry(int frame)
        {
            OrvaneData.UpdateMesh(DataMesh, frame, ScriptRoot);
            var material = ScriptRoot.MaterialGet(OrvaneData.TextureNoGet(frame),
                ScriptRoot.KindBlendTarget == KindColorOperation.NON ? OrvaneData.KindBlendTarget : ScriptRoot.KindBlendTarget);
            if (material != null) ScriptRoot.MeshAdd(new(OrvaneData.DrawPriorityGet(frame), transform, DataMesh, material, null));
        }
    }

    /// <summary>
    /// Hides or shows a figure, or a part and optionally everything below. Embedded figures are only affected with <paramref name="alsoInstances"/>.
    /// </summary>
    [Offered]
    public static void HideSetForce(SceneObject at, bool isHidden, bool alsoBelow = false, bool alsoInstances = false)
    {
        var root = at.Get<Script_Orvane_PartsRoot>();
        if (root != null)
        {
            if (alsoInstances || root.PartsRootOrigin == null) root.FlagHideForce = isHidden;
            return;
        }
        var sprite = at.Get<SpriteBase>();
        if (sprite != null)
        {
            sprite.FlagHideForce = isHidden;
            if (sprite.ScriptRoot != null) sprite.ScriptRoot.FlagUpdateForce = true;
        }
        if (!alsoBelow) return;
        foreach (var child in at.transform) HideSetForce(child.sceneObject, isHidden, alsoBelow, alsoInstances);
    }

    /// <summary>Finds an object within a figure by name, and returns it with its kind. The object is null if there is none.</summary>
    [Offered]
    public static (SceneObject found, KindParts part, KindSprite sprite) ObjectGetName(SceneObject at, string name)
    {
        var found = string.IsNullOrEmpty(name) ? null : at.name == name ? at : at.FindBelow(name);
        if (found == null) return (null, KindParts.NORMAL, KindSprite.NON);
        if (found.Get<Script_Orvane_PartsRoot>() != null) return (found, KindParts.ROOT, KindSprite.NON);
        return found.Get<PartsBase>() switch
        {
            Script_Orvane_Triangle2 => (found, KindParts.NORMAL, KindSprite.TRIANGLE2),
            Script_Orvane_Triangle4 => (found, KindParts.NORMAL, KindSprite.TRIANGLE4),
            Script_Orvane_PartsNULL => (found, KindParts.NULL, KindSprite.NON),
            Script_Orvane_PartsInstance => (found, KindParts.INSTANCE, KindSprite.NON),
            _ => (found, KindParts.NORMAL, KindSprite.NON),
        };
    }
}

/// <summary>A sprite of two triangles.</summary>
public sealed class Script_Orvane_Triangle2() : Library_Orvane.CellSprite(Library_Orvane.KindSprite.TRIANGLE2);

/// <summary>A sprite of four triangles that meet in its centre, so that it bends without a crease when its corners are moved.</summary>
public sealed class Script_Orvane_Triangle4() : Library_Orvane.CellSprite(Library_Orvane.KindSprite.TRIANGLE4);

/// <summary>An invisible joint to which other parts are attached.</summary>
public sealed class Script_Orvane_PartsNULL : Library_Orvane.PartsBase;
