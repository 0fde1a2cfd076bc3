/// <summary>A round piece of the toy. Whatever was hit fades.</summary>
public abstract class FingeringBase : Component
{
    public UIWidget sprite;
    public float radius;

    /// <summary>Seconds in its present state.</summary>
    protected float time;

    public abstract bool isSolid { get; }

    public bool IsCollide(FingeringBase other) =>
        isSolid && other.isSolid && (transform.localPosition - other.transform.localPosition).length <= radius + other.radius;

    public abstract void CollideCallback();
}
