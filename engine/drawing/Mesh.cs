namespace Engine;

/// <summary>A shape made at run time: vertices, and a list of triangles for each material.</summary>
public sealed class Mesh : LiveObject
{
    private readonly List<int[]> parts = [];
    private readonly Geometry drawn = new();
    private bool isStale = true;

    private Vector3[] ownVertices = [];
    private Vector2[] ownUvs, ownUvs2;
    private Color[] ownColors;

    public Vector3[] vertices { get => ownVertices; set { ownVertices = value ?? []; isStale = true; } }
    public Vector2[] uvs { get => ownUvs; set { ownUvs = value; isStale = true; } }
    public Vector2[] uvs2 { get => ownUvs2; set { ownUvs2 = value; isStale = true; } }
    public Color[] colors { get => ownColors; set { ownColors = value; isStale = true; } }

    /// <summary>The number of lists of triangles, each drawn with the renderer's material of the same place.</summary>
    public int partCount
    {
        get => parts.Count;
        set
        {
            if (parts.Count > value) parts.RemoveRange(value, parts.Count - value);
            while (parts.Count < value) parts.Add([]);
            isStale = true;
        }
    }

    public int[] triangles { get => GetTriangles(0); set => SetTriangles(0, value); }

    public int[] GetTriangles(int part) => part < parts.Count ? parts[part] : [];

    public void SetTriangles(int part, int[] indices)
    {
        if (part >= parts.Count) partCount = part + 1;
        parts[part] = indices ?? [];
        isStale = true;
    }

    public void Clear()
    {
        ownVertices = [];
        ownUvs = ownUvs2 = null;
        ownColors = null;
        parts.Clear();
        isStale = true;
    }

    /// <summary>The smallest box around all vertices.</summary>
    public (Vector3 min, Vector3 max) bounds
    {
        get
        {
            if (ownVertices.Length == 0) return default;
            Vector3 min = ownVertices[0], max = min;
            foreach (var v in ownVertices)
            {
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
            if (isStale) Rebuild();
            return drawn;
        }
    }

    private void Rebuild()
    {
        isStale = false;
        int count = ownVertices.Length;
        if (drawn.vertices.Length < count) drawn.vertices = new Vertex[count];
        drawn.vertexCount = count;
        for (int i = 0; i < count; i++)
            drawn.vertices[i] = new Vertex(
                ownVertices[i],
                ownUvs != null && i < ownUvs.Length ? ownUvs[i] : default,
                ownColors != null && i < ownColors.Length ? ownColors[i] : Color.white,
                ownUvs2 != null && i < ownUvs2.Length ? ownUvs2[i] : default);

        int total = 0;
        foreach (int[] part in parts) total += part.Length;
        if (drawn.indices == null || drawn.indices.Length < total) drawn.indices = new int[total];
        drawn.indexCount = 0;
        foreach (int[] part in parts)
        {
            part.CopyTo(drawn.indices, drawn.indexCount);
            drawn.indexCount += part.Length;
        }
        drawn.Changed();
    }

    protected override void OnBuried() => drawn.deviceData?.Dispose();
}
