public class HomeListItemStory : HomeListItem
{
    public void OnClickStoryMission() => Enter(JudgStoryLoadScene);

    private static void JudgStoryLoadScene() =>
        sm.Go(HomeManager.isStoryChoiceThere ? TransitMode.Home_MissionStoryCommonTop : TransitMode.Mission_Story_Stage_Normal);
}
