/// <summary>The story, and a choice where side stories have been reached.</summary>
public class HomeListItemStory : HomeListItem
{
    public void OnClickStoryMission() => Enter(() =>
    {
        bool hasSideStories = SystemConfig.isJapanRom ? ed.playerParamInfo.isJapanSideStory : ed.playerParamInfo.isOverseasSideStory;
        if (hasSideStories && ed.progressSideStoryStages.Count > 0) sm.LoadScene(SceneList.SceneHome, TransitMode.Home_MissionStoryCommonTop, false, false, null);
        else sm.LoadScene(SceneList.SceneMission, TransitMode.Mission_Story_Stage_Normal, false, false, null);
    });
}
