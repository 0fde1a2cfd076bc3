/// <summary>
/// Creates the meshes of areas on the field, where y points up. Each vertex has a normal that points out of the area.
/// All shapes except rings are drawn slightly smaller than their real range.
/// </summary>
public static partial class GameUtility
{
    private const int FewestSegments = 32, SegmentLength = 20;

    public static void GetRangePolygon(CircleData circleInfo, float x, float y, out Vector3[] vtxs, out Vector3[] nols, out int[] tris)
    {
        var centre = new Vector3((circleInfo.circleOffsetX + x) * (mirrorWorld ? -1 : 1), circleInfo.circleOffsetY + y);
        switch (circleInfo.type)
        {
            case Box: BoxPolygon(circleInfo, centre, out vtxs, out nols, out tris); break;
            case Cross: CrossPolygon(circleInfo, centre, out vtxs, out nols, out tris); break;
            case Hole: HolePolygon(circleInfo, centre, out vtxs, out nols, out tris); break;
            default: CirclePolygon(circleInfo, centre, out vtxs, out nols, out tris); break;
        }
    }

    /// <summary>Creates a triangle fan. A sector with an angle of 0 has no triangles.</summary>
    public static void CirclePolygon(CircleData circleInfo, Vector3 centre, out Vector3[] vtxs, out Vector3[] nols, out int[] tris)
    {
        float arc = Math.Clamp(circleInfo.param, 0, 360), start = circleInfo.circleAngle - arc * 0.5f;
        var segments = (int)MathF.Ceiling(arc / 360 * Segments(circleInfo.width));
        var radius = Shrunk(circleInfo.width);
        vtxs = new Vector3[segments + 2];
        nols = new Vector3[segments + 2];
        tris = new int[segments * 3];
        vtxs[0] = centre;
        for (var i = 0; i < segments; i++) SetTriangle(tris, i, 0, i + 1, i + 2);
        for (var i = 1; i < vtxs.Length; i++)
        {
            nols[i] = Outwards((start + (i - 1) * arc / Math.Max(1, segments)) * ToRadians);
            vtxs[i] = centre + nols[i] * radius;
        }
    }

    public static void BoxPolygon(CircleData circleInfo, Vector3 centre, out Vector3[] vtxs, out Vector3[] nols, out int[] tris)
    {
        float x = Shrunk(circleInfo.width) * 0.5f, y = Shrunk(circleInfo.param) * 0.5f;
        Place([new(-x, y), new(x, y), new(-x, -y), new(x, -y)], circleInfo.circleAngle, centre, out vtxs, out nols);
        tris = [0, 1, 3, 3, 2, 0];
    }

    public static void CrossPolygon(CircleData circleInfo, Vector3 centre, out Vector3[] vtxs, out Vector3[] nols, out int[] tris)
    {
        float h = Shrunk(Math.Max(circleInfo.width, circleInfo.param)) * 0.5f, t = Shrunk(Math.Min(circleInfo.width, circleInfo.param)) * 0.5f;
        Place(
            [
                new(-t, h), new(t, h), new(-h, t), new(-t, t), new(t, t), new(h, t),
                new(-h, -t), new(-t, -t), new(t, -t), new(h, -t), new(-t, -h), new(t, -h),
            ],
            circleInfo.circleAngle, centre, out vtxs, out nols);
        tris = [0, 1, 4, 4, 3, 0, 2, 3, 7, 7, 6, 2, 3, 4, 8, 8, 7, 3, 4, 5, 9, 9, 8, 4, 7, 8, 11, 11, 10, 7];
    }

    public static void HolePolygon(CircleData circleInfo, Vector3 centre, out Vector3[] vtxs, out Vector3[] nols, out int[] tris)
    {
        int outer = Math.Max(circleInfo.width, circleInfo.param), inner = Math.Min(circleInfo.width, circleInfo.param);
        var segments = Segments(outer);
        vtxs = new Vector3[segments * 2];
        nols = new Vector3[segments * 2];
        tris = new int[segments * 6];
        for (var i = 0; i < segments; i++)
        {
            var outwards = Outwards(2 * MathF.PI * i / segments);
            int here = i * 2, next = (here + 2) % vtxs.Length;
            (vtxs[here], nols[here]) = (centre + outwards * outer, outwards);
            (vtxs[here + 1], nols[here + 1]) = (centre + outwards * inner, -outwards);
            SetTriangle(tris, here, here, next, here + 1);
            SetTriangle(tris, here + 1, next + 1, here + 1, next);
        }
    }

    private static int Segments(int radius) => Math.Max(FewestSegments, (int)(radius * MathF.PI * 2) / SegmentLength);

    private static int Shrunk(int size) => Math.Max(0, size - cCollisionMarginSpace);

    private static Vector3 Outwards(float radians) => VectorRotateRad(new(0, 1), radians);

    private static void SetTriangle(int[] tris, int i, int a, int b, int c) => (tris[i * 3], tris[i * 3 + 1], tris[i * 3 + 2]) = (a, b, c);

    private static void Place(Vector2[] corners, float angle, Vector3 centre, out Vector3[] vtxs, out Vector3[] nols)
    {
        vtxs = Array.ConvertAll(corners, corner => (Vector3)VectorRotate(corner, angle) + centre);
        nols = Array.ConvertAll(corners, corner => (Vector3)VectorRotate(GetNormalize_Lite(corner), angle));
    }

    /// <summary>Returns a direction that depends only on the signs of x and y.</summary>
    public static Vector3 GetNormalize_Lite(Vector3 v)
    {
        if (v.x == 0) return new(0, v.y < 0 ? -1 : 1);
        return new Vector3(Math.Sign(v.x), Math.Sign(v.y)).normalized;
    }
}
