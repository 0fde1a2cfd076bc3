namespace Engine;

public enum Key { Back, Enter, Backspace, Delete, Left, Right, Home, End, Tab, SelectAll, Copy, Cut }

/// <summary>What was typed since the frame before. The program reports it as it comes.</summary>
public static class Keys
{
    private static readonly List<Key> Waiting = [], Pressed = [], WaitingReleases = [], Released = [], Used = [];
    private static string waitingText = "";

    /// <summary>The characters typed, in their order.</summary>
    public static string typed { get; private set; } = "";

    /// <summary>The keys that went down, or repeat themselves because they are held.</summary>
    public static IReadOnlyList<Key> pressed => Pressed;

    /// <summary>The back key was let go: that of a phone, or Escape on a desktop.</summary>
    public static bool isBack => Released.Contains(Key.Back);

    public static void Press(Key key) => Waiting.Add(key);
    public static void Release(Key key) => WaitingReleases.Add(key);
    public static void Type(string text) => waitingText += text;

    /// <summary>Whoever has acted on a pressed key keeps its release from the others.</summary>
    public static void Use(Key key) => Used.Add(key);

    internal static void Step()
    {
        Pressed.Clear();
        Pressed.AddRange(Waiting);
        Waiting.Clear();
        Released.Clear();
        WaitingReleases.RemoveAll(static key =>
        {
            if (Pressed.Contains(key) || Released.Contains(key)) return false; // as with touches, not in one frame with its press, nor with the last one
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
