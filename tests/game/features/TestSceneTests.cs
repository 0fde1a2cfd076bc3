namespace Tests.Games;

/// <summary>Scenes in which developers try single features.</summary>
public sealed class TestSceneTests : WorldTest
{
    [Theory]
    [InlineData("SceneFigureTest")]
    [InlineData("SceneRetroTest")]
    [InlineData("SceneConnectTest")]
    [InlineData("SceneLabelTest")]
    [InlineData("SceneCardTest")]
    [InlineData("SceneMapTest")]
    [InlineData("SceneFreeDrawTest")]
    [InlineData("ScenePageViewTest")]
    public void ButtonsOfTestScenesCauseNoErrors(string scene)
    {
        Scenes.Load(scene);
        World.Step(5);
        if (World.Find<DebugMenuList>() != null) StepUntil(static () => World.FindAll<DebugMenuListItem>().Any());
        foreach (var row in World.FindAll<DebugMenuListItem>().ToList())
        {
            if (row.more.isActiveSelf) row.OnClickMore();
            row.OnClickRow();
            if (row.input.sceneObject.isActiveSelf) row.input.value = "x"; // not a number
            World.Step(30);
        }
        World.Step(60);
        Assert.Empty(errors);
    }

    [Fact]
    public void SparksPauseWhileTheirCardIsMoved()
    {
        Scenes.Load("SceneCardTest");
        StepUntil(static () => World.FindAll<TextureToParticles>().Any());
        var touched = World.Find<TestTtP>().sceneObject.FindBelow("move");
        touched.Send("OnPress", true);
        Assert.DoesNotContain(World.FindAll<TextureToParticles>(), static sparks => sparks.isPlaying);
        touched.Send("OnPress", false);
        Assert.Contains(World.FindAll<TextureToParticles>(), static sparks => sparks.isPlaying);
    }
}
