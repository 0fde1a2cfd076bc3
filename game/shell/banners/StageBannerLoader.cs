using System.Collections;
using static GameConfig;

/// <summary>The banners of stages, by their kind and number. 0 stands for all stages of a kind, or for a place without any.</summary>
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

/// <summary>A stage's picture.</summary>
public sealed class StageBannerLoader : IconLoaderBase<(StageCategory category, int imageId), StageBannerManager>
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>The server may have sent one of its own for the stage.</summary>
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
