using Tests.Data;

namespace Tests.Games;

/// <summary>The stories that end the chapters.</summary>
public sealed class ToldStoryTests : WorldTest
{
    private int ends;

    public ToldStoryTests() => TableRoad.LoadPacked();

    public override void Dispose()
    {
        InputManager.Delete();
        base.Dispose();
    }

    private StoryDataList Tell(int number)
    {
        var story = Bundle.OpenPacked($"story/mission_story_{number}.prefab").Load<SceneObject>($"story/mission_story_{number}").Copy().Get<StoryDataList>();
        story.Play(() => ends++);
        return story;
    }

    private static bool StepUntil(Func<bool> isReached)
    {
        for (int frames = 600; frames > 0 && !isReached(); frames--) World.Step();
        return isReached();
    }

    [Theory]
    [InlineData(1001)]
    [InlineData(1002)]
    [InlineData(1003)]
    public void EachLineIsWholeBeforeATouchLeadsOn(int number)
    {
        const int Lines = 5;
        var story = Tell(number);
        for (int line = 1; line <= Lines; line++)
        {
            Assert.True(StepUntil(() => story.screenTap.isActiveSelf), $"line {line}");
            Assert.Equal(ExternalData.instance.GetLanguageData($"story_{number}_{line}"), story.sceneObject.FindBelow($"line{line}").FindBelow("words").Get<UILabel>().text);
            World.Step(60); // it waits as long as it takes to read
            Assert.True(story.screenTap.isActiveSelf);
            Touches.Press(0, new(300, 300));
            World.Step(2);
            Touches.Release(0, new(300, 300));
            Assert.False(story.screenTap.isActiveSelf);
        }
        Assert.True(StepUntil(() => ends > 0));
        World.Step(60);
        Assert.Equal(1, ends);
        Assert.Empty(errors);
    }

    [Fact]
    public void WhoeverSkipsHearsOfTheEndOnce()
    {
        var story = Tell(1001);
        Assert.True(StepUntil(() => story.screenTap.isActiveSelf));
        story.OnClickSkip();
        story.OnClickSkip();
        World.Step(60);
        Assert.Equal(1, ends);
        Assert.Empty(errors);
    }
}
