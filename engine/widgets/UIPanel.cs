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
public class UIPanel : Renderer
{
    private readonly List<WidgetBatch> ownBatches = [];

    [Kept] private int ownDepth;
    [Kept] private float ownAlpha = 1;
    [Kept] private RenderQueueMode ownQueueMode;
    [Kept] private int ownStartingQueue = 3000;
    [Kept] private bool ownClips;
    [Kept] private Vector2 ownClipCenter, ownClipOffset, ownClipSize = new(300, 200), ownClipSoftness;
    [Kept] private Anchors ownAnchors;

    /// <summary>Hears that the clip region has moved.</summary>
    public Action<UIPanel> onClipMoved;

    /// <summary>Panels of greater depth lie in front.</summary>
    public int depth { get => ownDepth; set => ownDepth = value; }

    public float alpha { get => ownAlpha; set => ownAlpha = Math.Clamp(value, 0, 1); }

    /// <summary>Its own alpha and that of all widgets and panels above.</summary>
    public float finalAlpha => ownAlpha;

    public RenderQueueMode renderQueueMode { get => ownQueueMode; set => ownQueueMode = value; }

    /// <summary>The queue of its first batch.</summary>
    public int startingRenderQueue { get => ownStartingQueue; set => ownStartingQueue = value; }

    /// <summary>Cuts off what lies outside of the clip region.</summary>
    public bool clips { get => ownClips; set => ownClips = value; }

    public Vector2 clipCenter { get => ownClipCenter; set => ownClipCenter = value; }
    public Vector2 clipSize { get => ownClipSize; set => ownClipSize = value; }

    /// <summary>Moves the region; a scroll view moves its panel the other way.</summary>
    public Vector2 clipOffset { get => ownClipOffset; set => ownClipOffset = value; }

    /// <summary>How far inwards the edges fade.</summary>
    public Vector2 clipSoftness { get => ownClipSoftness; set => ownClipSoftness = value; }

    /// <summary>The region, in the panel's space.</summary>
    public Rect clipArea => new(ownClipCenter.x + ownClipOffset.x - ownClipSize.x / 2, ownClipCenter.y + ownClipOffset.y - ownClipSize.y / 2, ownClipSize.x, ownClipSize.y);

    public Anchors anchors { get => ownAnchors ??= new Anchors(); set => ownAnchors = value; }

    /// <summary>What was drawn last, from the back to the front.</summary>
    public IReadOnlyList<WidgetBatch> batches => ownBatches;

    /// <summary>The panel that draws an object; null if there is none.</summary>
    public static UIPanel Find(Transform at) => at.sceneObject.GetAbove<UIPanel>();

    internal static void LayoutAll() { }

    protected internal override void Draw(DrawList list) { }
}
