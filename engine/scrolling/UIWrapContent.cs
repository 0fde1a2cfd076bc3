namespace Engine;

/// <summary>Repeats the items of a scroll view endlessly: an item that leaves the window on one side returns on the other.</summary>
public sealed class UIWrapContent : Component
{
    /// <summary>The distance between two items.</summary>
    public float itemSize = 100;

    // The first and the last position that is filled. No limit if both are equal.
    public int minIndex, maxIndex;

    /// <summary>Called when an item has moved to another position, with the item, its index among the children, and the index of the position.</summary>
    public Action<SceneObject, int, int> onInitializeItem;

    private readonly List<Transform> items = [];
    private UIScrollView view;

    protected override void OnStart()
    {
        view = GetAbove<UIScrollView>();
        Arrange();
    }

    /// <summary>Arranges the children again, in their order.</summary>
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
