/// <summary>
/// The server's maps have numbers for keys, written as text. The same few are asked for in every frame, so each text is made once.
/// </summary>
public static class IdText
{
    private static readonly Dictionary<ulong, string> texts = [];

    public static string Of(ulong number)
    {
        if (!texts.TryGetValue(number, out string text)) texts[number] = text = $"{number}";
        return text;
    }
}
