namespace Engine;

/// <summary>
/// Something that can be destroyed while others still hold it: a scene object, a component or an asset. Once destroyed it
/// equals null. Only == and != know this: ?., ??, "is null" and comparisons through interfaces don't, so keep off them here.
/// </summary>
public abstract class LiveObject
{
    private string ownName = "";

    /// <summary>Set at the end of the frame in which the object was destroyed.</summary>
    internal bool isGone;

    /// <summary>Set as soon as somebody asks for the object's destruction.</summary>
    internal bool isDoomed;

    internal int rosterPlace;

    public virtual string name { get => ownName; set => ownName = value ?? ""; }

    /// <summary>Destroys an object at the end of this frame, or of the first frame after a number of scaled seconds. Null is fine.</summary>
    public static void Destroy(LiveObject target, float delay = 0)
    {
        if (target == null || target.isDoomed) return;
        if (delay > 0) World.DestroyLater(target, delay);
        else target.Doom();
    }

    /// <summary>Destroys an object before the call returns.</summary>
    public static void DestroyImmediate(LiveObject target)
    {
        if (target == null) return;
        if (!target.isDoomed) target.Doom();
        World.BuryNow(target);
    }

    /// <summary>Marks the object and leaves the rest to the end of the frame.</summary>
    internal virtual void Doom()
    {
        isDoomed = true;
        World.BuryAtFrameEnd(this);
    }

    /// <summary>The end itself: afterwards the object equals null.</summary>
    internal virtual void Bury()
    {
        if (isGone) return;
        isGone = true;
        OnBuried();
    }

    /// <summary>Where an asset lets go of what it holds.</summary>
    protected virtual void OnBuried() { }

    private static bool IsAbsent(LiveObject target) => target is null || target.isGone;

    public static bool operator ==(LiveObject a, LiveObject b) => ReferenceEquals(a, b) || (IsAbsent(a) && IsAbsent(b));
    public static bool operator !=(LiveObject a, LiveObject b) => !(a == b);

    public override bool Equals(object other) => other is LiveObject live ? this == live : other is null && isGone;
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
    public override string ToString() => $"{name} ({GetType().Name})";
}
