using System.Diagnostics;
using Desktop;

namespace Tests.OnDesktop;

/// <summary>Tests the keyboard in a real window.</summary>
public sealed class TypingTests(WindowThread thread) : WorldTest, IClassFixture<WindowThread>
{
    /// <summary>Keys that an input method returns may lack the time at which they were pressed.</summary>
    [Fact]
    public void KeyUsedByTheInputMethodDoesNotReachTheField() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        var field = new SceneObject("field").Add<UIInput>();
        field.isSelected = true;
        foreach (string key in (string[])["c", "e", "BackSpace", "d"]) Strike(key);
        Assert.Equal("cd", field.value);
        foreach (string key in (string[])["a", "BackSpace", "b"]) Strike(key);
        Assert.Equal("cdx", field.value);
        Strike("BackSpace", hasTime: false);
        Assert.Equal("cd", field.value);

        void Strike(string key, bool hasTime = true)
        {
            shown.Strike(key, hasTime);
            window.Listen();
            World.Step();
        }
    });

    /// <summary>Some input methods return the letter at once and Ctrl later. In some layouts, the letter is on another key.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("dvorak")]
    public void LetterWithCtrlIsACommandEvenBeforeTheCtrlEvent(string variant) => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        SetLayout(variant);
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        var field = new SceneObject("field").Add<UIInput>();
        field.isSelected = true;
        Services.device.clipboard = "pasted";
        window.Listen(); // a new window connects the input method when it receives the focus
        shown.Strike("v", hasTime: true, isCommand: true);
        window.Listen();
        World.Step();
        SetLayout("");
        Assert.Equal("pasted", field.value);

        void SetLayout(string usVariant) => Process.Start("setxkbmap", ["-display", thread.screen.name, "us", "-variant", usVariant]).WaitForExit();
    });

    /// <summary>X11 drops the unfinished accent without sending an event.</summary>
    [Fact]
    public void ClickAfterAnUnfinishedAccentIsHandledAtOnce() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        var field = new SceneObject("field").Add<UIInput>();
        var times = new List<double>();
        for (int i = 0; i < 3; i++) // a busy computer may be slow once
        {
            field.isSelected = true;
            shown.Strike("a", hasTime: true);
            window.Listen();
            shown.Click();
            long start = Stopwatch.GetTimestamp();
            window.Listen();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Assert.InRange(times.Min(), 0, 300);
    });

    [Fact]
    public void F11FillsTheScreenAndRestoresTheWindow() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        var (x, y) = shown.place = (1200, 900); // in the last quarter of the screen
        Strike((0, 0, 1600, 1600));
        Strike((x, y, WindowThread.Width, WindowThread.Height));

        void Strike((int, int, int, int) expected)
        {
            shown.Strike("F11", hasTime: true);
            SpinWait.SpinUntil(() => // a busy computer sends the new size later
            {
                window.Listen();
                return Place() == expected;
            }, 10_000);
            window.Listen(); // the change of size has left events, which would delay the keys of the next test
            Assert.Equal(expected, Place());
        }

        (int, int, int, int) Place() => (shown.place.x, shown.place.y, Screen.windowWidth, Screen.windowHeight);
    });

    /// <summary>During a long frame, no input is read.</summary>
    [Fact]
    public void EachPressOfTheBackKeyCounts() => thread.Run(window =>
    {
        if (!OperatingSystem.IsLinux()) return;
        using var shown = NativeWindow.Find(thread.screen, 10_000);
        shown.Turn("Escape", isDown: true);
        Assert.Equal(0, Hear());
        shown.Turn("Escape", isDown: false);
        shown.Strike("Escape", hasTime: true);
        Assert.Equal(2, Hear());

        int Hear()
        {
            int count = 0;
            window.Listen();
            for (int frame = 0; frame < 5; frame++)
            {
                World.Step();
                if (Keys.isBack) count++;
            }
            return count;
        }
    });
}
