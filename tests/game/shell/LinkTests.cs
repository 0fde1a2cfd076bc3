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
    [InlineData("app?scene=SceneFriendMenu&to=1900", "Friend_Menu_Top")]
    [InlineData("app?to=1900", "Home_Home")]
    [InlineData("app?scene=SceneSkillViewer&to=3400", "Home_Home")]
    public void LinkOpensItsPageIfThereIsOne(string link, string page)
    {
        UIManager.instance.LoadSceneFromString(link);
        World.Step(60);
        Assert.Equal(page, $"{(TransitMode)ExternalData.instance.transitParamTo}");
        Assert.Empty(errors);
    }

    [Fact]
    public void LinkToFriendsDoesNotShowTheListThatWasOpenLast()
    {
        ExternalData.instance.friendListType = ExternalData.FriendListType.FriendSelect; // the helpers of a mission
        UIManager.instance.LoadSceneFromString("app?scene=SceneFriend&to=2000");
        Assert.Equal(ExternalData.FriendListType.List, ExternalData.instance.friendListType);
    }

    [Fact]
    public void LinkToAUnitShowsItAtItsTopLevel()
    {
        var unit = ExternalData.instance.teamUnits.GetAt(0).Value;
        UIManager.instance.LoadSceneFromString($"app?scene=SceneUnitDetail&to=1300&data={unit.id}");
        var shown = ExternalData.instance.selectCharaData;
        Assert.Equal((unit.id, (uint)unit.GetMaxLevel((int)unit.exLimitMax)), (shown.chara_id, shown.chara_level));
    }
}
