/// <summary>A picture that shares its sheet with others of its size. They are counted from the lower left.</summary>
public abstract class SheetPicture(string sheet, int sheetSize, int cellSize) : ListedPicture
{
    private readonly SheetCells cells = new(sheetSize, sheetSize, cellSize, cellSize);

    /// <param name="place">From 0; a negative one shows nothing.</param>
    protected void ShowCell(int place)
    {
        if (texture == null) texture = Get<UITexture>();
        texture.uvRect = cells.UvOf(Math.Max(0, place));
        string file = $"{sheet}_{place / cells.unitsPerAtlas + 1}.png";
        Show(place + 1, succeeded => ABRManager.instance.LoadTextureResourceCacheCoroutine($"{sheet}/{file}", file, succeeded), null);
    }
}
