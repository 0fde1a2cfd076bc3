/// <summary>Draws an area on the field, with arrows that slide outwards from its edges. Blocks of the same shape and size share a mesh.</summary>
public class BattleRangeBlock : Component
{
    public enum BlockType { None, Circle, Box, Cross, Hole }

    public enum TextureType { Normal, Sub, Enemy, Limited }

    /// <summary>The textures of an area, laid out for 512 by 512 pixels. The one for rings runs from the inner edge to the outer one.</summary>
    [Serializable]
    public class BlockTexture
    {
        public Texture circle, box, cross, ring;
    }

    private static readonly Dictionary<(BlockType, int, int), RangeMesh> Shapes = [];
    private static readonly List<BattleRangeBlock> Blocks = [];
    private static float updateTime;

    /// <summary>Indexed by <see cref="TextureType"/>.</summary>
    public Color[] materialColor = [];
    public BlockTexture[] textureList = [];
    public Texture arrowTexture;

    private MeshRenderer drawn;
    private Material area, arrows;
    private RangeMesh shape;
    private Color currentColor;
    private (BlockType, int, int, float, TextureType) last;

    [NotKept] public int renderQueue = 3000;
    [NotKept] public int sortingOrder;

    public Color color
    {
        set
        {
            if (drawn == null) return;
            area.color = currentColor * value;
            arrows.color = value;
        }
    }

    /// <param name="param1">A circle's radius, a box's width, or one of the two sizes of a cross or ring.</param>
    /// <param name="param2">A circle's angle in degrees, a box's height, or the other size.</param>
    public void SetBlock(BlockType type, int param1, int param2, float scale, TextureType textures)
    {
        var wanted = (type, param1, param2, scale, textures);
        if (wanted == last) return;
        last = wanted;
        if (drawn == null) Build();
        currentColor = materialColor[(int)textures];
        color = Color.white;
        shape = type == BlockType.None ? null : FindShape(type, param1, param2);
        drawn.mesh = shape?.mesh;
        transform.localScale = type == BlockType.None ? Vector3.zero : new(scale, scale, scale);
        var pictures = textureList[(int)textures];
        area.mainTexture = type switch { BlockType.Box => pictures.box, BlockType.Cross => pictures.cross, BlockType.Hole => pictures.ring,
            _ => pictures.circle };
        drawn.materials = textures == TextureType.Normal ? [area, arrows] : [area];
        (area.renderQueue, arrows.renderQueue) = (renderQueue + 5, renderQueue + 6);
        drawn.sortingOrder = sortingOrder;
    }

    private void Build()
    {
        drawn = sceneObject.Add<MeshRenderer>();
        area = new("Sprites/Default");
        arrows = new("Sprites/Default") { mainTexture = arrowTexture };
        Blocks.Add(this);
    }

    private static RangeMesh FindShape(BlockType type, int a, int b)
    {
        if (type is BlockType.Cross or BlockType.Hole) (a, b) = (Math.Max(a, b), Math.Min(a, b));
        while (type == BlockType.Circle && b > 360) b -= 360;
        while (type == BlockType.Circle && b < 0) b += 360;
        if (Shapes.TryGetValue((type, a, b), out var known)) return known;
        return Shapes[(type, a, b)] = type switch
        {
            BlockType.Box => RangeMesh.gGetBoxMesh(a, b),
            BlockType.Cross => RangeMesh.gGetCrossMesh(a, b),
            BlockType.Hole => RangeMesh.gGetHoleMesh(a, b),
            _ => RangeMesh.gGetCircleMesh(a, b),
        };
    }

    /// <summary>Moves the arrows of all blocks. Called once a frame.</summary>
    public static void GlobalUpdate()
    {
        updateTime = (updateTime + Time.delta) % 1;
        float way = GameUtility.EaseOutQuad(updateTime);
        foreach (var block in Blocks)
        {
            if (block.isActiveAndEnabled && block.drawn.materials.Length > 1) block.shape?.MoveArrows(way);
        }
    }

    /// <summary>Destroys all blocks and meshes at the end of a battle.</summary>
    public static void Free()
    {
        foreach (var block in Blocks.ToArray()) Destroy(block.sceneObject);
        foreach (var shape in Shapes.Values) Destroy(shape.mesh);
        Blocks.Clear();
        Shapes.Clear();
    }

    protected override void OnDestroyed()
    {
        Blocks.Remove(this);
        Destroy(area);
        Destroy(arrows);
    }
}
