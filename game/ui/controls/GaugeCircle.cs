/// <summary>
/// A ring of segments that covers three quarters of a circle. Segments beyond the first lap are drawn above it, in a second lap. The ring is in front of a
/// given panel, and behind the panels below its own object.
/// </summary>
public sealed class GaugeCircle : Component
{
    private const float Turn = 1.5f * MathF.PI, Outer = 54, Inner = 44, Gap = 38, GapWidth = 3.5f;
    private const int ArcPoints = 64;
    private static readonly Vector2 leaderSize = new(115, 130);

    public UIPanel renderPanel;
    public int renderOffset = 4;
    /// <summary>The number of segments, and the number of segments in a lap.</summary>
    public int block = 10, half = 10;
    /// <summary>The number of visible segments.</summary>
    public int viewBlock;
    public Color startColor = Color.white, halfColor = new(1, 1, 1, 0.7f);
    [Optional("white")] public Texture lineTexture, lineTexture_second, fittingTexture;
    [Optional("nothing: a gauge may be bare")] public Texture frameTexture, bgTexture, leaderTexture;
    public string shader = "Sprites/Default";

    /// <summary>The colour of each segment. Segments of the second lap keep their own.</summary>
    [NotKept] public Color[] blockColors = [];

    private readonly List<MeshRenderer> segments = [], plates = [];
    private int rendererQueue;

    private int outer => Math.Clamp(block, 1, half);

    protected override void OnStart()
    {
        float blockRot = Turn / outer;
        AddPlate("bg", bgTexture, new Vector2(108, 108), 0);
        var shape = Segment(blockRot);
        int fixBlock = Math.Clamp(block, 1, 2 * half);
        blockColors = [.. Enumerable.Repeat(startColor, fixBlock)];
        for (int i = 0; i < fixBlock; i++)
        {
            bool isSecond = i >= half;
            var piece = Add($"{i}", shape, isSecond ? lineTexture_second : lineTexture, isSecond ? halfColor : startColor, isSecond ? 2 : 1);
            piece.transform.localScale = Vector3.one * (isSecond ? Inner : Outer);
            piece.transform.localRotation = Quaternion.AboutZ(-(i % half) * blockRot * 180 / MathF.PI);
            segments.Add(piece);
        }
        AddPlate("frame", frameTexture, new Vector2(120, 120), 3);
        AddPlate("leader", leaderTexture, leaderSize, 4);
        if (outer > 1) plates.Add(Add("fit", Separators(blockRot), fittingTexture, Color.white, 5));
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < segments.Count; i++)
        {
            if (i < half) segments[i].material.SetColor("_Color", blockColors[i]);
            if (segments[i].sceneObject.isActiveSelf != i < viewBlock) segments[i].sceneObject.SetActive(i < viewBlock);
        }
        int queue = renderPanel.startingRenderQueue + renderOffset;
        if (queue == rendererQueue) return;
        rendererQueue = queue;
        foreach (var piece in segments.Concat(plates)) piece.material.renderQueue = queue;
        foreach (var panel in GetAllBelow<UIPanel>(alsoInactive: true)) panel.startingRenderQueue = queue + 1;
    }

    // ---- parts --------------------------------------------------------------------------------------------------

    /// <param name="depth">Parts with a higher depth are in front.</param>
    private MeshRenderer Add(string name, Mesh shape, Texture texture, Color color, int depth)
    {
        var piece = new SceneObject(name) { layer = sceneObject.layer };
        piece.transform.SetParent(transform, false);
        piece.transform.localPosition = new Vector3(0, 0, -depth);
        var drawn = piece.Add<MeshRenderer>();
        (drawn.mesh, drawn.material) = (shape, new Material(shader) { mainTexture = texture == null ? Texture.white : texture });
        drawn.material.SetColor("_Color", color);
        return drawn;
    }

    private void AddPlate(string name, Texture texture, Vector2 size, int depth)
    {
        if (texture == null) return;
        Vertex Corner(int x, int y) => new(new Vector3((x - 0.5f) * size.x, (y - 0.5f) * size.y), new Vector2(x, y), Color.white);
        plates.Add(Add(name, new Mesh { vertices = [Corner(0, 0), Corner(0, 1), Corner(1, 0), Corner(1, 1)],
            triangles = [0, 2, 1, 3, 1, 2] }, texture, Color.white, depth));
    }

    /// <summary>Creates a segment that starts at the top and runs clockwise, with a radius of 1.</summary>
    private Mesh Segment(float blockRot)
    {
        int points = Math.Max(2, ArcPoints / outer);
        return new Mesh
        {
            vertices = [new(Vector3.zero, Vector2.zero, Color.white), .. Enumerable.Range(0, points)
                .Select(i => new Vertex(At(blockRot / (points - 1) * i), new Vector2(0, 1), Color.white))],
            triangles = [.. Enumerable.Range(0, points - 1).SelectMany(static i => new[] { 0, i + 2, i + 1 })],
        };
    }

    private Mesh Separators(float blockRot)
    {
        var (vertices, triangles) = (new List<Vertex>(), new List<int>());
        for (int i = 1; i < outer; i++)
        {
            var (way, first) = (At(i * blockRot), vertices.Count);
            var aside = new Vector3(-way.y, way.x) * (GapWidth / 2);
            vertices.AddRange([new(way * Gap + aside, new(0, 0), Color.white), new(way * Outer + aside, new(0, 1), Color.white),
                new(way * Gap - aside, new(1, 0), Color.white), new(way * Outer - aside, new(1, 1), Color.white)]);
            triangles.AddRange([first, first + 2, first + 1, first + 3, first + 1, first + 2]);
        }
        return new Mesh { vertices = [.. vertices], triangles = [.. triangles] };
    }

    private static Vector3 At(float angle) => new(MathF.Sin(angle), MathF.Cos(angle));
}
