using static GameConfig;

/// <summary>The way to a stage from anywhere, and what may stand in it. Who offers it tells the player.</summary>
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
        if (!IsOpen(category, id)) return Obstacle.Closed;
        bool isLimited = ed.GetStageData(category, id)?.subCategory == (int)StageInfo.SubCategory.LimitedTimes;
        return isLimited && !ed.isRemainLimitedMissionCount(category, id) ? Obstacle.PlayedOut : Obstacle.None;
    }

    /// <summary>The text that says what is closed.</summary>
    public static string NameOfClosed(StageCategory category) => StageKind.Of(category) is { hasLists: false } place ? place.name : "system_1024";

    /// <param name="then">Follows when the player has heard it.</param>
    public static void Tell(CommonManager.ConfirmDialogType obstacle, Action then, params object[] values) =>
        CommonManager.instance.OpenConfirmDialog(obstacle, close =>
        {
            close();
            then();
        }, values);

    /// <param name="refused">What follows when a team costs too much for missions, and the player has heard it.</param>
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

    /// <summary>Stories open one stage after the other.</summary>
    private static bool IsReached(StageKind kind, int id) =>
        id == 0 ? !kind.isHard || kind.missionProgress(ed).Count > 0 : kind.missionProgress(ed).ContainsKey(id) && ed.IsOpenDateStage(kind.category, (uint)id);

    private static bool IsOpen(StageCategory category, int id) => category switch
    {
        StageCategory.SRoad => id != 0 && id == ed.openTowerStageId,
        StageCategory.Arena => id != 0 && id == ed.getOpenPvPId,
        StageCategory.League or StageCategory.RTPvPChamp => ed.getLeagueOpenData != null,
        _ => ed.IsOpenStage((uint)id),
    };
}
