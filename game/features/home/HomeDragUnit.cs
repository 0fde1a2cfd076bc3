/// <summary>An object that can be dragged, and returns to its place when it is released.</summary>
public sealed class HomeDragUnit : Component
{
    public enum Phase { None, Drag, Drop }

    /// <summary>The part of the distance that is covered in each frame, and the distance at which the object has arrived.</summary>
    private const float Spring = 0.25f, Near = 0.1f;

    private Vector3 home, grip;
    private Phase phase;

    private Vector3 finger => transform.parent.ToLocal(Touches.current.camera.ToWorld(Touches.current.position));

    public bool IsPhase(Phase phase) => this.phase == phase;

    public void SetPhase(Phase phase) => this.phase = phase;

    /// <summary>Stops the object where it is.</summary>
    public void ResetPhase() => SetPhase(Phase.None);

    protected override void OnCreated() => home = transform.localPosition;

    protected override void OnEnabled()
    {
        ResetPhase();
        transform.localPosition = home;
    }

    public void OnPress(bool isDown)
    {
        SetPhase(isDown ? Phase.Drag : Phase.Drop);
        if (isDown) grip = transform.localPosition - finger;
    }

    public void OnDrag() => transform.localPosition = finger + grip;

    protected override void OnFrame()
    {
        if (!IsPhase(Phase.Drop)) return;
        var left = home - transform.localPosition;
        bool isHome = Math.Abs(left.x) + Math.Abs(left.y) < Near;
        transform.localPosition = isHome ? home : transform.localPosition + left * Spring;
        if (isHome) ResetPhase();
    }
}
