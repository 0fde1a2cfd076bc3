using static GameConfig;
using static TransitMode;

/// <summary>Where the player goes from the result.</summary>
public partial class BattleResultPageManager
{
    /// <summary>The same again. Who lacks stamina is asked whether he wants to fill it up.</summary>
    public void OnClickRematch()
    {
        um.SetSelectMissionData(playedMission, null);
        um.OnClickSoloModeRematch();
    }

    /// <summary>The next mission stays selected while he fills up his stamina for it.</summary>
    public void OnClickNextMission()
    {
        uint next = ed.GetNextMissionId(ed.GetSelectStageCategoryProgressList(), playedMission);
        if (next == 0) return;
        um.SetSelectMissionData(next, null);
        um.OnClickSoloModeRematch();
    }

    [Offered]
    public void OnClickExitReward() => sm.Go(Home_Home);

    /// <summary>Back to the list that the mission was chosen from. Whoever has no room for more units goes home.</summary>
    public void SetMoveNextScecen()
    {
        if (ed.missionId != playedMission) um.SetSelectMissionData(playedMission, null); // he didn't go on to the next one after all
        var kind = StageKind.Of(ed.stageTypeIndex);
        bool isPlayedOut = ed.GetLimitedMission(playedMission) != null && !ed.isRemainLimitedMissionCount();
        bool isOver = kind.isEvent ? !ed.isExistStageMissionList || !ed.IsOpenStage((uint)ed.stageId) || isPlayedOut : ed.userInfo.selectMissionData.isLastMission;
        bool goesHome = !kind.hasLists || ed.getPlayerCharaCount > ed.getCharaListMax || ed.GetMissionPlayMode() == ExternalData.MissionPlayMode.MultiGuest;
        sm.Go(goesHome ? Home_Home : isOver ? kind.stages : kind.missions);
    }
}
