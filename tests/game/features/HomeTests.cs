using Net;
using Viewer;

namespace Tests.Games;

public sealed class HomeTests : WorldTest
{
    private static HomeManager Enter()
    {
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(TransitMode.Home_Home);
        World.Step(60);
        return SceneManager.instance.GetPageManager<HomeManager>();
    }

    [Fact]
    public void HomeReelWrapsAround()
    {
        var reel = Enter().dataPageHome.rollListAdviser;
        Assert.Equal((6, 0), (reel.max, reel.target));
        Assert.Null(Finger.Click("scrollLeft", World.Step));
        World.Step(90);
        Assert.Equal(5, reel.target);
        Assert.Null(Finger.Click("scrollRight", World.Step));
        World.Step(90);
        Assert.Equal(0, reel.target);
        Assert.Empty(errors);
    }

    [Fact]
    public void NewlyOpenedStageIsShownOnceFromHome()
    {
        DepartureTests.GiveUnits();
        TimeUtility.SetServerTime(new(2026, 5, 5));
        var store = ExternalData.instance;
        NetworkManager.instance.startUpData = new() { m_mission_stage_open = new() { ["1"] = new() { mission_stage_id = 2001,
            ed_date = DateTime.MaxValue, group_ids = "1", weeks = "1111111", hours = new string('1', 24) } } };
        store.userInfo.playerData.group_id = 1;
        store.ApplyAllStageData();
        store.transitModeDataList = [new() { from = TransitMode.Home_Home, storyDemoId = "7",
            playBackModeNextScene = "app?scene=SceneMission&to=1408&data=2001" }];
        store.userInfo.playerData.u_status.chara_list_max = store.getPlayerCharaCount; // the unit list is full, so the stage can't be entered
        Enter();
        Assert.Equal((uint)TransitMode.Home_Home, store.transitParamTo);
        store.userInfo.playerData.u_status.chara_list_max++;
        SceneManager.instance.DestroyScene(nameof(SceneList.SceneHome));
        Enter();
        StepUntil(() => store.transitParamTo == (uint)TransitMode.Mission_Event_Mission);
        Assert.Equal((2001, true), (store.stageId, store.userInfo.isPlayedEventDemo(2001, 7)));
        Enter();
        Assert.Equal((uint)TransitMode.Home_Home, store.transitParamTo);
    }

    [Fact]
    public void CardsStillLoadingAreDiscardedWhenTheStoryChoiceOpens()
    {
        DepartureTests.GiveUnits();
        ExternalData.instance.userInfo.playerData.u_chara_team_mission["1"].member3_chara_no = 3;
        var home = Enter();
        var table = home.dataPageHome.turnTable;
        Assert.Equal(1, table.GetChildCount);
        table.SelectImageRight(); // loads the other two cards
        home.TransitPage(TransitMode.Home_MissionStoryCommonTop);
        World.Step(30);
        Assert.Equal(1, table.GetChildCount);
    }

    [Theory]
    [InlineData(2, 3, 5, HomeGuideIcon.Anchor.Right)]
    [InlineData(4, 3, 5, HomeGuideIcon.Anchor.Left)]
    [InlineData(0, 4, 5, HomeGuideIcon.Anchor.Left)]
    [InlineData(3, 3, 5, HomeGuideIcon.Anchor.Pool)]
    public void SignpostPointsTheShorterWay(int target, int index, int count, HomeGuideIcon.Anchor anchor) =>
        Assert.Equal(anchor, HomeGuideIconManager.GetAnchor(target, index, count));

    [Fact]
    public void TurnTableTurnsOneCardInTenFrames()
    {
        var table = new SceneObject("table").Add<TurnTable>();
        var selected = new List<int>();
        for (int i = 0; i < 4; i++) table.AddTrans(new SceneObject("card").Add<UIWidget>());
        table.SetSelectCallback(selected.Add);
        table.SetLoadCallback(turn => turn());
        World.Step();
        table.SelectImageRight();
        table.SelectImageRight(); // ignored while the table turns
        World.Step(10);
        Assert.Equal([1], selected);
        table.SelectImageLeft();
        World.Step(10);
        table.SelectImageLeft();
        World.Step(10);
        Assert.Equal([1, 0, 3], selected);
    }

    [Fact]
    public void CloudStartsAgainAfterCrossingTheSky()
    {
        var place = new SceneObject("cloud");
        var tween = place.Add<TweenPosition>();
        var cloud = place.Add<HomeCloud>();
        cloud.tweenPosition = tween;
        cloud.SetCloud(1000, 200, 1, 1, 2, 2);
        World.Step(61); // wherever it started, it has reached the western end once
        Assert.True(tween.enabled);
        Assert.InRange(place.transform.localPosition.x, -500, 500);
        Assert.InRange(place.transform.localPosition.y, -100, 100);
        Assert.Equal(2, place.transform.localScale.x);
        World.Step(120);
        Assert.True(tween.enabled);
    }
}
