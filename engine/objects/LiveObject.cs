namespace Engine;

/// <summary>
/// An object that can be destroyed while it is still referenced: a scene object, a component or an asset. A destroyed object equals null, but only for the
/// operators == and !=. Don't use ?., ??, "is null" or comparisons through interfaces here: they ignore it.
/// </summary>
public abstract class LiveObject
{
    private string ownName = "";

    /// <summary>Set at the end of the frame in which the object is destroyed.</summary>
    internal bool isGone;

    /// <summary>Set as soon as the object's destruction is requested.</summary>
    internal bool isDoomed;

    internal int rosterPlace;

    public virtual string name { get => ownName; set => ownName = value ?? ""; }

    /// <summary>Destroys an object at the end of this frame, or after a delay in scaled seconds. The object may be null.</summary>
    public static void Destroy(LiveObject target, float delay = 0)
    {
        if (target == null || target.isDoomed) return;
        if (delay > 0) World.DestroyLater(target, delay);
        else target.Doom();
    }

    /// <summary>Destroys an object at once.</summary>
    public static void DestroyImmediate(LiveObject target)
    {
        if (target == null) return;
        if (!target.isDoomed) target.Doom();
        World.BuryNow(target);
    }

    /// <summary>Marks the object, so that it is destroyed at the end of the frame.</summary>
    internal virtual void Doom()
    {
        isDoomed = true;
        World.BuryAtFrameEnd(this);
    }

    /// <summary>Destroys the object: afterwards it equals null.</summary>
    internal virtual void Bury()
    {
        if (isGone) return;
        isGone = true;
        OnBuried();
    }

    /// <summary>Called when an asset is destroyed, to release its resources.</summary>
    protected virtual void OnBuried() { }

    private static bool IsAbsent(LiveObject target) => target is null || target.isGone;

    public static bool operator ==(LiveObject a, LiveObject b) => ReferenceEquals(a, b) || (IsAbsent(a) && IsAbsent(b));
    public static bool operator !=(LiveObject a, LiveObject b) => !(a == b);

    public override bool Equals(object other) => other is LiveObject live ? this == live : other is null && isGone;
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
    public override string ToString() => $"{name} ({GetType().Name})";
}
