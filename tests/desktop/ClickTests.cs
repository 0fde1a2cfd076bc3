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
}
