namespace Engine;

/// <summary>Splits an HTML page into tags and text. It accepts invalid HTML, and reads every character only a few times.</summary>
internal sealed class HtmlScanner(string source)
{
    private const int MostAttributes = 32;

    private int at;

    /// <summary>The text, with its entities decoded; null for a tag.</summary>
    public string text { get; private set; }

    /// <summary>The tag's name in lower case.</summary>
    public string tag { get; private set; }

    public bool isEnd { get; private set; }

    public Dictionary<string, string> attributes { get; } = new(StringComparer.OrdinalIgnoreCase);

    public string this[string attribute] => attributes.GetValueOrDefault(attribute, "");

    /// <summary>Reads the next text or tag. Returns false at the end.</summary>
    public bool Next()
    {
        while (at < source.Length)
        {
            if (!IsTag(at))
            {
                ReadText();
                return true;
            }
            if (source[at + 1] is '!' or '?') SkipRemark();
            else
            {
                ReadTag();
                return true;
            }
        }
        return false;
    }

    /// <summary>Skips everything up to the end of the current element.</summary>
    public void SkipContent()
    {
        string end = "</" + tag;
        int found = source.IndexOf(end, at, StringComparison.OrdinalIgnoreCase);
        at = found < 0 ? source.Length : found;
    }

    private bool IsTag(int place) => source[place] == '<' && place + 1 < source.Length
        && (char.IsAsciiLetter(source[place + 1]) || source[place + 1] is '/' or '!' or '?');

    private void ReadText()
    {
        int start = at++;
        while (at < source.Length && !IsTag(at)) at++;
        text = System.Net.WebUtility.HtmlDecode(source[start..at]);
    }

    private void SkipRemark()
    {
        bool isComment = string.CompareOrdinal(source, at, "<!--", 0, 4) == 0;
        int end = source.IndexOf(isComment ? "-->" : ">", at, StringComparison.Ordinal);
        at = end < 0 ? source.Length : end + (isComment ? 3 : 1);
    }

    private void ReadTag()
    {
        text = null;
        attributes.Clear();
        isEnd = source[at + 1] == '/';
        at += isEnd ? 2 : 1;
        tag = ReadWhile(static c => !char.IsWhiteSpace(c) && c is not ('>' or '/')).ToLowerInvariant();
        while (true)
        {
            ReadWhile(static c => char.IsWhiteSpace(c) || c is '/' or '=' or '"' or '\'');
            if (at >= source.Length) return;
            if (source[at] == '>')
            {
                at++;
                return;
            }
            string name = ReadWhile(static c => !char.IsWhiteSpace(c) && c is not ('>' or '/' or '='));
            ReadWhile(char.IsWhiteSpace);
            string value = at < source.Length && source[at] == '=' ? ReadValue() : "";
            if (attributes.Count < MostAttributes) attributes.TryAdd(name, value);
        }
    }

    private string ReadValue()
    {
        at++;
        ReadWhile(char.IsWhiteSpace);
        if (at >= source.Length) return "";
        char quote = source[at];
        if (quote is not ('"' or '\'')) return System.Net.WebUtility.HtmlDecode(ReadWhile(static c => !char.IsWhiteSpace(c) && c != '>'));
        int end = source.IndexOf(quote, at + 1);
        if (end < 0) return ReadWhile(static c => c != '>'); // the closing quotation mark is missing, so the value ends with the tag
        string value = source[(at + 1)..end];
        at = end + 1;
        return System.Net.WebUtility.HtmlDecode(value);
    }

    private string ReadWhile(Predicate<char> belongs)
    {
        int start = at;
        while (at < source.Length && belongs(source[at])) at++;
        return source[start..at];
    }
}
