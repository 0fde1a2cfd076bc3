/// <summary>Creates objects from templates or copies existing ones.</summary>
public partial class ResourceManager
{
    public static SceneObject CreateObject(SceneObject template, Transform parent) => CreateObject(template, parent, Vector3.zero);

    public static SceneObject CreateObject(SceneObject template, Transform parent, Vector3 position) =>
        CreateObject(template, parent, position, Vector3.one);

    public static SceneObject CreateObject(SceneObject template, Transform parent, Vector3 position, Vector3 scale) =>
        CreateObject<Transform>(template, parent, position, scale).sceneObject;

    /// <summary>Creates a copy of a built-in template.</summary>
    public static T CreateObject<T>(string resourcePath, Transform parent) where T : Component =>
        CreateObject<T>(Assets.Load<SceneObject>(resourcePath), parent);

    public static T CreateObject<T>(SceneObject template, Transform parent) where T : Component =>
        CreateObject<T>(template, parent, Vector3.zero);

    public static T CreateObject<T>(SceneObject template, Transform parent, Vector3 position) where T : Component =>
        CreateObject<T>(template, parent, position, Vector3.one);

    public static T CreateObject<T>(SceneObject template, Transform parent, Vector3 position, Vector3 scale) where T : Component =>
        template.Instantiate<T>(parent, position, scale);
}
