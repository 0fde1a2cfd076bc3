/// <summary>Converts numbers to text, as keys for the server's maps. Each text is created only once, because the same few are needed in every frame.</summary>
public static class IdText
{
    private static readonly Dictionary<ulong, string> texts = [];

    public static string Of(ulong number)
    {
        if (!texts.TryGetValue(number, out string text)) texts[number] = text = $"{number}";
        return text;
    }
}
