using Raylib_cs;
using Vector2 = System.Numerics.Vector2;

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

    /// <summary>
    /// Where the mouse was then, which may have gone on; null if it did so after a release. The library's gestures know how far it has gone with
    /// the button down, as a share of the window, and after that only where it is.
    /// </summary>
    public static Vector2? place
    {
        get
        {
            Vector2 now = Raylib.GetMousePosition(), way = Raylib.GetGestureDragVector() * new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            return change == true ? now - way : Vector2.Distance(now, way) < 1 ? null : now;
        }
    }

    private static unsafe void Pretend(uint change)
    {
        var pretended = new AutomationEvent { Type = change };
        pretended.Params[0] = (int)MouseButton.Left;
        Raylib.PlayAutomationEvent(pretended);
    }
}
