namespace Engine;

/// <summary>The area of an object that can be touched, in the object's own space. An object can have several.</summary>
public sealed class BoxCollider : Component
{
    internal static readonly Roster<BoxCollider> on = new();

    public Vector3 center;
    public Vector3 size;

    internal override void SwitchedOn() => on.Add(this);
    internal override void SwitchedOff() => on.Remove(this);

    public bool Contains(Vector3 world)
    {
        var point = transform.worldToLocal.Point(world) - center;
        return Math.Abs(point.x) <= size.x / 2 && Math.Abs(point.y) <= size.y / 2;
    }

    /// <summary>Whether two colliders overlap. For rotated ones, the surrounding upright rectangle counts.</summary>
    public bool Overlaps(BoxCollider other) => bounds.Overlaps(other.bounds);

    private Rect bounds
    {
        get
        {
            ref readonly var place = ref transform.localToWorld;
            Vector2 middle = place.Point(center);
            float width = Math.Abs(place.m00 * size.x) + Math.Abs(place.m01 * size.y), height = Math.Abs(place.m10 * size.x) + Math.Abs(place.m11 * size.y);
            return new Rect(middle.x - width / 2, middle.y - height / 2, width, height);
        }
    }
}
