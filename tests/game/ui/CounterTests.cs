namespace Tests.Games;

/// <summary>The slider for a number of items.</summary>
public sealed class CounterTests : WorldTest
{
    /// <summary>An item of which there is only one leaves the knob in the middle. For the next item, it starts at the left again.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(15)]
    [InlineData(99)]
    public void SliderKnobStartsAtTheLeft(int most)
    {
        new SceneObject("root").Add<UIRoot>();
        var counter = Assets.Load<SceneObject>("dialogs/counter").Copy().Get<MultiSelectCounter>();
        World.Step();
        counter.Initialize(1, 1);
        Assert.Equal(0, counter.slider.thumb.localPosition.x);
        counter.Initialize(2, 1);
        counter.Initialize(most, 1);
        Assert.Equal(-180, counter.slider.thumb.localPosition.x);
    }
}
