namespace Content.Composer;

/// <summary>
/// A piece of music.
/// <code>
/// score tempo=96 beats=4 key=d mode=major room=valley    // named after its file
///   use scouts                                           // includes tunes that several pieces share
///   part ...                                             // see Part
///   tune song 5 - 6 5 | 3 - - -                          // see Bars and Figure
///   section ...                                          // see Section
///   form first again bridge first                        // the order of the sections
/// </code>
/// swing=0.6 delays the second half of each beat, and loudness=-18 sets the loudness of the whole piece.
/// </summary>
public sealed class Score
{
    public const string Tunes = "content/sounds/tunes";

    private static readonly int[] Divisions = [1, 2, 3, 4, 6, 8, 12];

    private readonly Scale scale;

    public Room Room { get; }
    public double Tempo { get; }
    public int Beats { get; }
    public double Swing { get; }
    public double Loudness { get; }
    public Dictionary<string, Part> Parts { get; } = [];
    public List<Section> Form { get; } = [];

    public double SecondsOfBar => 60 / Tempo * Beats;
    public int Length => Form.Sum(section => section.Length);

    private Score(Node node, SourceTree sources, Orchestra orchestra)
    {
        Tempo = node.Number("tempo");
        Beats = (int)node.Number("beats", 4);
        Swing = node.Number("swing", 0.5f);
        Loudness = node.Number("loudness", -18);
        scale = new Scale(node);
        Room = orchestra.Room(node.Text("room"), node);

        var bars = new Bars();
        var sections = new Dictionary<string, Section>();
        foreach (var child in node.Children) Read(child, sources, orchestra, bars, sections);
        if (Form.Count == 0) throw node.Error("a score needs a form at its end");
        foreach (var bar in Form.SelectMany(section => section.Lines.Values).SelectMany(line => line.Bars)) Check(bar);
    }

    public static string NameOf(string file) => Path.GetFileNameWithoutExtension(file);

    public static Score Read(string file, SourceTree sources)
    {
        var root = Node.Parse(file, sources.ReadText(file));
        if (root.Children is not [{ Word: "score" } node]) throw new PackException(file, 1, "this file holds one score");
        return new Score(node, sources, new Orchestra(sources));
    }

    private void Read(Node node, SourceTree sources, Orchestra orchestra, Bars bars, Dictionary<string, Section> sections)
    {
        switch (node.Word)
        {
            case "use":
                string file = $"{Tunes}/{string.Join(' ', node.Values)}.tunes";
                if (!sources.Exists(file)) throw node.Error($"there is no {file}");
                foreach (var tune in Node.Parse(file, sources.ReadText(file)).Children) bars.AddTune(tune);
                break;
            case "part":
                var part = new Part(node, orchestra);
                if (!Parts.TryAdd(part.Name, part)) throw node.Error($"there is already a part {part.Name}");
                break;
            case "tune":
                bars.AddTune(node);
                break;
            case "section":
                if (node.Values.Count != 1) throw node.Error("a section has one name");
                Section model = node.Has("like") ? Find(node.Text("like"), sections, node) : null;
                if (!sections.TryAdd(node.Values[0], new Section(node, model, bars, Parts, scale, Beats)))
                    throw node.Error($"there is already a section {node.Values[0]}");
                break;
            case "form":
                Form.AddRange(node.Values.Select(name => Find(name, sections, node)));
                break;
            default:
                throw node.Error($"{node.Word} is none of use, part, tune, section, form");
        }
    }

    private static Section Find(string name, Dictionary<string, Section> sections, Node user) =>
        sections.TryGetValue(name, out var section) ? section : throw user.Error($"unknown section {name}");

    private void Check(Bars.Bar bar)
    {
        int count = bar.Words.Count;
        if (!Divisions.Any(division => count == Beats * division) && (count > Beats || Beats % count != 0))
            throw bar.Line.Error($"{Beats} beats can't be divided evenly among {count} words: {string.Join(' ', bar.Words)}");
    }
}
