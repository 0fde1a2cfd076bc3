public class HomeListItemEvent : HomeListItem
{
    public void OnClickEventMission() => Enter(() => sm.LoadScene(SceneList.SceneMission, TransitMode.Mission_Event_Stage, false, false, null));
}
