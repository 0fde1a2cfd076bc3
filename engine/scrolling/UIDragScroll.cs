namespace Engine;

/// <summary>Lets the player scroll by dragging this object, by forwarding touch events to the scroll view.</summary>
public sealed class UIDragScroll : Component
{
    /// <summary>By default the nearest scroll view above.</summary>
    [Optional] public UIScrollView scrollView;

    /// <summary>Whether only a drag stops the view, but not a touch alone. For arrows that move the view when they are tapped.</summary>
    public bool waitsForDrag;

    private UIScrollView View => scrollView != null ? scrollView : scrollView = GetAbove<UIScrollView>();

    public void OnPress(bool isDown)
    {
        if (View != null && !(isDown && waitsForDrag)) View.Press(isDown);
    }

    public void OnDragStart()
    {
        if (View != null) View.Press(true);
    }

    public void OnDrag()
    {
        if (View != null) View.Drag();
    }

    public void OnScroll(float steps)
    {
        if (View != null) View.Scroll(steps);
    }
}
