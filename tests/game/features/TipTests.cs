namespace Tests.Games;

/// <summary>The tips that are shown while the player waits.</summary>
public sealed class TipTests : VisitorTest
{
    [Fact]
    public void TipsReplaceEachOther()
    {
        var tips = new SceneObject("tips").Add<TipsManager>();
        (tips.root, tips.imageIds) = (tips.transform, [2100, 2101, 1]); // the last doesn't exist
        UITexture shown() => tips.transform.childCount == 0 ? null : tips.transform.GetChild(0).Get<UITexture>();
        StepUntil(() => shown() != null);
        string first = shown().name;
        StepUntil(() => shown().name != first);
        Assert.Equal(1, tips.transform.childCount);
        Assert.NotNull(shown().material.mainTexture);
        Component.Destroy(tips.sceneObject);
        World.Step(2);
        Assert.Empty(errors);
    }
}
