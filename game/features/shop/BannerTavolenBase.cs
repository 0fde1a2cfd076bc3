using Net;
using static CommonManager;
using static GameConfig;

/// <summary>The banner of a limited coin. It opens the stage that gives the coin, or the news about it if there are several.</summary>
public sealed class BannerTavolenBase : Component
{
    public UITexture bannerTexture;

    private JewelLimitedMasterData coin;

    private static ExternalData ed => ExternalData.instance;

    public void SetTavoLenLimitedBannerData(JewelLimitedMasterData coin)
    {
        this.coin = coin;
        bannerTexture.mainTexture = ed.tavoLenLimitedBanners[coin.banner_id];
    }

    public void OnClickBannerButton()
    {
        Play(SE_Type.SE_SELECT);
        JewelLimitedMissionStageMasterData[] stages = [.. ExternalData.nm.startUpData?.m_jewel_limited_mission_stage?.Values
            .Where(stage => stage.jewel_limited_id == coin.jewel_limited_id) ?? []];
        if (stages is [{ mission_stage_id: not 0 and var only }]) BannerActionNewsOrTransit((StageCategory)ed.GetStageCategoryId((int)only), (int)only);
        else OpenNews();
    }

    private void BannerActionNewsOrTransit(StageCategory category, int stage)
    {
        bool isClosed = category switch
        {
            StageCategory.Arena => coin.news_id != 0, // the news says more than the arena's page
            StageCategory.League or StageCategory.RTPvPChamp => stage != ed.openLeagueStageId,
            _ => false,
        };
        bool hasEnded = TimeUtility.GetNow() > coin.expire_date; // the stage doesn't give the coin any more
        switch (isClosed ? StageWay.Obstacle.Closed : StageWay.FindObstacle(category, stage))
        {
            case StageWay.Obstacle.NotReached: Tell(ConfirmDialogType.NotReleaseThisMission, ""); break;
            case StageWay.Obstacle.Closed when coin.news_id != 0 && !(hasEnded && ed.IsOpenDateStage(category, (uint)stage)): OpenNews(); break;
            case StageWay.Obstacle.Closed: Tell(ConfirmDialogType.NotOpenMission, "system_1024"); break;
            case StageWay.Obstacle.PlayedOut: Tell(ConfirmDialogType.ExceedLimit, false); break;
            case var _ when hasEnded: break;
            default: StageWay.Enter(category, stage,
                static () => SceneManager.instance.Go(TransitMode.UnitMenu_Top)); break;
        }
    }

    private void OpenNews() => WebviewPageManager.instance.OpenNewsDetailWebview(coin.news_id);

    private static void Tell(ConfirmDialogType notice, object value) => CommonManager.instance.OpenConfirmDialog(notice, static close => close(), value);
}
