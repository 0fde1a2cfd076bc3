namespace Content;

/// <summary>
/// The objects that one file describes. References only search these names, so they never conflict with names inside a used layout. A path such as ok/label
/// leads to those.
/// </summary>
internal sealed class LayoutScope
{
    private readonly List<SceneObject> objects;
    private readonly bool hasInsides;
    private readonly HashSet<(Component, string)> given = [];
    private readonly List<(Component Component, Node Line)> components = [];

    public IReadOnlyList<(Component Component, Node Line)> Components => components;

    public LayoutScope() => objects = [];

    private LayoutScope(List<SceneObject> objects) => (this.objects, hasInsides) = (objects, true);

    /// <summary>The same objects. Names that aren't found among them are also searched inside used layouts.</summary>
    public LayoutScope WithInsides() => new(objects);

    public void Add(SceneObject made) => objects.Add(made);

    public void Add(Component made, Node line) => components.Add((made, line));

    /// <summary>Records that the layout sets a field, so that it isn't filled by name.</summary>
    public void MarkGiven(Component component, string field) => given.Add((component, field));

    public bool IsGiven(Component component, string field) => given.Contains((component, field));

    /// <summary>Returns the objects with a name below another object.</summary>
    public List<SceneObject> FindBelow(SceneObject top, string name)
    {
        var found = objects.FindAll(candidate => candidate.name == name && candidate != top && IsBelow(candidate, top));
        return found.Count > 0 || !hasInsides ? found : Descendants(top).Where(below => below.name == name).ToList();
    }

    /// <summary>Returns the one object that a name or path refers to. Objects below the given one are preferred.</summary>
    public SceneObject Find(SceneObject from, string path)
    {
        if (path == ".") return from;
        if (path == "parent") return from.transform.parent is { } parent ? parent.sceneObject : throw new FormatException("there is no object above");
        string[] names = path.Split('/');
        var found = FindBelow(from, names[0]);
        if (found.Count == 0) found = objects.FindAll(candidate => candidate.name == names[0]);
        foreach (string name in names.Skip(1)) found = found.SelectMany(top => Descendants(top).Where(below => below.name == name)).ToList();
        return found.Count switch
        {
            0 => throw new FormatException($"there is no object {path}"),
            1 => found[0],
            _ => throw new FormatException($"{found.Count} objects are called {path}: write PARENT/{path}"),
        };
    }

    public static IEnumerable<SceneObject> Descendants(SceneObject top)
    {
        foreach (var child in top.transform)
        {
            yield return child.sceneObject;
            foreach (var below in Descendants(child.sceneObject)) yield return below;
        }
    }

    private static bool IsBelow(SceneObject candidate, SceneObject top)
    {
        for (var at = candidate.transform.parent; at is not null; at = at.parent)
            if (at.sceneObject == top) return true;
        return false;
    }
}
