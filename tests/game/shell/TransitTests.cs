namespace Tests.Framework;

public class TransitTests
{
    [Theory]
    [InlineData("app?scene=SceneGacha&to=1800", "SceneGacha", 1800u, 0u, "")]
    [InlineData("scene=SceneHome&to=1100&data=7", "SceneHome", 1100u, 7u, "")]
    [InlineData("app?scene=SceneGacha&to=1800&to=x&stepup=3,x,-2&stepup=4", "SceneGacha", 0u, 0u, "3,-2,4")]
    [InlineData("a?scene=SceneHome?to=1100", "SceneHome", 0u, 0u, "")]
    public void LinksLeadToPages(string link, string scene, uint to, uint data, string stepups)
    {
        var target = TransitParam.GetSceneJumpParam(link);
        Assert.Equal((scene, to, data, stepups), (target.scene, target.to, target.data, string.Join(',', target.stepups)));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("app?to=1800")]
    [InlineData("app?scene=&to=1800")]
    public void LinkWithoutASceneLeadsNowhere(string link) => Assert.Null(TransitParam.GetSceneJumpParam(link));

    [Fact]
    public void HelpButtonDependsOnTheHelpOfThePage()
    {
        var buttons = new[] { new TransitParamHelp(0, 0), new TransitParamHelp(5, -1), new TransitParamHelp(7), new TransitParamHelp() };
        Assert.Equal([1, 0, 2, 0], buttons.Select(help => help.helpButton_state));
    }

    [Fact]
    public void PagesKeepTheirNumbers()
    {
        Assert.Equal([1018, 2323, 3803, 90064, 90065], new[]
        {
            TransitMode.Title_UnitAlbum_Detail_Status, TransitMode.Shop_LimitedCoinFirst, TransitMode.LeagueResult_FriendBattle,
            TransitMode.Debug_BeginnerPanelMissionUpdate, TransitMode.Transit_Page_Max,
        }.Select(mode => (int)mode));
        Assert.Equal(29, (int)SceneList.SceneTavolen);
    }
}
