namespace Engine;

public sealed class TweenPosition : UITween
{
    public Vector3 from, to;

    public Vector3 value { get => transform.localPosition; set => transform.localPosition = value; }

    protected override void Show(float shaped) => value = from + (to - from) * shaped;

    public static TweenPosition Begin(SceneObject target, float duration, Vector3 to)
    {
        var tween = target.GetOrAdd<TweenPosition>();
        (tween.from, tween.to) = (tween.value, to);
        return Begin<TweenPosition>(target, duration);
    }
}
