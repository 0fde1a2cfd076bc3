/// <summary>Keeps to the lower edge of the screen, but stays where the ground ends in a very tall one.</summary>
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
