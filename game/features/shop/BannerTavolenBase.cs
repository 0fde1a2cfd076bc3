using Net;
using static CommonManager;
using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>The picture of a limited coin. It leads to the stage where the coin is found, or to the news about it.</summary>
public sealed class BannerTavolenBase : Component
{
    public UITexture uiTexture;

    private JewelLimitedMasterData coin;

    private static ExternalData ed => ExternalData.instance;
    private static UIManager um => UIManager.instance;

    public void SetTavolenLimitedBannerData(JewelLimitedMasterData coin)
    {
        this.coin = coin;
        uiTexture.mainTexture = ed.tavoLenLimitedBanners[coin.banner_id];
    }

    public void OnClickBanner()
    {
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
        var stages = ExternalData.nm.startUpData?.m_jewel_limited_mission_stage?.Values;
        uint stage = stages?.FirstOrDefault(stage => stage.jewel_limited_id == coin.jewel_limited_id)?.mission_stage_id ?? 0;
        if (stage == 0) OpenNews();
        else GoTo((StageCategory)ed.GetStageCategoryId((int)stage), stage);
    }

    private void GoTo(StageCategory category, uint stage)
    {
        var kind = StageKind.Of(category);
        if (!IsOpen(category, stage))
        {
            if (kind.isStory) Tell(ConfirmDialogType.NotReleaseThisMission, "");
            else if (coin.news_id != 0) OpenNews();
            else TellClosed(stage);
        }
        else if (kind.isEvent && !ed.isRemainLimitedMissionCount(category, (int)stage)) Tell(ConfirmDialogType.ExceedLimit, false);
        else if (TimeUtility.GetNow() > coin.expire_date) TellClosed(stage);
        else Enter(category, stage);
    }

    private static bool IsOpen(StageCategory category, uint stage) => category switch
    {
        StageCategory.SRoad => stage == ed.openTowerStageId && ed.isExistOpenTower,
        StageCategory.League or StageCategory.RTPvPChamp => ed.getLeagueOpenData != null,
        StageCategory.Arena => false,
        StageCategory.StoryHard => ed.IsOpenDateStage(category, stage) && ed.IsReleaseStoryHard(),
        StageCategory.SideStoryHard => ed.IsOpenDateStage(category, stage) && ed.IsReleaseSideStoryHard(),
        _ => ed.IsOpenDateStage(category, stage),
    };

    private static void Enter(StageCategory category, uint stage)
    {
        if (category is StageCategory.League or StageCategory.RTPvPChamp)
        {
            um.LoadSceneFromTransitParam(new(SceneLeague, League_Top));
            return;
        }
        var target = category == StageCategory.SRoad ? new TransitParam(SceneTower, Tower_Top) : new TransitParam($"{SceneMission}", StageKind.Of(category).missions, stage, 0, 0);
        if (!UIManager.IsCostOver(target) && !um.CheckCharaListFull(null)) um.LoadSceneFromTransitParam(target);
    }

    private void OpenNews() => WebviewPageManager.instance.OpenNewsDetailWebview(coin.news_id);

    private static void TellClosed(uint stage)
    {
        if (!ed.IsOpenStage(stage)) Tell(ConfirmDialogType.NotOpenMission, "system_1024");
    }

    private static void Tell(ConfirmDialogType notice, object value) => CommonManager.instance.OpenConfirmDialog(notice, static close => close(), value);
}
