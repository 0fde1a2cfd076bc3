using static GameConfig;
using static TransitMode;

/// <summary>Where the player can go from the result.</summary>
public partial class BattleResultPageManager
{
    /// <summary>Plays the mission again. If the player lacks stamina, it can be refilled.</summary>
    public void OnClickRematch()
    {
        um.SetSelectMissionData(playedMission, null);
        um.OnClickSoloModeRematch();
    }

    /// <summary>The next mission stays selected while the player refills the stamina for it.</summary>
    public void OnClickNextMission()
    {
        uint next = ed.GetNextMissionId(ed.GetSelectStageCategoryProgressList(), playedMission);
        if (next == 0) return;
        um.SetSelectMissionData(next, null);
        um.OnClickSoloModeRematch();
    }

    [Offered]
    public void OnClickExitReward() => sm.Go(Home_Home);

    /// <summary>Returns to the list from which the mission was chosen. Players without room for more units go to the home page.</summary>
    public void SetMoveNextScecen()
    {
        if (ed.missionId != playedMission) um.SetSelectMissionData(playedMission, null); // the player didn't start the next mission after all
        var kind = StageKind.Of(ed.stageTypeIndex);
        bool isPlayedOut = ed.GetLimitedMission(playedMission) != null && !ed.isRemainLimitedMissionCount();
        bool isOver = kind.isEvent ? !ed.isExistStageMissionList || !ed.IsOpenStage((uint)ed.stageId) || isPlayedOut : ed.userInfo.selectMissionData.isLastMission;
        bool goesHome = !kind.hasLists || ed.getPlayerCharaCount > ed.getCharaListMax || ed.GetMissionPlayMode() == ExternalData.MissionPlayMode.MultiGuest;
        sm.Go(goesHome ? Home_Home : isOver ? kind.stages : kind.missions);
    }
}
