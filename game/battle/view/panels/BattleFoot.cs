/// <summary>Stays at the lower edge of the screen, but not below the end of the ground on a very tall one.</summary>
public class BattleFoot : UIAnchor
{
    private const float GroundEnd = -755;

    protected override void OnAfterFrame()
    {
        base.OnAfterFrame();
        var place = transform.localPosition;
        transform.localPosition = new(place.x, Math.Max(GroundEnd, place.y), place.z);
    }
}
