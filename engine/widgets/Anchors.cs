namespace Engine;

/// <summary>Holds an edge to a place on another object.</summary>
[Serializable]
public sealed class Anchor
{
    /// <summary>Without one, the edge is free.</summary>
    public Transform target;

    /// <summary>From 0 (the target's left or lower edge) to 1 (the right or upper one); 0.5 is its centre.</summary>
    public float relative;

    /// <summary>Added to that, in canvas units.</summary>
    public int absolute;

    public void Set(Transform target, float relative, float absolute)
    {
        this.target = target;
        this.relative = relative;
        this.absolute = (int)Math.Round(absolute);
    }
}

public enum AnchorUpdate { EveryFrame, OnEnabled }

[Serializable]
public sealed class Anchors
{
    public Anchor left = new(), bottom = new(), right = new() { relative = 1 }, top = new() { relative = 1 };
    public AnchorUpdate update;
}
