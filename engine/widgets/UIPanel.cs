namespace Engine;

public enum RenderQueueMode
{
    /// <summary>Continues the queues of the panel behind it, starting with 3000.</summary>
    Automatic,

    /// <summary>Its batches use consecutive queues from <see cref="UIPanel.startingRenderQueue"/> on.</summary>
    StartAt,

    /// <summary>All its batches share one queue and are sorted by z.</summary>
    Explicit,
}

/// <summary>Draws all widgets below it, except those below another panel. It can clip them to a rectangle.</summary>
public partial class UIPanel : Renderer, IAnchored
{
    [Kept] private int ownDepth;
    [Kept] private float ownAlpha = 1;
    [Kept] private RenderQueueMode ownQueueMode;
    [Kept] private int ownStartingQueue = FirstQueue;
    [Kept] private Vector2 ownClipCenter, ownClipOffset, ownClipSize = new(300, 200);
    [Kept] private Anchors ownAnchors;

    /// <summary>Whether everything outside the clip region is hidden.</summary>
    public bool clips;

    /// <summary>The width of the fading edges, within the region.</summary>
    public Vector2 clipSoftness;

    /// <summary>
    /// Whether the panel and everything below, including other panels, can be touched. A page that is closing sets this to false before it has faded out.
    /// </summary>
    public bool takesTouches = true;

    /// <summary>Called when the clip region has changed.</summary>
    public Action<UIPanel> onClipMoved;

    /// <summary>Panels with a greater depth are in front. With equal depths, the panel of the newer object is.</summary>
    public int depth
    {
        get => ownDepth;
        set
        {
            ownDepth = value;
            arePanelsUnsorted = true;
        }
    }

    public float alpha { get => ownAlpha; set => ownAlpha = Math.Clamp(value, 0, 1); }

    /// <summary>The panel's own alpha, multiplied by that of all widgets and panels above.</summary>
    public float finalAlpha => ownAlpha == 0 ? 0 : ownAlpha * AlphaAbove(transform);

    public RenderQueueMode renderQueueMode
    {
        get => ownQueueMode;
        set
        {
            ownQueueMode = value;
            isOrderStale = true;
        }
    }

    /// <summary>The queue of the first batch. In automatic mode the panel sets it itself.</summary>
    public int startingRenderQueue { get => ownStartingQueue; set => ownStartingQueue = value; }

    // ---- clip region --------------------------------------------------------------------------------------------

    public Vector2 clipCenter { get => ownClipCenter; set => SetClip(value, ownClipOffset, ownClipSize); }

    public Vector2 clipSize { get => ownClipSize; set => SetClip(ownClipCenter, ownClipOffset, value); }

    /// <summary>Moves the clip region. Scroll views move their panel in the opposite direction.</summary>
    public Vector2 clipOffset { get => ownClipOffset; set => SetClip(ownClipCenter, value, ownClipSize); }

    private void SetClip(Vector2 center, Vector2 offset, Vector2 size)
    {
        if (center == ownClipCenter && offset == ownClipOffset && size == ownClipSize) return;
        (ownClipCenter, ownClipOffset, ownClipSize) = (center, offset, size);
        onClipMoved?.Invoke(this);
    }

    /// <summary>The clip region in the panel's space.</summary>
    public Rect clipArea
    {
        get
        {
            var corner = ownClipCenter + ownClipOffset - ownClipSize / 2;
            return new Rect(corner.x, corner.y, ownClipSize.x, ownClipSize.y);
        }
    }

    /// <summary>Whether a point in the world is neither clipped by this panel nor by one above.</summary>
    public bool Shows(Vector3 world)
    {
        for (var panel = this; panel != null; panel = panel.panelAbove)
            if (panel.clips && !panel.clipArea.Contains(panel.transform.ToLocal(world))) return false;
        return true;
    }

    // ---- anchors ------------------------------------------------------------------------------------------------

    /// <summary>Determines which edges of the clip region follow other objects.</summary>
    public Anchors anchors
    {
        get
        {
            if (ownAnchors is null) anchors = new Anchors();
            return ownAnchors;
        }
        set
        {
            ownAnchors = value;
            if (isOn) Anchors.Watch(this);
        }
    }

    Anchors IAnchored.anchors => ownAnchors;

    void IAnchored.FollowAnchors()
    {
        var area = clipArea;
        if (ownAnchors.Fit(transform, ref area)) SetClip(area.center - ownClipOffset, ownClipOffset, area.size);
    }
}
