namespace Engine;

/// <summary>A part of the world that is loaded and unloaded as a whole.</summary>
public sealed class Scene(string name)
{
    public string name { get; } = name;
    internal readonly Roster<SceneObject> roots = new();
    internal bool isLoaded = true;
}

/// <summary>
/// Loads and unloads scenes at the start of the next frame. Several can be loaded at the same time. New objects belong to the resident scene, which is never
/// unloaded.
/// </summary>
public static class Scenes
{
    private static readonly Scene Resident = new("");
    private static readonly List<Scene> Loaded = [Resident];
    private static readonly List<(string name, bool isLoad)> Wanted = [];

    internal static Scene current { get; private set; } = Resident;

    internal static IReadOnlyList<Scene> all => Loaded;

    public static void Load(string name) => Wanted.Add((name, true));

    /// <summary>
    /// Unloads the scene of that name; if there are several, the one loaded first. Objects that were moved below another scene's objects stay.
    /// </summary>
    public static void Unload(string name) => Wanted.Add((name, false));

    /// <summary>Whether there is a layout for the scene.</summary>
    public static bool Exists(string name) => Assets.bundle != null && Assets.bundle.Has<SceneObject>("scenes/" + name);

    public static bool IsLoaded(string name) => Loaded.Exists(scene => scene.name == name);

    internal static void ApplyChanges()
    {
        for (int i = 0; i < Wanted.Count; i++)
        {
            var (name, isLoad) = Wanted[i];
            if (isLoad) Open(name);
            else Close(Loaded.Find(scene => scene.name == name));
        }
        Wanted.Clear();
    }

    private static void Open(string name)
    {
        var layout = Assets.Load<SceneObject>("scenes/" + name);
        if (layout == null) return; // the loader has logged it
        Loaded.Add(current = new Scene(name));
        var copies = new List<SceneObject>();
        foreach (var root in layout.transform) copies.Add(Template.CopyAsleep(root.sceneObject, null, root.name));
        current = Resident; // objects created by the OnCreated hooks outlive the scene
        foreach (var copy in copies) copy.Wake();
        foreach (var copy in copies) copy.RefreshActive();
    }

    private static void Close(Scene scene)
    {
        if (scene == null || scene == Resident) return;
        Loaded.Remove(scene);
        scene.isLoaded = false;
        // Destroy them at once: the next scene may contain new versions of the same objects.
        foreach (var root in scene.roots.all.ToArray()) LiveObject.DestroyImmediate(root);
    }

    internal static void Clear()
    {
        Wanted.Clear();
        foreach (var scene in Loaded.ToArray())
            foreach (var root in scene.roots.all.ToArray()) LiveObject.Destroy(root);
        Loaded.RemoveRange(1, Loaded.Count - 1);
    }
}
