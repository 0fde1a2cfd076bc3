using System.Collections;

/// <summary>A picture on a sheet with others of the same size. They are counted from the lower left.</summary>
public abstract class TextureCombinerCommon(string sheet, int sheetSize, int cellSize) : BundledPicture
{
    private readonly SheetCells cells = new(sheetSize, sheetSize, cellSize, cellSize);
    private int place = -1;

    protected override string picture => place < 0 ? null : $"{sheet}_{place / cells.unitsPerAtlas + 1}.png";
    protected override bool isRepainted => false;
    protected override bool isResized => false;

    protected override IEnumerator Load(Action<Texture> succeeded) =>
        ABRManager.instance.LoadTextureResourceCacheCoroutine($"{sheet}/{picture}", picture, succeeded);

    /// <param name="place">Counted from 0. If it is negative, nothing is shown.</param>
    protected void SetUV(int place)
    {
        if (texture == null) texture = Get<UITexture>();
        this.place = place;
        if (place < 0) ResetTexture();
        else texture.uvRect = cells.UvOf(place);
        SetTexture();
    }
}
