using static GameConfig;

/// <summary>Opens a stage from any page, and finds out what prevents it. The caller has to tell the player.</summary>
public static class StageWay
{
    public enum Obstacle { None, NotReached, Closed, PlayedOut }

    private static ExternalData ed => ExternalData.instance;
    private static UIManager um => UIManager.instance;

    /// <param name="id">0 for any stage of a story.</param>
    public static Obstacle FindObstacle(StageCategory category, int id)
    {
        var kind = StageKind.Of(category);
        if (kind.isStory) return IsReached(kind, id) ? Obstacle.None : Obstacle.NotReached;
        if (!CheckStageOpen(category, id)) return Obstacle.Closed;
        bool isLimited = ed.GetStageData(category, id)?.subCategory == (int)StageInfo.SubCategory.LimitedTimes;
        return isLimited && !ed.isRemainLimitedMissionCount(category, id) ? Obstacle.PlayedOut : Obstacle.None;
    }

    /// <summary>Returns the key of the text that names what is closed.</summary>
    public static string NameOfClosed(StageCategory category) => StageKind.Of(category) is { hasLists: false } place ? place.name : "system_1024";

    /// <param name="then">Called when the player has closed the dialog.</param>
    public static void Tell(CommonManager.ConfirmDialogType obstacle, Action then, params object[] values) =>
        CommonManager.instance.OpenConfirmDialog(obstacle, close =>
        {
            close();
            then();
        }, values);

    /// <param name="refused">Called after the player was told that a team costs too much for missions.</param>
    public static void Enter(StageCategory category, int id, Action refused = null)
    {
        switch (category)
        {
            case StageCategory.SRoad: um.OnClickTower(); break;
            case StageCategory.Arena: um.OnClickArena(); break;
            case StageCategory.League or StageCategory.RTPvPChamp: um.OnClickLeague(); break;
            default:
                var kind = StageKind.Of(category);
                var target = new TransitParam(nameof(SceneList.SceneMission), id == 0 ? kind.stages : kind.missions, (uint)id, 0, 0);
                if (!UIManager.IsCostOver(target, refused)) um.LoadSceneFromTransitParam(target);
                break;
        }
    }

    /// <summary>The stages of a story open one after another.</summary>
    private static bool IsReached(StageKind kind, int id) =>
        id == 0 ? !kind.isHard || kind.missionProgress(ed).Count > 0 : kind.missionProgress(ed).ContainsKey(id) && ed.IsOpenDateStage(kind.category, (uint)id);

    private static bool CheckStageOpen(StageCategory category, int id) => category switch
    {
        StageCategory.SRoad => id != 0 && id == ed.openTowerStageId,
        StageCategory.Arena => id != 0 && id == ed.getOpenPvPId,
        StageCategory.League or StageCategory.RTPvPChamp => ed.getLeagueOpenData != null,
        _ => ed.IsOpenStage((uint)id),
    };
}
