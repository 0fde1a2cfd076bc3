namespace Engine;

/// <summary>The style of everything inside an element of a page.</summary>
internal record struct PageStyle
{
    public PageTextStyle text;
    public int heading, indent;
    public bool isNote, isButton, isHidden;
    public TextAlignment alignment;
    public PageBox box;

    /// <summary>The list to which the current items belong.</summary>
    public PageList list;

    /// <summary>Links of this class are shown as buttons of the game.</summary>
    private const string Button = "button";

    public static bool IsButton(HtmlScanner element) => ClassesOf(element).Contains(Button);

    private static string[] ClassesOf(HtmlScanner element) => element["class"].Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Applies an element's attributes.</summary>
    public void Read(HtmlScanner element)
    {
        Align(element["align"]);
        if (TryParse(element["color"], out var color)) text.color = color;
        if (TryParse(element["bgcolor"], out var ground)) box = new PageBox(ground);
        foreach (string name in ClassesOf(element)) UseClass(name);
        foreach (string rule in element["style"].Split(';'))
        {
            int colon = rule.IndexOf(':');
            if (colon > 0) Follow(rule[..colon].Trim().ToLowerInvariant(), rule[(colon + 1)..].Trim().ToLowerInvariant());
        }
    }

    /// <summary>Applies a class that pages for this game may use.</summary>
    private void UseClass(string name)
    {
        switch (name)
        {
            case Button: isButton = true; break;
            case "note" or "date": isNote = true; break;
            case "box": box = new PageBox(PageLook.Box); break;
            case "center" or "right": Align(name); break;
            case "important": text.color = PageLook.Vermilion; break;
        }
    }

    private void Follow(string property, string value)
    {
        switch (property)
        {
            case "color" when TryParse(value, out var color): text.color = color; break;
            case "background" or "background-color" when TryParse(value, out var color): box = new PageBox(color); break;
            case "text-align": Align(value); break;
            case "font-weight": text.isBold = value.StartsWith("bold") || (int.TryParse(value, out int weight) && weight >= 600); break;
            case "font-style": text.isItalic = value is "italic" or "oblique"; break;
            case "text-decoration":
                text.isUnderlined = value.Contains("underline");
                text.isStruck = value.Contains("line-through");
                break;
            case "display": isHidden |= value == "none"; break;
        }
    }

    private void Align(string value)
    {
        if (value == "center") alignment = TextAlignment.Center;
        else if (value == "right") alignment = TextAlignment.Right;
        else if (value == "left") alignment = TextAlignment.Left;
    }

    /// <summary>Parses #rgb, #rrggbb, rgb(1, 2, 3) and colour names.</summary>
    public static bool TryParse(string text, out Color color)
    {
        text = text.Trim();
        if (text.StartsWith('#'))
        {
            if (text.Length == 4) text = $"#{text[1]}{text[1]}{text[2]}{text[2]}{text[3]}{text[3]}";
            return Color.TryParse(text, out color);
        }
        if (text.StartsWith("rgb"))
        {
            var parts = text[(text.IndexOf('(') + 1)..].TrimEnd(')').Split(',');
            var values = parts.Take(3).Select(static part => float.TryParse(part, out float value) ? Math.Clamp(value / 255, 0, 1) : -1).ToArray();
            color = values.Length == 3 ? new Color(values[0], values[1], values[2]) : default;
            return values.Length == 3 && !values.Contains(-1);
        }
        return Color.TryFind(text, out color) && color.a == 1;
    }
}

/// <summary>Counts the items of a list and returns their markers.</summary>
internal sealed class PageList(bool isNumbered)
{
    private int count;

    public string NextMarker() => isNumbered ? $"{++count}." : "";
}
