/// <summary>A finger that shows a movement: it moves to the target, rests, fades out and starts again.</summary>
public class TutorialCursor : Component
{
    private const float Arrival = 0.75f;

    private UISprite finger;
    private Vector3 from, way;
    private float time;

    /// <summary>If both points are the same, the finger stays in place.</summary>
    public void SetCursor(Vector2 from, Vector2 to) => (this.from, way) = (new(from.x, from.y, transform.localPosition.z), to - from);

    protected override void OnCreated() => finger = Get<UISprite>();

    protected override void OnFrame()
    {
        time = (time + Time.unscaledDelta) % 1;
        transform.localPosition = from + way * Math.Min(1, time / Arrival);
        finger.alpha = Math.Min(1, (1 - time) / (1 - Arrival));
    }
}
