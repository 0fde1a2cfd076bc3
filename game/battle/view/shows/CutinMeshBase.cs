/// <summary>The picture of a cut-in, cut to a shape. Call <see cref="CreateMesh"/> after changing a field.</summary>
[Offered]
public abstract class CutinMeshBase : Component
{
    protected const int WIDTH_CUTIN = 512, HEIGHT_CUTIN = 512;
    protected const float Half = WIDTH_CUTIN / 2;

    /// <summary>The visible part of the texture, and its distance from the centre.</summary>
    public float m_SizeUV = 0.4f, m_UVOffsetX, m_UVOffsetY;

    private MeshRenderer shown;

    protected override void OnStart() => Initialize();

    public void Initialize()
    {
        if (shown != null) return;
        shown = sceneObject.GetOrAdd<MeshRenderer>();
        shown.material = new("Unlit/Transparent Colored");
        shown.mesh = new();
        CreateMesh();
    }

    public void SetEnable(bool enable) => shown.enabled = enable;

    public void CreateMesh()
    {
        var (vertices, triangles) = Cut();
        shown.mesh.vertices = vertices;
        shown.mesh.triangles = triangles;
    }

    protected abstract (Vertex[] vertices, int[] triangles) Cut();

    protected Vector2 UvOf(float x, float y) =>
        new Vector2(x + Half, y + Half) * (m_SizeUV / WIDTH_CUTIN) + Vector2.one * ((1 - m_SizeUV) / 2) + new Vector2(m_UVOffsetX, m_UVOffsetY);

    protected override void OnDestroyed()
    {
        if (shown == null) return;
        Destroy(shown.mesh);
        Destroy(shown.material);
    }
}
