public class HomeListItemTrial : HomeListItem
{
    public void OnClickTrialMission() => Enter(() => sm.LoadScene(SceneList.SceneMission, TransitMode.Mission_Event_Stage_Trial, false, false, null));
}
