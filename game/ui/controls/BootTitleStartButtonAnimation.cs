/// <summary>Animates a button: it pops up, pulsates while it waits, grows when it is pressed, and shrinks when it is disabled.</summary>
public sealed class BootTitleStartButtonAnimation : Component
{
    public enum State { Disable, Normal, Pressed }

    /// <summary>The object that is scaled. If none is set, it is the component's own object.</summary>
    [Optional] public Transform tweenTarget;
    [Optional] public UIWidget widgets;
    public BoxCollider startButtonCollider;
    /// <summary>Seconds per pulse.</summary>
    public float loopTime = 2.5f;
    public Vector3 popupScale = Vector3.one * 0.01f, loopScale = Vector3.one * 0.05f, pressedScale = Vector3.one * 1.2f;
    /// <summary>The fraction of the remaining change that is made in each frame.</summary>
    public float duration = 0.2f;

    [NotKept] public State state = State.Normal;

    private Transform target => tweenTarget != null ? tweenTarget : transform;

    [Offered]
    public void Enable()
    {
        state = State.Normal;
        startButtonCollider.enabled = true;
        target.localScale = popupScale;
    }

    [Offered]
    public void Disable()
    {
        state = State.Disable;
        startButtonCollider.enabled = false;
    }

    public void OnPress(bool isPressed)
    {
        if (enabled && state != State.Disable) state = isPressed ? State.Pressed : State.Normal;
    }

    protected override void OnFrame() => target.localScale = Vector3.Lerp(target.localScale, state switch
    {
        State.Disable => popupScale,
        State.Pressed => pressedScale,
        _ => Vector3.one + loopScale * (MathF.Sin(MathF.Tau * (float)(Time.now % loopTime) / loopTime) + 1),
    }, duration);
}
