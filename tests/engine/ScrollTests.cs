namespace Tests.Engines;

public class ScrollTests : WorldTest
{
    private readonly UIScrollView view;
    private readonly SceneObject rows;

    public ScrollTests()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = Screen.height / 2f; // a unit is a pixel, the middle is 0, 0
        camera.sceneObject.Add<UICamera>();
        var panel = new SceneObject("view").Add<UIPanel>();
        panel.clips = true;
        panel.clipSize = new Vector2(200, 300);
        view = panel.sceneObject.Add<UIScrollView>();
        rows = new SceneObject("rows");
        rows.transform.SetParent(panel.transform);
    }

    private void Fill(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var row = new SceneObject("row" + i);
            row.transform.SetParent(rows.transform);
            row.Add<UIWidget>().SetSize(200, 100);
            row.Add<BoxCollider>().size = new Vector3(200, 100);
            row.Add<UIDragScroll>();
        }
        var grid = rows.Add<UIGrid>();
        (grid.arrangement, grid.cellHeight) = (UIGrid.Arrangement.Vertical, 100);
        grid.enabled = true;
        Assert.False(grid.enabled);
        view.ResetPosition();
    }

    private void Drag(float way, int frames)
    {
        var start = new Vector2(Screen.width / 2f, Screen.height / 2f);
        Pull(start, start + new Vector2(0, way), frames);
    }

    [Fact]
    public void FlickedListGlidesAndSpringsBackAtItsEnd()
    {
        Fill(20);
        Assert.Equal((0, 0), (view.share.x, MathF.Round(view.share.y, 3)));
        float window = view.transform.localPosition.y + view.panel.clipArea.y;
        Drag(150, 10);
        float afterDrag = view.share.y;
        Assert.InRange(afterDrag, 0.05f, 0.1f);
        World.Step(120);
        Assert.True(view.share.y > afterDrag + 0.05f);
        Assert.Equal(window, view.transform.localPosition.y + view.panel.clipArea.y, 3); // the clipped area has not moved

        int stops = 0;
        view.onStopped.Add(() => stops++);
        view.share = new Vector2(0, 1);
        Drag(200, 10);
        Assert.True(view.share.y > 1);
        World.Step(180);
        Assert.Equal((1, 1), (MathF.Round(view.share.y, 3), stops));
    }

    [Fact]
    public void ContentThatFitsStaysAtItsStart()
    {
        Fill(2);
        Drag(-80, 8);
        World.Step(120);
        Assert.Equal(100, rows.transform.GetChild(0).position.y, 0.5f);
    }

    [Fact]
    public void NearestChildMovesToTheMiddle()
    {
        view.restrictsWithin = false;
        Fill(9);
        var centering = rows.Add<UICenterOnChild>();
        int ends = 0;
        centering.onFinished.Add(() => ends++);
        centering.CenterOn(rows.transform.GetChild(4));
        Assert.True(view.Get<UISpring>().enabled);
        World.Step(120);
        Assert.Equal((1, false), (ends, view.Get<UISpring>().enabled));
        Assert.Equal(0, rows.transform.GetChild(4).position.y, 1f);
        Drag(30, 3); // a short flick moves on to the next child
        World.Step(120);
        Assert.Equal("row5", centering.centered.name);
        for (int i = 0; i < 20; i++) // any turn of the wheel moves back by one child, and a touchpad's whole swipe counts as one turn
        {
            Touches.Scroll(new Vector2(Screen.width / 2f, Screen.height / 2f), i % 4 == 1 ? 1.3f : 0.2f);
            World.Step(3);
        }
        World.Step(120);
        Assert.Equal(("row4", 0f), (centering.centered.name, MathF.Round(rows.transform.GetChild(4).position.y)));
    }

    [Fact]
    public void StoppedScrollingStillEndsAtAValidPosition()
    {
        Fill(9);
        view.share = new Vector2(0, 1);
        Drag(200, 10);
        World.Step(20);
        Assert.True(view.share.y > 1);
        Touches.Press(0, new Vector2(Screen.width / 2f, Screen.height / 2f));
        World.Step(400);
        Assert.True(view.share.y > 1, "the finger holds it");
        foreach (var row in rows.transform) row.sceneObject.SetActive(false); // so no object receives the release
        foreach (var row in rows.transform) row.sceneObject.SetActive(true);
        Touches.Release(0, default);
        World.Step(120);
        Assert.Equal(1, view.share.y, 3);

        view.restrictsWithin = false;
        var centering = rows.Add<UICenterOnChild>();
        centering.CenterOn(rows.transform.GetChild(2));
        World.Step(10);
        Drag(0, 1);
        World.Step(120);
        Assert.Equal(0, centering.centered.transform.position.y, 1f);
    }

    [Fact]
    public void ViewDisabledDuringADragForgetsTheDrag()
    {
        Fill(20);
        Touches.Press(0, new Vector2(Screen.width / 2f, 600));
        World.Step();
        Touches.Move(0, new Vector2(Screen.width / 2f, 700));
        World.Step();
        view.enabled = false;
        Touches.Release(0, new Vector2(Screen.width / 2f, 700));
        World.Step(2);
        view.enabled = true;
        float before = view.transform.localPosition.y;
        Assert.False(view.isDragging);
        Drag(0, 1);
        Assert.Equal(before, view.transform.localPosition.y, 1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void WrappedItemsReappearOnTheOtherSide(int last)
    {
        Fill(6);
        var wrap = rows.Add<UIWrapContent>();
        wrap.maxIndex = last;
        World.Step();
        for (int i = 0; i < 20; i++)
        {
            view.MoveBy(new Vector3(0, 70));
            World.Step();
            Assert.Equal(Vector3.zero, last == 0 ? Vector3.zero : view.Overshoot());
            float middle = view.panel.transform.ToWorld(view.panel.clipArea.center).y;
            Assert.True(rows.transform.GetChild(i % 6).position.y - middle is > -301 and < 301);
        }
    }

    [Fact]
    public void GridArrangesItsItemsAtOnce()
    {
        var grid = new SceneObject("grid").Add<UIGrid>();
        Assert.False(grid.enabled);
        (grid.cellWidth, grid.cellHeight, grid.maxPerLine, grid.pivot) = (10, 20, 2, Pivot.Center);
        for (int i = 0; i < 4; i++) new SceneObject($"{i}").transform.SetParent(grid.transform);
        LiveObject.Destroy(grid.transform.GetChild(0).sceneObject);
        grid.repositionNow = true;
        Assert.Equal([new(-5, 10), new(5, 10), new(-5, -10)], Enumerable.Range(0, 3).Select(i => grid.transform.GetChild(i).localPosition));
        Assert.False(grid.enabled);
    }
}
