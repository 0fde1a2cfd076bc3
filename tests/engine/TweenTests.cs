namespace Tests.Engines;

public class TweenTests : WorldTest
{
    [Fact]
    public void FinishedTweenIsDisabledAndItsHandlerCanRestartIt()
    {
        var target = new SceneObject("target");
        var tween = TweenPosition.Begin(target, 0.5f, new Vector3(60, 0));
        int ends = 0;
        tween.onFinished.Add(() =>
        {
            Assert.False(tween.enabled);
            if (++ends == 1) tween.PlayReverse();
        });
        World.Step(15);
        Assert.Equal(30, target.transform.localPosition.x, 3);
        World.Step(15);
        Assert.Equal((1, true), (ends, tween.enabled));
        World.Step(30);
        Assert.Equal((2, false, 0), (ends, tween.enabled, target.transform.localPosition.x));
    }

    [Fact]
    public void TweenSupportsDelayLoopPingPongAndNoDuration()
    {
        var tween = new SceneObject("target").Add<TweenScale>();
        tween.to = new Vector3(2, 2, 2);
        tween.delay = 0.5f;
        tween.style = TweenStyle.PingPong;
        World.Step(30);
        Assert.Equal(0, tween.factor, 3);
        World.Step(75);
        Assert.Equal(0.75f, tween.factor, 3);
        tween.style = TweenStyle.Loop;
        World.Step(60);
        Assert.Equal(0.75f, tween.factor, 3);
        (tween.style, tween.duration) = (TweenStyle.Once, 0);
        tween.PlayForward();
        World.Step(31);
        Assert.False(tween.enabled);
        Assert.Equal(2, tween.value.x);
    }
}
