/// <summary>The layout of the pictures on a sheet. They start at the lower left, with a free pixel after each.</summary>
public readonly record struct SheetCells(int atlasWidth, int atlasHeight, int contentsWidth, int contentsHeight)
{
    public int xMax => atlasWidth / (contentsWidth + 1);
    public int yMax => atlasHeight / (contentsHeight + 1);
    public int unitsPerAtlas => xMax * yMax;

    /// <summary>Returns the lower left corner of a cell, measured upwards from that of the sheet.</summary>
    public (int x, int y) PlaceOf(int slot) => (slot % xMax * (contentsWidth + 1), slot / xMax % yMax * (contentsHeight + 1));

    public Rect UvOf(int slot)
    {
        var (x, y) = PlaceOf(slot);
        return new Rect((float)x / atlasWidth, (float)y / atlasHeight, (float)contentsWidth / atlasWidth, (float)contentsHeight / atlasHeight);
    }
}
