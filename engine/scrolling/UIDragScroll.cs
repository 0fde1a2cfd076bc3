namespace Engine;

/// <summary>Lets the player scroll by dragging this object: what it is told about touches goes on to the scroll view.</summary>
public sealed class UIDragScroll : Component
{
    /// <summary>The nearest one above, unless it is set.</summary>
    [Optional] public UIScrollView scrollView;

    private UIScrollView View => scrollView != null ? scrollView : scrollView = GetAbove<UIScrollView>();

    public void OnPress(bool isDown)
    {
        if (View != null) View.Press(isDown);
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
