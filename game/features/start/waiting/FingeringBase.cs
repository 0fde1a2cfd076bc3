/// <summary>A round object of the game for waiting times. Objects that were hit fade out.</summary>
public abstract class FingeringBase : Component
{
    public UIWidget sprite;
    public float radius;

    /// <summary>The time in the current state, in seconds.</summary>
    protected float time;

    public abstract bool isSolid { get; }

    public bool IsCollide(FingeringBase other) =>
        isSolid && other.isSolid && (transform.localPosition - other.transform.localPosition).length <= radius + other.radius;

    public abstract void CollideCallback();
}
