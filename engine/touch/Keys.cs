namespace Engine;

public enum Key { Back, Enter, Backspace, Delete, Left, Right, Home, End, Tab, SelectAll, Copy, Cut }

/// <summary>The keyboard input since the previous frame, as reported by the program.</summary>
public static class Keys
{
    private static readonly List<Key> Waiting = [], Pressed = [], WaitingReleases = [], Released = [], Used = [];
    private static string waitingText = "";

    /// <summary>The typed characters.</summary>
    public static string typed { get; private set; } = "";

    /// <summary>The keys that were pressed, or that repeat because they are held.</summary>
    public static IReadOnlyList<Key> pressed => Pressed;

    /// <summary>Whether the back key was released: that of a phone, or Escape on a desktop.</summary>
    public static bool isBack => Released.Contains(Key.Back);

    public static void Press(Key key) => Waiting.Add(key);
    public static void Release(Key key) => WaitingReleases.Add(key);
    public static void Type(string text) => waitingText += text;

    /// <summary>Hides the next release of a key, because its press was already handled.</summary>
    public static void Use(Key key) => Used.Add(key);

    internal static void Step()
    {
        Pressed.Clear();
        Pressed.AddRange(Waiting);
        Waiting.Clear();
        Released.Clear();
        WaitingReleases.RemoveAll(static key =>
        {
            // as with touches, a release is reported in a later frame than its press and the previous release
            if (Pressed.Contains(key) || Released.Contains(key)) return false;
            if (!Used.Remove(key)) Released.Add(key);
            return true;
        });
        (typed, waitingText) = (waitingText, "");
    }

    internal static void Clear()
    {
        foreach (var keys in (List<Key>[])[Waiting, Pressed, WaitingReleases, Released, Used]) keys.Clear();
        typed = waitingText = "";
    }
}
