using Desktop;

namespace Tests.OnDesktop;

/// <summary>What the mouse does in a real window.</summary>
public sealed class ClickTests(WindowThread thread) : WorldTest, IClassFixture<WindowThread>
{
    /// <summary>A touchpad's taps take no time at all, and on a busy computer others don't either.</summary>
    [Fact]
    public void AClickCountsHoweverShortItIs() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        var phases = new List<TouchPhase>();
        for (int frame = 0; frame < 12; frame++)
        {
            if (frame is 0 or 4) shown.Click();
            if (frame == 8) shown.Click(button: 3); // two fingers on a touchpad, which mean nothing here
            window.Listen();
            World.Step();
            phases.AddRange(Touches.all.Select(static touch => touch.phase));
        }
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], phases);
    });

    /// <summary>While a long frame lasts, nobody listens.</summary>
    [Fact]
    public void AClickCountsWhereItWasMadeThoughTheMouseHasMovedOn() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        shown.Point(50, 60);
        Assert.Empty(Hear());
        shown.Click();
        shown.Point(250, 60);
        Assert.Equal(["Began 50 60", "Ended 50 60"], Hear());
        shown.Point(100, 60); // there, down and away
        shown.Press();
        shown.Point(250, 70);
        Assert.Equal(["Began 100 60", "Moved 250 70"], Hear());
        shown.Release();
        shown.Point(20, 20);
        Assert.Equal(["Ended 250 70"], Hear());

        List<string> Hear()
        {
            window.Listen();
            window.Listen(); // what has come is handed out with the second call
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
