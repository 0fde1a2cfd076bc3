namespace Tests.Games;

/// <summary>The project's own tween, which moves and fades a window.</summary>
public sealed class TweenTests : WorldTest
{
    private readonly Tween tween;
    private readonly UISprite sprite;
    private int ins, outs;

    public TweenTests()
    {
        tween = new SceneObject("window").Add<Tween>();
        tween.transform.localPosition = new Vector3(30, 40);
        sprite = tween.sceneObject.Add<UISprite>();
        sprite.alpha = 0.8f;
        tween.isAutoColors = true;
        tween.callWhenTweenIn = () => ins++;
        tween.callWhenTweenOut = () => outs++;
        World.Step(2); // its start, and the end of the way out
        Assert.Equal((0, 1), (ins, outs));
    }

    [Fact]
    public void TweenTakesTwentyFramesAndReportsItsEndInTheNext()
    {
        tween.isOn = true; // the first frame
        World.Step(18);
        Assert.True(tween.IsActive);
        World.Step();
        Assert.Equal((new Vector3(30, 40), 0.8f, 0), (tween.transform.localPosition, sprite.alpha, ins));
        World.Step();
        Assert.Equal(1, ins);

        tween.isOn = false;
        World.Step(21);
        Assert.Equal((new Vector3(-1970, 40), 0f, 2), (tween.transform.localPosition, sprite.alpha, outs));
    }

    [Fact]
    public void TweenCanReverseHalfwayAndPause()
    {
        tween.isOn = true;
        World.Step(9);
        Assert.Equal(0.5f, tween.getPhase, 4);
        tween.IsPause = true;
        tween.isOn = false;
        World.Step(5);
        Assert.Equal(0.5f, tween.getPhase, 4);
        tween.IsPause = false;
        World.Step(4);
        Assert.Equal(0.3f, tween.getPhase, 4);
    }

    [Theory]
    [InlineData(true, 10, 1f)] // first the delay, then the motion
    [InlineData(false, 10, 0.25f)]
    public void DelayComesBeforeOrAfterTheWindowLeaves(bool isBothDelay, int frames, float alphaShare)
    {
        (tween.delay, tween.isBothDelay, tween.outType) = (1, isBothDelay, Tween.Type.Fix);
        tween.SetOnImmediate(true);
        tween.isOn = false;
        World.Step(frames - 1);
        Assert.Equal(0.8f * alphaShare, sprite.alpha, 3);
    }

    [Theory]
    [InlineData(Tween.Type.ScaleDec, 2f)]
    [InlineData(Tween.Type.ScaleInc, 0.01f)]
    [InlineData(Tween.Type.Same, 1f)]
    public void WindowShrinksOrGrowsIntoPlace(Tween.Type look, float firstScale)
    {
        tween.speed = 0.0001f;
        tween.SetStartIn(look);
        Assert.Equal(firstScale, tween.transform.localScale.x, 3);
        tween.SetOn(true);
        Assert.Equal((Vector3.one, 0), (tween.transform.localScale, ins));
    }
}
