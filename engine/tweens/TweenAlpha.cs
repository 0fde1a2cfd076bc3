namespace Engine;

/// <summary>Fades the object's panel or widget, and everything below.</summary>
public sealed class TweenAlpha : UITween
{
    public float from = 1, to = 1;

    private UIPanel panel;
    private UIWidget widget;

    public float value
    {
        get
        {
            Find();
            return panel != null ? panel.alpha : widget != null ? widget.alpha : 1;
        }
        set
        {
            Find();
            if (panel != null) panel.alpha = value;
            else if (widget != null) widget.alpha = value;
        }
    }

    private void Find()
    {
        if (panel is not null || widget is not null) return;
        panel = Get<UIPanel>();
        widget = Get<UIWidget>();
    }

    protected override void Show(float shaped) => value = from + (to - from) * shaped;
}
