/// <summary>
/// Base of the resident services: one object for each type, found or made on first use. Use <see cref="isInstance"/> where none may
/// be made any more, as when the program ends.
/// </summary>
public abstract class SingleObject<T> : Component where T : SingleObject<T>, new()
{
    private static T _instance;

    public static T instance
    {
        get
        {
            if (_instance == null) _instance = World.Find<T>();
            if (_instance == null) _instance = new SceneObject(typeof(T).FullName).Add<T>();
            return _instance;
        }
    }

    public static bool isInstance => _instance != null;

    /// <summary>Finds an object that was just made from a template.</summary>
    public static void SetInstance() => _ = instance;

    /// <summary>For a created hook: the first object of its type stays the one. False tells a later one that it is surplus.</summary>
    public bool SetInstance(T base_instance)
    {
        if (_instance != null) return false;
        _instance = base_instance;
        return true;
    }

    public Transform GetTransform() => transform;
    public SceneObject GetGameObject() => sceneObject;

    /// <summary>The end of any object of the type makes the next reader search again.</summary>
    protected override void OnDestroyed() => _instance = null;
}
