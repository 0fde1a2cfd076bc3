/// <summary>A ribbon along a series of points.</summary>
public abstract class TrailEffect : Component
{
    protected const int POSITION_COUNT = 23, POSITION_LAST = POSITION_COUNT - 1;

    public float startWidth = 1, endWidth = 1;

    protected readonly Vector2[] positions = new Vector2[POSITION_COUNT];
    /// <summary>Added to half of the width at each point.</summary>
    protected readonly float[] sizes = new float[POSITION_COUNT];
    /// <summary>Two for each point, one on each side.</summary>
    protected readonly Vertex[] vertices = new Vertex[POSITION_COUNT * 2];
    protected Material material;

    private MeshRenderer drawn;
    private int _renderQueue = 3000;

    protected virtual string shaderPath => "Custom/PolyLine";

    public bool isInitialized => drawn != null;

    public int renderQueue
    {
        get => _renderQueue;
        set
        {
            _renderQueue = value;
            if (isInitialized) material.renderQueue = value;
        }
    }

    public void Initialize()
    {
        if (isInitialized) return;
        material = new Material(shaderPath) { renderQueue = _renderQueue };
        drawn = sceneObject.Add<MeshRenderer>();
        drawn.material = material;
        drawn.mesh = new Mesh { triangles = Triangles() };
        for (int i = 0; i < vertices.Length; i++) vertices[i] = new(Vector3.zero, new((float)(i / 2) / POSITION_LAST, 1 - i % 2), Color.white);
    }

    private static int[] Triangles() => [.. Enumerable.Range(0, POSITION_LAST).Select(i => 2 * i).SelectMany(i => new[] { i + 1, i + 3, i, i + 2, i, i + 3 })];

    /// <summary>Sets the alpha of both ends.</summary>
    public void SetSideAlpha(float start, float end)
    {
        SetAlpha(0, start);
        SetAlpha(POSITION_LAST, end);
    }

    protected void SetAlpha(int point, float alpha) => vertices[2 * point].color.a = vertices[2 * point + 1].color.a = alpha;

    protected void CommitMesh() => drawn.mesh.vertices = vertices;

    /// <summary>Lays the ribbon along its points.</summary>
    protected void TransformMesh()
    {
        Vector2 before = positions[0] * 2 - positions[1], lastWay = new(0, 1);
        int side = 0;
        for (int i = 0; i < POSITION_COUNT; i++)
        {
            var way = (positions[i] - before).normalized;
            if (way == Vector2.zero) way = lastWay;
            if (Vector2.Dot(lastWay, way) < 0) side = 1 - side; // prevents a twist of the ribbon in a sharp bend
            float half = (startWidth + (endWidth - startWidth) / POSITION_COUNT * i) / 2 + sizes[i];
            var right = new Vector2(way.y, -way.x) * half;
            vertices[2 * i + side].position = positions[i] + right;
            vertices[2 * i + 1 - side].position = positions[i] - right;
            (before, lastWay) = (positions[i], way);
        }
        CommitMesh();
    }

    protected override void OnDestroyed()
    {
        if (!isInitialized) return;
        Destroy(drawn.mesh);
        Destroy(material);
    }
}
