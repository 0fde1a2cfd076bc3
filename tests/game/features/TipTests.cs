namespace Tests.Games;

/// <summary>Pictures for those who wait.</summary>
public sealed class TipTests : VisitorTest
{
    [Fact]
    public void OnePictureIsShownAndAnotherTakesItsPlace()
    {
        var tips = new SceneObject("tips").Add<TipsManager>();
        (tips.root, tips.imageIds) = (tips.transform, [2100, 2101, 1]); // the last doesn't exist
        UITexture shown() => tips.transform.childCount == 0 ? null : tips.transform.GetChild(0).Get<UITexture>();
        WaitFor(() => shown() != null);
        string first = shown().name;
        WaitFor(() => shown().name != first);
        Assert.Equal(1, tips.transform.childCount);
        Assert.NotNull(shown().material.mainTexture);
        Component.Destroy(tips.sceneObject);
        World.Step(2);
        Assert.Empty(errors);
    }

    /// <summary>The picture that doesn't exist may be chosen several times.</summary>
    private static void WaitFor(Func<bool> isThere)
    {
        for (int i = 0; i < 60 * 60 && !isThere(); i++)
        {
            World.Step();
            Thread.Sleep(1);
        }
        Assert.True(isThere());
    }
}
