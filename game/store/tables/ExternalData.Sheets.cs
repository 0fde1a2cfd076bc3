using static ResourceManager;
using static ResourceManager.TextureNamesType;

/// <summary>Takes over small pictures that come many on a sheet: they lie there in the order of their kind's list.</summary>
[Offered]
public partial class ExternalData
{
    public void SetIconTextrue(Texture sheet) => Cut(sheet, rm.unitTextureCombiner, 128, 128, rm.GetTextureIds(Icon));
    public void SetStageBannerStoryTextrue(Texture sheet) => Cut(sheet, rm.stageBannerStoryTextureCombiner, 224, 126, rm.GetTextureIds(StageBannerStory));
    public void SetThumbnailTextrue(Texture sheet) => Cut(sheet, rm.thumbnailTextureCombiner, 128, 128, rm.GetTextureIds(Thumbnail));
    public void SetGimmickSymbolTextrue(Texture sheet) => Cut(sheet, rm.gimmickSymbolTextureCombiner, 64, 64, rm.GetTextureIds(TextureNamesType.GimmickSymbol));

    public void SetAchievementsCharaIconData(Texture sheet) =>
        Cut(sheet, rm.achievementsCharaIconCombiner, 256, 256, rm.GetTextureIds(AchievementsCharaIcons));

    public void SetMultiStampTextrue(Texture sheet) =>
        Cut(sheet, rm.multiStampTextureCombiner, 128, 128, GetMultiStampDataList(getPlayerRank).Select(static stamp => stamp.imageId));

    public void SetHomeButtons(Texture button) => rm.homeButtonsTexture.TryAdd(button.name, button);
    public void AddStageBannerStoryPath(string path) => rm.stageBannerStoryPaths.Add(path);

    private static void Cut(Texture sheet, TextureCombiner combiner, int width, int height, IEnumerable<int> ids)
    {
        combiner.Init([sheet], width, height);
        foreach (int id in ids) combiner.Add((uint)id);
    }
}
