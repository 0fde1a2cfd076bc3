/// <summary>Stores sheets, which contain many small pictures.</summary>
[Offered]
public partial class ExternalData
{
    public void SetIconTextrue(Texture sheet) => rm.AddSheet(rm.unitTextureCombiner, sheet);
    public void SetStageBannerStoryTextrue(Texture sheet) => rm.AddSheet(rm.stageBannerStoryTextureCombiner, sheet);
    public void SetThumbnailTextrue(Texture sheet) => rm.AddSheet(rm.thumbnailTextureCombiner, sheet);
    public void SetMultiStampTextrue(Texture sheet) => rm.AddSheet(rm.multiStampTextureCombiner, sheet);
    public void SetGimmickSymbolTextrue(Texture sheet) => rm.AddSheet(rm.gimmickSymbolTextureCombiner, sheet);
    public void SetAchievementsCharaIconData(Texture sheet) => rm.AddSheet(rm.achievementsCharaIconCombiner, sheet);

    public void SetHomeButtons(Texture button) => rm.homeButtonsTexture.TryAdd(button.name, button);
    public void AddStageBannerStoryPath(string path) => rm.stageBannerStoryPaths.Add(path);
}
