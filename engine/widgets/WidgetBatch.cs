using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Widgets of a panel that are drawn with one call. With the default shader, a batch can contain images of one texture as well as text, so that a page with
/// both needs only a few batches.
/// </summary>
public sealed class WidgetBatch
{
    internal readonly List<UIWidget> widgets = [];
    internal readonly Geometry geometry = new();
    internal Surface surface;
    internal bool isVisible, isPackingStale;

    /// <summary>Whether some of its widgets have an <see cref="UIWidget.onRender"/> callback.</summary>
    internal bool hasListeners;

    private const string MixedShader = "Unlit/Transparent Colored And Text", Letters = "letters";

    private Material ownMaterial;
    private Texture picture, letters;
    private bool isMixed;
    private int joined;

    /// <summary>The widgets' own material if they have one, else a material that only this batch uses.</summary>
    public Material material { get; private set; }

    public Texture texture => surface.material is not null && surface.texture is not null ? surface.texture : material.mainTexture;

    /// <summary>The render queue. To draw something in front of the batch, use a queue that is higher by one.</summary>
    public int queue { get; internal set; }

    /// <summary>Starts adding widgets again. Those that are added in the same order as before keep their vertices.</summary>
    internal void Begin(in Surface with)
    {
        joined = 0;
        hasListeners = false;
        surface = with;
        picture = letters = null;
        material = with.material is not null ? with.material : ownMaterial ??= new Material("");
    }

    internal void Add(UIWidget widget)
    {
        if (joined == widgets.Count) widgets.Add(widget);
        isPackingStale |= !ReferenceEquals(widgets[joined], widget) || !ReferenceEquals(widget.batch, this) || widget.quads.vertexCount > widget.room;
        widgets[joined++] = widget;
        widget.batch = this;
        hasListeners |= widget.onRender is not null;
        if (widget.isText) letters = widget.surface.texture;
        else picture = widget.surface.texture;
    }

    internal void End()
    {
        if (surface.material is null) Dress();
        if (joined == widgets.Count) return;
        widgets.RemoveRange(joined, widgets.Count - joined);
        isPackingStale = true;
    }

    private void Dress()
    {
        isMixed = picture is not null && letters is not null;
        material.shader = isMixed ? MixedShader : surface.shader ?? UIWidget.DefaultShader;
        material.mainTexture = picture is not null ? picture : letters;
        var second = isMixed ? letters : null;
        if (!ReferenceEquals(material.GetTexture(Letters), second)) material.SetTexture(Letters, second);
    }

    /// <summary>Whether a widget can be added. One with a callback may change the material, so it needs a batch of its own.</summary>
    internal bool CanTake(UIWidget widget, bool mayMix)
    {
        if (surface.material is null && (hasListeners || widget.onRender is not null)) return false;
        if (!mayMix || !surface.isPlain || !widget.surface.isPlain) return surface == widget.surface;
        var own = widget.isText ? letters : picture;
        return own is null || ReferenceEquals(own, widget.surface.texture);
    }

    internal void TellListeners()
    {
        foreach (var widget in widgets)
        {
            try { widget.onRender?.Invoke(material); }
            catch (Exception exception) { Guard.Report(widget, exception); }
        }
    }

    internal void Dispose() => geometry.deviceData?.Dispose();

    /// <summary>Assigns a range of vertices to each widget.</summary>
    internal void Pack()
    {
        isPackingStale = false;
        int count = 0;
        foreach (var widget in widgets)
        {
            widget.firstVertex = count;
            widget.room = RoomFor(widget);
            widget.drawnAlpha = -1;
            count += widget.room;
        }
        if (geometry.vertices.Length < count) geometry.vertices = new Vertex[Math.Max(count, geometry.vertices.Length * 3 / 2)];
        geometry.vertexCount = count;
    }

    /// <summary>
    /// Returns the number of vertices to reserve. Text gets spare ones, because it often changes its length, and would otherwise move all following vertices.
    /// </summary>
    private static int RoomFor(UIWidget widget)
    {
        const int twoLetters = 8, mostSpare = 32;
        int needed = widget.quads.vertexCount;
        if (!widget.isText) return needed;
        needed = (needed + twoLetters - 1) / twoLetters * twoLetters;
        return widget.room >= needed && widget.room <= needed + mostSpare ? widget.room : needed;
    }

    /// <summary>Writes the vertices that have changed since the last call.</summary>
    internal void Write(in Matrix toPanel, float panelAlpha, bool hasPanelMoved)
    {
        bool hasChanged = false;
        isVisible = false;
        foreach (var widget in CollectionsMarshal.AsSpan(widgets))
        {
            float alpha = widget.above is null ? widget.alpha * panelAlpha : widget.AlphaWithin(panelAlpha);
            isVisible |= alpha > 0;
            var transform = widget.place;
            bool isRepainted = alpha != widget.drawnAlpha, hasMoved = hasPanelMoved || transform.moves != widget.drawnMoves;
            if (!isRepainted && !hasMoved && !widget.isOffPixel) continue;

            var at = widget.drawnAt;
            if (hasMoved || widget.isOffPixel)
            {
                widget.drawnMoves = transform.moves;
                ref readonly var toWorld = ref transform.localToWorld;
                at = Placement.Of(toPanel, toWorld);
                if (!hasMoved) at = at.OnPixel(toWorld);
                widget.isOffPixel = hasMoved && widget.isText; // while it moves, text isn't aligned to pixels, which keeps the movement smooth
                if (!isRepainted && at.IsAt(widget.drawnAt)) continue;
            }
            widget.drawnAt = at;
            hasChanged = true;
            if (isRepainted) Paint(widget, alpha);
            else Move(widget);
        }
        if (hasChanged) geometry.Changed();
    }

    private void Move(UIWidget widget)
    {
        var source = Shown(widget, widget.drawnAlpha);
        var target = geometry.vertices.AsSpan(widget.firstVertex, source.Length);
        var at = widget.drawnAt;
        for (int i = 0; i < source.Length; i++) target[i].position = at.Point(source[i].position);
    }

    private void Paint(UIWidget widget, float alpha)
    {
        var source = Shown(widget, alpha);
        var target = geometry.vertices.AsSpan(widget.firstVertex, widget.room);
        var at = widget.drawnAt;
        for (int i = 0; i < source.Length; i++)
        {
            target[i] = source[i];
            target[i].position = at.Point(source[i].position);
            target[i].color.a *= alpha;
        }
        target[source.Length..].Clear();
        if (isMixed && widget.isText)
            foreach (ref var vertex in target) vertex.uv2.x = 1;
        widget.drawnAlpha = alpha;
    }

    /// <summary>
    /// Returns the visible vertices of a widget. An invisible one keeps its range of vertices, but they are empty, so that the device draws no pixels.
    /// </summary>
    private static ReadOnlySpan<Vertex> Shown(UIWidget widget, float alpha) => widget.quads.vertices.AsSpan(0, alpha > 0 ? widget.quads.vertexCount : 0);
}
