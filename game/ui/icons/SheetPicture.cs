/// <summary>A picture that shares its sheet with others of its size. They are counted from the lower left.</summary>
public abstract class SheetPicture(string sheet, int sheetSize, int cellSize) : ListedPicture
{
    /// <param name="place">From 0; a negative one shows nothing.</param>
    protected void ShowCell(int place)
    {
        int columns = sheetSize / (cellSize + 1), cells = columns * columns;
        if (texture == null) texture = Get<UITexture>();
        float step = (cellSize + 1f) / sheetSize, size = (float)cellSize / sheetSize;
        texture.uvRect = new Rect(place % columns * step, place % cells / columns * step, size, size);
        string file = $"{sheet}_{place / cells + 1}.png";
        Show(place + 1, succeeded => ABRManager.instance.LoadTextureResourceCacheCoroutine($"{sheet}/{file}", file, succeeded), null);
    }
}
