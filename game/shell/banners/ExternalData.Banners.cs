using Utility;
using static Utility.DeployBanner.Type;

/// <summary>Pictures from the server.</summary>
public partial class ExternalData
{
    [SurvivesReset] public DeployBanner<uint> banners = new("normal", Entangle), homeBgs = new("home", Entangle),
        tavoLenLimitedBanners = new("tavoLenLimited", Entangle);
    [SurvivesReset] public DeployBanner<string> eventMissionBanners = new("event", Entangle), towerMissionBanners = new("tower", Entangle),
        leagueBanners = new("league", Entangle);

    public void FreeDownloadBanner()
    {
        if (isAllCache) return;
        foreach (var family in (DeployBanner<uint>[])[banners, homeBgs, tavoLenLimitedBanners]) family.Free();
        foreach (var family in (DeployBanner<string>[])[eventMissionBanners, towerMissionBanners, leagueBanners]) family.Free();
    }
}
