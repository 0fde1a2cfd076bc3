namespace Tests.Games;

/// <summary>Links lead from banners, news and explanations into the game.</summary>
public sealed class LinkTests : WorldTest
{
    public LinkTests()
    {
        DepartureTests.GiveUnits();
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(TransitMode.Home_Home);
        World.Step(60);
    }

    [Theory]
    [InlineData("app?scene=SceneMission&to=1408&data=2001", "Mission_Event_Mission", 2001)]
    [InlineData("app?scene=SceneMission&to=1408&data=77", "Mission_Event_Stage", 0)]
    [InlineData("app?scene=SceneMission&to=1402&data=1005", "Mission_Story_Stage_Normal", 0)] // not reached yet
    [InlineData("app?scene=SceneFriendMenu&to=1900", "Friend_Menu_Top", 0)]
    [InlineData("app?to=1900", "Home_Home", 0)]
    [InlineData("app?scene=SceneSkillViewer&to=3400", "Home_Home", 0)]
    public void ALinkChoosesWhatItsPageShows(string link, string page, int stage)
    {
        UIManager.instance.LoadSceneFromString(link);
        World.Step(60);
        Assert.Equal((page, stage), ($"{(TransitMode)ExternalData.instance.transitParamTo}", ExternalData.instance.userInfo.stageId));
        Assert.Empty(errors);
    }

    [Fact]
    public void ALinkToAUnitShowsItAtItsBest()
    {
        var unit = ExternalData.instance.teamUnits.GetAt(0).Value;
        UIManager.instance.LoadSceneFromString($"app?scene=SceneUnitDetail&to=1300&data={unit.id}");
        var shown = ExternalData.instance.selectCharaData;
        Assert.Equal((unit.id, (uint)unit.GetMaxLevel((int)unit.exLimitMax)), (shown.chara_id, shown.chara_level));
    }
}
