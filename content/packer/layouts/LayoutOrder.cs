namespace Content;

/// <summary>
/// What a layout leaves out follows from the order of its lines: a later widget lies in front of an earlier one, and an object
/// is on its parent's layer.
/// </summary>
internal sealed class LayoutOrder
{
    private readonly HashSet<Component> withDepth = [];
    private readonly HashSet<SceneObject> withLayer = [];

    public void HasDepth(Component component) => withDepth.Add(component);
    public void HasLayer(SceneObject target) => withLayer.Add(target);

    public void Apply(SceneObject root)
    {
        int panels = 0, widgets = 0;
        Apply(root, root.layer, ref panels, ref widgets);
    }

    private void Apply(SceneObject at, int layer, ref int panels, ref int widgets)
    {
        if (!withLayer.Contains(at)) at.layer = layer;
        int inner = 0;
        bool isPanel = at.Get<UIPanel>() is { } panel;
        if (at.Get<UIPanel>() is { } own) panels = 1 + (own.depth = withDepth.Contains(own) ? own.depth : panels);
        foreach (var widget in at.GetAll<UIWidget>())
        {
            ref int next = ref isPanel ? ref inner : ref widgets;
            next = 1 + (widget.depth = withDepth.Contains(widget) ? widget.depth : next);
        }
        foreach (var child in at.transform) Apply(child.sceneObject, at.layer, ref panels, ref isPanel ? ref inner : ref widgets);
    }
}
