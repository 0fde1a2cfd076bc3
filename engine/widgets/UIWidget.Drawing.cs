namespace Engine;

public partial class UIWidget
{
    internal const string DefaultShader = "Unlit/Transparent Colored";

    /// <summary>The panel that has the widget in its list.</summary>
    internal UIPanel home;

    internal int seat;
    internal Transform place;
    internal WidgetBatch batch;

    /// <summary>The nearest widget above within the same panel. Its alpha also applies to this one.</summary>
    internal UIWidget above;

    internal readonly Quads quads = new();
    internal Surface surface;
    internal bool isShapeStale;

    // The vertices that the widget has in its batch, and the state for which they were last written.
    internal int firstVertex, room;
    internal int drawnMoves;
    internal float drawnAlpha, drawnZ;
    internal Placement drawnAt;
    internal bool isOffPixel;

    private Action<Material> ownOnRender;

    /// <summary>Called each time the widget is drawn, with its material, and may change the material's parameters.</summary>
    public Action<Material> onRender
    {
        get => ownOnRender;
        set
        {
            ownOnRender = value;
            if (home is not null) home.isOrderStale = true;
        }
    }

    /// <summary>The panel that draws the widget. It can be set to another one, until the widget gets a new parent.</summary>
    public UIPanel panel
    {
        get => home is not null ? home : UIPanel.Find(transform);
        set
        {
            LeavePanel();
            if (value != null && isOn) value.Take(this);
        }
    }

    /// <summary>The alpha with which the widget is drawn: its own, multiplied by that of all widgets and panels above.</summary>
    public float finalAlpha
    {
        get
        {
            var own = sceneObject.Get<UIPanel>();
            return ownColor.a * (own is not null ? own.finalAlpha : UIPanel.AlphaAbove(transform));
        }
    }

    /// <summary>The sort key within a panel, from back to front: by depth, then by age.</summary>
    internal long order => ((long)ownDepth << 32) + serial;

    internal void FindAbove()
    {
        above = null;
        for (var at = transform; above is null && at != home.transform && at.parent is not null; at = at.parent)
            above = at.parent.sceneObject.Get<UIWidget>();
    }

    internal float AlphaWithin(float panelAlpha)
    {
        float all = ownColor.a * panelAlpha;
        for (var at = above; at is not null; at = at.above) all *= at.ownColor.a;
        return all;
    }

    /// <summary>Updates the widget's geometry, and optionally that of all widgets below.</summary>
    public void Invalidate(bool withChildren = false)
    {
        Reshape();
        if (!withChildren) return;
        foreach (var widget in sceneObject.GetAllBelow<UIWidget>()) widget.Reshape();
    }

    /// <summary>Marks the widget's geometry as outdated.</summary>
    protected internal virtual void Reshape()
    {
        isShapeStale = true;
        if (home is not null) home.hasStaleShapes = true;
    }

    /// <summary>Sets a field that affects the look. Does nothing if the value stays the same.</summary>
    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Reshape();
    }

    /// <summary>Returns the texture and material of the widget, or default if it shows nothing.</summary>
    internal virtual Surface FindSurface() => default;

    /// <summary>Whether the widget shows text, which is drawn from the glyph sheet and aligned to whole pixels while it doesn't move.</summary>
    internal virtual bool isText => false;

    /// <summary>Adds the widget's geometry in its own space, without its <see cref="finalAlpha"/>.</summary>
    protected internal virtual void Fill(Quads target) { }

    internal void RefreshShape()
    {
        isShapeStale = false;
        Settle();
        if (resizesCollider) ResizeCollider();
        var found = FindSurface();
        quads.Clear();
        if (!found.isNothing) FillSafely();
        if (found != surface || quads.vertexCount > 0 != room > 0) home.isOrderStale = true;
        else if (quads.vertexCount > room) home.isPackingStale = batch.isPackingStale = true;
        surface = found;
        drawnAlpha = -1; // no valid alpha, so that all vertices are written again
    }

    /// <summary>If a widget throws an exception, it isn't shown. The others aren't affected.</summary>
    private void FillSafely()
    {
        try { Fill(quads); }
        catch (Exception exception)
        {
            quads.Clear();
            Guard.Report(this, exception);
        }
    }

    private void ResizeCollider()
    {
        var collider = sceneObject.Get<BoxCollider>();
        if (collider is null) return;
        var area = localArea;
        collider.center = new Vector3(area.center.x, area.center.y, collider.center.z);
        collider.size = new Vector3(area.width, area.height, collider.size.z);
    }

    // ---- life cycle ---------------------------------------------------------------------------------------------

    internal override void SwitchedOn()
    {
        UIPanel.Expect(this);
        if (ownAnchors is not null) Anchors.Watch(this);
    }

    internal override void SwitchedOff() => LeavePanel();

    internal override void ParentChanged()
    {
        if (!isOn) return;
        LeavePanel();
        UIPanel.Expect(this);
    }

    internal void LeavePanel()
    {
        home?.Drop(this);
        home = null;
        above = null;
        room = 0;
    }
}

/// <summary>The texture and material of a widget. Widgets with the same surface can share a batch.</summary>
internal readonly record struct Surface(Texture texture, Material material = null, string shader = null)
{
    public bool isNothing => texture is null && material is null;

    /// <summary>Whether the default shader is used. Then images of one texture and text can share a batch.</summary>
    public bool isPlain => material is null && shader is null;
}
