using Gimmick;

/// <summary>The areas of all traps on the ground, as one pulsing mesh.</summary>
public class GimmickViewer : Component
{
    private readonly Mesh mesh = new() { name = "gimmick" };
    private readonly Material mat = new("VJ/Custom/VertexColorMix");
    private MeshRenderer mr;
    private Vertex[] vtxs = [];
    private int[] tris = [];

    public class Config
    {
        public Transform parent;
        public int renderQueue = 3000, layer = 12;
    }

    public static GimmickViewer Create(Config config)
    {
        if (config == null) return null;
        var holder = new SceneObject("gimmickViewer") { layer = config.layer };
        holder.transform.SetParent(config.parent);
        holder.transform.localPosition = Vector3.zero;
        holder.transform.localScale = Vector3.one;
        holder.transform.localRotation = Quaternion.identity;
        var viewer = holder.Add<GimmickViewer>();
        viewer.mat.renderQueue = config.renderQueue;
        return viewer;
    }

    public bool isActive => mr.enabled;

    public void SetActive(bool isShown) => mr.enabled = isShown;

    protected override void OnCreated()
    {
        mr = sceneObject.Add<MeshRenderer>();
        (mr.mesh, mr.material) = (mesh, mat);
        mr.sortingOrder = GameUtility.GetOrderLayerValue(GameUtility.OrderLayer.Ground);
        mr.enabled = false;
    }

    protected override void OnFrame()
    {
        if (isActive) mat.color = Color.white.WithAlpha(StatusSupport.globalPolygonT);
    }

    protected override void OnDestroyed() => Destroy(mesh);

    /// <summary>Redraws the areas that have changed, or all of them if a field effect was added or removed.</summary>
    public void UpdateGimmickMesh(List<IGimmick> gimmicks, bool force)
    {
        int vertices = 0, triangles = 0;
        foreach (var gimmick in gimmicks) gimmick.GetPolygonCount(ref vertices, ref triangles);
        force |= vertices != vtxs.Length || triangles != tris.Length;
        if (!force && !gimmicks.Exists(gimmick => gimmick.isUpdateDraw)) return;
        if (vertices != vtxs.Length) vtxs = new Vertex[vertices];
        if (triangles != tris.Length) tris = new int[triangles];
        (vertices, triangles) = (0, 0);
        foreach (var gimmick in gimmicks)
        {
            gimmick.isUpdateDraw |= force;
            gimmick.SetPolygon(ref vertices, ref triangles, vtxs, tris);
        }
        (mesh.vertices, mesh.triangles) = (vtxs, tris);
    }
}
