namespace Engine;

/// <summary>The rectangles that make up what a widget shows, in the widget's own space.</summary>
public sealed class Quads
{
    internal Vertex[] vertices = [];
    internal int vertexCount;

    /// <summary>The four corners that were added last.</summary>
    internal Span<Vertex> last => vertices.AsSpan(vertexCount - 4, 4);

    internal void Clear() => vertexCount = 0;

    public void Add(Rect area, Rect uv, Color color) => Add(area, uv, color, color);

    /// <summary>Adds a rectangle that changes its colour from its lower to its upper edge.</summary>
    public void Add(Rect area, Rect uv, Color bottom, Color top)
    {
        var quad = Next();
        quad[0] = new Vertex(new Vector3(area.x, area.y), new Vector2(uv.x, uv.y), bottom);
        quad[1] = new Vertex(new Vector3(area.x, area.yMax), new Vector2(uv.x, uv.yMax), top);
        quad[2] = new Vertex(new Vector3(area.xMax, area.yMax), new Vector2(uv.xMax, uv.yMax), top);
        quad[3] = new Vertex(new Vector3(area.xMax, area.y), new Vector2(uv.xMax, uv.y), bottom);
    }

    /// <summary>Room for one more: the lower left corner, then round by way of the upper left.</summary>
    internal Span<Vertex> Next()
    {
        if (vertexCount == vertices.Length) Array.Resize(ref vertices, Math.Max(4, vertexCount * 2));
        vertexCount += 4;
        return last;
    }
}
