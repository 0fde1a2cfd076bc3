namespace Tests.Games;

public sealed class ScrollViewTests : WorldTest
{
    private static ScrollView Make()
    {
        var list = new SceneObject("list");
        list.transform.parent = new SceneObject("window").transform;
        return new ScrollView(list.transform, 0, 400, 600, 0, 0);
    }

    private static VirtualResolution Canvas()
    {
        var camera = new SceneObject("canvas");
        camera.Add<Camera>();
        return camera.Add<VirtualResolution>();
    }

    [Fact]
    public void ListGlidesOnAndStopsAtItsEnds()
    {
        var (view, canvas) = (Make(), Canvas());
        view.StartTouch(canvas, 300, 700); // the window begins in the middle of the screen
        view.Scroll(10);
        var places = new List<float>();
        for (int i = 0; i < 3; i++)
        {
            view.Update();
            places.Add(view.target.localPosition.y);
        }
        Assert.Equal([10, 18, 24.4f], places);
        view.Move(-5000);
        view.Update();
        Assert.Equal((600, 0.6f, 1), (view.y, view.start, view.end));
    }

    [Fact]
    public void ScrollBarCanBeDraggedAfterAShortHold()
    {
        var (view, canvas) = (Make(), Canvas());
        view.StartTouch(canvas, 601, 1060);
        for (int i = 0; i < 9; i++) view.Update();
        Assert.False(view.BarActive);
        view.Update();
        Assert.True(view.BarActive);
        view.Move(new Vector3(610, 420), 3);
        view.Update();
        Assert.Equal(200, view.y); // the thumb is 160 long and has 240 to go
        view.Scroll(10);
        view.Update();
        Assert.Equal((200, false), (view.y, view.BarActive));
    }
}
