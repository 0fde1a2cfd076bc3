/// <summary>A cut-in with a slanted lower edge. Its sides can be extended to the edges of the texture.</summary>
[Offered]
public sealed class CutinMesh2 : CutinMeshBase
{
    /// <summary>How far down each side reaches.</summary>
    public float m_CutHeightLeft = 0.9f, m_CutHeightRight = 0.6f;
    public bool m_StretchLeft, m_StretchRight, m_StretchTop;

    protected override (Vertex[] vertices, int[] triangles) Cut()
    {
        Vector2[] points = [new(-Half, Half), new(Half, Half), new(-Half, Half - m_CutHeightLeft * HEIGHT_CUTIN),
            new(Half, Half - m_CutHeightRight * HEIGHT_CUTIN)];
        var uvs = Array.ConvertAll(points, point => UvOf(point.x, point.y));
        var (leftTop, rightTop, leftLow, rightLow) = (uvs[0], uvs[1], uvs[2], uvs[3]);
        float perU = WIDTH_CUTIN / (rightLow.x - leftLow.x), slope = (points[2].y - points[3].y) / WIDTH_CUTIN;
        float slopeOfV = (rightLow.y - leftLow.y) / WIDTH_CUTIN;
        if (m_StretchLeft && leftTop.x > 0)
        {
            float wider = perU * leftTop.x;
            points[0].x -= wider;
            points[2] += new Vector2(-wider, wider * slope);
            uvs[0].x = 0;
            uvs[2] = new(0, leftLow.y - slopeOfV * wider);
        }
        if (m_StretchRight && rightTop.x < 1)
        {
            float wider = perU * (1 - rightTop.x);
            points[1].x += wider;
            points[3] += new Vector2(wider, -wider * slope);
            uvs[1].x = 1;
            uvs[3] = new(1, rightLow.y + slopeOfV * wider);
        }
        if (m_StretchTop && leftTop.y < 1)
        {
            float higher = (1 - leftTop.y) * m_CutHeightLeft * HEIGHT_CUTIN / (leftTop.y - leftLow.y);
            points[0].y += higher;
            points[1].y += higher;
            uvs[0].y = uvs[1].y = 1;
        }
        return (points.Select((point, i) => new Vertex(point, uvs[i], Color.white)).ToArray(), [0, 1, 2, 2, 1, 3]);
    }
}
