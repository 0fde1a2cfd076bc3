using System.Globalization;
using System.Text;

namespace Content;

/// <summary>
/// The text format of the content's sources: a tree of lines, indented by two spaces for each level.
/// <code>
/// courier id=10013 build=slim      // a word, then values and key=value pairs
///   hair=swept,brown               // a line that begins with key=value continues the line above
///   scarf "vermilion, long"        // any other deeper line is a child
/// </code>
/// A value is a run of characters without spaces, or a text in double quotes with the escapes \" \\ and \n.
/// </summary>
public sealed class Node
{
    public string File { get; init; }
    public int Line { get; init; }

    /// <summary>The first word of the line.</summary>
    public string Word { get; init; }

    /// <summary>The values after the word that have no key, in order.</summary>
    public List<string> Values { get; } = [];

    public OrderedDictionary<string, Setting> Settings { get; } = [];

    public List<Node> Children { get; } = [];

    /// <summary>This line and all lines below it.</summary>
    public IEnumerable<Node> All => Children.SelectMany(static child => child.All).Prepend(this);

    public readonly record struct Setting(string Value, int Line);

    /// <summary>The keys that were requested, whether the line has them or not.</summary>
    private readonly HashSet<string> asked = [];

    public PackException Error(string reason) => new(File, Line, reason);

    public PackException Error(string key, string reason) => new(File, Settings.TryGetValue(key, out var setting) ? setting.Line : Line, reason);

    public bool Has(string key) => Find(key, out _);

    public string Text(string key) => Find(key, out var setting) ? setting.Value : throw Error($"{Word} needs {key}=…");

    public string Text(string key, string otherwise) => Find(key, out var setting) ? setting.Value : otherwise;

    public float Number(string key) => ParseNumber(key, Text(key));

    public float Number(string key, float otherwise) => Find(key, out var setting) ? ParseNumber(key, setting.Value) : otherwise;

    /// <summary>Reads numbers separated by commas, as in at=0,120.</summary>
    public float[] Numbers(string key) => Text(key).Split(',').Select(part => ParseNumber(key, part)).ToArray();

    public T Choice<T>(string key) where T : struct, Enum =>
        Enum.TryParse(Text(key), true, out T choice) && Enum.IsDefined(choice)
            ? choice
            : throw Error(key, $"{key}={Text(key)} is none of {string.Join(", ", Enum.GetNames<T>())}");

    /// <summary>The children by their first words. Throws if a word occurs twice.</summary>
    public OrderedDictionary<string, Node> ByWord()
    {
        var lines = new OrderedDictionary<string, Node>();
        foreach (var line in Children)
            if (!lines.TryAdd(line.Word, line)) throw line.Error($"{line.Word} is already in line {lines[line.Word].Line}");
        return lines;
    }

    /// <summary>Returns this line with the values and settings of another one, which replace its own, and with the children of both.</summary>
    public Node With(Node other)
    {
        var node = new Node { File = other.File, Line = other.Line, Word = Word };
        node.Values.AddRange(other.Values.Count > 0 ? other.Values : Values);
        foreach (var (key, setting) in Settings.Concat(other.Settings)) node.Settings[key] = setting;
        node.Children.AddRange(other.Children.Concat(Children));
        return node;
    }

    /// <summary>Settings that the code never requested, here and below. Lines of which it requested no setting at all are left out.</summary>
    public IEnumerable<(string Key, PackException Mistake)> FindUnasked()
    {
        var own = asked.Count == 0 ? [] : Settings.Keys.Where(key => !asked.Contains(key)).Select(key => (key, Error(key, $"{Word} has no {key}")));
        return own.Concat(Children.SelectMany(child => child.FindUnasked()));
    }

    private bool Find(string key, out Setting setting)
    {
        lock (asked) asked.Add(key); // parallel jobs share the lines that their step has read
        return Settings.TryGetValue(key, out setting);
    }

    private float ParseNumber(string key, string value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : throw Error(key, $"{key}={value} isn't a number");

    /// <summary>Parses a source. The children of the result are its outermost lines.</summary>
    public static Node Parse(string file, string source)
    {
        var root = new Node { File = file, Line = 0, Word = "" };
        var open = new List<Node> { root };
        int line = 0;
        foreach (string text in source.Split('\n'))
        {
            line++;
            int indent = 0;
            while (indent < text.Length && text[indent] == ' ') indent++;
            var tokens = Tokens(file, line, text.TrimEnd('\r'), indent);
            if (tokens.Count == 0) continue;
            if (indent % 2 != 0) throw new PackException(file, line, "lines are indented by two spaces for each level");
            int depth = indent / 2;
            if (depth >= open.Count) throw new PackException(file, line, "this line is too deep for the one above");
            open.RemoveRange(depth + 1, open.Count - depth - 1);

            var node = open[depth];
            int next = 0;
            if (tokens[0].Key == null)
            {
                node = new Node { File = file, Line = line, Word = tokens[next++].Value };
                open[depth].Children.Add(node);
                open.Add(node);
            }
            else if (node == root) throw new PackException(file, line, "a line can't begin with a setting here: there is no line above it");

            for (; next < tokens.Count; next++)
            {
                var (key, value) = tokens[next];
                if (key == null) node.Values.Add(value);
                else if (!node.Settings.TryAdd(key, new Setting(value, line))) throw new PackException(file, line, $"{key} is set twice");
            }
        }
        return root;
    }

    private static List<(string Key, string Value)> Tokens(string file, int line, string text, int at)
    {
        var tokens = new List<(string, string)>();
        while (true)
        {
            while (at < text.Length && text[at] is ' ') at++;
            if (at >= text.Length || text.AsSpan(at).StartsWith("//")) return tokens;
            if (text[at] == '\t') throw new PackException(file, line, "a tab: use spaces");

            string key = null;
            int end = at;
            while (end < text.Length && (char.IsLetterOrDigit(text[end]) || text[end] is '_' or '.' or '-')) end++;
            if (end > at && end < text.Length && text[end] == '=') { key = text[at..end]; at = end + 1; }

            if (at < text.Length && text[at] == '"') tokens.Add((key, Quoted(file, line, text, ref at)));
            else
            {
                end = at;
                while (end < text.Length && text[end] is not (' ' or '\t')) end++;
                tokens.Add((key, text[at..end]));
                at = end;
            }
        }
    }

    private static string Quoted(string file, int line, string text, ref int at)
    {
        var value = new StringBuilder();
        for (at++; at < text.Length; at++)
        {
            char c = text[at];
            if (c == '"') { at++; return value.ToString(); }
            if (c == '\\' && ++at < text.Length)
                c = text[at] switch { 'n' => '\n', '"' => '"', '\\' => '\\', _ => throw new PackException(file, line, $"unknown escape \\{text[at]}") };
            value.Append(c);
        }
        throw new PackException(file, line, "a text without its closing quote");
    }
}
