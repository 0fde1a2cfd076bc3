using System.Runtime.InteropServices;
using static Library_Orvane.DrawManager;

/// <summary>Draws all figures below it as one mesh, the farthest first. Consecutive parts with the same material are drawn with one call.</summary>
[Steps(StepOrder.Last)]
public sealed class Script_Orvane_DrawManagerView : Component
{
    public KindDrawQueue KindRenderQueueBase;
    public int OffsetDrawQueue;

    private readonly List<Script_Orvane_PartsRoot> DrawEntryPartsRoot = [];
    private readonly List<Vertex> vertices = [];
    private readonly List<int> triangles = [];
    private readonly List<ListMeshDraw> runs = [];
    private MeshRenderer shown;
    private int queue;

    /// <summary>Sets the render queue. NON uses the component's own kind and offset. An own offset of -1 replaces the given one.</summary>
    public void RenderQueueSet(KindDrawQueue kind, int offset)
    {
        if (OffsetDrawQueue == -1) offset = -1;
        queue = kind == KindDrawQueue.NON ? ValueKindDrawQueue[(int)KindRenderQueueBase] + OffsetDrawQueue : ValueKindDrawQueue[(int)kind] + offset;
    }

    /// <summary>Adds a figure to those that are drawn in this frame.</summary>
    public void DrawEntryObject(Script_Orvane_PartsRoot root)
    {
        int place = DrawEntryPartsRoot.Count;
        while (place > 0 && DrawEntryPartsRoot[place - 1].transform.position.z < root.transform.position.z) place--;
        DrawEntryPartsRoot.Insert(place, root);
    }

    protected override void OnStart()
    {
        shown = sceneObject.GetOrAdd<MeshRenderer>();
        shown.mesh = new() { name = "BatchedMesh" };
        RenderQueueSet(KindDrawQueue.NON, 0);
    }

    protected override void OnAfterFrame()
    {
        vertices.Clear();
        triangles.Clear();
        runs.Clear();
        foreach (var root in DrawEntryPartsRoot)
            if (root != null && root.PartsRootOrigin == null) Add(root);
        DrawEntryPartsRoot.Clear();
        MeshSetCombine();
    }

    private void Add(Script_Orvane_PartsRoot root)
    {
        if (root.FlagHideForce) return;
        foreach (var part in root.ArrayListMeshDraw)
        {
            if (part.DataMesh != null) Add(part);
            else if (part.PartsInstance.ScriptPartsRootSub != null) Add(part.PartsInstance.ScriptPartsRootSub);
        }
    }

    private void Add(in InformationMeshData part)
    {
        if (part.DataTransform == null || part.Material == null) return;
        int first = vertices.Count;
        ref readonly var toWorld = ref part.DataTransform.localToWorld;
        foreach (var vertex in part.DataMesh.vertices) vertices.Add(vertex with { position = transform.worldToLocal.Point(toWorld.Point(vertex.position)) });
        foreach (int corner in part.DataMesh.triangles) triangles.Add(first + corner);
        if (runs.Count > 0 && ReferenceEquals(runs[^1].MaterialOriginal, part.Material)) runs.RemoveAt(runs.Count - 1);
        runs.Add(new(part.Material, triangles.Count));
    }

    /// <summary>Updates only those parts of the mesh that have changed.</summary>
    private void MeshSetCombine()
    {
        foreach (var run in runs) run.MaterialOriginal.renderQueue = queue;
        var mesh = shown.mesh;
        if (!MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(vertices)).SequenceEqual(MemoryMarshal.AsBytes(mesh.vertices.AsSpan())))
            mesh.vertices = [.. vertices];
        if (shown.materials.SequenceEqual(runs.Select(static run => run.MaterialOriginal)) && IsAsBefore(mesh)) return;
        mesh.partCount = runs.Count;
        for (int i = 0, start = 0; i < runs.Count; start = runs[i++].End) mesh.SetTriangles(i, [.. triangles[start..runs[i].End]]);
        shown.materials = [.. runs.Select(static run => run.MaterialOriginal)];
    }

    private bool IsAsBefore(Mesh mesh)
    {
        for (int i = 0, start = 0; i < runs.Count; start = runs[i++].End)
            if (!CollectionsMarshal.AsSpan(triangles)[start..runs[i].End].SequenceEqual(mesh.GetTriangles(i))) return false;
        return mesh.partCount == runs.Count;
    }

    protected override void OnDestroyed()
    {
        if (shown != null) Destroy(shown.mesh);
    }
}
