using Viewer;
using static GameConfig;
using static SceneList;
using static TransitMode;

namespace Tests.Games;

/// <summary>Bonus units, shown from their stage, from the unit menu and from a sealed letter.</summary>
public sealed class BonusUnitTests : VisitorTest
{
    private const int LanternNight = 2001;

    private static ExternalData ed => ExternalData.instance;
    private static CommonPageManager windows => CommonManager.instance.pageManager;
    private static TransitMode page => (TransitMode)ed.transitParamTo;

    private static void Press(string name)
    {
        World.Step(40);
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(40);
    }

    [Fact]
    public void StageListsItsBonusUnitsWithTheirGains()
    {
        UIManager.instance.SetSelectStageData(0, ed.GetStageData(LanternNight), static () => { });
        visitor.Go(Mission_Event_Mission);
        Press("tokkouButton");
        Assert.Equal(Common_TokkouCharaListWithDetail, windows.transitMode);
        Press("chara_row(Clone)");
        Assert.Equal((Common_TokkouCharaDetail, "1/2"), (windows.transitMode, windows.dataPageTokkouCharaDetail.listNo.text));
        var first = windows.pageTokkouCharaDetailWindow.TokkouDetail;
        Press("left"); // the list wraps around
        Assert.Equal("2/2", windows.dataPageTokkouCharaDetail.listNo.text);
        Press("right");
        Assert.Same(first, windows.pageTokkouCharaDetailWindow.TokkouDetail);
        // The gains are another skill, HP, attack, another partner skill and another aura. A speed factor of 1.0 is no gain.
        Assert.Equal(["Status", "Status", "Status", "Status", "Status"], TCharaDetailListItemData.Find(first).Select(static gain => $"{gain.tokkouType}"));
        SceneManager.instance.UseBackKeyCallback();
        Assert.Equal(Common_TokkouCharaListWithDetail, windows.transitMode);
        SceneManager.instance.UseBackKeyCallback();
        Assert.Equal(Common_In, windows.transitMode);

        NetworkManager.instance.startUpData.m_special_attack_open.Clear(); // the bonus ends while the player looks at the stage
        Press("tokkouButton");
        Assert.Equal(Common_ConfirmDialogWindow, windows.transitMode);
        windows.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
        Assert.False(SceneManager.instance.GetPageManager<MissionPageManager>().dataPageMission.tokkouButton.sceneObject.isActiveSelf);
        Assert.Empty(errors);
    }

    /// <summary>The stage opens the article without the list of news.</summary>
    [Fact]
    public void ArticleOpensAgainAfterItsBonusUnitWasShown()
    {
        var news = WebviewPageManager.instance;
        UIManager.instance.SetSelectStageData(0, ed.GetStageData(LanternNight), static () => { });
        visitor.Go(Mission_Event_Mission);
        Press("newsIcon");
        StepUntil(() => news.isOpenWebview);
        WebViewManager.instance.webviewSceneToClientScene(TransitParam.GetSceneJumpParam("app?scene=CommonManager&to=41&data=10068"));
        StepUntil(static () => windows.transitMode == Common_NewsTokkouCharaStage);
        World.Step(60);
        SceneManager.instance.BackAction();
        StepUntil(() => news.isOpenWebview);
        Press("closeButton");
        Assert.False(news.isOpenTransitWebview);
        Assert.Empty(errors);
    }

    [Fact]
    public void EvolvedUnitKeepsItsBonusAndItsListEntry()
    {
        const uint Akari = 10068, Evolved = 110068;
        var own = ed.userCharas.Values.First();
        own.chara_id = Evolved;
        Assert.True(ed.IsTokkouChara(Evolved, StageCategory.Event, LanternNight) && ed.HasAnyForm(Akari));
        UIManager.instance.ReopenTokkouCharaListWithStage();
        Assert.Equal([Evolved], ed.tokkouStageInChara.Select(static entry => entry.unit.id).Where(static id => id % 100_000 == Akari));
        Assert.Distinct(ed.tokkouStageInChara.Select(static entry => entry.unit.id % 100_000));
    }

    [Fact]
    public void BonusUnitOpensItsStageOnlyIfThatIsOpen()
    {
        visitor.Go(UnitMenu_Top);
        UIManager.instance.OnClickSelectUnitMenu((int)UIManager.UnitMenuType.TokkouChara);
        Press("chara_row(Clone)");
        var stage = windows.pageTokkouCharaStageWindow.TokkouChara.stages[0];
        Follow(new(stage.endDate, stage.param, StageCategory.StoryHard, new())); // the hard stages aren't open yet
        Assert.Equal(Common_TokkouCharaStage, windows.transitMode);
        Follow(new(stage.endDate, stage.param, StageCategory.Arena, new(77, 0, "", 0)));
        Assert.Equal(Common_TokkouCharaListWithStage, windows.transitMode);
        Press("chara_row(Clone)");
        Press("stage_row(Clone)");
        World.Step(60);
        Assert.Equal((Mission_Event_Mission, stage.tokkouStageData.id, Common_In), (page, ed.stageId, windows.transitMode));
        Assert.Empty(errors);

        static void Follow(ExternalData.TokkouStageInChara stage)
        {
            TokkouStageWay.Follow(stage);
            Assert.Equal(Common_ConfirmDialogWindow, windows.transitMode);
            windows.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
        }
    }

    [Fact]
    public void SealedLetterListsItsBonusUnitsUntilTheBonusEnds()
    {
        visitor.Go(Gasha_Top);
        UIManager.instance.OpenGashaTokkouList(SelectGashaData.GashaType.Rare, 1);
        World.Step(30);
        Assert.Equal(Common_TokkouGashaCharaListWithStage, windows.transitMode);
        var stages = windows.dataPageGashaTokkouCharaList.list.GetAllBelow<TokkouStageRollListAdviser>()[0];
        string first = stages.page.tokkouStageLabel.text;
        stages.OnClickLeftPageChangeButton(); // the stages wrap around
        Assert.NotEqual(first, stages.page.tokkouStageLabel.text);
        World.Step(310); // then the next stage is shown automatically
        Assert.Equal(first, stages.page.tokkouStageLabel.text);

        NetworkManager.instance.startUpData.m_special_attack_open.Clear();
        World.Step(2);
        Assert.Equal(Common_ConfirmDialogWindow, windows.transitMode);
        windows.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
        World.Step(60);
        Assert.Equal(Home_Home, page);
        Assert.Empty(errors);
    }
}
