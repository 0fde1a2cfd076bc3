/// <summary>The season's banner from the server. Hidden until it is downloaded.</summary>
public sealed class BannerLeagueStageBase : Component
{
    private static ExternalData ed => ExternalData.instance;

    public UITexture uiTexture;

    public void InitializeBanner(RTPvPChampSeasonData.SeasonType season)
    {
        string name = string.Format(ed.playerParamInfo.useDownLoadLeagueBannerFormat, (int)season);
        uiTexture.enabled = ed.leagueBanners.IsCache(name);
        if (uiTexture.enabled) uiTexture.mainTexture = ed.leagueBanners[name];
    }
}
