/// <summary>Tells, once for each touch, that a finger has pulled to a side.</summary>
public sealed class SidePull : Component
{
    private const float Way = 40;

    public CallbackList onLeft = new(), onRight = new();

    private float pulled;
    private bool isTold;

    public void OnDragStart() => (pulled, isTold) = (0, false);

    public void OnDrag(Vector2 way)
    {
        pulled += way.x;
        if (isTold || Math.Abs(pulled) < Way) return;
        isTold = true;
        (pulled < 0 ? onLeft : onRight).Run();
    }
}
