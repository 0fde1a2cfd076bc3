namespace Engine;

/// <summary>The style of a run of characters, in addition to the label's own.</summary>
internal record struct TextStyle
{
    /// <summary>Replaces the label's colour, but not its alpha.</summary>
    public Color? color;

    public bool isBold, isItalic, isUnderlined, isStruck;

    /// <summary>-1 for subscript, 1 for superscript.</summary>
    public int script;

    /// <summary>The address of a link; null outside of links.</summary>
    public string url;
}

/// <summary>Separates a text from the markup in it, such as [ff0000], [-], [b], [/b] or [url=help].</summary>
internal sealed class Markup
{
    private readonly Stack<Color?> colors = [];
    private TextStyle current;

    /// <summary>The visible characters, each with the index of its style.</summary>
    public readonly List<(int code, int style)> characters = [];

    public readonly List<TextStyle> styles = [];

    public void Read(string text, bool readsMarkup)
    {
        characters.Clear();
        styles.Clear();
        colors.Clear();
        current = default;
        styles.Add(current);
        for (int i = 0; i < text.Length; i++)
        {
            if (readsMarkup && text[i] == '[')
            {
                int end = text.IndexOf(']', i);
                if (end > 0 && Follow(text.AsSpan(i + 1, end - i - 1)))
                {
                    i = end;
                    if (styles[^1] != current) styles.Add(current);
                    continue;
                }
            }
            int code = text[i];
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])) code = char.ConvertToUtf32(text[i], text[++i]);
            if (code != '\r') characters.Add((code, styles.Count - 1));
        }
    }

    /// <summary>Applies a tag. Returns false if it is none and belongs to the text.</summary>
    private bool Follow(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b": current.isBold = true; return true;
            case "/b": current.isBold = false; return true;
            case "i": current.isItalic = true; return true;
            case "/i": current.isItalic = false; return true;
            case "u": current.isUnderlined = true; return true;
            case "/u": current.isUnderlined = false; return true;
            case "s": current.isStruck = true; return true;
            case "/s": current.isStruck = false; return true;
            case "sub": current.script = -1; return true;
            case "sup": current.script = 1; return true;
            case "/sub" or "/sup": current.script = 0; return true;
            case "/url": current.url = null; return true;
            case "-":
                current.color = colors.Count > 0 ? colors.Pop() : null;
                return true;
        }
        if (tag.StartsWith("url="))
        {
            current.url = tag[4..].ToString();
            return true;
        }
        if (tag.StartsWith("#") || !Color.TryParse(tag, out var color)) return false;
        colors.Push(current.color);
        current.color = color;
        return true;
    }
}
