using Desktop;

namespace Tests.OnDesktop;

/// <summary>Tests mouse input in a real window.</summary>
public sealed class ClickTests(WindowThread thread) : WorldTest, IClassFixture<WindowThread>
{
    /// <summary>A tap on a touchpad presses and releases in the same moment. On a busy computer, so does any click.</summary>
    [Fact]
    public void VeryShortClicksAreNotLost() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        var phases = new List<TouchPhase>();
        for (int frame = 0; frame < 12; frame++)
        {
            if (frame is 0 or 4) shown.Click();
            if (frame == 8) shown.Click(button: 3); // a tap with two fingers on a touchpad, which must be ignored
            window.Listen();
            World.Step();
            phases.AddRange(Touches.all.Select(static touch => touch.phase));
        }
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], phases);
    });

    [Fact]
    public void WheelScrollsTheListInTheDirectionOfItsTurn() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        const int Up = 4, Down = 5; // the wheel's buttons in X11
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        var camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = WindowThread.Height / 2f;
        camera.sceneObject.Add<UICamera>();
        var panel = new SceneObject("view").Add<UIPanel>();
        (panel.clips, panel.clipSize) = (true, new Vector2(WindowThread.Width, WindowThread.Height));
        var view = panel.sceneObject.Add<UIScrollView>();
        var list = new SceneObject("list");
        list.transform.SetParent(panel.transform);
        list.Add<UIWidget>().SetSize(WindowThread.Width, 10 * WindowThread.Height);
        list.Add<BoxCollider>().size = new Vector3(WindowThread.Width, 10 * WindowThread.Height);
        list.Add<UIDragScroll>();
        view.ResetPosition();
        shown.Point(150, 200);
        float step = Turn(Down);
        Assert.True(step > 0);
        Assert.Equal(0, Turn(Up), 3);
        Assert.Equal(3 * step, Turn(Down, steps: 3), 3); // a fast wheel turns by several steps between two frames

        float Turn(int button, int steps = 1)
        {
            for (int i = 0; i < steps; i++) shown.Click(button);
            window.Listen();
            window.Listen(); // the first call only collects the events
            World.Step(3);
            return view.share.y;
        }
    });

    /// <summary>During a long frame, no input is read.</summary>
    [Fact]
    public void ClickCountsAtItsPositionAfterTheMouseMovesOn() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        shown.Point(50, 60);
        Assert.Empty(Hear());
        shown.Click();
        shown.Point(250, 60);
        Assert.Equal(["Began 50 60", "Ended 50 60"], Hear());
        shown.Point(100, 60); // moves to the button, presses it and moves away within one frame
        shown.Press();
        shown.Point(250, 70);
        Assert.Equal(["Began 100 60", "Moved 250 70"], Hear());
        shown.Release();
        shown.Point(20, 20);
        Assert.Equal(["Ended 250 70"], Hear());

        List<string> Hear()
        {
            window.Listen();
            window.Listen(); // events are delivered by the call after the one that receives them
            List<string> heard = [];
            for (int frame = 0; frame < 3; frame++)
            {
                World.Step();
                heard.AddRange(Touches.all.Where(static touch => touch.phase != TouchPhase.Resting)
                    .Select(static touch => $"{touch.phase} {touch.position.x:0} {WindowThread.Height - touch.position.y:0}"));
            }
            return heard;
        }
    });
}
