namespace Engine;

public sealed class TweenColor : UITween
{
    public Color from = Color.white, to = Color.white;

    private UIWidget widget;

    public Color value
    {
        get => Widget != null ? Widget.color : Color.white;
        set
        {
            if (Widget != null) Widget.color = value;
        }
    }

    private UIWidget Widget => widget is not null ? widget : widget = Get<UIWidget>();

    protected override void Show(float shaped) => value = Color.Lerp(from, to, shaped);

    public static TweenColor Begin(SceneObject target, float duration, Color to)
    {
        var tween = target.GetOrAdd<TweenColor>();
        (tween.from, tween.to) = (tween.value, to);
        return Begin<TweenColor>(target, duration);
    }
}
