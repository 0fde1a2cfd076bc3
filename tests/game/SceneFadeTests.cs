namespace Tests.Games;

public sealed class SceneFadeTests : WorldTest
{
    [Fact]
    public void FadeCallbacksRunOnceEvenIfTheFadeIsReplaced()
    {
        var overlay = new SceneObject("overlay").Add<CommonManager>();
        int covered = 0, uncovered = 0;
        overlay.SceneFadeIn(() => covered++);
        Assert.Equal(1, covered); // without a cover it is called at once

        overlay.systemFadeSprite = new SceneObject("cover").Add<UISprite>();
        overlay.systemFade = overlay.systemFadeSprite.sceneObject.Add<SystemFade>();
        overlay.systemFade.cover = overlay.systemFadeSprite;
        overlay.systemFadeSprite.color = Color.black.WithAlpha(0);
        overlay.SceneFadeIn(() => covered++);
        World.Step(3);
        Assert.Equal(1, covered);
        Assert.InRange(overlay.systemFadeSprite.color.a, 0.1f, 0.9f);
        overlay.isFadeEffect = false;
        overlay.SceneFadeOut(() => uncovered++);
        Assert.Equal((2, 0), (covered, uncovered));
        World.Step(20);
        Assert.Equal((2, 1), (covered, uncovered));
        Assert.Equal(0, overlay.systemFadeSprite.color.a);
        Assert.True(overlay.isFadeEffect);

        overlay.SceneFadeIn(null);
        World.Step(20);
        Assert.Equal(1, overlay.systemFadeSprite.color.a);
        Assert.Empty(errors);
    }
}
