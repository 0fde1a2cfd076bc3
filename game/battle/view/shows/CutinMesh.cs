/// <summary>A cut-in whose lower right corner is cut off with a soft edge.</summary>
[Offered]
public sealed class CutinMesh : CutinMeshBase
{
    /// <summary>Where the cut starts, from the left at the bottom and from the top on the right, and how soft its edge is.</summary>
    public float m_CutWidthRatio = 0.2f, m_CutHeightRatio = 0.8f, m_ABlendUV = 0.1f;

    private const int Solid = 5;

    protected override (Vertex[] vertices, int[] triangles) Cut()
    {
        float bottom(float ratio) => ratio * WIDTH_CUTIN - Half;
        float right(float ratio) => Half - ratio * HEIGHT_CUTIN;
        Vector2[] points =
        [
            new(-Half, Half), new(Half, Half), new(-Half, -Half),
            new(bottom(m_CutWidthRatio - m_ABlendUV), -Half), new(Half, right(m_CutHeightRatio - m_ABlendUV)),
            new(bottom(m_CutWidthRatio), -Half), new(Half, right(m_CutHeightRatio)), new(Half, -Half),
        ];
        var vertices = points.Select((point, i) => new Vertex(point, UvOf(point.x, point.y), Color.white.WithAlpha(i < Solid ? 1 : 0))).ToArray();
        return (vertices, [0, 1, 2, 1, 3, 2, 3, 1, 4, 3, 4, 5, 5, 4, 6, 5, 6, 7]);
    }
}
