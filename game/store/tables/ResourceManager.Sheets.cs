using System.Collections;
using static ResourceManager.TextureNamesType;

/// <summary>Sheets with many small pictures, in the order of the list for their kind. So they are only cut after all lists have been loaded.</summary>
public partial class ResourceManager
{
    private readonly List<(TextureCombiner combiner, Texture texture)> sheets = [];

    /// <summary>Called before a download loads new pictures.</summary>
    public void ClearTempTextrueList()
    {
        sheets.Clear();
        stageBannerStoryPaths.Clear();
        stageBannerEventPaths.Clear();
        homeButtonsTexture.Clear();
        pvpNabiCharas.Clear();
        foreach (var combiner in new[] { unitTextureCombiner, stageBannerStoryTextureCombiner, thumbnailTextureCombiner, multiStampTextureCombiner,
            gimmickSymbolTextureCombiner, achievementsCharaIconCombiner }) combiner.Clear();
    }
}

[Offered]
public partial class ResourceManager
{
    public void AddSheet(TextureCombiner combiner, Texture sheet) => sheets.Add((combiner, sheet));

    /// <summary>Cuts all sheets that have been loaded.</summary>
    public void LoadConvertTextrues()
    {
        var store = ExternalData.instance;
        LoadCombinerTextureNames(unitTextureCombiner, 128, 128, GetTextureIds(Icon));
        CutStoryBanners();
        LoadCombinerTextureNames(thumbnailTextureCombiner, 128, 128, GetTextureIds(Thumbnail));
        LoadCombinerTextureNames(multiStampTextureCombiner, 128, 128,
            store.GetMultiStampDataList(store.getPlayerRank).Select(static stamp => stamp.imageId));
        LoadCombinerTextureNames(gimmickSymbolTextureCombiner, 64, 64, GetTextureIds(TextureNamesType.GimmickSymbol));
        LoadCombinerTextureNames(achievementsCharaIconCombiner, 256, 256, GetTextureIds(AchievementsCharaIcons));
    }

    /// <summary>Loads the sheets with the banners of the story's stages, for the screens that show them.</summary>
    public IEnumerator LoadBannerTextureCombiner(Action loaded)
    {
        foreach (string path in stageBannerStoryPaths)
            yield return ABRManager.instance.LoadObfuscatedTextureCoroutine(path, Path.GetFileName(path), true, false, true,
                sheet => AddSheet(stageBannerStoryTextureCombiner, sheet), null);
        CutStoryBanners();
        loaded?.Invoke();
    }

    /// <summary>Removes the sheets with the banners, for screens that don't show them.</summary>
    public void ClearBannerTextureCombiner()
    {
        sheets.RemoveAll(sheet => sheet.combiner == stageBannerStoryTextureCombiner);
        stageBannerStoryTextureCombiner.Clear();
    }

    private void CutStoryBanners() => LoadCombinerTextureNames(stageBannerStoryTextureCombiner, 224, 126, GetTextureIds(StageBannerStory));

    /// <summary>Assigns the ids to the cells of the sheets that have been loaded for a combiner.</summary>
    private void LoadCombinerTextureNames(TextureCombiner combiner, int width, int height, IEnumerable<int> ids)
    {
        var arrived = sheets.FindAll(sheet => sheet.combiner == combiner).ConvertAll(static sheet => sheet.texture);
        if (arrived.Count == 0) return;
        combiner.Init(arrived, width, height);
        foreach (int id in ids) combiner.Add((uint)id);
        sheets.RemoveAll(sheet => sheet.combiner == combiner);
    }
}
