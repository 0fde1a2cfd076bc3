/// <summary>
/// The root of a 2D animation. Owns its parts, cells and materials, and draws all parts as one mesh: a sub-mesh for each run
/// of parts with the same material, in the order of their priorities.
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

    /// <summary>The z of every vertex in the controller's space.</summary>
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

    /// <summary>Sets back what clips drive in every part.</summary>
    public void PartsInit()
    {
        for (int i = partList.Count - 1; i >= 0; i--) partList[i].ParameterInitialize();
    }

    /// <summary>Keeps a pooled animation out of sight until its next assembly.</summary>
    public void RecycleInitialize()
    {
        if (meshRenderer != null) meshRenderer.enabled = false;
    }

    public void SetLayer(int layer) => sceneObject.layer = layer;

    // ---- parts of other animations ------------------------------------------------------------------------------

    /// <summary>Takes some parts of another animation.</summary>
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

    /// <summary>Takes this animation's parts back from all who have taken them.</summary>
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

    // ---- ends ---------------------------------------------------------------------------------------------------

    public void Free()
    {
        if (cachedSSYWPlayer != null) cachedSSYWPlayer.Free();
        _cachedSSYWPlayer = null;
    }

    /// <summary>Lets go of the cell textures too: the last user unloads them.</summary>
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
    /// <summary>Takes all parts of another animation into this one's drawing order; its own player goes on moving them.</summary>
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

    /// <summary>Counts one more user of each cell texture.</summary>
    public void AddRef(Dictionary<Texture, int> counter)
    {
        foreach (var texture in cellTextures ?? [])
            if (texture != null) counter[texture] = counter.GetValueOrDefault(texture) + 1;
    }

    public Transform cachedTransform => transform;

    /// <summary>Parts keep the blending of their data.</summary>
    public void SetAlphaBlendType(PartAlphaBlendType type) { }
}
