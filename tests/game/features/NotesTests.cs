using Viewer;

namespace Tests.Games;

/// <summary>The advice before the title, with its packed layout.</summary>
public sealed class NotesTests : WorldTest
{
    private static ExternalData ed => ExternalData.instance;

    private static TransitMode Page => (TransitMode)ed.transitParam.to;

    private static void Enter()
    {
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(TransitMode.Notes_Top);
        World.Step(26);
    }

    [Fact]
    public void TapSkipsTheAdviceButNotTooEarly()
    {
        ed.userInfo.ruleDataUpdate = ed.playerParamInfo.ruleVersion;
        Enter();
        var notes = SceneManager.instance.GetPageManager<NotesPageManager>();
        Assert.True(notes.isReady && notes.IsAllPageIn());
        Assert.Null(Finger.Click("tap", World.Step));
        Assert.Equal(TransitMode.Notes_Top, Page);
        World.Step(20);
        Assert.Empty(errors);

        Assert.Null(Finger.Click("tap", World.Step));
        World.Step(40);
        Assert.Equal((TransitMode.Title_Title, true), (Page, notes == null));
    }

    [Fact]
    public void AdviceEndsWithoutATapAndLeadsToTheTerms()
    {
        ed.userInfo.ruleDataUpdate = 0;
        Enter();
        World.Step(680);
        Assert.Equal(TransitMode.Notes_Top, Page);
        World.Step(40);
        Assert.Equal(TransitMode.Title_AgreementCheck, Page);
    }
}
