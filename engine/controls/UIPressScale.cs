namespace Engine;

/// <summary>Makes an object smaller while it is pressed.</summary>
public sealed class UIPressScale : Component
{
    /// <summary>The object that shrinks; by default the component's own.</summary>
    [Optional] public Transform target;

    public Vector3 pressed = new(0.9f, 0.9f, 0.9f);
    public float duration = 0.1f;

    private Vector3? resting;

    public void OnPress(bool isDown)
    {
        if (!isActiveAndEnabled) return;
        if (target == null) target = transform;
        resting ??= target.localScale;
        TweenScale.Begin(target.sceneObject, duration, isDown ? resting.Value * pressed : resting.Value);
    }

    protected override void OnDisabled()
    {
        if (resting == null || target == null) return;
        var tween = target.Get<TweenScale>();
        if (tween != null) tween.enabled = false;
        target.localScale = resting.Value;
    }
}
