using static ResourceManager;

/// <summary>Who stands for a category of tasks.</summary>
public sealed class AchievementCharaIcon : ListedPicture
{
    private const string Sheet = "achievementscharaicons";
    private const int SheetSize = 1024, CellSize = 256, Columns = SheetSize / (CellSize + 1), Cells = Columns * Columns;

    public void Show(int category)
    {
        int place = ResourceManager.instance.GetTextureIds(TextureNamesType.AchievementsCharaIcons).IndexOf(category);
        if (texture == null) texture = Get<UITexture>();
        texture.uvRect = new Rect(place % Columns * (CellSize + 1f) / SheetSize, place % Cells / Columns * (CellSize + 1f) / SheetSize, (float)CellSize / SheetSize, (float)CellSize / SheetSize);
        string file = $"{Sheet}_{place / Cells + 1}.png";
        Show(place + 1, succeeded => ABRManager.instance.LoadTextureResourceCacheCoroutine($"{Sheet}/{file}", file, succeeded), null);
    }
}
