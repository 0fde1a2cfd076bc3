/// <summary>A button that pops up, breathes while it waits, grows under a finger and shrinks away when it is switched off.</summary>
public sealed class BootTitleStartButtonAnimation : Component
{
    public enum State { Disable, Normal, Pressed }

    /// <summary>What grows and shrinks; its own object unless another is named.</summary>
    [Optional] public Transform tweenTarget;
    [Optional] public UIWidget widgets;
    public BoxCollider startButtonCollider;
    /// <summary>Seconds of a breath.</summary>
    public float loopTime = 2.5f;
    public Vector3 popupScale = Vector3.one * 0.01f, loopScale = Vector3.one * 0.05f, pressedScale = Vector3.one * 1.2f;
    /// <summary>The share of the way in a frame.</summary>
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
