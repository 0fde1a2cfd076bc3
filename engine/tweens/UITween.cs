namespace Engine;

public enum TweenStyle { Once, Loop, PingPong }

/// <summary>Animates a value between two ends. Enabling it starts the animation. It disables itself at the end, so "enabled" means "still moving".</summary>
public abstract class UITween : Component
{
    public float duration = 1;

    /// <summary>The delay after each start, in seconds.</summary>
    public float delay;

    public TweenStyle style;

    /// <summary>Maps the progress from 0 to 1; linear if null.</summary>
    public Curve curve;

    public bool ignoresTimeScale = true;

    public CallbackList onFinished = new();

    private float wait;
    private bool isFresh = true; // the delay is read in the first step, so that it can still be set after the start
    private int direction = 1;
    private float ownFactor;

    /// <summary>The progress from 0 to 1. Setting it also shows the value.</summary>
    public float factor
    {
        get => ownFactor;
        set
        {
            ownFactor = Math.Clamp(value, 0, 1);
            Apply();
        }
    }

    public bool isForward => direction > 0;

    /// <summary>Starts a tween from its beginning, and adds it to the object if there is none.</summary>
    public static T Begin<T>(SceneObject target, float duration) where T : UITween, new()
    {
        var tween = target.GetOrAdd<T>();
        tween.duration = duration;
        tween.style = TweenStyle.Once;
        tween.ownFactor = 0;
        tween.Play(true);
        return tween;
    }

    public void PlayForward() => Play(true);
    public void PlayReverse() => Play(false);

    public void Play(bool forward)
    {
        direction = forward ? 1 : -1;
        isFresh = true;
        enabled = true;
    }

    /// <summary>Shows the value at the start without starting the animation.</summary>
    public void ResetToBeginning()
    {
        isFresh = true;
        factor = isForward ? 0 : 1;
    }

    /// <summary>Shows the value at a progress that was already mapped by the curve.</summary>
    protected abstract void Show(float shaped);

    private void Apply() => Show(curve is { keys.Length: > 0 } ? curve.At(ownFactor) : ownFactor);

    internal override void SwitchedOn() => isFresh = true;

    protected override void OnFrame()
    {
        if (isFresh) wait = delay;
        isFresh = false;
        float passed = ignoresTimeScale ? Time.unscaledDelta : Time.delta;
        if (wait > 0)
        {
            wait -= passed;
            if (wait > 0) return;
            passed = -wait;
            wait = 0;
        }
        float next = ownFactor + (duration > 0 ? passed / duration : 1) * direction;
        bool isOver = style == TweenStyle.Once && (direction > 0 ? next >= 1 - 1e-5f : next <= 1e-5f);
        if (style == TweenStyle.Loop) next -= MathF.Floor(next);
        else if (style == TweenStyle.PingPong && next is < 0 or > 1)
        {
            next = next < 0 ? -next : 2 - next;
            direction = -direction;
        }
        factor = isOver ? (direction > 0 ? 1 : 0) : next;
        if (!isOver) return;
        enabled = false;
        onFinished.Run();
    }
}
