namespace Engine;

/// <summary>Lets the player scroll by dragging this object: what it is told about touches goes on to the scroll view.</summary>
public sealed class UIDragScroll : Component
{
    /// <summary>The nearest one above, unless it is set.</summary>
    [Optional] public UIScrollView scrollView;

    /// <summary>A touch alone doesn't halt the view: it is that of an arrow, which moves it on.</summary>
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
