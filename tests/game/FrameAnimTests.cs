namespace Tests.Games;

public sealed class FrameAnimTests : WorldTest
{
    private sealed class Animation : FrameAnimBase;

    [Fact]
    public void UpdatesRunBetweenTheirFramesAndStopAtCheckPoints()
    {
        var calls = new List<(float progress, bool isFirst)>();
        var animation = new SceneObject("animation").Add<Animation>();
        (animation.AutoPlay, animation.AutoDestroy) = (false, true);
        animation.AddUpdate((progress, isFirst) => calls.Add((progress, isFirst)), 15, 45);
        animation.AddCheckPoint(30);
        World.Step(10);
        Assert.Empty(calls);
        World.Step(110);
        Assert.True(calls[0].isFirst);
        Assert.DoesNotContain(calls.Skip(1), static call => call.isFirst);
        Assert.Equal(0.5f, calls[^1].progress, 3);
        animation.CheckPointNext();
        animation.Pause = true;
        int before = calls.Count;
        World.Step(60);
        Assert.Equal(before, calls.Count);
        animation.Pause = false;
        World.Step(60);
        Assert.Equal(1, calls[^1].progress);
        Assert.True(animation == null);
    }
}
