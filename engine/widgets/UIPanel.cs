namespace Engine;

public enum RenderQueueMode
{
    /// <summary>Follows the panel below, from 3000.</summary>
    Automatic,

    /// <summary>Its batches take the queues from its first one upwards.</summary>
    StartAt,

    /// <summary>All its batches share one queue, where z decides.</summary>
    Explicit,
}

/// <summary>Draws all widgets below it, up to the next panel, and may cut off what lies outside of a rectangle.</summary>
public partial class UIPanel : Renderer, IAnchored
{
    [Kept] private int ownDepth;
    [Kept] private float ownAlpha = 1;
    [Kept] private RenderQueueMode ownQueueMode;
    [Kept] private int ownStartingQueue = FirstQueue;
    [Kept] private Vector2 ownClipCenter, ownClipOffset, ownClipSize = new(300, 200);
    [Kept] private Anchors ownAnchors;

    /// <summary>Cuts off what lies outside of the clip region.</summary>
    public bool clips;

    /// <summary>How far inwards the edges of the region fade.</summary>
    public Vector2 clipSoftness;

    /// <summary>False shuts the panel and all that lies in it, further panels too: a page that leaves is closed before it has faded.</summary>
    public bool takesTouches = true;

    /// <summary>Hears that the clip region has moved.</summary>
    public Action<UIPanel> onClipMoved;

    /// <summary>Panels of greater depth lie in front; among equals, that of the newer object.</summary>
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

    /// <summary>Its own alpha and that of all widgets and panels above.</summary>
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

    /// <summary>The queue of its first batch. A panel that follows the one below finds its own.</summary>
    public int startingRenderQueue { get => ownStartingQueue; set => ownStartingQueue = value; }

    // ---- the clip region ----------------------------------------------------------------------------------------

    public Vector2 clipCenter { get => ownClipCenter; set => SetClip(value, ownClipOffset, ownClipSize); }

    public Vector2 clipSize { get => ownClipSize; set => SetClip(ownClipCenter, ownClipOffset, value); }

    /// <summary>Moves the region; a scroll view moves its panel the other way.</summary>
    public Vector2 clipOffset { get => ownClipOffset; set => SetClip(ownClipCenter, value, ownClipSize); }

    private void SetClip(Vector2 center, Vector2 offset, Vector2 size)
    {
        if (center == ownClipCenter && offset == ownClipOffset && size == ownClipSize) return;
        (ownClipCenter, ownClipOffset, ownClipSize) = (center, offset, size);
        onClipMoved?.Invoke(this);
    }

    /// <summary>The region, in the panel's space.</summary>
    public Rect clipArea
    {
        get
        {
            var corner = ownClipCenter + ownClipOffset - ownClipSize / 2;
            return new Rect(corner.x, corner.y, ownClipSize.x, ownClipSize.y);
        }
    }

    /// <summary>Whether a point of the world isn't cut off, here or by a panel further up.</summary>
    public bool Shows(Vector3 world)
    {
        for (var panel = this; panel != null; panel = panel.panelAbove)
            if (panel.clips && !panel.clipArea.Contains(panel.transform.ToLocal(world))) return false;
        return true;
    }

    // ---- anchors ------------------------------------------------------------------------------------------------

    /// <summary>Which edges of the clip region follow other objects.</summary>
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
