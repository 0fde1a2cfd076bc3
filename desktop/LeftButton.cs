using Raylib_cs;
using Vector2 = System.Numerics.Vector2;

namespace Desktop;

/// <summary>
/// Detects changes of the left mouse button between two polls. The window library only reports the current state, so a short click would be lost, for example
/// from a touchpad or on a busy computer. But the library stores this state twice, for the button and for a touch. After the two were set to different values,
/// they only become equal again when the button is pressed or released.
/// </summary>
internal static class LeftButton
{
    private const uint ButtonUp = 5, FingerDown = 15; // constants of the library

    /// <summary>Call this before the library polls the mouse.</summary>
    public static void Watch()
    {
        Pretend(ButtonUp);
        Pretend(FingerDown);
    }

    /// <summary>True if the button was pressed last, false if it was released, null if neither has happened since <see cref="Watch"/>.</summary>
    public static bool? change => !Raylib.IsMouseButtonDown(MouseButton.Left) ? false : Raylib.IsMouseButtonUp(MouseButton.Left) ? null : true;

    /// <summary>
    /// The mouse position at that change, as the mouse may have moved since. Null if it moved after a release, because the position is unknown then. The
    /// library's gestures contain the distance moved while the button is down, as a share of the window, and otherwise only the current position.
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
