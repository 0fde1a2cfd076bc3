/// <summary>Can be pulled about, and flies back to its place when it is let go.</summary>
public sealed class HomeDragUnit : Component
{
    /// <summary>Of the way home, in each frame.</summary>
    private const float Spring = 0.25f, Near = 0.1f;

    private Vector3 home, grip;
    private bool isHeld;

    private Vector3 finger => transform.parent.ToLocal(Touches.current.camera.ToWorld(Touches.current.position));

    protected override void OnCreated() => home = transform.localPosition;

    protected override void OnEnabled() => (isHeld, transform.localPosition) = (false, home);

    public void OnPress(bool isDown)
    {
        isHeld = isDown;
        if (isDown) grip = transform.localPosition - finger;
    }

    public void OnDrag() => transform.localPosition = finger + grip;

    protected override void OnFrame()
    {
        if (isHeld || transform.localPosition == home) return;
        var left = home - transform.localPosition;
        transform.localPosition = Math.Abs(left.x) + Math.Abs(left.y) < Near ? home : transform.localPosition + left * Spring;
    }
}
