namespace Content.Composer;

/// <summary>
/// The bars of a piece of music: words between | characters, either after a name or on separate lines that begin with |. The word @NAME inserts the tune with
/// that name, @NAME:3-6 only some of its bars.
/// </summary>
public sealed class Bars
{
    public sealed record Bar(IReadOnlyList<string> Words, Node Line);

    private readonly Dictionary<string, List<Bar>> tunes = [];

    public void AddTune(Node node)
    {
        if (node.Values.Count == 0) throw node.Error("a tune has a name");
        if (!tunes.TryAdd(node.Values[0], Read(node, 1))) throw node.Error($"there is already a tune {node.Values[0]}");
    }

    public List<Bar> Read(Node node, int from = 0)
    {
        var bars = new List<Bar>();
        ReadLine(node, from, bars);
        foreach (var line in node.Children)
        {
            if (line.Word != "|") throw line.Error("a line of bars begins with |");
            ReadLine(line, 0, bars);
        }
        return bars.Count > 0 ? bars : throw node.Error("there are no bars here");
    }

    private void ReadLine(Node line, int from, List<Bar> bars)
    {
        var words = new List<string>();
        foreach (string word in line.Values.Skip(from).Append("|"))
        {
            if (word != "|") { words.Add(word); continue; }
            if (words is [['@', .. var name]]) bars.AddRange(Tune(name, line));
            else if (words.Count > 0) bars.Add(new Bar(words.ToArray(), line));
            words.Clear();
        }
    }

    private IEnumerable<Bar> Tune(string text, Node line)
    {
        string[] parts = text.Split(':');
        if (!tunes.TryGetValue(parts[0], out var tune)) throw line.Error($"unknown tune {parts[0]}");
        if (parts.Length == 1) return tune;
        string[] span = parts[1].Split('-');
        if (!int.TryParse(span[0], out int first) || !int.TryParse(span[^1], out int last) || first < 1 || last < first || last > tune.Count)
            throw line.Error($"{parts[0]} has the bars 1 to {tune.Count}");
        return tune.Skip(first - 1).Take(last - first + 1);
    }
}
