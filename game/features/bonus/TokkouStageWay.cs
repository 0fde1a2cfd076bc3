using static CommonManager;
using static ExternalData;
using static GameConfig;

/// <summary>The way from a bonus unit to one of its stages. The player hears when it is closed, when he hasn't come so far, and when the bonus has ended.</summary>
public static class TokkouStageWay
{
    private static ExternalData ed => ExternalData.instance;
    private static UIManager um => UIManager.instance;
    private static CommonManager cm => CommonManager.instance;

    public static void Follow(TokkouStageInChara stage)
    {
        var (category, id) = (stage.stageCategory, stage.tokkouStageData.id);
        if (!IsReleased(category, id)) Tell(ConfirmDialogType.NotReleaseThisMission, static () => cm.OpenTokkouCharaStage(null));
        else if (FindClosedPlace(category, id) is { } place) Tell(ConfirmDialogType.NotOpenMission, um.ReopenTokkouCharaListWithStage, place);
        else if (TimeUtility.GetNow() > stage.endDate) AskWhetherToGo(() => Enter(category, id));
        else if (stage.GetTokkouStageCategory() == TCharaStageListItem.TokkouStageCategory.LimitedTimes && !ed.isRemainLimitedMissionCount(category, id))
            Tell(ConfirmDialogType.ExceedLimit, static () => cm.OpenTokkouCharaStage(null));
        else Enter(category, id);
    }

    /// <summary>The story's stages open one after the other. Without an id any of them will do.</summary>
    private static bool IsReleased(StageCategory category, int id) => category switch
    {
        StageCategory.Story => id == 0 || ed.IsReleaseStoryNormal(id),
        StageCategory.SideStory => id == 0 || ed.IsReleaseSideStoryNormal(id),
        StageCategory.StoryHard => id == 0 ? ed.IsReleaseStoryHard() : ed.IsReleaseStoryHard(id),
        StageCategory.SideStoryHard => id == 0 ? ed.IsReleaseSideStoryHard() : ed.IsReleaseSideStoryHard(id),
        _ => true,
    };

    /// <summary>Its name, or null for a place that is open.</summary>
    private static string FindClosedPlace(StageCategory category, int id) => category switch
    {
        StageCategory.SRoad => id == ed.openTowerStageId && Scenes.Exists(nameof(SceneList.SceneTower)) ? null : "common_name_561",
        StageCategory.Arena => id == ed.getOpenPvPId && Scenes.Exists(nameof(SceneList.SceneArena)) ? null : "common_name_55",
        StageCategory.RTPvPChamp => ed.getLeagueOpenData != null && Scenes.Exists(nameof(SceneList.SceneLeague)) ? null : "common_name_633",
        StageCategory.Event or StageCategory.Trial => ed.IsOpenStage((uint)id) ? null : "system_1024",
        _ => null,
    };

    private static void Enter(StageCategory category, int id)
    {
        cm.pageManager.TransitPage(TransitMode.Common_In);
        SceneManager.instance.ClearBackKeyCallback();
        switch (category)
        {
            case StageCategory.SRoad: um.OnClickTower(); break;
            case StageCategory.Arena: um.OnClickArena(); break;
            case StageCategory.RTPvPChamp: um.OnClickLeague(); break;
            default: um.OpenStages(category, id); break;
        }
    }

    private static void Tell(ConfirmDialogType notice, Action then, params object[] values) => cm.OpenConfirmDialog(notice, close =>
    {
        close();
        then();
    }, values);

    private static void AskWhetherToGo(Action go) => cm.OpenCommonDialog(CommonDialogType.ExpiredTokkouAndEnter, close =>
    {
        close();
        go();
    }, static close =>
    {
        close();
        um.ReopenTokkouCharaListWithStage();
    });
}
