public class HomeListItemEvent : HomeListItem
{
    public void OnClickEventMission() => Enter(() => sm.Go(TransitMode.Mission_Event_Stage));
}
