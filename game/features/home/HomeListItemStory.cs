public class HomeListItemStory : HomeListItem
{
    public void OnClickStoryMission() => Enter(() => sm.LoadScene(SceneList.SceneMission, TransitMode.Mission_Story_Stage_Normal, false, false, null));
}
