/// <summary>The mesh of the line: a ribbon along a smooth curve, and a square for each splash.</summary>
public partial class SumiLine
{
    private const int Samples = 53;

    private Mesh mesh;
    private Material material;
    private readonly Vertex[] ribbon = new Vertex[2 * Samples];

    /// <summary>How often the ink's texture repeats along the line.</summary>
    [Offered]
    public float sumiScale
    {
        set
        {
            if (material != null) material.textureScale = new(value, 1);
        }
    }

    private void CreateSumiMesh()
    {
        var drawn = sceneObject.GetOrAdd<MeshRenderer>();
        drawn.mesh = mesh = new() { name = "ink" };
        drawn.material = material = new("Custom/SumiLine") { mainTexture = sumiTexture };
        transform.localScale = new(transform.localScale.x < 0 ? -1 : 1, 1, 1);
        pool.Add(this);
    }

    private void UpdateMesh()
    {
        if (isUpdatedControll) UpdateSumiLine();
        isUpdatedControll = false;
        UpdateSumiLineColor();
        var vertices = new List<Vertex>(ribbon);
        var triangles = new List<int>();
        if (historyControll.Count() > 0)
        {
            for (var i = 0; i < ribbon.Length - 2; i += 2) triangles.AddRange([i + 1, i + 3, i, i + 2, i, i + 3]);
        }
        UpdateSumiSplashMesh(vertices, triangles);
        mesh.vertices = [.. vertices];
        mesh.triangles = [.. triangles];
    }

    private void UpdateSumiSplashMesh(List<Vertex> vertices, List<int> triangles)
    {
        const float Cell = 1f / SplashKinds;
        for (var i = 0; i < historySplash.Count(); i++)
        {
            var (splash, first) = (historySplash.Head(i), vertices.Count);
            var angle = splash.degree * MathF.PI / 180;
            var middle = splash.position + splash.length * new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            foreach (var (x, y) in new[] { (0, 0), (1, 0), (0, 1), (1, 1) })
            {
                var corner = middle + TransformSplash((2 * x - 1) * splash.radius, (2 * y - 1) * splash.radius, angle);
                vertices.Add(new(corner, new((splash.type + x) * Cell, y * Cell), splash.color * sumiColor));
            }
            triangles.AddRange([first + 1, first + 3, first, first + 2, first, first + 3]);
        }
    }

    /// <summary>Fades the ribbon in at its newest end and out towards its oldest.</summary>
    private void UpdateSumiLineColor()
    {
        const int Swelling = 31;
        var color = tint * sumiColor;
        for (var i = 0; i < ribbon.Length; i++)
        {
            var share = i < Swelling ? (float)i / Swelling : i < Samples ? 1 : (float)(ribbon.Length - i) / Samples;
            ribbon[i].color = new(color.r, color.g, color.b, color.a * share);
        }
    }

    // ---- the ribbon ---------------------------------------------------------------------------------------------

    private enum Side { None, Right, Left }

    private void UpdateSumiLine()
    {
        var newestFirst = Enumerable.Range(0, historyControll.Count()).Select(i => historyControll.Tail(-i)).ToList();
        var curve = new BSpline(newestFirst);
        UpdateSumiLineMesh([.. Enumerable.Range(0, Samples).Select(step => curve.Interpolate(step, Samples - 1))]);
    }

    private void UpdateSumiLineMesh(Vector2[] points)
    {
        float half = startWidth / 2, change = (endWidth / 2 - half) / ribbon.Length * (sumiMode == SumiMode.Blur ? 1 : -1);
        var before = 2 * points[0] - points[1];
        var (folded, fold) = (Side.None, Vector2.zero);
        for (var i = 0; i < Samples; i++)
        {
            var at = points[i];
            var way = Direction(before, at, new(0, 1));
            if (i + 1 < Samples - 1) way = Direction(Vector2.zero, way + Direction(at, points[i + 1], Vector2.zero), way);
            var reach = half + change * 2 * i;
            var (left, right) = (new Vector2(at.x + way.y * reach, at.y - way.x * reach), new Vector2(at.x - way.y * reach, at.y + way.x * reach));
            if (i > 0) Unfold(i, before, reach, ref left, ref right, ref folded, ref fold);
            var (along, top) = (sumiMode == SumiMode.Word ? 1 - i / (Samples - 1f) : i / (Samples - 1f), (4 - sumiType) * 0.25f);
            ribbon[2 * i] = new(left, new(along, top), Color.white);
            ribbon[2 * i + 1] = new(right, new(along, top - 0.25f), Color.white);
            before = at;
        }
    }

    private static Vector2 Direction(Vector2 from, Vector2 to, Vector2 otherwise)
    {
        var way = to - from;
        return way.length > 0 ? way / way.length : otherwise;
    }

    /// <summary>Keeps the inner edge in place during a sharp turn, because it would cross itself. It follows when the turn is over.</summary>
    private void Unfold(int i, Vector2 before, float reach, ref Vector2 left, ref Vector2 right, ref Side folded, ref Vector2 fold)
    {
        Vector2 lastLeft = ribbon[2 * i - 2].position, lastRight = ribbon[2 * i - 1].position;
        if (TestSegmentSegment(left, right, lastLeft, lastRight))
        {
            var isLeft = SignedTriArea(right, lastLeft, left) * SignedTriArea(right, before, left) < 0;
            if (isLeft) left = fold = lastLeft;
            else right = fold = lastRight;
            if ((right - left).length > reach) folded = isLeft ? Side.Left : Side.Right;
            return;
        }
        if (folded == Side.None) return;
        var (edge, end) = folded == Side.Right ? (2 * i - 1, right) : (2 * i - 2, left);
        for (; edge >= 0 && ((Vector2)ribbon[edge].position - fold).length < 0.001f; edge -= 2) ribbon[edge].position = end;
        folded = Side.None;
    }

    private static float SignedTriArea(Vector2 a, Vector2 b, Vector2 c) => (a.x - c.x) * (b.y - c.y) - (a.y - c.y) * (b.x - c.x);

    /// <summary>Returns whether the line from a to b crosses that from c to d.</summary>
    private static bool TestSegmentSegment(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        float first = SignedTriArea(a, b, c), second = SignedTriArea(a, b, d), third = SignedTriArea(c, d, a);
        return first * second <= 0 && third * (third + first - second) <= 0;
    }
}
