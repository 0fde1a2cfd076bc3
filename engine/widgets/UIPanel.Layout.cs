using System.Runtime.InteropServices;

namespace Engine;

public partial class UIPanel
{
    private const int FirstQueue = 3000;

    /// <summary>Mixed batches look into two textures for each pixel: not worth it for the large pictures that lie behind all others.</summary>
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

    /// <summary>What was drawn last, from the back to the front.</summary>
    public IReadOnlyList<WidgetBatch> batches => ownBatches;

    /// <summary>The panel that draws an object, switched on or not; null if there is none.</summary>
    public static UIPanel Find(Transform at) => at.sceneObject.GetAbove<UIPanel>();

    /// <summary>The same; where there is none, the topmost object becomes one, on the given layer.</summary>
    public static UIPanel FindOrAdd(Transform at, int layer)
    {
        var found = Find(at);
        if (found != null) return found;
        at.root.sceneObject.layer = layer;
        return at.root.sceneObject.Add<UIPanel>();
    }

    private UIPanel panelAbove => transform.parent is null ? null : Find(transform.parent);

    /// <summary>The alpha that the nearest widget or panel above hands down.</summary>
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

    // ---- who is in it -------------------------------------------------------------------------------------------

    /// <summary>The widget gets a panel with the next layout: until then it may still move in the tree.</summary>
    internal static void Expect(UIWidget widget) => Arriving.Add(widget);

    private static void SeatArrivals()
    {
        for (int i = 0; i < Arriving.Count; i++) // grows when a panel has to be added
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
        sceneObject.TellParentChanged(); // what has been drawn by the panel above is now drawn here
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

    /// <summary>Brings all panels up to date with their widgets. Runs at the end of every frame; what rests costs a glance.</summary>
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
            if (GlyphSheet.version != version) ReshapeAll<UILabel>(); // its characters have moved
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

    /// <summary>Where z decides, widgets change their order by moving.</summary>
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

    /// <summary>Puts neighbours that can be drawn together into one batch.</summary>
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

    /// <summary>The region that holds for this panel: its own, or one further up.</summary>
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
