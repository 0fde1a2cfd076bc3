namespace Engine;

/// <summary>Attaches an edge of a rectangle to a position on another object.</summary>
[Serializable]
public sealed class Anchor
{
    /// <summary>If null, the edge isn't anchored.</summary>
    public Transform target;

    /// <summary>From 0 (the target's left or lower edge) to 1 (its right or upper edge).</summary>
    public float relative;

    /// <summary>An offset from that position, in canvas units.</summary>
    public int absolute;

    public void Set(Transform target, float relative, float absolute)
    {
        this.target = target;
        this.relative = relative;
        this.absolute = (int)MathF.Round(absolute);
    }
}

public enum AnchorUpdate { EveryFrame, OnEnabled }

/// <summary>An object whose edges can be anchored.</summary>
internal interface IAnchored
{
    bool isActiveAndEnabled { get; }
    Anchors anchors { get; }
    void FollowAnchors();
}

/// <summary>Keeps the edges of a rectangle at positions on other objects.</summary>
[Serializable]
public sealed class Anchors
{
    private static readonly List<IAnchored> Watched = [];
    private static int round;

    // The last target and its area are cached, because all edges usually have the same target.
    private static Transform known;
    private static (Vector3 min, Vector3 max) knownArea;

    public Anchor left = new(), bottom = new(), right = new() { relative = 1 }, top = new() { relative = 1 };
    public AnchorUpdate update;

    private int lastRound;
    private bool isWatched;

    public bool areSet => left.target != null || right.target != null || bottom.target != null || top.target != null;

    internal static void Watch(IAnchored user)
    {
        if (user.anchors is null || user.anchors.isWatched) return;
        user.anchors.isWatched = true;
        Watched.Add(user);
    }

    internal static void UpdateNow(IAnchored user)
    {
        round++;
        Follow(user);
    }

    internal static void UpdateAll()
    {
        round++;
        for (int i = Watched.Count - 1; i >= 0; i--)
        {
            var user = Watched[i];
            bool isOver = user.anchors is null || !user.isActiveAndEnabled;
            if (!isOver) FollowSafely(user);
            if (!isOver && user.anchors.update == AnchorUpdate.EveryFrame) continue;
            if (user.anchors is not null) user.anchors.isWatched = false;
            Watched[i] = Watched[^1];
            Watched.RemoveAt(Watched.Count - 1);
        }
    }

    /// <summary>Updates a rectangle. Callbacks for a moved panel may throw.</summary>
    private static void FollowSafely(IAnchored user)
    {
        try { Follow(user); }
        catch (Exception exception) { Guard.Report((Component)user, exception); }
    }

    /// <summary>Updates a rectangle once per round, after those that it depends on.</summary>
    private static void Follow(IAnchored user)
    {
        var anchors = user.anchors;
        if (anchors is null || anchors.lastRound == round || !anchors.areSet) return;
        anchors.lastRound = round;
        user.FollowAnchors();
    }

    /// <summary>Moves the anchored edges of a rectangle, which is given in the space of an object. Returns false if nothing has changed.</summary>
    internal bool Fit(Transform space, ref Rect area)
    {
        known = null;
        float x = area.x, y = area.y, xMax = area.xMax, yMax = area.yMax;
        Fit(left, right, space, isVertical: false, ref x, ref xMax);
        Fit(bottom, top, space, isVertical: true, ref y, ref yMax);
        var fitted = new Rect(x, y, xMax - x, yMax - y);
        if (Math.Abs(x - area.x) < 0.01f && Math.Abs(y - area.y) < 0.01f && Math.Abs(fitted.width - area.width) < 0.01f
            && Math.Abs(fitted.height - area.height) < 0.01f) return false;
        area = fitted;
        return true;
    }

    /// <summary>With one edge anchored, the rectangle keeps its size; with both, it is stretched.</summary>
    private static void Fit(Anchor low, Anchor high, Transform space, bool isVertical, ref float from, ref float to)
    {
        float size = to - from;
        if (low.target != null) from = PlaceOf(low, space, isVertical);
        if (high.target != null) to = PlaceOf(high, space, isVertical);
        else if (low.target != null) to = from + size;
        if (low.target == null && high.target != null) from = to - size;
        if (to < from) to = from;
    }

    private static float PlaceOf(Anchor anchor, Transform space, bool isVertical)
    {
        if (!ReferenceEquals(anchor.target, known))
        {
            knownArea = WorldArea(anchor.target);
            if (space is not null) knownArea = (space.ToLocal(knownArea.min), space.ToLocal(knownArea.max));
            known = anchor.target;
        }
        var (min, max) = knownArea;
        float from = isVertical ? min.y : min.x, to = isVertical ? max.y : max.x;
        return from + (to - from) * anchor.relative + anchor.absolute;
    }

    internal static (Vector3 min, Vector3 max) WorldArea(Transform target)
    {
        var widget = target.sceneObject.Get<UIWidget>();
        var panel = widget is null ? target.sceneObject.Get<UIPanel>() : null;
        var camera = widget is null && panel is null ? target.sceneObject.Get<Camera>() : null;
        if (widget is not null) Follow(widget);
        if (panel is not null) Follow(panel);
        if (panel is not null && !panel.clips) camera = Camera.Seeing(panel.sceneObject.layer);
        if (camera is not null)
        {
            var half = new Vector3(camera.orthographicSize * camera.aspect, camera.orthographicSize);
            return (camera.transform.position - half, camera.transform.position + half);
        }
        var area = widget is not null ? widget.localArea : panel is not null && panel.clips ? panel.clipArea : default;
        return (target.ToWorld(new Vector3(area.x, area.y)), target.ToWorld(new Vector3(area.xMax, area.yMax)));
    }
}
