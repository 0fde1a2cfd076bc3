public class HomeListItemStory : HomeListItem
{
    public void OnClickStoryMission() => Enter(static () =>
    {
        if (ed.isNowTutorialPlay) um.OpenStage(GameConfig.StageCategory.Story, ExternalData.TutorialStage); // there is no other
        else if (HomeManager.isStoryChoiceThere) sm.TransitTo(TransitMode.Home_MissionStoryCommonTop, null);
        else sm.LoadScene(SceneList.SceneMission, TransitMode.Mission_Story_Stage_Normal, false, false, null);
    });
}
