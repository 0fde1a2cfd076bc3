namespace Engine;

public enum Key { Back, Enter, Backspace, Delete, Left, Right, Home, End, Tab }

/// <summary>What was typed since the frame before. The program reports it as it comes.</summary>
public static class Keys
{
    private static readonly List<Key> Waiting = [], Pressed = [];
    private static string waitingText = "";

    /// <summary>The characters typed, in their order.</summary>
    public static string typed { get; private set; } = "";

    public static IReadOnlyList<Key> pressed => Pressed;

    /// <summary>The back key of a phone; Escape on a desktop.</summary>
    public static bool isBack => Pressed.Contains(Key.Back);

    public static void Press(Key key) => Waiting.Add(key);
    public static void Type(string text) => waitingText += text;

    internal static void Step()
    {
        Pressed.Clear();
        Pressed.AddRange(Waiting);
        Waiting.Clear();
        (typed, waitingText) = (waitingText, "");
    }
}
