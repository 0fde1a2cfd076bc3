namespace Content;

/// <summary>Builds one layout, including the layouts that it uses, as a template. Mistakes are added to the job's output.</summary>
internal sealed class LayoutBuild
{
    private readonly ComponentTypes types;
    private readonly PackOutput output;
    private readonly LayoutSettings settings;
    private readonly LayoutRecords records;
    private readonly Queue<Action> atEnd = new();
    private readonly Stack<string> open = new();
    private Queue<Action> atFileEnd = new();

    public LayoutBuild(ComponentTypes types, LayoutStyles styles, PackOutput output, bool withPreviews)
    {
        this.types = types;
        this.output = output;
        Styles = styles;
        WithPreviews = withPreviews;
        Values = new LayoutValues(styles);
        Assets = new LayoutAssets(output);
        References = new LayoutReferences(Values, Assets, output, types.Newest);
        settings = new LayoutSettings(this);
        records = new LayoutRecords(this);
    }

    public LayoutStyles Styles { get; }
    public LayoutValues Values { get; }
    public LayoutAssets Assets { get; }
    public LayoutReferences References { get; }
    public LayoutLayers Layers { get; } = new();

    /// <summary>Whether to show the preview values, which are only meant for developers.</summary>
    public bool WithPreviews { get; }

    public SceneObject Build(string name) => Finish(BuildFile(name));

    /// <summary>The same for a layout that isn't stored in a file.</summary>
    public SceneObject Build(string name, Node source) => Finish(BuildFile(name, source));

    private SceneObject Finish(SceneObject root)
    {
        while (atEnd.TryDequeue(out var action)) action();
        Layers.HandDown(root);
        return root;
    }

    /// <summary>Runs an action, reports a mistake in the line or its setting if there is one, and continues.</summary>
    public void Attempt(Node line, string key, Action action)
    {
        try { action(); }
        catch (FormatException mistake) { output.Mistakes.Add(key == null ? line.Error(mistake.Message) : line.Error(key, mistake.Message)); }
        catch (PackException mistake) { output.Mistakes.Add(mistake); }
    }

    /// <summary>Runs an action when all objects of the file exist.</summary>
    public void AtFileEnd(Node line, string key, Action action) => atFileEnd.Enqueue(() => Attempt(line, key, action));

    /// <summary>Runs an action when the objects of the layout that uses this one exist, too.</summary>
    public void AtEnd(Node line, string key, Action action) => atEnd.Enqueue(() => Attempt(line, key, action));

    private SceneObject BuildFile(string name)
    {
        string file = LayoutStep.FileOf(name);
        return BuildFile(name, Node.Parse(file, output.ReadSource(file) ?? throw new FormatException($"there is no layout {name}")));
    }

    private SceneObject BuildFile(string name, Node source)
    {
        if (open.Contains(name)) throw new FormatException($"{name} uses itself");
        var outer = atFileEnd;
        atFileEnd = new Queue<Action>();
        open.Push(name);
        try
        {
            var scope = new LayoutScope();
            var root = BuildTop(name, source.Children.Where(line => line.Word != LayoutKinds.Bundle).ToList(), scope);
            while (atFileEnd.TryDequeue(out var action)) action();
            References.FillByName(scope, Attempt);
            return root;
        }
        finally
        {
            atFileEnd = outer;
            open.Pop();
        }
    }

    private SceneObject BuildTop(string name, List<Node> lines, LayoutScope scope)
    {
        if (LayoutStep.IsScene(name))
        {
            var root = new SceneObject(Path.GetFileName(name), isTemplate: true);
            foreach (var line in lines) BuildLine(line, root, scope);
            return root;
        }
        if (lines.Count != 1) throw new PackException(LayoutStep.FileOf(name), lines.Count == 0 ? 1 : lines[1].Line, "a layout has one outermost object");
        try { return BuildObject(lines[0], null, scope); }
        catch (FormatException mistake) { throw lines[0].Error(mistake.Message); }
    }

    private void BuildLine(Node line, SceneObject parent, LayoutScope scope) => Attempt(line, null, () =>
    {
        switch (line.Word)
        {
            case LayoutKinds.Add: AddComponent(line, parent, scope); break;
            case LayoutKinds.Within: Change(line, parent, scope); break;
            case LayoutKinds.Preview: BuildPreviews(line, parent); break;
            default: BuildObject(line, parent, scope); break;
        }
    });

    /// <summary>KIND NAME [WHAT IT SHOWS] settings…, or use LAYOUT [NAME [WHAT IT SHOWS]] settings…</summary>
    private SceneObject BuildObject(Node line, SceneObject parent, LayoutScope scope)
    {
        bool isUse = line.Word == LayoutKinds.Use;
        int shown = isUse ? 2 : 1;
        if (line.Values.Count == 0 || line.Values.Count > shown + 1)
            throw new FormatException($"{line.Word} needs a name, and then at most {(isUse ? "two values" : "one value")}; settings are KEY=VALUE");
        SceneObject made;
        if (isUse)
        {
            made = BuildFile(line.Values[0]);
            made.name = line.Values.Count > 1 ? line.Values[1] : Path.GetFileName(line.Values[0]);
        }
        else
        {
            var kind = LayoutKinds.Find(line.Word, types, output) ?? throw new FormatException($"there is no component {line.Word}");
            made = new SceneObject(line.Values[0], isTemplate: true);
            foreach (var type in kind) scope.Add(made.Add(type), line);
        }
        if (parent != null) made.transform.SetParent(parent.transform);
        scope.Add(made);

        if (line.Values.Count > shown) Attempt(line, null, () => settings.ShowMain(made, line.Values[shown]));
        if (made.Get<UILabel>() is { } label && !isUse && !line.Has("size")) label.overflow = LabelOverflow.ResizeFreely;
        settings.Apply(line, made, scope);
        foreach (var child in line.Children) BuildLine(child, made, scope);
        return made;
    }

    /// <summary>in OBJECT [WHAT IT SHOWS] settings…: changes a part of a used layout, and may add to it.</summary>
    private void Change(Node line, SceneObject parent, LayoutScope scope)
    {
        if (line.Values.Count is 0 or > 2) throw new FormatException("in needs the name of an object of the used layout");
        string[] names = line.Values[0].Split('/');
        var found = names.Aggregate(new List<SceneObject> { parent },
            (tops, name) => tops.SelectMany(LayoutScope.Descendants).Where(below => below.name == name).ToList());
        if (found.Count == 0 && !WithPreviews && names.Any(IsPreview)) return;
        if (found.Count != 1)
            throw new FormatException(found.Count == 0 ? $"{parent.name} has no {line.Values[0]}"
                : $"{parent.name} has {found.Count} objects {line.Values[0]}: write PARENT/{line.Values[0]}");
        if (line.Values.Count > 1) settings.ShowMain(found[0], line.Values[1]);
        settings.Apply(line, found[0], scope);
        foreach (var child in line.Children) BuildLine(child, found[0], scope);
    }

    /// <summary>+ COMPONENT settings…, with lines below for its records.</summary>
    private void AddComponent(Node line, SceneObject target, LayoutScope scope)
    {
        if (line.Values.Count != 1) throw new FormatException("+ needs the name of a component; settings are KEY=VALUE");
        var component = target.Add(types.Find(line.Values[0], output) ?? throw new FormatException($"there is no component {line.Values[0]}"));
        scope.Add(component, line);
        settings.Apply(line, target, scope, component);
        foreach (var group in line.Children.GroupBy(record => record.Word))
        {
            scope.MarkGiven(component, group.Key);
            AtFileEnd(group.First(), null, () => records.Assign(component, group.Key, group.ToList(), target, scope.WithInsides()));
        }
    }

    /// <summary>Whether the name is that of a preview object. They are called preview0, preview1 and so on.</summary>
    private static bool IsPreview(string name) => name.StartsWith(LayoutKinds.Preview) && int.TryParse(name[LayoutKinds.Preview.Length..], out _);

    /// <summary>preview LAYOUT [COUNT] at=… step=…: rows that the game's code creates later. Lines below it change each of them.</summary>
    private void BuildPreviews(Node line, SceneObject parent)
    {
        if (!WithPreviews) return;
        if (line.Values.Count == 0) throw new FormatException("preview needs the name of a layout");
        int count = line.Values.Count > 1 ? (int)Values.ReadNumber(line.Values[1]) : 1;
        var place = line.Has("at") ? Values.ReadPoint(line.Text("at")) : default;
        var step = line.Has("step") ? Values.ReadPoint(line.Text("step")) : default;
        for (int i = 0; i < count; i++)
        {
            var made = BuildFile(line.Values[0]);
            made.name = $"{LayoutKinds.Preview}{i}";
            made.transform.SetParent(parent.transform);
            made.transform.localPosition = place + step * i;
            var scope = new LayoutScope();
            scope.Add(made);
            foreach (var child in line.Children) BuildLine(child, made, scope);
        }
    }
}
