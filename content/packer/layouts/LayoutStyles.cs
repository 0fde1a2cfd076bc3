namespace Content;

/// <summary>
/// Named colours, measures and styles for layouts, so that the look can be changed in one place:
/// <code>
/// color ink 2A201C
/// measure gutter 18
/// style title fontSize=34 color=ink
/// </code>
/// </summary>
internal sealed class LayoutStyles
{
    public const string Folder = "content/layouts/styles";

    private readonly Dictionary<string, Node> colors = [], measures = [], styles = [];

    public LayoutStyles(SourceTree sources)
    {
        foreach (string file in sources.Find(Folder, "*.layout"))
            foreach (var line in Node.Parse(file, sources.ReadText(file)).Children)
            {
                var place = line.Word switch { "color" => colors, "measure" => measures, "style" => styles,
                    _ => throw line.Error("a color, measure or style is expected here") };
                if (line.Values.Count != (place == styles ? 1 : 2))
                    throw line.Error(place == styles ? "a style is its name and then settings" : $"a {line.Word} is its name and its value");
                if (!place.TryAdd(line.Values[0], line)) throw line.Error($"the {line.Word} {line.Values[0]} exists twice");
            }
    }

    public string FindColor(string name) => colors.TryGetValue(name, out var line) ? line.Values[1] : null;

    public string FindMeasure(string name) => measures.TryGetValue(name, out var line) ? line.Values[1] : null;

    /// <summary>
    /// Returns the line's own settings and those of its style that it doesn't set itself. For a line that adds a component, style is a setting of the
    /// component.
    /// </summary>
    public OrderedDictionary<string, Node.Setting> SettingsOf(Node line)
    {
        var settings = new OrderedDictionary<string, Node.Setting>(line.Settings);
        if (line.Word == "+") return settings;
        for (var at = line; at.Has("style");)
        {
            string name = at.Text("style");
            at = styles.GetValueOrDefault(name) ?? throw at.Error("style", $"there is no style {name}");
            foreach (var (key, value) in at.Settings) settings.TryAdd(key, new Node.Setting(value.Value, line.Line));
        }
        settings.Remove("style");
        return settings;
    }
}
