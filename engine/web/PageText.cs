using System.Text;

namespace Engine;

/// <summary>The style of a run of text, and its link.</summary>
internal record struct PageTextStyle
{
    public bool isBold, isItalic, isUnderlined, isStruck;

    /// <summary>Whether line breaks and spaces are kept as written.</summary>
    public bool keepsLines;

    public Color? color;

    /// <summary>The index of the link, or null.</summary>
    public int? link;
}

/// <summary>Collects text as markup for a label. Markup characters in the page's text are escaped.</summary>
internal sealed class PageText
{
    // A tag without effect. After a bracket or a backslash it prevents the label from reading the following text as markup.
    private const string Nothing = "[/sub]";

    private readonly StringBuilder markup = new();
    private bool endsInSpace = true;

    /// <summary>The length of the text: a Latin letter counts 1, an ideograph 2.</summary>
    public int length { get; private set; }

    public void Add(string text, in PageTextStyle style)
    {
        int before = length;
        int start = markup.Length;
        if (style.link is { } link) markup.Append($"[url={link}]");
        if (style.color is { } color) markup.Append($"[{Hex(color.r)}{Hex(color.g)}{Hex(color.b)}]");
        if (style.isBold) markup.Append("[b]");
        if (style.isItalic) markup.Append("[i]");
        if (style.isUnderlined) markup.Append("[u]");
        if (style.isStruck) markup.Append("[s]");
        foreach (char character in text) Add(character, style.keepsLines);
        if (length == before)
        {
            markup.Length = start;
            return;
        }
        if (style.isStruck) markup.Append("[/s]");
        if (style.isUnderlined) markup.Append("[/u]");
        if (style.isItalic) markup.Append("[/i]");
        if (style.isBold) markup.Append("[/b]");
        if (style.color != null) markup.Append("[-]");
        if (style.link != null) markup.Append("[/url]");
    }

    public void BreakLine()
    {
        if (length == 0) return;
        markup.Append('\n');
        endsInSpace = true;
    }

    /// <summary>Returns the markup so far, and starts a new text.</summary>
    public string Take()
    {
        string taken = markup.ToString().TrimEnd();
        markup.Clear();
        endsInSpace = true;
        length = 0;
        return taken;
    }

    private void Add(char character, bool keepsLines)
    {
        if (keepsLines && character == '\n')
        {
            BreakLine();
            return;
        }
        if (character is ' ' or '\t' or '\n' or '\r' or '\f')
        {
            if (endsInSpace && !keepsLines) return;
            character = ' ';
        }
        else if (IsInvisible(character)) return;
        endsInSpace = character == ' ';
        markup.Append(character);
        if (character is '[' or '\\') markup.Append(Nothing);
        length += LineBreaks.IsIdeographic(character) || character is >= '가' and <= '힣' ? 2 : 1;
    }

    /// <summary>Whether a character is invisible. Fonts have no glyph for these, and some would change the direction of the following text.</summary>
    private static bool IsInvisible(char character) =>
        char.IsControl(character)
            || character is >= '\u200B' and <= '\u200F' or >= '\u202A' and <= '\u202E' or >= '\u2060' and <= '\u206F' or >= '\uFE00' and <= '\uFE0F' or '\uFEFF' or '\u00AD';

    private static string Hex(float part) => ((int)(Math.Clamp(part, 0, 1) * 255 + 0.5f)).ToString("X2");
}
