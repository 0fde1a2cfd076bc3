using System.Collections;
using static GameConfig;

/// <summary>The banners of stages, by category and image id. Id 0 is the general banner of a category.</summary>
public sealed class StageBannerManager : IconLoadManagerBase<(StageCategory category, int imageId), StageBannerManager>
{
    protected override IEnumerator OnLoadTextureCoroutine((StageCategory category, int imageId) banner, Action<Texture> callback)
    {
        var (kind, imageId) = (StageKind.Of(banner.category), banner.imageId);
        if (imageId == 0) return ABRManager.instance.LoadStringTextureCoroutine($"img_tokko_banner_{kind.sign}", callback);
        if (kind.banner != null) return ABRManager.instance.LoadStringTextureCoroutine(string.Format(kind.banner, imageId), callback);
        return kind.isSide ? ABRManager.instance.LoadStageBannerGaidenTextureCoroutine(imageId, true, callback)
            : ABRManager.instance.LoadStageBannerStoryTextureCoroutine(imageId, true, callback);
    }
}

/// <summary>Shows the banner of a stage.</summary>
public sealed class StageBannerLoader : IconLoaderBase<(StageCategory category, int imageId), StageBannerManager>
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>Shows the stage's banner. If the server has sent one for this stage, it is used.</summary>
    public void LoadStageTexture(StageCategory category, int stageId, int imageId, Action callback = null)
    {
        bool isTower = category == StageCategory.SRoad;
        var sent = isTower ? ed.towerMissionBanners : ed.eventMissionBanners;
        string name = string.Format(isTower ? ed.playerParamInfo.useDownLoadTowerBannerFormat : ed.playerParamInfo.useDownLoadBannerFormat, stageId);
        bool isMeant = ed.playerParamInfo.isUseDownLoadEventBanner && (isTower || StageKind.Of(category).isEvent);
        if (isMeant && sent.IsCache(name)) Show(sent[name], callback);
        else LoadIconTexture(category, imageId, callback);
    }

    public void LoadIconTexture(StageCategory category, int imageId, Action callback = null)
    {
        if (imageId > 0) Load((category, imageId), callback);
        else Show(null, callback);
    }

    public void LoadCategoryTexture(StageCategory category) => Load((category, 0), null);
}
