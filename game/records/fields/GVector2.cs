namespace Gimmick;

/// <summary>A point that is stored with a field effect.</summary>
public class GVector2
{
    public float x, y;

    public GVector2() { }

    public GVector2(float x, float y)
    {
        this.x = x;
        this.y = y;
    }

    public static implicit operator Vector2(GVector2 point) => new(point.x, point.y);
    public static implicit operator Vector3(GVector2 point) => new(point.x, point.y, 0);
    public static implicit operator GVector2(Vector2 point) => new(point.x, point.y);
    public static implicit operator GVector2(Vector3 point) => new(point.x, point.y);

    public GVector2 FlipY() => new(x, -y);

    public GVector2 Clone() => new(x, y);
}
