namespace Gimmick;

/// <summary>The area of a trap, which is drawn on the ground together with all others.</summary>
public abstract partial class StatusSupport
{
    private Vector3[] _vtxs = [];
    private int[] _tris = [];

    public void GetPolygonCount(ref int vertices, ref int triangles)
    {
        vertices += _vtxs.Length;
        triangles += _tris.Length;
    }

    public void SetPolygon(ref int vertex, ref int triangle, Vertex[] vertices, int[] triangles)
    {
        if (isUpdateDraw)
        {
            isUpdateDraw = false;
            for (var i = 0; i < _vtxs.Length; i++) vertices[vertex + i] = enabled ? new(_vtxs[i], default, color) : default;
            for (var i = 0; i < _tris.Length; i++) triangles[triangle + i] = vertex + _tris[i];
        }
        vertex += _vtxs.Length;
        triangle += _tris.Length;
    }
}
