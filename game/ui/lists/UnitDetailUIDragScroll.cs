/// <summary>
/// Scrolls a text that is too long for its place, within a list that is dragged sideways. The first direction of the finger determines which of the two moves,
/// until the touch ends.
/// </summary>
public sealed class UnitDetailUIDragScroll : Component
{
    public UIScrollView skillPanel;
    public UISprite scrollMessageBar, knob;

    private UIScrollView list, moved;

    /// <summary>If the text fits, all touches go to the list.</summary>
    public void Fit(UILabel text)
    {
        float shown = skillPanel.panel.clipSize.y, whole = Math.Max(1, text.height);
        Get<BoxCollider>().enabled = scrollMessageBar.enabled = knob.enabled = whole > shown;
        knob.height = (int)(scrollMessageBar.height * Math.Min(1, shown / whole));
        skillPanel.ResetPosition();
    }

    public void OnPress(bool isDown)
    {
        if (isDown) (list, moved) = (GetAbove<UIScrollView>(), null);
        skillPanel.Press(isDown);
        if (list != null) list.Press(isDown);
    }

    public void OnDrag()
    {
        var way = Touches.current.totalDelta;
        if (moved == null) moved = Math.Abs(way.x) > Math.Abs(way.y) ? list : skillPanel;
        if (moved != null) moved.Drag();
    }

    public void OnScroll(float steps) => skillPanel.Scroll(steps);

    protected override void OnFrame()
    {
        float shown = Math.Clamp(skillPanel.share.y, 0, 1);
        knob.transform.localPosition = knob.transform.localPosition with { y = -shown * (scrollMessageBar.height - knob.height) };
    }
}
