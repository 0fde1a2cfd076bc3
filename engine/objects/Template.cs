namespace Engine;

/// <summary>
/// Copies scene objects with everything below them. A template is such a tree outside any scene; its components can be read without a copy. References within
/// the tree refer to the copied objects afterwards.
/// </summary>
public static class Template
{
    /// <summary>Copies an object, or the object of a component, and runs the copy's OnCreated hooks. The copy's name is "NAME(Clone)".</summary>
    public static T Copy<T>(this T original, Transform parent = null) where T : LiveObject
    {
        var source = original as SceneObject ?? (original as Component)?.sceneObject;
        if (source == null) throw new ArgumentException($"{original} isn't a scene object");
        var copy = CopyAsleep(source, parent, source.name + "(Clone)");
        copy.Wake();
        copy.RefreshActive();
        if (original is SceneObject) return (T)(LiveObject)copy;
        return (T)(LiveObject)copy.allComponents[source.allComponents.ToList().IndexOf((Component)(LiveObject)original)];
    }

    /// <summary>Copies an object without calling any hook.</summary>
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

    /// <summary>Gives objects without a layer the layer of their new parent.</summary>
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
