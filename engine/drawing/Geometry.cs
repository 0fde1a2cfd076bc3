using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector2 uv, Color color, Vector2 uv2 = default)
{
    public Vector3 position = position;

    /// <summary>The point in the texture, from its lower left corner.</summary>
    public Vector2 uv = uv;

    public Vector2 uv2 = uv2;
    public Color color = color;
}

/// <summary>
/// Triangles as the drawing device takes them. Whoever changes the arrays calls <see cref="Changed"/>; what rests is never
/// sent again.
/// </summary>
public sealed class Geometry
{
    public Vertex[] vertices = [];
    public int vertexCount;

    /// <summary>Three for each triangle; null means that the vertices are quads, four for each, going round.</summary>
    public int[] indices;

    public int indexCount;

    public int version { get; private set; }

    public void Changed() => version++;

    /// <summary>What the drawing device keeps for this geometry; disposed with it.</summary>
    public IDisposable deviceData { get; set; }
}
