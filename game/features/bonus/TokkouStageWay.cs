using static CommonManager;
using static ExternalData;
using static StageWay;

/// <summary>Opens a stage from the list of a bonus unit. The player is told if the stage is closed or not unlocked yet, and if the bonus has ended.</summary>
public static class TokkouStageWay
{
    private static CommonManager cm => CommonManager.instance;

    public static void Follow(TokkouStageInChara stage)
    {
        var (category, id) = (stage.stageCategory, stage.tokkouStageData.id);
        switch (FindObstacle(category, id))
        {
            case Obstacle.NotReached: Tell(ConfirmDialogType.NotReleaseThisMission, static () => cm.OpenTokkouCharaStage(null)); break;
            case Obstacle.Closed: Tell(ConfirmDialogType.NotOpenMission, UIManager.instance.ReopenTokkouCharaListWithStage, NameOfClosed(category)); break;
            case Obstacle.PlayedOut: Tell(ConfirmDialogType.ExceedLimit, static () => cm.OpenTokkouCharaStage(null)); break;
            default:
                if (CheckTokkouLimit(stage, Go)) Go();
                break;
        }

        void Go()
        {
            cm.pageManager.TransitPage(TransitMode.Common_In);
            Enter(category, id);
        }
    }

    /// <summary>Returns whether the bonus still exists. Otherwise asks the player whether to go there anyway.</summary>
    private static bool CheckTokkouLimit(TokkouStageInChara stage, Action go)
    {
        if (TimeUtility.GetNow() <= stage.endDate) return true;
        cm.OpenCommonDialog(CommonDialogType.ExpiredTokkouAndEnter, close =>
        {
            close();
            go();
        }, static close =>
        {
            close();
            UIManager.instance.ReopenTokkouCharaListWithStage();
        });
        return false;
    }
}
