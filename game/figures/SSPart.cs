/// <summary>
/// A textured quad of a 2D animation. Clips set its fields; the controller then has it write five vertices, four corners and a centre, in the controller's
/// space.
/// </summary>
public partial class SSPart : Component
{
    public int arrayIndex;
    public int parentIndex;
    public SSPart parent;
    public PartType partType = PartType.Normal;
    public PartBoundsType boundsType;
    public PartAlphaBlendType alphaBlendType;
    public PartInheritType inheritType;
    public bool inheritAlph, inheritFlph, inheritFlpv, inheritHide, inheritIflh, inheritIflv;
    public string path;
    public bool show;

    public float cellId = -1;
    public float alpha = 1;
    public Vector3 pos;
    public Vector3 rot;
    public bool flpH, flpV;
    public Vector2 pvt;
    public Vector2 anc;
    public Vector2 siz;
    public Vector2 uvt;
    public Color vcol = Color.clear;
    public float vrate = 1;
    public Vector2 vertLB, vertRB, vertLT, vertRT;
    public float prio;

    public SSController controller;
    public bool flipX, flipY;

    [NotKept] public Vector2 textureScale = Vector2.one;
    [NotKept] public SSCell cell;
    [NotKept] public float opacity;
    [NotKept] public int blendIndex;

    private MeshRenderer meshRenderer;
    private float _rotZ;
    private float _prio;
    private bool lastEnable, isEnable;
    private Material _subMaterial;

    public bool zeroPos { get; set; }
    public Quaternion? rotLock { get; set; }
    public Vector3? scaleLock { get; set; }

    public bool isMeshEnable => meshRenderer != null && meshRenderer.enabled;
    public float getOpacity => opacity;
    public Material subMaterial => _subMaterial;
    /// <summary>Cached on first use, because parts of a unit's other shape are needed before they have ever been active.</summary>
    private Transform ownTransform => field == null ? field = transform : field;

    protected override void OnStart()
    {
        AttachRenderer();
        blendIndex = alphaBlendType switch
        {
            PartAlphaBlendType.Add => 0,
            PartAlphaBlendType.Sub => 1,
            PartAlphaBlendType.Mul => 3,
            PartAlphaBlendType.Nop => -1,
            _ => 2,
        };
    }

    /// <summary>Finds the part's own renderer. It draws nothing, but its enabled flag determines whether the part is visible.</summary>
    public void AttachRenderer()
    {
        if (meshRenderer == null) meshRenderer = Get<MeshRenderer>();
    }

    /// <summary>Resets the values that clips animate. The next pose sets them again.</summary>
    public void ParameterInitialize()
    {
        AttachRenderer();
        if (meshRenderer != null) meshRenderer.enabled = false;
        inheritAlph = inheritFlph = inheritFlpv = inheritHide = inheritIflh = inheritIflv = false;
        vertLB = vertRB = vertLT = vertRT = Vector2.zero;
        pos = rot = Vector3.zero;
        flpH = flpV = false;
        cellId = -1;
        alpha = 1;
        vcol = Color.clear;
        pvt = anc = siz = uvt = Vector2.zero;
        opacity = 0;
        transform.localScale = Vector3.one;
    }

    /// <summary>Moves the object to the position from the clip. Returns whether the part's priority has changed.</summary>
    public bool TransformUpdate()
    {
        if (zeroPos) ownTransform.position = Vector3.zero;
        else ownTransform.localPosition = pos;

        if (rotLock is { } rotation) ownTransform.localRotation = rotation;
        else if (rot.z != _rotZ)
        {
            _rotZ = rot.z;
            ownTransform.localRotation = Quaternion.AboutZ(rot.z);
        }
        if (scaleLock is { } scale) ownTransform.localScale = scale;

        bool isMoved = prio != _prio;
        _prio = prio;
        return isMoved;
    }

    /// <summary>Writes the part's five vertices at an index, counted in parts. If the part isn't drawn, they are all zero.</summary>
    public void MeshUpdate(int index, float depth, in Matrix toController, Vertex[] vertices)
    {
        if (inheritType == PartInheritType.Parent) opacity = InheritedAlpha();
        lastEnable = isEnable;
        var own = vertices.AsSpan(index * (int)VertexNo.Triangle4Count, (int)VertexNo.Triangle4Count);
        isEnable = isActiveAndEnabled && cellId >= 0 && blendIndex >= 0 && isMeshEnable && controller.show;
        if (!isEnable)
        {
            cell = null;
            _subMaterial = null;
            own.Clear();
            return;
        }
        cell = controller.cellList[(int)cellId];
        textureScale = controller.GetTextureScale(cell.mapId);
        WriteCorners(own, toController * ownTransform.localToWorld, depth);
        WriteTexture(own);
        var blend = new Vector2(opacity, 1 - vcol.a);
        foreach (ref var vertex in own)
        {
            vertex.uv2 = blend;
            vertex.color = vcol;
        }
        _subMaterial = controller.materialList[4 * cell.mapId + blendIndex];
    }

    private float InheritedAlpha()
    {
        float product = alpha * vrate;
        for (var above = parent; above != null; above = above.parent) product *= above.alpha;
        return product;
    }

    private void WriteCorners(Span<Vertex> corners, in Matrix place, float depth)
    {
        float width = siz.x != 0 ? siz.x : cell.size.x, height = siz.y != 0 ? siz.y : cell.size.y;
        float pivotX = flpH ? -cell.pivot.x : cell.pivot.x, pivotY = flpV ? -cell.pivot.y : cell.pivot.y;
        float left = width * (-0.5f - pivotX - pvt.x), right = width * (0.5f - pivotX - pvt.x);
        float bottom = height * (-0.5f - pivotY - pvt.y), top = height * (0.5f - pivotY - pvt.y);

        var leftTop = Place(place, left + vertLT.x, top + vertLT.y, depth);
        var rightTop = Place(place, right + vertRT.x, top + vertRT.y, depth);
        var rightBottom = Place(place, right + vertRB.x, bottom + vertRB.y, depth);
        var leftBottom = Place(place, left + vertLB.x, bottom + vertLB.y, depth);
        (corners[0].position, corners[1].position, corners[2].position, corners[3].position) = (flpH, flpV) switch
        {
            (false, false) => (leftTop, rightTop, rightBottom, leftBottom),
            (true, false) => (rightTop, leftTop, leftBottom, rightBottom),
            (false, true) => (leftBottom, rightBottom, rightTop, leftTop),
            (true, true) => (rightBottom, leftBottom, leftTop, rightTop),
        };
        corners[4].position = new Vector3(
            (leftTop.x + rightTop.x + rightBottom.x + leftBottom.x) / 4,
            (leftTop.y + rightTop.y + rightBottom.y + leftBottom.y) / 4,
            depth);
    }

    private Vector3 Place(in Matrix place, float x, float y, float depth)
    {
        x *= textureScale.x;
        y *= textureScale.y;
        return new Vector3(place.m00 * x + place.m01 * y + place.m03, place.m10 * x + place.m11 * y + place.m13, depth);
    }

    private void WriteTexture(Span<Vertex> corners)
    {
        float left = cell.uvL + uvt.x, right = cell.uvR + uvt.x, top = cell.uvT - uvt.y, bottom = cell.uvB - uvt.y;
        corners[0].uv = new Vector2(left, top);
        corners[1].uv = new Vector2(right, top);
        corners[2].uv = new Vector2(right, bottom);
        corners[3].uv = new Vector2(left, bottom);
        corners[4].uv = new Vector2((left + right) / 2, (top + bottom) / 2);
    }

    /// <summary>Writes the indices of four triangles around the centre of the part with number <paramref name="index"/>.</summary>
    public void SubMeshUpdate(int index, int slot, int[] indices)
    {
        int b = index * (int)VertexNo.Triangle4Count, at = slot * 12;
        for (int side = 0; side < 4; side++)
        {
            indices[at++] = b + side;
            indices[at++] = b + (side + 1) % 4;
            indices[at++] = b + 4;
        }
    }
}

[Offered]
public partial class SSPart
{
    /// <summary>Whether the part is drawn now, but wasn't in the previous mesh update.</summary>
    public bool isOnEnable => isEnable && !lastEnable;

    public Transform cachedTransform => ownTransform;
}
