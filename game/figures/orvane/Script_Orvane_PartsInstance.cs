using static Library_Orvane;
using static Script_Orvane_PartsRoot;

/// <summary>
/// A part in whose place another figure plays. Its keys define when and how that figure starts. Unless the key is independent, the figure restarts with each
/// loop.
/// </summary>
public sealed class Script_Orvane_PartsInstance : SpriteBase
{
    private const int NoKey = -1;

    /// <summary>The animation that the other figure plays.</summary>
    public int AnimationNo;

    /// <summary>The first frame of the last key that was applied.</summary>
    private int frameNoPreviousUpdate = NoKey;

    public Script_Orvane_PartsRoot ScriptPartsRootSub { get; private set; }

    [Offered]
    public void AnimationChangeInstance(int no) => (AnimationNo, frameNoPreviousUpdate) = (no, NoKey);

    /// <summary>Replaces the current figure.</summary>
    [Offered]
    public void PrefabChangeInstance(SceneObject template)
    {
        if (ScriptPartsRootSub != null) Destroy(ScriptPartsRootSub.sceneObject);
        LinkSetPartsInstance(template.Copy(transform));
        frameNoPreviousUpdate = NoKey;
    }

    public void LinkSetPartsInstance(SceneObject figure)
    {
        ScriptPartsRootSub = figure.Get<Script_Orvane_PartsRoot>();
        if (ScriptPartsRootSub == null) return;
        ScriptPartsRootSub.PartsRootOrigin = PartsRootGetOrigin(ScriptRoot);
        ScriptPartsRootSub.NodeSetControl(null);
    }

    private static Script_Orvane_PartsRoot PartsRootGetOrigin(Script_Orvane_PartsRoot root)
    {
        while (root != null && root.PartsRootOrigin != null) root = root.PartsRootOrigin;
        return root;
    }

    /// <summary>Checks in each frame, because the figure may be added below this part at any time.</summary>
    protected override void OnFrame()
    {
        foreach (var child in transform)
            if (ScriptPartsRootSub == null) LinkSetPartsInstance(child.sceneObject);
        base.OnFrame();
    }

    protected override void DrawEntry(int frame)
    {
        if (ScriptPartsRootSub != null && frameNoPreviousUpdate != NoKey)
            ScriptRoot.MeshAdd(new(OrvaneData.DrawPriorityGet(frame), transform, null, null, this));
    }

    protected override void Follow(int frame)
    {
        if (ScriptPartsRootSub != null) UpdateInstanceData(frame);
        base.Follow(frame);
        var origin = ScriptPartsRootSub == null ? null : ScriptPartsRootSub.PartsRootOrigin;
        if (origin != null && !origin.AnimationCheckPlay()) ScriptPartsRootSub.AnimationStop();
    }

    /// <summary>Starts the keyed animation when its frame is reached. Without a key, it starts with the outer animation.</summary>
    private void UpdateInstanceData(int frame)
    {
        ScriptPartsRootSub.RateOpacity = ScriptRoot.RateOpacity * OrvaneData.OpacityRateGet(frame);
        var key = KeyFrame.Find(OrvaneData.AnimationDataInstance, OrvaneData.ArrayDataBodyInstance, frame, KeyFrame.DummyDataInstance);
        bool isKeyed = key.FrameNoBase != NoKey, isIndependent = (key.Flag & KeyFrame.ValueInstance.INDEPENDENT) != 0;
        int begins = isKeyed ? key.FrameNoBase : ScriptRoot.FrameNoStart;
        if (ScriptRoot.Status.HasFlag(BitStatus.REDECODE_INSTANCE) && !isIndependent) frameNoPreviousUpdate = NoKey;
        if (begins == frameNoPreviousUpdate || (!isKeyed && frameNoPreviousUpdate != NoKey)) return;
        if (isKeyed && frameNoPreviousUpdate == NoKey && !UpdateInstanceCheckRange(key, frame - begins)) return;

        float rate = key.RateTime * (ScriptRoot.Status.HasFlag(BitStatus.PLAYING_REVERSE) ? -1 : 1) * (isIndependent ? 1 : ScriptRoot.RateTimePlay);
        ScriptPartsRootSub.AnimationPlay(AnimationNo, key.PlayCount, 0, rate,
            (key.Flag & KeyFrame.ValueInstance.PINGPONG) != 0 ? PlayStyle.PINGPONG : PlayStyle.NORMAL,
            key.LabelStart, key.OffsetStart, key.LabelEnd, key.OffsetEnd);
        ScriptPartsRootSub.TimeElapsedSetForce(ScriptRoot.TimeFramePerSecond * Math.Max(frame - begins, 0), isIndependent);
        frameNoPreviousUpdate = begins;
    }

    /// <summary>Whether the animation would still be playing this number of frames after its start.</summary>
    private bool UpdateInstanceCheckRange(KeyFrame.ValueInstance key, int frames)
    {
        if (key.PlayCount == 0 || key.RateTime == 0) return true;
        var animations = ScriptPartsRootSub.ListInformationPlay;
        return AnimationNo < animations.Length && frames >= 0 && frames < animations[AnimationNo].FrameCount * Math.Abs(key.PlayCount) / Math.Abs(key.RateTime);
    }
}

/// <summary>Creates a figure from a template below its object when the scene starts.</summary>
[Offered]
public sealed class Script_Orvane_LinkPrefab : Component
{
    public SceneObject LinkPrefab;

    protected override void OnStart()
    {
        PrefabLinkInstantiate();
        Destroy(this);
    }

    /// <summary>Creates the figure, unless it already exists.</summary>
    public void PrefabLinkInstantiate()
    {
        if (LinkPrefab == null) return;
        var linked = Find();
        if (linked == null)
        {
            linked = LinkPrefab.Copy(transform);
            (linked.transform.localPosition, linked.transform.localRotation, linked.transform.localScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
        }
        var place = Get<Script_Orvane_PartsInstance>();
        if (place != null) place.LinkSetPartsInstance(linked);
        else if (linked.Get<Script_Orvane_PartsRoot>() is var root && root != null) root.NodeSetControl(sceneObject);
    }

    [Offered]
    public void PrefabLinkDestroy()
    {
        var linked = LinkPrefab == null ? null : Find();
        if (linked != null) Destroy(linked);
    }

    private SceneObject Find()
    {
        foreach (var child in transform)
            if (child.name == LinkPrefab.name) return child.sceneObject;
        return null;
    }
}
