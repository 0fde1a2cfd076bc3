namespace Engine;

public sealed class TweenScale : UITween
{
    public Vector3 from = Vector3.one, to = Vector3.one;

    public Vector3 value { get => transform.localScale; set => transform.localScale = value; }

    protected override void Show(float shaped) => value = from + (to - from) * shaped;

    public static TweenScale Begin(SceneObject target, float duration, Vector3 to)
    {
        var tween = target.GetOrAdd<TweenScale>();
        (tween.from, tween.to) = (tween.value, to);
        return Begin<TweenScale>(target, duration);
    }
}
