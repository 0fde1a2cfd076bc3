using static GameConfig;

/// <summary>Shows the open campaigns for a menu entry, a home button or a stage on its badge.</summary>
public static class CampaignUIManager
{
    public enum CampaignType { Growth, PvP, RTPvP2, Tavolen, LimitedTavolen, Jewel, PvPPhantom }

    private const float Thousandth = 1000;

    private static ExternalData ed => ExternalData.instance;
    private static NetworkManager nm => NetworkManager.instance;

    /// <param name="type">Null hides the badge.</param>
    public static void CreateCampainItem(CampaignItemController badge, CampaignType? type)
    {
        switch (type)
        {
            case CampaignType.Growth:
                badge.Show(ed.GetGrowthCampaigns().ToDictionary(static campaign => campaign.Key, static campaign => campaign.Value / Thousandth), growthCampaignUIList);
                break;
            case CampaignType.PvP: badge.Show(ed.GetPvPCampaigns(), pvpCampaignUIList); break;
            case CampaignType.PvPPhantom: badge.Show(Running((PvPCampaignType.EncountPvPPhantom, true)), pvpCampaignUIList); break;
            case CampaignType.RTPvP2: badge.Show(ed.GetRtPvP2Campaigns(), rtpvpCampaignUIList); break;
            case CampaignType.Tavolen: badge.Show(Running((tavolenCampaignType.Sale, nm.IsTavolenShopInSale(0))), tavolenCampaignUIList); break;
            case CampaignType.LimitedTavolen:
                badge.Show(Running((limitedTavolenCampaignType.Sale, nm.IsTavolenShopLimitedInSale(0))), limitedTavolenCampaignUIList);
                break;
            case CampaignType.Jewel:
                badge.Show(Running((jewelCampaignType.Rookie, nm.isRookieProductRelease), (jewelCampaignType.Campaign, nm.IsShopCampaignOpen()),
                    (jewelCampaignType.Sale, nm.IsShopSaleCampaignOpen())), jewelCampaignUIList, ed.GetTutorialEndDate + ExternalData.RookieTime);
                break;
            default: badge.sceneObject.SetActive(false); break;
        }
    }

    public static void CreateMissionCampainItem(CampaignItemController badge, int stageId) =>
        badge.Show(ed.GetMissionCampaigns((uint)stageId), missionCampaignUIList);

    private static Dictionary<TKind, float> Running<TKind>(params ReadOnlySpan<(TKind kind, bool isOn)> campaigns)
    {
        var running = new Dictionary<TKind, float>();
        foreach (var (kind, isOn) in campaigns)
            if (isOn) running[kind] = 0;
        return running;
    }
}
