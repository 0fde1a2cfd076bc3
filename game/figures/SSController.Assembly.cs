public partial class SSController
{
    /// <summary>The triangles of consecutive parts with the same material. These objects are reused in every frame.</summary>
    public sealed class SubTris
    {
        public int triIndex, tris;
        public Material mat;
        private int preTris;
        private int[] values;

        public void Reset() => triIndex = tris = 0;

        /// <summary>Returns an array with space for twelve indices per part. It is reused while the number of parts stays the same.</summary>
        public int[] ToArray()
        {
            if (values != null && tris == preTris) return values;
            preTris = tris;
            return values = new int[12 * tris];
        }
    }

    private MeshRenderer meshRenderer;
    private Mesh mesh;
    private Vertex[] vtxs;
    private SSPart[] inOrder; // the linked parts as an array, which is faster to read
    private PartsLink[] sortList;
    private Material[] drawnWith;
    private readonly List<SubTris> subTris = [];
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
        int count = frontLink?.Count ?? 0;
        vtxs = new Vertex[count * (int)VertexNo.Triangle4Count];
        inOrder = new SSPart[count];
        sortList = new PartsLink[count];
        drawnWith = new Material[count];
        TellOrder();
    }

    private void TellOrder()
    {
        int index = 0;
        for (var link = frontLink; link != null; link = link.Next) inOrder[index++] = link.Current;
    }

    private void ResizeMesh()
    {
        if (mesh != null) mesh.Clear();
        MakeRoom();
    }

    protected override void OnAfterFrame() => UpdateMesh();

    /// <summary>Updates the mesh to the current state of the parts.</summary>
    public void UpdateMesh()
    {
        if (vtxs == null || meshRenderer == null || mesh == null) return;
        if (offsetStart && cachedSSYWPlayer != null) cachedSSYWPlayer.transform.localPosition = offset;
        offsetStart = false;
        meshRenderer.enabled = true;
        MoveAndSort();
        if (WriteVertices()) WriteTriangles();
    }

    /// <summary>Moves parts whose priority has changed to their new positions in the list.</summary>
    private void MoveAndSort()
    {
        int moved = 0;
        foreach (var part in inOrder)
            if (part.TransformUpdate()) sortList[moved++] = frontLink.Remove(part, ref frontLink);
        if (moved == 0) return;
        while (moved > 0) Take(sortList[--moved]);
        TellOrder();
    }

    /// <summary>Returns whether the materials of some parts have changed, so that the triangles have to be written again.</summary>
    private bool WriteVertices()
    {
        var toController = transform.worldToLocal;
        bool hasChanged = false;
        for (int index = 0; index < inOrder.Length; index++)
        {
            var part = inOrder[index];
            part.MeshUpdate(index, depth, toController, vtxs);
            var material = part.subMaterial;
            if (ReferenceEquals(material, drawnWith[index])) continue;
            drawnWith[index] = material;
            hasChanged = true;
        }
        mesh.vertices = vtxs;
        return hasChanged;
    }

    private void WriteTriangles()
    {
        int runs = CountRuns();
        Material last = null;
        int run = -1;
        for (int index = 0; index < inOrder.Length; index++)
        {
            var material = drawnWith[index];
            if (material == null) continue;
            if (!ReferenceEquals(material, last)) run++;
            last = material;
            inOrder[index].SubMeshUpdate(index, subTris[run].triIndex++, subTris[run].ToArray());
        }
        mesh.partCount = runs;
        for (int i = 0; i < runs; i++) mesh.SetTriangles(i, subTris[i].ToArray());
        meshRenderer.materials = [.. subTris.Take(runs).Select(static run => run.mat)];
    }

    private int CountRuns()
    {
        int runs = 0;
        Material last = null;
        foreach (var material in drawnWith)
        {
            if (material == null) continue;
            if (!ReferenceEquals(material, last))
            {
                if (runs == subTris.Count) subTris.Add(new SubTris());
                subTris[runs].Reset();
                subTris[runs++].mat = last = material;
            }
            subTris[runs - 1].tris++;
        }
        return runs;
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
