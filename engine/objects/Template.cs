namespace Engine;

/// <summary>
/// Copies scene objects with everything below them. A template is such a tree that is in no scene; its components can be read
/// without making a copy. References that point inside the tree point into the copy afterwards.
/// </summary>
public static class Template
{
    /// <summary>Copies an object, or the object of a component, and runs the copy's created hooks. It is called "NAME(Clone)".</summary>
    public static T Copy<T>(this T original, Transform parent = null) where T : LiveObject
    {
        var source = original as SceneObject ?? (original as Component)?.sceneObject;
        if (source == null) throw new ArgumentException($"{original} is no scene object");
        var copy = CopyAsleep(source, parent, source.name + "(Clone)");
        copy.Wake();
        copy.RefreshActive();
        if (original is SceneObject) return (T)(LiveObject)copy;
        return (T)(LiveObject)copy.allComponents[source.allComponents.ToList().IndexOf((Component)(LiveObject)original)];
    }

    /// <summary>Copies without running any hook.</summary>
    internal static SceneObject CopyAsleep(SceneObject source, Transform parent, string name)
    {
        var twins = new Dictionary<LiveObject, LiveObject>(ReferenceEqualityComparer.Instance);
        var copy = CopyTree(source, twins);
        copy.name = name;
        foreach (var (original, twin) in twins)
            if (original is Component component) Copier.Of(component.GetType()).Copy(component, twin, twins);
        if (parent != null) Settle(copy, parent.sceneObject.layer);
        copy.Join(parent);
        return copy;
    }

    /// <summary>What has no layer of its own belongs to that of the object above.</summary>
    private static void Settle(SceneObject copy, int layer)
    {
        if (layer == 0 || copy.layer != 0) return;
        copy.layer = layer;
        foreach (var child in copy.transform) Settle(child.sceneObject, layer);
    }

    private static SceneObject CopyTree(SceneObject source, Dictionary<LiveObject, LiveObject> twins)
    {
        var copy = new SceneObject(source.name, isTemplate: true) { layer = source.layer };
        copy.SetActive(source.isActiveSelf);
        twins[source] = copy;
        foreach (var component in source.allComponents)
        {
            Component twin = copy.transform;
            if (component is not Transform)
            {
                twin = (Component)Activator.CreateInstance(component.GetType());
                copy.Attach(twin);
            }
            twins[component] = twin;
        }
        foreach (var child in source.transform) CopyTree(child.sceneObject, twins).transform.SetParent(copy.transform);
        return copy;
    }
}
