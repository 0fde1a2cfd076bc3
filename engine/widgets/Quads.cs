namespace Engine;

/// <summary>The rectangles that a widget consists of, in the widget's own space.</summary>
public sealed class Quads
{
    internal Vertex[] vertices = [];
    internal int vertexCount;

    /// <summary>The four corners of the rectangle that was added last.</summary>
    internal Span<Vertex> last => vertices.AsSpan(vertexCount - 4, 4);

    internal void Clear() => vertexCount = 0;

    public void Add(Rect area, Rect uv, Color color) => Add(area, uv, color, color);

    /// <summary>Adds a rectangle with a colour gradient from its lower to its upper edge.</summary>
    public void Add(Rect area, Rect uv, Color bottom, Color top)
    {
        var quad = Next();
        quad[0] = new Vertex(new Vector3(area.x, area.y), new Vector2(uv.x, uv.y), bottom);
        quad[1] = new Vertex(new Vector3(area.x, area.yMax), new Vector2(uv.x, uv.yMax), top);
        quad[2] = new Vertex(new Vector3(area.xMax, area.yMax), new Vector2(uv.xMax, uv.yMax), top);
        quad[3] = new Vertex(new Vector3(area.xMax, area.y), new Vector2(uv.xMax, uv.y), bottom);
    }

    /// <summary>Adds a rectangle whose corners the caller has to set, in the order lower left, upper left, upper right, lower right.</summary>
    internal Span<Vertex> Next()
    {
        if (vertexCount == vertices.Length) Array.Resize(ref vertices, Math.Max(4, vertexCount * 2));
        vertexCount += 4;
        return last;
    }
}
