namespace Tests.Games;

/// <summary>Home, as somebody finds it who has begun.</summary>
public sealed class HomeVisitTests : VisitorTest
{
    [Fact]
    public void ATouchBesideTheFirstCardTurnsTheTable()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback(); // today's letter
        World.Step(60);
        var table = World.FindAll<TurnTable>().Single();
        var front = Front();
        foreach (var (side, isLeader) in new[] { (table.data.right, false), (table.data.left, true) })
        {
            var point = Camera.Seeing(table.sceneObject.layer).ToScreen(side.transform.ToWorld(side.center));
            Touches.Press(0, point);
            World.Step(4);
            Touches.Release(0, point);
            StepUntil(() => (Front() == front) == isLeader);
        }
        // Whoever waits beside the first one covers no button.
        foreach (string button in new[] { "mail", "panelMissionObj" })
            Assert.True(UIPanel.Find(World.Find(button).transform).sceneObject.age > UIPanel.Find(table.transform).sceneObject.age);
        Assert.Empty(errors);

        UIWidget Front() => table.GetAllBelow<UIWidget>().Where(card => card.transform.parent == table.transform && card.name == "card")
            .MinBy(static card => card.transform.localPosition.z);
    }

    [Fact]
    public void OnceADayHomeRemindsOfTheFreeLetter()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        var windows = TutorialManager.instance;
        foreach (bool isFirst in new[] { true, false })
        {
            windows.tpm.OpenNowDailyOnceDescriptionWindow();
            World.Step(60);
            Assert.Equal(isFirst, windows.IsOpenDescriptionPage());
            if (isFirst) windows.tpm.OnClickDescriptionEvent();
            World.Step(60);
        }
        Assert.Empty(errors);
    }
}
