public class HomeListItemStory : HomeListItem
{
    public void OnClickStoryMission() => Enter(static () =>
    {
        if (ed.isNowTutorialPlay) um.OpenStage(GameConfig.StageCategory.Story, ExternalData.TutorialStage); // there is no other
        else if (HomeManager.isStoryChoiceThere) sm.Go(TransitMode.Home_MissionStoryCommonTop);
        else sm.Go(TransitMode.Mission_Story_Stage_Normal);
    });
}
