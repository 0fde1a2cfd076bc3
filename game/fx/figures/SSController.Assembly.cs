public partial class SSController
{
    /// <summary>The triangles of one run of parts with the same material. Records are kept from frame to frame.</summary>
    public sealed class SubTris
    {
        public int triIndex, tris;
        public Material mat;
        private int preTris;
        private int[] values;

        public void Reset() => triIndex = tris = 0;

        /// <summary>Room for twelve indices a part; the same array as long as the number of parts stays.</summary>
        public int[] ToArray()
        {
            if (values != null && tris == preTris) return values;
            preTris = tris;
            return values = new int[12 * tris];
        }
    }

    private MeshRenderer meshRenderer;
    private Mesh mesh;
    private Vector3[] vtxs;
    private Vector2[] uvs, uv2s;
    private Color[] cols;
    private PartsLink[] sortList;
    private readonly List<SubTris> subTris = [];
    private Material[] renderList = [];
    private int order;

    public void SetSortingOrder(int sortingOrder)
    {
        order = sortingOrder;
        if (meshRenderer != null) meshRenderer.sortingOrder = sortingOrder;
    }

    protected override void OnStart()
    {
        meshRenderer = sceneObject.GetOrAdd<MeshRenderer>();
        meshRenderer.sortingOrder = order;
        meshRenderer.mesh = mesh = new Mesh { name = "mesh" };
        if (vtxs == null) MakeRoom();
    }

    private void MakeRoom()
    {
        int count = frontLink?.Count ?? 0, vertices = count * (int)VertexNo.Triangle4Count;
        vtxs = new Vector3[vertices];
        uvs = new Vector2[vertices];
        uv2s = new Vector2[vertices];
        cols = new Color[vertices];
        sortList = new PartsLink[count];
    }

    private void ResizeMesh()
    {
        if (mesh != null) mesh.Clear();
        MakeRoom();
    }

    protected override void OnAfterFrame() => UpdateMesh();

    /// <summary>Puts the parts together as they are now.</summary>
    public void UpdateMesh()
    {
        if (vtxs == null || meshRenderer == null || mesh == null) return;
        if (offsetStart && cachedSSYWPlayer != null) cachedSSYWPlayer.transform.localPosition = offset;
        offsetStart = false;
        meshRenderer.enabled = true;
        MoveAndSort();
        int runs = WriteVertices();
        WriteTriangles();
        Show(runs);
    }

    /// <summary>Parts whose priority has changed leave the list and find their new places in it.</summary>
    private void MoveAndSort()
    {
        int moved = 0;
        for (var link = frontLink; link != null; link = link.Next)
        {
            if (!link.Current.TransformUpdate()) continue;
            if (link == frontLink) frontLink = link.Next;
            link.Cut();
            sortList[moved++] = link;
        }
        while (moved > 0) Take(sortList[--moved]);
    }

    private int WriteVertices()
    {
        var toController = transform.worldToLocal;
        Material last = null;
        SubTris run = null;
        int runs = 0, index = 0;
        for (var link = frontLink; link != null; link = link.Next)
        {
            var part = link.Current;
            part.MeshUpdate(index++, depth, toController, vtxs, uvs, uv2s, cols);
            if (part.subMaterial is null) continue;
            if (!ReferenceEquals(part.subMaterial, last))
            {
                last = part.subMaterial;
                if (runs == subTris.Count) subTris.Add(new SubTris());
                run = subTris[runs++];
                run.Reset();
                run.mat = last;
            }
            run.tris++;
        }
        return runs;
    }

    private void WriteTriangles()
    {
        Material last = null;
        int run = -1, index = 0;
        for (var link = frontLink; link != null; link = link.Next, index++)
        {
            var part = link.Current;
            if (part.subMaterial is null) continue;
            if (!ReferenceEquals(part.subMaterial, last))
            {
                last = part.subMaterial;
                run++;
            }
            part.SubMeshUpdate(index, subTris[run].triIndex++, subTris[run].ToArray());
        }
    }

    private void Show(int runs)
    {
        if (renderList.Length != runs) renderList = new Material[runs];
        mesh.vertices = vtxs;
        mesh.colors = cols;
        mesh.uvs = uvs;
        mesh.uvs2 = uv2s;
        mesh.partCount = runs;
        for (int i = 0; i < runs; i++)
        {
            mesh.SetTriangles(i, subTris[i].ToArray());
            renderList[i] = subTris[i].mat;
        }
        meshRenderer.materials = renderList;
    }

    private void DestroyMesh()
    {
        Destroy(mesh);
        subTris.Clear();
        if (meshRenderer == null) return;
        meshRenderer.materials = [];
        meshRenderer.mesh = null;
        meshRenderer = null;
    }
}
