using System.Collections;
using static GameConfig;

/// <summary>A stage's picture.</summary>
public sealed class StageBannerLoader : ListedPicture
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>The server may have sent one of its own for the stage.</summary>
    public void LoadStageTexture(StageCategory category, int stageId, int imageId, Action callback = null)
    {
        bool isTower = category == StageCategory.SRoad;
        var sent = isTower ? ed.towerMissionBanners : ed.eventMissionBanners;
        string name = string.Format(isTower ? ed.playerParamInfo.useDownLoadTowerBannerFormat : ed.playerParamInfo.useDownLoadBannerFormat, stageId);
        if ((isTower || StageKind.Of(category).isEvent) && sent.IsCache(name)) Show(1, succeeded => Hand(sent[name], succeeded), callback);
        else LoadIconTexture(category, imageId, callback);
    }

    private static IEnumerator Hand(Texture picture, Action<Texture> succeeded)
    {
        succeeded(picture);
        yield break;
    }

    public void LoadIconTexture(StageCategory category, int imageId, Action callback = null) => Show(imageId, succeeded => StageKind.Of(category) switch
    {
        { banner: { } name } => ABRManager.instance.LoadStringTextureCoroutine(string.Format(name, imageId), succeeded),
        { isSide: true } => ABRManager.instance.LoadStageBannerGaidenTextureCoroutine(imageId, true, succeeded),
        _ => ABRManager.instance.LoadStageBannerStoryTextureCoroutine(imageId, true, succeeded),
    }, callback);

    /// <summary>All stages of a kind, or a place without stages.</summary>
    public void LoadCategoryTexture(StageCategory category) =>
        Show(1, succeeded => ABRManager.instance.LoadStringTextureCoroutine($"img_tokko_banner_{StageKind.Of(category).sign}", succeeded), null);
}
