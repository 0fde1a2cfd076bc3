using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector2 uv, Color color, Vector2 uv2 = default)
{
    public Vector3 position = position;

    /// <summary>The position in the texture, from its lower left corner.</summary>
    public Vector2 uv = uv;

    public Vector2 uv2 = uv2;
    public Color color = color;
}

/// <summary>
/// Vertices and triangles for the drawing device. Call <see cref="Changed"/> after changing the arrays: unchanged geometry isn't uploaded again.
/// </summary>
public sealed class Geometry
{
    public Vertex[] vertices = [];
    public int vertexCount;

    /// <summary>Three for each triangle. Null if the vertices are quads, with four in a circle for each.</summary>
    public int[] indices;

    public int indexCount;

    public int version { get; private set; }

    public void Changed() => version++;

    /// <summary>The drawing device's data for this geometry; disposed with it.</summary>
    public IDisposable deviceData { get; set; }
}
