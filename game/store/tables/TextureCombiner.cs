using static ResourceManager;

/// <summary>
/// Combines pictures of the same size in large textures, so that a whole list of them can be drawn with few textures. Each picture has a cell and is found by
/// its id. Pictures that are loaded one by one can be copied into free cells.
/// </summary>
[Offered]
public sealed class TextureCombiner
{
    private const int Free = -1;

    private readonly List<Texture> atlases = [];
    private readonly List<Material> materials = [];
    private readonly Dictionary<uint, int> idToIndex = [];

    /// <summary>The id of the picture in each cell. A cell that is no longer used keeps its picture until the space is needed.</summary>
    private int[] ids = [];
    private bool[] used = [];

    public SheetCells cells { get; private set; }
    public int getIdToIndexCount => idToIndex.Count;

    /// <param name="atlases">At least one texture. All must have the same size.</param>
    public void Init(IReadOnlyList<Texture> atlases, int contentsWidth, int contentsHeight, ShaderFormat format = ShaderFormat.RGBA)
    {
        ArgumentOutOfRangeException.ThrowIfZero(atlases.Count);
        this.atlases.AddRange(atlases);
        cells = new(atlases[^1].width, atlases[^1].height, contentsWidth, contentsHeight);
        materials.Clear();
        materials.AddRange(this.atlases.Select(atlas => CreateMaterial(atlas, format)));
        ids = [.. Enumerable.Repeat(Free, cells.unitsPerAtlas * this.atlases.Count)];
        used = new bool[ids.Length];
        idToIndex.Clear();
    }

    /// <summary>Assigns the next free cell, which already contains the picture. Returns false if there is none.</summary>
    public bool Add(uint id) => Take(id, out _) >= 0;

    /// <summary>Copies a picture into a free cell, unless it is already there. Returns false if there is no free cell.</summary>
    public bool Add(uint id, Texture picture)
    {
        if (picture == null) return true;
        int slot = Take(id, out bool isNew);
        if (isNew) Copy(picture.picture, slot);
        return slot >= 0;
    }

    public void Delete(uint id)
    {
        if (!idToIndex.Remove(id, out int slot)) return;
        (ids[slot], used[slot]) = (Free, false);
    }

    public bool isExist(uint id) => idToIndex.ContainsKey(id);

    /// <summary>Returns the position of a picture in its texture. If the id is unknown, returns the corner.</summary>
    public Vector2 GetUV(uint id) => idToIndex.TryGetValue(id, out int slot) && cells.UvOf(slot) is var place ? new Vector2(place.x, place.y) : Vector2.zero;

    /// <summary>
    /// Returns the material that draws a picture. If the id is unknown, returns that of the first sheet, or a white one if there is no sheet.
    /// </summary>
    public Material GetMaterial(uint id)
    {
        if (materials.Count == 0) materials.Add(CreateMaterial(Texture.white));
        return materials[idToIndex.TryGetValue(id, out int slot) ? Math.Min(slot / cells.unitsPerAtlas, materials.Count - 1) : 0];
    }

    public void Clear()
    {
        materials.ForEach(static material => LiveObject.Destroy(material));
        materials.Clear();
        atlases.Clear();
        idToIndex.Clear();
        Array.Clear(used);
    }

    private int Take(uint id, out bool isNew)
    {
        isNew = false;
        if (idToIndex.TryGetValue(id, out int slot)) return slot;
        slot = Array.IndexOf(ids, (int)id);
        if (slot < 0)
        {
            slot = Array.IndexOf(used, false);
            if (slot < 0) return slot;
            (ids[slot], isNew) = ((int)id, true);
        }
        used[slot] = true;
        return idToIndex[id] = slot;
    }

    /// <summary>Copies a picture to the top of its cell. Parts that don't fit are cut off.</summary>
    private void Copy(Picture picture, int slot)
    {
        var atlas = atlases[slot / cells.unitsPerAtlas];
        var (x, y) = cells.PlaceOf(slot);
        int top = cells.atlasHeight - y - cells.contentsHeight, width = Math.Min(picture.width, cells.contentsWidth),
            height = Math.Min(picture.height, cells.contentsHeight);
        byte[] pixels = atlas.picture.pixels;
        for (int row = 0; row < height; row++) Array.Copy(picture.pixels, 4 * row * picture.width, pixels, 4 * ((top + row) * cells.atlasWidth + x), 4 * width);
        atlas.MarkChanged(new Rect(x, top, width, height));
    }
}
