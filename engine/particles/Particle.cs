namespace Engine;

/// <summary>One spark, leaf or drop. Whoever emits one by hand sets what matters and leaves the rest.</summary>
public struct Particle()
{
    public Vector3 position, velocity;
    public float size = 1;
    public float lifetime = 1;

    /// <summary>In degrees, and degrees a second.</summary>
    public float rotation, spin;

    public Color color = Color.white;

    internal float age;
}
