using static FlickBase;

namespace Tests.Games;

/// <summary>Menus that turn with a flick.</summary>
public sealed class FlickMenuTests : WorldTest
{
    private static void Drag(FlickBase flick, float way) => flick.Move(new Vector2(way, 77));

    [Fact]
    public void FlickedRingComesToRestAtOneItem()
    {
        var flick = new FlickView(5, 100, 0, 500);
        flick.StartTouch(new Vector2(0, 600)); // beside the ring
        Drag(flick, -60);
        Assert.Equal((0, 0f), (flick.index, flick.dispIndex));

        flick.StartTouch(new Vector2(0, 100));
        Drag(flick, -60);
        Assert.Equal((1, 0.6f), (flick.index, flick.dispIndex), new Near());
        Drag(flick, 30);
        Assert.Equal((0, 0.3f), (flick.index, flick.dispIndex), new Near());
        Drag(flick, 50);
        Assert.Equal((0, 4.8f), (flick.index, flick.dispIndex), new Near());
        flick.Flick(new Vector2(9, 0));
        Assert.Equal(Phase.Reduction, flick.phase);
        flick.Update();
        Assert.Equal((0, 4.82f), (flick.index, flick.dispIndex), new Near()); // the short way round
        for (int i = 0; i < 200; i++) flick.Update();
        Assert.Equal((0, 0f, Phase.Wait), (flick.index, flick.dispIndex, flick.phase));

        flick.StartTouch(new Vector2(0, 100));
        flick.Flick(new Vector2(-60, 0)); // a quick flick glides over several items
        Assert.Equal(Phase.Keep, flick.phase);
        for (int i = 0; i < 300; i++) flick.Update();
        Assert.Equal((Phase.Wait, (float)flick.index), (flick.phase, flick.dispIndex));
        Assert.NotEqual(0, flick.index);
    }

    [Fact]
    public void FrontButtonIsLargestAndCallsItsOwnHandler()
    {
        var template = new SceneObject("button");
        template.Add<UIPanel>();
        template.Add<UIButtonMessage>();
        template.Add<BoxCollider>();
        for (int i = 0; i < 3; i++) new SceneObject($"layer {i}").Add<UISprite>().transform.SetParent(template.transform);
        var (target, aside, root) = (new SceneObject("owner").Add<Owner>(), new SceneObject("aside"), new SceneObject("menu"));
        var flick = new FlickMenuRotY(1, 200, -1000, 1000);
        var menu = CategoryManager.Create(target.sceneObject, flick, root.Add<RollingItemControllerTri>(), aside.transform, root.transform, template);
        menu.Update();
        Assert.Equal((3, 1, 2), (root.transform.childCount, aside.transform.childCount, flick.index)); // the arena is closed
        Assert.Equal(["Menu", "StoryMission", "EventMission"], menu.activeButtons.Select(static button => $"{button.Id}"));
        Assert.Equal([false, false, true], menu.activeButtons.Select(static button => button.ButtonMessage.Get<BoxCollider>().enabled));
        Assert.Equal(1, menu[2].ButtonMessage.transform.localScale.x, 3);
        Assert.True(menu[2].ButtonMessage.Get<UIPanel>().depth > menu[0].ButtonMessage.Get<UIPanel>().depth);
        menu[2].ButtonMessage.OnClick();
        Assert.Equal(1, target.pressed);

        menu.Reloading(0);
        menu.Update();
        Assert.Equal((0, true), (flick.index, menu[0].ButtonMessage.Get<BoxCollider>().enabled));
        menu.ResetMenu(7);
        Assert.Equal(2, flick.index);
        Assert.Empty(errors);
    }

    private sealed class Owner : Component
    {
        public int pressed;
        public void OnClickButtonEventMission() => pressed++;
    }

    private sealed class Near : IEqualityComparer<(int, float)>
    {
        public bool Equals((int, float) one, (int, float) other) => one.Item1 == other.Item1 && Math.Abs(one.Item2 - other.Item2) < 1e-4;
        public int GetHashCode((int, float) value) => 0;
    }
}
