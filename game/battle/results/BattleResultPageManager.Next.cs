using static AudioManager;
using static GameConfig;
using static TransitMode;

/// <summary>Where the player goes from the result.</summary>
public partial class BattleResultPageManager
{
    /// <summary>The same again. Who lacks stamina is asked whether he wants to fill it up.</summary>
    public void OnClickRematch()
    {
        Play(SE_Type.SE_SELECT);
        um.SetSelectMissionData(ed.missionId, null);
        um.OnClickSoloModeRematch();
    }

    public void OnClickNextMission()
    {
        Play(SE_Type.SE_SELECT);
        uint played = ed.missionId, next = ed.GetNextMissionId(ed.GetSelectStageCategoryProgressList(), played);
        if (next == 0) return;
        um.SetSelectMissionData(next, null);
        if (!um.OnClickSoloModeRematch()) um.SetSelectMissionData(played, null);
    }

    /// <summary>Back to the list that the mission was chosen from. Whoever has no room for more units goes home.</summary>
    public void SetMoveNextScecen()
    {
        var category = (StageCategory)ed.stageTypeIndex;
        bool isLast = ed.userInfo.selectMissionData.isLastMission, isOver = !ed.isExistStageMissionList || !ed.isRemainLimitedMissionCount();
        TransitMode? page = category switch
        {
            StageCategory.Story => isLast ? Mission_Story_Stage_Normal : Mission_Story_Mission_Normal,
            StageCategory.StoryHard => isLast ? Mission_Story_Stage_Hard : Mission_Story_Mission_Hard,
            StageCategory.SideStory => isLast ? Mission_Story_Stage_SideStoryNormal : Mission_Story_Mission_SideStoryNormal,
            StageCategory.SideStoryHard => isLast ? Mission_Story_Stage_SideStoryHard : Mission_Story_Mission_SideStoryHard,
            StageCategory.Event => isOver ? Mission_Event_Stage : Mission_Event_Mission,
            StageCategory.Trial => isOver ? Mission_Event_Stage_Trial : Mission_Event_Mission_Trial,
            _ => null,
        };
        bool goesHome = page == null || ed.getPlayerCharaCount > ed.getCharaListMax || ed.GetMissionPlayMode() == ExternalData.MissionPlayMode.MultiGuest;
        sm.LoadScene(goesHome ? SceneList.SceneHome : SceneList.SceneMission, goesHome ? Home_Home : page.Value, false, false, null);
    }
}
