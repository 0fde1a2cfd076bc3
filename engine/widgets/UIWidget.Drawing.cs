namespace Engine;

public partial class UIWidget
{
    internal const string DefaultShader = "Unlit/Transparent Colored";

    /// <summary>The panel whose list it is in.</summary>
    internal UIPanel home;

    internal int seat;
    internal Transform place;
    internal WidgetBatch batch;

    /// <summary>The nearest widget above in the same panel, whose alpha holds here too.</summary>
    internal UIWidget above;

    internal readonly Quads quads = new();
    internal Surface surface;
    internal bool isShapeStale;

    // What the panel last wrote for it into the batch's vertices.
    internal int firstVertex, room;
    internal int drawnMoves;
    internal float drawnAlpha, drawnZ;
    internal Placement drawnAt;
    internal bool isOffPixel;

    private Action<Material> ownOnRender;

    /// <summary>Hears, each time the widget is drawn, the material that it is drawn with, and may set values on it.</summary>
    public Action<Material> onRender
    {
        get => ownOnRender;
        set
        {
            ownOnRender = value;
            if (home is not null) home.isOrderStale = true;
        }
    }

    /// <summary>The panel that draws the widget. It may be given to another one, until it next moves in the tree.</summary>
    public UIPanel panel
    {
        get => home is not null ? home : UIPanel.Find(transform);
        set
        {
            LeavePanel();
            if (value != null && isOn) value.Take(this);
        }
    }

    /// <summary>The alpha that it is drawn with: its own and that of all widgets and panels above.</summary>
    public float finalAlpha
    {
        get
        {
            var own = sceneObject.Get<UIPanel>();
            return ownColor.a * (own is not null ? own.finalAlpha : UIPanel.AlphaAbove(transform));
        }
    }

    /// <summary>Sorts the widgets of a panel from the back to the front: by depth, then by age.</summary>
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

    /// <summary>Draws the widget anew, and everything below it if asked to.</summary>
    public void Invalidate(bool withChildren = false)
    {
        Reshape();
        if (!withChildren) return;
        foreach (var widget in sceneObject.GetAllBelow<UIWidget>()) widget.Reshape();
    }

    /// <summary>Says that the widget has to be drawn anew.</summary>
    protected internal virtual void Reshape()
    {
        isShapeStale = true;
        if (home is not null) home.hasStaleShapes = true;
    }

    /// <summary>Sets a field that shows; one that is set to what it is costs nothing.</summary>
    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Reshape();
    }

    /// <summary>What the widget is drawn with; nothing for a widget that shows nothing.</summary>
    internal virtual Surface FindSurface() => default;

    /// <summary>Text is drawn from the sheet of characters, and lies on whole pixels while it rests.</summary>
    internal virtual bool isText => false;

    /// <summary>Adds what the widget shows, in its own space and without its <see cref="finalAlpha"/>.</summary>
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
        drawnAlpha = -1; // unlike any other, so that all is written anew
    }

    /// <summary>A widget that fails shows nothing; the others go on.</summary>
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

    // ---- coming and going ---------------------------------------------------------------------------------------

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

/// <summary>What a widget is drawn with. Widgets with the same surface can share a batch.</summary>
internal readonly record struct Surface(Texture texture, Material material = null, string shader = null)
{
    public bool isNothing => texture is null && material is null;

    /// <summary>Drawn as it is: pictures of one texture and text can share a batch then.</summary>
    public bool isPlain => material is null && shader is null;
}
