namespace Engine;

/// <summary>A shape made at run time: vertices, and a list of triangles for each part.</summary>
public sealed class Mesh : LiveObject
{
    private readonly List<int[]> parts = [];
    private readonly Geometry drawn = new();
    private bool hasNewVertices = true, hasNewTriangles = true;

    /// <summary>Assign the array again after changing its elements.</summary>
    public Vertex[] vertices
    {
        get => drawn.vertices;
        set
        {
            drawn.vertices = value ?? [];
            hasNewVertices = true;
        }
    }

    /// <summary>The number of triangle lists. Each is drawn with the renderer's material of the same index.</summary>
    public int partCount
    {
        get => parts.Count;
        set
        {
            if (parts.Count > value) parts.RemoveRange(value, parts.Count - value);
            while (parts.Count < value) parts.Add([]);
            hasNewTriangles = true;
        }
    }

    public int[] triangles { get => GetTriangles(0); set => SetTriangles(0, value); }

    public int[] GetTriangles(int part) => part < parts.Count ? parts[part] : [];

    public void SetTriangles(int part, int[] indices)
    {
        if (part >= parts.Count) partCount = part + 1;
        parts[part] = indices ?? [];
        hasNewTriangles = true;
    }

    public void Clear()
    {
        vertices = [];
        partCount = 0;
    }

    /// <summary>The smallest box around all vertices.</summary>
    public (Vector3 min, Vector3 max) bounds
    {
        get
        {
            if (vertices.Length == 0) return default;
            Vector3 min = vertices[0].position, max = min;
            foreach (var vertex in vertices)
            {
                var v = vertex.position;
                min = new Vector3(Math.Min(min.x, v.x), Math.Min(min.y, v.y), Math.Min(min.z, v.z));
                max = new Vector3(Math.Max(max.x, v.x), Math.Max(max.y, v.y), Math.Max(max.z, v.z));
            }
            return (min, max);
        }
    }

    internal Geometry geometry
    {
        get
        {
            if (hasNewTriangles) JoinTriangles();
            if (hasNewTriangles || hasNewVertices) drawn.Changed();
            hasNewTriangles = hasNewVertices = false;
            drawn.vertexCount = drawn.vertices.Length;
            return drawn;
        }
    }

    private void JoinTriangles()
    {
        int total = 0;
        foreach (int[] part in parts) total += part.Length;
        if (drawn.indices == null || drawn.indices.Length < total) drawn.indices = new int[total];
        drawn.indexCount = 0;
        foreach (int[] part in parts)
        {
            part.CopyTo(drawn.indices, drawn.indexCount);
            drawn.indexCount += part.Length;
        }
    }

    protected override void OnBuried() => drawn.deviceData?.Dispose();
}
