public class HomeListItemTrial : HomeListItem
{
    public void OnClickTrialMission() => Enter(() => sm.Go(TransitMode.Mission_Event_Stage_Trial));
}
