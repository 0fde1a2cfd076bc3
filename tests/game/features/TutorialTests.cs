using Viewer;
using static TutorialDataAsset;

namespace Tests.Games;

public sealed class TutorialTests : WorldTest
{
    private static ExternalData ed => ExternalData.instance;
    private static TutorialPageManager Pages => TutorialManager.instance.tpm;

    public TutorialTests()
    {
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateTutorialManager();
        World.Step(3);
    }

    [Fact]
    public void AStageBeginsAtHomeAndGoesOnByTouches()
    {
        ed.userInfo.playerData = new() { tutorial_id = 3 };
        ed.currentTutorialList = [Event(Categorys.StartEvent), Event(Categorys.TouchEvent), Event(Categorys.Wait)];
        var tutorial = TutorialManager.instance;

        tutorial.PlayTutorialEvent(false);
        Assert.Equal((0, true), (ed.tutorialIndex, ed.isNowTutorialPlay));
        tutorial.PlayTutorialEvent(true);
        World.Step();
        Assert.Equal(1, ed.tutorialIndex);
        Assert.Null(Finger.Click("touchEventCollider", World.Step));
        Assert.Equal(2, ed.tutorialIndex);
        Assert.NotNull(Finger.Click("touchEventCollider", World.Step)); // this one waits for a screen
        tutorial.PlayNextEvent();
        Assert.False(ed.isNowTutorialPlay);
        Assert.Empty(errors);

        static TutorialData Event(Categorys category) => new() { category = (ushort)category };
    }

    [Fact]
    public void ABannerTellsOfAMissionAndLeavesByItself()
    {
        ed.achievementsDataList = [new() { id = 7, category = 6, languageTitleId = "{0} wins", value1 = 3 }];
        Pages.pagePanelMissionTelop.Open(new(8, false));
        Assert.Equal(TransitMode.Tutorial_None, Pages.transitMode);
        Pages.pagePanelMissionTelop.Open(new(7, false));
        Assert.Equal((TransitMode.Tutorial_PanelMissionTelop, "3 wins"), (Pages.transitMode, Pages.dataPagePanelMissionTelop.messageLabel.text));
        World.Step(170);
        Assert.Equal(TransitMode.Tutorial_PanelMissionTelop, Pages.transitMode);
        World.Step(30);
        Assert.Equal(TransitMode.Tutorial_None, Pages.transitMode);
        Assert.Empty(errors);
    }
}
