namespace Tests.Engines;

public class TouchTests : WorldTest
{
    private static readonly List<string> Said = [];

    public TouchTests()
    {
        Said.Clear();
        AddCamera(0, 0);
    }

    private sealed class Target : Component
    {
        public void OnPress(bool isDown)
        {
            Said.Add(isDown ? $"{name} down" : $"{name} up");
            if (name == "shy") Get<BoxCollider>().enabled = false;
        }

        public void OnClick() => Said.Add($"{name} click");
        public void OnDrag(Vector2 delta) => Said.Add($"{name} drag {delta.x}");
        public void OnDragOver(SceneObject dragged) => Said.Add($"{dragged.name} over {name}");
        public void OnOverlapEnter(BoxCollider other) => Said.Add($"{name} meets {other.name}");
        public void OnOverlapExit(BoxCollider other) => Said.Add($"{name} leaves {other.name}");
    }

    private static UICamera AddCamera(float depth, int layer)
    {
        var camera = new SceneObject("camera" + depth);
        camera.Add<Camera>().depth = depth;
        camera.Get<Camera>().orthographicSize = Screen.height / 2f; // a unit is a pixel, the middle is 0, 0
        camera.Get<Camera>().layers = 1 << layer;
        return camera.Add<UICamera>();
    }

    private static Target AddTarget(string name, float x, float z = 0, int layer = 0)
    {
        var target = new SceneObject(name) { layer = layer };
        target.transform.localPosition = new Vector3(x, 0, z);
        target.Add<BoxCollider>().size = new Vector3(100, 100);
        return target.Add<Target>();
    }

    private static Vector2 At(float x) => new(Screen.width / 2f + x, Screen.height / 2f);

    private static string Heard()
    {
        string heard = string.Join(", ", Said);
        Said.Clear();
        return heard;
    }

    [Fact]
    public void PressedObjectKeepsTheTouchAndADragIsNoClick()
    {
        AddTarget("shy", 0);
        AddTarget("other", 200);
        Touches.Press(0, At(0));
        Touches.Release(0, At(3));
        World.Step(3);
        Assert.Equal("shy down, shy up, shy click", Heard());

        AddTarget("bold", -200);
        Touches.Press(0, At(-200));
        World.Step();
        Touches.Move(0, At(200));
        World.Step();
        Touches.Release(0, At(200));
        World.Step(2);
        Assert.Equal("bold down, bold drag 400, bold over other, bold up", Heard());
        Assert.Empty(Touches.all);
    }

    [Fact]
    public void TouchesPassThroughInvisiblePanelsAndColliderGaps()
    {
        AddTarget("ground", 0, 5);
        var frame = AddTarget("frame", 0);
        frame.Get<BoxCollider>().center = new Vector3(-100, 0);
        frame.sceneObject.Add<BoxCollider>().size = new Vector3(100, 100);
        frame.sceneObject.GetAll<BoxCollider>()[1].center = new Vector3(100, 0);
        var panel = frame.sceneObject.Add<UIPanel>();
        Click(0);
        Click(60);
        Click(-60);
        Assert.Equal("ground down, ground up, ground click, frame down, frame up, frame click, frame down, frame up, frame click", Heard());
        panel.alpha = 0;
        Click(49);
        Click(60);
        Assert.Equal("ground down, ground up, ground click", Heard());
    }

    [Fact]
    public void FrontObjectIsTouchedFirstUnlessItsPanelIgnoresTouches()
    {
        var page = new SceneObject("page").Add<UIPanel>();
        foreach (string name in (string[])["back", "front"])
        {
            var target = AddTarget(name, 0);
            target.sceneObject.Add<UIWidget>();
            target.transform.SetParent(page.transform);
        }
        page.transform.Find("back").sceneObject.SetActive(false);
        page.transform.Find("back").sceneObject.SetActive(true); // reactivating an object doesn't make it newer
        Click(0);
        Assert.Equal("front down, front up, front click", Heard());
        page.transform.Find("front").sceneObject.Add<UIPanel>();
        Touches.Press(0, At(0));
        World.Step();
        page.takesTouches = false;
        Touches.Release(0, At(0));
        World.Step();
        Click(0);
        Assert.Equal("front down, front up", Heard());
        page.takesTouches = true;
        Click(0);
        Assert.Equal("front down, front up, front click", Heard());
    }

    private static void Click(float x)
    {
        Touches.Press(0, At(x));
        Touches.Release(0, At(x));
        World.Step(2);
    }

    [Fact]
    public void FrontCameraIsTouchedFirstThenTheNearestObject()
    {
        var front = AddCamera(10, 3);
        AddTarget("far", 0, 5);
        AddTarget("near", 0, -5);
        AddTarget("front", 0, 50, 3);
        Click(0);
        Assert.Contains("front click", Heard());
        front.enabled = false;
        World.Step(20);
        Click(0);
        Assert.Contains("near click", Heard());
    }

    [Fact]
    public void CancelledTouchDoesNotClick()
    {
        AddTarget("button", 0);
        Touches.Press(0, At(0));
        World.Step();
        Touches.Cancel(0);
        World.Step();
        Assert.Empty(Touches.all);
        Touches.Release(0, At(0)); // the real release may still follow
        World.Step();
        Assert.Equal("button down, button up", Heard());
    }

    [Fact]
    public void QuickSecondTapDoesNotHitANewObject()
    {
        var question = AddTarget("question", 0, -5);
        AddTarget("next question", 0);
        AddTarget("beside", 100);
        Click(40);
        Click(40); // the same object receives both taps while it is active
        Click(60);
        Assert.Equal("question down, question up, question click, question down, question up, question click, beside down, beside up, beside click", Heard());
        Click(0);
        question.sceneObject.SetActive(false);
        Heard();
        Click(0);
        Click(20);
        Click(100);
        Assert.Equal("beside down, beside up, beside click", Heard());
        World.Step(20);
        Click(0);
        Assert.Equal("next question down, next question up, next question click", Heard());
        World.Step(40);
        question.sceneObject.SetActive(true); // appears late, and can't be touched until it has been visible for a moment
        World.Step(10);
        Click(0);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void ObjectsBehindAClosingWindowCannotBeTouched()
    {
        AddTarget("below", 0);
        var window = AddTarget("window", 0, -5).sceneObject;
        var panel = window.Add<UIPanel>();
        Click(0);
        panel.takesTouches = false;
        for (int tap = 0; tap < 3; tap++)
        {
            World.Step(20);
            Click(0);
        }
        Assert.Equal("window down, window up, window click", Heard());
        window.SetActive(false);
        World.Step(20);
        Click(0);
        Assert.Equal("below down, below up, below click", Heard());
    }

    [Fact]
    public void LastDrawnCameraIsTouchedAndSecondTouchesCanBeIgnored()
    {
        AddCamera(0, 3);
        AddTarget("above", 0, 50, 3);
        AddTarget("below", 0);
        AddTarget("beside", 200);
        Touches.allowsSeveral = false;
        Touches.Press(0, At(0));
        Touches.Press(1, At(200));
        World.Step();
        Assert.Equal("above down", Heard());
        Assert.Equal("camera0", Touches.current.camera.name);
    }

    [Fact]
    public void TouchRightAfterAClickHitsWhatTheClickHasOpened()
    {
        AddTarget("first", 0);
        AddTarget("second", 200);
        var window = AddTarget("window", 200, -5).sceneObject;
        window.SetActive(false);
        Touches.allowsSeveral = false;
        Touches.Press(0, At(0));
        World.Step();
        Touches.Release(0, At(0));
        Touches.Press(1, At(200));
        World.Step();
        window.SetActive(true); // pages that a click opens appear in the next frame
        World.Step();
        Assert.Equal("first down, first up, first click, window down", Heard());
    }

    [Fact]
    public void PressedObjectShrinksAndItsTriggerReportsAllEvents()
    {
        var pressed = new SceneObject("pressed");
        pressed.Add<BoxCollider>().size = new Vector3(100, 100);
        pressed.Add<UIPressScale>();
        var trigger = pressed.Add<UIEventTrigger>();
        trigger.onPress.Add(() => Said.Add("press"));
        trigger.onRelease.Add(() => Said.Add("release"));
        trigger.onDragStart.Add(() => Said.Add("start"));
        trigger.onDragOut.Add(() => Said.Add("out"));
        trigger.onDragEnd.Add(() => Said.Add("end"));
        Touches.Press(0, At(0));
        World.Step(7);
        Assert.Equal(0.9f, pressed.transform.localScale.x, 4);
        Touches.Move(0, At(300));
        Touches.Release(0, At(300));
        World.Step(7);
        Assert.Equal(1, pressed.transform.localScale.x, 4);
        Assert.Equal("press, start, out, end, release", Heard());
    }

    [Fact]
    public void BodyReportsWhenItEntersAndLeavesColliders()
    {
        var still = AddTarget("still", 0);
        var moving = AddTarget("moving", 300);
        moving.sceneObject.Add<Body>();
        World.Step();
        Assert.Equal("", Heard());
        moving.transform.localPosition = new Vector3(60, 0);
        World.Step(2);
        Assert.Equal("moving meets still, still meets moving", Heard());
        still.Get<BoxCollider>().enabled = false;
        World.Step();
        Assert.Equal("moving leaves still, still leaves moving", Heard());
    }
}
