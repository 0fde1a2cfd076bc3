namespace Engine;

/// <summary>A single particle. When emitting one yourself, set only the fields that matter.</summary>
public struct Particle()
{
    public Vector3 position, velocity;
    public float size = 1;
    public float lifetime = 1;

    /// <summary>In degrees, and degrees per second.</summary>
    public float rotation, spin;

    public Color color = Color.white;

    internal float age;
}
