public static class GameObjectExtension
{
    /// <summary>Copies a built-in template, and names the copy after its file.</summary>
    public static T Instantiate<T>(string folderPath, string fileName, Vector3 position, Vector3 scale, Transform parent)
        where T : Component
    {
        var copy = Instantiate<T>(Assets.Load<SceneObject>(folderPath + fileName), parent, position, scale);
        copy.name = fileName;
        return copy;
    }

    public static T Instantiate<T>(this SceneObject template, Transform parent) where T : Component =>
        Instantiate<T>(template, parent, Vector3.zero, Vector3.one);

    public static T Instantiate<T>(this SceneObject template, Transform parent, Vector3 localPosition) where T : Component =>
        Instantiate<T>(template, parent, localPosition, Vector3.one);

    /// <summary>Copies a template below a parent, or to the top level without one, and returns the copy's component of the given type.</summary>
    public static T Instantiate<T>(this SceneObject template, Transform parent, Vector3 localPosition, Vector3 localScale)
        where T : Component
    {
        var copy = template.Copy(parent);
        copy.transform.localPosition = localPosition;
        copy.transform.localScale = localScale;
        return copy.Get<T>();
    }

    public static void SetLayerRecursively(this SceneObject self, int layer) => self.SetLayer(layer);

    public static string GetFullName(this SceneObject self) => self.path;
}
