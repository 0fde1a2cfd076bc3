namespace Engine;

/// <summary>Repeats the items of a scroll view without end: whoever leaves the window on one side comes back on the other.</summary>
public sealed class UIWrapContent : Component
{
    /// <summary>The distance from one item to the next.</summary>
    public float itemSize = 100;

    // The first and the last place that is filled, when the two differ.
    public int minIndex, maxIndex;

    /// <summary>Hears that an item has got another place: the item, its number among the children, and the place's number.</summary>
    public Action<SceneObject, int, int> onInitializeItem;

    private readonly List<Transform> items = [];
    private UIScrollView view;

    protected override void OnStart()
    {
        view = GetAbove<UIScrollView>();
        Arrange();
    }

    /// <summary>Lines up the children afresh, in their order.</summary>
    public void Arrange()
    {
        if (view == null) return;
        items.Clear();
        foreach (var child in transform)
            if (child.sceneObject.isActiveSelf) items.Add(child);
        for (int i = 0; i < items.Count; i++)
        {
            items[i].localPosition = view.canMoveHorizontally ? new Vector3(i * itemSize, 0) : new Vector3(0, -i * itemSize);
            Tell(i);
        }
    }

    protected override void OnAfterFrame()
    {
        if (view == null || items.Count == 0) return;
        view.restrictsWithin = minIndex != maxIndex;
        float length = items.Count * itemSize;
        Vector2 middle = transform.ToLocal(view.transform.ToWorld(view.panel.clipArea.center));
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] == null) continue;
            var place = items[i].localPosition;
            float distance = view.canMoveHorizontally ? place.x - middle.x : place.y - middle.y;
            float shift = -MathF.Round(distance / length) * length;
            if (shift == 0) continue;
            if (view.canMoveHorizontally) place.x += shift;
            else place.y += shift;
            if (minIndex != maxIndex && (Index(place) < minIndex || Index(place) > maxIndex)) continue;
            items[i].localPosition = place;
            view.InvalidateBounds();
            Tell(i);
        }
    }

    private int Index(Vector3 place) => (int)MathF.Round((view.canMoveHorizontally ? place.x : -place.y) / itemSize);

    private void Tell(int item) => onInitializeItem?.Invoke(items[item].sceneObject, item, Index(items[item].localPosition));
}
