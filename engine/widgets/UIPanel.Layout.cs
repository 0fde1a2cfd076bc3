using System.Runtime.InteropServices;

namespace Engine;

public partial class UIPanel
{
    private const int FirstQueue = 3000;

    /// <summary>
    /// The number of batches, counted from the back, that don't mix images and text. Mixed batches read two textures per pixel, which is too slow for large
    /// backgrounds.
    /// </summary>
    private const int UnmixedBatches = 8;

    private static readonly List<UIPanel> Panels = [];
    private static readonly List<UIWidget> Arriving = [];
    private static bool arePanelsUnsorted;
    private static int seenAtlasChanges;

    private readonly List<UIWidget> widgets = [];
    private readonly List<WidgetBatch> ownBatches = [];
    private readonly ClipRegion region = new();

    internal bool hasStaleShapes, isOrderStale, isPackingStale;
    private bool hasNewFamilies;
    private int drawnMoves;

    /// <summary>The batches as last drawn, from back to front.</summary>
    public IReadOnlyList<WidgetBatch> batches => ownBatches;

    /// <summary>Returns the panel that draws an object, even if it is disabled; null if there is none.</summary>
    public static UIPanel Find(Transform at) => at.sceneObject.GetAbove<UIPanel>();

    /// <summary>Like <see cref="Find"/>, but if there is no panel, adds one to the topmost object and sets that object's layer.</summary>
    public static UIPanel FindOrAdd(Transform at, int layer)
    {
        var found = Find(at);
        if (found != null) return found;
        at.root.sceneObject.layer = layer;
        return at.root.sceneObject.Add<UIPanel>();
    }

    private UIPanel panelAbove => transform.parent is null ? null : Find(transform.parent);

    /// <summary>Returns the final alpha of the nearest widget or panel above.</summary>
    internal static float AlphaAbove(Transform of)
    {
        for (var at = of.parent; at is not null; at = at.parent)
        {
            var widget = at.sceneObject.Get<UIWidget>();
            if (widget is not null) return widget.finalAlpha;
            var panel = at.sceneObject.Get<UIPanel>();
            if (panel is not null) return panel.finalAlpha;
        }
        return 1;
    }

    // ---- widgets ------------------------------------------------------------------------------------------------

    /// <summary>Assigns the widget to a panel in the next layout, because it may still be moved in the tree until then.</summary>
    internal static void Expect(UIWidget widget) => Arriving.Add(widget);

    private static void SeatArrivals()
    {
        for (int i = 0; i < Arriving.Count; i++) // the list grows if a panel has to be added
        {
            var widget = Arriving[i];
            if (widget.isOn && widget.home is null) FindOrAdd(widget.transform, widget.sceneObject.layer).Take(widget);
        }
        Arriving.Clear();
    }

    internal void Take(UIWidget widget)
    {
        widget.home = this;
        widget.place = widget.transform;
        widget.seat = widgets.Count;
        widget.isShapeStale = hasStaleShapes = true;
        widgets.Add(widget);
        widget.FindAbove();
        if (widget.transform.childCount > 0) hasNewFamilies = true;
    }

    internal void Drop(UIWidget widget)
    {
        widgets[widget.seat] = null;
        isOrderStale = true;
        if (widget.transform.childCount > 0) hasNewFamilies = true;
    }

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        Panels.Add(this);
        arePanelsUnsorted = true;
        if (ownAnchors is not null) Anchors.Watch(this);
        sceneObject.TellParentChanged(); // widgets below were drawn by the panel above until now
    }

    internal override void SwitchedOff()
    {
        base.SwitchedOff();
        Panels.Remove(this);
    }

    internal override void Bury()
    {
        if (isGone) return;
        base.Bury();
        foreach (var widget in widgets.ToArray()) widget?.ParentChanged();
        foreach (var batch in ownBatches) batch.Dispose();
    }

    // ---- layout -------------------------------------------------------------------------------------------------

    /// <summary>Updates all panels after changes of their widgets, at the end of every frame. Unchanged panels take almost no time.</summary>
    internal static void LayoutAll()
    {
        if (seenAtlasChanges != UIAtlas.changes) ReshapeAll<UISprite>();
        seenAtlasChanges = UIAtlas.changes;
        Anchors.UpdateAll();
        SeatArrivals();
        if (arePanelsUnsorted) Sort();
        if (UIRoot.Rescale()) ReshapeAll<UILabel>();
        int version;
        do
        {
            version = GlyphSheet.version;
            foreach (var panel in Panels) panel.Layout();
            if (GlyphSheet.version != version) ReshapeAll<UILabel>(); // the positions of its glyphs have changed
        } while (GlyphSheet.version != version);
        GlyphSheet.Collect();
        int next = FirstQueue;
        foreach (var panel in Panels) panel.SetQueues(ref next);
    }

    private static void ReshapeAll<T>() where T : UIWidget
    {
        foreach (var panel in Panels)
            foreach (var widget in panel.widgets)
                if (widget is T) widget.Reshape();
    }

    private static void Sort()
    {
        arePanelsUnsorted = false;
        Panels.Sort(static (a, b) => a.ownDepth == b.ownDepth ? a.sceneObject.age.CompareTo(b.sceneObject.age) : a.ownDepth.CompareTo(b.ownDepth));
    }

    private void Layout()
    {
        if (hasNewFamilies) FindFamilies();
        if (hasStaleShapes) RefreshShapes();
        if (ownQueueMode == RenderQueueMode.Explicit) WatchDepths();
        if (isOrderStale) Order();
        if (isPackingStale) Pack();
        float alpha = finalAlpha;
        bool hasMoved = drawnMoves != transform.moves;
        drawnMoves = transform.moves;
        ref readonly var toPanel = ref transform.worldToLocal;
        foreach (var batch in CollectionsMarshal.AsSpan(ownBatches)) batch.Write(toPanel, alpha, hasMoved);
    }

    private void FindFamilies()
    {
        hasNewFamilies = false;
        foreach (var widget in widgets) widget?.FindAbove();
    }

    private void RefreshShapes()
    {
        hasStaleShapes = false;
        foreach (var widget in widgets)
            if (widget is not null && widget.isShapeStale) widget.RefreshShape();
    }

    /// <summary>In explicit mode the order depends on z, so widgets that move may have to be sorted again.</summary>
    private void WatchDepths()
    {
        foreach (var widget in widgets)
        {
            if (widget is null) continue;
            float z = widget.place.localToWorld.m23;
            if (z == widget.drawnZ) continue;
            widget.drawnZ = z;
            isOrderStale = true;
        }
    }

    private void Pack()
    {
        isPackingStale = false;
        foreach (var batch in ownBatches)
            if (batch.isPackingStale) batch.Pack();
    }

    // ---- order --------------------------------------------------------------------------------------------------

    private void Order()
    {
        isOrderStale = false;
        isPackingStale = true;
        widgets.RemoveAll(static widget => widget is null);
        bool isByZ = ownQueueMode == RenderQueueMode.Explicit, isSorted = true;
        long last = long.MinValue;
        foreach (var widget in widgets)
        {
            long order = widget.order;
            isSorted &= order >= last;
            last = order;
        }
        if (isByZ) widgets.Sort(static (a, b) => a.drawnZ == b.drawnZ ? a.order.CompareTo(b.order) : b.drawnZ.CompareTo(a.drawnZ));
        else if (!isSorted) widgets.Sort(static (a, b) => a.order.CompareTo(b.order));
        Join(isByZ);
    }

    /// <summary>Combines neighbouring widgets into batches where possible.</summary>
    private void Join(bool isByZ)
    {
        int count = 0;
        float z = 0;
        for (int i = 0; i < widgets.Count; i++)
        {
            var widget = widgets[i];
            widget.seat = i;
            if (widget.quads.vertexCount == 0)
            {
                widget.batch = null;
                widget.room = 0;
                continue;
            }
            if (count == 0 || (isByZ && z != widget.drawnZ) || !ownBatches[count - 1].CanTake(widget, mayMix: count > UnmixedBatches))
            {
                if (count == ownBatches.Count) ownBatches.Add(new WidgetBatch());
                ownBatches[count++].Begin(widget.surface);
            }
            ownBatches[count - 1].Add(widget);
            z = widget.drawnZ;
        }
        for (int i = count; i < ownBatches.Count; i++) ownBatches[i].Dispose();
        ownBatches.RemoveRange(count, ownBatches.Count - count);
        foreach (var batch in ownBatches) batch.End();
    }

    // ---- drawing ------------------------------------------------------------------------------------------------

    private void SetQueues(ref int next)
    {
        if (ownQueueMode == RenderQueueMode.Automatic) ownStartingQueue = next;
        int queue = ownStartingQueue;
        foreach (var batch in ownBatches)
        {
            batch.queue = queue;
            if (ownQueueMode != RenderQueueMode.Explicit) queue++;
        }
        next = Math.Max(next, ownQueueMode == RenderQueueMode.Explicit ? queue + 1 : queue);
    }

    protected internal override void Draw(DrawList list)
    {
        var clip = FindRegion();
        ref readonly var place = ref transform.localToWorld;
        foreach (var batch in ownBatches)
        {
            if (!batch.isVisible || batch.material == null || (batch.texture == null && batch.surface.material is null)) continue;
            if (batch.hasListeners) batch.TellListeners();
            list.Add(new Batch
            {
                geometry = batch.geometry, indexCount = batch.geometry.vertexCount / 4 * 6, material = batch.material, texture = batch.texture,
                place = place, clip = clip, sortingOrder = sortingOrder, queue = batch.queue,
                z = ownQueueMode == RenderQueueMode.Explicit ? batch.widgets[0].drawnZ : place.m23,
            });
        }
    }

    /// <summary>Returns the clip region of this panel, or of the nearest one above that clips. Null if there is none.</summary>
    internal ClipRegion FindRegion()
    {
        var above = panelAbove;
        var outer = above == null ? null : above.FindRegion();
        if (!clips) return outer;
        region.worldToPanel = transform.worldToLocal;
        region.center = ownClipCenter + ownClipOffset;
        region.size = ownClipSize;
        region.softness = clipSoftness;
        region.outer = outer;
        return region;
    }
}
