/// <summary>Reports a swipe to the left or right, once for each touch.</summary>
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
        var side = pulled < 0 ? onLeft : onRight;
        if (side.count == 0) return;
        Play(SE_Type.SE_SELECT);
        side.Run();
    }
}
