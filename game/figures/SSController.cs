/// <summary>
/// The root of a 2D animation. It owns the parts, cells and materials, and draws all parts as one mesh, in the order of their priorities. Consecutive parts
/// with the same material share a sub-mesh.
/// </summary>
public partial class SSController : Component
{
    public bool flipX, flipY;
    public List<SSCell> cellList;
    public int sortingOrderBase;
    public List<SSPart> partList = [];
    public Texture[] cellTextures;

    public Action<int> OnIntegerEvent;
    public Action<Vector3> OnRectEvent;
    public Action<Vector2> OnPointEvent;
    public Action<string> OnStringEvent;

    private SSYWPlayer _cachedSSYWPlayer;
    private PartsLink frontLink;
    private readonly List<SSController> attachTargets = [];
    private bool offsetStart;
    private Vector3 offset;

    public SSYWPlayer cachedSSYWPlayer => _cachedSSYWPlayer == null ? _cachedSSYWPlayer = GetBelow<SSYWPlayer>(alsoInactive: true) : _cachedSSYWPlayer;
    public bool show { get; set; } = true;

    /// <summary>The z of all vertices, in the controller's space.</summary>
    public float depth { get; set; }

    public Vector3 setOffset
    {
        set
        {
            if (offset == value) return;
            offset = value;
            offsetStart = true;
        }
    }

    protected override void OnCreated()
    {
        if (cachedSSYWPlayer != null) cachedSSYWPlayer.ctrl = this;
        for (int i = partList.Count - 1; i >= 0; i--) Take(new PartsLink(partList[i]));
        if (cellList != null) MakeMaterials();
    }

    /// <summary>Resets the values that clips animate, in all parts.</summary>
    public void PartsInit()
    {
        for (int i = partList.Count - 1; i >= 0; i--) partList[i].ParameterInitialize();
    }

    /// <summary>Hides a pooled animation until the next update of its mesh.</summary>
    public void RecycleInitialize()
    {
        if (meshRenderer != null) meshRenderer.enabled = false;
    }

    public void SetLayer(int layer) => sceneObject.layer = layer;

    // ---- parts of other animations ------------------------------------------------------------------------------

    /// <summary>Draws some parts of another animation together with the own ones.</summary>
    public void AttachPartPlay(SSController target, SSPart[] parts)
    {
        if (!CanTakeFrom(target) || parts is not { Length: > 0 }) return;
        for (int i = parts.Length - 1; i >= 0; i--) Take(target.frontLink?.Remove(parts[i], ref target.frontLink));
        target.attachTargets.Add(this);
        ResizeMesh();
        target.ResizeMesh();
    }

    private bool CanTakeFrom(SSController target) => target != null && target.frontLink != null && !target.attachTargets.Contains(this);

    private void Take(PartsLink link)
    {
        if (link != null) frontLink = frontLink == null ? link.Alone() : frontLink.Insert(link);
    }

    /// <summary>Takes back all parts that other animations draw.</summary>
    public void DetachPartPlay()
    {
        if (attachTargets.Count == 0) return;
        foreach (var taker in attachTargets)
        {
            if (taker == null) continue;
            for (int i = partList.Count - 1; i >= 0 && taker.frontLink != null; i--) Take(taker.frontLink.Remove(partList[i], ref taker.frontLink));
            taker.ResizeMesh();
        }
        ResizeMesh();
        attachTargets.Clear();
    }

    // ---- destruction --------------------------------------------------------------------------------------------

    public void Free()
    {
        if (cachedSSYWPlayer != null) cachedSSYWPlayer.Free();
        _cachedSSYWPlayer = null;
    }

    /// <summary>Also releases the cell textures. The last user of a texture destroys it.</summary>
    public void Free(Dictionary<Texture, int> counter)
    {
        for (int i = (cellTextures?.Length ?? 0) - 1; i >= 0; i--)
        {
            var texture = cellTextures[i];
            if (texture == null || !counter.TryGetValue(texture, out int count)) continue;
            counter[texture] = count - 1;
            if (count > 1) continue;
            counter.Remove(texture);
            Destroy(texture);
        }
        Free();
    }

    protected override void OnDestroyed()
    {
        DetachPartPlay();
        DestroyMaterials();
        if (cellTextures != null) Array.Clear(cellTextures);
        frontLink = null;
        DestroyMesh();
    }
}

[Offered]
public partial class SSController
{
    /// <summary>Draws all parts of another animation together with the own ones. They are still animated by their own player.</summary>
    public void AttachPartPlay(SSController target)
    {
        if (!CanTakeFrom(target)) return;
        for (var link = target.frontLink; link != null;)
        {
            var next = link.Next;
            Take(link);
            link = next;
        }
        target.frontLink = null;
        target.attachTargets.Add(this);
        ResizeMesh();
        target.ResizeMesh();
    }

    /// <summary>Counts another user of each cell texture.</summary>
    public void AddRef(Dictionary<Texture, int> counter)
    {
        foreach (var texture in cellTextures ?? [])
            if (texture != null) counter[texture] = counter.GetValueOrDefault(texture) + 1;
    }

    public Transform cachedTransform => transform;

    /// <summary>Does nothing, because parts keep the blending of their data.</summary>
    public void SetAlphaBlendType(PartAlphaBlendType type) { }
}
