public class HomeListItemStory : HomeListItem
{
    public void OnClickStoryMission() => Enter(static () =>
    {
        if (HomeManager.isStoryChoiceThere) sm.Go(TransitMode.Home_MissionStoryCommonTop);
        else sm.Go(TransitMode.Mission_Story_Stage_Normal);
    });
}
