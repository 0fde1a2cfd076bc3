using Raylib_cs;

namespace Desktop;

/// <summary>
/// The mouse's left button. The window's library only tells how it is now, so a click that is over before anybody has looked would be lost, as
/// when a touchpad is tapped or the computer is busy. But the library keeps it twice, as a button and as a finger. Once these are made to differ,
/// only something that happens to it makes them equal again.
/// </summary>
internal static class LeftButton
{
    private const uint ButtonUp = 5, FingerDown = 15; // the library's own numbers

    /// <summary>Before the library looks at the mouse.</summary>
    public static void Watch()
    {
        Pretend(ButtonUp);
        Pretend(FingerDown);
    }

    /// <summary>Whether it went down or up last; null if nothing has happened to it since.</summary>
    public static bool? change => !Raylib.IsMouseButtonDown(MouseButton.Left) ? false : Raylib.IsMouseButtonUp(MouseButton.Left) ? null : true;

    private static unsafe void Pretend(uint change)
    {
        var pretended = new AutomationEvent { Type = change };
        pretended.Params[0] = (int)MouseButton.Left;
        Raylib.PlayAutomationEvent(pretended);
    }
}
